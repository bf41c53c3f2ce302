/*
 * Adds to the default conditions that the unit's party has a free slot other than BossSlot; with
 * only that slot free the check fails.
 */
import type { Calculator } from "../../calculator";
import { BossSlot } from "../../fight_constants";
import type { Unit } from "../../unit";
import { DefaultAbilityPrecondition } from "./default_ability_precondition";

/** Minions never take the slot of a boss. */
export class SpawnAbilityPrecondition extends DefaultAbilityPrecondition {
  override check(calc: Calculator, unit: Unit): boolean {
    if (!super.check(calc, unit)) return false;
    return (unit.party?.getFreeSlotsIndices([BossSlot]).length ?? 0) > 0;
  }
}
