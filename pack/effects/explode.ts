// What every explosion does: a flash, a ball of fire that swells and cools to smoke, a shockwave, debris.

import type { Hex } from "../art/colour";
import { brake } from "../art/ease";
import { seededRandom } from "../art/path";
import { cloud, type Puff } from "./clouds";
import { type Bolt, lightning } from "./lightning";
import { type Nova, nova } from "./nova";
import { Plate } from "./plate";
import { type Ramp, toneOf } from "./ramps";
import type { Moment, Series } from "./series";
import { at, layered, shockwave, star, streak } from "./shapes";

/**
 * Positions and lengths are in pixels of the picture, and most parts are shares of `radius`, so
 * that one number resizes the whole explosion.
 */
export interface Explosion {
  ramp: Ramp;
  width: number;
  height: number;
  centre: readonly [x: number, y: number];
  /** How far the fire reaches. */
  radius: number;
  /** Size of a pixel on the screen: lines keep their width there. */
  scale: number;
  /**
   * Each part multiplies this by a number of its own, so puffs, streaks and bolts do not share one
   * row of random numbers.
   */
  seed: number;
  puffs?: number;
  streaks?: number;
  /** Pixels by which the smoke rises. */
  lift?: number;
  /** Wave over the ground, its height as a share of the width; 0 for none. */
  wave?: number;
  /** Colour of the pieces among the sparks. */
  debris?: Hex;
  /** It opens into a ring instead of burning out. */
  hollow?: boolean;
  /** Lightning that runs outwards. */
  bolts?: number;
}

/** `time` 0 to 1 over the whole explosion. */
export function explode(explosion: Explosion, time: number): Plate {
  const { ramp, width, height, radius, scale, seed } = explosion;
  const [x, y] = explosion.centre;
  const line = 2.4 / scale;
  const plate = new Plate(width, height);
  const heat = 1 - time;
  // From here on the order of the calls is the order of the layers: glow, wave, streaks and flash
  // lie behind the ball of fire, the bolts and the white heart in front of it.
  if (time < 0.8) {
    const light = radius * (1.1 + 0.25 * brake(time));
    plate.draw((ink) => ink.glow(x, y, light, ramp.glow, 0.6 * heat));
  }
  addWave(plate, explosion, time);
  addStreaks(plate, explosion, time);
  if (time < 0.3) addFlash(plate, explosion, time);
  // The ball begins at 0.1 while the flash lasts until 0.3, so for a while the fire swells in
  // front of the star. A hollow explosion gets its ring here instead of the cloud.
  if (time > 0.1 && explosion.hollow) {
    plate.paint(
      nova(novaAt(explosion, time), ramp),
      { colour: ramp.line, width: line * (1 - 0.3 * time) },
      1 - 0.6 * Math.max(0, time - 0.6),
    );
  } else if (time > 0.1) {
    // Until the middle the cloud stays whole, then holes open: at 0.9 `decay` is 0.4 * 1.7 = 0.68.
    // It also turns transparent after 0.6, while its outline thins and its edge frays more.
    plate.paint(
      cloud(puffsAt(explosion, time), ramp, {
        ragged: 0.14 + 0.22 * time,
        curl: radius * (0.26 + 0.14 * time),
        seed: seed * 5 + 1,
        relief: 0.3 - 0.08 * time,
        decay: Math.max(0, time - 0.5) * 1.7,
        core: { x, y: y - radius * 0.3 * time, radius: radius * 0.95, heat: 0.62 * heat },
      }),
      { colour: ramp.line, width: line * (1 - 0.4 * time) },
      1 - 0.5 * Math.max(0, time - 0.6),
    );
  }
  addBolts(plate, explosion, time);
  if (time < 0.2) {
    const core = radius * 0.42 * (1 - time * 2);
    plate.draw((ink) => ink.fill(star(x, y, core, { seed: seed + 2, points: 8 }), "#ffffff"));
  }
  return plate;
}

function puffsAt(explosion: Explosion, time: number): Puff[] {
  const { radius, seed, puffs = 13, lift = radius * 0.4 } = explosion;
  const [x, y] = explosion.centre;
  // The same seed at every time gives each puff the same numbers, so it moves smoothly from frame
  // to frame. Another call of `random` in the loop would change all puffs after it.
  const random = seededRandom(seed * 6151);
  return Array.from({ length: puffs }, (_, i) => {
    // Steps of 2.4 radians are close to the golden angle, so any number of puffs spreads around
    // the centre without forming rows.
    const angle = i * 2.4 + random() * 0.7;
    const reach = radius * (i === 0 ? 0 : 0.3 + 0.52 * Math.sqrt(i / puffs) + 0.1 * random());
    const size = radius * (i === 0 ? 0.55 : 0.42 - 0.2 * (i / puffs) + 0.08 * random());
    // The puffs are fully open at about 0.29, where (time + 0.16) * 2.2 reaches 1, and then grow
    // only by the slow second factor.
    const grown = brake(Math.min(1, (time + 0.16) * 2.2)) * (1 + 0.12 * time);
    const [px, py] = at(x, y, reach * (0.3 + 0.7 * brake(time)), angle);
    // The outer puffs are colder and all cool with time. The result is kept at 0.12 or more, so
    // old puffs end as dark smoke.
    const cooling = 0.85 - time * (1.1 + 0.3 * random()) - (reach / radius) * 0.15;
    return {
      x: px,
      y: py - lift * time ** 1.5 * (0.7 + 0.6 * random()),
      radius: size * grown,
      heat: Math.max(0.12, cooling),
    };
  });
}

