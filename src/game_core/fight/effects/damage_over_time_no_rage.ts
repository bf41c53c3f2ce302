import { type Modifier, ModifierType } from "../../model/modifier";
import { StatsDatabase } from "../../model/stats_database";
import type { Unit } from "../unit";
import { addModifier, removeModifier } from "../unit_modifiers";
import { DamageOverTime } from "./damage_over_time";

/** While it lasts, hits bring its targets' party no rage. */
export class DamageOverTimeNoRage extends DamageOverTime {
  private readonly modifiers = new Map<Unit, Modifier>();

  override init(): void {
    super.init();
    for (const target of this.targets) {
      if (!target.isInParty()) continue;
      const { StatRageIncome } = StatsDatabase;
      this.modifiers.set(target, addModifier(target, ModifierType.Increase, StatRageIncome, -1));
    }
  }

  override remove(): void {
    super.remove();
    for (const [unit, modifier] of this.modifiers) removeModifier(unit, modifier);
  }
}
