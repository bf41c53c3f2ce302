// How the tables of mobs are written.
import type { AbilityId } from "#game_core/balance/abilities";
import { HEROES, type HeroName, type HeroRow } from "#game_core/balance/heroes";
import type { SkillId } from "#game_core/balance/skills";
import { UnitSpecies } from "#game_core/model/enums";
import type { Role } from "./strength";
import type { Weapon } from "./weapons";

/** What all mobs of one build share. */
export interface Body {
  /** Folder of the model, and name of the portrait unless `icon` says otherwise. */
  model: string;
  role: Role;
  species: UnitSpecies;
  /** Table of the sounds of being hit. */
  sounds: string;
  icon?: string;
}

export interface MobTraits {
  /** Where it is stronger or weaker than others of its build. */
  role?: Role;
  skin?: string;
  skill?: SkillId;
  species?: UnitSpecies;
  /** False: no card introduces it at the first meeting. */
  announced?: boolean;
}

/** A mob without an ability never casts. */
export type MobRow = readonly [Body, Weapon, (AbilityId | undefined)?, MobTraits?];

export const portraitOf = ({ icon, model }: Body): string => icon ?? model;

export const body = (model: string, role: Role, species: UnitSpecies, sounds: string): Body => ({
  model,
  role,
  species,
  sounds,
});

/** A hero on the other side, with the hero's own ability. */
export function heroAsMob(name: HeroName, traits: MobTraits = {}): MobRow {
  const hero: HeroRow = HEROES[name];
  return [
    {
      model: `${name}_base_sd`,
      role: "boss",
      species: UnitSpecies.Human,
      sounds: hero.sounds,
      icon: name,
    },
    {
      attack: hero.attack,
      type: hero.weapon,
      animations: hero.animationSet,
      sound: hero.attackSound,
    },
    `abl_hero_${name}_base`,
    traits,
  ];
}

/** The dark side of a hero. */
export function darkHero(name: HeroName): MobRow {
  const [hero, ...others] = heroAsMob(name, { skin: "dark", announced: false });
  return [{ ...hero, icon: `dark_${name}` }, ...others];
}
