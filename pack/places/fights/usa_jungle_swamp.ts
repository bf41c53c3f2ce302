// The swamp at dusk: a fallen flying boat, mushrooms that glow, too many eyes.
import { type Hex, mix } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { soil } from "../kit/materials";
import { bush, frond, giantTree, grass, mushroom, vine } from "../kit/plants";
import { cluster, rubble } from "../kit/rock";
import { disc, line, mirrored, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontLeaves } from "./foreground";

/**
 * Paints a dusk scene from back to front onto the given painting: sky, stars and sun, far trees,
 * the wreck, near trees and canopy, then eyes, beams, floor and foreground. The wreck helper
 * returns a string of shapes that a layer call puts down. This table of x, y, size and cap colour
 * is read twice, once to draw the mushrooms and once to light them, so a changed row moves plant
 * and light together. Lights are added to pixels already painted, so they have to follow whatever
 * they are meant to shine on.
 */
const SHROOMS = [
  [92, 452, 74, "#3ad0c8"],
  [150, 446, 46, "#3ad0c8"],
  [378, 438, 34, "#8a7aff"],
  [1010, 440, 40, "#3ad0c8"],
  [1214, 452, 82, "#8a7aff"],
  [1284, 458, 54, "#3ad0c8"],
] as const;

/** The wreck lies on its belly; one wing is gone, the other points to the sky. */
function wreck(colour: Hex): string {
  // The wreck is drawn directly in picture coordinates, so moving it means shifting the numbers
  // here and also the two vines that the scene hangs over it.
  const shade = mix(colour, "#1c2444", 0.34);
  // The row drops 3 for each 34 to the right, from (584, 350) to (788, 368), following the tilt of
  // the hull. Windows 2 and 5 are still lit.
  const windows = repeated(7, (i) =>
    disc(584 + i * 34, 350 + i * 3, 8, i === 2 || i === 5 ? "#ffd88a" : "#1c2c44"),
  );
  // Drawn pointing up from the hub at (470, 386) and turned around that same point. The three
  // turns used below, -38, 82 and 202, lie 120 degrees apart.
  const blade = (turn: number) =>
    `<path transform="rotate(${turn} 470 386)" d="M465 386Q460 340 470 322Q480 340 475 386Z" fill="#2a3454"/>`;
  // Order matters here: tail and wing come first so that the hull covers their roots, windows and
  // stripe lie on the hull, and the hub disc comes after the blades to hide where they meet.
  return (
    poly(
      [
        [872, 352],
        [906, 216],
        [944, 212],
        [950, 372],
      ],
      colour,
    ) +
    poly(
      [
        [906, 216],
        [944, 212],
        [946, 254],
        [896, 256],
      ],
      "#d8703a",
    ) +
    poly(
      [
        [884, 350],
        [968, 322],
        [1000, 330],
        [930, 372],
      ],
      shade,
    ) +
    poly(
      [
        [664, 334],
        [716, 196],
        [736, 206],
        [748, 186],
        [770, 200],
        [742, 336],
      ],
      shade,
    ) +
    poly(
      [
        [692, 262],
        [722, 252],
        [716, 306],
        [684, 312],
      ],
      "#2a3454",
    ) +
    path(
      "M470 386C472 340 520 326 570 322L820 334Q900 342 956 366L950 384Q860 436 780 440H520Q468 432 470 386Z",
      colour,
    ) +
    path(
      "M470 386C474 420 520 430 570 432L800 432Q880 420 950 384Q860 436 780 442H520Q468 434 470 386Z",
      shade,
    ) +
    path("M520 340Q540 314 580 314L622 324L616 342Q566 336 520 340Z", "#9ad8d8") +
    line("M558 316L554 340M590 315L588 341", colour, 4) +
    windows +
    path("M486 374L900 392L880 402L484 384Z", "#d8703a") +
    blade(-38) +
    blade(82) +
    blade(202) +
    disc(468, 386, 11, "#39456c") +
    line("M700 440L716 404L704 380M820 428L812 396L836 372", "#1c2444", 3, 0.7)
  );
}

