// Looks of the aliens. The tempo goes with the body; the infected share the look of the healthy.
import type { MobLook } from "../mob_look";
import {
  BULLET_FLASH_FRAMES,
  bolt,
  DEFAULT_FLARE,
  MUZZLE_FLASH,
  PLASMA_FRAMES,
  redBurst,
  STRAIGHT,
  shot,
  sparkHit,
  TESLA_BEAM,
} from "../presets";

/**
 * Serves the spiders' one-handed ranged rows only. The row with their two-handed and melee weapons
 * writes its own tempo, with attack 1.7 and ability 1.5 instead of 1.4 and 1.2, so a change here
 * does not reach it.
 */
const SPIDER = { attack: 1.4, ability: 1.2, hit: 1.8, death: 1.6, idle: 0.5 };
/**
 * Shared by reference among all the heavy robot rows, so one edit retimes them whatever weapon
 * they hold.
 */
const HEAVY_ROBOT = { attack: 1.7, ability: 1.9, hit: 1.6, death: 1.9, idle: 0.4 };
const MEDIUM_ROBOT = { attack: 1.8, ability: 1.5, hit: 2.1, death: 1.8, idle: 0.6 };
/**
 * Used with and without a weapon: the unarmed flies have this tempo and no effects at all.
 */
const FLY = { attack: 1.8, ability: 0.9, hit: 1.9, death: 1.9, idle: 0.5 };
const HAMAT = { attack: 1.5, ability: 1.9, hit: 1.9, death: 1.5, idle: 0.5 };

/** The flies carry their weapon on a bone of their own. */
const FLY_WEAPON = "ch_attach_weapon_muzzle";

/**
 * Only the speed differs between users: 4000 for spiders, 5000 for the turret, 6000 for medium
 * robots, flies and hamats. The image and the 0.085 are common to them, so changing either alters
 * the bullets of all these bodies.
 */
const bullet = (speed: number) => shot("fight:bullets/pistol", 0.085, speed, STRAIGHT);
/**
 * One record stands in several rows. The flies need another bone, so their row spreads this into a
 * new object and puts source_bone_id after the spread, where it wins over a value from here.
 * Setting the bone on this record itself would move the plasma of spiders, robots and hamats too.
 */
const PLASMA = bolt(PLASMA_FRAMES, 0.24, 3000, STRAIGHT);
/**
 * The bone is passed in because the flies' weapon hangs on another one than that of the other
 * bodies. It is written twice, for the projectile and for the flash in spawn, and both must name
 * the same bone or the flash would be tied to a different place than the shot.
 */
const laser = (weaponBone: string) =>
  shot("fight:projectiles/wp_bullet/pistol", 0.2, 3000, STRAIGHT, {
    source_bone_id: weaponBone,
    spawn: {
      scale: 0.5,
      delta: 0.07,
      iterations: 1,
      anchor_x: 0.1,
      anchor_y: 0.52,
      delayed_start: false,
      source_bone_id: weaponBone,
      resource_id: BULLET_FLASH_FRAMES,
    },
  });

/**
 * The weapon decides which effects a row has. Tesla rows mostly set ranged and nothing else,
 * though the flies' Tesla shares their plasma bolt. Plasma goes with redBurst(0.6), laser with
 * redBurst(0.4), and bullets with sparkHit(0.05), except for the turret, which has no target
 * effect. The heavy machinegun and the hamats' one-handed rifle show a muzzle flash and flare
 * without a projectile. As const keeps each id as a literal, which MobId is built from; with plain
 * strings that union would accept any text. Ids count letter by letter: spiders end in Laser, the
 * other bodies in Lazer.
 */
