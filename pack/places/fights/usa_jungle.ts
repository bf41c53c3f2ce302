// A clearing in the jungle where a waterfall hides an old stone face.
import { darker, type Hex, lighter, mix } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { soil } from "../kit/materials";
import { bush, frond, giantTree, grass, vine } from "../kit/plants";
import { cluster, ridge, rubble } from "../kit/rock";
import { box, line, mirrored, moved, path, poly, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { frontLeaves } from "./foreground";

/**
 * Paints the scene from back to front onto the one painting it is given: sky, hazed ridges and
 * cliff, the idol, the trees, the canopy, the floor, and last the passes for leaves, specks, shine
 * and mood. The helpers above the scene touch no pixels; they return strings of shapes, which are
 * joined with + and put down by a layer call. Later calls paint over or light up what is already
 * there, so the order of calls is the depth of the scene. The lamp is shared by most layers, and
 * the haze gets weaker from the far ridge to the idol.
 */
const GREEN: Hex = "#2f8f4a";

/** An idol's head of stone, half taken back by the forest. */
function idol(colour: Hex): string {
  // The head is drawn around x 0 with its foot at y 0 and negative y going up, so the caller has
  // to move it into place. Later shapes cover earlier ones: the dark sockets must come before the
  // yellow eyes, and the dark mouth before the row of teeth.
  const dark = darker(colour, 0.4);
  const lit = lighter(colour, 0.16);
  return (
    poly(
      [
        [-92, 0],
        [-100, -110],
        [-84, -196],
        [84, -196],
        [100, -110],
        [92, 0],
      ],
      colour,
    ) +
    poly(
      [
        [-98, -196],
        [-84, -232],
        [84, -232],
        [98, -196],
      ],
      lit,
    ) +
    repeated(5, (i) => box(-74 + i * 31, -228, 20, 26, i % 2 ? "#3fb8a0" : "#d8a040")) +
    poly(
      [
        [-78, -152],
        [-20, -160],
        [-18, -118],
        [-72, -112],
      ],
      dark,
    ) +
    poly(
      [
        [78, -152],
        [20, -160],
        [18, -118],
        [72, -112],
      ],
      dark,
    ) +
    box(-56, -142, 24, 14, "#ffe08a") +
    box(32, -142, 24, 14, "#ffe08a") +
    poly(
      [
        [-16, -160],
        [16, -160],
        [28, -76],
        [-28, -76],
      ],
      lit,
    ) +
    poly(
      [
        [4, -160],
        [16, -160],
        [28, -76],
        [6, -76],
      ],
      darker(colour, 0.18),
    ) +
    poly(
      [
        [-66, -56],
        [66, -56],
        [56, -18],
        [-56, -18],
      ],
      dark,
    ) +
    repeated(6, (i) => box(-56 + i * 19, -54, 15, 16, lit)) +
    poly(
      [
        [-116, -130],
        [-98, -140],
        [-96, -70],
        [-118, -60],
      ],
      lit,
    ) +
    poly(
      [
        [116, -130],
        [98, -140],
        [96, -70],
        [118, -60],
      ],
      darker(colour, 0.2),
    )
  );
}

/**
 * The sheet of water is 0.8 of the width at the top and the full width at the bottom, with streaks
 * drawn over it. Coordinates are those of the picture, unlike those of the idol.
 */
function waterfall(x: number, top: number, bottom: number, width: number): string {
  return (
    path(
      `M${x - width * 0.4} ${top}L${x - width * 0.5} ${bottom}H${x + width * 0.5}L${x + width * 0.4} ${top}Q${x} ${top - 10} ${x - width * 0.4} ${top}Z`,
      "#a8e8f0",
    ) +
    repeated(13, (i) => {
      // Dividing by 12 puts the 13 streaks from edge to edge. For a width of 150 they start 60
      // either side of x and, spread by 1.22, end 73.2 either side, just inside the sheet's foot
      // at 75. The remainders stagger their starts by up to 54 and their ends by up to 80.
      const lx = x - width * 0.4 + (i / 12) * width * 0.8;
      return line(
        `M${lx} ${top + (i % 4) * 18}L${x + (lx - x) * 1.22} ${bottom - (i % 3) * 40}`,
        i % 3 ? "#ffffff" : "#5ab8d0",
        2 + (i % 4),
        0.75,
      );
    })
  );
}

export const usaJungle: Place = (painting) => {
  // The clouds take the same point as their sun, written out a second time below; change both
  // together or clouds and layers are lit from different sides.
  const lamp: Lamp = { x: 760, y: 60, colour: "#fff6b0" };
  sky(painting, [
    [0, "#4fb8a0"],
    [0.25, "#a8e8a8"],
    [0.45, "#f4ffc0"],
    [0.56, "#c8f0a0"],
    [1, "#2a5a3c"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 330,
    dark: "#7ad0a8",
    lit: "#fffff0",
    amount: 0.5,
    sun: [760, 60],
    size: 1.2,
    stretch: 2,
    seed: 4,
    opacity: 0.7,
  });
  // Layers differ in the even share alone: 0.42 for the ridge, then 0.34, 0.14 and 0.06 for the
  // idol. Keep it falling towards the viewer, since that is what makes the far layers look far.
  const hazeOf = (even: number) => ({ colour: "#d8f8b0", even, foot: 0.3, from: 240, to: 440 });
  layer(
    painting,
    ridge({
      points: [
        [-20, 250],
        [180, 180],
        [400, 130],
        [560, 190],
        [720, 110],
        [900, 160],
        [1100, 100],
        [1390, 220],
      ],
      bottom: 442,
      colour: "#5aa878",
      seed: 3,
    }),
    { lamp, rim: 0.5, volume: 0.5, haze: hazeOf(0.42) },
  );
  layer(
    painting,
    repeated(16, (i) =>
      bush(i * 92 - 10, 350 + (i % 3) * 14, 170, 150, "#4fa868", i + 3, 22, "up"),
    ),
    { lamp, rim: 0.2, volume: 0.3, haze: hazeOf(0.34) },
  );
  // Cliff and wide waterfall go into one layer, so they share the same rim, volume and haze. The
  // water comes second in the string and so runs over the rock.
  layer(
    painting,
    ridge({
      points: [
        [390, 442],
        [430, 200],
        [520, 126],
        [640, 110],
        [760, 120],
        [880, 140],
        [960, 230],
        [1000, 442],
      ],
      bottom: 442,
      colour: "#4a7a6a",
      seed: 9,
    }) + waterfall(700, 122, 440, 150),
    { lamp, rim: 0.5, volume: 0.6, haze: hazeOf(0.14) },
  );
  // Stands in front of the wide waterfall, which is centred on the same x of 700 and shows mainly
  // above the head.
  layer(painting, moved(idol("#6a9a80"), 700, 442, 0.98), {
    lamp,
    rim: 0.7,
    volume: 0.5,
    rough: 2,
    haze: hazeOf(0.06),
  });
  // These two narrow falls come after the idol so that they run over its sides: the left one
  // covers x 582 to 626 at its foot, the right one 781 to 831.
  layer(painting, waterfall(604, 128, 440, 44) + waterfall(806, 132, 440, 50), {
    volume: 0,
    rough: 3,
    opacity: 0.85,
  });
  // Veils rows 342 to 444 of what is painted so far. The layers below come later and stay clear of
  // it, which separates them from the cliff.
  fog(painting, { colour: "#f4ffe8", y: 432, above: 90, below: 12, amount: 0.7, seed: 3 });
  layer(
    painting,
    repeated(5, (i) =>
      bush(420 + i * 18 - (i % 2) * 40, 150 - i * 4, 90, 50, "#3f9a58", i + 40, 18),
    ) +
      vine(520, 130, 640, 200, 60, GREEN, 4) +
      vine(760, 200, 900, 140, 60, GREEN, 5) +
      bush(440, 420, 150, 60, GREEN, 61, 22, "up") +
      bush(960, 420, 150, 60, GREEN, 62, 22, "up"),
    { lamp, rim: 0.3, volume: 0.3 },
  );
  const bark = "#4a4a3c";
  const tree =
    giantTree(130, 444, 130, bark, 4) + giantTree(330, 440, 60, mix(bark, "#5a8a6a", 0.4), 6);
  // The right side is mirrored but has its own positions, sizes and last numbers, so the two sides
  // frame the clearing without being exact copies.
  layer(
    painting,
    tree +
      mirrored(
        giantTree(110, 444, 150, bark, 8) + giantTree(306, 440, 52, mix(bark, "#5a8a6a", 0.4), 9),
      ),
    {
      lamp,
      rim: 0.9,
      rimWidth: 3,
      volume: 0.7,
      haze: { colour: "#9ad890", even: 0.08, foot: 0.2, from: 280, to: 440 },
    },
  );
  // The source lies 200 above the picture, beyond the 130 over which beams fade in, so they enter
  // at the top without a dark gap. An aim of 100 leans the fan to the left, and a spread of 46
  // limits it to 54 to 146 degrees. The canopy is painted afterwards and hides the upper ends.
  beams(painting, {
    x: 860,
    y: -200,
    colour: "#fffbc0",
    strength: 0.62,
    reach: 900,
    aim: 100,
    spread: 46,
    count: 44,
    seed: 4,
  });
  // The distance from the middle bush, number 6, shapes the arch: the size figure is 110 there and
  // 110 + 6 * 22 = 242 at both ends, so the leaves hang lowest at the sides.
  const canopy =
    repeated(13, (i) =>
      bush(
        i * 116 - 10,
        10 + Math.abs(i - 6) * -3,
        210,
        110 + Math.abs(i - 6) * 22,
        "#1f6a3c",
        i + 80,
        34,
      ),
    ) +
    vine(80, 40, 420, 60, 90, GREEN, 7) +
    vine(900, 40, 1290, 30, 110, GREEN, 8) +
    vine(250, 20, 262, 250, 0, GREEN, 9) +
    vine(1100, 20, 1092, 280, 0, GREEN, 10);
  layer(painting, canopy, { lamp, rim: 0.35, volume: 0.4 });
  floor(painting, {
    material: soil(0.7, 0.6),
    size: 260,
    tones: ["#b8d878", "#5f8a4a", "#1c3c34"],
    other: "#8a7a48",
    otherShare: 0.5,
    joint: "#1c3020",
    light: "#f8ffb0",
    relief: 0.7,
    ragged: 6,
  });
  // A pool of light on the ground: flat turns the radius of 460 into a half height of about 120,
  // so it spans rows 360 to 600. It has to follow the floor, which would otherwise paint over it.
  glow(painting, { x: 720, y: 480, radius: 460, flat: 0.26, colour: "#f8ffb0", strength: 0.4 });
  const foot =
    grass(-10, 560, 440, 26, "#4f9a48", 5) +
    grass(840, 1380, 440, 26, "#4f9a48", 6) +
    rubble(440, 22, 20, "#6a7a68", 12, 400) +
    cluster(430, 448, 62, "#f04ad8", 4, 6) +
    frond(64, 446, 130, 1, 0.7, "#3f9a48") +
    frond(56, 446, 120, -1, 0.8, "#2f8a44") +
    frond(1296, 446, 130, -1, 0.7, "#3f9a48") +
    frond(1304, 446, 120, 1, 0.8, "#2f8a44") +
    bush(230, 434, 100, 34, "#3a9048", 91, 20, "up") +
    bush(1130, 434, 100, 34, "#3a9048", 92, 20, "up");
  layer(painting, foot, { lamp, rim: 0.35, volume: 0.2, rough: 1 });
  frontLeaves(painting, 190, ["#14483a", "#0f3a2c"], "#a8e080");
  specks(painting, "#fffbc0", 90, 111, { size: 1.5, bottom: 620 });
  // The threshold is above the default of 170, which keeps more of the pale sky and haze from
  // shining.
  bloom(painting, { strength: 0.34, from: 195 });
  finish(painting, { corner: "#06281e", contrast: 1.1 });
};
