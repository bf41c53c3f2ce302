// What each act's map shows at its horizon. All of it repeats after a tile's width.
import type { Hex } from "../art/colour";
import { seededRandom } from "../art/path";
import type { ARCS } from "../bundles";
import { greatBook, lighthouse, tentacle } from "../places/fights/book_pier";
import { books } from "../places/fights/book_tower";
import { demonCity } from "../places/fights/demon_city";
import { mirror } from "../places/fights/mirror_void";
import { frozenSun } from "../places/fights/space_frozen_sun";
import { house, type Tower, tower } from "../places/kit/buildings";
import { domes, skyline, steppedTower } from "../places/kit/city";
import { aurora, planet, planetRing } from "../places/kit/heavens";
import { clockTower } from "../places/kit/landmarks";
import { layer } from "../places/kit/layer";
import type { Painting } from "../places/kit/painting";
import { guardian, lavaFall } from "../places/kit/relics";
import { cluster, ridge } from "../places/kit/rock";
import { box, disc, line, moved, repeated } from "../places/kit/shapes";
import { cabin, firs, peaks } from "../places/kit/winter";
import { cityIsland, clockIsland, demonIsland, iceIsland } from "../places/kit/worlds";
import { TILE } from "./tiles";

/**
 * `paintLand` in horizons.ts uses these in a fixed order: it washes the sky with `light`, calls
 * `heavens`, then lays the rows from far to near, so each step covers the one before.
 */
export interface Land {
  /** Low in the sky, and on the edges of things. */
  light: Hex;
  /** Far things fade into it. */
  air: Hex;
  /**
   * Paints straight onto the picture. Unlike the rows, it is not passed through `wrapped`.
   */
  heavens?: (painting: Painting) => void;
  /**
   * A function, so the drawings are made only when a picture is painted. The position chooses the
   * haze: the first row gets 0.5 of air, the last 0.1. There are exactly three depths, hence
   * exactly three rows.
   */
  rows: () => readonly [far: string, middle: string, near: string];
}

const WINDOW: Hex = "#ffd870";

/** Heights at even steps across the tile; it ends as high as it began. */
const across = (heights: readonly number[]) =>
  [...heights, heights[0]!].map((y, i): [number, number] => [(i * TILE.width) / heights.length, y]);

/**
 * Four heights become five points at 0, 1/4, 1/2, 3/4 and 1 of the width, the fifth as high as the
 * first, so neighbouring tiles join. The bottom lies 10 below the tile to keep the lower edge out
 * of sight.
 */
const hills = (heights: readonly number[], colour: Hex, seed: number, jag = 22) =>
  ridge({ points: across(heights), bottom: TILE.height + 10, colour, seed, jag, faces: 0.5 });

/**
 * Usually added after things whose base lies a little lower, such as 560 against a top of 556, so
 * that it covers their feet.
 */
const ground = (top: number, colour: Hex) => box(0, top, TILE.width, TILE.height, colour);

/** So many things side by side across the tile, each with a chance of its own. */
function spread(count: number, draw: (x: number, random: () => number, i: number) => string) {
  // Seeded by the count, so each build gives the same picture. Places and drawings share this one
  // sequence: one more `random()` in a `draw` shifts the things after it.
  const random = seededRandom(count);
  // A thing starts somewhere in the first half of its slot: of five, number 2 lies between 0.4 and
  // 0.5 of the width. Neighbours thus stay more than half a slot apart.
  return repeated(count, (i) => draw(((i + random() * 0.5) * TILE.width) / count, random, i));
}

/**
 * Sizes vary from 0.6 to 1.2 of `size`: 100 gives 60 to 120.
 */
const crystals = (count: number, base: number, size: number, colour: Hex) =>
  spread(count, (x, random, i) => cluster(x, base, size * (0.6 + random() * 0.6), colour, i + 2));

/** Towers side by side, the highest in the middle. */
function keep(x: number, base: number, size: number, look: Pick<Tower, "colour" | "roof">): string {
  // The outer towers come first, so the middle one is drawn over its neighbours. For a size of 250
  // they stand 50 apart, with heights of 130, 190, 250, 190 and 130.
  return [-2, 2, -1, 1, 0]
    .map((step) =>
      tower({
        x: x + step * size * 0.2,
        base,
        width: size * (step === 0 ? 0.26 : 0.17),
        height: size * (1 - Math.abs(step) * 0.24),
        window: WINDOW,
        seed: step + 4,
        ...look,
      }),
    )
    .join("");
}

/**
 * A height of 80 gives houses of 56 to 96. Each is 0.9 of a slot wide, but its place varies by up
 * to half a slot, so houses may overlap. Colours repeat in turn.
 */
const street = (count: number, base: number, height: number, colours: readonly Hex[], roof: Hex) =>
  spread(count, (x, random, i) =>
    house({
      x,
      base,
      width: (TILE.width / count) * 0.9,
      height: height * (0.7 + random() * 0.5),
      colour: colours[i % colours.length]!,
      storeys: 3,
      bays: 3,
      window: WINDOW,
      nightShare: 0.7,
      roof: "gable",
      roofColour: roof,
      seed: i + 1,
    }),
  );

