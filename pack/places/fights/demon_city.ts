/*
 * Builds the markup for a row of 26 towers as one string. Position, width, height and roof draw on
 * one seeded stream in the order written, so reordering them reshapes the town.
 */
import type { Hex } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { tower } from "../kit/buildings";
import { repeated } from "../kit/shapes";

/** The skyline of the demons' town, highest in the middle. */
export function demonCity(base: number, colour: Hex, seed: number): string {
  const random = seededRandom(seed);
  return repeated(26, (i, t) => {
    // Goes from 0 at the ends to 1 in the middle; at t 0.25 it is 0.5, which squared adds 30 to
    // the height.
    const near = 1 - Math.abs(t - 0.5) * 2;
    return tower({
      x: 120 + t * 1126 + random() * 20,
      base,
      width: 22 + random() * 26,
      height: 40 + near ** 2 * 120 + random() * 70,
      colour,
      roof: (["horns", "spire", "broken", "battlements"] as const)[Math.floor(random() * 4)]!,
      window: "#ffc04d",
      seed: i + seed,
      lit: t < 0.5 ? 1 : -1,
    });
  });
}
