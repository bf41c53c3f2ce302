// Looks of the Duskfall soldiers and of the mech Grausel with its two arms.

import { frames } from "../look";
import type { MobLook } from "../mob_look";
import {
  BULLET_FLASH_FRAMES,
  bolt,
  DEFAULT_FLARE,
  DIRECT,
  GRENADE_EXPLOSION,
  LIGHTNING,
  LOB,
  MIDWAY,
  MUZZLE_FLASH,
  PLASMA_FRAMES,
  STRAIGHT,
  shot,
  sparkHit,
  TESLA_BEAM,
  TUBE,
  TUBE_BURST,
} from "../presets";

/**
 * The order of the keys matters: delta comes after the spread and replaces any that LIGHTNING has,
 * while template comes before it and would yield to one from there. The valkyrie's beam is built
 * on this record and inherits both.
 */
const DRONE_BEAM = { template: "ranged_flamethrower", ...LIGHTNING, delta: 0.04 };
/** Stays where it starts instead of following the weapon. */
const VALKYRIE_BEAM = { ...DRONE_BEAM, anchor_x: 0.03, snap_to_bone: false };
/**
 * Shared by five mobs of different bodies. The boss's plasma arm has its own bolt, so changes here
 * leave it alone.
 */
const PLASMA_BOLT = bolt(PLASMA_FRAMES, 0.08, 4000, DIRECT, { delta: 0.05, angle: 0 });
/**
 * Flies by MIDWAY, where the boss's bullets use the same image and 0.085 with STRAIGHT.
 */
const BULLET = shot("fight:bullets/pistol", 0.085, 4000, MIDWAY);
const GRENADE = shot("fight:bullets/grenade", 0.16, 4000, LOB);

// The boss is drawn as one body: each arm's shots name their own bone of it.
const MACHINE_GUN = "wp_attach_muzzle_main";
/**
 * Named once because the bolt and its flash both need it.
 */
const PLASMA_GUN = "wp_attach_muzzle_additional";
/**
 * The body's own shot, on a third bone, so that it does not start from either arm.
 */
const GRAUSEL_BULLET = shot("fight:bullets/pistol", 0.085, 5000, STRAIGHT, {
  source_bone_id: "wp_attach_muzzle_extra",
});
/**
 * The bone stands both on the shot and in its spawn; changing just one would part the flash from
 * the bullet.
 */
const GRAUSEL_MACHINE_GUN = shot("fight:projectiles/wp_bullet/pistol", 0.29, 4000, STRAIGHT, {
  source_bone_id: MACHINE_GUN,
  spawn: {
    scale: 0.5,
    delta: 0.07,
    iterations: 1,
    anchor_x: 0.1,
    anchor_y: 0.52,
    source_bone_id: MACHINE_GUN,
    resource_id: BULLET_FLASH_FRAMES,
  },
});
/**
 * The flash frames run from wp_plasm_flash_1 to wp_plasm_flash_4. The first id ends in a single
 * digit, so no zeros are put in front.
 */
const GRAUSEL_PLASMA_GUN = bolt(PLASMA_FRAMES, 0.15, 3000, DIRECT, {
  delta: 0.05,
  angle: 0,
  source_bone_id: PLASMA_GUN,
  spawn: {
    scale: 0.8,
    delta: 0.05,
    iterations: 1,
    anchor_x: 0.05,
    anchor_y: 0.6,
    source_bone_id: PLASMA_GUN,
    resource_id: frames("fight:bullets/wp_plasm_flash_1", 4),
  },
});

/**
 * Rows follow weapon and tempo rather than body: the ubermerds are spread over three of them, and
 * the juggernauts over four, of which only the melee one sets width. Moving a mob to another row
 * therefore changes its tempo along with its effects. The rocket row has an explosion on the
 * target but no projectile, and the exoskeleton with the Riffle likewise pairs a muzzle flash with
 * sparks only. The boss and his arms come last, each with its own projectile and no tempo.
 */
