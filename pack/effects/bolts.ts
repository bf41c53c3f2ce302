// Shots made of light and fire that fly to their target. All point to the right unless they say otherwise.

import { frames } from "#game_core/visuals/look";
import { polygon, seededRandom } from "../art/path";
import { comet } from "./jets";
import { lightning } from "./lightning";
import { Plate } from "./plate";
import {
  ARCANE,
  BLOOD_RED,
  FLAME,
  ICE_BLUE,
  PLASMA,
  type Ramp,
  toneOf,
  VENOM_GREEN,
  VOLT,
} from "./ramps";
import type { Series } from "./series";
import { at, layered, type Spot, star, streak } from "./shapes";

/**
 * The width of every line is divided by `scale`, so a picture shown small gets thick lines in its
 * own pixels and they look alike on the screen. At 0.4 the outline is 2 / 0.4 = 5 pixels wide, at
 * 1.7 about 1.2.
 */
interface Shot {
  ramp: Ramp;
  size: readonly [width: number, height: number];
  radius: number;
  /** Size of a pixel on the screen. */
  scale: number;
  seed: number;
}

/** A glowing head that drags its own fire behind it, with embers beside the tail. */
const shooting = (names: readonly string[], shot: Shot): Series => ({
  names,
  draw: ({ round }) => {
    const [width, height] = shot.size;
    const { ramp, radius, scale, seed } = shot;
    const middle = height / 2;
    // Leaves room for the outline in front of the tip: with a width of 256 and a scale of 0.4 the
    // tip lies at 256 - 4 - 5 = 247.
    const head: Spot = [width - 4 - 2 / scale, middle];
    const line = 2 / scale;
    // Built anew from the same seed for each frame, so an ember keeps its distance from the axis
    // and moves only along it.
    const random = seededRandom(seed * 31);
    const embers = Array.from({ length: 5 }, (_, i) => {
      // Falls as `round` grows, so the embers drift from the head back to the tail and start again
      // at the front. The shift of i / 5 spreads them evenly: at `round` 0 they stand at 1, 0.8,
      // 0.6, 0.4 and 0.2.
      const place = 1 - ((round + i / 5) % 1);
      const y = middle + (i % 2 ? 1 : -1) * radius * (0.75 + 0.35 * random());
      const x = 8 + radius * 0.8 + place * (width * 0.56);
      return streak([x - radius * 0.7, y], [x, y], radius * 0.2 * (0.5 + place));
    });
    return new Plate(width, height)
      .draw((ink) => ink.glow(head[0] - radius, middle, middle * 0.98, ramp.glow, 0.65))
      .draw((ink) =>
        embers
          .map((shape) => layered(ink, [[shape, toneOf(ramp, 0.6)]], ramp.line, line * 0.6))
          .join(""),
      )
      .paint(comet([3 + line, middle], head, ramp, { radius, flow: -round * radius * 5, seed }), {
        colour: ramp.line,
        width: line,
      });
  },
});

const oskelt = (colour: string, ramp: Ramp, seed: number) =>
  shooting(frames(`spritesheets/oskelt_projectile/${colour}/Proj_${colour}_16_1`, 4), {
    ramp,
    size: [256, 96],
    radius: 27,
    scale: 0.4,
    seed,
  });

/** Thrown by demons, who stand on the right: its head is below, and the game turns it to the left. */
const fireball: Series = {
  names: frames("spritesheets/fireball/Fireball_1_03", 6),
  // Drawn along the vertical axis, from the tail at y 8 to the tip at y 184. The glow sits around
  // the head and ends with the picture: 146 + 46 = 192.
  draw: ({ round }) =>
    new Plate(96, 192)
      .draw((ink) => ink.glow(48, 146, 46, FLAME.glow, 0.7))
      .paint(comet([48, 8], [48, 184], FLAME, { radius: 33, flow: -round * 150, seed: 5 }), {
        colour: FLAME.line,
        width: 4.5,
      }),
};

