import { Event } from "#engine/events/event";
import type { Point } from "#platform/geometry";
import { fightTables } from "../../fight_tables";
import { UnitObject } from "../unit_object";

/** px to the side edge: the head swings far back when it strikes or is hit. */
const SWING_ROOM = 44;

/** A head of the three-headed boss: it dives away to fetch a minion, and comes back. */
export class OskeltUnitObject extends UnitObject {
  readonly transfered = new Event("unit.oskelt_transfered");

  constructor(...args: ConstructorParameters<typeof UnitObject>) {
    super(...args);
    this.addEvent("oskelt_transfered", this.transfered);
    this.registerCommandHandlers<"oskelt">({
      oskelt_in: () => this.transfer(false),
      oskelt_out: () => this.transfer(true),
    });
  }

  override getFieldPosition(partyId: number, index: number): Point {
    const place = super.getFieldPosition(partyId, index);
    return this.keptOnScreen(place, this.facingIn(partyId), SWING_ROOM);
  }

  /** Both happen in its slot; the points only tell whether it comes or goes. */
  private transfer(isComing: boolean): void {
    const builder = fightTables.transfer.get("transfer_anim");
    if (!builder) throw new Error('No transfer builder "transfer_anim"');
    const place = this.getFieldPosition(this.partyId, this.__index);
    const outside = this.getBornPosition(this.partyId, this.__index);
    const [from, to] = isComing ? [outside, place] : [place, outside];
    const onEnd = () => this.transfered.notify();
    this.__player.queueAction(builder.build(this, 0, from, to, this.defaultLayer, onEnd));
  }
}
