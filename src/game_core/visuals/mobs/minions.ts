// Looks of the dark god's minions; colours share the look of their kind.
import type { MobLook } from "../mob_look";

/**
 * Each colour is written out because MobId takes its members from these lists, so a new colour
 * must be added to the row of its kind to become a valid id. How far weapons share a row varies by
 * size: the small ones have a row per weapon, the medium ones a single row for three weapons in
 * three colours, nine ids, and among the heavy ones only magic stands apart.
 */
export const MINION_LOOKS = [
  {
    mobs: ["minion_small_meleeUnarmed", "minion_small_meleeUnarmed_blue"],
    tempo: { attack: 1.6, ability: 1.9, hit: 1.2, death: 2.1, idle: 0.4 },
  },
  {
    mobs: ["minion_small_magic", "minion_small_magic_red"],
    tempo: { attack: 1.3, ability: 1.8, hit: 1.2, death: 2.1, idle: 0.4 },
  },
  {
    mobs: ["minion_small_ranged1h", "minion_small_ranged1h_purple"],
    tempo: { attack: 1.7, ability: 2.1, hit: 1.2, death: 2.1, idle: 0.3 },
  },
  {
    mobs: [
      "minion_medium_meleeUnarmed",
      "minion_medium_meleeUnarmed_red",
      "minion_medium_meleeUnarmed_green",
      "minion_medium_melee1h",
      "minion_medium_melee1h_red",
      "minion_medium_melee1h_green",
      "minion_medium_ranged1h",
      "minion_medium_ranged1h_red",
      "minion_medium_ranged1h_green",
    ],
    tempo: { attack: 1.5, ability: 1.7, hit: 1.8, death: 2.1, idle: 0.3 },
  },
  {
    mobs: ["minion_heavy_magic", "minion_heavy_magic_blue", "minion_heavy_magic_red"],
    tempo: { attack: 1.6, ability: 1.9, hit: 1.6, death: 1.8, idle: 0.4 },
  },
  {
    mobs: [
      "minion_heavy_ranged1h",
      "minion_heavy_ranged1h_blue",
      "minion_heavy_ranged1h_red",
      "minion_heavy_melee1h",
      "minion_heavy_melee1h_blue",
      "minion_heavy_melee1h_red",
    ],
    tempo: { attack: 1.2, ability: 1.4, hit: 1.6, death: 1.8, idle: 0.4 },
  },
] as const satisfies readonly MobLook[];
