// Colours of the interface: who wants another button or frame picks from here.
import type { Hex } from "../art/colour";

/** Top, middle and bottom of the face, then the lip below it, which also lines the text. */
export type ButtonColours = readonly [top: Hex, middle: Hex, bottom: Hex, lip: Hex];

export const BUTTONS = {
  yellow: ["#ffe66e", "#ffc21f", "#f28f0c", "#9c430c"],
  grey: ["#d3dbea", "#9fabc6", "#74819f", "#3a4461"],
  pink: ["#ffa3cf", "#f5568f", "#cf2a6d", "#761243"],
  green: ["#c4f473", "#63cc33", "#2f9f2c", "#135a29"],
  disabled: ["#8d94b0", "#6d7493", "#555b7a", "#33384f"],
} as const satisfies Record<string, ButtonColours>;

export const BARS = {
  green: ["#d3ff7c", "#5bd12f", "#25912a"],
  red: ["#ff9c8a", "#f03a3a", "#a3163a"],
  blue: ["#9fe8ff", "#2fa0f5", "#1f55c0"],
  yellow: ["#fff3a0", "#ffc526", "#e07f10"],
  violet: ["#e9b5ff", "#a44df0", "#5f22b0"],
} as const satisfies Record<string, readonly Hex[]>;

export type BarColour = keyof typeof BARS;

/** Light and dark tone of each rarity, by the names that the game's records use. */
export const RARITY = {
  Common: ["#aab4c8", "#5b6680"],
  Rare: ["#c77dff", "#6a23b8"],
  Epic: ["#ffc23d", "#c2560f"],
} as const satisfies Record<string, readonly [Hex, Hex]>;

export type Rarity = keyof typeof RARITY;

export const PANEL: readonly Hex[] = ["#38407f", "#272a5e", "#1a1b42"];
export const INSET: readonly Hex[] = ["#12122f", "#1c1e48"];
export const GOLD: readonly Hex[] = ["#ffe9a0", "#e7a02e", "#a85a1c"];
/** Gold on a frame of any height: bright edges above and below. */
export const GOLD_RIM = [
  ["#ffe9a0", 0],
  ["#e7a02e", 0.3],
  ["#a85a1c", 0.75],
  ["#f0b548", 1],
] as const;
/** The two sides of a fight. */
export const OWN_SIDE: Hex = "#0cff0d";
export const ENEMY_SIDE: Hex = "#ff0042";
