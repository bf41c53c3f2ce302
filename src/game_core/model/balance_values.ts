// The numbers of the economy and of team strength that client and server share.
import { IntMap } from "../serialization/int_map";

/** Power of a team and what a damage rune deals to it. */
const POWER_DAMAGE: readonly (readonly [power: number, damage: number])[] = [
  [0, 100],
  [1065, 600],
  [1491, 840],
  [2001, 1128],
  [2598, 1464],
  [3291, 1854],
  [4068, 2292],
  [4941, 2784],
  [5922, 3336],
  [7008, 3948],
  [8190, 4614],
  [9489, 5346],
  [10896, 6138],
  [12408, 6990],
  [14046, 7914],
  [15795, 8898],
  [17679, 9960],
  [19671, 11082],
  [21801, 12282],
  [24048, 13548],
  [26424, 14886],
  [28935, 16302],
  [31587, 17796],
  [34368, 19362],
  [37287, 21006],
  [40341, 22728],
  [43548, 24534],
  [46893, 26418],
  [50385, 28386],
  [54018, 30432],
  [57798, 32562],
  [61728, 34776],
  [65817, 37080],
  [70056, 39468],
  [74454, 41946],
  [79002, 44508],
  [83709, 47160],
  [88575, 49902],
  [93603, 52734],
  [98790, 55656],
  [104145, 58674],
  [109674, 61788],
  [115362, 64992],
  [121218, 68292],
  [127236, 71682],
  [133434, 75174],
  [139803, 78762],
  [146352, 82452],
  [153072, 86238],
  [159963, 90120],
  [167034, 94104],
];

/** Soft currency and what it costs in hard. */
const GOLD_HARD: readonly (readonly [soft: number, hard: number])[] = [
  [0, 0],
  [100, 1],
  [1000, 7],
  [5000, 24],
  [10000, 38],
  [50000, 150],
  [250000, 557],
  [500000, 871],
  [1000000, 1220],
  [2500000, 1742],
];

export class BalanceValues {
  /** Power steps of a team, ascending. */
  powerList = POWER_DAMAGE.map(([power]) => power);
  /** Damage of a damage rune at each power step. */
  powerDamageMap = new IntMap(POWER_DAMAGE);
  /** Rows of a soft and a hard amount, ascending. */
  goldHardTable = GOLD_HARD.map((row) => [...row]);

  getPowerEasyCoeff(): number {
    return 0.95;
  }

  getPowerHardCoeff(): number {
    return 1.2;
  }

  /** Weight of the critical chance in a hero's power. */
  getCritModifier(): number {
    return 2;
  }

  /** "costCoef" of the ability formulas; this very decimal, not 1 / 60. */
  getCostCoef(): number {
    return 0.0166666666666667;
  }

  /** "timeCoef" of the ability formulas. */
  getTimeCoef(): number {
    return 15;
  }

  /** "damageCoef" of the ability formulas. */
  getDamageCoef(): number {
    return 0.3;
  }

  /** The same at every account level. */
  getDailyMissionsSlots(_accountLevel: number): number {
    return 3;
  }

  /** The largest step not above the power. */
  getNextLowerPower(power: number): number {
    return this.powerList.findLast((step, index) => index > 0 && step <= power) ?? 0;
  }

  /** The smallest step above the power; the last step is never given. */
  getNextLargerPower(power: number): number | undefined {
    const last = this.powerList.length - 1;
    return this.powerList.find((step, index) => index < last && step > power);
  }

  /** Nothing for a number that is no step. */
  getDamageValueForPower(step: number): number | undefined {
    return this.powerDamageMap.get(step);
  }

  getMaxDamageValue(): number | undefined {
    return this.powerDamageMap.get(this.powerList.at(-1) ?? 0);
  }

  /** The two rows around a soft amount; beyond the table the last row twice. */
  getNearestGoldHardTable(soft: number): readonly [lower: number[], upper: number[]] {
    const rows = this.goldHardTable;
    const upper = rows.findIndex((row, index) => index > 0 && row[0]! >= soft);
    const last = rows.at(-1)!;
    return upper < 0 ? [last, last] : [rows[upper - 1]!, rows[upper]!];
  }
}
