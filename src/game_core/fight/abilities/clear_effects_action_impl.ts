import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import { RemoveAllEffectsAction } from "../remove_all_effects_action";
import type { Unit } from "../unit";

/** Ends every effect on the first target. */
export class ClearEffectsActionImpl implements IAbilityAction {
  perform(
    _caster: Unit,
    targets: Unit[],
    _ability: Ability,
    _context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action ClearEffectsActionImpl");
    if (targets[0]) new RemoveAllEffectsAction(targets[0]).execute(calc);
  }
}
