/*
 * Builds one ridge for the left corner and paints it with its mirror image in a single soft layer,
 * lit from the middle.
 */
import type { Hex } from "../../art/colour";
import { layer } from "../kit/layer";
import { ridge } from "../kit/rock";
import { mirrored } from "../kit/shapes";
import type { Place } from "../place";

/** Dark rock at the lower corners, out of focus: it frames the picture. */
export function frontRocks(
  painting: Parameters<Place>[0],
  colour: Hex,
  rim: Hex,
  seed: number,
): void {
  // The outline falls from y 640 to 790, staying above the bottom at 800.
  const side = ridge({
    points: [
      [-30, 640],
      [40, 650],
      [90, 690],
      [160, 712],
      [230, 752],
      [300, 790],
    ],
    bottom: 800,
    colour,
    seed,
    jag: 30,
    faces: 0.2,
  });
  layer(painting, side + mirrored(side), {
    lamp: { x: 683, y: 420, colour: rim },
    rim: 0.5,
    soft: 1.4,
    volume: 0,
  });
}
