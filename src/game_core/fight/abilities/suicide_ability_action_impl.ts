import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import type { Unit } from "../unit";

/** The caster dies, if it is still there; nobody is credited with the kill. */
export class SuicideAbilityActionImpl implements IAbilityAction {
  perform(
    caster: Unit,
    _targets: Unit[],
    _ability: Ability,
    _context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action SuicideAbilityActionImpl");
    if (!caster.isInParty()) return;
    calc.cmd.push(caster.objectId, "on_death", { instant_death: true });
    calc.onUnitDeath(caster);
  }
}
