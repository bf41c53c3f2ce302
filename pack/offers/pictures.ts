// What the offers show: for each theme an emblem, and a plate with rays in the size of each place.
import { darker, type Hex, lighter } from "../art/colour";
import { type Draw, type Picture, picturesOf } from "../interface/picture";
import { goldPlate, halo, inside, roundedPath, starPath, whole } from "../interface/shapes";
import { CHESTS, chest, coin, SHARD_COLOURS, shard } from "../interface/treasures";

/**
 * Makes pictures of the bundle that the layouts address as "textures_ui:".
 */
const ui = picturesOf("textures_ui");

/**
 * The emblems are drawn with coordinates in a square of this side, and the layouts scale that one
 * picture to 250, 166 or 68.
 */
const EMBLEM_SIDE = 260;

/** `x`, `y`: the emblem's middle, where the rays meet. */
export const PLATES = {
  dialog: { width: 290, height: 380, x: 145, y: 150 },
  dashboard: { width: 268, height: 302, x: 134, y: 120 },
  preview: { width: 200, height: 92, x: 44, y: 46 },
} as const;

export type PlateName = keyof typeof PLATES;

/**
 * Later shapes cover earlier ones: the large middle shard lies over the two at its sides, the
 * chest hides their lower ends, and the coins lie in front of the chest. SHARD_COLOURS must have a
 * colour for each shard.
 */
const treasure: Draw = (pen) => {
  const shards = [
    [78, 88, 104, -28],
    [184, 88, 104, 28],
    [130, 68, 128, 0],
  ] as const;
  const coins = [
    [38, 208, -14],
    [222, 208, 14],
    [70, 228, 6],
    [192, 230, -8],
  ] as const;
  return (
    shards
      .map(([x, y, size, turn], i) => shard(pen, { x, y, size, turn }, SHARD_COLOURS[i]!))
      .join("") +
    chest(pen, { x: 130, y: 156, size: 186 }, CHESTS.large) +
    coins.map(([x, y, turn]) => coin(pen, { x, y, size: 62, turn })).join("")
  );
};

const fame: Draw = (pen) => {
  const star = (x: number, y: number, radius: number) =>
    pen.inked(starPath(x, y, radius), pen.down(["#fff7d0", "#ffc23d"]), 3);
  return (
    pen.icon("laurels-trophy", 22, 36, 216, "#ffd75a", { lineWidth: 7 }) +
    star(78, 30, 16) +
    star(130, 22, 19) +
    star(182, 30, 16)
  );
};

/**
 * The second stone is larger and drawn last, so it overlaps the first.
 */
const runes: Draw = (pen) =>
  pen.icon("rune-stone", 4, 24, 160, "#7fd0ff", { lineWidth: 7 }) +
  pen.icon("rune-stone", 72, 62, 186, "#c98cff", { lineWidth: 7 });

/**
 * `satisfies` checks the entries but keeps their keys, from which ThemeName is made: an offer
 * can't name a theme without emblem and plate.
 */
const THEMES = {
  treasure: { colour: "#b8388c", emblem: treasure },
  fame: { colour: "#2a62d0", emblem: fame },
  runes: { colour: "#1f8a72", emblem: runes },
} as const satisfies Record<string, { colour: Hex; emblem: Draw }>;

export type ThemeName = keyof typeof THEMES;

/**
 * Each of the 14 rays is a wedge 88 wide at its far end, 400 from the middle, which is about 12.6
 * degrees; they stand 25.7 degrees apart, so rays and gaps look equally wide. The farthest corner
 * of a plate is some 272 away, in the dialog, so the rays reach every edge.
 */
function plate(colour: Hex, { x, y }: { x: number; y: number }): Draw {
  return (pen, width, height) => {
    const box = whole(width, height);
    // The shorter side sets the glow: 290 * 0.6 = 174 each way in the dialog.
    const reach = Math.min(width, height) * 0.6;
    const glow = { x: x - reach, y: y - reach, width: 2 * reach, height: 2 * reach };
    const rays = Array.from(
      { length: 14 },
      (_, i) =>
        `<path d="M${x} ${y}l-44 -400h88Z" transform="rotate(${(i * 360) / 14} ${x} ${y})" fill="#ffffff" fill-opacity=".09"/>`,
    ).join("");
    // Rays and glow run beyond the picture, so they are clipped to a smaller rounded box, which
    // also leaves the plate's border uncovered.
    return (
      goldPlate(pen, box, 14, pen.down([colour, [colour, 0.35], darker(colour, 0.62)])) +
      pen.clipped(roundedPath(inside(box, 9), 9), rays + halo(pen, glow, lighter(colour, 0.7), 0.7))
    );
  };
}

/**
 * Four pictures for each theme. The paths are the ones that `poster` in the layouts puts together
 * from theme and plate name, so both must change together.
 */
export const pictures: readonly Picture[] = Object.entries(THEMES).flatMap(
  ([theme, { colour, emblem }]) => [
    ui(`offers/${theme}`, [EMBLEM_SIDE, EMBLEM_SIDE], emblem),
    ...Object.entries(PLATES).map(([name, place]) =>
      ui(`offers/${theme}_${name}`, [place.width, place.height], plate(colour, place)),
    ),
  ],
);
