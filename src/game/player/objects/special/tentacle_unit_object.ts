import type { Point } from "#platform/geometry";
import { UnitObject } from "../unit_object";

/** Rooted below and to the right of what is seen; its model reaches into the field. */
export class TentacleUnitObject extends UnitObject {
  override getFieldPosition(_partyId: number, _index: number): Point {
    const { width, height } = this.__player.getFight();
    return { x: 1.3 * width, y: -0.2 * height };
  }

  override getBornPosition(partyId: number, index: number): Point {
    const { x, y } = this.getFieldPosition(partyId, index);
    return { x: x + 2 * this.__player.getFight().width, y };
  }
}
