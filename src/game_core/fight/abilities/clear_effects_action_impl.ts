/*
 * Hands the first target to RemoveAllEffectsAction; further targets are ignored, and an empty
 * target list leaves everything as it is.
 */
import type { IAbilityAction } from "../composite/i_ability_action";
import { RemoveAllEffectsAction } from "../remove_all_effects_action";

/** Ends every effect on the first target. */
export class ClearEffectsActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (_caster, targets, _ability, _context, calc) => {
    calc.trace?.("-> performing action ClearEffectsActionImpl");
    if (targets[0]) new RemoveAllEffectsAction(targets[0]).execute(calc);
  };
}
