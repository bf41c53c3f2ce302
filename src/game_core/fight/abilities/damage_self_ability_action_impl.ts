import { Utils } from "../../formula/utils";
import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import type { Unit } from "../unit";

/** What the ability costs its own caster in health. */
export class DamageSelfAbilityActionImpl implements IAbilityAction {
  perform(
    caster: Unit,
    _targets: Unit[],
    ability: Ability,
    context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action DamageSelfAbilityActionImpl");
    const formula = ability.properties.get("self_damage_formula");
    if (typeof formula !== "string") return;
    const damage = Math.ceil(Utils.evaluate(formula, context, calc.random));
    calc.damageUnits([caster], damage, ability.damageType?.name ?? "Unclassified", { caster });
  }
}
