import { Event } from "../../../../engine/events/event";
import type { TeamMember } from "../../../../game_core/fight/team_member";
import { fightTables } from "../../fight_tables";
import type { Player } from "../../player";
import { UnitObject } from "../unit_object";
import type { UnitState } from "../unit_object_visuals";

/** px beyond the side edge. */
const EXIT = 200;

/** A head of the three-headed boss: it dives away to fetch a minion, and comes back. */
export class OskeltUnitObject extends UnitObject {
  readonly transfered = new Event("unit.oskelt_transfered");

  constructor(
    objectId: string,
    state: UnitState,
    player: Player,
    partyId: number,
    teamMember: TeamMember,
  ) {
    super(objectId, state, player, partyId, teamMember);
    this.addEvent("oskelt_transfered", this.transfered);
    this.registerCommandHandlers<"oskelt">({
      oskelt_in: () => this.transfer(false),
      oskelt_out: () => this.transfer(true),
    });
  }

  /** Both happen in its slot; the points only tell whether it comes or goes. */
  private transfer(isComing: boolean): void {
    const player = this.__player;
    const slot = player.__parties[this.partyId]?.[this.__index];
    const builder = fightTables.transfer.get("transfer_anim");
    if (!slot || !builder) throw new Error(`Head #${this.__objectId} has no slot to leave`);
    const { width, height } = player.getFight();
    const place = { x: slot.position.x * width, y: slot.position.y * height };
    const exit = { x: slot.position.x < 0.5 ? -EXIT : width + EXIT, y: place.y };
    const [from, to] = isComing ? [exit, place] : [place, exit];
    const onEnd = () => this.transfered.notify();
    player.queueAction(builder.build(this, 0, from, to, slot.defaultLayer, onEnd));
  }
}
