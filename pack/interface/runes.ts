// Runes for fights: carved stones with a glowing sign, and the tiles they lie on.
import { darker, type Hex, lighter } from "../art/colour";
import { INK } from "../art/ink";
import type { Pen } from "./pen";
import { type Draw, type Picture, picturesOf, type Size } from "./picture";
import { badge, boxRect, goldFrame, halo, inside, outline, whole } from "./shapes";
import { orb, placed } from "./treasures";

/**
 * Builds the markup for rune stones, an orb and the layers of a tile. A drawing is a function that
 * takes the pen and the picture's measures and returns a string, and joined strings paint in that
 * order, so later parts cover earlier ones. One table of runes feeds a single drawing that scales
 * itself, which lets it serve the small and the big size. Tile, gold frame and selection are
 * separate pictures matched only through their insets.
 */
const ui = picturesOf("textures_ui");

const SMALL: Size = [90, 100];
const BIG: Size = [154, 176];

interface Rune {
  sign: string;
  /**
   * Must have six digits, since the drawing appends two more for opacity: c0 gives 192 of 255,
   * about three quarters.
   */
  glow: Hex;
  /** Colour of the sign's inner field; dark when absent. */
  core?: Hex;
}

const RUNES: Record<string, Rune> = {
  cons_heal_small: { sign: "heart-plus", glow: "#5ae04a" },
  cons_heal_medium: { sign: "heart-wings", glow: "#35e0a0" },
  cons_healall_small: { sign: "shining-heart", glow: "#a8e83a", core: "#f4ffd0" },
  cons_dispel: { sign: "dove", glow: "#e6c8ff" },
  cons_damageall: { sign: "explosion-rays", glow: "#ffa52a" },
  cons_heal_large: { sign: "ice-cube", glow: "#4fc8ff" },
};

const STONE = "-34 -38!, -8 -48!, 28 -42!, 40 -20!, 37 24!, 20 46!, -20 48!, -40 28!, -42 -14!";

function runeStone({ sign, glow, core }: Rune): Draw {
  return (pen, width, height) => {
    // Measured by height alone: 94 in the small picture and 165.44 in the big one. Strokes,
    // shadow, inner glow and sign all derive from it.
    const size = height * 0.94;
    const stone = darker("#8d86b0", 0.18);
    // The light and dark edges reuse corners of the stone's own outline, so a change to STONE has
    // to be repeated in the two fills and the lines here.
    const cracks =
      pen.fill("-34 -38!, -8 -48!, 28 -42!, 22 -36!, -8 -41!, -28 -32!", lighter(stone, 0.35)) +
      pen.fill("37 24!, 20 46!, -20 48!, -18 42!, 16 40!, 31 20!", darker(stone, 0.35)) +
      pen.line(
        "M-42 -14L-31 -10L-27 -16M40 -20L31 -17M20 46L17 37L22 33M-40 28L-31 26",
        INK,
        size * 0.013,
        0.6,
      );
    // At height 100 this is 54.52, and the sign starts 23.74 from the top, centred on the same 51%
    // line as the glow beneath it.
    const signSize = size * 0.58;
    return (
      halo(pen, whole(width, height), glow, 0.56) +
      placed(pen, { x: width / 2, y: height / 2, size }, () =>
        pen.shape(STONE, stone, {
          material: "steel",
          lineWidth: Math.max(2, size * 0.02),
          shadow: size * 0.06,
          details: cracks,
        }),
      ) +
      pen.ellipse(
        width / 2,
        height * 0.51,
        size * 0.33,
        size * 0.33,
        pen.around([`${glow}c0`, [`${glow}70`, 0.55], `${glow}00`]),
      ) +
      pen.icon(
        sign,
        (width - signSize) / 2,
        height * 0.51 - signSize / 2,
        signSize,
        lighter(glow, 0.35),
        {
          lineWidth: size * 0.035,
          hole: core ?? darker(glow, 0.6),
        },
      )
    );
  };
}

const experienceOrb: Draw = (pen, width, height) =>
  orb(pen, { x: width / 2, y: height / 2, size: width * 1.08 });

/** All three layers of a tile have one size and lie exactly over each other. */
function tileBase(pen: Pen, width: number, height: number): string {
  // At 154 by 176 the layers measure 142 by 164, 136 by 158 and 128 by 150; both insets count from
  // this box, not from each other.
  const box = inside(whole(width, height), 6);
  return (
    boxRect(pen, box, 18, INK) +
    boxRect(pen, inside(box, 3), 15, pen.down(["#4a5190", "#262a5c"])) +
    boxRect(
      pen,
      inside(box, 7),
      12,
      pen.around(["#3d4486", ["#23275a", 0.7], "#191b42"], 0.45, 0.7),
    )
  );
}

/**
 * The frame's line straddles this box: ink 9 wide at 8.5 covers 4 to 13 from the picture's edge,
 * which hides the tile's own rim starting at 6.
 */
const frameBox = (width: number, height: number) => inside(whole(width, height), 8.5);

const tileFrame: Draw = (pen, width, height) => goldFrame(pen, frameBox(width, height), 15);

/**
 * The blurred line goes first so that the thin pale one stays crisp on top of its glow.
 */
const tileSelection: Draw = (pen, width, height) => {
  const box = frameBox(width, height);
  return pen.blurred(outline(box, 16, "#ffe27a", 8), 2.6) + outline(box, 16, "#fffbe6", 4);
};

/** Wide soft light behind a picture or a text. */
const glow =
  (colour: Hex): Draw =>
  (pen, width, height) =>
    halo(pen, whole(width, height), colour, 0.47);

const counter: Draw = (pen, size) => badge(pen, size / 2, size / 2, size / 2, "#3a3f83");

export const runes: readonly Picture[] = [
  ...Object.entries(RUNES).flatMap(([name, rune]) => [
    ui(`consumables/${name}`, SMALL, runeStone(rune)),
    ui(`consumables/${name}_ui`, BIG, runeStone(rune)),
  ]),
  ui("consumables/cons_sphere_exp", SMALL, experienceOrb),
  ui("consumables/cons_sphere_exp_ui", BIG, experienceOrb),
  ui("fr_rune_base_ui", BIG, tileBase),
  ui("fr_rune_normal_ui", BIG, tileFrame),
  ui("fr_rune_select_ui", BIG, tileSelection),
  ui("fr_cons_dark_ui", [110, 126], tileBase),
  ui("consumables/item_counter_badge", [50, 50], counter),
  ui("consumables/fr_cons_counter_ui", [57, 57], counter),
  ui(
    "consumables/ico_equip_current",
    [28, 28],
    (pen, size) =>
      badge(pen, size / 2, size / 2, size / 2, "#2f9d4c") +
      pen.icon("check-mark", 7, 7, 14, "#ffffff", { lineWidth: 2 }),
  ),
  ui("consumables/market_item_glow", [386, 178], glow("#7fa8ff")),
];
