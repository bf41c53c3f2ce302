// Things that fly through the air: bullets, grenades, flasks and bombs.

import { darker, type Hex, lighter } from "../art/colour";
import { INK, type Ink } from "../art/ink";
import { ellipse } from "../art/path";
import { comet } from "./jets";
import { Plate } from "./plate";
import { FLAME, toneOf } from "./ramps";
import type { Series } from "./series";
import { layered, star } from "./shapes";

/** Drawn 40 units wide around the middle of a square picture, so that its lines suit its size in a fight. */
const thing = (name: string, side: number, draw: (ink: Ink) => string): Series => ({
  names: [name],
  colours: 48,
  // The drawing's own coordinates run from -20 to 20 around the origin. At side 256 one unit is
  // 6.4 pixels, at 300 it is 7.5, and line widths grow with it. The moment is not used, as there
  // is a single still.
  draw: () =>
    new Plate(side, side, 2).draw(
      (ink) =>
        `<g transform="translate(${side / 2} ${side / 2}) scale(${side / 40})">${draw(ink)}</g>`,
    ),
});

/**
 * In units of the 40 wide drawing, so a line of 1.7 becomes about 11 pixels at side 256. It is
 * spread first, which lets a shape add or replace fields after it.
 */
const LINE = { lineWidth: 1.7, shadow: 2.4 };

const grenade = thing("bullets/grenade", 256, (ink) => {
  const shell = "#6c7a3a";
  const groove = (path: string) => ink.line(path, darker(shell, 0.5), 1.3);
  // Painted from back to front. The lever is drawn twice along one path, wide in ink and then
  // narrow in light, which leaves a rim of 1.3 on each side. The body comes after the neck and
  // overlaps its lower end; the spark goes on top.
  return (
    ink.glow(9, -13, 8, "#ff9a2a", 0.9) +
    ink.line("M3 -11 Q10 -15 8 -6", INK, 4.4) +
    ink.line("M3 -11 Q10 -15 8 -6", "#b4bccb", 1.8) +
    ink.shape("-4.5 -14!, 4.5 -14!, 4 -8!, -4 -8!", "#e0a83a", { ...LINE, material: "gold" }) +
    ink.shape(ellipse(0, 3, 11.4, 12.4), shell, {
      ...LINE,
      material: "steel",
      details: ["M-13 -2 H13", "M-13 8 H13", "M-4.5 -12 V18", "M5 -12 V18"].map(groove).join(""),
    }) +
    layered(ink, [[star(9, -14, 5, { points: 6 }), "#ffe27a"]], "#a8321a", 1)
  );
});

/** The colours tell the three apart; the same ones lie in Solvane's hand. */
const solvaneGrenade = ([name, colour]: readonly [string, Hex]): Series =>
  thing(`spritesheets/solvane_ability/wp_grenade_${name}`, 256, (ink) => {
    // The metal serves both the cap and the band around the middle, while the glow, the ball and
    // the small light in its centre all come from `colour`. One pair in the list is therefore
    // enough for another grenade.
    const metal = "#a8b0cc";
    return (
      ink.glow(0, 2, 18, colour, 0.75) +
      ink.shape("-4 -15!, 5 -15!, 13 -11!, 10 -7!, 5 -9!, -4 -8!", metal, {
        ...LINE,
        material: "steel",
      }) +
      ink.shape(ellipse(0, 3, 11.6), colour, {
        ...LINE,
        material: "gem",
        bands: [{ along: "M-16 2.4 Q0 4.6 16 2.4", colour: metal, width: 3.6 }],
        over: ink.fill(ellipse(4, -3.4, 2.6, 1.7), "#ffffff", 0.9),
      }) +
      ink.fill(ellipse(0, 3, 2.6), INK) +
      ink.fill(ellipse(0, 3, 1.6), lighter(colour, 0.6))
    );
  });

const flask = thing("bullets/wp_tube", 300, (ink) => {
  const brew = "#7ae02a";
  // The neck ends at -12 and the cork reaches down to -10.5, so the cork, painted last, covers the
  // opening.
  const glass = "-4 -12!, 4 -12!, 4.4 -4, 11.5 8, 9 14, -9 14, -11.5 8, -4.4 -4";
  const bubble = (x: number, y: number, radius: number) =>
    ink.fill(ellipse(x, y, radius), "#e8ffb0", 0.9);
  // The brew and the lighter strip on it share their first four points, the surface of the liquid.
  // Change them in both fills, or the strip comes loose from the surface.
  return (
    ink.glow(0, 6, 17, brew, 0.6) +
    ink.shape(glass, "#bfe4ea", {
      ...LINE,
      material: "gem",
      lineColour: "#1f3a4a",
      details:
        ink.fill("-14 2, -5 4, 5 1, 14 3, 14 16, -14 16", brew) +
        ink.fill("-14 2, -5 4, 5 1, 14 3, 5 3.4, -5 6", lighter(brew, 0.6)) +
        bubble(-3, 9, 1.6) +
        bubble(3.4, 6.6, 1.1) +
        bubble(1, 11.4, 0.9),
      over: ink.line("M5 -1 L8.6 7", "#ffffff", 1.5, 0.85),
    }) +
    ink.shape("-4.6 -16.5!, 4.6 -16.5!, 4 -10.5!, -4 -10.5!", "#a8703a", {
      ...LINE,
      material: "leather",
    })
  );
});

