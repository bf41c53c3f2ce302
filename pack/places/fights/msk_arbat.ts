// An old shopping street on a winter evening.
import { beams, bloom, clouds, finish, fog, glow, sky, specks, stars } from "../kit/atmosphere";
import { house, lantern } from "../kit/buildings";
import { domes, lightString, skyline, steppedTower } from "../kit/city";
import { floor } from "../kit/floor";
import { type Lamp, layer } from "../kit/layer";
import { bricks } from "../kit/materials";
import { cluster } from "../kit/rock";
import { box, disc } from "../kit/shapes";
import type { Place } from "../place";

const GLASS = "#ffcf6e";
const BULBS = ["#ffe08a", "#ff7a8a", "#7ae0ff", "#a8ff8a"];

/**
 * Houses run from the edge of the picture inwards and get lower, which gives the street its depth.
 * Neighbours overlap slightly, the first ending at 154 and the second starting at 150, so no sky
 * shows between them. The const assertion keeps the roof names as exact literals instead of plain
 * strings.
 */
const LEFT = [
  {
    x: -60,
    width: 214,
    height: 372,
    colour: "#a8505a",
    storeys: 4,
    bays: 4,
    roof: "mansard",
    shop: "#c83a4a",
  },
  {
    x: 150,
    width: 150,
    height: 290,
    colour: "#c08a54",
    storeys: 4,
    bays: 3,
    roof: "flat",
    shop: "#2f8a8a",
  },
  { x: 298, width: 112, height: 232, colour: "#6a7fa8", storeys: 4, bays: 3, roof: "mansard" },
] as const;

/**
 * The right side follows the same scheme, ending at x = 956. The left one ends at 410, and the gap
 * between them is the view to the tower and the domes.
 */
const RIGHT = [
  {
    x: 1216,
    width: 214,
    height: 356,
    colour: "#5f7a9c",
    storeys: 4,
    bays: 4,
    roof: "mansard",
    shop: "#d8862a",
  },
  {
    x: 1066,
    width: 152,
    height: 306,
    colour: "#a86a7a",
    storeys: 4,
    bays: 3,
    roof: "flat",
    shop: "#7a4ab0",
  },
  { x: 956, width: 112, height: 226, colour: "#b8935a", storeys: 4, bays: 3, roof: "mansard" },
] as const;

/**
 * Skyline, tower, domes and fog are painted first, the street over them, then the light strings,
 * floor, lanterns and snow. A building added to the distance has to come before the street.
 */
