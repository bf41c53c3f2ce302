import type { Point } from "#platform/geometry";
import { Utils } from "../../../client/fight/utils";
import { UnitObject } from "../unit_object";

/** By slot, from the lower right corner in heights of the screen: one rears up behind, one lies in front. */
const ROOTS: readonly Point[] = [
  { x: 0.74, y: 0.12 },
  { x: 0.66, y: -0.2 },
];

/** Rooted to the right of what is seen; its model reaches into the field. */
export class TentacleUnitObject extends UnitObject {
  override getFieldPosition(_partyId: number, index: number): Point {
    const { width, height } = this.__player.getFight();
    const root = ROOTS[index] ?? ROOTS[0]!;
    const size = height * Utils.getCrowdFactor();
    return { x: width + root.x * size, y: root.y * size };
  }

  override getBornPosition(partyId: number, index: number): Point {
    const { x, y } = this.getFieldPosition(partyId, index);
    return { x: x + 2 * this.__player.getFight().width, y };
  }
}
