// An arm with suckers, for squids and everything that came out of the deep.

import { lighter } from "../../art/colour";
import type { Ink } from "../../art/ink";
import { ellipse, type Point, pointsOf, tube } from "../../art/path";
import { alongCurve } from "./drawing";
import type { Look } from "./look";

/**
 * Turns a centre line into a tapering skinned arm, with a paler underside and suckers that shrink
 * and move inwards as `t` grows.
 */
export function tentacle(
  ink: Ink,
  look: Look,
  line: string | readonly Point[],
  width: number,
): string {
  const points = pointsOf(line);
  // For width 40 the strip moves 12 right and 3.2 down.
  const underside = points.map(([x, y]): Point => [x + width * 0.3, y + width * 0.08]);
  // The shadow floor of 4 matters below a width of about 18; width 10 would otherwise give 2.2.
  return ink.shape(tube(points, width, 2), look.skin, {
    material: "skin",
    shadow: Math.max(4, width * 0.22),
    details:
      ink.fill(tube(underside, width * 0.4, 1), look.second, 0.95) +
      alongCurve(points, 9, 0.12, 0.9, ([x, y], _, t) =>
        ink.fill(
          ellipse(x + width * 0.3 * (1 - t), y + 2, width * 0.12 * (1 - t * 0.75)),
          lighter(look.second, 0.6),
        ),
      ),
  });
}
