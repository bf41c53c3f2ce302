/*
 * Evaluates the damage formula once, rounds it up and heals all targets by that same amount, so
 * 20.3 becomes 21 points for each. Without a formula nobody is healed.
 */
import { Utils } from "../../formula/utils";
import type { IAbilityAction } from "../composite/i_ability_action";
import { HEAL_VISUALS } from "../heal_action";

/** The damage formula gives the heal points. */
export class HealAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, ability, context, calc) => {
    calc.trace?.("-> performing action HealAbilityActionImpl");
    if (!ability.damageFormula) return;
    const healPoints = Math.ceil(Utils.evaluate(ability.damageFormula, context, calc.random));
    calc.healUnits(targets, healPoints, { caster, visuals: HEAL_VISUALS });
  };
}
