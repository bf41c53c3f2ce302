import { Utils } from "../../formula/utils";
import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import { HEAL_VISUALS } from "../heal_action";
import type { Unit } from "../unit";

/** The damage formula gives the heal points. */
export class HealAbilityActionImpl implements IAbilityAction {
  perform(
    caster: Unit,
    targets: Unit[],
    ability: Ability,
    context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action HealAbilityActionImpl");
    if (!ability.damageFormula) return;
    const healPoints = Math.ceil(Utils.evaluate(ability.damageFormula, context, calc.random));
    calc.healUnits(targets, healPoints, { caster, visuals: HEAL_VISUALS });
  }
}
