// The clans' emblems: a sign on a field with a pattern of heraldry.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import { type Draw, type Picture, picturesOf } from "./picture";
import { boxRect, inside, roundedPath, whole } from "./shapes";

/**
 * The bundle is fixed here, so the names below are paths within textures_ui.
 */
const ui = picturesOf("textures_ui");
/**
 * The pattern paths and the place of the sign are written out for a square of 128, so another side
 * needs new numbers there too.
 */
const SIDE = 128;

/** The lighter part of the field. */
const PATTERNS = {
  pale: "M40 0H88V128H40Z",
  bend: "M0 0H128L0 128Z",
  quarters: "M0 0H64V128H128V64H0Z",
  chevron: "M0 84L64 30L128 84V128L64 74L0 128Z",
} as const;

type Arms = readonly [sign: string, metal: Hex, field: Hex, pattern: keyof typeof PATTERNS];

/**
 * The place in this list becomes the number in the picture's name: "crown" is clans/emblem_0 and
 * "fleur-de-lys" clans/emblem_11. An entry put in between shifts the emblem of every later number,
 * so add new ones at the end.
 */
const ARMS: readonly Arms[] = [
  ["crown", "#ffd35a", "#6a3fd0", "quarters"],
  ["lantern-flame", "#ffd35a", "#2857cf", "pale"],
  ["oak-leaf", "#ffe9a0", "#2a8f48", "bend"],
  ["castle", "#eef2ff", "#c42a48", "chevron"],
  ["owl", "#ffe9a0", "#8a36b8", "pale"],
  ["crossed-axes", "#eef2ff", "#c8641c", "quarters"],
  ["wolf-head", "#eef2ff", "#14879a", "bend"],
  ["dragon-head", "#ffd35a", "#a81f2f", "pale"],
  ["anchor", "#eef2ff", "#1f4aa0", "chevron"],
  ["sun", "#ffd35a", "#c0357f", "bend"],
  ["lion", "#ffd35a", "#3c4468", "quarters"],
  ["fleur-de-lys", "#eef2ff", "#5d8f1f", "chevron"],
];

const emblem =
  ([sign, metal, colour, pattern]: Arms): Draw =>
  (pen) => {
    const box = whole(SIDE, SIDE);
    const field = inside(box, 8);
    const light = `<path d="${PATTERNS[pattern]}" fill="#fff" opacity=".16"/>`;
    // Later shapes cover earlier ones. The radius shrinks with each inset (22, 18, 14), which
    // keeps the rims even around the corners, and the clip stops the pattern, drawn over the whole
    // square, from spilling onto them.
    return (
      boxRect(pen, box, 22, INK) +
      boxRect(pen, inside(box, 4), 18, lighter(colour, 0.45)) +
      boxRect(pen, field, 14, darker(colour, 0.15)) +
      pen.clipped(roundedPath(field, 14), light) +
      pen.icon(sign, 19, 18, 90, metal)
    );
  };

export const emblems: readonly Picture[] = [
  // For a clan that has no id yet.
  ui("ico_clan_avatar", [SIDE, SIDE], emblem(["vertical-banner", "#ffd35a", "#6a3fd0", "pale"])),
  ...ARMS.map((arms, i) => ui(`clans/emblem_${i}`, [SIDE, SIDE], emblem(arms))),
];