/**
 * Returns a painter for `heavens`; nothing is drawn until `paintLand` hands it the picture.
 */
const moon = (x: number, y: number, radius: number, dark: Hex, light: Hex) => (on: Painting) =>
  planet(on, { x, y, radius, dark, light, band: light, sun: [-0.5, 0.4] });

/**
 * Each crest is 72 wide, a rise and a mirrored dip, and starts 6 to 96 below `top`. The count is
 * fixed at 40, so all seas have the same pattern of crests, only at other heights.
 */
const waves = (top: number, colour: Hex, crest: Hex) =>
  ground(top, colour) +
  spread(40, (x, random) =>
    line(`M${x} ${top + 6 + random() * 90}q18 -7 36 0t36 0`, crest, 2, 0.6),
  );

const PIT: Land = {
  light: "#ff8a3a",
  air: "#8a2a34",
  // The lava falls end at 640, below the middle ridge's heights of 560 to 610, so that row hides
  // where they stop.
  rows: () => [
    hills([470, 330, 450, 490, 380, 290, 440, 500, 400], "#5a1c34", 3) +
      lavaFall(172, 338, 640, 30) +
      lavaFall(852, 300, 640, 38),
    keep(1180, 620, 250, { colour: "#4a1830", roof: "horns" }) +
      moved(guardian("#3c162c"), 420, 620, 0.8) +
      moved(guardian("#3c162c"), 640, 620, 0.8) +
      hills([590, 560, 600, 606, 570, 610, 596, 580], "#42162c", 5),
    crystals(5, 700, 100, "#c8402c") + hills([670, 700, 660, 706, 680, 650, 700], "#2a0e22", 7),
  ],
};

const GLASS_HELL: Land = {
  light: "#ff7a8a",
  air: "#74245c",
  rows: () => [
    crystals(5, 540, 290, "#e05ac8") + demonCity(560, "#54184c", 4) + ground(556, "#54184c"),
    keep(420, 630, 300, { colour: "#48163c", roof: "horns" }) +
      keep(1130, 630, 190, { colour: "#48163c", roof: "spire" }) +
      cluster(780, 630, 190, "#c840b8", 3, 9) +
      hills([600, 620, 590, 620, 606, 626, 596, 616], "#3c1238", 9),
    crystals(7, 706, 100, "#a838b0") + hills([690, 660, 704, 680, 700, 664], "#260c2a", 2),
  ],
};

const MOSCOW: Land = {
  light: "#f0a0a0",
  air: "#44448c",
  heavens: moon(1010, 210, 62, "#a8a0d8", "#fff0d8"),
  // The clock tower is drawn at the origin, and `moved` then sets its place and scale.
  rows: () => [
    skyline(560, "#34387c", WINDOW, 5, { from: 0, to: TILE.width, low: 70, high: 200 }) +
      steppedTower(760, 560, 400, "#3c3c84", WINDOW, 3) +
      ground(556, "#34387c"),
    domes(400, 630, 330, "#a04a68", ["#3f9cc8", "#e8a83a", "#4fb08a", "#d8506a"], WINDOW) +
      moved(clockTower(0, 0, "#6a5c6c"), 1230, 630, 0.95) +
      street(16, 660, 80, ["#3c3470", "#4a3870", "#343468"], "#28285c") +
      ground(656, "#28285c"),
    street(11, 800, 110, ["#201c4c", "#281e50"], "#18163c"),
  ],
};

const NORTH: Land = {
  light: "#a8e8f0",
  air: "#3a6aa8",
  heavens: (painting) => aurora(painting, "#3af0a8", 250, 190, 2, 0.5),
  // The peaks are shifted down by 110, so their lowest point, 430, comes to 540, below the top of
  // the ground at 530. The ground therefore closes the valleys.
  rows: () => [
    moved(peaks(across([430, 250, 400, 170, 380, 280, 420, 200, 390, 290]), "#4a6cb0", 4), 0, 110) +
      ground(530, "#4a6cb0"),
    firs([0, TILE.width], 610, 110, "#1c4c6c", "#b8d4f4") +
      hills([600, 590, 610, 596, 606], "#8cb0e0", 3, 6) +
      spread(6, (x, _, seed) =>
        cabin({
          x,
          base: 640,
          width: 76,
          height: 54,
          colour: seed % 2 ? "#a8484c" : "#b8884c",
          storeys: 1,
          bays: 2,
          window: WINDOW,
          seed,
        }),
      ),
    firs([120, 480], 760, 170, "#12344c", "#8cb0e0") +
      firs([960, 1240], 760, 150, "#12344c", "#8cb0e0") +
      hills([720, 740, 716, 736], "#5c84c0", 6, 6),
  ],
};

