// A mountain village that fell into Hell and turned to glass, with its smoke and its washing.
import { darker, type Hex, lighter } from "../../art/colour";
import { beams, bloom, clouds, finish, fog, glow, sky, specks } from "../kit/atmosphere";
import { house, tower } from "../kit/buildings";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { lavaFall, stalactites } from "../kit/relics";
import { cluster, crystal, rubble } from "../kit/rock";
import { box, disc, line, moved, path, repeated } from "../kit/shapes";
import type { Place } from "../place";
import { demonCity } from "./demon_city";
import { frontRocks } from "./foreground";

/**
 * The cottages pick their colour by index, so the order matters: swapping two entries repaints the
 * houses.
 */
const GLASS: readonly Hex[] = ["#9a58c8", "#6a6cd0", "#c050b0"];

/**
 * The village has two depths. The church and four small cottages get haze and are followed by fog;
 * the large cottages come after the fog and get no haze, so they stand out in front.
 */
export const hellVillage: Place = (painting) => {
  const lamp: Lamp = { x: 683, y: 300, colour: "#ffc8a0" };
  sky(painting, [
    [0, "#1c0a2c"],
    [0.2, "#561840"],
    [0.4, "#c8403c"],
    [0.54, "#ffa850"],
    [1, "#5a1a2c"],
  ]);
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#3a0e30",
    lit: "#ff9a5a",
    amount: 0.58,
    sun: [683, 400],
    size: 1.2,
    stretch: 2.6,
    seed: 35,
  });
  layer(painting, demonCity(430, "#8c3038", 13), {
    lamp,
    rim: 0.4,
    volume: 0,
    haze: { colour: "#ff9050", even: 0.4, foot: 0.5, from: 250, to: 430 },
  });
  layer(painting, lavaFall(420, 20, 428, 26) + lavaFall(990, 20, 428, 34), {
    rough: 7,
    volume: 0,
    texture: 0.1,
  });
  // The hanging rock is painted after the lava so that it covers the tops of the falls. Its
  // function gives 110 in the middle and 190 at t = 0 or 1.
  layer(
    painting,
    stalactites("#42142e", 16, (t) => 110 + Math.abs(t - 0.5) * 160),
    { lamp, rim: 0.8, volume: 0.6 },
  );
  const church = tower({
    x: 683,
    base: 430,
    width: 62,
    height: 200,
    colour: "#8a5cd0",
    roofColour: "#e060d8",
    window: "#d8f8ff",
  });
  // A cottage is placed by its left edge but the church by its centre. The second cottage ends at
  // 548 + 92 = 640 and the third starts at 728, which leaves the church a gap around 683.
  layer(
    painting,
    church +
      cottage(440, 96, 84, 0) +
      cottage(548, 92, 104, 1) +
      cottage(728, 96, 96, 2) +
      cottage(836, 90, 78, 1),
    {
      lamp,
      rim: 0.7,
      volume: 0.2,
      rough: 0.6,
      haze: { colour: "#ff9a80", even: 0.1, foot: 0.35, from: 340, to: 430 },
    },
  );
  fog(painting, { colour: "#ffa880", y: 426, above: 60, below: 12, amount: 0.4, seed: 5 });
  // The washing comes first in the string: its rope starts at 310, while the cottage at 170
  // reaches 170 + 144 = 314, so the wall covers the end of the rope. The outermost cottages run
  // past the edges of the picture on purpose of the frame, from -30 on the left to 1412 on the
  // right.
  layer(
    painting,
    washing(310, 290) +
      cottage(-30, 200, 210, 1) +
      cottage(170, 144, 160, 0) +
      cottage(1040, 150, 150, 1) +
      cottage(1196, 200, 216, 2),
    { lamp, rim: 0.8, volume: 0.4, rough: 0.6 },
  );
  floor(painting, {
    material: bricks(1.2, 0.06, 0.24),
    size: 130,
    tones: ["#b8606c", "#522c58", "#1f1030"],
    other: "#7a4a98",
    joint: "#1a0c26",
    light: "#ffb088",
    wet: 0.4,
  });
  layer(
    painting,
    rubble(440, 24, 20, "#4a2048", 37) +
      cluster(150, 452, 110, "#f04ad8", 3) +
      cluster(1010, 446, 90, "#f04ad8", 5) +
      cluster(1260, 454, 96, "#8a5cff", 8),
    { lamp, rim: 0.6, volume: 0.3 },
  );
  beams(painting, { x: 683, y: 200, colour: "#ffb0f0", strength: 0.16, reach: 560, seed: 7 });
  glow(painting, { x: 683, y: 450, radius: 520, flat: 0.14, colour: "#ff7ad0", strength: 0.3 });
  frontRocks(painting, "#14061e", "#ff8a5a", 9, "low");
  specks(painting, "#ffd8fa", 90, 96, { size: 1.4, bottom: 560 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { contrast: 1.1 });
};

