// Looks of the chosen and of the dark doubles of nine heroes.
import type { MobLook } from "../mob_look";

/**
 * One row is enough because the five mobs have the same tempo and no effects of their own. A mob
 * that needs a different value must leave this list for a row of its own, as a row applies to all
 * its ids.
 */
export const CHOSEN_LOOKS = [
  {
    mobs: [
      "chosen_ranged2hTesla",
      "chosen_ranged2hPlasma",
      "chosen_rangedHeavyMachinegun",
      "chosen_rangedHeavy",
      "chosen_melee1h",
    ],
    tempo: { attack: 1.5, ability: 1.8, hit: 1.5, death: 1.8, idle: 0.6 },
  },
] as const satisfies readonly MobLook[];

/**
 * Each double has a row to itself since no two tempos are equal: veltran and cindra, for instance,
 * differ in ability, hit and death. Kept as a list apart from the chosen, it is spread into
 * MOB_LOOKS after them.
 */
export const DARK_HERO_LOOKS = [
  {
    mobs: ["darkHero_rilk"],
    tempo: { attack: 1.6, ability: 0.9, hit: 1.7, death: 1.6, idle: 0.6 },
  },
  {
    mobs: ["darkHero_solvane"],
    tempo: { attack: 1.7, ability: 1.9, hit: 1.9, death: 1.7, idle: 0.4 },
  },
  {
    mobs: ["darkHero_brannoc"],
    tempo: { attack: 1.5, ability: 1.4, hit: 1.8, death: 1.4, idle: 0.5 },
  },
  {
    mobs: ["darkHero_wenna"],
    tempo: { attack: 1.6, ability: 1.7, hit: 1.5, death: 1.3, idle: 0.4 },
  },
  {
    mobs: ["darkHero_cindra"],
    tempo: { attack: 1.6, ability: 1.3, hit: 1.7, death: 1.5, idle: 0.4 },
  },
  {
    mobs: ["darkHero_korvald"],
    tempo: { attack: 1.5, ability: 1.4, hit: 1.6, death: 2, idle: 0.6 },
  },
  {
    mobs: ["darkHero_hallek"],
    tempo: { attack: 1.9, ability: 1.2, hit: 1.8, death: 1.6, idle: 0.4 },
  },
  {
    mobs: ["darkHero_veltran"],
    tempo: { attack: 1.6, ability: 1.2, hit: 1.9, death: 1.6, idle: 0.4 },
  },
  {
    mobs: ["darkHero_tamsel"],
    tempo: { attack: 1.9, ability: 2.1, hit: 1.8, death: 1.7, idle: 0.6 },
  },
] as const satisfies readonly MobLook[];
