/*
 * Adds a rage modifier to the ticking damage of its base class. The base schedules the removal
 * 0.01 seconds after the full duration, so the modifier still covers a tick that falls at its very
 * end.
 */
import { StatsDatabase } from "../../model/databases/stats_database";
import { ModifierType } from "../../model/units/modifier";
import { UnitModifiers } from "../unit_modifiers";
import { DamageOverTime } from "./damage_over_time";

/** While it lasts, hits bring its targets' party no rage. */
export class DamageOverTimeNoRage extends DamageOverTime {
  private readonly modifiers = new UnitModifiers();

  override init(): void {
    super.init();
    for (const target of this.targets) {
      if (!target.isInParty()) continue;
      this.modifiers.add(target, ModifierType.Increase, StatsDatabase.StatRageIncome, -1);
    }
  }

  override remove(): void {
    super.remove();
    this.modifiers.removeAll();
  }
}
