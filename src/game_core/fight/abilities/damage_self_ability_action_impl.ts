/*
 * Evaluates the property "self_damage_formula", rounds it up (7.2 costs 8) and passes it to the
 * calculator's plain damage path, with the caster as both victim and source. Without a string
 * formula nothing is taken.
 */
import { Utils } from "../../formula/utils";
import type { IAbilityAction } from "../composite/i_ability_action";

/** What the ability costs its own caster in health. */
export class DamageSelfAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, _targets, ability, context, calc) => {
    calc.trace?.("-> performing action DamageSelfAbilityActionImpl");
    const formula = ability.properties.get("self_damage_formula");
    if (typeof formula !== "string") return;
    const damage = Math.ceil(Utils.evaluate(formula, context, calc.random));
    calc.damageUnits([caster], damage, ability.damageType?.name ?? "Unclassified", { caster });
  };
}
