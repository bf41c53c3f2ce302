import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";
import type { IAbilityPrecondition } from "./i_ability_precondition";

/** Cooldown over, rage enough, abilities switched on and no silence on the unit. */
export class DefaultAbilityPrecondition implements IAbilityPrecondition {
  check(calc: Calculator, unit: Unit): boolean {
    return (
      unit.party !== undefined &&
      unit.isEnoughRage(unit.party.rage) &&
      unit.isAbilityReady(calc.scale.get_position()) &&
      unit.canCast(calc)
    );
  }
}
