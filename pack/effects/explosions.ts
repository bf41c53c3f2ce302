// Grenades, fireballs and other things that blow up.

import { frames } from "#game_core/visuals/look";
import { type Explosion, exploding } from "./explode";
import { BLOOD_RED, FIRE, ICE_BLUE, type Ramp, VENOM_GREEN, VOLT } from "./ramps";
import type { Series } from "./series";

const GRENADE_NAMES = [
  "spritesheets/explosion_grenade/Fx_Grenade",
  ...frames("spritesheets/explosion_grenade/Fx_Grenade_02", 7),
];

/**
 * The centre lies 6 pixels below the middle to give the rising smoke room. `more` is spread last,
 * so its values replace those above it.
 */
const square = (ramp: Ramp, scale: number, seed: number, more: Partial<Explosion> = {}) => ({
  ramp,
  width: 256,
  height: 256,
  centre: [128, 134] as const,
  radius: 90,
  scale,
  seed,
  ...more,
});

/** Bursts of magic leave no smoke, so they hardly rise. */
const magic = { centre: [128, 128] as const, lift: 8, puffs: 14, streaks: 13, hollow: true };

/**
 * The three colours differ only in ramp and seed; a scale of 0.6 makes their main outline 2.4 /
 * 0.6 = 4 pixels wide.
 */
const oskelt = (colour: string, ramp: Ramp, seed: number) =>
  exploding(
    frames(`spritesheets/oskelt_${colour}_attack/explode_16_1`, 7),
    square(ramp, 0.6, seed, magic),
  );

/**
 * Only the first has a wave over the ground, and only the last sends out lightning. Its seven
 * bolts are added to the same settings the coloured bursts use.
 */
export const explosions: Series[] = [
  exploding(
    frames("spritesheets/explosion_mega_grenade/Fx_Grenade_splash_01", 8),
    square(FIRE, 1, 3, { puffs: 17, streaks: 12, wave: 0.34 }),
  ),
  exploding(GRENADE_NAMES, square(FIRE, 0.8, 8, { radius: 84 })),
  exploding(
    frames("spritesheets/explosion/Fireball_3_01", 7),
    square(FIRE, 0.5, 12, { puffs: 10, streaks: 7 }),
  ),
  oskelt("red", BLOOD_RED, 21),
  oskelt("blue", ICE_BLUE, 22),
  oskelt("green", VENOM_GREEN, 23),
  exploding(
    frames("spritesheets/ombrin_attack_hit/lightning_explode_hit_01", 6),
    square(VOLT, 0.45, 31, { ...magic, puffs: 8, bolts: 7 }),
  ),
];
