import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";
import { DefaultAbilityPrecondition } from "./default_ability_precondition";

/** The slot that a boss keeps for itself: minions never take it. */
const BOSS_SLOT = 2;

export class SpawnAbilityPrecondition extends DefaultAbilityPrecondition {
  override check(calc: Calculator, unit: Unit): boolean {
    if (!super.check(calc, unit)) return false;
    return (unit.party?.getFreeSlotsIndices([BOSS_SLOT]).length ?? 0) > 0;
  }
}
