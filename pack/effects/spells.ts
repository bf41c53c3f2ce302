// Effects that belong to one fighter alone: a sword's wave, roots, a bursting flask, a scorpion's end.

import { frames } from "#game_core/visuals/look";
import { INK, type Ink } from "../art/ink";
import { type Point, pointAlong, pointsOf, polygon, seededRandom, tube } from "../art/path";
import type { Drawing } from "../figures/kit/drawing";
import { PINCER, SCORPION_LOOK, SHELL_LEG, STING, TAIL_JOINT } from "../figures/kit/shell_beasts";
import { explode, exploding } from "./explode";
import { type Bolt, lightning } from "./lightning";
import { Plate } from "./plate";
import { ACID, BLADE_TEAL, FIRE, toneOf } from "./ramps";
import type { Series } from "./series";
import { at, layered, type Spot, streak } from "./shapes";

/** Nimra's blade sends a crescent of light along the ground; sparks run beside it. */
const swordWave: Series = {
  names: frames("spritesheets/nimra_ability/ability_1", 8),
  // One random sequence serves the whole frame in a fixed order: three numbers for each streak,
  // three for each arc, and lightning takes what follows. A call added or moved changes the shapes
  // after it, though the seed stays the same.
  draw: ({ index, time }) => {
    const random = seededRandom(131 + index);
    // Eases out from 34 to 202: at half time the wave already stands near 154, not at 118.
    const x = 34 + 168 * (1 - (1 - time) ** 1.8);
    // Grows from 52 to the full 116 by time 0.34 and sinks to about 95 at the end. Heights are
    // measured up from y 122, so the foot stays on the ground.
    const tall = 116 * Math.min(1, 0.45 + time * 1.6) * (1 - 0.45 * Math.max(0, time - 0.6));
    const thick = 40 * (1 - 0.7 * time ** 2);
    // A smaller `share` thins the crescent and shortens it a little but keeps the x values of its
    // front edge, so the lighter layers nest against the front. The inner edge is collected
    // backwards to close the outline without crossing; at both tips `bow` is about 0 and the edges
    // meet.
    const crescent = (share: number): string => {
      const outer: Spot[] = [];
      const inner: Spot[] = [];
      for (let i = 0; i <= 14; i++) {
        const turn = (i / 14 - 0.5) * 2;
        const bow = Math.cos((turn * Math.PI) / 2);
        const y = 122 - tall * 0.5 + turn * tall * 0.5 * (0.8 + 0.2 * share);
        const edge = x - 26 + 58 * bow ** 0.8;
        outer.push([edge, y]);
        inner.unshift([edge - thick * share * bow, y]);
      }
      return polygon([...outer, ...inner]);
    };
    const trail = Array.from({ length: 7 }, () => {
      const y = 122 - random() * tall * 0.9;
      const end = x - 6 - random() * 22;
      // In frame 0 the wave is at 34 and a tail could begin left of the picture, so it is held at
      // 2. The head stays right of 6, so the streak keeps its direction.
      return streak([Math.max(2, end - 46 * random() - 14), y], [end, y], 4.5 * (1 - time * 0.6));
    });
    const arcs = Array.from({ length: index < 6 ? 3 : 1 }, (): Bolt => {
      const from: Spot = [x + 8, 122 - tall * random()];
      return {
        from,
        to: [from[0] + 22 + 18 * random(), 118 + 8 * random()],
        width: 3.4,
        sway: 0.2,
      };
    });
    return new Plate(256, 160)
      .draw((ink) => ink.glow(x, 122 - tall * 0.5, 58, BLADE_TEAL.glow, 0.6 * (1 - time * 0.6)))
      .draw((ink) =>
        trail
          .map((shape) => layered(ink, [[shape, toneOf(BLADE_TEAL, 0.6)]], BLADE_TEAL.line, 1))
          .join(""),
      )
      .draw((ink) => lightning(ink, arcs, BLADE_TEAL, 1.5, random))
      .draw(
        (ink) =>
          layered(
            ink,
            [
              [crescent(1), toneOf(BLADE_TEAL, 0.4)],
              [crescent(0.72), toneOf(BLADE_TEAL, 0.62)],
              [crescent(0.42), "#ffffff"],
            ],
            BLADE_TEAL.line,
            2.2,
          ),
        index === 7 ? 0.7 : 1,
      );
  },
};

