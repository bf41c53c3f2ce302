// Slots, tiles and panels of the inventory and of everything that shows items.
import { type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import {
  type Box,
  badge,
  boxRect,
  filling,
  halo,
  inside,
  outline,
  rimmed,
  tile,
  whole,
} from "./shapes";
import { RARITY, type Rarity } from "./theme";

/**
 * Puts the common folder before each name, so the lists below give the rest of the path.
 */
const inventory = (name: string, size: Size, draw: Draw) =>
  picturesOf("textures")(`ui/inventory/${name}`, size, draw);

/** All pictures of a slot have these sides, so that they cover each other. */
export const SLOT: Size = [115, 132];

/**
 * The names go into file names letter for letter, capitals included. The check against Rarity
 * makes a misspelt one fail to compile, while the literal types still allow RARITY to be indexed.
 */
const ITEM_RARITIES = ["Common", "Rare", "Epic"] as const satisfies readonly Rarity[];

/**
 * The insets add up: the fill begins 6.5 from the picture's edge, a dashed line runs at 12 and a
 * plain one at 9. The layers are slightly transparent, so what lies behind the slot shines through
 * a little.
 */
function emptySlot(colours: readonly Hex[], dashed: boolean): Draw {
  return (pen, width, height) => {
    const box = inside(whole(width, height), 4);
    return (
      boxRect(pen, box, 16, INK, 0.85) +
      boxRect(pen, inside(box, 2.5), 14, pen.down(colours), 0.92) +
      (dashed
        ? outline(inside(box, 8), 10, "#8d9cf0", 2, "9 7")
        : outline(inside(box, 5), 11, "#4d568f", 1.5))
    );
  };
}

/**
 * The edge sets both the room around the ring and the softness of its glow: 8 gives a blur of
 * 2.24, 36 one of about 10. A wide glow therefore needs a picture that is larger by twice the
 * edge.
 */
const glowRing =
  (edge: number, colour: Hex): Draw =>
  (pen, width, height) => {
    const box = inside(whole(width, height), edge);
    return (
      pen.blurred(outline(box, 20, colour, 14), edge * 0.28) +
      outline(box, 20, lighter(colour, 0.75), 3)
    );
  };

/** Four brackets around a slot: what may be done here is offered below. */
const markers: Draw = (_pen, width, height) => {
  // Draws the upper left bracket; the transforms mirror it into the other corners. In a width of
  // 150 the line at 7 is flipped to -7 and then moved to 143.
  const corner = (turn: string) =>
    [
      [INK, 11],
      ["#ffe27a", 6],
      ["#ffffff", 1.6],
    ]
      .map(
        ([colour, line]) =>
          `<path d="M7 34V21Q7 7 21 7H34" transform="${turn}" fill="none" stroke="${colour}" stroke-width="${line}" stroke-linecap="round"/>`,
      )
      .join("");
  return (
    corner("") +
    corner(`translate(${width} 0) scale(-1 1)`) +
    corner(`translate(0 ${height}) scale(1 -1)`) +
    corner(`translate(${width} ${height}) scale(-1 -1)`)
  );
};

/** Plate with chains that closes a slot. */
export function lockCover(pen: Pen, box: Box): string {
  const field = inside(box, 5);
  const { x, y, width, height } = field;
  // The ink is unbroken and shows in the gaps as the joints between links. Both upper strokes need
  // the same dashes, or the shine would slip off the links.
  const chain = (from: string, to: string) =>
    `<path d="M${from}L${to}" stroke="${INK}" stroke-width="13"/><path d="M${from}L${to}" stroke="#8b98ab" stroke-width="8" stroke-dasharray="9 4"/><path d="M${from}L${to}" stroke="#dfe6f4" stroke-width="2" stroke-dasharray="9 4"/>`;
  // The chains start and end 4 outside the plate, so that their slanting ends fall to the clip
  // below.
  const bands =
    chain(`${x - 4} ${y + height * 0.2}`, `${x + width + 4} ${y + height * 0.8}`) +
    chain(`${x - 4} ${y + height * 0.8}`, `${x + width + 4} ${y + height * 0.2}`);
  const radius = 16;
  // Filling and clipping use this one path, so the chains stop exactly at the plate's edge. It is
  // built from x and y because the box may lie anywhere in a picture.
  const shape = `M${x + radius} ${y}H${x + width - radius}Q${x + width} ${y} ${x + width} ${y + radius}V${y + height - radius}Q${x + width} ${y + height} ${x + width - radius} ${y + height}H${x + radius}Q${x} ${y + height} ${x} ${y + height - radius}V${y + radius}Q${x} ${y} ${x + radius} ${y}Z`;
  return (
    boxRect(pen, inside(field, -3), radius + 3, INK) +
    pen.fill(shape, pen.down(["#4a5078", "#2a2d50"])) +
    pen.clipped(shape, bands)
  );
}

/** Padlock with a wide body that leaves room for a number. */
export function padlock(pen: Pen, { x, y, width, height }: Box): string {
  // The body is given in shares of the box, so the padlock fits any size, while rims and corner
  // radii stay in fixed points.
  const body = {
    x: x + width * 0.14,
    y: y + height * 0.4,
    width: width * 0.72,
    height: height * 0.57,
  };
  // The legs run down to half the height, but the body begins at 0.4 and is drawn later, so it
  // hides their ends. They stand 0.4 of the width apart, twice the arc's radius of 0.2, which
  // makes the bow a half ellipse.
  const bow = (colour: string, line: number) =>
    `<path d="M${x + width * 0.3} ${y + height * 0.5}V${y + height * 0.32}A${width * 0.2} ${height * 0.24} 0 0 1 ${x + width * 0.7} ${y + height * 0.32}V${y + height * 0.5}" fill="none" stroke="${colour}" stroke-width="${line}"/>`;
  const line = height * 0.13;
  return (
    bow(INK, line + 5) +
    bow("#b4c6e4", line) +
    boxRect(pen, inside(body, -2.5), 9, INK) +
    boxRect(pen, body, 7, pen.down(["#ffe9a0", ["#ffb92e", 0.35], "#c8741a"])) +
    pen.rect(body.x + 3, body.y + 2.5, body.width - 6, body.height * 0.26, 4, "#ffffff", 0.4)
  );
}

/**
 * The place of the sign is fixed for a picture of 29: 7 free, 15 for the sign, 7 free.
 */
const mark =
  (sign: string, field: Hex): Draw =>
  (pen, size) =>
    badge(pen, size / 2, size / 2, size / 2, field) +
    (sign && pen.icon(sign, 7, 6.5, 15, "#ffffff", { lineWidth: 2 }));

/** Light that stands around a panel of half this size. */
const softGlow =
  (colour: Hex): Draw =>
  (pen, width, height) =>
    halo(pen, whole(width, height), colour, 0.75);

/**
 * Takes the fill first and the line second, the other way round from levelPlate; since one is a
 * list and the other a single colour, a mix-up does not compile.
 */
const bar =
  (colours: readonly Hex[], line: Hex): Draw =>
  (pen, width, height) =>
    rimmed(pen, whole(width, height), 14, line, colours);

/** Wide enough for a level with a grade. */
const LEVEL_PLATE: Size = [60, 29];

const levelPlate =
  (line: Hex, colours: readonly Hex[]): Draw =>
  (pen, width, height) =>
    rimmed(pen, whole(width, height), 11, line, colours);

/**
 * "space" draws nothing yet has the full size of a slot, so it can take a slot's place. The lock's
 * picture is larger than SLOT: its box of 125 by 141, less 5 on each side, leaves a plate of 115
 * by 131, close to the slot it covers.
 */
const slots: Picture[] = [
  ...ITEM_RARITIES.map((rarity) =>
    inventory(`slot_item_${rarity}`, SLOT, (pen, width, height) =>
      tile(pen, whole(width, height), rarity),
    ),
  ),
  inventory("slot_inventory_empty_left", SLOT, emptySlot(["#1c1e48", "#2b2f68"], true)),
  inventory("slot_inventory_empty_right", SLOT, emptySlot(["#15153a", "#20224e"], false)),
  inventory("space", SLOT, () => ""),
  inventory("slot_inventory_selected", SLOT, glowRing(8, "#ffd35a")),
  inventory("slot_lock", [143, 143], (pen, width, height) =>
    lockCover(pen, { x: 9, y: 1, width: width - 18, height: height - 2 }),
  ),
  inventory("icon_slot_locked", [78, 63], (pen, width, height) =>
    padlock(pen, whole(width, height)),
  ),
  inventory("glow_slot_equip", [190, 200], glowRing(36, "#5ac8ff")),
  inventory("slot_action_markers", [150, 161], markers),
];

/**
 * The tab that is off is inset by 4 instead of 3, so it looks smaller as well as duller. That
 * leaves it 7 high, and a radius of 3.5 rounds its ends fully.
 */
const marks: Picture[] = [
  inventory("ico_equip_current", [29, 29], mark("check-mark", "#2f9d4c")),
  inventory("ico_equip_other", [29, 29], mark("spartan-helmet", "#3f6be0")),
  inventory("ico_indicator_locked", [29, 29], mark("padlock", "#d89a1a")),
  inventory("plate_lvl", LEVEL_PLATE, levelPlate("#8d9cf0", ["#2b2f68", "#15153a"])),
  inventory("ico_indicator_lvl", LEVEL_PLATE, levelPlate("#ffb0a0", ["#e0384c", "#9c1830"])),
  inventory("tab_on", [32, 15], (pen, width, height) =>
    filling(pen, inside(whole(width, height), 3), "yellow"),
  ),
  inventory("tab_off", [32, 15], (pen, width, height) =>
    boxRect(pen, inside(whole(width, height), 4), 3.5, "#5b6592"),
  ),
];

/**
 * Each glow takes the first colour of its rarity, so a change in the theme reaches it without an
 * edit here.
 */
const itemPanels: Picture[] = [
  ...ITEM_RARITIES.map((rarity) =>
    inventory(`item_compare/item_bg_glow_${rarity}`, [273, 233], softGlow(RARITY[rarity][0])),
  ),
  inventory("item_info/fr_iteminfo_usedby", [64, 49], bar(["#3a7fd0", "#23509c"], "#8fd0ff")),
  inventory("item_info/fr_iteminfo_unused", [64, 49], bar(["#3a3f6a", "#2a2d52"], "#6a739f")),
];

/**
 * What is missing from these three lists is not drawn into the pack from here; SLOT, lockCover and
 * padlock are exported on their own for use in other pictures.
 */
export const inventoryPictures: readonly Picture[] = [...slots, ...marks, ...itemPanels];
