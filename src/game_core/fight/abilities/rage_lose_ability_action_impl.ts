import type { IAbilityAction } from "../composite/i_ability_action";

/** Drains the first target's party by "n2"; a pool that holds less keeps all it has. */
export class RageLoseAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (_caster, targets, ability, _context, calc) => {
    calc.trace?.("-> performing action RageLoseAbilityActionImpl");
    const party = targets[0]?.party;
    if (party?.removeRage(Number(ability.properties.get("n2") ?? 0))) calc.sendRage(party);
  };
}
