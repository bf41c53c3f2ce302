// The works that make the winter: a furnace of cold behind a frozen yard, searchlights in the night.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { metal } from "../kit/materials";
import { cluster, crystal } from "../kit/rock";
import { box, disc, line, mirrored, path, repeated } from "../kit/shapes";
import { drifts, icicles, peaks, SNOW } from "../kit/winter";
import type { Place } from "../place";
import { banner } from "./duskfall_signs";

/**
 * Body colour of the chimneys, halls, furnace and tanks; their darker and lighter parts are
 * derived from it with darker and lighter, so changing it shifts the whole works together.
 */
const STEEL: Hex = "#3c4670";
const COLD: Hex = "#6ae4ff";
/**
 * The outline starts at x -20 and ends at 1390, beyond both edges of a picture 1366 wide, so
 * neither end of the range comes into view.
 */
const FELLS = [
  [-20, 260],
  [200, 170],
  [400, 290],
  [680, 240],
  [940, 290],
  [1160, 160],
  [1390, 270],
] as const;

/**
 * The calls run from the far sky to the near ground, and later paint lies over earlier paint, so
 * moving a call changes what hides what. The scene is built around the centre line x 683.
 */
export const northWorks: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 260, colour: "#c8f4ff" };
  sky(painting, [
    [0, "#0c1034"],
    [0.24, "#242c68"],
    [0.44, "#4a64a4"],
    [0.56, "#9cc4e4"],
    [1, "#1c2450"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 380,
    dark: "#1c2054",
    lit: "#9ad0f4",
    amount: 0.66,
    sun: [683, 220],
    size: 1.3,
    stretch: 2.2,
    seed: 27,
  });
  // Both beams start at y 400 inside the wall of a hall, which spans x 250 to 570 and y 290 to 430
  // on the left. The halls are painted later and hide the sources. The two x values add up to
  // 1366, so they lie equally far from the centre.
  for (const [x, aim] of [
    [330, -112],
    [1036, -66],
  ] as const)
    beams(painting, {
      x,
      y: 400,
      colour: "#fff0c0",
      strength: 0.8,
      reach: 560,
      aim,
      spread: 7,
      count: 6,
      seed: 2,
    });
  layer(painting, peaks(FELLS, "#3a4c8c", 23), {
    lamp,
    rim: 0.4,
    volume: 0.2,
    haze: { colour: "#7c9cd0", even: 0.35, foot: 0.4, from: 220, to: 430 },
  });
  // The left half alone; mirrored adds the right one. The chimneys come before the hall in the
  // string because they run down to y 430, and the hall wall then covers their feet.
  const wing = chimney(400, 70) + chimney(490, 120) + hall(250, 430);
  layer(painting, wing + mirrored(wing), {
    lamp,
    rim: 0.6,
    volume: 0.3,
    rough: 0.8,
    haze: { colour: "#7c9cd0", even: 0.14, foot: 0.25, from: 300, to: 430 },
  });
  // Painted after the wings, so the furnace, which reaches from x 523 to 843, covers the inner
  // ends of the halls. It gets no haze, while the fells get 0.35 and the wings 0.14, which sets
  // the depth.
  layer(painting, furnace(683, 432), { lamp, rim: 0.5, volume: 0.3, rough: 0.7 });
  // The centre is the furnace window: base 432 less 170 gives 262. The beams below repeat the same
  // number, so a change of the furnace's base must be carried over to both.
  glow(painting, { x: 683, y: 262, radius: 230, colour: COLD, strength: 0.5 });
  beams(painting, { x: 683, y: 262, colour: "#a8f0ff", strength: 0.2, reach: 560, seed: 9 });
  fog(painting, { colour: "#c8ecff", y: 428, above: 70, below: 12, amount: 0.45, seed: 11 });
  floor(painting, {
    material: metal(0.02),
    size: 260,
    tones: ["#b4d4f0", "#566ca8", "#1e2654"],
    other: "#c8dcf8",
    otherShare: 0.4,
    joint: "#e0f0ff",
    light: "#d8f8ff",
    wet: 0.34,
  });
  // The magenta cluster at 960 is added after the mirroring, so it appears once and breaks the
  // symmetry.
  const side = tank(110, 446) + cluster(290, 446, 96, "#8adcff", 4, 6) + drifts(-20, 420, 452, 34);
  layer(painting, side + mirrored(side) + cluster(960, 444, 58, "#f04ad8", 7, 6), {
    lamp,
    rim: 0.6,
    volume: 0.4,
    rough: 0.9,
  });
  glow(painting, { x: 683, y: 456, radius: 420, flat: 0.14, colour: COLD, strength: 0.4 });
  specks(painting, "#ffffff", 280, 74, { size: 1.5, strength: 0.75 });
  bloom(painting, { from: 200, strength: 0.3 });
  finish(painting, { corner: "#060a28", contrast: 1.14, saturation: 1.1 });
};

