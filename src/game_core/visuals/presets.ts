// Looks that several heroes, mobs and abilities share: shots, flashes, hits and beams.
import { frames, type Look } from "./look";

/**
 * Ways of a projectile: the part of the way covered on each axis while `t` runs from 0 to 1. Where they
 * leave the straight line, they rise above it.
 */
const path = (x: string, y: string) => ({ function: { x, y } });
/** Shown from a tenth of the way to a tenth before the end. */
export const STRAIGHT = path("0.1 + t * 0.8", "0.1 + t * 0.8");
export const MIDWAY = path("0.25 + t/2", "0.25 + t/2");
export const DIRECT = path("t", "t");
export const LOB = path("t", "t-0.5*sin(t * 3.14)");
export const LOW_LOB = path("t", "t-0.1*sin(t * 3.14)");
export const HIGH_LOB = path("t", "t-10.0*sin(t * 3.14)");
export const STEEP_LOB = path("t", "t+1.0*sin(t * 3.14)");

const FROM_WEAPON_TO_BODY = {
  source_bone_id: "wp_attach_muzzle",
  target_bone_id: "ch_attach_body",
};

/** One picture that flies at `speed` scene points a second; later entries replace earlier ones. */
export const shot = (picture: string, scale: number, speed: number, ...more: Look[]): Look =>
  Object.assign(
    { type: "sprite", resource_id: picture, scale, speed, ...FROM_WEAPON_TO_BODY },
    ...more,
  );

/** The same with an animation. */
export const bolt = (
  pictures: readonly string[],
  scale: number,
  speed: number,
  ...more: Look[]
): Look =>
  Object.assign(
    { type: "spritesheet", resource_id: pictures, scale, speed, ...FROM_WEAPON_TO_BODY },
    ...more,
  );

/** An animation played once on the body of whoever is hit; `delta`: seconds a frame. */
export const burst = (
  pictures: readonly string[],
  scale: number,
  delta = 0.05,
  more: Look = {},
): Look => ({
  type: "spritesheet",
  scale,
  resource_id: pictures,
  delta,
  iterations: 1,
  bone_id: "ch_attach_body",
  ...more,
});

export const MUZZLE_FLASH = {
  resource_id: frames("fight:spritesheets/muzzle_flash/fx_muzzle_01", 3),
};
export const BULLET_FLASH_FRAMES = frames("fight:bullets/wp_bullet_1", 4);
const bulletFlash = (scale: number) => ({ resource_id: BULLET_FLASH_FRAMES, scale });
export const PLASMA_FRAMES = frames("fight:projectiles/wp_plasm/plasm_1", 3);

const RED_BOLT = bolt(
  frames("fight:spritesheets/oskelt_projectile/red/Proj_red_16_1", 4),
  0.29,
  2000,
  STRAIGHT,
);
export const PISTOL_SHOT = shot("fight:bullets/pistol", 0.155, 5500, MIDWAY);
/** A glass tube that spins through the air. */
export const TUBE = shot("fight:bullets/wp_tube.png", 0.148, 1000, STEEP_LOB, {
  angle: 0,
  rotation_velocity: 1000,
});

export const redBurst = (scale: number) =>
  burst(frames("fight:spritesheets/oskelt_red_attack/explode_16_1", 7), scale);
/** The shot of the serpent race, with the size of its flash. */
export const redShot = (flashScale: number) => ({
  projectiles: RED_BOLT,
  muzzle: bulletFlash(flashScale),
  target: redBurst(0.6),
});
export const sparkHit = (delta: number) =>
  burst(frames("fight:spritesheets/korvald_attack/fx_korvald_attack_01", 5), 1, delta);
export const TUBE_BURST = burst(frames("fight:projectiles/wp_tube/tube16_1", 9), 1.2);
export const GRENADE_EXPLOSION = burst(
  [
    "fight:spritesheets/explosion_grenade/Fx_Grenade",
    ...frames("fight:spritesheets/explosion_grenade/Fx_Grenade_02", 7),
  ],
  0.8,
);
export const BIG_EXPLOSION = burst(
  frames("fight:spritesheets/explosion_mega_grenade/Fx_Grenade_splash_01", 8),
  1,
);

const spark = (pictures: readonly string[]) => ({ scale: 1, delta: 0.05, resource_id: pictures });
/** Sparks that jump about the body of whoever is hit. */
export const DEFAULT_FLARE = {
  scatter_x: 0,
  scatter_y: 30,
  target_bone_id: "ch_attach_body",
  assets: [
    spark(frames("fight:sparks/fx_daemon_1_1", 4)),
    spark(frames("fight:sparks/fx_daemon_2_1", 3)),
    spark(frames("fight:sparks/fx_daemon_3_1", 6)),
    spark(frames("fight:sparks/fx_daemon_4_1", 4)),
  ],
};

/** Lightning from the weapon to the target. */
export const LIGHTNING = {
  animation: "attack",
  scale: 1.05,
  delta: 0.08,
  iterations: 1,
  anchor_x: 0,
  anchor_y: 0.48,
  snap_to_bone: true,
  resource_id: frames("fight:spritesheets/tesla_attack/tesla_eff16_8", 15),
};
/** It gathers at the weapon first. */
export const GATHERING_LIGHTNING = {
  ...LIGHTNING,
  spawn: {
    scale: 1.05,
    delta: 0.08,
    iterations: 1,
    anchor_x: 0,
    anchor_y: 0.48,
    delayed_start: true,
    resource_id: frames("fight:spritesheets/tesla_attack/tesla_eff16_1", 7),
  },
};
export const TESLA_BEAM = { template: "ranged_flamethrower", ...GATHERING_LIGHTNING };

export const GOOD_SOUND = { sound_res_id: "audio:Звуки в бою - Положительный эффект" };
export const BAD_SOUND = { sound_res_id: "audio:Звуки в бою - Негативный эффект" };
export const BOOM_SOUND = { sound_res_id: "audio:fight_boomBig" };

/** Particles on a bone of whoever is hit. */
export const particles = (name: string, bone: string, more: Look = {}): Look => ({
  ...more,
  particles_id: `common:particles/${name}.plist`,
  bone_id: bone,
});
export const ELECTRICITY = particles("ps_electricity_t", "ch_attach_body");
/** Shown in the middle of the targets, so without a bone. */
export const EXPLOSION = {
  ...BOOM_SOUND,
  particles_id: "common:particles/ps_explosion_t.plist",
};

/** From the second muzzle of a heavy weapon. */
export const SIDE_SHOT = shot("fight:bullets/pistol", 0.085, 5000, STRAIGHT, {
  source_bone_id: "wp_attach_muzzle_additional",
});
/** Lightning as an ability. */
export const LIGHTNING_STRIKE = {
  template: "attack_flamethrower",
  ...GATHERING_LIGHTNING,
} as const;
/** The shot that ends an aim. */
export const AIMED_SHOT = {
  unit: { template: "attack_ranged_aim", animation: "aim_out" },
  muzzle: MUZZLE_FLASH,
} as const;
