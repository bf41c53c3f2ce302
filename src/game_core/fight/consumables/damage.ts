/*
 * Derives the damage from the throwing party's total power, looked up in the balance table and
 * refined by the consumable's formula. The amount is worked out once, before the first hit, so
 * every target is dealt the same.
 */
import { Utils } from "../../formula/utils";
import type { ConsumableDescription } from "../../model/items/consumable_description";
import type { Calculator } from "../calculator";
import type { IConsumable } from "../composite/i_consumable";
import type { Unit } from "../unit";

/** Hurts each target by an amount that grows with the power of the party that throws it. */
export class Damage implements IConsumable {
  use(targets: Unit[], calc: Calculator, description: ConsumableDescription): void {
    // Nobody passes in the user, so it is found as the opponent of the struck party. If no target
    // is in a party any more, nothing happens.
    const struckParty = targets.find((unit) => unit.isInParty())?.party;
    const user = struckParty && calc.field.getEnemyParty(struckParty.id);
    if (!user) return;
    const units = user.getUnits() ?? [];
    const power = units.reduce((sum, unit) => sum + unit.state.getPower(), 0);
    const damage = damageForPower(power, calc, description);
    const damageType = description.getDamageType()?.name ?? "Unclassified";
    const visuals = description.getVisuals();
    for (const target of targets) calc.damageUnits([target], damage, damageType, { visuals });
  }
}

function damageForPower(
  power: number,
  calc: Calculator,
  description: ConsumableDescription,
): number {
  const { balanceValues } = calc.balance;
  const p1 = balanceValues.getNextLowerPower(power);
  const p2 = balanceValues.getNextLargerPower(power);
  // Above the highest power in the table there is no upper neighbour for the formula, so the
  // maximum applies.
  if (p2 === undefined) return balanceValues.getMaxDamageValue() ?? 0;
  const n1 = balanceValues.getDamageValueForPower(p1) ?? 0;
  const n2 = balanceValues.getDamageValueForPower(p2) ?? 0;
  const variables = new Map(Object.entries({ power, p1, p2, n1, n2 }));
  return Math.ceil(Utils.evaluate(description.getAffectFormula() ?? "0", variables));
}
