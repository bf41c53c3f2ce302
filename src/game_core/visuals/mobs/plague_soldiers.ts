// Looks of the plague soldiers, their generals and their dog.
import type { MobLook } from "../mob_look";
import { DEFAULT_FLARE, MUZZLE_FLASH, sparkHit } from "../presets";

/**
 * Groups mobs that move and fight alike, one row a group, in the form that makeVisuals turns into
 * a record. The configurer gives the ids of a row one shared record, so a changed number in the
 * elite row touches all eight of its mobs. From that row attack 1.5 and ability 1.7 go into the
 * attack part, while hit, death and idle become general animation speeds. Rows without a direction
 * face as their side does; both generals are fixed at -1. A row that names no muzzle, target or
 * flare sets no such effect. The 0.08 for sparkHit is seconds a frame, slower than burst's usual
 * 0.05.
 */
export const PLAGUE_SOLDIER_LOOKS = [
  {
    mobs: ["plagSolider_general"],
    direction: -1,
    tempo: { attack: 1.5, ability: 1.4, hit: 1.6, death: 1.8, idle: 0.5 },
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: ["plagSolider_generalInfected"],
    direction: -1,
    tempo: { attack: 1.5, ability: 1.4, hit: 1.6, death: 1.8, idle: 0.5 },
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: ["plagSolider_small_range2h"],
    tempo: { attack: 1.6, ability: 1.4, hit: 1.8, death: 1.9, idle: 0.4 },
    muzzle: MUZZLE_FLASH,
    target: sparkHit(0.08),
  },
  {
    mobs: [
      "plagSolider_small_melee1h",
      "plagSolider_small_range1h",
      "plagSolider_small_melee1hShoker",
    ],
    tempo: { attack: 1.6, ability: 1.7, hit: 1.8, death: 1.9, idle: 0.4 },
  },
  {
    mobs: [
      "plagSolider_medium_range2h",
      "plagSolider_medium_range2hGrenade",
      "plagSolider_medium_melee1h",
      "plagSolider_medium_range2hShotgun",
      "plagSolider_medium_range1h",
    ],
    tempo: { attack: 1.6, ability: 1.7, hit: 1.7, death: 1.8, idle: 0.4 },
  },
  {
    mobs: [
      "plagSolider_heavy_range2hGrenade",
      "plagSolider_heavy_melee1h",
      "plagSolider_heavy_range2hShotgun",
      "plagSolider_heavy_rangeHeavy",
      "plagSolider_heavy_meleeUnarmed",
    ],
    tempo: { attack: 1.6, ability: 1.7, hit: 1.8, death: 1.6, idle: 0.4 },
  },
  {
    mobs: [
      "plagSolider_elite_range2h",
      "plagSolider_elite_range2hRocket",
      "plagSolider_elite_range2hShotgun",
      "plagSolider_elite_range1h",
      "plagSolider_eliteInfected_range2h",
      "plagSolider_eliteInfected_range2hRocket",
      "plagSolider_eliteInfected_range2hShotgun",
      "plagSolider_eliteInfected_range1h",
    ],
    tempo: { attack: 1.5, ability: 1.7, hit: 1.7, death: 1.8, idle: 0.5 },
  },
  {
    mobs: ["plagSolider_scientist_mage"],
    tempo: { attack: 1.6, ability: 1.7, hit: 1.7, death: 1.8, idle: 0.4 },
  },
  {
    mobs: ["animal_dog_plagSolider"],
    tempo: { attack: 1.1, ability: 1.3, hit: 1.7, death: 1.8, idle: 0.4 },
  },
] as const satisfies readonly MobLook[];
