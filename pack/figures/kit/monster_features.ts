// Eyes, teeth and horns that the heads of monsters share.

import { darker, type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse, type Point, pointsOf, tube } from "../../art/path";
import { alongCurve } from "./drawing";

/** Angry glowing eye with a slit pupil. `drop` above 0 lowers the right corner, below 0 the left. */
export function slitEye(
  ink: Ink,
  x: number,
  y: number,
  width: number,
  drop: number,
  glow: Hex,
): string {
  // `drop` moves the two corners in opposite directions. With 1 the left corner lies at y - 6 and
  // the right at y + 2; with -1 they lie at y and y - 6. The other points stay put.
  const shape: Point[] = [
    [x - width, y - 3 * drop - 3, true],
    [x, y - 5],
    [x + width, y + 4 * drop - 2, true],
    [x + width * 0.3, y + 7],
    [x - width * 0.6, y + 5],
  ];
  // Scales the outline about the eye's centre, then shifts it down by `dy`; the corner flag is
  // kept, so the copies have the same pointed ends.
  const grown = (kx: number, ky: number, dy: number) =>
    shape.map(([px, py, corner]): Point => [x + (px - x) * kx, y + dy + (py - y) * ky, corner]);
  // The enlarged ink copy has to come before the coloured one, since only its rim should show. The
  // slit has a fixed size and doesn't grow with `width`.
  return (
    ink.glow(x, y, width * 1.8, glow, 0.5) +
    ink.fill(grown(1.28, 1.5, 0), INK) +
    ink.fill(shape, glow) +
    ink.fill(grown(0.6, 0.6, 2), lighter(glow, 0.75)) +
    ink.fill(
      `${x + 1} ${y - 6}!, ${x + 3.6} ${y + 1}, ${x + 1} ${y + 7}!, ${x - 1.6} ${y + 1}`,
      "#3a0508",
    )
  );
}

/** Round eye without a lid, for fish, frogs and other starers. */
export function roundEye(ink: Ink, x: number, y: number, radius: number, colour: Hex): string {
  // Pupil and highlight move right with the radius, so the gaze is the same at any size: radius 10
  // puts the pupil 2.2 and the highlight 4 off centre.
  return (
    ink.shape(ellipse(x, y, radius), lighter(colour, 0.35), {
      material: "gem",
      shadow: 3,
      lineWidth: 2.8,
    }) +
    ink.fill(ellipse(x + radius * 0.22, y, radius * 0.5, radius * 0.62), "#120a20") +
    ink.fill(ellipse(x + radius * 0.4, y - radius * 0.36, radius * 0.22), "#ffffff")
  );
}

/** Facetted eye of an insect. */
export function compoundEye(
  ink: Ink,
  x: number,
  y: number,
  rx: number,
  ry: number,
  colour: Hex,
): string {
  const cells: string[] = [];
  for (let row = -2; row <= 2; row++) {
    for (let column = -2; column <= 2; column++) {
      // Odd rows shift by half a cell, which staggers the facets. `row & 1` is 1 for -1 too, where
      // `%` would give -1 and shift that row the other way.
      const [cx, cy] = [x + (column + (row & 1) * 0.5) * rx * 0.42, y + row * ry * 0.38];
      cells.push(ink.line(ellipse(cx, cy, rx * 0.2, ry * 0.2), darker(colour, 0.45), 1.4, 0.7));
    }
  }
  return ink.shape(ellipse(x, y, rx, ry), colour, {
    material: "gem",
    shadow: 6,
    details: cells.join(""),
  });
}

/** Open jaws: dark mouth, tongue and pointed teeth along the upper and lower edge. */
export function jaws(ink: Ink, mouth: string, upper: string, lower: string, size = 10): string {
  // The sign of `height` turns the teeth. At size 10 an upper tooth runs from y - 4 to a tip at y
  // + 10, and a lower one, with height -8, from y + 3.2 up to y - 8.
  const row = (edge: string, count: number, height: number, colour: Hex) =>
    alongCurve(edge, count, 0.04, 0.96, ([x, y]) =>
      ink.fill(
        `${x - size * 0.52} ${y - height * 0.4}!, ${x + size * 0.52} ${y - height * 0.4}!, ${x} ${y + height}!`,
        colour,
      ),
    );
  const points = pointsOf(mouth);
  // Average of the outline's points, which is enough to place the tongue; crowding points on one
  // side pulls it there.
  const [x, y] = points.reduce(
    ([sx, sy], [px, py]) => [sx + px / points.length, sy + py / points.length],
    [0, 0],
  );
  // Teeth and tongue are clipped to the mouth, but the rim is drawn outside the clip so that it
  // keeps its full width. Repeating the first point closes it.
  return (
    ink.clipped(
      mouth,
      ink.fill(mouth, "#3c0714") +
        ink.fill(ellipse(x, y + size * 0.7, size * 1.5, size * 0.7), "#d6424e") +
        row(upper, 7, size, "#fff6e0") +
        row(lower, 5, -size * 0.8, "#efe0c0"),
    ) + ink.line([...points, points[0]!], INK, 2.8)
  );
}

export function ringedHorn(ink: Ink, line: string, width: number, colour: Hex): string {
  // Rings stand across the horn, their middle pushed 3 forward: for a direction of 1 0 they run
  // from y + 16 through x + 3 to y - 16. That reach is fixed, whatever the `width`.
  return ink.shape(tube(line, width, 1), colour, {
    material: "steel",
    shadow: 6,
    details: alongCurve(line, 6, 0.14, 0.72, ([x, y], [dx, dy]) =>
      ink.line(
        [
          [x - dy * 16, y + dx * 16],
          [x + dx * 3, y + dy * 3],
          [x + dy * 16, y - dx * 16],
        ],
        darker(colour, 0.45),
        2,
      ),
    ),
  });
}
