// Buildings that stand for their world, near or far, and the floating splinters that carry them.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { cluster } from "./rock";
import { box, disc, line, poly, repeated } from "./shapes";

/** Steps, a stair in the middle and a temple on top; the right side is in the shade. */
export function pyramid(x: number, base: number, size: number, colour: Hex): string {
  // Eight tiers share 0.56 of the size, so a pyramid of size 400 has tiers 28 high and ends 224
  // above `base`; y grows downwards.
  const levels = 8;
  const step = (size * 0.56) / levels;
  const tiers = repeated(levels, (i) => {
    // Half the tier's width falls from 0.5 of the size at the foot to 0.164 at the last tier. That
    // still leaves room for the temple, whose roof slab reaches 0.107 to either side, so a steeper
    // shrink or more levels would let it overhang.
    const half = size * (0.5 - i * 0.048);
    const y = base - (i + 1) * step;
    return (
      poly(
        [
          [x - half, base - i * step],
          [x - half + step * 0.2, y],
          [x + half - step * 0.2, y],
          [x + half, base - i * step],
        ],
        colour,
      ) +
      poly(
        [
          [x + size * 0.09, base - i * step],
          [x + size * 0.09, y],
          [x + half - step * 0.2, y],
          [x + half, base - i * step],
        ],
        darker(colour, 0.24),
        0.85,
      ) +
      box(x - half + step * 0.2, y, half * 2 - step * 0.4, step * 0.13, lighter(colour, 0.42)) +
      repeated(Math.round(half / 11), (k) =>
        box(
          x - half + 10 + k * 22,
          y + step * (0.36 + (k % 2) * 0.26),
          13,
          2,
          darker(colour, 0.26),
          0.5,
        ),
      )
    );
  });
  // The upper edge of the last tier; rails and temple are measured from it, so they follow when
  // the number of levels changes.
  const top = base - levels * step;
  const stairHalf = size * 0.075;
  // Four treads go to a tier. Each box is 0.6 taller than its share and so overlaps the tread
  // below, which keeps the tiers from showing through as thin seams.
  const stair = repeated(levels * 4, (i) => {
    const y = base - ((i + 1) * step) / 4;
    return (
      box(
        x - stairHalf,
        y,
        stairHalf * 2,
        step / 4 + 0.6,
        mix(lighter(colour, 0.18), lighter(colour, 0.3), i % 2),
      ) + box(x - stairHalf, y, stairHalf * 2, 1.6, darker(colour, 0.24), 0.7)
    );
  });
  // `side` mirrors one outline to the left and right. The rails cover the line at 0.09 of the size
  // where the shaded half of the tiers begins, so they have to come after the tiers.
  const rails = [-1, 1]
    .map((side) =>
      poly(
        [
          [x + side * stairHalf, base],
          [x + side * stairHalf, top],
          [x + side * (stairHalf + size * 0.02), top],
          [x + side * (stairHalf + size * 0.026), base],
        ],
        lighter(colour, 0.06),
      ),
    )
    .join("");
  // Half the temple's width. The wall goes first, then its shaded strip, the doorway and the
  // bright inner part, since later shapes cover earlier ones. The shade begins at 0.4 of this
  // value, just right of the doorway's edge at 0.32.
  const house = size * 0.092;
  return (
    tiers +
    stair +
    rails +
    box(x - house, top - size * 0.1, house * 2, size * 0.1, colour) +
    box(x + house * 0.4, top - size * 0.1, house * 0.6, size * 0.1, darker(colour, 0.24)) +
    box(x - house * 0.32, top - size * 0.074, house * 0.64, size * 0.074, "#2f9a94") +
    box(x - house * 0.2, top - size * 0.062, house * 0.4, size * 0.062, "#d8fff0") +
    box(x - house * 1.16, top - size * 0.116, house * 2.32, size * 0.022, lighter(colour, 0.4)) +
    repeated(7, (i) =>
      poly(
        [
          [x - house + i * house * 0.3, top - size * 0.114],
          [x - house * 0.9 + i * house * 0.3, top - size * 0.15],
          [x - house * 0.78 + i * house * 0.3, top - size * 0.114],
        ],
        colour,
      ),
    )
  );
}

