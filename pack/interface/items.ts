// The hundred kinds of items: odd finds that heroes carry. Each shows one thing and the texts name it;
// the name of a kind lists its rarity and what it gives (health, attack, ability power, then a second gift).
import type { Hex } from "../art/colour";
import { type Draw, type Picture, picturesOf } from "./picture";

/**
 * item() takes this pair apart by position: the icon name goes to pen.icon, which looks up its
 * path, and the colour becomes the middle of the icon's fill.
 */
type Look = readonly [icon: string, colour: Hex];

/**
 * Shared tints for the three tables below; a colour used by one kind only stands in its row as a
 * literal. Pen.icon turns a tint into a whole range: lightened by 0.5 at the top, the tint itself
 * in the middle, darkened by 0.25 at the bottom and by 0.52 behind the holes. Changing a constant
 * therefore recolours each item that uses it, across all rarities.
 */
const STEEL = "#b4c6e4";
const GOLD = "#ffb92e";
const WOOD = "#b9743a";
const BONE = "#efe2c0";
const STONE = "#aaa6bd";
const RED = "#f0504a";
const GREEN = "#6fc83f";
const BLUE = "#4fa8ff";
const VIOLET = "#b070f0";
const PINK = "#ff7ab8";
const TEAL = "#3fd0c0";
const BRASS = "#d99a45";

/**
 * The key becomes the file name, so renaming one renames the picture. The keys are plain strings,
 * which means the compiler won't notice a misspelt one. The order of the parts counts too:
 * common_at_ap and common_ap_at are two kinds with different icons.
 */
const COMMON: Record<string, Look> = {
  common_hp: ["rock", STONE],
  common_at: ["claw-hammer", STEEL],
  common_ap: ["candle-light", "#ffe08a"],
  common_hp_at: ["boxing-glove", RED],
  common_hp_ap: ["coffee-mug", "#e8edf8"],
  common_at_ap: ["pencil", "#ffc83a"],
  common_ap_at: ["lantern-flame", BRASS],
  common_hp_crit: ["clover", GREEN],
  common_at_crit: ["perspective-dice-six-faces-six", "#f4f0ff"],
  common_ap_crit: ["horseshoe", STEEL],
  common_hp_rageIn: ["chili-pepper", RED],
  common_at_rageIn: ["hunting-horn", BONE],
  common_ap_rageIn: ["whistle", STEEL],
  common_hp_dDemons: ["garlic", "#f6eedc"],
  common_at_dDemons: ["stake-hammer", WOOD],
  common_ap_dDemons: ["water-flask", BLUE],
  common_hp_dCrystals: ["protection-glasses", TEAL],
  common_at_dCrystals: ["war-pick", STEEL],
  common_ap_dCrystals: ["tuning-fork", STEEL],
  common_hp_ap_t4: ["teapot", "#8fb8ff"],
  common_hp_at_t4: ["leather-boot", WOOD],
  common_at_dCrystals_t4: ["flat-hammer", STEEL],
  common_at_t4: ["crowbar", RED],
};

/**
 * The first 21 rows are a full grid: hp, at and ap, each with the same seven second gifts. The
 * pairs of two stats after them cover only some of those gifts. A kind ending in _t4 is an entry
 * of its own beside the plain one, as with the dynamite and the drill for rare_at_dCrystals.
 */
const RARE: Record<string, Look> = {
  rare_hp_crit: ["acorn", STEEL],
  rare_hp_rageIn: ["soda-can", RED],
  rare_hp_dDemons: ["prayer-beads", WOOD],
  rare_hp_dHumans: ["gas-mask", "#7f9a6a"],
  rare_hp_dAlien: ["astronaut-helmet", "#e8edf8"],
  rare_hp_dTech: ["rubber-boot", "#ffd04a"],
  rare_hp_dCrystals: ["mirror-mirror", VIOLET],
  rare_at_crit: ["dart", RED],
  rare_at_rageIn: ["drum", RED],
  rare_at_dDemons: ["gothic-cross", STEEL],
  rare_at_dHumans: ["cactus", GREEN],
  rare_at_dAlien: ["bug-net", TEAL],
  rare_at_dTech: ["monkey-wrench", STEEL],
  rare_at_dCrystals: ["dynamite", RED],
  rare_ap_crit: ["crystal-ball", VIOLET],
  rare_ap_rageIn: ["bubbling-flask", GREEN],
  rare_ap_dDemons: ["ringing-bell", GOLD],
  rare_ap_dHumans: ["voodoo-doll", WOOD],
  rare_ap_dAlien: ["pocket-radio", "#7f8fae"],
  rare_ap_dTech: ["magnet", RED],
  rare_ap_dCrystals: ["prism", TEAL],
  rare_hp_at_crit: ["cookie", BRASS],
  rare_hp_at_rageIn: ["honey-jar", GOLD],
  rare_hp_at_dDemons: ["totem-mask", WOOD],
  rare_hp_at_dCrystals: ["mining-helmet", GOLD],
  rare_hp_ap_rageIn: ["spiral-lollipop", PINK],
  rare_at_ap_crit: ["compass", BRASS],
  rare_at_ap_rageIn: ["pan-flute", "#c8a05a"],
  rare_at_ap_dDemons: ["notebook", "#5a8ae0"],
  rare_at_ap_dCrystals: ["magnifying-glass", BRASS],
  rare_at_dCrystals_t4: ["drill", "#ffb02e"],
  rare_ap_rageIn_t4: ["magic-lamp", GOLD],
  rare_hp_at_crit_t4: ["bear-head", "#b0784a"],
};

