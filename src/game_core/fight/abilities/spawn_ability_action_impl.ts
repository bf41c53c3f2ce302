import type { IAbilityAction } from "../composite/i_ability_action";

/** Brings a minion in, in the fights whose script knows how. */
export class SpawnAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (_caster, _targets, _ability, _context, calc) => {
    calc.trace?.("-> performing action SpawnAbilityActionImpl");
    calc.fightAI.spawnMinionUnit?.(calc);
  };
}
