// Flames that keep burning: a thrower's stream and the fire that breaks out of the ground.

import { frames } from "#game_core/visuals/look";
import { polygon, seededRandom } from "../art/path";
import { cloud, type Puff } from "./clouds";
import { jet } from "./jets";
import { turbulence } from "./noise";
import { Plate, type Shade } from "./plate";
import { FIRE, FLAME, toneOf } from "./ramps";
import type { Series } from "./series";
import { layered, type Spot } from "./shapes";

/** Stretched from the muzzle to the target, where it rolls up into a ball. */
const flamethrower: Series = {
  names: frames("spritesheets/marit_ability/flame_16_1", 16),
  draw: ({ index, time }) => {
    // The stream grows over the first frames: 0.3, 0.54, 0.78 and then its whole length from the
    // fourth frame on.
    const reach = Math.min(1, 0.3 + index * 0.24);
    // Stays 0 until 0.74 of the time and then rises to 1. It drives the whole ending: the stream
    // lets go of the muzzle, thins, cools and frays, and smoke appears behind it.
    const leaving = Math.max(0, (time - 0.74) / 0.26);
    const [start, end] = [508 * leaving ** 1.5 * 0.8, 12 + 492 * reach];
    const flow = index * 58;
    const plate = new Plate(512, 160, 2);
    plate.draw((ink) => ink.glow(end - 60, 96, 78, FLAME.glow, 0.5 * (1 - leaving)));
    if (leaving > 0) plate.paint(smokeOver(index, leaving), { colour: FIRE.line, width: 2 }, 0.75);
    return plate.paint(
      jet(
        {
          from: [start, 113],
          to: [end, 92],
          half: (along) => {
            const open = 7 + 45 * along ** 0.75 * (0.5 + 0.5 * reach);
            // The last 0.18 of the stream is rounded off like a circle: at 0.91 it still has 0.87
            // of its width, at 1 none.
            const round = along > 0.82 ? Math.sqrt(1 - ((along - 0.82) / 0.18) ** 2) : 1;
            // The last factor does nothing until the stream leaves. Then it pinches the rear end
            // to a point, which at `leaving` 1 widens again over the first twelfth.
            return open * round * (1 - 0.7 * leaving) * Math.min(1, along * 12 + 1 - leaving);
          },
          heat: (along) => 1.16 - 0.42 * along - 0.3 * leaving,
          flow,
          curl: 30,
          ragged: 0.55 + 0.3 * leaving,
          seed: 4,
          edge: 0.82,
        },
        FLAME,
      ),
      { colour: FLAME.line, width: 2.4 },
    );
  },
};

function smokeOver(index: number, leaving: number): Shade {
  // A fixed seed keeps the puffs in place; only `index` and `leaving` move them, one pixel to the
  // right per frame and up to 34 upwards.
  const random = seededRandom(77);
  const puffs = Array.from({ length: 7 }, (_, i): Puff => {
    const x = 120 + i * 52 + random() * 20;
    return {
      x: x + index,
      y: 92 - 34 * leaving - random() * 12,
      radius: 24 + 14 * leaving,
      heat: 0.14,
    };
  });
  return cloud(puffs, FIRE, { ragged: 0.3, curl: 26, decay: 0.35 + 0.5 * leaving, seed: 6 });
}

interface Tongue {
  x: number;
  width: number;
  height: number;
  lean: number;
}

/** Pointed flames side by side on the ground line `ground`; their feet run into each other. */
function blaze(tongues: readonly Tongue[], ground: number, flow: number, heat: number): Shade {
  return (x, y) => {
    // Since y grows downwards, this is the strip below the ground line. The feet fade out within
    // it, and stopping here spares the noise for the rest.
    if (y > ground + 8) return undefined;
    // Adding `flow` to y makes the pattern climb as `flow` grows, so the flames seem to lick
    // upwards.
    const fray = turbulence(x / 24, (y + flow) / 38, 3);
    let best = 0;
    for (const { x: root, width, height, lean } of tongues) {
      const up = Math.max(0, (ground - y) / height);
      if (up >= 1) continue;
      // Lean and fraying are both 0 at the foot and increase with height, so the roots stand still
      // while the tips sway.
      const bent = root + lean * up * up + fray * width * 0.42 * Math.min(1, up * 2.5);
      const half = width * 0.5 * (1 - up) ** 0.75 * (1 + 0.35 * Math.sin(up * 3.1));
      const inside = 1 - Math.abs(x - bent) / half;
      // Takes the strongest tongue instead of a sum, so flames that overlap run together without a
      // brighter seam.
      best = Math.max(best, inside * (1 - 0.45 * up));
    }
    const foot = y > ground ? 1 - (y - ground) / (5 + 3 * fray) : 1;
    if (best <= 0 || foot <= 0) return undefined;
    return toneOf(FLAME, 0.06 + best * heat * (0.5 + 0.5 * foot));
  };
}

