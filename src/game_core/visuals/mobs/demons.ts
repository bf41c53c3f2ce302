// Looks of the demons.
import { frames } from "../look";
import type { MobLook } from "../mob_look";
import { bolt, burst, DEFAULT_FLARE, GRENADE_EXPLOSION, LOB, MUZZLE_FLASH, shot } from "../presets";

/**
 * Belongs to the medium range2h demons alone; the Duskfall grenade is a constant of its own with
 * speed 4000, so the two can be tuned apart.
 */
const GRENADE = shot("fight:bullets/grenade", 0.16, 5000, LOB);
/**
 * Counting starts at the digits that end the id, so this gives 03, 04, 05 and 06, four frames with
 * the zero kept. A last number below 3 would give an empty list without an error.
 */
const FIREBALL = bolt(frames("fight:spritesheets/fireball/Fireball_1_03", 6), 0.5, 4000, LOB, {
  delta: 0.1,
  iterations: 99,
  angle: 90,
});
/**
 * Only the final 01 is counted up, to 07; the 3 before it belongs to the stem and stays.
 */
const FIREBALL_BURST = burst(frames("fight:spritesheets/explosion/Fireball_3_01", 7), 0.5);

/**
 * Every row sets direction to -1, so a new demon row without it would stand out from the rest.
 * Infected mobs are listed beside the healthy ones, and the boss at the end borrows the mages'
 * tempo, fireball and burst, so changing those changes him as well.
 */
export const DEMON_LOOKS = [
  {
    mobs: ["daemon_medium_range2h", "daemon_mediumInfected_range2h"],
    direction: -1,
    tempo: { attack: 2, ability: 1.5, hit: 1.8, death: 1.6, idle: 0.4 },
    projectiles: GRENADE,
    muzzle: MUZZLE_FLASH,
    target: GRENADE_EXPLOSION,
  },
  {
    mobs: [
      "daemon_medium_spear",
      "daemon_mediumInfected_spear",
      "daemon_medium_spearTutorial",
      "daemon_mediumInfected_spearTutorial",
    ],
    direction: -1,
    tempo: { attack: 2.3, ability: 1.8, hit: 1.6, death: 1.6, idle: 0.4 },
  },
  {
    mobs: [
      "daemon_small_range2h",
      "daemon_small_range2hSpecial",
      "daemon_smallInfected_range2h",
      "daemon_small_range2hTutorial",
      "daemon_smallInfected_range2hTutorial",
    ],
    direction: -1,
    tempo: { attack: 1.2, ability: 1.2, hit: 2.4, death: 2.4, idle: 0.3 },
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: ["daemon_heavy_rangeHeavy", "daemon_heavyInfected_rangeHeavy"],
    direction: -1,
    tempo: { attack: 1.8, ability: 2.3, hit: 1.6, death: 1.6, idle: 0.3 },
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: [
      "daemon_small_spearFirstFight",
      "daemon_small_spearTutorial",
      "daemon_small_spearSpecial",
      "daemon_small_spear",
      "daemon_smallInfected_spear",
    ],
    direction: -1,
    tempo: { attack: 2.1, ability: 2.4, hit: 2.3, death: 2.3, idle: 0.3 },
  },
  {
    mobs: ["daemon_heavy_melee1h", "daemon_heavyInfected_melee1h"],
    direction: -1,
    tempo: { attack: 2.1, ability: 2.6, hit: 2.4, death: 2.4, idle: 0.2 },
  },
  {
    mobs: [
      "daemon_small_mage",
      "daemon_small_mageFire",
      "daemon_smallInfected_mageFire",
      "daemon_smallInfected_mage",
      "daemon_bossFibbet",
    ],
    direction: -1,
    tempo: { attack: 1.5, ability: 3, hit: 2.5, death: 2, idle: 0.2 },
    projectiles: FIREBALL,
    target: FIREBALL_BURST,
  },
] as const satisfies readonly MobLook[];