/** Only a dash of light on the screen: a hard core and the track it leaves. */
const tracer: Series = {
  names: ["bullets/pistol"],
  // Plain pixels here, not the 40 unit grid. Each of the three shapes begins further right and
  // ends a little earlier than the one before, so the track turns from colour to white towards the
  // head. The outline adds 8 outside, which takes the first shape from x 0 to 508 of 512.
  draw: () =>
    new Plate(512, 96, 2)
      .draw((ink) => ink.glow(440, 48, 47, FLAME.glow, 0.9))
      .draw((ink) =>
        layered(
          ink,
          [
            ["M8 48L400 20Q500 22 500 48Q500 74 400 76Z", toneOf(FLAME, 0.5)],
            ["M120 48L410 29Q488 32 488 48Q488 64 410 67Z", "#ffd85a"],
            ["M260 48L420 37Q474 40 474 48Q474 56 420 59Z", "#ffffff"],
          ],
          FLAME.line,
          8,
        ),
      ),
};

/** Heavy rounds and laser bolts: short, thick and hot. */
const slug: Series = {
  names: ["projectiles/wp_bullet/pistol"],
  // The comet runs the whole length, and the white core is laid over its right part afterwards, so
  // the hot end leads to the right like the tracer's.
  draw: () =>
    new Plate(256, 64, 2)
      .draw((ink) => ink.glow(210, 32, 31, "#ff5a3a", 0.9))
      .paint(comet([4, 32], [250, 32], FLAME, { radius: 19, flow: 0, seed: 3, ragged: 0.18 }), {
        colour: FLAME.line,
        width: 5,
      })
      .draw((ink) => ink.fill("M140 32L214 21Q240 24 240 32Q240 40 214 43Z", "#ffffff")),
};

/** Falls to the lower left with its nose, the left end, first; fire streams from its tail. */
const bomb: Series = {
  names: [1, 2, 3].map((frame) => `projectiles/wp_bomb/bomb_${frame}_sm`),
  colours: 32,
  // Only the comet's `flow` differs between the three frames: 0, -21 and -42. Its seed stays 5,
  // and hull and fins stand still.
  draw: ({ index }) => {
    const shell = "#56627c";
    // Mirrored about y 36, the axis of the hull: -1 gives the upper fin, 1 the lower one.
    const fin = (side: number) =>
      `84 ${36 + side * 8}!, 106 ${36 + side * 26}!, 116 ${36 + side * 26}!, 108 ${36 + side * 6}!`;
    // `as const` keeps "steel" a literal type instead of a plain string. The hull spreads the same
    // options and then sets a deeper shadow.
    const steel = { lineWidth: 2.6, shadow: 5, material: "steel" } as const;
    // The fire is painted first and ends at x 92, while the hull reaches 108, so its near end is
    // hidden. The hull covers the roots of the fins in the same way.
    return new Plate(160, 72)
      .paint(comet([156, 36], [92, 36], FLAME, { radius: 14, flow: -index * 21, seed: 5 }), {
        colour: FLAME.line,
        width: 2,
      })
      .draw(
        (ink) =>
          ink.shape(fin(-1), "#b8382e", steel) +
          ink.shape(fin(1), "#b8382e", steel) +
          ink.shape("5 36, 22 18, 58 13, 92 22, 108 30!, 108 42!, 92 50, 58 59, 22 54", shell, {
            ...steel,
            shadow: 8,
            details:
              ink.fill("0 10, 24 10, 20 36, 24 62, 0 62", "#d8402e") +
              ink.line("M72 8 Q66 36 72 64", "#ffc83a", 6),
          }),
      );
  },
};

/**
 * `as const` makes each entry a fixed pair, as `solvaneGrenade` takes it; without it the entries
 * would widen to arrays of strings and not compile.
 */
export const thrown: Series[] = [
  grenade,
  ...(
    [
      ["green", "#6ae04a"],
      ["yellow", "#ffd83a"],
      ["purple", "#b45aff"],
    ] as const
  ).map(solvaneGrenade),
  flask,
  tracer,
  slug,
  bomb,
];
