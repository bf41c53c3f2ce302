import type { Balance } from "../balance";
import { StatsDatabase } from "../databases/stats_database";
import type { Attribute } from "./attribute";

/** What the rule reads of a unit. */
interface RageOwner {
  readonly attributes: ReadonlyMap<string, Attribute>;
}

export class RageCalculator {
  constructor(readonly balance: Balance) {}

  /** What a hit adds to the rage of the unit's side, whatever the damage; 0.29 counts as 0.28. */
  calculateIncomeRage(unit: RageOwner, _damage: number): number {
    const income = unit.attributes.get(StatsDatabase.StatRageIncome)?.eval() ?? 0;
    return Math.floor(100 * income) / 100;
  }
}
