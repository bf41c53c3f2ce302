// The light around a hero whose ability throws nothing that the game would draw. Its origin is on the ground.

import { type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { ellipse } from "../../art/path";

/**
 * The outline is stroked three times, widest first, because later markup paints over earlier. At
 * width 7 that gives a faint halo 18.2 wide, a coloured line of 9.1 and a white core of 3.5.
 */
const ring = (ink: Ink, outline: string, colour: Hex, width: number) =>
  `<path d="${outline}" fill="none" stroke="${colour}" stroke-width="${width * 2.6}" opacity=".45" stroke-linecap="round"/>` +
  ink.line(outline, colour, width * 1.3) +
  ink.line(outline, "#ffffff", width * 0.5);

/**
 * Two half arcs make the ellipse, since SVG draws nothing for an arc that ends where it starts.
 * The first half runs along the front, down to y 22, and the second returns behind at y -30.
 */
const groundRing = (ink: Ink, colour: Hex) =>
  ring(ink, "M-170 -4 A170 26 0 0 0 170 -4 A170 26 0 0 0 -170 -4", colour, 7);

const sparkle = (ink: Ink, x: number, y: number, r: number, colour: Hex) => {
  // The waist sets how pinched the star is: at 0.24 its inner corners lie well inside the tips,
  // while 0.5 would put them on the straight line between tips and leave a plain diamond.
  const waist = r * 0.24;
  const star = `M${x} ${y - r}L${x + waist} ${y - waist}L${x + r} ${y}L${x + waist} ${y + waist}L${x} ${y + r}L${x - waist} ${y + waist}L${x - r} ${y}L${x - waist} ${y - waist}Z`;
  return ink.glow(x, y, r * 1.5, colour, 0.9) + ink.fill(star, lighter(colour, 0.8));
};

/** Around the figure, clear of its face: x, y and size. */
const AROUND = [
  [-160, -110, 30],
  [165, -150, 36],
  [-135, -270, 38],
  [150, -320, 28],
  [-70, -410, 26],
  [70, -430, 36],
] as const;

export const AURAS = {
  /** Shelters. */
  dome: (ink, colour) => {
    // The path stays open at the bottom so that the ring strokes just the sides and top. The fill
    // closes it with an arc along the front half of the ground ring, so both must keep the radii
    // 170 and 26.
    const shell = "M-170 -4 C-240 -260 -130 -440 0 -440 C130 -440 240 -260 170 -4";
    return (
      ink.fill(`${shell} A170 26 0 0 1 -170 -4Z`, colour, 0.3) +
      ring(ink, shell, colour, 8) +
      ink.line("M-150 -230 C-140 -320 -100 -376 -44 -396", "#ffffff", 14, 0.7) +
      groundRing(ink, colour)
    );
  },
  /** Strengthens. */
  arrows: (ink, colour) =>
    ink.glow(0, -200, 220, colour, 0.4) +
    groundRing(ink, colour) +
    AROUND.map(([x, y, r]) =>
      [0, r * 0.9]
        .map((down) => `M${x - r} ${y + down}L${x} ${y + down - r}L${x + r} ${y + down}`)
        .map((arrow) => ring(ink, arrow, colour, 8))
        .join(""),
    ).join(""),
  /** Brings luck. */
  sparkles: (ink, colour) =>
    ink.glow(0, -200, 220, colour, 0.4) +
    groundRing(ink, colour) +
    AROUND.map(([x, y, r]) => sparkle(ink, x, y, r * 1.3, colour)).join(""),
  /** Makes hard to hit. */
  whirl: (ink, colour) =>
    [0, 1, 2, 3]
      .map((turn) => {
        // Loops rise and widen with the turn, from y -30 and radius 130 to y -300 and radius 196.
        // The large-arc flag takes the long way round the front, leaving a gap at the back.
        const [y, r] = [-30 - turn * 90, 130 + turn * 22];
        return ring(ink, `M${-r * 0.7} ${y - 34} A${r} 34 -6 1 0 ${r * 0.8} ${y - 44}`, colour, 7);
      })
      .join(""),
  /** Breaks out of the ground. */
  rocks: (ink, colour) =>
    ink.glow(0, -170, 200, colour, 0.55) +
    groundRing(ink, colour) +
    [-175, 175, -115, 120, -45, 50]
      .map((x) => {
        // Rocks further out are taller: x -175 peaks at -222.5, x 50 at -85. The list runs from
        // the outside in, so the short inner rocks overlap the tall ones.
        const top = -30 - Math.abs(x) * 1.1;
        // Multiplying x by 1.12 leans the tip away from the centre, from -175 to -196.
        const rock = `${x - 36} 14!, ${x - 28} ${top * 0.6}!, ${x * 1.12} ${top}!, ${x + 30} ${top * 0.5}!, ${x + 38} 14!`;
        const vein = ink.line(`${x - 6} 4!, ${x + 8} ${top * 0.3}!, ${x} ${top * 0.6}!`, colour, 7);
        return ink.shape(rock, "#8f8a9c", { shadow: 10, details: vein });
      })
      .join(""),
  /** Goes out against the enemy. */
  waves: (ink, colour) =>
    ink.glow(130, -210, 130, colour, 0.8) +
    [1, 2, 3, 4]
      .map((wave) => {
        // The first wave sits at x 168 with half-height 62, the last at x 342 with 170. A
        // quadratic curve reaches half way to its control point, so each bulges by 0.35 of r.
        const [x, r] = [110 + wave * 58, 26 + wave * 36];
        return ring(ink, `M${x} ${-210 - r} Q${x + r * 0.7} -210 ${x} ${-210 + r}`, colour, 10);
      })
      .join(""),
  /** Marks the enemy. */
  sight: (ink, colour) =>
    ink.glow(280, -220, 130, colour, 0.6) +
    ring(ink, "M190 -220 A90 90 0 0 0 370 -220 A90 90 0 0 0 190 -220", colour, 9) +
    ring(ink, "M280 -340V-270M280 -170V-100M160 -220H230M330 -220H400", colour, 8) +
    ink.fill(ellipse(280, -220, 17), INK) +
    ink.fill(ellipse(280, -220, 12), "#ffffff"),
} satisfies Record<string, (ink: Ink, colour: Hex) => string>;
