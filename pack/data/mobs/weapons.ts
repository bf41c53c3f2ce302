// What mobs fight with: model, animations and sounds that belong together.
import { AttackType } from "#game_core/model/enums";

export interface Weapon {
  attack: AttackType;
  /** By which the hit sound of its targets is chosen. */
  type: string;
  /** Set of the animation controller. */
  animations: string;
  sound: string;
  /** Weapon model of the fight's bundle; absent: it is part of the mob's own model. */
  model?: string;
  secondModel?: string;
}

const melee = (model: string | undefined, animations: string, sound: string): Weapon => ({
  attack: AttackType.Melee,
  type: model ? "meleeWeapon" : "meleeUnarmed",
  animations,
  sound,
  ...(model && { model }),
});

const ranged = (type: string, model: string, animations: string, sound: string): Weapon => ({
  attack: AttackType.Ranged,
  type,
  animations,
  sound,
  model,
});

export const FISTS = melee(undefined, "meleeUnarmed", "attack_fist");
export const CLAWS = melee(undefined, "melee1h", "attack_fist");
export const BLADE = melee("wp_blade", "melee1h", "attack_blade");
export const LONG_BLADE = melee("wp_blade", "melee2h", "attack_sword");
export const AXE = melee("wp_axe", "melee1h", "attack_sword");
export const ANCHOR = melee("wp_anchor", "melee1h", "attack_sword");
export const CLUB = melee("wp_club", "melee1h", "attack_sword");
export const SPEAR = melee("wp_spear", "melee1h", "attack_blade");

const ONE_HAND = "ranged1h_single";
const TWO_HANDS = "ranged2h_single";

export const PISTOL = ranged("rangedBullet", "wp_pistol", ONE_HAND, "pistol_single_shot");
export const RIFLE = ranged("rangedBullet", "wp_rifle", TWO_HANDS, "pistol_single_shot");
export const MACHINE_GUN = ranged(
  "rangedBullet",
  "wp_heavyGun",
  "rangedHeavy_autofire",
  "pistol_single_shot",
);
export const FLAMER = ranged("default", "wp_flamer", "ranged2h_flamer", "rangedFlamer");
export const LAUNCHER = ranged(
  "throwingWeapon",
  "wp_launcher",
  "ranged2hGrenade_single",
  "attack_grenadeLauncher",
);
export const TESLA_PISTOL = ranged("magicBlast", "wp_teslaGun", ONE_HAND, "magicShockSpell");
export const TESLA_GUN = ranged("magicBlast", "wp_teslaGun", TWO_HANDS, "magicShockSpell");
export const PLASMA_PISTOL = ranged("plasma", "wp_plasmaGun", ONE_HAND, "rangedEnergyBrannoc");
export const PLASMA_GUN = ranged("plasma", "wp_plasmaGun", TWO_HANDS, "rangedEnergyBrannoc");
export const LASER_PISTOL = ranged("plasma", "wp_laserGun", ONE_HAND, "attack_polozgun_temp");
export const LASER_GUN = ranged("plasma", "wp_laserGun", TWO_HANDS, "attack_polozgun_temp");
export const STAFF = ranged("magicBlast", "wp_staff", "magic", "magicFireSpeel");

/** The same way of fighting with a weapon that is part of the mob's own model. */
export const builtIn = ({ model: _, ...weapon }: Weapon): Weapon => weapon;
