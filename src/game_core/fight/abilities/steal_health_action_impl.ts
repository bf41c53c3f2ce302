import type { IAbilityAction } from "../composite/i_ability_action";
import { DamageCalculator } from "../damage_calculator";
import { HealAction } from "../heal_action";

/** Heals the caster by what an auto-attack on the first target would do, even a fallen one. */
export class StealHealthActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, targets, _ability, _context, calc) => {
    calc.trace?.("-> performing action StealHealthActionImpl");
    const target = targets[0];
    if (!target) return;
    const { value } = DamageCalculator.calculateDamage(caster, target, calc.random);
    new HealAction(caster, DamageCalculator.calculateIncomeDamage(target, value)).execute(calc);
  };
}
