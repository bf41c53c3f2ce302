import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import type { Unit } from "../unit";

/** Drains the first target's party by "n2"; a pool that holds less keeps all it has. */
export class RageLoseAbilityActionImpl implements IAbilityAction {
  perform(
    _caster: Unit,
    targets: Unit[],
    ability: Ability,
    _context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action RageLoseAbilityActionImpl");
    const party = targets[0]?.party;
    if (party?.removeRage(Number(ability.properties.get("n2") ?? 0))) calc.sendRage(party);
  }
}
