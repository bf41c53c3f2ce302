/*
 * Looks up a new mob id for each target by its character id and lets ActionReplaceUnit swap the
 * unit in place. Targets that are out of their party or have no form are skipped, and the rest go
 * on.
 */
import { MobState } from "../../model/units/mob_state";
import { ActionReplaceUnit } from "../action_replace_unit";
import type { IAbilityAction } from "../composite/i_ability_action";
import { Dictionary } from "../dictionary";

/** Turns each target into the mob that the property "forms" gives for its id. */
export class ChangeFormAbilityActionImpl implements IAbilityAction {
  readonly perform: IAbilityAction["perform"] = (_caster, targets, ability, _context, calc) => {
    calc.trace?.("-> performing action ChangeFormAbilityActionImpl: perform");
    const forms = ability.properties.get("forms");
    for (const target of targets) {
      if (!target.isInParty()) {
        calc.trace?.(`Trying to cast ability on dead target ${target}`);
        continue;
      }
      const mobId = forms instanceof Dictionary ? forms.getString(target.characterId) : undefined;
      if (!mobId) {
        calc.trace?.(`Cant change form of ${target}`);
        continue;
      }
      // The level is carried over from the old form. The particle effect below is queued after the
      // "replace_unit" command that this pushes.
      new ActionReplaceUnit(target, new MobState(mobId, target.levelId, 0)).execute(calc);
      const { target: visuals } = ability.visuals;
      if (visuals) calc.cmd.push(target.objectId, "particle_effect", visuals);
    }
  };
}
