// Old burial halls, lit by candles and by the moon through a broken roof.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { beams, bloom, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { archPath, column } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { slabs } from "../kit/materials";
import { cluster, rubble } from "../kit/rock";
import { box, disc, line, mirrored, moved, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontRocks } from "./foreground";

const BONE: Hex = "#c8b8a8";

/**
 * Drawn about 18 units wide around the origin and then scaled, so size is roughly the width in the
 * picture. The point x, y falls midway between the eyes, not at the jaw.
 */
function skull(x: number, y: number, size: number, colour: Hex): string {
  const hole = darker(colour, 0.62);
  return moved(
    path("M-9 4C-12 -12 12 -12 9 4L6 6V11H-6V6Z", colour) +
      disc(-4, 0, 2.6, hole) +
      disc(4, 0, 2.6, hole) +
      poly(
        [
          [-1.4, 6],
          [0, 3],
          [1.4, 6],
        ],
        hole,
      ) +
      line("M-2 8v3M2 8v3", hole, 0.8),
    x,
    y,
    size / 18,
  );
}

/** Shelves full of skulls and bones between two heights. */
function ossuary(
  x: number,
  base: number,
  width: number,
  height: number,
  colour: Hex,
  seed: number,
): string {
  const random = seededRandom(seed);
  // One shelf takes 44, so a height of 396 gives exactly 9 rows. With other heights, the rest
  // stays dark backing at the top.
  const rows = Math.floor(height / 44);
  return (
    box(x, base - height, width, height, darker(colour, 0.6)) +
    repeated(rows, (row) => {
      // Row 0 stands on base and later rows climb from there. In each row the draws for the bones
      // come before those for the skulls, and the shelf board is drawn last to cover the lower
      // edge of the bones.
      const y = base - row * 44;
      const bones = repeated(Math.floor(width / 9), (i) =>
        disc(x + 5 + i * 9, y - 10 + (i % 2) * 4, 4.6, mix(colour, darker(colour, 0.3), random())),
      );
      const skulls = repeated(Math.floor(width / 22), (i) =>
        skull(
          x + 12 + i * 22,
          y - 28 + random() * 3,
          21,
          mix(colour, darker(colour, 0.22), random()),
        ),
      );
      return bones + skulls + box(x - 3, y - 3, width + 6, 5, darker(colour, 0.4));
    })
  );
}

/**
 * Base is the surface the candle stands on, and height leaves out the flame, which rises another
 * 20.
 */
function candle(x: number, base: number, height: number): string {
  return (
    box(x - 4, base - height, 8, height, "#f0e0c0") +
    path(`M${x - 4} ${base - height}q-3 8 -1 14h3Z`, "#fff4dc") +
    path(
      `M${x - 4} ${base - height - 4}Q${x - 3} ${base - height - 12} ${x} ${base - height - 20}Q${x + 4} ${base - height - 11} ${x + 4} ${base - height - 4}Q${x} ${base - height + 1} ${x - 4} ${base - height - 4}Z`,
      "#ffd86a",
    )
  );
}

/**
 * Each step covers part of the one before: moonlit sky, far wall with its stair, near wall, bone
 * niches, floor and tombs. The fog has to come between the two walls, or it would not set them
 * apart.
 */
