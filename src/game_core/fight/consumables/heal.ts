/*
 * Works out the healing separately for each target, since a formula may depend on that unit's
 * maximum health.
 */
import { Utils } from "../../formula/utils";
import type { ConsumableDescription } from "../../model/items/consumable_description";
import type { Calculator } from "../calculator";
import type { IConsumable } from "../composite/i_consumable";
import type { Unit } from "../unit";

/** Heals each living target, by a formula or by a fixed amount. */
export class Heal implements IConsumable {
  use(targets: Unit[], calc: Calculator, description: ConsumableDescription): void {
    for (const target of targets) {
      if (target.isDead()) continue;
      const visuals = description.getVisuals();
      calc.healUnits([target], healPoints(target, description), { visuals });
    }
  }
}

function healPoints(target: Unit, description: ConsumableDescription): number {
  const properties = description.getProperties();
  const formula = description.getAffectFormula();
  // Without a formula the fixed "heal" property counts, and 0 if that is absent too.
  if (!formula) return Number(properties.get("heal") ?? 0);
  const variables = Utils.convert(properties.getMap());
  // Set after the properties, so the target's own value wins over a property of the same name.
  variables.set("max_health", target.getMaxHealth());
  return Math.ceil(Utils.evaluate(formula, variables));
}
