import { EffectsCreation } from "../../balance/effects_creation";
import { Utils } from "../../formula/utils";
import type { ConsumableDescription } from "../../model/items/consumable_description";
import type { Calculator } from "../calculator";
import type { IConsumable } from "../composite/i_consumable";
import { EnqueueEffectAction } from "../enqueue_effect_action";
import type { Unit } from "../unit";

const EFFECTS = ["eff_stasis", "eff_priorityChange", "eff_absorption_damage"] as const;

/** Takes each target out of the fight for a while: it does nothing, and nothing hurts it. */
export class Stasis implements IConsumable {
  use(targets: Unit[], calc: Calculator, description: ConsumableDescription): void {
    const context = Utils.convert(description.getProperties().getMap());
    // The chance of being chosen as a target.
    context.set("n1", 0);
    for (const target of targets) {
      for (const id of EFFECTS) {
        const effect = EffectsCreation.getEffect(id);
        new EnqueueEffectAction(target, effect, [target], context).execute(calc);
      }
    }
  }
}
