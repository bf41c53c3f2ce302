// Small hits on whoever is struck: sparks of bullets, magic, fire and plasma.

import { frames } from "#game_core/visuals/look";
import { seededRandom } from "../art/path";
import { type Explosion, exploding } from "./explode";
import { jet } from "./jets";
import { Plate } from "./plate";
import { ARCANE, FLAME, PLASMA, type Ramp, toneOf } from "./ramps";
import type { Series } from "./series";
import { at, layered, shockwave, star, streak } from "./shapes";

/**
 * `more` is spread last, so it may replace any value here, as the fire hit does with a lift of 12.
 */
const small = (ramp: Ramp, scale: number, seed: number, more: Partial<Explosion>): Explosion => ({
  ramp,
  width: 96,
  height: 96,
  centre: [48, 48],
  radius: 35,
  scale,
  seed,
  lift: 4,
  ...more,
});

/** Plasma splashes on through its target, to the right. */
const plasmaSplash: Series = {
  names: frames("spritesheets/brannoc_attack/fx_body_plasmagun_01", 3),
  draw: ({ index, time }) => {
    // The same seed in every picture: each drop keeps its angle and its share of the reach, and
    // only time moves it outwards.
    const random = seededRandom(91);
    const drops = Array.from({ length: 8 }, () => {
      const angle = (random() - 0.5) * 1.5;
      const far = (30 + 42 * random()) * (0.6 + 0.5 * time);
      return streak(at(10, 32, far * 0.78, angle), at(10, 32, far, angle), 5 - 2.4 * time);
    });
    return new Plate(96, 64)
      .draw((ink) => ink.glow(26, 32, 31, PLASMA.glow, 0.8 - 0.5 * time))
      .draw((ink) =>
        drops.map((drop) => layered(ink, [[drop, toneOf(PLASMA, 0.7)]], PLASMA.line, 0.9)).join(""),
      )
      .paint(
        jet(
          {
            from: [4 + 26 * time ** 2, 32],
            to: [60 + 30 * time, 32],
            // Widens from 8 pixels and closes in a round tip: at time 0 it is about 15.4 halfway
            // and 0 at the end, where jet paints nothing.
            half: (along) => (8 + 17 * along) * Math.sqrt(1 - along ** 3) * (1 - 0.45 * time ** 2),
            // Above 1 toneOf stays at white, so the beginning keeps a white core for a while. At
            // time 0 the far end is down to 0.75, which is tone 4 of 0 to 5.
            heat: (along) => 1.15 - 0.4 * along - 0.35 * time,
            flow: index * 17,
            curl: 8,
            ragged: 0.6 + 0.3 * time,
            seed: 8,
          },
          PLASMA,
        ),
        { colour: PLASMA.line, width: 1.2 },
      )
      .draw((ink) => (index === 0 ? ink.fill(star(14, 32, 18, { points: 7 }), "#ffffff") : ""));
  },
};

interface Spark {
  frames: number;
  radius: number;
  points: number;
  streaks: number;
  /** Dust thrown up around it. */
  ring?: boolean;
}

/** Of a bullet that finds its mark: a point of light that bursts and is gone. */
function spark(number: number, look: Spark): Series {
  return {
    names: frames(`sparks/fx_daemon_${number}_1`, look.frames),
    draw: ({ time, index }) => {
      // Started anew for each picture, so the streaks fly on along the same lines instead of
      // jumping about. This needs the same calls in the same order each time.
      const random = seededRandom(number * 37);
      const { radius, points, streaks } = look;
      // The first picture is held at 0.75 of the radius; later ones shrink from at most 1.08. A
      // radius of 20 at time 0.5 gives 14.1.
      const size = radius * (index === 0 ? 0.75 : 1.08 - 0.75 * time);
      const plate = new Plate(64, 64);
      plate.draw((ink) => ink.glow(32, 32, 31, FLAME.glow, 0.75 * (1 - time * 0.7)));
      const lines = Array.from({ length: streaks }, (_, i) => {
        // Keeps each streak in its own sector: with 6 streaks the third lies between 120 and 168
        // degrees.
        const angle = ((i + 0.8 * random()) / streaks) * 2 * Math.PI;
        // In the last picture the tips are about 24 to 30 pixels out, just inside the plate's 32.
        const far = 9 + (21 * (0.7 + 0.3 * random()) * (index + 1)) / look.frames;
        return streak(
          at(32, 32, far - 9 + 5 * time, angle),
          at(32, 32, far, angle),
          3.4 - 1.6 * time,
        );
      });
      plate.draw((ink) =>
        lines.map((shape) => layered(ink, [[shape, "#ffd85a"]], FLAME.line, 0.9)).join(""),
      );
      if (look.ring) {
        const ring = shockwave(
          32,
          32,
          [13 + 14 * time, 13 + 14 * time],
          5 - 3 * time,
          time * 0.8,
          4,
        );
        plate.draw((ink) => layered(ink, [[ring, "#fff2b0"]], FLAME.line, 0.9));
      }
      const turn = 0.3 * index;
      // One seed and one turn for all sizes, so the points of the smaller stars lie on those of
      // the larger.
      const layer = (share: number) =>
        star(32, 32, size * share, { points, waist: 0.36, seed: number, turn });
      // From large to small, so the white core ends on top. Only the outer tone cools: 0.58 is
      // tone 3 of FLAME, and at time 0.5 it is 0.48, tone 2.
      return plate.draw((ink) =>
        layered(
          ink,
          [
            [layer(1), toneOf(FLAME, 0.58 - 0.2 * time)],
            [layer(0.72), "#fff2b0"],
            [layer(0.5), "#ffffff"],
          ],
          FLAME.line,
          1.4,
        ),
      );
    },
  };
}

export const hits: Series[] = [
  spark(1, { frames: 4, radius: 27, points: 7, streaks: 6 }),
  spark(2, { frames: 3, radius: 29, points: 4, streaks: 4 }),
  spark(3, { frames: 6, radius: 20, points: 6, streaks: 9 }),
  spark(4, { frames: 4, radius: 22, points: 8, streaks: 5, ring: true }),
  exploding(
    frames("spritesheets/korvald_attack/fx_korvald_attack_01", 5),
    small(ARCANE, 1, 41, { hollow: true, debris: "#ffd85a", streaks: 9 }),
  ),
  exploding(
    frames("spritesheets/korvald_ability/fx_korvald_ability_01", 5),
    small(ARCANE, 2, 44, { hollow: true, debris: "#ffd85a", streaks: 14, wave: 0.4, bolts: 4 }),
  ),
  exploding(
    frames("spritesheets/orveil_hit/fire_attack_hit01", 5),
    small(FLAME, 1.25, 47, { puffs: 9, lift: 12 }),
  ),
  plasmaSplash,
];
