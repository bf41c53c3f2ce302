// The heroes, in the order in which the game lists them: by the act in which they join.
import { AttackType, CharacterClassEnum } from "../model/enums";
import type { AbilityId } from "./abilities";
import type { SkillId } from "./skills";

/**
 * What is particular to one hero, apart from the stats. Those come from the table in
 * levels/characters_levels_creation.ts, found by the same name; the type called HeroRow there is a
 * tuple of numbers and unrelated to this one. describeHero reads the parts that belong to the
 * hero, describeCharacter those of the character.
 */
export interface HeroRow {
  /**
   * Only the key: describeCharacter fetches the class record itself from the database that
   * getHeroDatabase builds first.
   */
  class: CharacterClassEnum;
  /**
   * Nothing derives this from the weapon or the animation set, or the other way round. Turning a
   * melee hero into a ranged one means changing each of them, and the look in HERO_LOOKS as well.
   */
  attack: AttackType;
  /** Set of the animation controller. */
  animationSet: string;
  /**
   * A short name that getSoundFullPath turns into a path. It may hold spaces and non-Latin
   * letters, as elwin's does, so it is a key to copy exactly, not a text to translate or tidy.
   */
  attackSound: string;
  /** By which the hit sound of its targets is chosen. */
  weapon: string;
  /** Table of the sounds of this hero being hit. */
  sounds: string;
  /** Act whose bundle holds the portrait. */
  arc: number;
  /** Name of the portrait where it is not the hero's. */
  avatar?: string;
  /**
   * Ends up in the hero's pwrHealthCoeff and does not touch the health of the levels. Brannoc has
   * 1.3375 here, yet his 409352 health at level 50 is just 1.2 times the 341127 of a plain hero,
   * from the 120 in his level row. Left out, the value that Hero starts with stands.
   */
  healthCoeff?: number;
  /**
   * Passed on only when given; dorren is the one hero who names a skin.
   */
  skin?: string;
  /**
   * Added to the character in the order written. Ferrin and dorren have one each; for the others
   * the list counts as empty.
   */
  skills?: readonly SkillId[];
  /** Abilities beside the one of its own name. */
  moreAbilities?: readonly AbilityId[];
  /** Particles that a bone carries all the time. */
  effect?: { particles: string; bone: string };
}

/**
 * Much is built from the key: korvald leads to the id korvald_base, the text key
 * hero_korvald_base, the model models/korvald_base and the ability abl_hero_korvald_base. A new
 * hero thus needs those under matching names, besides an entry in HERO_LOOKS and a row in the
 * level table. The order of the keys is also the order in which getHeroDatabase adds the heroes,
 * so sorting them alphabetically would change the list.
 */
