/*
 * Evaluates the damage formula separately for each target still in a party, reports the blow to
 * effects and behaviours, and only then lets the target take it.
 */
import { Utils } from "../../formula/utils";
import { setTargetVariables } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import { DamageCalculator } from "../damage_calculator";
import { abilityHit } from "../hit";

/** Hits every target by the ability's damage formula; without a formula nobody is hit. */
export class DamageAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, ability, context, calc) => {
    calc.trace?.("-> performing action DamageAbilityActionImpl");
    if (!ability.damageFormula) return;
    const damageType = ability.damageType?.name ?? "Unclassified";
    for (const target of targets) {
      if (!target.isInParty()) continue;
      // The context is shared by the whole loop, so it must be set to this target before the
      // formula is evaluated.
      setTargetVariables(context, target);
      // Rounds up and never goes below zero: 12.1 gives 13, -3.5 gives 0.
      const damage = Math.max(
        Math.ceil(Utils.evaluate(ability.damageFormula, context, calc.random)),
        0,
      );
      const taken = DamageCalculator.calculateAbilityDamage(caster, target, damage);
      calc.onDealDamage(caster, target, taken, damageType);
      target.onDamageReceived(calc, abilityHit(caster, damageType, taken));
      calc.statistics.handleAbilityUsed(ability, caster, targets, taken);
    }
  };
}
