import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import { DamageCalculator } from "../damage_calculator";
import { HealAction } from "../heal_action";
import type { Unit } from "../unit";

/** Heals the caster by what an auto-attack on the first target would do, even a fallen one. */
export class StealHealthActionImpl implements IAbilityAction {
  perform(
    caster: Unit,
    targets: Unit[],
    _ability: Ability,
    _context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action StealHealthActionImpl");
    const target = targets[0];
    if (!target) return;
    const { value } = DamageCalculator.calculateDamage(caster, target, calc.random);
    new HealAction(caster, DamageCalculator.calculateIncomeDamage(target, value)).execute(calc);
  }
}