/**
 * The hole opens only when `brake(time)` exceeds 0.35; before that the ring is a full disc. Since
 * the inner edge moves faster than the outer one, the ring gets thinner, down to 0.46 of the
 * radius when `brake` gives 1.
 */
function novaAt({ centre, radius, seed }: Explosion, time: number): Nova {
  return {
    x: centre[0],
    y: centre[1],
    inner: radius * Math.max(0, 1.2 * brake(time) - 0.42),
    outer: radius * (0.62 + 0.62 * brake(time)),
    heat: 1.2 - 0.95 * time,
    decay: Math.max(0, time - 0.45) * 1.5,
    turn: time * 0.7,
    seed,
  };
}

function addFlash(plate: Plate, { ramp, centre, radius, scale, seed }: Explosion, time: number) {
  const [x, y] = centre;
  const size = radius * (1.12 + time * 0.9);
  const layer = (share: number) => star(x, y, size * share, { seed, points: 11, waist: 0.5 });
  plate.draw((ink) =>
    layered(
      ink,
      [
        [layer(1), toneOf(ramp, 0.66)],
        [layer(0.86), toneOf(ramp, 0.8)],
        [layer(0.68), "#ffffff"],
      ],
      ramp.line,
      2.4 / scale,
    ),
  );
}

function addWave(
  plate: Plate,
  { ramp, width, centre, radius, scale, seed, wave }: Explosion,
  time: number,
) {
  if (!wave || time < 0.1 || time > 0.72) return;
  const [x, y] = centre;
  // The wave lives from 0.1 to 0.72, so the fraction runs from 0 to 1. The second limit keeps it
  // inside the picture: a width of 256 and a radius of 90 allow 128 - 9 - 2 = 117.
  const spread = Math.min(
    radius * (0.75 + 0.62 * brake((time - 0.1) / 0.62)),
    width / 2 - radius * 0.1 - 2,
  );
  const gaps = Math.max(0, (time - 0.3) * 1.7);
  const ring = shockwave(x, y, [spread, spread * wave], radius * 0.16 * (1.2 - time), gaps, seed);
  plate.draw((ink) =>
    layered(ink, [[ring, toneOf(ramp, 0.9 - time * 0.4)]], toneOf(ramp, 0.5), 1 / scale),
  );
}

function addStreaks(plate: Plate, explosion: Explosion, time: number) {
  const { ramp, width, height, centre, radius, scale, seed, streaks = 9, debris } = explosion;
  if (time > 0.85) return;
  const random = seededRandom(seed * 3571);
  const [x, y] = centre;
  plate.draw((ink) =>
    Array.from({ length: streaks }, (_, i) => {
      const angle = ((i + random() * 0.7) / streaks) * 2 * Math.PI;
      const reach = radius * (0.95 + 0.38 * random());
      const speed = 0.5 + 0.5 * brake(time);
      const fall = radius * 0.35 * time ** 2;
      const [hx, hy] = at(x, y, reach * speed, angle);
      // Distance of the head to the nearest border. A streak that comes too close is left out
      // rather than cut off. Its two random numbers are already drawn by then, so the others keep
      // their places.
      const edge = Math.min(hx, width - hx, hy + fall, height - hy - fall);
      if (edge < 3 / scale) return "";
      const length = radius * (0.42 - 0.36 * time);
      const [tx, ty] = at(x, y, reach * speed - length, angle);
      const thickness = radius * 0.085 * (1.15 - time);
      const colour = debris && i % 2 ? debris : toneOf(ramp, 0.85 - time * 0.45);
      // The tail falls only half as far as the head, so the streaks tip downwards as they slow
      // down.
      const shape = streak([tx, ty + fall * 0.5], [hx, hy + fall], thickness);
      return layered(ink, [[shape, colour]], ramp.line, 1.4 / scale);
    }).join(""),
  );
}

function addBolts(plate: Plate, explosion: Explosion, time: number) {
  const { ramp, centre, radius, scale, seed, bolts = 0 } = explosion;
  if (bolts === 0 || time > 0.9) return;
  // The time goes into the seed, so the bolts take a new shape in each frame, unlike the puffs and
  // streaks.
  const random = seededRandom(seed * 911 + Math.round(time * 100));
  const [x, y] = centre;
  const strike = Array.from({ length: bolts }, (_, i): Bolt => {
    const angle = ((i + random() * 0.8) / bolts) * 2 * Math.PI;
    const reach = radius * (0.9 + 0.45 * random());
    // The bolts start in the centre until 0.35; afterwards their roots move outwards and they let
    // go of it.
    const from = at(x, y, radius * Math.max(0, time - 0.35) * 1.4, angle);
    return { from, to: at(x, y, reach, angle), width: radius * 0.12 * (1.1 - time) };
  });
  plate.draw((ink) => lightning(ink, strike, ramp, 1.8 / scale, random));
}

/** All frames of one explosion. */
export const exploding = (names: readonly string[], explosion: Explosion): Series => ({
  names,
  // The tenth of a frame keeps the time above 0 and below 1. Seven frames run from 0.014 to about
  // 0.87, so the first shows the flash without the ball and the last still has some smoke.
  draw: ({ index, count }: Moment) => explode(explosion, (index + 0.1) / count),
});
