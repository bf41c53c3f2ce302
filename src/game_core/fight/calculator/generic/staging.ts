// What scripted fights share: making mobs of their own, bringing them in, and pausing playback.
import { MobState } from "../../../model/units/mob_state";
import { pick } from "../../../random";
import type { Calculator } from "../../calculator";
import { BossSlot, PartyRight, PlayerObjectID } from "../../fight_constants";
import { TeamMember } from "../../team_member";
import type { Unit } from "../../unit";
import type { UnitEntry } from "../i_fight_ai";

export function makeMob(calc: Calculator, mobId: string, levelId: number, power = 1): TeamMember {
  const state = new MobState(mobId, levelId, power);
  return TeamMember.fromCampaignFightMob(state, calc.balance.mobs);
}

export function addEnemy(
  calc: Calculator,
  member: TeamMember,
  slot: number,
  entry: UnitEntry,
): Unit {
  const unit = calc.addUnitToFight(member, PartyRight, slot, entry);
  if (!unit) throw new Error(`"${member.id}" found no place among the enemies`);
  return unit;
}

/** Fills the slots beside the boss with mobs drawn from the pool. */
export function refillBesideBoss(calc: Calculator, pool: readonly string[], levelId: number): void {
  for (const slot of calc.field.right.getFreeSlotsIndices([BossSlot])) {
    const member = makeMob(calc, pick(pool, calc.random)!, levelId);
    addEnemy(calc, member, slot, {
      appearDelay: 1 + calc.random() * 0.5,
      isNewUnit: true,
      transferAnimation: "transfer_move",
    });
  }
}

/** The active-time line need not stop for attacks that never come. */
export function stopAttacksForGood(calc: Calculator, unit: Unit): void {
  unit.setAttackingActive(false);
  calc.scale.removeEvents(unit);
}

/** Seconds of presentation time. */
export function pause(calc: Calculator, delay: number): void {
  calc.cmd.push(PlayerObjectID, "time_delay", { delay });
  calc.cmd.wait(PlayerObjectID, "time_delay");
}

export function showDialog(calc: Calculator, dialog_id: string): void {
  calc.cmd.push(PlayerObjectID, "show_dialog", { dialog_id });
  calc.cmd.wait(PlayerObjectID, "dialog_finished");
}

/** A boss comes in slowly: its first attack follows two to three seconds later. */
export function firstBossAttack(calc: Calculator): number {
  return calc.scale.get_position() + 2 + calc.random();
}
