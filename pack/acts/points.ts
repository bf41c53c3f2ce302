// Medals on the points of the maps: they tell who waits there.
import type { Hex } from "../art/colour";
import { packFileOf, picturesOf } from "../interface/picture";
import { badge } from "../interface/shapes";
import type { PackFile } from "../pack_file";

const SIZE = [64, 64] as const;

/**
 * Each key becomes part of a file name: "fight" is written as points/pt_fight. Renaming a key
 * therefore renames its picture.
 */
const POINTS: Record<string, readonly [icon: string, field: Hex, colour?: Hex]> = {
  fight: ["crossed-swords", "#5a6aa8"],
  demon: ["imp-laugh", "#c8382e", "#ffd8a0"],
  serpent: ["snake", "#b0582a", "#ffe6b0"],
  soldier: ["gas-mask", "#5a7a3a", "#f0f0c8"],
  alien: ["alien-stare", "#2a8aa8", "#d0fff4"],
  abyss: ["octopus", "#1f7a78", "#c8ffd8"],
  plague: ["plague-doctor-profile", "#8a7a2c", "#fff2c8"],
  minion: ["daemon-skull", "#5a2fa0", "#e8c8ff"],
  hero: ["cowled", "#3a2450", "#ff8ae8"],
  boss: ["crowned-skull", "#a01f3c", "#ffe08a"],
};

const map = picturesOf("arcs_arc00_map");
const ui = picturesOf("textures_ui");

/**
 * With no third entry in the look, the spread leaves `colour` undefined and the icon turns white,
 * as for "fight". At size 64 the badge measures 30.72 from its middle and the icon is 38.4 wide,
 * centred across.
 */
const medal = (icon: string, field: Hex, colour: Hex = "#ffffff") =>
  ((pen, size) =>
    badge(pen, size / 2, size / 2, size * 0.48, field) +
    pen.icon(icon, size * 0.2, size * 0.19, size * 0.6, colour, {
      lineWidth: 4,
    })) satisfies Parameters<typeof map>[2];

/**
 * The dialogue medal stands apart from the table because it goes to another bundle and folder.
 */
export const points: readonly PackFile[] = [
  ...Object.entries(POINTS).map(([name, look]) => map(`points/pt_${name}`, SIZE, medal(...look))),
  ui("campaign_map/map_dialogue_generic", SIZE, medal("conversation", "#2857cf")),
].map(packFileOf);
