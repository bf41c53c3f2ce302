import type { BalanceValues } from "../model/balance_values";
import { StatsDatabase } from "../model/databases/stats_database";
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
    ["ability_power", getStat(StatsDatabase.StatAbilityPower)],
    ["charCoef", getStat(StatsDatabase.StatCharacterCoeff)],
    ["lvlDamage", getStat(StatsDatabase.StatAverageLevelDamageCoeff)],
    ["costCoef", balanceValues.getCostCoef()],
    ["timeCoef", balanceValues.getTimeCoef()],
    ["damageCoef", balanceValues.getDamageCoef()],
  ];
}
