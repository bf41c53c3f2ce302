import type { BalanceValues } from "../model/balance_values";

export class SoftCostCalculator {
  constructor(private readonly balanceValues: BalanceValues) {}

  /**
   * What an amount of soft currency costs in hard. Client and server must agree to the last digit,
   * so the steps stay in this order: 5000 costs 23, since 24 / 5000 * 5000 falls just below 24.
   */
  getCostInHard(soft: number): number {
    const [lower, upper] = this.balanceValues.getNearestGoldHardTable(soft);
    const [lowerSoft = 0, lowerHard = 0] = lower;
    const [upperSoft = 0, upperHard = 0] = upper;
    if (upperSoft <= soft) return Math.floor((upperHard / upperSoft) * soft);
    const share = (soft - lowerSoft) / (upperSoft - lowerSoft);
    return Math.max(1, Math.floor(lowerHard + share * (upperHard - lowerHard)));
  }
}
