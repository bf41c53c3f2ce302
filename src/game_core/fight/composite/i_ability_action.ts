import type { Calculator } from "../calculator";
import type { Unit } from "../unit";
import type { Ability } from "./ability";
import type { FormulaContext } from "./formula_context";

/** One step of an ability. Steps have no state; what they add to the context the next ones see. */
export interface IAbilityAction {
  perform(
    caster: Unit,
    targets: Unit[],
    ability: Ability,
    context: FormulaContext,
    calc: Calculator,
  ): void;
}