const SPACE: Land = {
  light: "#3a6ad8",
  air: "#1c2468",
  heavens(painting) {
    const [x, y, radius] = [560, 330, 150];
    // Draws one half of the ring, so that the planet can be painted between the two.
    const ring = (isFront: boolean) =>
      planetRing(x, y, radius, -16, ["#8a78c8", "#5a58a8", "#7a88d0"], isFront);
    // The back half has to come before the planet, which then covers it. A texture of 0 leaves out
    // brush marks, as for the rows, which keeps the file small.
    layer(painting, ring(false), { texture: 0, rough: 0 });
    const sun = [0.7, -0.3] as const;
    planet(painting, { x, y, radius, dark: "#201858", light: "#9a5cb8", band: "#d890b0", sun });
    // The front half comes after the planet and so passes before it.
    layer(painting, ring(true), { texture: 0, rough: 0 });
    frozenSun(painting, 1220, 250, 46);
  },
  rows: () => [
    hills([560, 500, 570, 590, 540, 470, 560, 520], "#34388c", 8, 34),
    crystals(6, 650, 150, "#3a98d8") + hills([620, 640, 600, 646, 626, 606], "#282c74", 4),
    hills([690, 676, 700, 680], "#1a1c50", 5, 8) +
      spread(8, (x, random) => disc(x, 716 + random() * 36, 44, "#10123a", 9)),
  ],
};

const LIBRARY: Land = {
  light: "#a8e08a",
  air: "#1c6464",
  // The third stack of books is left out beside the great book. The others get 5, 10, 6, 11, 9 and
  // 7 from the remainder, so no two are alike. Each sea follows the things standing in it and
  // covers their feet.
  rows: () => [
    greatBook(560, 560, 420) +
      spread(7, (x, _, i) => (i === 2 ? "" : moved(books(0, 0, 5 + ((i * 5) % 7)), x, 560, 0.5))) +
      waves(550, "#1c5c64", "#a8e08a"),
    moved(
      tentacle("0 0, -12 -106, 42 -186, 20 -266, 62 -308, 100 -286", 46, "#24545c") +
        tentacle("110 0, 122 -76, 94 -136, 122 -180, 154 -172", 28, "#2a5e64"),
      960,
      640,
    ) +
      moved(lighthouse(0, 0), 190, 610, 1.2) +
      moved(books(0, 0, 2), 190, 650, 0.7) +
      moved(books(0, 0, 6), 1340, 650, 0.7) +
      waves(630, "#14444f", "#6ac89a"),
    waves(700, "#0e2e3e", "#3f8a78"),
  ],
};

const PLAGUE_TOWN: Land = {
  light: "#d8c85a",
  air: "#5c5c30",
  heavens: moon(560, 250, 92, "#8a9048", "#f0f0a8"),
  // The lone tower has a window colour of its own in place of `WINDOW`.
  rows: () => [
    keep(1080, 560, 280, { colour: "#3c3c2c", roof: "spire" }) +
      keep(260, 560, 170, { colour: "#3c3c2c", roof: "broken" }) +
      street(24, 570, 80, ["#44402c"], "#34301f") +
      ground(566, "#3c3c2c"),
    tower({ x: 760, base: 660, width: 64, height: 230, colour: "#4c4030", window: "#c8f04a" }) +
      street(15, 670, 110, ["#5c4a34", "#4c4434", "#64503c"], "#4a2a24") +
      ground(666, "#34301f"),
    street(9, 830, 130, ["#2c241c", "#30281c"], "#241814"),
  ],
};

/** The splinters of all the worlds drift together here. */
const MIRRORS: Land = {
  light: "#e08ae8",
  air: "#4a2c8c",
  // Mirrors alternate: 300 high at even places, 210 at odd ones. The hills after them rise to
  // between 626 and 646 and hide their feet at 650.
  rows: () => [
    cityIsland(250, 300, 190) +
      demonIsland(660, 220, 160) +
      clockIsland(1010, 330, 170) +
      iceIsland(1360, 240, 150) +
      crystals(9, 590, 170, "#7a58c8") +
      ground(580, "#38247c"),
    spread(5, (x, _, i) => mirror(x, 650, i % 2 ? 210 : 300, i % 2 ? "#5a8ad8" : "#a858d0")) +
      hills([630, 644, 626, 646, 634], "#281860", 3, 10),
    crystals(6, 720, 110, "#8a44c8") + hills([700, 716, 690, 712], "#180e40", 8),
  ],
};

/**
 * Keyed by `ARCS`, so an act without a land fails the type check. horizons.ts looks up one land
 * for each act's picture.
 */
export const LANDS: Readonly<Record<(typeof ARCS)[number], Land>> = {
  arc00: PIT,
  arc01: GLASS_HELL,
  arc02: MOSCOW,
  arc03: NORTH,
  arc04: SPACE,
  arc05: LIBRARY,
  arc06: PLAGUE_TOWN,
  arc07: MIRRORS,
};
