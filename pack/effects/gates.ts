// Ways onto the field: the minions' portal and the hatch in the floor of the reactor.

import { INK, type Ink } from "../art/ink";
import { ellipse } from "../art/path";
import { turbulence } from "./noise";
import { nova } from "./nova";
import { Plate, type Shade } from "./plate";
import { toneOf, VOID } from "./ramps";
import type { Series } from "./series";
import { layered, star } from "./shapes";

/**
 * The ellipse sits in the middle of the picture. Flames of the rim reach at most about 134 units
 * of the circle, which is 95 pixels sideways and 163 up or down, so they stay inside.
 */
const PORTAL = { width: 211, height: 346, x: 105.5, y: 173, rx: 71, ry: 122 };
/** The rim is worked out on a circle of this radius and then squeezed. */
const ROUND = 100;

/**
 * Turns pixels into units of a circle around 0, 0: pixel (176.5, 173) at the right end of the
 * ellipse becomes (100, 0).
 */
const squeezed =
  (shade: Shade): Shade =>
  (x, y) =>
    shade(((x - PORTAL.x) / PORTAL.rx) * ROUND, ((y - PORTAL.y) / PORTAL.ry) * ROUND);

/** Flames around the opening; `inner` 0 to 1 is where they begin. */
const rim = (inner: number, seed: number): Shade =>
  nova(
    {
      x: 0,
      y: 0,
      inner: ROUND * inner,
      outer: ROUND * 1.46,
      heat: 0.98,
      decay: 0,
      turn: 1.1,
      seed,
      flames: 17,
      notch: 0.86,
      ragged: 0.35,
    },
    VOID,
  );

const vortex: Shade = (x, y) => {
  const radius = Math.hypot(x, y) / ROUND;
  // Ends at 0.9, past the 0.84 around which the rim of the back begins, so the flames cover this
  // edge.
  if (radius > 0.9) return undefined;
  const turn = Math.atan2(y, x) + 4.4 * Math.sqrt(radius);
  // The 3 makes three arms and must stay a whole number: atan2 jumps by a full turn on the left,
  // and only whole periods hide that seam.
  const arms = Math.sin(turn * 3 + 1.3 * turbulence(x / 22, y / 22, 4));
  return toneOf(VOID, 0.16 + 0.3 * arms * (0.4 + radius) + 0.42 * Math.max(0, 0.42 - radius));
};

const stars = (spots: readonly (readonly [number, number, number])[]) => (ink: Ink) =>
  spots
    .map(([x, y, size]) =>
      layered(ink, [[star(x, y, size, { points: 4, waist: 0.25 }), "#f4dcff"]], VOID.line, 1),
    )
    .join("");

/** The whole gate; whoever comes through stands before it. */
const portalBack: Series = {
  names: ["portal_back"],
  colours: 48,
  // Painted from back to front. Scaling alone would move the glow down, so it is shifted back: 172
  // * 1.64 - 110 is about 172. Its radius upwards becomes about 171.
  draw: () =>
    new Plate(PORTAL.width, PORTAL.height, 2)
      .draw(
        (ink) =>
          `<g transform="translate(0 -110) scale(1 1.64)">${ink.glow(105.5, 172, 104, VOID.glow, 0.7)}</g>`,
      )
      .paint(squeezed(vortex))
      .paint(squeezed(rim(0.84, 7)), { colour: VOID.line, width: 1.6 })
      .draw(
        stars([
          [78, 120, 7],
          [128, 214, 9],
          [96, 250, 5],
          [122, 92, 5],
        ]),
      ),
};

/** The near side of its rim, which covers whoever is still half inside. */
const portalFront: Series = {
  names: ["portal_front"],
  draw: () => {
    const flames = rim(0.86, 12);
    const near: Shade = (x, y) => {
      const radius = Math.hypot(x, y);
      const away = Math.abs(Math.atan2(y, x)) / (Math.PI / 2);
      // `away` is 0 to the right and 1 straight up or down. The fifth power keeps the start near
      // 0.88 at 45 degrees and lifts it to 1.36 at the ends, beyond the longest flame, so the rim
      // thins out there.
      const begin = ROUND * (0.86 + 0.5 * Math.min(1, away) ** 5);
      return x > 0 && radius > begin ? flames(x, y) : undefined;
    };
    return new Plate(PORTAL.width, PORTAL.height, 2)
      .paint(squeezed(near), { colour: VOID.line, width: 1.6 })
      .draw(
        stars([
          [186, 96, 7],
          [196, 232, 6],
          [170, 296, 5],
        ]),
      );
  },
};

const MIDDLE = [147, 60] as const;
/**
 * The frame leaves this outline open and the lid is cut to it, so a change here moves both.
 */
const HOLE = ellipse(...MIDDLE, 112, 40);
const hatchPart = (name: string, draw: (ink: Ink) => string): Series => ({
  names: [`spritesheets/reactor/${name}`],
  colours: 32,
  draw: () => new Plate(294, 120, 2).draw(draw),
});

