// The splinters on which the points of a map stand, in the colours of their act and with what grows or is built there.
import { darker, type Hex, lighter } from "../art/colour";
import { type Point, polygon, seededRandom } from "../art/path";
import type { Pen } from "../interface/pen";
import { type Draw, type Picture, picturesOf, type Size } from "../interface/picture";

type Thing = readonly [icon: string, colour: Hex];

/**
 * `things` must not be empty: islands pick from it by remainder. Its order counts too, as it
 * decides which things share an island.
 */
interface Land {
  ground: Hex;
  rock: Hex;
  crystal: Hex;
  things: readonly Thing[];
}

/** The map takes them in turn. */
const ISLANDS_OF_AN_ACT = 6;
const SIZE: Size = [188, 164];
/** The flat top; the point's centre lies 22 px above its middle. */
const TOP = { x: 94, y: 94, rx: 84, ry: 27 };
/**
 * The longest tooth gets at most 0.96 of this: 94 + 3 + 63.4 = 160.4, just inside the picture's
 * height of 164. A greater depth needs a taller picture.
 */
const DEPTH = 66;

const HELL: Land = {
  ground: "#f0b070",
  rock: "#6a2440",
  crystal: "#ff9a3a",
  things: [
    ["evil-tower", "#a8405c"],
    ["smoking-volcano", "#f08a4a"],
    ["dead-wood", "#7a4a4a"],
    ["crystal-growth", "#ff6ad8"],
    ["campfire", "#ffb83a"],
  ],
};

const GLASS_HELL: Land = {
  ground: "#fad0dc",
  rock: "#5a2458",
  crystal: "#ff8af0",
  things: [
    ["crystal-growth", "#ff7ae0"],
    ["evil-tower", "#c8508c"],
    ["bird-cage", "#e0b070"],
    ["house", "#b898f0"],
    ["stone-throne", "#f09a5a"],
  ],
};

const CITY: Land = {
  ground: "#cfc4ee",
  rock: "#5a4488",
  crystal: "#f04ad8",
  things: [
    ["saint-basil-cathedral", "#f0808a"],
    ["clock-tower", "#e0c080"],
    ["factory", "#b08a9a"],
    ["street-light", "#ffd870"],
    ["modern-city", "#8fa0e8"],
  ],
};

const NORTH: Land = {
  ground: "#e4f0ff",
  rock: "#46649c",
  crystal: "#8ae8ff",
  things: [
    ["pine-tree", "#3f9c88"],
    ["wood-cabin", "#d8785a"],
    ["snowman", "#f4f8ff"],
    ["factory", "#a0a8c8"],
    ["watchtower", "#c89858"],
  ],
};

const STARS: Land = {
  ground: "#a8e4f8",
  rock: "#3a5aa0",
  crystal: "#6af0ff",
  things: [
    ["radar-dish", "#e0e8ff"],
    ["crystal-growth", "#5ad8ff"],
    ["observatory", "#b0b8f0"],
    ["floating-crystal", "#c08aff"],
    ["rocket", "#ff9a7a"],
  ],
};

const SEA: Land = {
  ground: "#e0cc8c",
  rock: "#1f6468",
  crystal: "#a8ff7a",
  things: [
    ["lighthouse", "#f0e8e0"],
    ["coral", "#ff8a9a"],
    ["book-pile", "#c8885a"],
    ["suckered-tentacle", "#5ac8a0"],
    ["anchor", "#9ab0d0"],
  ],
};

const PLAGUE: Land = {
  ground: "#d0c4b0",
  rock: "#54483c",
  crystal: "#d8f04a",
  things: [
    ["windmill", "#e0c898"],
    ["round-bottom-flask", "#a8e84a"],
    ["house", "#d08a5a"],
    ["hasty-grave", "#b89878"],
    ["dead-wood", "#8a7a5a"],
  ],
};

const MIRRORS: Land = {
  ground: "#dccff8",
  rock: "#2e2058",
  crystal: "#ff8ae8",
  things: [
    ["floating-crystal", "#a8f0ff"],
    ["castle-ruins", "#b8a8e8"],
    ["crystal-growth", "#ff7ae0"],
    ["obelisk", "#8fd0ff"],
    ["ancient-ruins", "#d8c8f8"],
  ],
};

/**
 * The place in this list becomes the digit in the bundle's name: HELL goes to `arcs_arc00_map`,
 * MIRRORS to `arcs_arc07_map`. Putting a land in between moves all later ones to another act.
 */
const LANDS = [HELL, GLASS_HELL, CITY, NORTH, STARS, SEA, PLAGUE, MIRRORS];