export const DUSKFALL_LOOKS = [
  {
    mobs: ["df_soldier_melee1h"],
    direction: -1,
    tempo: { attack: 1.7, ability: 1.5, hit: 1.8, death: 1.5, idle: 0.8 },
  },
  {
    mobs: ["df_ubermerd_range2hFlamer", "df_ubermerd_range2hPoison"],
    direction: -1,
    tempo: { attack: 1.9, ability: 1.5, hit: 1.8, death: 1.8, idle: 0.6 },
  },
  {
    mobs: ["df_juggernaut_melee1hDrill", "df_juggernaut_melee1hFist"],
    tempo: { attack: 1.4, ability: 1.4, hit: 1.8, death: 1.7, idle: 0.6 },
    width: 200,
  },
  {
    mobs: ["df_turret_rangeTesla", "df_ubermerd_range2hTesla"],
    tempo: { attack: 1.8, ability: 1.7, hit: 1.6, death: 1.7, idle: 0.5 },
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["df_ufodrone_rangeTesla"],
    tempo: { attack: 1.6, ability: 1.3, hit: 1.4, death: 1.7, idle: 0.5 },
    ranged: DRONE_BEAM,
  },
  {
    mobs: ["df_valkyrie_range1hTesla"],
    tempo: { attack: 1.4, ability: 1.8, hit: 1.4, death: 1.5, idle: 0.6 },
    ranged: VALKYRIE_BEAM,
  },
  {
    mobs: [
      "df_ubermerd_range2hPlasma",
      "df_juggernaut_range2hPlasma",
      "df_valkyrie_range1hPlasma",
      "df_ufodrone_rangePlasma",
      "df_exoskeleton_HeavyGun",
    ],
    tempo: { attack: 1.5, ability: 1.7, hit: 1.5, death: 1.5, idle: 0.5 },
    projectiles: PLASMA_BOLT,
  },
  {
    mobs: ["df_exoskeleton_Riffle"],
    tempo: { attack: 1.5, ability: 1.7, hit: 1.7, death: 1.5, idle: 0.5 },
    muzzle: MUZZLE_FLASH,
    target: sparkHit(0.08),
  },
  {
    mobs: ["df_soldier_range2h"],
    tempo: { attack: 1.6, ability: 2.1, hit: 1.7, death: 1.5, idle: 0.6 },
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: [
      "df_soldier_range1h",
      "df_soldier_range2hShotgun",
      "df_juggernaut_range2hMashinegun",
      "df_valkyrie_range1hPistol",
      "df_turret_rangeMashingun",
      "df_ufodrone_rangeMashingun",
      "df_vakrin",
      "df_vakrin2",
    ],
    tempo: { attack: 1.6, ability: 1.5, hit: 1.8, death: 1.6, idle: 0.5 },
    projectiles: BULLET,
  },
  {
    mobs: ["df_soldier_range2hGrenade"],
    direction: -1,
    tempo: { attack: 1.7, ability: 1.5, hit: 1.8, death: 1.5, idle: 0.6 },
    projectiles: GRENADE,
    target: GRENADE_EXPLOSION,
  },
  {
    mobs: ["df_soldier_rangeHeavy", "df_juggernaut_rangeHeavy", "df_turret_rangeRocket"],
    direction: -1,
    tempo: { attack: 1.7, ability: 1.5, hit: 1.8, death: 1.5, idle: 0.6 },
    target: GRENADE_EXPLOSION,
  },
  {
    mobs: ["df_scientist_range1h"],
    tempo: { attack: 2.1, ability: 1.5, hit: 1.9, death: 1.6, idle: 0.4 },
    projectiles: TUBE,
    target: TUBE_BURST,
  },
  {
    mobs: ["df_victim_melee1h"],
    tempo: { attack: 1.2, ability: 1.2, hit: 1.6, death: 1.8, idle: 0.4 },
  },
  {
    mobs: ["df_exoskeleton_Machete", "df_exoskeleton_Axe"],
    tempo: { attack: 1.8, ability: 1.2, hit: 1.6, death: 1.8, idle: 0.4 },
  },
  { mobs: ["df_marit"], tempo: { attack: 1.4, ability: 1.1, hit: 1.8, death: 1.6, idle: 0.7 } },
  { mobs: ["df_grausel"], projectiles: GRAUSEL_BULLET },
  { mobs: ["df_grausel_machineGun"], projectiles: GRAUSEL_MACHINE_GUN },
  { mobs: ["df_grausel_plasmaGun"], projectiles: GRAUSEL_PLASMA_GUN },
] as const satisfies readonly MobLook[];