/**
 * Each line starts at the ground, because a vine grows from its first knot. Later vines are
 * painted over earlier ones.
 */
const VINES: readonly (readonly [line: string, width: number])[] = [
  ["62 246, 40 204, 66 168, 120 156, 150 128, 122 96, 84 92", 19],
  ["140 246, 166 208, 140 176, 86 172, 50 146, 66 112, 112 106", 21],
  ["100 248, 92 216, 122 196, 152 186, 160 156, 138 138", 15],
  ["30 246, 22 214, 34 188, 60 184, 76 200", 12],
  ["172 246, 184 220, 172 196, 150 196, 138 210", 12],
];

/** They shoot up, close around the target and wither. The ground is at the lower edge. */
const roots: Series = {
  names: frames("spritesheets/oskelt_green_ability/fx_head_3_fx01", 7),
  draw: ({ index }) => {
    // Both lists need one entry for each of the seven names; the `!` would hide a missing one. The
    // length falls back to 0.9 and 0.6 in the two frames where the green fades.
    const grown = [0.28, 0.62, 0.95, 1, 1, 0.9, 0.6][index]!;
    const colour = ["#3f8a3a", "#3f8a3a", "#3f8a3a", "#3f8a3a", "#3f8a3a", "#5a6a3a", "#6a5a42"][
      index
    ]!;
    // The clods come last, one over the foot of each vine, so a vine moved in VINES needs its clod
    // moved too.
    return new Plate(200, 256)
      .draw((ink) => ink.glow(100, 170, 96, "#7aff4a", index < 5 ? 0.3 : 0.1))
      .draw((ink) => VINES.map(([line, width]) => vine(ink, line, width, grown, colour)).join(""))
      .draw((ink) =>
        [24, 62, 100, 140, 174]
          .map((x, i) =>
            ink.shape(
              `${x - 17} 253!, ${x - 9} 238, ${x + 2} 243!, ${x + 11} 236, ${x + 18} 253!`,
              i % 2 ? "#6a4a3a" : "#7c5844",
              {
                material: "leather",
                shadow: 3,
                lineWidth: 2,
              },
            ),
          )
          .join(""),
      );
  },
};

function vine(ink: Ink, line: string, width: number, grown: number, colour: string): string {
  const knots = pointsOf(line);
  // Nine points are spread over the grown part alone: at 0.62 the last one lies at 0.62 of the
  // line. Thorns are placed along these points, so all five are there from the first frame and
  // move outwards with the growth.
  const points = Array.from({ length: 9 }, (_, i): Point => pointAlong(knots, (i / 8) * grown));
  const thorns = [0.2, 0.34, 0.48, 0.62, 0.76].map((along, i) => {
    const [x, y] = pointAlong(points, along);
    const [nx, ny] = pointAlong(points, along + 0.03);
    // The direction comes from a second point 0.03 further on, turned a quarter round to alternate
    // sides. The last thorn looks ahead to 0.79, still short of the end.
    const across = Math.atan2(ny - y, nx - x) + (i % 2 ? 1 : -1) * (Math.PI / 2);
    const size = width * (1 - along * 0.6);
    const foot = (aside: number) => at(x, y, size * 0.34, across + aside);
    const thorn = polygon([foot(-0.9), at(x, y, size * 1.15, across + 0.25), foot(0.9)]);
    return layered(ink, [[thorn, "#e8e0a0"]], INK, 1.6);
  });
  // The thorns are written first so that the vine is painted over their inner ends.
  return (
    thorns.join("") +
    ink.shape(tube(points, width, 2), colour, {
      material: "leather",
      shadow: width * 0.3,
      lineWidth: 2.4,
      details: ink.line(points.map(([x, y]) => `${x - 2} ${y - 3}`).join(", "), "#a8e05a", 2, 0.7),
    })
  );
}

