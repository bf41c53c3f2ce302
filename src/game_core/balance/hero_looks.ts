// How the heroes move and attack in a fight.
import { frames } from "../visuals/look";
import {
  bolt,
  burst,
  DEFAULT_FLARE,
  LOW_LOB,
  MUZZLE_FLASH,
  PISTOL_SHOT,
  STRAIGHT,
  shot,
  sparkHit,
} from "../visuals/presets";
import type { UnitLook } from "../visuals/unit_look";
import type { HeroName } from "./heroes";

/**
 * The Record over HeroName makes a hero without a look a compile error; describeHero passes the
 * entry to makeVisuals. Tempo is given for every hero, the rest only where it applies, so an entry
 * with tempo alone does not mean a melee hero: cindra attacks at range and has nothing else.
 * MUZZLE_FLASH and PISTOL_SHOT are shared by hallek, kestor and vorrel, so a change to those
 * presets reaches all three, while korvald builds his own shot with its own numbers. Marit has no
 * projectiles entry; her flame is described under ranged and uses the "attack" animation.
 */
export const HERO_LOOKS: Readonly<Record<HeroName, UnitLook>> = {
  korvald: {
    tempo: { attack: 1.5, ability: 1.4, hit: 1.6, death: 2, idle: 0.6 },
    projectiles: shot("fight:bullets/pistol", 0.085, 6000, STRAIGHT),
    target: sparkHit(0.08),
  },
  ombrin: {
    tempo: { attack: 1.9, ability: 2.5, hit: 2.1, death: 1.8, idle: 0.6 },
    projectiles: bolt(
      frames("fight:spritesheets/ombrin_attack/lightning_ball_projectile_01", 6),
      0.21,
      3750,
      LOW_LOB,
      { delta: 0.05, angle: 0 },
    ),
    target: burst(frames("fight:spritesheets/ombrin_attack_hit/lightning_explode_hit_01", 6), 0.45),
  },
  tessk: { tempo: { attack: 1.5, ability: 1.8, hit: 1.8, death: 2.2, idle: 0.2 } },
  zerethan: { tempo: { attack: 1.9, ability: 1, hit: 1.7, death: 1.7, idle: 0.2 }, width: 250 },
  brannoc: {
    tempo: { attack: 1.5, ability: 1.4, hit: 1.8, death: 1.4, idle: 0.5 },
    target: burst(frames("fight:spritesheets/brannoc_attack/fx_body_plasmagun_01", 3), 1.8, 0.11, {
      anchor_x: 0.1,
      anchor_y: 0.5,
    }),
  },
  nimra: { tempo: { attack: 1.7, ability: 1.3, hit: 1.7, death: 1.3, idle: 0.4 } },
  orveil: {
    tempo: { attack: 1.7, ability: 1.4, hit: 1.6, death: 1.6, idle: 0.5 },
    projectiles: bolt(
      frames("fight:spritesheets/orveil_ball/fx_fire_attack_ball01", 7),
      1.7,
      1750,
      LOW_LOB,
      { delta: 0.05, angle: 0 },
    ),
    target: burst(frames("fight:spritesheets/orveil_hit/fire_attack_hit01", 5), 1.25),
  },
  lurran: { tempo: { attack: 1.6, ability: 1.2, hit: 1.6, death: 1.6, idle: 0.3 } },
  cindra: { tempo: { attack: 1.6, ability: 1.3, hit: 1.7, death: 1.5, idle: 0.4 } },
  ferrin: { tempo: { attack: 1.7, ability: 1.3, hit: 1.7, death: 1.6, idle: 0.5 } },
  marit: {
    tempo: { attack: 1.4, ability: 1.1, hit: 1.8, death: 1.6, idle: 0.7 },
    ranged: {
      template: "ranged_flamethrower",
      animation: "attack",
      scale: 1.1,
      delta: 0.04,
      iterations: 1,
      anchor_x: 0,
      anchor_y: 0.29,
      snap_to_bone: true,
      resource_id: frames("fight:spritesheets/marit_ability/flame_16_1", 16),
    },
  },
  wenna: { tempo: { attack: 1.6, ability: 1.7, hit: 1.5, death: 1.3, idle: 0.4 } },
  solvane: { tempo: { attack: 1.7, ability: 1.9, hit: 1.9, death: 1.7, idle: 0.4 } },
  rilk: { tempo: { attack: 1.6, ability: 0.9, hit: 1.7, death: 1.6, idle: 0.6 } },
  quor: { tempo: { attack: 1.5, ability: 1.2, hit: 1.7, death: 1.7, idle: 0.6 } },
  pibbo: {
    tempo: { attack: 1.4, ability: 1.3, hit: 1.7, death: 1.6, idle: 0.6 },
    flare: DEFAULT_FLARE,
  },
  tamsel: { tempo: { attack: 1.9, ability: 2.1, hit: 1.8, death: 1.7, idle: 0.6 } },
  dorren: { tempo: { attack: 1.6, ability: 1.9, hit: 2, death: 1.7, idle: 0.5 } },
  galdemar: { tempo: { attack: 1.2, ability: 1.6, hit: 1.7, death: 1.8, idle: 0.5 } },
  elwin: { tempo: { attack: 1.9, ability: 1.7, hit: 2.1, death: 1.6, idle: 0.4 } },
  hallek: {
    tempo: { attack: 1.9, ability: 1.2, hit: 1.8, death: 1.6, idle: 0.4 },
    muzzle: MUZZLE_FLASH,
    projectiles: PISTOL_SHOT,
  },
  kestor: {
    tempo: { attack: 1.6, ability: 1.6, hit: 1.6, death: 1.7, idle: 0.5 },
    muzzle: MUZZLE_FLASH,
    projectiles: PISTOL_SHOT,
  },
  veltran: { tempo: { attack: 1.6, ability: 1.2, hit: 1.9, death: 1.6, idle: 0.4 } },
  vorrel: {
    tempo: { attack: 1.3, ability: 1.5, hit: 1.6, death: 1.6, idle: 0.5 },
    muzzle: MUZZLE_FLASH,
    projectiles: PISTOL_SHOT,
  },
};
