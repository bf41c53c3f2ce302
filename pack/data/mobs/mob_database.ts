// Makes the records of all mobs out of their tables.
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { getSoundFullPath } from "#game_core/fight/player_utils";
import { ValueArray } from "#game_core/fight/value_array";
import { MobDatabase } from "#game_core/model/databases/mob_database";
import { CharacterLevel } from "#game_core/model/units/character_level";
import { Mob } from "#game_core/model/units/mob";
import { MOB_LOOKS, type MobId } from "#game_core/visuals/mob_looks";
import { portraitOf } from "./mob_row";
import { ROWS, rowOf, SHIELD_ID } from "./mob_rows";
import { levelsOf, makeLevel } from "./strength";

/** Shield hits for a cell, the shield, a cell's seconds. */
const SHIELD = { attack: 1, health: 3, attack_speed: 20 };

export function makeMobDatabase(): MobDatabase {
  const database = new MobDatabase();
  // Rows alone would miss the infected mobs that have none; the looks bring those in. An id found
  // in both is kept once, at its place among the rows.
  const ids = new Set<MobId>([
    ...(Object.keys(ROWS) as (keyof typeof ROWS)[]),
    ...MOB_LOOKS.flatMap((look): readonly MobId[] => look.mobs),
  ]);
  for (const id of ids) database.add(describeMob(id));
  // The shield has no row, so describeMob would throw for it.
  database.add(describeShield());
  return database;
}

/**
 * Lays the row out into a record. Where a trait and the body both speak, the trait wins: an
 * infected human is of species Crystal, and a small minion with a staff fights as a caster.
 */
function describeMob(id: MobId): Mob {
  const [body, weapon, ability, traits = {}] = rowOf(id);
  const mob = new Mob(id);
  mob.nameKey = id;
  mob.descriptionKey = `${id}_description`;
  mob.species = traits.species ?? body.species;
  mob.primaryAbilityId = ability ?? null;
  // The main ability comes first, then those it leads to. Without an ability the list stays as the
  // new Mob made it.
  if (ability) mob.abilitiesIds = withFollowUps(ability);
  if (traits.skill) mob.addSkillId(traits.skill);
  mob.setAttackType(weapon.attack);
  mob.weaponType = weapon.type;
  mob.soundsTableId = body.sounds;
  mob.attackSoundsResourcesIds = [null, getSoundFullPath(weapon.sound)];
  mob.setMeshResourceId(`models/${body.model}`);
  mob.setAnimationSetId(`heroes/AnimationController_${weapon.animations}.json`);
  mob.setSkinId(traits.skin ?? "default");
  mob.setIconResourceId(portraitOf(body));
  // FISTS and builtIn weapons carry no model, so these fields keep what the constructor gave them.
  if (weapon.model) {
    mob.mainWeaponModelResourceId = weapon.model;
    mob.weaponControllerMain = weapon.type === "meleeWeapon" ? "animatedMeleeWeapon" : "default";
  }
  if (weapon.secondModel) {
    mob.secondWeaponModelResourceId = weapon.secondModel;
    mob.weaponControllerAdditional = "default";
  }
  // Must be ?? and not ||, since a row says false on purpose.
  mob.announceable = traits.announced ?? true;
  // The id goes along because an entry in OWN beats the role, and the ability because THREATS
  // scales the power by it.
  const fighter = { id, role: traits.role ?? body.role, attack: weapon.attack, ability };
  for (const level of levelsOf(id)) mob.setLevel(makeLevel(fighter, level));
  return mob;
}

function describeShield(): Mob {
  const shield = new Mob(SHIELD_ID);
  shield.primaryAbilityId = null;
  // These ids are level numbers, from 24 up to the highest hero level. The three values are the
  // same at every one: the shield does not grow.
  for (const id of levelsOf(SHIELD_ID)) {
    shield.setLevel(new CharacterLevel(id, new Map(Object.entries(SHIELD))));
  }
  return shield;
}

/**
 * Filled when the module loads, after the functions above are defined, so makeMobDatabase may be
 * called only once this module has finished loading.
 */
const abilities = AbilitiesCreation.getAbilitiesDatabase();

/** Some abilities end in another one or offer several: whoever casts the first must know the others. */
function withFollowUps(id: string): string[] {
  // When no description or property is found, both lists below stay empty and the ability stands
  // alone.
  const properties = abilities.getAbilityDescription(id)?.properties;
  const aimed = properties?.get("aim_ability_id");
  const offered = properties?.get("uids");
  const followUps = [
    ...(typeof aimed === "string" ? [aimed] : []),
    ...(offered instanceof ValueArray ? offered.impl.map((value) => value.asString()) : []),
  ];
  // Goes down each branch in turn: if A aims at B and B offers C and D, the result is A, B, C, D.
  // Such chains must end, as one leading back to its start would never stop, and an ability
  // reached by two ways is listed twice.
  return [id, ...followUps.flatMap(withFollowUps)];
}
