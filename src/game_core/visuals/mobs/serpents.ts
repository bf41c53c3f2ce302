// Looks of the serpent race. The tempo goes with the body, not with the weapon.
import type { MobLook } from "../mob_look";
import { DEFAULT_FLARE, MUZZLE_FLASH, redShot, TESLA_BEAM } from "../presets";

/**
 * Pairs each serpent body with its pace and each weapon with its effects. The rows pick from the
 * tempo constants, so a ranged and a melee mob of one build move alike and differ in the effects
 * that their rows add. Changing a constant changes every row that names it. makeVisuals only reads
 * the numbers into new objects, which lets rows share one constant.
 */
const LIGHT_BORG = { attack: 1.4, ability: 2, hit: 2.1, death: 1.7, idle: 0.3 };
const HEAVY_BORG = { attack: 1.8, ability: 1.2, hit: 1.8, death: 2.1, idle: 0.4 };
const MEDIUM_BORG = { attack: 1.5, ability: 1.2, hit: 2.1, death: 1.8, idle: 0.3 };
const MEDIUM_SCORPION = { attack: 1.6, ability: 1.2, hit: 1.7, death: 1.5, idle: 0.4 };
/**
 * Three rows use this one and differ in effects alone: a beam, a muzzle flash with flare, and
 * none.
 */
const LIGHT_SCORPION = { attack: 1.8, ability: 1.4, hit: 1.7, death: 1.7, idle: 0.3 };
const FLYER = { attack: 1.7, ability: 1.2, hit: 1.9, death: 1.5, idle: 0.5 };

/**
 * Each row is fixed at -1, whatever side the mob stands on. redShot spreads projectiles, muzzle
 * and target into a row, and its number scales the muzzle flash alone: 0.5 halves it, while bolt
 * and burst keep their size. The rat has no ability factor, so makeVisuals leaves ability_speed
 * out.
 */
export const SERPENT_LOOKS = [
  {
    mobs: ["poloz_borg_light_range2h", "poloz_borg_lightInfected_range2h"],
    direction: -1,
    tempo: LIGHT_BORG,
    ...redShot(1),
  },
  {
    mobs: ["poloz_borg_heavy_range2h", "poloz_borg_heavyInfected_range2h"],
    direction: -1,
    tempo: HEAVY_BORG,
    ...redShot(1),
  },
  {
    mobs: ["poloz_borg_medium_range2h", "poloz_borg_mediumInfected_range2h"],
    direction: -1,
    tempo: MEDIUM_BORG,
    ...redShot(0.5),
  },
  {
    mobs: ["poloz_scorp_medium_range1h"],
    direction: -1,
    tempo: MEDIUM_SCORPION,
    ...redShot(0.5),
  },
  {
    mobs: ["poloz_scorp_light_rangeTesla"],
    direction: -1,
    tempo: LIGHT_SCORPION,
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["poloz_scorp_light_rangeMashingun"],
    direction: -1,
    tempo: LIGHT_SCORPION,
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  { mobs: ["poloz_rat"], direction: -1, tempo: { attack: 1.7, hit: 1.5, death: 1.6, idle: 0.4 } },
  {
    mobs: ["poloz_scorp_light_melee", "poloz_scorp_light_meleeTnt"],
    direction: -1,
    tempo: LIGHT_SCORPION,
  },
  {
    mobs: ["poloz_flyer_range1h"],
    direction: -1,
    tempo: FLYER,
    ...redShot(0.5),
  },
  { mobs: ["poloz_flyer_melee1h"], direction: -1, tempo: FLYER },
  { mobs: ["poloz_scorp_medium_melee1h"], direction: -1, tempo: MEDIUM_SCORPION },
  {
    mobs: ["poloz_borg_light_melee2h", "poloz_borg_lightInfected_melee2h"],
    direction: -1,
    tempo: LIGHT_BORG,
  },
  {
    mobs: ["poloz_borg_medium_melee2h", "poloz_borg_mediumInfected_melee2h"],
    direction: -1,
    tempo: MEDIUM_BORG,
  },
  {
    mobs: ["poloz_borg_heavy_melee2h", "poloz_borg_heavyInfected_melee2h"],
    direction: -1,
    tempo: HEAVY_BORG,
  },
  {
    mobs: ["poloz_lurran"],
    direction: -1,
    tempo: { attack: 1.6, ability: 1.4, hit: 1.6, death: 1.6, idle: 0.3 },
  },
] as const satisfies readonly MobLook[];
