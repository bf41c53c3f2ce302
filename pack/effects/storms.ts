// Lightning spells: the bolt from the sky, the beam of a tesla weapon and how it gathers.

import { frames } from "#game_core/visuals/look";
import type { Ink } from "../art/ink";
import { seededRandom } from "../art/path";
import { type Bolt, lightning } from "./lightning";
import { Plate } from "./plate";
import { toneOf, VOLT } from "./ramps";
import type { Series } from "./series";
import { at, layered, type Spot, shockwave, star } from "./shapes";

/**
 * Shared by the bolt, the glow, the ring and the flare, so that they meet in one point.
 */
const FOOT: Spot = [80, 486];

/** Feels its way down, strikes twice and flickers out; its foot is at the lower edge. */
const thunderbolt: Series = {
  names: frames("spritesheets/ombrin_ability/lightning25_01", 11),
  draw: ({ index }) => {
    // Gives each of the eleven frames a seed of its own: 61, 66, 74, 79 and so on.
    const random = seededRandom(61 + Math.floor(index / 2) * 13 + (index % 2) * 5);
    // One entry per frame. The peaks at 1.3 and 1.2 are the two strikes; the value scales the
    // bolt's width, the glow and the flare alike.
    const strength = [0.35, 1.3, 1.15, 0.7, 1.2, 0.95, 0.6, 0.85, 0.5, 0.34, 0.2][index]!;
    const end: Spot = index === 0 ? [74, 300] : FOOT;
    const main: Bolt = {
      // Its upper end often hangs in mid-air, so it begins as a point.
      from: [62 + 36 * random(), 8],
      to: end,
      width: 3 * strength,
      taper: 4.4,
      sway: 0.085,
      branches: index > 8 ? 1 : 5,
      spread: 62,
    };
    // Drawn only in frames 1, 4, 7 and 10, but its start takes a number from `random` in each
    // frame, before lightning draws its own.
    const second: Bolt = {
      ...main,
      from: [50 + 60 * random(), 8],
      width: 1.4 * strength,
      branches: 1,
    };
    // Ground light lies under the bolt and the flare over it. Frame 0 has neither, because its
    // bolt still ends in the air at y 300.
    const plate = new Plate(160, 512, 2);
    if (index > 0) shakeGround(plate, index, strength);
    plate.draw(
      (ink) => lightning(ink, index % 3 === 1 ? [main, second] : [main], VOLT, 2.6, random),
      index > 8 ? 0.8 : 1,
    );
    return index > 0 ? plate.draw((ink) => impact(ink, index, strength)) : plate;
  },
};

function shakeGround(plate: Plate, index: number, strength: number): void {
  const [x, y] = FOOT;
  // Widens by 7 a frame and stops at 70 from frame 6 on, which leaves 10 pixels to either side.
  // Meanwhile the ring thins and its gaps grow, until it is dropped from frame 9.
  const spread = Math.min(70, 30 + index * 7);
  plate.draw((ink) => ink.glow(x, y - 14, 74, VOLT.glow, Math.min(1, 0.7 * strength)));
  if (index < 9) {
    const ring = shockwave(x, y, [spread, spread * 0.18], 7 - index * 0.6, index * 0.09, index);
    plate.draw((ink) => layered(ink, [[ring, toneOf(VOLT, 0.7)]], VOLT.line, 1.4));
  }
}

function impact(ink: Ink, index: number, strength: number): string {
  // Both flares use the same seed, so the white one is the same star made smaller and stays inside
  // the coloured one.
  const flare = (radius: number) =>
    star(...FOOT, radius * strength, { squash: 0.42, seed: index, points: 9 });
  return layered(
    ink,
    [
      [flare(46), toneOf(VOLT, 0.5)],
      [flare(34), "#ffffff"],
    ],
    VOLT.line,
    2,
  );
}

/** From the left edge to the right one, where it bites. */
const beam: Series = {
  names: frames("spritesheets/tesla_attack/tesla_eff16_8", 15),
  draw: ({ index, count }) => {
    const random = seededRandom(211 + index * 29);
    // The last frame must be asked for first: 14 % 3 is 2 as well, and it would otherwise get
    // 0.75.
    const strength = index === count - 1 ? 0.45 : index % 3 === 2 ? 0.75 : 1;
    const [from, to]: [Spot, Spot] = [
      [4, 66],
      [478, 66],
    ];
    const strands: Bolt[] = [
      { from, to, width: 10 * strength, taper: 0.8, sway: 0.04, branches: 4, spread: 42 },
      { from, to, width: 4.5 * strength, taper: 0.8, sway: 0.07 },
    ];
    // The flashes come after the strands and cover their ends. At full strength the right one
    // reaches x 510 of 512, so there is hardly room for more.
    return new Plate(512, 128, 2)
      .draw((ink) => ink.glow(470, 66, 44, VOLT.glow, 0.8 * strength))
      .draw((ink) => lightning(ink, strands, VOLT, 2.2, random))
      .draw((ink) => flash(ink, [8, 66], 16 * strength, index))
      .draw((ink) => flash(ink, [474, 66], 36 * strength, index + 4));
  },
};

/**
 * With eight points the long and short ones alternate all the way round; an odd number would put
 * two long ones side by side. As a const below its users it works only while no `draw` runs during
 * loading.
 */
const flash = (ink: Ink, [x, y]: Spot, radius: number, seed: number) =>
  layered(
    ink,
    [
      [star(x, y, radius, { seed, points: 8 }), toneOf(VOLT, 0.5)],
      [star(x, y, radius * 0.7, { seed, points: 8 }), "#ffffff"],
    ],
    VOLT.line,
    2,
  );

/** Sparks run together at the muzzle, which lies on the left edge. */
const gathering: Series = {
  names: frames("spritesheets/tesla_attack/tesla_eff16_1", 7),
  draw: ({ index, time }) => {
    const random = seededRandom(311 + index * 17);
    const muzzle: Spot = [34, 66];
    // Three arcs at first and six at the end, by turns above and below the muzzle. Their reach
    // shrinks to 0.55 while they grow thicker, which makes the sparks seem to run together.
    const arcs = Array.from({ length: 3 + Math.floor(index / 2) }, (_, i): Bolt => {
      const angle = (i % 2 ? 1 : -1) * (0.2 + 0.9 * random());
      const reach = (70 + 110 * random()) * (1 - 0.45 * time);
      const [x, y] = at(...muzzle, reach, angle);
      return { from: muzzle, to: [x, 66 + (y - 66) * 0.55], width: 5 + 3 * time, sway: 0.2 };
    });
    // Ends at 30, just inside the 34 pixels between the muzzle and the left edge.
    const ball = 9 + 21 * time;
    return new Plate(256, 128)
      .draw((ink) => ink.glow(...muzzle, 30 + 30 * time, VOLT.glow, 0.8))
      .draw((ink) => lightning(ink, arcs, VOLT, 2, random))
      .draw((ink) => flash(ink, muzzle, ball, index));
  },
};

export const storms: Series[] = [thunderbolt, beam, gathering];
