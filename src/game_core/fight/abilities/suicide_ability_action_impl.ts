import type { IAbilityAction } from "../composite/i_ability_action";

/** The caster dies, if it is still there; nobody is credited with the kill. */
export class SuicideAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (caster, _targets, _ability, _context, calc) => {
    calc.trace?.("-> performing action SuicideAbilityActionImpl");
    if (!caster.isInParty()) return;
    calc.cmd.push(caster.objectId, "on_death", { instant_death: true });
    calc.onUnitDeath(caster);
  };
}