export const euCatacombs: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 90, colour: "#bfe0ff" };
  sky(painting, [
    [0, "#101c48"],
    [0.2, "#2a4a8c"],
    [0.4, "#5a8ac8"],
    [0.56, "#a8d0f0"],
    [1, "#141c40"],
  ]);
  stars(painting, 300, 60, 15);
  glow(painting, { x: 683, y: 120, radius: 300, colour: "#d0e8ff", strength: 0.8 });
  const far = "#4a6498";
  // Steps go down towards the viewer, each 18 wider and 13 lower than the last. They are 14 high,
  // so neighbours overlap by 1 and no gap shows. Dividing i by 10 lets the last of the 11 reach
  // the darker colour in full.
  const stair = repeated(
    11,
    (i) =>
      box(683 - 60 - i * 9, 300 + i * 13, 120 + i * 18, 14, mix("#9ab8e0", "#3f5488", i / 10)) +
      box(683 - 60 - i * 9, 300 + i * 13, 120 + i * 18, 3, "#e0f0ff", 0.8),
  );
  layer(
    painting,
    `<path fill-rule="evenodd" d="M-10 -10H1376V442H-10Z${archPath(683, 442, 360, 400, 0.6)}" fill="${far}"/>${stair}${poly(
      [
        [640, 300],
        [648, 250],
        [656, 300],
      ],
      far,
    )}${poly(
      [
        [712, 300],
        [720, 236],
        [728, 300],
      ],
      far,
    )}`,
    {
      lamp,
      rim: 0.9,
      volume: 0.3,
      rough: 1.2,
      haze: { colour: "#a8ccf0", even: 0.26, foot: 0.3, from: 240, to: 440 },
    },
  );
  fog(painting, { colour: "#b8d8f8", y: 436, above: 120, below: 10, amount: 0.5, seed: 3 });
  const wall = "#2c3668";
  // The even-odd rule turns arches inside the wall's rectangle into holes, so the far hall stays
  // visible through them. The side arches stand at 189 and 1177, mirror images about 683.
  const openings = archPath(683, 442, 560, 470, 0.6);
  layer(
    painting,
    `<path fill-rule="evenodd" d="M-10 -10H1376V442H-10Z${openings}${archPath(189, 442, 270, 380, 0.5)}${archPath(1177, 442, 270, 380, 0.5)}" fill="${wall}"/>`,
    { lamp, rim: 0.85, volume: 0.3, rough: 1.2 },
  );
  const id = "bones";
  // Shelves are square, so they are clipped to the shape of the niche. The clip is 4 wider and 4
  // higher than the hole in the wall, to leave no slit along the edge, and the thick frame drawn
  // next covers the seam.
  const clipped = `<defs><clipPath id="${id}"><path d="${archPath(189, 442, 274, 384, 0.5)}"/></clipPath></defs><g clip-path="url(#${id})">${ossuary(50, 440, 280, 396, mix(BONE, "#5a6a9c", 0.42), 5)}</g>`;
  const half =
    clipped +
    line(archPath(189, 442, 286, 392, 0.5), lighter(wall, 0.14), 20) +
    column(356, 440, 54, 300, lighter(wall, 0.08));
  // Just the left half is built, and its mirror image fills the right niche. The mixed blue and
  // the haze push these bones back behind the skulls on the floor, which keep the plain BONE
  // colour.
  layer(painting, half + mirrored(half), {
    lamp,
    rim: 0.4,
    volume: 0.3,
    rough: 0.7,
    haze: { colour: "#3a4a8c", even: 0.14 },
  });
  beams(painting, {
    x: 740,
    y: -140,
    colour: "#d0e8ff",
    strength: 0.6,
    reach: 760,
    aim: 94,
    spread: 24,
    count: 64,
    seed: 7,
  });
  floor(painting, {
    material: slabs(0.026),
    size: 200,
    tones: ["#8aa8d8", "#3f4c88", "#141a40"],
    other: "#5a5a98",
    joint: "#0c1030",
    light: "#d0e4ff",
    wet: 0.3,
  });
  glow(painting, { x: 683, y: 450, radius: 380, flat: 0.22, colour: "#d8ecff", strength: 0.55 });
  // Candles stand on the lid at 394, two towards each end. Their heights follow i % 3, giving 18,
  // 27, 36 and 18.
  const tomb = (x: number) =>
    box(x - 84, 404, 168, 56, "#4a5690") +
    box(x - 94, 394, 188, 14, "#6a7ab8") +
    box(x - 94, 394, 188, 4, "#b8d0f8") +
    repeated(4, (i) => path(archPath(x - 60 + i * 40, 454, 26, 40, 0.6), "#2a3468")) +
    [-70, -52, 44, 66].map((dx, i) => candle(x + dx, 394, 18 + (i % 3) * 9)).join("");
  layer(
    painting,
    tomb(200) +
      tomb(1166) +
      rubble(440, 14, 16, "#3a4478", 91, 420) +
      cluster(430, 446, 66, "#f04ad8", 3, 6) +
      skull(500, 448, 24, BONE) +
      skull(524, 452, 20, BONE) +
      skull(900, 450, 24, BONE),
    { lamp, rim: 0.6, volume: 0.3, rough: 0.7 },
  );
  // Each x lies near the middle of a pair of candles, for example 140 for those at 130 and 148.
  // The values are set by hand and must follow the tombs. The second, flat glow lays the light on
  // the floor in front.
  for (const x of [140, 250, 1106, 1226]) {
    glow(painting, { x, y: 364, radius: 150, colour: "#ffb04a", strength: 0.6 });
    glow(painting, { x, y: 474, radius: 180, flat: 0.2, colour: "#ffb04a", strength: 0.35 });
  }
  // Comes after the candle glows, so the dark rocks in front are not lit by them.
  frontRocks(painting, "#0c1030", "#8ab0f0", 5, "low");
  specks(painting, "#e0f0ff", 70, 81, { size: 1.2, bottom: 600, strength: 0.7 });
  bloom(painting, { strength: 0.42 });
  finish(painting, { corner: "#060a24", contrast: 1.12 });
};