/** Rises at once, flickers and sinks back. The first flames stand where the blow fell. */
function wallOfFire(names: readonly string[], seed: number, tall: number, ground: number): Series {
  const row = (index: number, count: number, height: number, shift: number): Tongue[] => {
    // The seed leaves out the frame, so the flames keep place and size; only what depends on
    // `index` flickers.
    const random = seededRandom(seed + shift);
    return Array.from({ length: 9 }, (_, i) => {
      const x = 32 + shift + i * 37 + (random() - 0.5) * 20;
      // The farther a flame stands from x 120, the later it catches: one 270 pixels away waits for
      // 0.3 of the time. Its age is then stretched over what remains, so all reach the end
      // together.
      const late = Math.abs(x - 120) / 900;
      const age = Math.max(0, Math.min(1, ((index + 0.9) / count - late) / (1 - late)));
      // Full height at an age of about 0.31, sinking after 0.5 to about 0.36 of it at the end.
      const burning = Math.min(1, age * 3.2) * (1 - Math.max(0, age - 0.5) ** 1.5 * 1.8);
      const size = (0.42 + 0.58 * random()) * (0.84 + 0.16 * Math.sin(index * 2.1 + i * 1.9));
      const edge = Math.min(1, Math.min(x, 400 - x) / 60);
      const lean = 20 * Math.sin(index * 1.3 + i);
      const width = (62 + 18 * random()) * Math.min(1, 0.3 + burning) * (0.5 + 0.5 * edge);
      // A height of at least 1 keeps the division by it in `blaze` from failing; `standing` then
      // drops flames of 16 or less.
      return { x, width, height: Math.max(1, height * size * burning * edge), lean };
    });
  };
  const standing = (index: number, count: number, height: number, shift: number) =>
    row(index, count, height, shift).filter((tongue) => tongue.height > 16);
  return {
    names,
    // The taller, dimmer row is painted first, 6 pixels higher and shifted by 18, so it shows in
    // the gaps behind the bright front row.
    draw: ({ index, count, time }) =>
      new Plate(400, 200, 2)
        .draw((ink) => ink.glow(200, ground - 20, 120, FLAME.glow, 0.35 * (1 - time)))
        .paint(blaze(standing(index, count, tall, 18), ground - 6, index * 30, 0.5), {
          colour: FLAME.line,
          width: 1.8,
        })
        .paint(blaze(standing(index, count, tall * 0.62, 0), ground, index * 34, 0.95), {
          colour: FLAME.line,
          width: 1.4,
        }),
  };
}

/** A rift of molten rock, opened from the blow outwards, that closes and cools. */
const crack: Series = {
  names: frames("spritesheets/zerethan_ability/crack/crack_1", 13),
  draw: ({ index }) => {
    // The rift widens to full over four frames, holds until the ninth and then closes by a fifth
    // per frame, down to 0.2 in the last.
    const open = Math.min(1, (index + 1) / 4) * (index > 8 ? 1 - (index - 8) * 0.2 : 1);
    const reach = Math.min(1, (index + 1.4) / 4);
    const heat = Math.max(0, 1 - Math.max(0, index - 3) * 0.11);
    // All six rifts draw from this one generator in turn, so changing their order or number
    // changes the zigzag of those that follow.
    const random = seededRandom(15);
    const rifts = [
      rift([120, 84], [394, 76], 34, random),
      rift([120, 84], [6, 92], 30, random),
      rift([196, 82], [286, 118], 17, random),
      rift([250, 80], [330, 44], 15, random),
      rift([84, 88], [40, 54], 15, random),
      rift([150, 84], [120, 122], 17, random),
    ].map((part) => part(reach));
    // The same outlines at a smaller thickness, laid on top of each other, give the dark rim, the
    // glow and the bright middle.
    const all = (share: number) => rifts.map((part) => part(share * open)).join("");
    return new Plate(400, 128, 2)
      .draw(
        (ink) =>
          `<g opacity="${(0.5 * heat).toFixed(2)}" transform="translate(0 60) scale(1 .34)">${ink.glow(170, 70, 150, FLAME.glow, 1)}</g>`,
      )
      .draw(
        (ink) =>
          layered(
            ink,
            [
              [all(1), "#451a34"],
              [all(0.72), toneOf(FLAME, 0.3 * heat)],
              [all(0.48), toneOf(FLAME, 0.5 * heat)],
              ...(heat > 0.4 ? [[all(0.22), toneOf(FLAME, 0.7 * heat)] as const] : []),
            ],
            "#1f0f2a",
            2.2,
          ),
        index > 10 ? 1 - (index - 10) * 0.3 : 1,
      );
  },
};

/** Zigzag from one point to another; answers its outline at a share of its length and width. */
function rift(from: Spot, to: Spot, width: number, random: () => number) {
  const steps = 7;
  const knees = Array.from({ length: steps + 1 }, (_, i): Spot => {
    const share = i / steps;
    // Both ends stay exactly on the given points, so the branches begin where they should; the
    // knees between swing up and down in turn.
    const jag = i === 0 || i === steps ? 0 : (i % 2 ? 1 : -1) * (4 + random() * 6);
    return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share + jag];
  });
  return (reach: number) => (thickness: number) => {
    // At least two knees, because the taper divides by `shown - 1`. With a reach of 0.35, 8 * 0.35
    // is rounded up to 3.
    const shown = Math.max(2, Math.ceil(knees.length * reach));
    const upper: Spot[] = [];
    const lower: Spot[] = [];
    knees.slice(0, shown).forEach(([x, y], i) => {
      // Narrows to nothing at the last knee shown, so a rift that is still growing has a pointed
      // end too.
      const half = (width * thickness * (1 - i / (shown - 1)) * (i === 0 ? 0.8 : 1)) / 2;
      upper.push([x, y - half]);
      // Put in front, so the lower edge runs backwards and the two lists join into one closed
      // outline.
      lower.unshift([x + 3, y + half]);
    });
    return polygon([...upper, ...lower]);
  };
}

export const fires: Series[] = [
  flamethrower,
  wallOfFire(frames("spritesheets/zerethan_ability/fire_back/fire_back_1", 9), 5, 158, 166),
  wallOfFire(frames("spritesheets/zerethan_ability/fire_front/fire_front_1", 5), 11, 92, 190),
  crack,
];
