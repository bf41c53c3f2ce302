// The three-headed serpent while only its blue head fights: the head brings minions in, the fight's
// other enemies wait until one of them falls.
import type { Team } from "../../../model/player/team";
import type { Calculator } from "../../calculator";
import { BossSlot, PartyRight } from "../../fight_constants";
import { Unit } from "../../unit";
import { FightAI } from "../generic/fight_ai";
import { addEnemy, firstBossAttack, makeMob } from "../generic/staging";

export const BlueHeadUid = "poloz_oskelt_head1";
const MinionUid = "poloz_scorp_light_meleeTnt";

export class FightAIOskeltSpawn extends FightAI {
  protected blueHead: Unit | undefined;

  override onSpawnRightParty(calc: Calculator, team: Team): void {
    for (const member of team.characters) {
      const unit = new Unit(calc.generateObjectId(), member, calc.balance);
      if (member.isMob && member.id === BlueHeadUid) {
        this.blueHead = unit;
        // The blue head is remembered one line earlier because the minions take their level from
        // it. They fill slots beside the boss's, so the head can still be placed after them.
        this.spawnMinionsBeforeStart(calc, 2);
        this.placeHead(calc, unit, 0);
      } else {
        // The stack is emptied from its end: of enemies listed as x, y, z the first to enter is z.
        this.unitsRightStack.push(unit);
      }
      this.unitsRight.push(unit);
    }
  }

  protected placeHead(calc: Calculator, head: Unit, appearDelay: number): void {
    const party = calc.field.right;
    calc.bindUnit(party, BossSlot, head, "OskeltUnitObject");
    calc.setUnit(party, BossSlot, head, {
      attackPosition: firstBossAttack(calc),
      appearDelay,
      transferAnimation: "transfer_anim",
    });
  }

  spawnMinionsBeforeStart(calc: Calculator, amount: number): void {
    const free = calc.field.right.getFreeSlotsIndices([BossSlot]);
    // The clamp matters for a negative amount: slice(0, -1) would take all free slots but the last
    // instead of none. With fewer free slots than asked for, just those are filled.
    for (const slot of free.slice(0, Math.max(amount, 0))) this.addMinion(calc, slot);
  }

  /** The blue head ducks away and comes back with a minion. */
  spawnMinionUnit(calc: Calculator): void {
    const slot = calc.field.right.getFreeSlotsIndices([BossSlot])[0];
    // With no room beside the head nothing is queued, so it does not duck away in vain.
    if (slot === undefined || !this.blueHead) return;
    const { objectId } = this.blueHead;
    calc.cmd.push(objectId, "oskelt_in");
    calc.cmd.wait(objectId, "oskelt_transfered");
    // Stands between the two waits, so that the minion's commands are queued after the head has
    // gone in and before it comes out.
    this.addMinion(calc, slot);
    calc.cmd.push(objectId, "oskelt_out");
    calc.cmd.wait(objectId, "oskelt_transfered");
  }

  private addMinion(calc: Calculator, slot: number): void {
    // Minions share the blue head's level; 1 serves when no such head is known.
    const member = makeMob(calc, MinionUid, this.blueHead?.levelId ?? 1);
    const minion = addEnemy(calc, member, slot, {
      isNewUnit: true,
      transferAnimation: "transfer_oskelt",
    });
    calc.cmd.wait(minion.objectId, "setup_finished");
  }

  /** Reserves take every free slot, that of the head too. */
  override onUnitDeath(calc: Calculator, _unit: Unit, partyId: number, _slot: number): void {
    if (partyId !== PartyRight) return;
    // Goes by the free slots of the whole party, not just that of the fallen unit. Each call takes
    // one reserve off the stack: with one reserve and two free slots the first slot is filled and
    // the second call does nothing.
    for (const freeSlot of calc.field.right.getFreeSlotsIndices()) {
      this.callReserve(calc, PartyRight, freeSlot, () => ({
        attackPosition: firstBossAttack(calc),
        appearDelay: calc.random() * 1.5,
        transferAnimation: "transfer_move",
      }));
    }
  }
}