/** Torn off below: teeth of rock, light and dark in turn, and a crystal in the break. */
function rock(pen: Pen, { rock, crystal }: Land, random: () => number): string {
  // The sine is 0 at both ends and 1 in the middle, so the rock hangs deepest below the centre.
  // Odd teeth are long, even ones short. Tooth 5 lies at x 94 and y 97 + 66 * (0.82 to 0.96),
  // about 151 to 160.
  const teeth = Array.from({ length: 11 }, (_, index): Point => {
    const along = index / 10;
    const depth = Math.sin(Math.PI * along) ** 0.8 * DEPTH;
    const share = index % 2 ? 0.82 + random() * 0.14 : 0.6 + random() * 0.1;
    return [TOP.x + (along * 2 - 1) * (TOP.rx - 2), TOP.y + 3 + depth * share];
  });
  // The two end points have no depth and get no face. `index` starts again at 0 for tooth 1, so
  // the long teeth get the light faces. Their upper edge at the middle of the top vanishes under
  // the top, which is drawn later.
  const faces = teeth.slice(1, -1).map(([x, y], index) => {
    const face = polygon([
      [x, y],
      [x - 3, TOP.y],
      [x + 13, TOP.y],
    ]);
    return pen.fill(face, index % 2 ? darker(rock, 0.35) : lighter(rock, 0.22), 0.7);
  });
  // Teeth 2 and 8 are both short ones, which leaves room for the crystal to hang out. It is drawn
  // before the rock, so that its upper end is stuck inside.
  const [x, y] = teeth[random() < 0.5 ? 2 : 8]!;
  const shard = polygon([
    [x - 6, y - 6],
    [x + 6, y - 6],
    [x + 5, y + 9],
    [x, y + 18],
    [x - 5, y + 9],
  ]);
  return (
    pen.inked(shard, pen.across([lighter(crystal, 0.5), crystal, darker(crystal, 0.3)]), 2) +
    pen.inked(polygon(teeth), pen.down([rock, darker(rock, 0.3)]), 2.5) +
    faces.join("")
  );
}

function top(pen: Pen, { ground }: Land, random: () => number): string {
  const { x, y, rx, ry } = TOP;
  const patches = Array.from({ length: 9 }, (_, index) => {
    // Nine steps of 0.7 make 6.3, about one full turn, so the patches go once around the top.
    const angle = (index + random()) * 0.7;
    const colour = index % 2 ? lighter(ground, 0.4) : darker(ground, 0.25);
    const size = 3 + random() * 5;
    const at = [x + Math.cos(angle) * rx * 0.76, y + Math.sin(angle) * ry * 0.68] as const;
    return pen.ellipse(...at, size, size * 0.36, colour, 0.7);
  });
  return (
    pen.ellipse(x, y + 2.5, rx + 2.5, ry + 5, darker(ground, 0.85)) +
    pen.ellipse(x, y + 5, rx, ry, darker(ground, 0.4)) +
    pen.ellipse(x, y, rx, ry, pen.down([lighter(ground, 0.3), ground, darker(ground, 0.1)])) +
    patches.join("")
  );
}

/** `side`: -1 left of the medal, 1 right of it. */
function thing(pen: Pen, [icon, colour]: Thing, side: number, size: number): string {
  // With a size of 60 the left thing reaches from x 5 to 65 and the right one from 123 to 183:
  // both stay inside the width of 188.
  const x = TOP.x + side * 59;
  const foot = TOP.y + 6;
  return (
    pen.ellipse(x, foot - 3, size * 0.36, size * 0.11, "#0a0620", 0.35) +
    pen.icon(icon, x - size / 2, foot - size, size, colour, { lineWidth: 4 })
  );
}

function island(land: Land, number: number): Draw {
  return (pen) => {
    // One source serves rock and top in this order, so one more draw in the rock also moves the
    // patches. The seed knows only the number: island 2 has the same shape in each act, in other
    // colours.
    const random = seededRandom(number * 7 + 3);
    const side = number % 2 ? 1 : -1;
    const thingAt = (index: number) => land.things[index % land.things.length]!;
    // Island 4 has things[4] large on the left and things[7 % 5 = 2] small on the right. Islands 2
    // and 5 carry only the large one.
    return (
      rock(pen, land, random) +
      top(pen, land, random) +
      thing(pen, thingAt(number), side, 60) +
      (number % 3 === 2 ? "" : thing(pen, thingAt(number + 3), -side, 40))
    );
  };
}

export const islands: readonly Picture[] = LANDS.flatMap((land, act) =>
  Array.from({ length: ISLANDS_OF_AN_ACT }, (_, number) =>
    picturesOf(`arcs_arc0${act}_map`)(`points/island_${number}`, SIZE, island(land, number)),
  ),
);