export const usaJungleSwamp: Place = (painting) => {
  // The lamp sits 30 above the middle of the sun disc. Disc, glow, clouds and beams repeat the
  // sun's position in their own numbers, so move them all together.
  const lamp: Lamp = { x: 560, y: 260, colour: "#ffb87a" };
  sky(painting, [
    [0, "#1c1c50"],
    [0.22, "#4a2f78"],
    [0.4, "#c8587a"],
    [0.52, "#ffa86a"],
    [0.58, "#ffd890"],
    [1, "#1c3040"],
  ]);
  // The stars fade towards row 220 and come before the clouds, so that clouds can hide them.
  stars(painting, 220, 80, 19);
  // The disc comes before glow and clouds: the glow brightens it and the clouds drift across it.
  layer(painting, disc(560, 290, 76, "#ffe6a8"), { rough: 0, texture: 0.05 });
  glow(painting, { x: 560, y: 290, radius: 380, colour: "#ffb870", strength: 0.7 });
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#5a3078",
    lit: "#ffc08a",
    amount: 0.5,
    sun: [560, 290],
    size: 1.1,
    stretch: 4.4,
    seed: 11,
    opacity: 0.85,
  });
  const hazeOf = (even: number) => ({ colour: "#e88a7a", even, foot: 0.4, from: 260, to: 440 });
  // The trunks are shifted by 0, 22 or 44 in turn while their crowns keep an even step of 96,
  // which breaks up the regular row.
  const farTrees = repeated(
    15,
    (i) =>
      giantTree(i * 96 + (i % 3) * 22, 440, 16 + (i % 4) * 6, "#6a4a78", i + 3) +
      bush(i * 96, 120 + (i % 4) * 26, 130, 90, "#5a4478", i + 20, 22),
  );
  layer(painting, farTrees, { lamp, rim: 0.5, volume: 0, haze: hazeOf(0.34) });
  // Covers rows 280 to 442, over the far trees but under the wreck, so that the wreck stands out
  // against the mist.
  fog(painting, { colour: "#ffb08a", y: 430, above: 150, below: 12, amount: 0.6, seed: 5 });
  layer(
    painting,
    wreck("#7a86a0") +
      vine(716, 204, 906, 224, 50, "#3a7a5c", 5, 14) +
      vine(600, 326, 850, 340, 26, "#3a7a5c", 6, 13),
    { lamp, rim: 0.8, volume: 0.5, rough: 1, haze: hazeOf(0.1) },
  );
  const bark = "#2c2848";
  // The thinner trees take 40 percent of the far trees' colour, which makes them seem to stand
  // further back than the thick ones.
  const left =
    giantTree(150, 446, 112, bark, 14) + giantTree(330, 440, 44, mix(bark, "#6a4a78", 0.4), 16);
  const right = mirrored(
    giantTree(120, 446, 126, bark, 18) + giantTree(296, 440, 50, mix(bark, "#6a4a78", 0.4), 19),
  );
  layer(painting, left + right, { lamp, rim: 0.95, rimWidth: 3, volume: 0.7 });
  // The leaves are shallowest in the middle, with a size figure of 80, and deepest at both ends,
  // with 80 + 6 * 30 = 260. That leaves the sun and the wreck in view.
  const canopy =
    repeated(13, (i) =>
      bush(i * 116 - 10, 0, 210, 80 + Math.abs(i - 6) * 30, "#24385c", i + 80, 34),
    ) +
    vine(120, 40, 420, 30, 110, "#2f6a6a", 7) +
    vine(880, 20, 1260, 40, 120, "#2f6a6a", 8) +
    vine(470, 20, 476, 180, 0, "#2f6a6a", 9) +
    vine(1010, 20, 1002, 240, 0, "#2f6a6a", 10);
  layer(painting, canopy, { lamp, rim: 0.45, volume: 0.4 });
  // Eyes in the dark between the trees.
  for (const [x, y] of [
    [232, 330],
    [262, 372],
    [1130, 318],
    [1092, 366],
  ] as const) {
    // The point in the table is the middle between two eyes that stand 14 apart. The pupils come
    // second in the string to lie on the yellow, and the whole pair must follow trees and canopy
    // or it would be hidden.
    layer(
      painting,
      disc(x - 7, y, 4, "#ffe86a", 5.4) +
        disc(x + 7, y, 4, "#ffe86a", 5.4) +
        disc(x - 7, y, 1.3, "#1c1c30", 4.6) +
        disc(x + 7, y, 1.3, "#1c1c30", 4.6),
      { rough: 0, texture: 0 },
    );
    // One glow of radius 30 around the middle serves both eyes.
    glow(painting, { x, y, radius: 30, colour: "#ffe86a", strength: 0.35 });
  }
  // Without aim and spread the beams use the full circle, strongest straight down and fading to
  // nothing straight up. Within 130 of the source they are weaker, which leaves the sun disc
  // itself nearly untouched.
  beams(painting, {
    x: 560,
    y: 270,
    colour: "#ffc890",
    strength: 0.3,
    reach: 760,
    count: 40,
    seed: 3,
  });
  floor(painting, {
    material: soil(0.6, 0.7),
    size: 260,
    tones: ["#c88a7a", "#4a5470", "#14213c"],
    other: "#3a6a5c",
    otherShare: 0.5,
    joint: "#10182c",
    light: "#ffc08a",
    relief: 0.7,
    wet: 0.56,
    ragged: 5,
  });
  // The mushrooms come out of map as an array, so join with an empty separator is needed; adding
  // the array to the string directly would put commas between the shapes.
  layer(
    painting,
    grass(-10, 470, 442, 40, "#3a5a5c", 5, 8) +
      grass(930, 1380, 442, 40, "#3a5a5c", 6, 8) +
      rubble(444, 14, 18, "#3a4460", 13, 360) +
      SHROOMS.map(([x, y, size, cap]) => mushroom(x, y, size, cap, "#c8d8e0")).join("") +
      cluster(248, 450, 66, "#f04ad8", 4, 6) +
      frond(1130, 446, 90, -1, 0.8, "#2f6a5c") +
      frond(1136, 446, 90, 1, 0.8, "#2a5f58"),
    { lamp, rim: 0.4, volume: 0.2, rough: 1 },
  );
  for (const [x, y, size, colour] of SHROOMS) {
    // Light around the cap. The first mushroom, size 74 at row 452, gets its centre at row 392.8
    // and a radius of 140.6.
    glow(painting, { x, y: y - size * 0.8, radius: size * 1.9, colour, strength: 0.55 });
    // The pool on the ground below: for the same mushroom it is centred on row 462, 148 to either
    // side but only about 33 up and down.
    glow(painting, { x, y: y + 10, radius: size * 2, flat: 0.22, colour, strength: 0.5 });
  }
  // Comes after the mushroom lights so that the nearest leaves stay dark against them.
  frontLeaves(painting, 180, ["#12284a", "#0c1c34"], "#ff9a7a");
  specks(painting, "#d8ff8a", 70, 121, { size: 1.7, bottom: 600 });
  bloom(painting, { strength: 0.42 });
  finish(painting, { corner: "#080e28", contrast: 1.1 });
};
