// The world inside a book: a pier before a sea that reads those who look at it.
import { darker, type Hex, lighter } from "../../art/colour";
import { pointsOf, seededRandom, tube } from "../../art/path";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { planks } from "../kit/materials";
import { cluster, ridge } from "../kit/rock";
import { blob, box, disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";

const PAPER: Hex = "#e8dcb8";

/** An open book as high as a cliff, its pages full of signs. */
export function greatBook(x: number, base: number, size: number): string {
  // Both halves of the book come from this one drawing, with side -1 for the left and 1 for the
  // right. Cover, page block and open page are stacked from the widest to the narrowest, so each
  // leaves an edge of the one beneath in view. The lines of signs come last, on top of the paper.
  const page = (side: 1 | -1) => {
    // Turns fractions of size into picture coordinates, with u running outwards from the spine and
    // v upwards from the foot. With x 683, base 420 and size 430, at(0.5, 0.5) on the right half
    // gives 898 205.
    const at = (u: number, v: number) => `${x + side * u * size} ${base - v * size}`;
    const lines = repeated(14, (i) => {
      const v = 0.62 - i * 0.038;
      // The dash lengths are written for a size of 430 and scaled from there, so the signs keep
      // their proportions in a smaller book. The offset of i * 37 further down starts each line
      // elsewhere in the pattern, so the rows do not look alike.
      const dash = [17, 4, 9, 3, 24, 4, 12, 5, 7, 3].map((d) => (d * size) / 430).join(" ");
      const from = i % 5 === 0 ? 0.13 : 0.07;
      const to = i % 5 === 4 ? 0.34 : 0.49;
      return `<path d="M${at(from, v + 0.02)}Q${at((from + to) / 2, v + 0.07)} ${at(to, v + 0.02)}" fill="none" stroke="#6a5a68" stroke-width="${size * 0.0075}" stroke-dasharray="${dash}" stroke-dashoffset="${i * 37}" opacity=".75"/>`;
    });
    return (
      path(
        `M${at(0, 0)}L${at(0, 0.7)}Q${at(0.26, 0.86)} ${at(0.6, 0.72)}L${at(0.62, 0)}Z`,
        "#5a2a4a",
      ) +
      path(
        `M${at(0, 0)}L${at(0, 0.68)}Q${at(0.26, 0.8)} ${at(0.56, 0.69)}L${at(0.57, 0)}Z`,
        darker(PAPER, 0.16),
      ) +
      path(
        `M${at(0, 0)}L${at(0, 0.69)}Q${at(0.24, 0.78)} ${at(0.53, 0.7)}L${at(0.54, 0)}Z`,
        side > 0 ? PAPER : darker(PAPER, 0.08),
      ) +
      lines
    );
  };
  // A quadratic curve with level ends reaches half way to its control point, so the lids open 0.75
  // r up and down although the control points lie 1.5 r away.
  const eye = (cx: number, cy: number, r: number) =>
    path(
      `M${cx - r * 1.7} ${cy}Q${cx} ${cy - r * 1.5} ${cx + r * 1.7} ${cy}Q${cx} ${cy + r * 1.5} ${cx - r * 1.7} ${cy}Z`,
      "#2a1a38",
    ) +
    disc(cx, cy, r * 0.82, "#d8ff5a") +
    disc(cx, cy, r * 0.2, "#1c1228", r * 0.74);
  return (
    page(-1) +
    page(1) +
    line(`M${x} ${base}V${base - size * 0.7}`, "#3a1c38", size * 0.016) +
    eye(x + size * 0.28, base - size * 0.3, size * 0.085)
  );
}

/**
 * The points are used twice, for the outline of the arm and for its pale spots, which leave out
 * the tip. Spots shrink by 0.018 of the width from point to point: at width 46 the first measures
 * 6.44 and the fifth 3.13. Keep to nine points at most, since a ninth spot would get a negative
 * size.
 */
export function tentacle(points: string, width: number, colour: Hex): string {
  const arm = tube(points, width, 2);
  const spots = pointsOf(points)
    .slice(0, -1)
    .map(([x, y], i) =>
      disc(x + width * 0.18, y - 6, width * (0.14 - i * 0.018), lighter(colour, 0.45)),
    );
  return blob(arm, colour) + spots.join("");
}

/**
 * Painted from back to front onto one shared painting, so the order of the calls is the order of
 * depth. Moving a step changes what covers what.
 */
export const bookPier: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 220, colour: "#e8ffb0" };
  sky(painting, [
    [0, "#0c1a2c"],
    [0.25, "#1c4a54"],
    [0.42, "#3f8a78"],
    [0.52, "#a8d88a"],
    [1, "#122a3c"],
  ]);
  glow(painting, { x: 683, y: 230, radius: 480, colour: "#c8ff8a", strength: 0.5 });
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#16303f",
    lit: "#c8f09a",
    amount: 0.7,
    sun: [683, 250],
    size: 1.4,
    stretch: 2.6,
    seed: 71,
  });
  beams(painting, {
    x: 683,
    y: 240,
    colour: "#e0ffa8",
    strength: 0.4,
    reach: 760,
    count: 44,
    seed: 3,
  });
  // A copy of the lamp is raised to y 60 for the book alone. The pages reach up to about y 82, so
  // the shared lamp at 220 would sit within their height instead of above them.
  layer(painting, greatBook(683, 420, 430), {
    lamp: { ...lamp, y: 60 },
    rim: 0.5,
    volume: 0.3,
    rough: 1,
    haze: { colour: "#8ac88a", even: 0.14, foot: 0.5, from: 240, to: 420 },
  });
  // Lies on the eye of the book: 683 + 0.28 * 430 is about 803, and 420 - 0.3 * 430 is 291. Move
  // it whenever the book changes place or size.
  glow(painting, { x: 803, y: 291, radius: 110, colour: "#d8ff5a", strength: 0.5 });
  // Loose pages drift through the air.
  const random = seededRandom(5);
  const pages = repeated(17, () => {
    // Four draws per page, taken in this order from one seeded stream. Adding, dropping or
    // swapping a draw changes the pages that follow.
    const [x, y, size, turn] = [
      random() * 1366,
      30 + random() * 250,
      12 + random() * 18,
      random() * 360,
    ];
    return `<g transform="translate(${x} ${y}) rotate(${turn})">${poly(
      [
        [-size, -size * 0.7],
        [size * 0.8, -size * 0.9],
        [size, size * 0.7],
        [-size * 0.7, size * 0.8],
      ],
      PAPER,
    )}${line(`M${-size * 0.5} ${-size * 0.3}L${size * 0.5} ${-size * 0.4}M${-size * 0.5} 0L${size * 0.5} -2`, "#7a6a70", 1.6)}</g>`;
  });
  layer(painting, pages, { lamp, rim: 0.3, volume: 0, rough: 2 });
  // The sea.
  painting.cover("#17495a", () => 1, { ...painting.whole, top: 396, bottom: 430 });
  // Glints are spread by remainders instead of random draws, so they need no seed. Glint 7 lands
  // at x 13, because 1379 wraps round at 1366, and y stays between 400 and 427, inside the band of
  // sea.
  for (let i = 0; i < 46; i++)
    glow(painting, {
      x: (i * 197) % 1366,
      y: 400 + ((i * 11) % 28),
      radius: 34,
      flat: 0.08,
      colour: "#c8ff9a",
      strength: 0.7,
    });
  fog(painting, { colour: "#b0e0a0", y: 402, above: 90, below: 26, amount: 0.55, seed: 8 });
  const arms =
    tentacle("330 436, 318 330, 372 250, 350 170, 392 128, 430 150", 46, "#3a6a72") +
    tentacle("440 436, 452 360, 424 300, 452 256, 484 264", 28, "#3f747a") +
    tentacle("1030 436, 1056 320, 1006 236, 1044 158, 1010 108, 968 130", 48, "#3a6a72") +
    tentacle("930 436, 916 372, 940 316, 914 280", 26, "#3f747a");
  layer(painting, arms, {
    lamp,
    rim: 0.9,
    rimWidth: 2.4,
    volume: 0.7,
    rough: 1,
    haze: { colour: "#7ac08a", foot: 0.4, from: 330, to: 430 },
  });
  const cliff = ridge({
    points: [
      [-20, 210],
      [60, 190],
      [130, 270],
      [200, 330],
      [290, 432],
    ],
    bottom: 446,
    colour: "#1f3a4c",
    seed: 8,
  });
  // The cliff follows the lighthouse in the string and so covers its foot: at x 96 the points of
  // the ridge put the slope near y 231, well above the base at 262. The right side gets a cliff
  // without a tower, as just the cliff is mirrored.
  layer(painting, lighthouse(96, 262) + cliff + mirrored(cliff), { lamp, rim: 0.8, volume: 0.6 });
  // Centre of the lamp room, 148 above the lighthouse's base of 262. The beams below start from
  // the same point, so all three move together.
  glow(painting, { x: 96, y: 114, radius: 150, colour: "#ffe08a", strength: 0.8 });
  beams(painting, {
    x: 96,
    y: 114,
    colour: "#ffe8a0",
    strength: 0.8,
    reach: 760,
    aim: 8,
    spread: 9,
    count: 5,
    seed: 7,
  });
  floor(painting, {
    material: planks(0.04, 7),
    size: 108,
    tones: ["#b8b488", "#6a6258", "#241f38"],
    other: "#6a5a54",
    otherShare: 0.45,
    joint: "#0c1826",
    light: "#e0ffb0",
    wet: 0.34,
    ragged: 0,
  });
  // Post positions mirror each other about x 683 and leave the middle open between 420 and 946.
  // The rope below repeats these numbers by hand, so a moved post needs a new rope.
  const posts = [40, 236, 420, 946, 1130, 1326]
    .map(
      (x) =>
        box(x - 11, 372, 22, 84, "#3a3a40") +
        box(x - 13, 366, 26, 9, "#7a8a78") +
        line(`M${x - 12} 398h24M${x - 12} 406h24`, "#a89a70", 4),
    )
    .join("");
  // Each span sags from 390 to 412, half way to its control point at 434.
  const rope = line(
    "M40 390Q138 434 236 390Q328 434 420 390M946 390Q1038 434 1130 390Q1228 434 1326 390",
    "#a89a70",
    4.5,
  );
  layer(
    painting,
    posts + rope + cluster(330, 452, 72, "#f04ad8", 4, 6) + cluster(1230, 454, 92, "#f04ad8", 6, 6),
    { lamp, rim: 0.7, volume: 0.3, rough: 0.8 },
  );
  specks(painting, "#e0ff9a", 60, 211, { size: 1.5, bottom: 620 });
  bloom(painting, { strength: 0.36 });
  finish(painting, { corner: "#04101e", contrast: 1.12 });
};

/**
 * Stands on base and rises 188 to the tip of the roof, tapering from 60 to 38 wide. The red bands
 * narrow by 3.6 a side at each step to follow that taper.
 */
export function lighthouse(x: number, base: number): string {
  return (
    poly(
      [
        [x - 30, base],
        [x - 19, base - 128],
        [x + 19, base - 128],
        [x + 30, base],
      ],
      "#d8d0c0",
    ) +
    repeated(3, (i) =>
      poly(
        [
          [x - 28 + i * 3.6, base - 18 - i * 40],
          [x + 28 - i * 3.6, base - 18 - i * 40],
          [x + 26 - i * 3.6, base - 38 - i * 40],
          [x - 26 + i * 3.6, base - 38 - i * 40],
        ],
        "#a83a4a",
      ),
    ) +
    box(x - 26, base - 134, 52, 7, "#2a3448") +
    box(x - 15, base - 162, 30, 28, "#fff4c0") +
    line(`M${x} ${base - 162}v28`, "#2a3448", 3) +
    poly(
      [
        [x - 21, base - 161],
        [x, base - 188],
        [x + 21, base - 161],
      ],
      "#a83a4a",
    )
  );
}
