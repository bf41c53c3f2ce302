// Deep inside the book: the baron's leaning tower in a sea of ink, among letters as tall as houses.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { tower } from "../kit/buildings";
import { floor, type Material } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { noise, scatter } from "../kit/noise";
import { cluster, ridge } from "../kit/rock";
import { box, disc, line, path, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

const INK: Hex = "#16283c";
/**
 * The number of colours is repeated as the 4 in the remainder in books, so change both together.
 */
const COVERS: readonly Hex[] = ["#7a3444", "#2c6464", "#8a6434", "#44407c"];

/** A page, with lines of words that nobody can read from here. */
const page: Material = (across, away, spot) => {
  // Three rows of writing fit in one unit of away. Rounding down keeps the remainder between 0 and
  // 1 for negative positions too, which the tests below rely on.
  const row = Math.floor(away * 3);
  // Each row is shifted by its own scatter value, so the gaps between words do not line up into
  // columns down the page.
  const along = across * 1.4 + scatter(row, 2) * 9;
  const word = Math.floor(along);
  // Ink needs both tests: the upper part of a row and the front part of a word. At away 0.4 the
  // row is 1 and the remainder 0.2, so words can appear; at 0.5 the remainder is 0.5 and the paper
  // stays blank between two lines.
  const isInked = away * 3 - row < 0.3 && along - word < 0.55 + scatter(word, row) * 0.35;
  // Results go back through the spot that was passed in. Writing is handled as a floor joint,
  // which is why the floor below gets INK as its joint colour; the noise makes the ink uneven.
  spot.joint = isInked ? 0.3 + noise(across * 260, away * 90) * 0.5 : 0;
  spot.height = noise(across * 20, away * 30);
  spot.tint = spot.height;
};

export const bookTower: Place = (painting) => {
  // The place of the moon, repeated by hand in the glow, the disc, the sun of the clouds and the
  // late beams. Change all of them together, or the light will no longer come from the moon.
  const lamp: Lamp = { x: 560, y: 170, colour: "#f0ffc8" };
  sky(painting, [
    [0, "#0c1c30"],
    [0.24, "#1c4c58"],
    [0.44, "#6aa084"],
    [0.55, "#d8e0a0"],
    [1, "#1c3038"],
  ]);
  glow(painting, { x: 560, y: 170, radius: 280, colour: "#d8ffb0", strength: 0.5 });
  layer(painting, disc(560, 170, 84, "#f0f4c8"), { rough: 1, texture: 0.2 });
  clouds(painting, {
    top: 0,
    bottom: 400,
    dark: "#14303c",
    lit: "#c8e8a8",
    amount: 0.5,
    sun: [560, 170],
    size: 1.2,
    stretch: 3.4,
    seed: 51,
  });
  const far =
    letter("Q", 400, 404, 170, -8, "#3c6868") +
    letter("R", 930, 408, 150, 10, "#3c6868") +
    letter("?", 1040, 400, 210, -4, "#3c6868");
  layer(painting, far, {
    lamp,
    rim: 0.5,
    volume: 0.2,
    rough: 1.4,
    haze: { colour: "#a8c898", even: 0.2, foot: 0.4, from: 300, to: 410 },
  });
  // Each pair of curves moves 70 to the right and returns to its starting height, so it can be
  // repeated freely: 22 of them cover 1540, enough to pass the right edge even from -86. Nearer
  // rows start lower and are darker.
  const waves = repeated(3, (row) =>
    path(
      `M${-40 - row * 23} 440V${398 + row * 10}${"q34 8 52 -12q0 14 18 12".repeat(22)}V440Z`,
      lighter(INK, 0.16 - row * 0.07),
    ),
  );
  // The waves follow the castle in the same string, so they hide its foot at 420.
  layer(painting, castle(720, 420) + waves, {
    lamp,
    rim: 0.7,
    volume: 0.4,
    rough: 1,
    haze: { colour: "#6aa084", even: 0.08 },
  });
  fog(painting, { colour: "#c8e0a8", y: 426, above: 50, below: 10, amount: 0.3, seed: 22 });
  floor(painting, {
    material: page,
    size: 210,
    tones: ["#c8c898", "#788468", "#24343c"],
    other: "#a89868",
    joint: INK,
    light: "#f0ffc8",
    relief: 0.8,
    wet: 0.14,
    ragged: 6,
  });
  layer(
    painting,
    books(60, 456, 8) +
      letter("A", 250, 446, 230, -5, "#28444c") +
      books(1300, 456, 9) +
      books(1140, 446, 4) +
      cluster(1010, 444, 70, "#f04ad8", 5, 6),
    { lamp, rim: 0.7, volume: 0.4, rough: 1.2 },
  );
  beams(painting, { x: 560, y: 170, colour: "#e8ffc0", strength: 0.16, reach: 700, seed: 24 });
  frontRocks(painting, "#0a1624", "#b8e8a8", 21, "low");
  specks(painting, "#e8ffb8", 60, 151, { size: 1.4, bottom: 560 });
  bloom(painting, { from: 195, strength: 0.3 });
  finish(painting, { corner: "#04101c", contrast: 1.12 });
};

/**
 * The sign goes into the markup as it stands, so pass a plain character and not one with a meaning
 * there, such as & or <. A darker copy, shifted by 0.06 of the size, is drawn first and gives the
 * letter its thickness. Both turn about the foot, which stays at x and base.
 */
function letter(
  sign: string,
  x: number,
  base: number,
  size: number,
  turn: number,
  colour: Hex,
): string {
  const face = (shift: number, fill: Hex) =>
    `<text x="${x + shift}" y="${base}" font-size="${size}" font-weight="800" text-anchor="middle" fill="${fill}">${sign}</text>`;
  return `<g transform="rotate(${turn} ${x} ${base})">${face(size * 0.06, darker(colour, 0.35))}${face(0, colour)}</g>`;
}

function castle(x: number, base: number): string {
  const [colour, roofColour, window] = ["#3c4c64", "#6a2c48", "#ffd870"] as const;
  const balcony =
    box(x - 84, base - 232, 50, 8, darker(colour, 0.2)) +
    line(
      `M${x - 82} ${base - 252}h44${repeated(4, (i) => `M${x - 82 + i * 11} ${base - 252}v20`)}`,
      "#c8a858",
      3,
    );
  // The balcony belongs to this group so that it tilts along with the tower, by 9 degrees about
  // the foot. The ridge at the end of the castle is drawn last and covers the feet of all three
  // towers.
  const leaning =
    tower({ x, base, width: 76, height: 270, colour, roofColour, window, seed: 4, lit: -1 }) +
    balcony;
  return (
    tower({
      x: x - 70,
      base,
      width: 44,
      height: 130,
      colour,
      roofColour,
      window,
      seed: 2,
      lit: -1,
    }) +
    `<g transform="rotate(9 ${x} ${base})">${leaning}</g>` +
    tower({
      x: x + 80,
      base,
      width: 52,
      height: 110,
      colour,
      roof: "battlements",
      window,
      seed: 6,
      lit: -1,
    }) +
    ridge({
      points: [
        [x - 190, base],
        [x - 100, base - 54],
        [x + 90, base - 60],
        [x + 200, base],
      ],
      bottom: base + 10,
      colour: "#24384c",
      seed: 33,
      lit: -1,
    })
  );
}

export function books(x: number, base: number, count: number): string {
  return repeated(count, (i) => {
    // Books lie 36 apart and are 35 high, which leaves a thin gap. For i = 1 and base 456, half is
    // 104 - 4 - 8 = 92 and top is 384; the sideways shift is 7 - 15 = -8.
    const [half, top] = [104 - i * 4 - (i % 3) * 8, base - 36 * (i + 1)];
    const left = x - half + ((i * 37) % 30) - 15;
    // Adding count changes the first colour from stack to stack: 8 books begin with the first
    // cover, 9 with the second.
    const cover = box(left, top, half * 2, 35, COVERS[(i + count) % 4]!);
    // Books 1, 4 and 7 show the edges of their pages, the others a spine with bands and a title
    // plate.
    return i % 3 === 1
      ? cover +
          box(left + 8, top + 6, half * 2 - 8, 23, "#c8c498") +
          repeated(3, (k) => box(left + 12, top + 11 + k * 6, half * 2 - 12, 1.4, "#7a7858"))
      : cover +
          box(left + 18, top, 6, 35, "#c8a858") +
          box(left + half * 2 - 24, top, 6, 35, "#c8a858") +
          box(left + half - 30, top + 12, 60, 10, "#c8a858", 0.7);
  });
}
