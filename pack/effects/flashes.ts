// What bursts out of muzzles: flames that fan out to the right from a point near the left edge.

import { frames } from "#game_core/visuals/look";
import { polygon, seededRandom } from "../art/path";
import { Plate } from "./plate";
import { BLOOD_RED, FLAME, ICE_BLUE, PLASMA, type Ramp, toneOf, VENOM_GREEN } from "./ramps";
import type { Series } from "./series";
import { at, layered, type Spot, streak } from "./shapes";

interface Flash {
  ramp: Ramp;
  size: readonly [width: number, height: number];
  /**
   * Angle 0 points right from here, and the nearer of the top and bottom edges limits how far
   * sparks fly.
   */
  muzzle: Spot;
  /** How far the longest flame reaches. */
  reach: number;
  /** Size of a pixel on the screen. */
  scale: number;
  seed: number;
  /** Light is added to what lies below, so a dark line would only cut holes. */
  added?: boolean;
}

/** Long flames in the middle, short ones aside; `gap` is where they begin. */
function fan([x, y]: Spot, reach: number, gap: number, seed: number, wide: number): string {
  const random = seededRandom(seed * 4391);
  const spikes = 7;
  const outline: Spot[] = [];
  for (let i = 0; i < spikes; i++) {
    // Runs from -1 at the first flame to 1 at the last. The middle one has 0 and gets 0.88 to 1.12
    // of `reach`, the outer two only about 0.3 of that.
    const side = (i / (spikes - 1)) * 2 - 1;
    const angle = side * wide + (random() - 0.5) * 0.12;
    const length = reach * (0.3 + 0.7 * (1 - Math.abs(side)) ** 1.1) * (0.88 + 0.24 * random());
    outline.push(at(x, y, Math.max(gap, length), angle));
    if (i === spikes - 1) break;
    const notch = reach * (0.2 + 0.26 * (1 - Math.abs(side + 1 / spikes)));
    outline.push(at(x, y, Math.max(gap, notch), ((i + 0.5) / (spikes - 1)) * 2 * wide - wide));
  }
  // Walks back from the last angle to the first, which closes the outline. With `gap` 0 these five
  // points fall together on the muzzle.
  for (let i = 4; i >= 0; i--) {
    const angle = (i / 2 - 1) * wide;
    outline.push(at(x, y, gap * (i % 2 ? 0.8 : 1.15), angle));
  }
  return polygon(outline.map(([px, py]) => [px, y + (py - y) * 0.9]));
}

/** `time` 0 to 1: it shoots out, then leaves the muzzle and falls apart. */
function flashAt(flash: Flash, time: number, seed: number): Plate {
  const { ramp, muzzle, reach, scale, added } = flash;
  const [width, height] = flash.size;
  const grown = reach * (0.72 + 0.28 * Math.min(1, time * 2.5));
  // Stays 0 until 0.35, so the flame still hangs on the muzzle. At 0.75 with a reach of 150 it
  // begins 42 pixels out.
  const gap = reach * Math.max(0, time - 0.35) * 0.7;
  const wide = 0.95 - 0.25 * time;
  const heat = 1 - 0.5 * time;
  // All four get the same seed, hence the same jitter, and so nest in each other. At time 0 the
  // heats are 0.3, 0.6, 0.9 and 1.2, which in FLAME are tones 1, 3, 5 and 5, as toneOf stops at
  // the last.
  const layers = [1, 0.78, 0.56, 0.36].map((size, i) => {
    const outline = fan(muzzle, grown * size, gap * (1 + 0.12 * i), seed, wide * (1 - 0.08 * i));
    return [outline, toneOf(ramp, (0.3 + 0.24 * i) * heat + 0.06 * i)] as const;
  });
  const random = seededRandom(seed * 77);
  const sparks = Array.from({ length: 6 }, () => {
    const angle = (random() - 0.5) * 1.9 * wide;
    // Height left towards the nearer edge, less 4 screen pixels. Divided by the sine below, it is
    // how far a spark may go at its angle; for a flat one that is huge and the other limit holds.
    const room = Math.min(muzzle[1], height - muzzle[1]) - 4 / scale;
    const far = Math.min(
      grown * (0.6 + 0.5 * random() + 0.25 * time) * (1 - 0.45 * Math.abs(angle)),
      room / Math.abs(Math.sin(angle)),
    );
    return streak(at(...muzzle, far * 0.8, angle), at(...muzzle, far, angle), reach * 0.045);
  });
  // Two pixels on the screen, so 2.5 in the picture at scale 0.8.
  const line = added ? 0 : 2 / scale;
  return new Plate(width, height)
    .draw((ink) =>
      ink.glow(muzzle[0] + reach * 0.3, muzzle[1], height * 0.48, ramp.glow, 0.7 * heat),
    )
    .draw((ink) =>
      [
        ...sparks.map((spark) => layered(ink, [[spark, toneOf(ramp, 0.7)]], ramp.line, line * 0.6)),
        layered(
          ink,
          layers.slice(0, time > 0.7 ? 2 : 4),
          added ? toneOf(ramp, 0.2) : ramp.line,
          line,
        ),
      ].join(""),
    );
}

const flashing = (names: readonly string[], flash: Flash): Series => ({
  names,
  // Two pictures in a row share a shape: seed 61 gives 61, 61, 62, 62. Time stops short of 1, as
  // four pictures get 0, 0.25, 0.5 and 0.75.
  draw: ({ index, count }) => flashAt(flash, index / count, flash.seed + Math.floor(index / 2)),
});

/** Each picture stands for itself: the game shows them in any order. */
const muzzleFlash: Series = {
  names: frames("spritesheets/muzzle_flash/fx_muzzle_01", 3),
  // Time 0.2 keeps the flame on the muzzle at 0.86 of its reach. `reach` has one entry per name,
  // so a fourth name needs a fourth number.
  draw: ({ index }) =>
    flashAt(
      {
        ramp: FLAME,
        size: [384, 192],
        muzzle: [38, 96],
        reach: [300, 250, 326][index]!,
        scale: 0.2,
        seed: 0,
        added: true,
      },
      0.2,
      51 + index,
    ),
};

const muzzleLight: Series = {
  names: ["spritesheets/muzzle_flash/fx_muzzle_light"],
  colours: 64,
  draw: () => new Plate(128, 128, 1).draw((ink) => ink.glow(64, 64, 63, "#ffb04a", 0.85)),
};

/**
 * Five pictures use up three seeds, so sets must lie three apart to share no shape.
 */
const oskelt = (colour: string, ramp: Ramp, seed: number) =>
  flashing(frames(`spritesheets/oskelt_${colour}_attack/spawn_16_1`, 5), {
    ramp,
    size: [256, 192],
    muzzle: [26, 100],
    reach: 196,
    scale: 0.9,
    seed,
  });

export const flashes: Series[] = [
  muzzleFlash,
  muzzleLight,
  flashing(frames("bullets/wp_bullet_1", 4), {
    ramp: FLAME,
    size: [192, 128],
    muzzle: [19, 62],
    reach: 150,
    scale: 0.6,
    seed: 61,
  }),
  flashing(frames("bullets/wp_plasm_flash_1", 4), {
    ramp: PLASMA,
    size: [192, 128],
    muzzle: [10, 52],
    reach: 150,
    scale: 0.8,
    seed: 64,
  }),
  oskelt("red", BLOOD_RED, 71),
  oskelt("blue", ICE_BLUE, 74),
  oskelt("green", VENOM_GREEN, 77),
];