/**
 * Everything is measured from the width and the eaves, so a cottage keeps its proportions at any
 * size; the ground line is fixed at 434. The kind must be 0, 1 or 2, since the exclamation mark
 * below silences the type checker and checks nothing at run time.
 */
function cottage(x: number, width: number, height: number, kind: number): string {
  const colour = GLASS[kind]!;
  const eaves = 434 - height;
  // For x = 170, width 144 and height 160 the eaves are at 274, the chimney is centred near 279.4
  // and the smoke starts near 213.5.
  const [flue, smoke] = [x + width * 0.76, eaves - width * 0.42];
  // Puffs rise, sway and grow with i. At width 144 the first has a radius of 7.2 right over the
  // chimney, as sin(0) is 0, and the fourth a radius of about 14.1, some 56 higher.
  const puff = (i: number) => {
    const [px, py, r] = [
      flue + Math.sin(i * 1.3) * width * 0.06,
      smoke - width * i * 0.13,
      width * (0.05 + i * 0.016),
    ];
    // Four strokes make a diamond, 2r wide and 2.4r high, so even the smoke looks cut from glass.
    return path(
      `M${px - r} ${py}l${r} ${-r * 1.2}l${r} ${r * 1.2}l${-r} ${r * 1.2}Z`,
      i % 2 ? "#f8c8ff" : "#c8b0ff",
      0.85,
    );
  };
  // Smoke and chimney come before the house, so the roof covers the foot of the chimney. The
  // facets, the round window and the crystals come after it and lie on its surface. The seed
  // follows from x, so moving a cottage also changes its details; the 40 keeps it positive for the
  // one at -30.
  return (
    repeated(4, puff) +
    box(flue - width * 0.05, smoke + 4, width * 0.1, width * 0.34, darker(colour, 0.2)) +
    house({
      x,
      base: 434,
      width,
      height,
      colour,
      storeys: 2,
      bays: width > 120 ? 3 : 2,
      window: "#c8f4ff",
      roof: "gable",
      roofColour: darker(colour, 0.25),
      seed: x + 40,
    }) +
    path(
      `M${x + width / 2} ${smoke}L${x + width + 8} ${eaves + 2}H${x + width * 0.62}Z`,
      lighter(colour, 0.3),
      0.7,
    ) +
    path(
      `M${x} ${eaves + height * 0.7}L${x + width * 0.6} ${eaves}h${width * 0.2}L${x} ${eaves + height * 0.95}Z`,
      "#ffffff",
      0.18,
    ) +
    disc(x + width / 2, eaves - width * 0.14, width * 0.06, "#c8f4ff") +
    crystal(x + width * 0.2, eaves - width * 0.1, width * 0.36, -28, "#f04ad8") +
    crystal(x + width * 0.28, eaves - width * 0.14, width * 0.24, -6, "#ff8ae8")
  );
}

function washing(x: number, y: number): string {
  // The collar is at 0, 0, so a shirt is hung by giving moved() a point on the rope.
  const shirt = (colour: Hex) =>
    path("M-9 0L-22 9L-16 18L-11 14V40H11V14L16 18L22 9L9 0Q0 7 -9 0Z", colour);
  // The rope is a curve that sags to 14.5 below y at its middle, then drops as a post to the
  // ground at 436. The shirts follow it by hand: at 30, 76 and 118 along, the rope lies about 9,
  // 14.7 and 11.1 below y, and they hang at 8, 14 and 11. A new curve needs new offsets.
  return (
    line(`M${x} ${y}q70 26 140 6V436`, "#3a1c48", 3) +
    moved(shirt("#c8e8ff"), x + 30, y + 8) +
    moved(shirt("#ffb8f4"), x + 76, y + 14) +
    moved(shirt("#b8a8ff"), x + 118, y + 11, 0.7)
  );
}