/**
 * The foot stays at y 430 whatever the top is. The shaft widens from 34 to 54, so the second red
 * band is made 2 wider than the first and keeps standing out.
 */
function chimney(x: number, top: number): string {
  return (
    path(`M${x - 17} ${top}h34l10 ${430 - top}h-54Z`, STEEL) +
    repeated(2, (i) => box(x - 19 - i, top + 26 + i * 44, 38 + i * 2, 18, "#b8404c")) +
    box(x - 22, top - 4, 44, 9, SNOW) +
    icicles(x - 22, top + 5, 44, 24)
  );
}

function hall(x: number, base: number): string {
  const eaves = base - 140;
  // Fourteen windows fill two rows of seven: the remainder by 7 gives the column, the quotient the
  // row. Numbers 2, 7 and 12 are dark. The last column ends at x + 296, inside the wall of 320.
  return (
    repeated(4, (i) => {
      // Four teeth of 80 match the wall's width of 320. The same string serves as the snow line
      // and, closed by a drop of 42, as the tooth; that is 2 more than the rise of 40, so the wall
      // overlaps the tooth without a gap.
      const slope = `M${x + i * 80} ${eaves}l80 -40`;
      return path(`${slope}v42Z`, darker(STEEL, 0.15)) + line(slope, SNOW, 8);
    }) +
    box(x, eaves, 320, 140, STEEL) +
    repeated(14, (i) =>
      box(
        x + 20 + (i % 7) * 42,
        eaves + 34 + Math.floor(i / 7) * 44,
        24,
        30,
        i % 5 === 2 ? "#242850" : "#ffd080",
      ),
    ) +
    box(x - 4, eaves, 328, 6, SNOW) +
    icicles(x, eaves + 6, 320, 26)
  );
}

/** The shard stands behind a round window, and frost creeps out from it. */
function furnace(x: number, base: number): string {
  const eye = base - 170;
  // The duct from above ends at y 130, below the body's top at 106 for base 432, so the body hides
  // its end. The window is built from shrinking discs, and its 16 bolts, an eighth of pi apart,
  // sit at radius 82 between the rings of 90 and 73.
  return (
    box(x - 44, -10, 88, 140, darker(STEEL, 0.1)) +
    repeated(4, (i) => box(x - 58, 8 + i * 26, 116, 9, COLD)) +
    path(`M${x - 150} ${base}l22 -250q8 -76 128 -76t128 76l22 250Z`, STEEL) +
    path(
      `M${x - 124} ${base - 264}q16 -68 124 -68t124 68q-30 -26 -60 -18q-30 -22 -64 -8q-34 -14 -64 8q-30 -8 -60 18Z`,
      SNOW,
    ) +
    disc(x, eye, 98, darker(STEEL, 0.4)) +
    disc(x, eye, 90, lighter(STEEL, 0.25)) +
    repeated(16, (i) =>
      disc(
        x + Math.cos((i * Math.PI) / 8) * 82,
        eye + Math.sin((i * Math.PI) / 8) * 82,
        3.4,
        darker(STEEL, 0.4),
      ),
    ) +
    disc(x, eye, 73, "#1c5ca8") +
    disc(x, eye, 56, "#2c8cd0") +
    crystal(x - 6, eye + 60, 124, 6, "#b8f0ff") +
    box(x - 156, base - 52, 312, 52, darker(STEEL, 0.2)) +
    repeated(10, (i) => path(`M${x - 152 + i * 30} ${base - 22}l12 -18h14l-12 18Z`, "#e8b03a")) +
    box(x - 160, base - 57, 320, 8, SNOW) +
    icicles(x - 156, base - 49, 312, 22)
  );
}

function tank(x: number, base: number): string {
  // The pipe runs to the absolute x of -20, off the left edge, so a tank belongs in the left half
  // and the right one has to come from mirrored. Its lower end lies under the snow cap, which is
  // painted later.
  const pipe = `M${x} ${base - 290}v-40q0 -30 -30 -30H-20`;
  return (
    line(pipe, darker(STEEL, 0.3), 30) +
    line(`M${x - 30} ${base - 375}H-20`, SNOW, 8) +
    icicles(-10, base - 346, x - 20, 44) +
    box(x - 100, base - 250, 200, 250, darker(STEEL, 0.12)) +
    box(x + 50, base - 250, 34, 250, lighter(STEEL, 0.12)) +
    repeated(3, (i) => box(x - 104, base - 190 + i * 70, 208, 8, darker(STEEL, 0.4))) +
    banner(x + 6, base - 214, 62, 160) +
    path(`M${x - 108} ${base - 246}q8 -56 108 -56t108 56Z`, SNOW) +
    icicles(x - 104, base - 247, 208, 40)
  );
}