export const HEROES = {
  korvald: {
    class: CharacterClassEnum.Class6,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_single",
    attackSound: "pistol_single_shot",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 0,
  },
  ombrin: {
    class: CharacterClassEnum.Class4,
    attack: AttackType.Ranged,
    animationSet: "magic",
    attackSound: "magicShockSpell",
    weapon: "magicBlast",
    sounds: "fleshHuman",
    arc: 1,
    effect: { particles: "ps_charWpn_ombrin", bone: "ch_attach_additional_hand" },
  },
  tessk: {
    class: CharacterClassEnum.Class2,
    attack: AttackType.Melee,
    animationSet: "melee1h",
    attackSound: "attack_blade",
    weapon: "meleeWeapon",
    sounds: "fleshHuman",
    arc: 1,
    avatar: "tesskh",
  },
  zerethan: {
    class: CharacterClassEnum.Class3,
    attack: AttackType.Melee,
    animationSet: "melee2h",
    attackSound: "attack_sword",
    weapon: "meleeWeapon",
    sounds: "fleshHuman",
    arc: 1,
    healthCoeff: 1.3375,
  },
  brannoc: {
    class: CharacterClassEnum.Class3,
    attack: AttackType.Ranged,
    animationSet: "ranged2h_single",
    attackSound: "rangedEnergyBrannoc",
    weapon: "rangedBullet",
    sounds: "metalHuman",
    arc: 2,
    healthCoeff: 1.3375,
  },
  nimra: {
    class: CharacterClassEnum.Class2,
    attack: AttackType.Melee,
    animationSet: "melee2h",
    attackSound: "attack_sword",
    weapon: "meleeWeapon",
    sounds: "fleshHumanWoman",
    arc: 2,
  },
  orveil: {
    class: CharacterClassEnum.Class4,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_single",
    attackSound: "magicFireSpeel",
    weapon: "magicBlast",
    sounds: "fleshHuman",
    arc: 2,
    healthCoeff: 1.3375,
  },
  lurran: {
    class: CharacterClassEnum.Class2,
    attack: AttackType.Melee,
    animationSet: "melee1h",
    attackSound: "attack_blade",
    weapon: "meleeWeapon",
    sounds: "fleshHuman",
    arc: 2,
    healthCoeff: 1.3375,
  },
  cindra: {
    class: CharacterClassEnum.Class1,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_autofire",
    attackSound: "pistol_single_shot",
    weapon: "rangedBullet",
    sounds: "fleshHumanWoman",
    arc: 3,
  },
  ferrin: {
    class: CharacterClassEnum.Class6,
    attack: AttackType.Ranged,
    animationSet: "ranged2hGrenade_single",
    attackSound: "attack_grenadeLauncher",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 3,
    avatar: "orrick",
    skills: ["skill_ferrinSpecial"],
  },
  marit: {
    class: CharacterClassEnum.Class5,
    attack: AttackType.Ranged,
    animationSet: "ranged2h_flamer",
    attackSound: "rangedFlamer",
    weapon: "default",
    sounds: "fleshHumanWoman",
    arc: 3,
  },
  wenna: {
    class: CharacterClassEnum.Class5,
    attack: AttackType.Ranged,
    animationSet: "rangedHeavy_autofire",
    attackSound: "pistol_single_shot",
    weapon: "rangedBullet",
    sounds: "fleshHumanWoman",
    arc: 3,
  },
  solvane: {
    class: CharacterClassEnum.Class1,
    attack: AttackType.Ranged,
    animationSet: "special_solvane",
    attackSound: "attack_polozgun_temp",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 4,
    healthCoeff: 1.3,
    moreAbilities: [
      "abl_hero_solvane_base_electric",
      "abl_hero_solvane_base_flash",
      "abl_hero_solvane_base_red",
    ],
  },
  rilk: {
    class: CharacterClassEnum.Class3,
    attack: AttackType.Melee,
    animationSet: "meleeUnarmed",
    attackSound: "attack_fist",
    weapon: "meleeUnarmed",
    sounds: "fleshHuman",
    arc: 4,
    healthCoeff: 1.3,
  },
  quor: {
    class: CharacterClassEnum.Class5,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_autofire",
    attackSound: "attack_polozgun_temp",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 4,
    healthCoeff: 1.4125,
  },
  pibbo: {
    class: CharacterClassEnum.Class5,
    attack: AttackType.Ranged,
    animationSet: "special_pibbo",
    attackSound: "attack_polozgun_temp",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 4,
    healthCoeff: 1.4125,
  },
  tamsel: {
    class: CharacterClassEnum.Class4,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_single",
    attackSound: "magicFireSpeel",
    weapon: "magicBlast",
    sounds: "fleshHuman",
    arc: 5,
  },
  dorren: {
    class: CharacterClassEnum.Class3,
    attack: AttackType.Melee,
    animationSet: "special_dorren",
    attackSound: "attack_fist",
    weapon: "meleeUnarmed",
    sounds: "fleshHuman",
    arc: 5,
    healthCoeff: 1.4125,
    skin: "base",
    skills: ["skill_stoneSkin"],
  },
  galdemar: {
    class: CharacterClassEnum.Class1,
    attack: AttackType.Melee,
    animationSet: "special_galdemar",
    attackSound: "attack_blade",
    weapon: "meleeWeapon",
    sounds: "fleshHuman",
    arc: 5,
    healthCoeff: 1.4125,
  },
  elwin: {
    class: CharacterClassEnum.Class4,
    attack: AttackType.Ranged,
    animationSet: "special_elwyn",
    attackSound: "Звуки в бою - Разряд магической энергии",
    weapon: "magicBlast",
    sounds: "fleshHuman",
    arc: 5,
    effect: { particles: "ps_charWpn_elwin", bone: "ch_attach_magic_weapon" },
  },
  hallek: {
    class: CharacterClassEnum.Class6,
    attack: AttackType.Ranged,
    animationSet: "special_hallek",
    attackSound: "attack_fist",
    weapon: "meleeUnarmed",
    sounds: "fleshHuman",
    arc: 6,
  },
  kestor: {
    class: CharacterClassEnum.Class1,
    attack: AttackType.Ranged,
    animationSet: "ranged1h_single",
    attackSound: "attack_fist",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 6,
  },
  veltran: {
    class: CharacterClassEnum.Class2,
    attack: AttackType.Melee,
    animationSet: "special_veltran",
    attackSound: "attack_blade",
    weapon: "meleeWeapon",
    sounds: "fleshHuman",
    arc: 6,
    avatar: "veltrani",
    healthCoeff: 1.45,
  },
  vorrel: {
    class: CharacterClassEnum.Class6,
    attack: AttackType.Ranged,
    animationSet: "special_vorrel",
    attackSound: "attack_fist",
    weapon: "rangedBullet",
    sounds: "fleshHuman",
    arc: 6,
  },
} as const satisfies Record<string, HeroRow>;

/**
 * Ties the tables together at compile time: HERO_LOOKS must have an entry for each name, and
 * describeHero can only call create_ functions that exist for all of them.
 */
export type HeroName = keyof typeof HEROES;
/**
 * The form in which a hero is asked for, as in getHero("zerethan_base"). The bare name serves only
 * for lookups among the balance tables and for the portrait.
 */
export type HeroId = `${HeroName}_base`;