export const mskArbat: Place = (painting) => {
  const lamp: Lamp = { x: 690, y: 330, colour: "#ffc9a0" };
  sky(painting, [
    [0, "#1c1c5a"],
    [0.22, "#4a3a8c"],
    [0.4, "#a85a9c"],
    [0.52, "#f09a8a"],
    [0.58, "#ffd0a0"],
    [1, "#4a3a7a"],
  ]);
  stars(painting, 240, 90, 5);
  clouds(painting, {
    top: 0,
    bottom: 420,
    dark: "#5a3f8c",
    lit: "#ffb8a0",
    amount: 0.5,
    sun: [690, 400],
    size: 1.1,
    stretch: 4,
    seed: 3,
    opacity: 0.8,
  });
  // Distance is made with haze: its even part drops from 0.34 for the skyline to 0.2 for the tower
  // and 0.14 for the domes.
  layer(painting, skyline(430, "#9a6a9c", "#ffe0a0", 4, { low: 40, high: 120, lights: 0.16 }), {
    lamp,
    rim: 0.2,
    volume: 0,
    haze: { colour: "#f0a8a0", even: 0.34, foot: 0.5, from: 300, to: 430 },
  });
  layer(painting, steppedTower(800, 430, 350, "#7a5694", "#ffe0a0", 3), {
    lamp,
    rim: 0.5,
    volume: 0,
    rough: 1,
    haze: { colour: "#f0a8a0", even: 0.2, foot: 0.5, from: 260, to: 430 },
  });
  layer(
    painting,
    domes(
      588,
      430,
      236,
      "#a0506c",
      ["#3f9cc8", "#e8a83a", "#4fb08a", "#d8506a", "#ffcf4a"],
      "#ffe0a0",
    ),
    {
      lamp,
      rim: 0.5,
      volume: 0.2,
      rough: 1,
      haze: { colour: "#f5b0a0", even: 0.14, foot: 0.45, from: 290, to: 430 },
    },
  );
  fog(painting, { colour: "#ffc8a8", y: 428, above: 110, below: 12, amount: 0.5, seed: 2 });
  // Sorting by height puts the lower, farther houses first, so the taller and nearer ones overlap
  // them. The spread makes a new array, so LEFT and RIGHT keep their order. The seed comes from
  // the sorted position, 3 for the height 226 up to 8 for 372; changing one height can therefore
  // change the details of other houses. Snow is joined to its own house, so a nearer neighbour
  // covers it as well.
  const street = [...LEFT, ...RIGHT]
    .sort((a, b) => a.height - b.height)
    .map(
      (look, i) =>
        house({
          ...look,
          base: 436,
          window: GLASS,
          nightShare: 0.5,
          seed: i + 3,
          roofColour: "#5a4a7c",
        }) + snowOn(look),
    )
    .join("");
  layer(painting, street, {
    lamp,
    rim: 0.55,
    volume: 0.3,
    rough: 0.9,
    haze: { colour: "#8a5a9c", even: 0.16, foot: 0.2, from: 300, to: 440 },
  });
  // The first two strings meet at 690, 190 and look like one line across the street. Moving that
  // point means changing both calls.
  const strings =
    lightString(140, 130, 690, 190, 34, BULBS, "#2a1c48") +
    lightString(690, 190, 1230, 120, 36, BULBS, "#2a1c48") +
    lightString(300, 214, 1070, 214, 44, BULBS, "#3a2858");
  layer(painting, strings, { volume: 0, texture: 0, rough: 0 });
  floor(painting, {
    material: bricks(1.3, 0.05, 0.2),
    size: 120,
    tones: ["#c88a9a", "#5f4a86", "#251c4c"],
    other: "#8a6aa8",
    joint: "#1f1640",
    light: "#ffc8a0",
    wet: 0.55,
  });
  // Lanterns and their glows share these positions. Each lantern gets one glow in the air at 290
  // and a flat one on the wet ground at 480.
  const lamps = [70, 300, 1070, 1300];
  layer(
    painting,
    lamps.map((x) => lantern(x, 466, 190, "#241a3c", "#fff0b8")).join("") +
      cluster(470, 434, 74, "#f04ad8", 5, 6) +
      cluster(925, 436, 96, "#f04ad8", 8, 7),
    { lamp, rim: 0.5, volume: 0, rough: 0.6 },
  );
  for (const x of lamps) {
    glow(painting, { x, y: 290, radius: 170, colour: "#ffc46a", strength: 0.55 });
    glow(painting, { x, y: 480, radius: 190, flat: 0.2, colour: "#ffb86a", strength: 0.4 });
  }
  // The beams follow the lanterns and the snowflakes come after both, so the flakes stay visible
  // in front of the light.
  beams(painting, { x: 690, y: 380, colour: "#ffd8b0", strength: 0.2, reach: 700, count: 40 });
  specks(painting, "#ffffff", 190, 18, { size: 1.5, strength: 0.75 });
  bloom(painting, { strength: 0.4 });
  finish(painting, { corner: "#120a34" });
};

/** Snow lies on ledges and on the pavement before the shops. */
function snowOn({ x, width, height }: { x: number; width: number; height: number }): string {
  // The 436 repeats the base that the street gives to its houses; if one changes, the other must
  // follow, or the snow leaves the roof.
  const top = 436 - height;
  // The ledge sticks out 6 on both sides and reaches 1 into the house, so no gap shows. The heaps
  // are 40 wide but 26 apart and merge into one bank. A width of 214 gives 8 heaps, the last
  // ending at x + 212, inside the wall; a width under 26 gives none.
  return (
    box(x - 6, top - 5, width + 12, 6, "#e8e4ff") +
    Array.from({ length: Math.floor(width / 26) }, (_, i) =>
      disc(x + 10 + i * 26, 434, 20, "#cfc8f0", 5),
    ).join("")
  );
}