/** Ball of lightning: a white heart in a shell over which sparks creep. */
const lightningBall: Series = {
  names: frames("spritesheets/ombrin_attack/lightning_ball_projectile_01", 6),
  draw: ({ index, round }) => {
    // Here the seed changes with the frame, 401, 438, 475 and so on, so the sparks jump instead of
    // gliding. `lightning` goes on drawing from the same generator after the ends of the bolts are
    // fixed.
    const random = seededRandom(401 + index * 37);
    const bolts = Array.from({ length: 5 }, (_, i) => {
      // Over a whole `round` the bolts turn by 0.4 of the circle, which is two of their five
      // places, so the starting angles of the last frame lead back into those of the first.
      const angle = (i / 5 + round * 0.4) * 2 * Math.PI;
      // Starts at 60, inside the outer star of radius 84 that is painted later, so the roots stay
      // hidden and only the ends beyond the shell are seen.
      const from = at(128, 128, 60, angle);
      const to = at(128, 128, 104 + 14 * random(), angle + 0.5 + 0.5 * random());
      return { from, to, width: 9, sway: 0.25 };
    });
    return new Plate(256, 256)
      .draw((ink) => ink.glow(128, 128, 126, VOLT.glow, 0.9))
      .draw((ink) => lightning(ink, bolts, VOLT, 6, random))
      .draw((ink) =>
        layered(
          ink,
          [
            [star(128, 128, 84, { points: 13, waist: 0.8, seed: index + 1 }), toneOf(VOLT, 0.3)],
            [star(128, 128, 70, { points: 11, waist: 0.78, seed: index + 3 }), toneOf(VOLT, 0.55)],
            [star(132, 122, 50, { points: 9, waist: 0.7, seed: index + 5 }), "#ffffff"],
          ],
          VOLT.line,
          9,
        ),
      );
  },
};

/**
 * Pairs of distance behind the root and distance from the axis. Tips and notches alternate, so the
 * order of the points makes the three feathers: 96, 124 and 140 are tips, 70 and 92 the notches
 * between them.
 */
const FEATHERS: readonly Spot[] = [
  [0, 4],
  [96, 48],
  [70, 24],
  [124, 32],
  [92, 12],
  [140, 12],
  [100, 0],
];

/** Korvald's arcane lance: a blade of light with wings of its own. */
const arcaneShot: Series = {
  names: ["bullets/korvald_ability"],
  draw: () => {
    /** Three feathers swept back; `size` shrinks them towards the root. */
    const wing = (side: number, size: number) =>
      polygon(FEATHERS.map(([back, up]): Spot => [212 - back * size, 60 - side * (4 + up * size)]));
    // The wings go over the comet and the blade over the wings, which hides their roots at x 212.
    // At full size the first tip lies at 212 - 96 = 116 and 60 - 52 = 8, its mirror image at 112,
    // so both stay within the height of 120.
    return new Plate(300, 120)
      .draw((ink) => ink.glow(210, 60, 62, ARCANE.glow, 0.85))
      .paint(comet([4, 60], [262, 60], ARCANE, { radius: 25, flow: 0, seed: 9 }), {
        colour: ARCANE.line,
        width: 6,
      })
      .draw((ink) =>
        [1, -1]
          .map((side) =>
            layered(
              ink,
              [
                [wing(side, 1), "#ffa82a"],
                [wing(side, 0.74), "#ffe27a"],
              ],
              ARCANE.line,
              5,
            ),
          )
          .join(""),
      )
      .draw((ink) =>
        layered(
          ink,
          [
            ["M292 60L222 34L176 60L222 86Z", toneOf(ARCANE, 0.6)],
            ["M284 60L224 42L190 60Z", "#ffffff"],
          ],
          ARCANE.line,
          6,
        ),
      );
  },
};

export const bolts: Series[] = [
  arcaneShot,
  fireball,
  lightningBall,
  oskelt("red", BLOOD_RED, 2),
  oskelt("blue", ICE_BLUE, 3),
  oskelt("green", VENOM_GREEN, 4),
  shooting(frames("projectiles/wp_plasm/plasm_1", 3), {
    ramp: PLASMA,
    size: [384, 160],
    radius: 48,
    scale: 0.2,
    seed: 6,
  }),
  shooting(frames("spritesheets/orveil_ball/fx_fire_attack_ball01", 7), {
    ramp: FLAME,
    size: [64, 48],
    radius: 13,
    scale: 1.7,
    seed: 7,
  }),
];
