import type { Calculator } from "../calculator";
import { Effect } from "../effects/effect";
import type { IFightBehavior } from "../runtime/i_fight_behavior";
import type { IEventAction } from "./i_event_action";

/** Effects go through the recast rules, behaviours straight into the calculator's list. */
export class ActionAddEffect implements IEventAction {
  constructor(private readonly effect: Effect | IFightBehavior) {}

  run(calc: Calculator): void {
    const { effect } = this;
    const isEffect = effect instanceof Effect;
    // Whom it was cast on may have fallen since.
    const units = isEffect ? effect.targets : [effect.getOwner()];
    if (units.every((unit) => unit?.isDead())) return;
    if (isEffect) {
      calc.addEffect(effect);
      return;
    }
    calc.trace?.(`Adding behavior ${effect}`);
    calc.addBehavior(effect);
  }
}
