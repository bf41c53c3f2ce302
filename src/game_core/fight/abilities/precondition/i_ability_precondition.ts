import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";

/** Whether a unit can cast its primary ability now. */
export interface IAbilityPrecondition {
  check(calc: Calculator, unit: Unit): boolean;
}
