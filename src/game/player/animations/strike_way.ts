import type { Point } from "#platform/geometry";
import type { UnitObject } from "../objects/unit_object";

/** An attacker's way to its target. Moves may be built with its ends before it is known. */
export class StrikeWay {
  readonly from: Point = { x: 0, y: 0 };
  readonly to: Point = { x: 0, y: 0 };

  /** When the attack begins: until then both may still be moving. It ends `gap` px before the target. */
  find(attacker: UnitObject, target: Point, gap = attacker.visuals.width ?? 0): void {
    const { x, y } = attacker.getPosition();
    Object.assign(this.from, { x, y });
    // What is rooted beyond the edge is struck where it reaches into the field.
    const edge = attacker.__player.getFight().width;
    if (target.x > edge) Object.assign(this.to, { x: edge - gap, y });
    else Object.assign(this.to, { x: target.x > x ? target.x - gap : target.x + gap, y: target.y });
  }
}
