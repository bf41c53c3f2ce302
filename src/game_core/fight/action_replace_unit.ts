/*
 * Builds a team member from the mob state and the balance's mobs, puts it into the existing unit
 * and then tells the presentation.
 */
import type { MobState } from "../model/units/mob_state";
import type { Calculator } from "./calculator";
import { Dictionary } from "./dictionary";
import { TeamMember } from "./team_member";
import type { Unit } from "./unit";

/** Gives a unit another form in its place: same object, new stats, full health. */
export class ActionReplaceUnit {
  constructor(
    private readonly unit: Unit,
    private readonly state: MobState,
  ) {}

  execute(calc: Calculator): void {
    const { unit, state } = this;
    calc.trace?.(`REPLACE UNIT: unit = ${unit}`);
    const { balance } = calc;
    unit.replaceUnit(TeamMember.fromCampaignFightMob(state, balance.mobs), balance);
    // Read after the replacement, so the command carries the id and level of the new form.
    const mob_state = Dictionary.fromMap({ level_id: unit.levelId, mob_id: unit.getId() });
    calc.cmd.push(unit.objectId, "replace_unit", {
      state: Dictionary.fromMap({ is_mob: true, mob_state }),
    });
  }
}