/**
 * Two full grids of 21 rows, dHp, dAt and dAp first and then the pairs hp_at, hp_ap and at_ap,
 * each with the same seven gifts, followed by two _t4 kinds. Upper and lower case matter in these
 * keys, since they end up in the file names.
 */
const EPIC: Record<string, Look> = {
  epic_dHp_crit: ["scarab-beetle", TEAL],
  epic_dHp_rageIn: ["heart-organ", RED],
  epic_dHp_dDemons: ["ankh", GOLD],
  epic_dHp_dHumans: ["iron-mask", STEEL],
  epic_dHp_dAlien: ["cosmic-egg", VIOLET],
  epic_dHp_dTech: ["turtle-shell", GREEN],
  epic_dHp_dCrystals: ["stone-sphere", STONE],
  epic_dAt_crit: ["shuriken", STEEL],
  epic_dAt_rageIn: ["saber-tooth", BONE],
  epic_dAt_dDemons: ["trident", GOLD],
  epic_dAt_dHumans: ["guillotine", WOOD],
  epic_dAt_dAlien: ["rocket", "#e8edf8"],
  epic_dAt_dTech: ["oil-can", RED],
  epic_dAt_dCrystals: ["diamond-hilt", BLUE],
  epic_dAp_crit: ["third-eye", VIOLET],
  epic_dAp_rageIn: ["dragon-orb", RED],
  epic_dAp_dDemons: ["eye-of-horus", GOLD],
  epic_dAp_dHumans: ["puppet", WOOD],
  epic_dAp_dAlien: ["ringed-planet", "#f0a04a"],
  epic_dAp_dTech: ["microchip", GREEN],
  epic_dAp_dCrystals: ["rune-stone", TEAL],
  epic_hp_at_crit: ["crown", GOLD],
  epic_hp_at_rageIn: ["beer-stein", GOLD],
  epic_hp_at_dDemons: ["viking-helmet", STEEL],
  epic_hp_at_dHumans: ["pirate-hat", "#5a5f88"],
  epic_hp_at_dAlien: ["vintage-robot", STEEL],
  epic_hp_at_dTech: ["battery-pack", GREEN],
  epic_hp_at_dCrystals: ["matryoshka-dolls", RED],
  epic_hp_ap_crit: ["gem-pendant", RED],
  epic_hp_ap_rageIn: ["egyptian-urns", BRASS],
  epic_hp_ap_dDemons: ["dream-catcher", TEAL],
  epic_hp_ap_dHumans: ["drama-masks", "#f4f0ff"],
  epic_hp_ap_dAlien: ["globe", BLUE],
  epic_hp_ap_dTech: ["old-microphone", STEEL],
  epic_hp_ap_dCrystals: ["emerald", GREEN],
  epic_at_ap_crit: ["pocket-watch", GOLD],
  epic_at_ap_rageIn: ["guitar", RED],
  epic_at_ap_dDemons: ["evil-book", VIOLET],
  epic_at_ap_dHumans: ["black-book", "#4a5f9a"],
  epic_at_ap_dAlien: ["telescope", BRASS],
  epic_at_ap_dTech: ["joystick", RED],
  epic_at_ap_dCrystals: ["ray-gun", TEAL],
  epic_hp_ap_crit_t4: ["tied-scroll", "#f2d8a0"],
  epic_hp_ap_rageIn_t4: ["dragon-head", "#ff8a2a"],
};

/**
 * Draws a soft white halo that fades to nothing at its rim, then the icon over it. Only the width
 * is read, so the picture has to be square. At 160 the halo has a radius of 76.8 around (80, 80),
 * and the icon fills a square of 128 from (16, 15.2) with a line width of 7.68.
 */
const item =
  ([icon, colour]: Look): Draw =>
  (pen, side) =>
    pen.ellipse(
      side / 2,
      side / 2,
      side * 0.48,
      side * 0.48,
      pen.around(["#ffffff58", ["#ffffff28", 0.5], "#ffffff00"]),
    ) + pen.icon(icon, side * 0.1, side * 0.095, side * 0.8, colour, { lineWidth: side * 0.048 });

/**
 * Spreading the tables into one object would let a later key replace an equal earlier one; the
 * rarity at the front of each key keeps them apart. The entry common_hp becomes common_hp.png in
 * this bundle.
 */
export const items: readonly Picture[] = Object.entries({ ...COMMON, ...RARE, ...EPIC }).map(
  ([name, look]) => picturesOf("textures_ui_items")(name, [160, 160], item(look)),
);