export const ALIEN_LOOKS = [
  {
    mobs: ["alien_robotTurret"],
    direction: 1,
    tempo: { attack: 1.4, ability: 1.1, hit: 1.8, death: 1.6, idle: 0.4 },
    projectiles: bullet(5000),
  },
  {
    mobs: ["alien_robotEnergyCell"],
    direction: 1,
    tempo: { attack: 1.3, ability: 1, hit: 1.3, death: 1.5, idle: 0.4 },
  },
  {
    mobs: ["alien_robotSpiderInfected_range1hTesla", "alien_robotSpider_range1hTesla"],
    tempo: SPIDER,
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["alien_robotSpiderInfected_range1hPlasma", "alien_robotSpider_range1hPlasma"],
    tempo: SPIDER,
    projectiles: PLASMA,
    target: redBurst(0.6),
  },
  {
    mobs: ["alien_robotSpiderInfected_range1hLaser", "alien_robotSpider_range1hLaser"],
    tempo: SPIDER,
    projectiles: laser("wp_attach_muzzle"),
    target: redBurst(0.4),
  },
  {
    mobs: [
      "alien_robotSpiderInfected_range1h",
      "alien_robotSpider_range1hRilk",
      "alien_robotSpider_range1h",
    ],
    tempo: SPIDER,
    projectiles: bullet(4000),
    target: sparkHit(0.05),
  },
  {
    mobs: [
      "alien_robotSpider_range2hLaser",
      "alien_robotSpider_range2hRifle",
      "alien_robotSpider_range2hPlasma",
      "alien_robotSpider_range2hTesla",
      "alien_robotSpider_melee1h",
      "alien_robotSpiderInfected_range2hLaser",
      "alien_robotSpiderInfected_range2hRifle",
      "alien_robotSpiderInfected_range2hPlasma",
      "alien_robotSpiderInfected_range2hTesla",
      "alien_robotSpiderInfected_melee1h",
    ],
    tempo: { attack: 1.7, ability: 1.5, hit: 1.8, death: 1.6, idle: 0.5 },
  },
  {
    mobs: [
      "alien_robotHeavy_meleeUnarmed",
      "alien_robotHeavy_melee1h",
      "alien_robotHeavyInfected_meleeUnarmed",
      "alien_robotHeavyInfected_melee1h",
    ],
    tempo: HEAVY_ROBOT,
  },
  {
    mobs: ["alien_robotHeavy_range2hTesla", "alien_robotHeavyInfected_range2hTesla"],
    tempo: HEAVY_ROBOT,
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["alien_robotHeavy_range2hLazer", "alien_robotHeavyInfected_range2hLazer"],
    tempo: HEAVY_ROBOT,
    projectiles: laser("wp_attach_muzzle"),
    target: redBurst(0.4),
  },
  {
    mobs: ["alien_robotHeavy_range2hPlasma", "alien_robotHeavyInfected_range2hPlasma"],
    tempo: HEAVY_ROBOT,
    projectiles: PLASMA,
    target: redBurst(0.6),
  },
  {
    mobs: ["alien_robotHeavy_range2hMachinegun", "alien_robotHeavyInfected_range2hMachinegun"],
    tempo: HEAVY_ROBOT,
    muzzle: { ...MUZZLE_FLASH, scale: 0.35 },
    flare: DEFAULT_FLARE,
  },
  {
    mobs: [
      "alien_robotMedium_melee1hSword",
      "alien_robotMedium_melee1hClubRilk",
      "alien_robotMedium_melee1hClub",
      "alien_robotMediumInfected_melee1hSword",
      "alien_robotMediumInfected_melee1hClub",
    ],
    tempo: MEDIUM_ROBOT,
  },
  {
    mobs: ["alien_robotMedium_range2hPlasma", "alien_robotMediumInfected_range2hPlasma"],
    tempo: MEDIUM_ROBOT,
    projectiles: PLASMA,
    target: redBurst(0.6),
  },
  {
    mobs: ["alien_robotMedium_range2hTesla", "alien_robotMediumInfected_range2hTesla"],
    tempo: MEDIUM_ROBOT,
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["alien_robotMedium_range2hRifle", "alien_robotMediumInfected_range2hRifle"],
    tempo: MEDIUM_ROBOT,
    projectiles: bullet(6000),
    target: sparkHit(0.05),
  },
  {
    mobs: ["alien_robotMedium_range2hLazer", "alien_robotMediumInfected_range2hLazer"],
    tempo: MEDIUM_ROBOT,
    projectiles: laser("wp_attach_muzzle"),
    target: redBurst(0.4),
  },
  { mobs: ["alien_fly_meleeUnarmed", "alien_flyInfected_meleeUnarmed"], tempo: FLY },
  {
    mobs: ["alien_fly_range2hRifle", "alien_flyInfected_range2hRifle"],
    tempo: FLY,
    projectiles: bullet(6000),
    target: sparkHit(0.05),
  },
  {
    mobs: [
      "alien_fly_range2hPlasma",
      "alien_flyInfected_range2hPlasma",
      "alien_fly_range2hTesla",
      "alien_flyInfected_range2hTesla",
    ],
    tempo: FLY,
    projectiles: { ...PLASMA, source_bone_id: FLY_WEAPON },
    target: redBurst(0.6),
  },
  {
    mobs: ["alien_fly_range2hLazer", "alien_flyInfected_range2hLazer"],
    tempo: FLY,
    projectiles: laser(FLY_WEAPON),
    target: redBurst(0.4),
  },
  {
    mobs: [
      "alien_hamat_range1hTesla",
      "alien_hamatInfected_range1hTesla",
      "alien_hamat_range2hTesla",
      "alien_hamatInfected_range2hTesla",
    ],
    tempo: HAMAT,
    ranged: TESLA_BEAM,
  },
  {
    mobs: ["alien_hamat_range2hRifle", "alien_hamatInfected_range2hRifle"],
    tempo: HAMAT,
    projectiles: bullet(6000),
    target: sparkHit(0.05),
  },
  {
    mobs: ["alien_hamat_range1hRifle", "alien_hamatInfected_range1hRifle"],
    tempo: HAMAT,
    muzzle: MUZZLE_FLASH,
    flare: DEFAULT_FLARE,
  },
  {
    mobs: [
      "alien_hamat_range1hPlasma",
      "alien_hamatInfected_range1hPlasma",
      "alien_hamat_range2hPlasma",
      "alien_hamatInfected_range2hPlasma",
    ],
    tempo: HAMAT,
    projectiles: PLASMA,
    target: redBurst(0.6),
  },
  {
    mobs: [
      "alien_hamat_range1hLazer",
      "alien_hamatInfected_range1hLazer",
      "alien_hamat_range2hLazer",
      "alien_hamatInfected_range2hLazer",
    ],
    tempo: HAMAT,
    projectiles: laser("wp_attach_muzzle"),
    target: redBurst(0.4),
  },
  {
    mobs: [
      "alien_veylan_range2hLazer",
      "alien_veylan_range2hPlasma",
      "alien_veylan_range2hRifle",
      "alien_veylan_range2hTesla",
      "alien_veylanInfected_range2hLazer",
      "alien_veylanInfected_range2hPlasma",
      "alien_veylanInfected_range2hRifle",
      "alien_veylanInfected_range2hTesla",
    ],
    tempo: { attack: 1.6, ability: 1, hit: 2.1, death: 1.5, idle: 0.5 },
  },
] as const satisfies readonly MobLook[];
