import type { Calculator } from "../calculator";
import type { Ability } from "../composite/ability";
import type { FormulaContext } from "../composite/formula_context";
import type { IAbilityAction } from "../composite/i_ability_action";
import type { Unit } from "../unit";

/** Brings a minion in, in the fights whose script knows how. */
export class SpawnAbilityActionImpl implements IAbilityAction {
  perform(
    _caster: Unit,
    _targets: Unit[],
    _ability: Ability,
    _context: FormulaContext,
    calc: Calculator,
  ): void {
    calc.trace?.("-> performing action SpawnAbilityActionImpl");
    calc.fightAI.spawnMinionUnit?.(calc);
  }
}
