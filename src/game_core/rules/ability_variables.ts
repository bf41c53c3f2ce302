import type { BalanceValues } from "../model/balance_values";
import type { DescriptionStats } from "./description_converter";

/** What the formulas of all abilities may name, in a fight as in the texts that describe them. */
export function abilityVariables(
  cooldown: number,
  rage: number,
  getStat: (statId: keyof DescriptionStats) => number | undefined,
  balanceValues: BalanceValues,
): [name: string, value: number | undefined][] {
  return [
    ["cd", cooldown],
    ["cost", rage],
    ["ability_power", getStat("ability_power")],
    ["charCoef", getStat("char_coef")],
    ["lvlDamage", getStat("avg_dmg_on_level")],
    ["costCoef", balanceValues.getCostCoef()],
    ["timeCoef", balanceValues.getTimeCoef()],
    ["damageCoef", balanceValues.getDamageCoef()],
  ];
}