/**
 * The order is the place in the fan that `shell` spreads, from the left round over the top to the
 * right.
 */
const PIECES: readonly Drawing[] = [
  PINCER,
  TAIL_JOINT,
  SHELL_LEG[0],
  STING,
  SHELL_LEG[1],
  TAIL_JOINT,
  PINCER,
];

/** It swells with light, bursts, and its shell flies in all directions. */
const scorpionEnd: Series = {
  names: frames("spritesheets/suicide/poloz_scorpion01", 17),
  draw: ({ index, count }) => {
    const fuse = 4;
    // Frames 0 to 3 gather light. The rays run inwards, since each streak ends 30 nearer the
    // centre than it starts, and their outer ends close in from 89 to 56.
    if (index < fuse) {
      const charge = (index + 1) / fuse;
      const random = seededRandom(171 + index);
      const rays = Array.from({ length: 9 }, (_, i) => {
        const angle = ((i + random() * 0.6) / 9) * 2 * Math.PI;
        const far = 100 - 44 * charge;
        return streak(at(128, 140, far, angle), at(128, 140, far - 30, angle), 7);
      });
      return new Plate(256, 256)
        .draw((ink) => ink.glow(128, 140, 46 + 46 * charge, "#ffb02a", 0.5 + 0.5 * charge))
        .draw((ink) =>
          rays.map((ray) => layered(ink, [[ray, "#ffe27a"]], "#a8321a", 1.4)).join(""),
        );
    }
    // The burst has its own clock over the remaining 13 frames; the 0.1 keeps it just above 0 at
    // the start, and it ends at about 0.93.
    const time = (index - fuse + 0.1) / (count - fuse);
    const burst = {
      ramp: FIRE,
      width: 256,
      height: 256,
      centre: [128, 140] as const,
      radius: 86,
      scale: 1.2,
      seed: 27,
      puffs: 15,
      streaks: 8,
      wave: 0.3,
    };
    const plate = explode(burst, time);
    // The shell fades from 0.7 on, to about 0.38 in the last frame but one. Only the last frame
    // passes 0.9 and leaves it out.
    return time > 0.9
      ? plate
      : plate.draw((ink) => shell(ink, time), 1 - Math.max(0, time - 0.7) * 4);
  },
};

function shell(ink: Ink, time: number): string {
  return PIECES.map((piece, i) => {
    // Seven steps of 0.46 lead from -2.9 to -0.14, the upper half, as y grows downwards. The
    // centre repeats the one in `burst` and must move with it.
    const angle = -2.9 + i * 0.46;
    const far = 24 + 74 * (1 - (1 - time) ** 2);
    const [x, y] = at(128, 140, far, angle);
    const turn = i * 70 + time * (i % 2 ? 420 : -380);
    // Transforms work from right to left: the piece is shifted by 20, shrunk, turned, then put in
    // place, so it spins about its own point (0, 20). The squared time adds the fall, 23 pixels at
    // half time.
    return `<g transform="translate(${x.toFixed(1)} ${(y + 92 * time ** 2).toFixed(1)}) rotate(${turn.toFixed(0)}) scale(.34) translate(0 -20)">${piece(ink, SCORPION_LOOK)}</g>`;
  }).join("");
}

export const spells: Series[] = [
  swordWave,
  roots,
  scorpionEnd,
  exploding(frames("projectiles/wp_tube/tube16_1", 9), {
    ramp: ACID,
    width: 160,
    height: 160,
    centre: [80, 88],
    radius: 54,
    scale: 1.2,
    seed: 19,
    puffs: 12,
    streaks: 13,
    debris: "#d8f4f8",
    lift: 16,
  }),
];
