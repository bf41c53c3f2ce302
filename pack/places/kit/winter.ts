// Snow and what it lies on: peaks, firs, roofs, drifts, icicles.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { type House, house } from "./buildings";
import { ridge } from "./rock";
import { box, disc, line, path, poly, repeated } from "./shapes";

export const SNOW: Hex = "#eef4ff";

/** Sharp mountains with snow on their lit sides. */
export function peaks(
  points: readonly (readonly [number, number])[],
  colour: Hex,
  seed: number,
): string {
  // Only inner points higher than both neighbours get a cap; after `slice` those neighbours are at
  // `i` and `i + 2`.
  const snow = points
    .slice(1, -1)
    .filter(([, y], i) => y < points[i]![1] && y < points[i + 2]![1])
    .map(([x, y]) => {
      // Higher peaks carry more snow: one at row 140 gets 102, one at row 440 none.
      const h = (440 - y) * 0.34;
      return (
        poly(
          [
            [x, y - 4],
            [x + h * 0.5, y + h * 0.72],
            [x + h * 0.28, y + h * 0.6],
            [x + h * 0.14, y + h],
            [x - h * 0.06, y + h * 0.62],
            [x - h * 0.24, y + h * 0.9],
            [x - h * 0.5, y + h * 0.7],
          ],
          "#f0fcff",
          0.9,
        ) +
        poly(
          [
            [x, y - 4],
            [x + h * 0.5, y + h * 0.72],
            [x + h * 0.28, y + h * 0.6],
            [x + h * 0.14, y + h],
            [x + h * 0.02, y + h * 0.4],
          ],
          mix(colour, "#c8e0ff", 0.55),
          0.9,
        )
      );
    });
  // The caps fit because `ridge` keeps the given points in place while roughening the line between
  // them. `lit: -1` matches the caps, whose right part is painted over in a shaded tone.
  return ridge({ points, bottom: 444, colour, seed, jag: 18, faces: 0.7, lit: -1 }) + snow.join("");
}

/**
 * Five tiers are stacked from the bottom up, each narrower and painted over the one below. At a
 * height of 100 the lowest has its foot 12 above `base` and a half width of 25, and the top one
 * ends at 101.
 */
export function fir(x: number, base: number, height: number, colour: Hex, snow = SNOW): string {
  const tier = (i: number) => {
    const half = height * (0.25 - i * 0.042);
    const foot = base - height * (0.12 + i * 0.155);
    const tip = foot - height * 0.27;
    // Both outlines start at the same tip. The snow at 0.74 stays inside the boughs and leaves
    // their hem visible.
    const boughs = (share: number) => {
      const [w, y] = [half * share, tip + (foot - tip) * share];
      // Four lobes of half `w` each lead from the right end back to the left one, so the repeat
      // count and this step belong together.
      const lobe = `q${-w / 4} ${w * 0.3} ${-w / 2} 0`;
      return `M${x} ${tip}Q${x + w * 0.4} ${y - w * 0.4} ${x + w} ${y}${lobe.repeat(4)}Q${x - w * 0.4} ${y - w * 0.4} ${x} ${tip}Z`;
    };
    return path(boughs(1), i % 2 ? colour : darker(colour, 0.14)) + path(boughs(0.74), snow);
  };
  return (
    box(x - height * 0.022, base - height * 0.2, height * 0.044, height * 0.2, "#3a2838") +
    repeated(5, tier)
  );
}

/** Firs side by side between two columns, none as tall as the next. */
export function firs(
  [from, to]: readonly [number, number],
  base: number,
  height: number,
  colour: Hex,
  snow: Hex,
): string {
  const random = seededRandom(from + height);
  // About one fir for every 0.24 of `height`: 240 columns at height 100 hold 10.
  return repeated(Math.round((to - from) / (height * 0.24)), (_i, t) =>
    fir(
      from + (to - from) * t + random() * 12,
      base,
      height * (0.6 + random() * 0.4),
      colour,
      snow,
    ),
  );
}

export function icicles(x: number, y: number, width: number, length: number): string {
  const random = seededRandom(Math.round(x + y));
  // The last one ends exactly at `x + width`: a width of 26 gives three, starting at 0, 9.5 and
  // 19. Squaring keeps most of them short, between 0.2 and 1.2 of `length`.
  return repeated(Math.round(width / 9), (_i, t) =>
    path(`M${x + t * (width - 7)} ${y}h7l-3.5 ${length * (0.2 + random() ** 2)}Z`, "#d4f0ff"),
  );
}

/** Heaps of snow along the row `y`. */
export function drifts(from: number, to: number, y: number, size: number, colour = SNOW): string {
  const random = seededRandom(from + y);
  return repeated(Math.round((to - from) / size), (i, t) => {
    // Heaps stand about one `size` apart and are at least two wide, so neighbours overlap without
    // gaps.
    const [x, half] = [from + (to - from) * t, size * (1 + random())];
    const foot = y + random() * 6;
    const d = `M${x - half} ${foot}q${half} ${-size * (0.5 + random() * 0.6)} ${half * 2} 0q${-half} 7 ${-half * 2} 0Z`;
    return path(d, i % 2 ? colour : mix(colour, "#8aa4dc", 0.25));
  });
}

/** A gabled house of boards under a thick cap of snow. */
export function cabin(look: Omit<House, "roof" | "roofColour">): string {
  const { x, base, width, height, colour, window } = look;
  const [middle, eaves] = [x + width / 2, base - height];
  const ridgeRow = eaves - width * 0.42;
  // A positive `lift` moves the roof line up. The dark line lies 4 below the slope and the snow 4
  // above it, so the snow gets a shadowed edge.
  const roof = (lift: number) =>
    `M${x - 8} ${eaves - lift}L${middle} ${ridgeRow - lift}L${x + width + 8} ${eaves - lift}`;
  // The chimney comes before the house, which then covers its lower end. `trim` stands before
  // `look` and can be replaced by the caller, while the roof is fixed after it.
  return (
    box(x + width * 0.7, ridgeRow + 2, width * 0.11, width * 0.3, darker(colour, 0.4)) +
    disc(x + width * 0.755, ridgeRow + 1, width * 0.08, SNOW, 4) +
    house({ trim: "#f0e8e4", ...look, roof: "gable", roofColour: lighter(colour, 0.06) }) +
    repeated(Math.round(height / 11), (i) => box(x, eaves + i * 11, width, 1.4, "#1c1030", 0.16)) +
    disc(middle, eaves - width * 0.15, width * 0.075, "#f0e8e4") +
    disc(middle, eaves - width * 0.15, width * 0.05, window) +
    line(roof(-4), darker(colour, 0.5), 8) +
    line(roof(4), SNOW, 12) +
    icicles(x - 10, eaves + 4, 26, 22) +
    icicles(x + width - 16, eaves + 4, 26, 22)
  );
}
