import type { Point } from "../../../platform/geometry";

/** In front of the target, `gap` px away on the side that the attacker comes from. */
export function strikePlace(attacker: Point, target: Point, gap: number): Point {
  return { x: target.x > attacker.x ? target.x - gap : target.x + gap, y: target.y };
}