/**
 * Cut slightly wider than the hole, 116 against 112, so that no gap shows at the frame's edge.
 * Four floors, each smaller, lower and darker, give it depth.
 */
const shaft = hatchPart("hatch_ground", (ink) =>
  ink.clipped(
    ellipse(...MIDDLE, 116, 43),
    ink.fill("M0 0H294V120H0Z", "#3a4468") +
      [0, 1, 2, 3]
        .map((ring) =>
          ink.fill(
            ellipse(147, 68 + ring * 9, 112 - ring * 6, 40 - ring * 2),
            ["#2c3456", "#222848", "#181c3a", "#0f1028"][ring]!,
          ),
        )
        .join("") +
      ink.line("M52 66Q147 116 242 66", "#3fe6ff", 2, 0.7) +
      ink.glow(147, 112, 70, "#3fe6ff", 0.55),
  ),
);

const frame = hatchPart("hatch_frame", (ink) => {
  // Two outlines in one path: the even-odd rule leaves the inner one empty.
  const plate = `${ellipse(...MIDDLE, 141, 54)}${HOLE}`;
  const stripes = Array.from({ length: 22 }, (_, i) => {
    const from = (i / 22) * 2 * Math.PI;
    const corner = (angle: number, rx: number, ry: number) =>
      `${(147 + Math.cos(angle) * rx).toFixed(1)} ${(60 + Math.sin(angle) * ry).toFixed(1)}`;
    // Each stripe is 0.13 radians wide, leans by 0.07 and crosses the yellow band from 122 to 134.
    // A new one starts every 0.29 radians.
    return `M${corner(from, 122, 45)}L${corner(from + 0.07, 134, 50.5)}L${corner(from + 0.2, 134, 50.5)}L${corner(from + 0.13, 122, 45)}Z`;
  }).join("");
  const ring = (path: string, colour: string, width: number) =>
    `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return (
    `<path d="${plate}" fill="${INK}" stroke="${INK}" stroke-width="5" fill-rule="evenodd"/>` +
    `<path d="${plate}" fill="#7a88a4" fill-rule="evenodd"/>` +
    ring(ellipse(147, 61, 128, 48), "#e8a93a", 11) +
    `<path d="${stripes}" fill="#2a2440"/>` +
    ring(ellipse(...MIDDLE, 134.5, 51), INK, 1.6) +
    ring(ellipse(...MIDDLE, 121.5, 45), INK, 1.6) +
    ring(ellipse(147, 59, 139, 52.6), "#c8d4ea", 1.8) +
    ring(ellipse(147, 61.5, 114, 41.5), "#4a5678", 3) +
    `<g clip-path="url(#${ink.define("near", (id) => `<clipPath id="${id}"><rect y="62" width="294" height="58"/></clipPath>`)})">${ring(ellipse(147, 58.5, 115, 41.5), "#dfe8ff", 1.6)}</g>`
  );
});

/** Two halves that slide under the frame. */
const lid: Series = {
  names: [1, 2, 3, 4].map((step) => `spritesheets/reactor/hatch_${step}`),
  colours: 32,
  draw: ({ index }) => {
    // Pixels that each half has moved. At 98 about 14 of it still show, as the hole is 112 to each
    // side.
    const gap = [0, 26, 62, 98][index]!;
    return new Plate(294, 120, 2).draw((ink) => {
      const half = (side: number) => {
        const edge = 147 + side * gap;
        // Lies past the picture's edge at every step, so the outer end never comes into view.
        const far = 147 + side * 150;
        const tooth = side * 9;
        const outline = `M${edge} 10L${edge} 42L${edge + tooth} 50V70L${edge} 78V112H${far}V10Z`;
        return (
          `<path d="${outline}" fill="#8b98ab" stroke="${INK}" stroke-width="4"/>` +
          `<path d="M${edge + side * 5} 10V112" stroke="#dfe8ff" stroke-width="1.6"/>` +
          [34, 66].map((x) => ink.line(`M${edge + side * x} 14V106`, "#4a5678", 2)).join("") +
          ink.fill(
            `M${edge + side * 14} 52h${side * 14}l${side * 6} 8l${side * -6} 8h${side * -14}Z`,
            index === 0 ? "#e0353f" : "#5aff8a",
          )
        );
      };
      // Laid down before the halves, so they cover it except at the opening. It grows from about
      // 56 to 99 pixels.
      const light = index === 0 ? "" : ink.glow(147, 60, 40 + gap * 0.6, "#3fe6ff", 0.6);
      // Clipping lets the halves vanish at the frame and cuts the stroke of 12 down to a shadow of
      // 6 inside the edge.
      return ink.clipped(
        HOLE,
        `${light}${half(-1)}${half(1)}<path d="${HOLE}" fill="none" stroke="${INK}" stroke-opacity=".45" stroke-width="12"/>`,
      );
    });
  },
};

export const gates: Series[] = [portalBack, portalFront, shaft, lid, frame];