/** A tall clock with a lit face; its foot stands on `base`. */
export function clockTower(x: number, base: number, colour: Hex): string {
  // All heights hang from this line in fixed units: the shaft ends at `top` + 76 + 224, which is
  // `base` again, and the mast ends 126 above it.
  const top = base - 300;
  // Built ahead but inserted after the head of the tower, which would otherwise cover it. The
  // marks stand 0.5236 radians apart, a twelfth of a full turn, on a radius of 18 inside the lit
  // disc of 22.
  const face =
    disc(x, top + 44, 26, lighter(colour, 0.3)) +
    disc(x, top + 44, 22, "#fff2c0") +
    line(`M${x} ${top + 44}V${top + 28}M${x} ${top + 44}L${x + 11} ${top + 50}`, "#2a3a4c", 3) +
    repeated(12, (i) =>
      disc(x + Math.cos(i * 0.5236) * 18, top + 44 + Math.sin(i * 0.5236) * 18, 1.4, "#2a3a4c"),
    );
  // Pieces overlap on purpose: the head hides the top 4 units of the shaft, and the spire starts 2
  // units below the lantern's upper edge, so no gaps open between them.
  return (
    box(x - 27, top + 76, 54, 224, colour) +
    repeated(4, (i) => box(x - 21 + i * 12, top + 84, 4, 210, darker(colour, 0.2))) +
    box(x - 34, top + 8, 68, 72, lighter(colour, 0.08)) +
    box(x - 37, top + 74, 74, 8, lighter(colour, 0.2)) +
    box(x - 37, top + 2, 74, 8, lighter(colour, 0.2)) +
    face +
    poly(
      [
        [x - 34, top + 2],
        [x - 22, top - 30],
        [x + 22, top - 30],
        [x + 34, top + 2],
      ],
      darker(colour, 0.2),
    ) +
    box(x - 20, top - 48, 40, 18, "#ffdf90") +
    repeated(5, (i) => box(x - 20 + i * 9.4, top - 48, 3.4, 18, colour)) +
    poly(
      [
        [x - 25, top - 46],
        [x, top - 108],
        [x + 25, top - 46],
      ],
      darker(colour, 0.2),
    ) +
    line(`M${x} ${top - 104}v-22`, colour, 3)
  );
}

/**
 * `x` is the middle, `y` the height at which both ends of the flat top lie, and `size` the full
 * width. Depth, lip and crystals are shares of `size`, so an island scales as a whole.
 */
export interface Island {
  x: number;
  y: number;
  size: number;
  rock: Hex;
  ground: Hex;
  seed: number;
  /**
   * Without a colour the island has no crystals.
   */
  crystal?: Hex;
}

/** A piece of a broken world: flat above, torn below, with crystals in the break. */
export function island({ x, y, size, rock, ground, seed, crystal }: Island): string {
  const random = seededRandom(seed);
  const half = size / 2;
  // The torn edge runs from right to left. The sine makes it deepest in the middle and the offset
  // 0.08 keeps some depth at both ends; odd points reach 0.62 as far, which gives the zigzag. For
  // size 100 the middle point lies 5 + 50 × (0.75 to 1.25) below `y`.
  const teeth = Array.from({ length: 13 }, (_, i): [number, number] => {
    const t = i / 12;
    const depth = Math.sin(Math.PI * (0.08 + t * 0.84)) ** 1.5 * size * 0.5;
    return [
      x + half * 0.96 - t * size * 0.96,
      y + size * 0.05 + depth * (i % 2 ? 0.62 : 1) * (0.75 + random() * 0.5),
    ];
  });
  // The two end points get no face. After the slice, index 0 is tooth 1, so the short teeth turn
  // out light and the long ones dark.
  const faces = teeth.slice(1, -1).map(([tx, ty], i) =>
    poly(
      [
        [tx, ty],
        [tx + size * 0.07, y + size * 0.04],
        [tx - size * 0.03, y + size * 0.04],
      ],
      i % 2 ? darker(rock, 0.3) : lighter(rock, 0.18),
      0.65,
    ),
  );
  // The cluster is drawn at the origin, turned upside down there and then moved, because SVG
  // applies the rightmost transform first. It comes before the rock, which hides where the
  // crystals start.
  const roots = crystal
    ? `<g transform="translate(${x} ${y + size * 0.16}) rotate(180)">${cluster(0, 0, size * 0.34, crystal, seed + 5, 7)}</g>`
    : "";
  const lip = `M${x - half} ${y}Q${x} ${y - size * 0.05} ${x + half} ${y}Q${x + half * 0.9} ${y + size * 0.07} ${x} ${y + size * 0.075}Q${x - half * 0.9} ${y + size * 0.07} ${x - half} ${y}Z`;
  // The teeth are reversed so that the outline goes left to right between the two top corners; in
  // their own order it would cross itself. The copy leaves `teeth` as it was.
  return `${roots + poly([[x - half, y], ...[...teeth].reverse(), [x + half, y]], rock) + faces.join("")}<path d="${lip}" fill="${ground}"/>${line(`M${x - half} ${y}Q${x} ${y - size * 0.05} ${x + half} ${y}`, lighter(ground, 0.4), size * 0.008)}`;
}
