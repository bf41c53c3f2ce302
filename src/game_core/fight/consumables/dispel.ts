/*
 * Queues the removals on the scale at its current position instead of ending effects within the
 * call, so they are still active when `use` returns.
 */
import type { Calculator } from "../calculator";
import type { IConsumable } from "../composite/i_consumable";
import { ATBEventRemoveEffect } from "../scale/atb_event_remove_effect";
import type { Unit } from "../unit";

/** Ends every effect on each living target, one a step. */
export class Dispel implements IConsumable {
  use(targets: Unit[], calc: Calculator): void {
    const position = calc.scale.get_position();
    for (const target of targets) {
      if (target.isDead()) continue;
      for (const effect of calc.effectsManager.listEffectsOn(target)) {
        calc.scale.addEvent(new ATBEventRemoveEffect(effect, position));
      }
    }
  }
}
