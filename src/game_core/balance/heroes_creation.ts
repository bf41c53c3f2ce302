// Makes the hero records that the data file is written from.
import { getSoundFullPath } from "../fight/player_utils";
import type { CharacterClassesDatabase } from "../model/databases/character_classes_database";
import { HeroDatabase } from "../model/databases/hero_database";
import { Character } from "../model/units/character";
import { Hero } from "../model/units/hero";
import { SerializationService } from "../serialization/serialization_service";
import { makeVisuals } from "../visuals/unit_look";
import type { AbilityId } from "./abilities";
import { CharacterClassesCreation } from "./character_classes_creation";
import { HERO_LOOKS } from "./hero_looks";
import { HEROES, type HeroId, type HeroName, type HeroRow } from "./heroes";
import { CharactersLevelsCreation } from "./levels/characters_levels_creation";

export class HeroesCreation {
  /**
   * Builds everything anew at each call; the heroes of one call share a single class database.
   */
  static getHeroDatabase(): HeroDatabase {
    const classes = CharacterClassesCreation.buildDatabase();
    const database = new HeroDatabase();
    // Object.keys is typed as plain strings, hence the cast. It keeps the order in which the names
    // are written in HEROES.
    for (const name of Object.keys(HEROES) as HeroName[]) {
      database.add(describeHero(name, HEROES[name], classes));
    }
    return database;
  }

  /** For a debugger's console: a whole hero, written as the data file has him and read back. */
  static rereadZerethan(): Hero {
    const hero = HeroesCreation.getHeroDatabase().getHero("zerethan_base");
    return SerializationService.deserialize<Hero>(SerializationService.serializeLinked(hero));
  }
}

/**
 * The character receives its visuals and all its levels before it is added, so the hero is never
 * given a half-filled one.
 */
function describeHero(name: HeroName, row: HeroRow, classes: CharacterClassesDatabase): Hero {
  const id: HeroId = `${name}_base`;
  const hero = new Hero(id);
  const nameKey = `hero_${id}`;
  hero.setNameKey(nameKey);
  hero.setHistory(`${nameKey}_description`);
  // Two digits, as the bundle names have them: ferrin, with arc 3 and the avatar "orrick", gets
  // "arcs_arc03_ui:avatar_for_collection_orrick".
  const arc = `${row.arc}`.padStart(2, "0");
  hero.setIconResourceId(`arcs_arc${arc}_ui:avatar_for_collection_${row.avatar ?? name}`);
  if (row.healthCoeff) hero.pwrHealthCoeff = row.healthCoeff;

  const character = describeCharacter(id, row, classes);
  character.visuals = makeVisuals(HERO_LOOKS[name]);
  // Writes levels 1 to 50 into the character. The key is typed from HeroName, so a hero without a
  // row in the level table fails to compile here.
  CharactersLevelsCreation[`create_${name}`](character);
  hero.addCharacter(character);
  return hero;
}

function describeCharacter(id: HeroId, row: HeroRow, classes: CharacterClassesDatabase): Character {
  const character = new Character();
  character.setClazz(classes.getClass(row.class));
  character.setAttackType(row.attack);
  character.setMeshResourceId(`models/${id}`);
  const ability: AbilityId = `abl_hero_${id}`;
  character.setPrimaryAbilityId(ability);
  // The primary ability goes into the list too, and first. Solvane ends up with four: his own,
  // then the electric, flash and red ones.
  for (const abilityId of [ability, ...(row.moreAbilities ?? [])])
    character.addAbilityId(abilityId);
  for (const skillId of row.skills ?? []) character.addSkillId(skillId);
  character.setAnimationSetId(`heroes/AnimationController_${row.animationSet}.json`);
  character.setAttackSoundResourceId(1, getSoundFullPath(row.attackSound));
  character.weaponType = row.weapon;
  character.soundsTableId = row.sounds;
  if (row.skin) character.setSkinId(row.skin);
  // Particles and bone come as one object, so neither can be set without the other.
  if (row.effect) {
    character.setEffectResourceId(`common:particles/${row.effect.particles}.plist`);
    character.setEffectBoneAttachment(row.effect.bone);
  }
  return character;
}
