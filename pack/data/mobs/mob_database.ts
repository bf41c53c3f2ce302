// Makes the records of all mobs out of their tables.
import { AbilitiesCreation } from "#game_core/balance/abilities_creation";
import { getSoundFullPath } from "#game_core/fight/player_utils";
import { ValueArray } from "#game_core/fight/value_array";
import { MobDatabase } from "#game_core/model/databases/mob_database";
import { UnitSpecies } from "#game_core/model/enums";
import { CharacterLevel } from "#game_core/model/units/character_level";
import { Mob } from "#game_core/model/units/mob";
import { MOB_LOOKS, type MobId } from "#game_core/visuals/mob_looks";
import { ALIEN_MOBS } from "./aliens";
import { CHOSEN_MOBS } from "./chosen";
import { CODEXAR_MOBS } from "./codexar";
import { DEMON_MOBS } from "./demons";
import { DUSKFALL_MOBS } from "./duskfall";
import { MINION_MOBS } from "./minions";
import type { MobRow, MobTraits } from "./mob_row";
import { PLAGUE_SOLDIER_MOBS } from "./plague_soldiers";
import { SERPENT_MOBS } from "./serpents";
import { levelsOf, makeLevel } from "./strength";

/** Numbers of a boss fight that no unit has: shield hits for a cell, the shield, a cell's seconds. */
const SHIELD_ID = "alien_shield_fightConfig";
const SHIELD = { attack: 1, health: 3, attack_speed: 20 };

type InfectedId = Extract<MobId, `${string}Infected_${string}`>;
type HealthyId = Exclude<MobId, InfectedId | typeof SHIELD_ID>;

/** An infected mob without a row is the healthy one with crystal in its veins. */
const ROWS: Readonly<Record<HealthyId, MobRow>> & { readonly [Id in InfectedId]?: MobRow } = {
  ...DEMON_MOBS,
  ...SERPENT_MOBS,
  ...DUSKFALL_MOBS,
  ...ALIEN_MOBS,
  ...CODEXAR_MOBS,
  ...PLAGUE_SOLDIER_MOBS,
  ...MINION_MOBS,
  ...CHOSEN_MOBS,
};

export function isBoss(id: MobId): boolean {
  const rows: Readonly<Record<string, MobRow>> = ROWS;
  const role = rows[id]?.[0].role;
  return role === "boss" || role === "bigBoss";
}

export function makeMobDatabase(): MobDatabase {
  const database = new MobDatabase();
  const rows: Readonly<Record<string, MobRow>> = ROWS;
  const ids = new Set<MobId>([
    ...(Object.keys(ROWS) as (keyof typeof ROWS)[]),
    ...MOB_LOOKS.flatMap((look): readonly MobId[] => look.mobs),
  ]);
  for (const id of ids) database.add(describeMob(id, rows[id] ?? infected(id, rows)));
  database.add(describeShield());
  return database;
}

function infected(id: string, rows: Readonly<Record<string, MobRow>>): MobRow {
  const healthy = rows[id.replace("Infected", "")];
  if (!healthy) throw new Error(`Mob "${id}" has neither a row nor a healthy form`);
  const [body, weapon, ability, traits] = healthy;
  const crystal: MobTraits = {
    species: UnitSpecies.Crystal,
    skin: "infected",
    skill: "skill_infected",
  };
  return [body, weapon, ability, { ...traits, ...crystal }];
}

function describeMob(id: MobId, [body, weapon, ability, traits = {}]: MobRow): Mob {
  const mob = new Mob(id);
  mob.nameKey = id;
  mob.descriptionKey = `${id}_description`;
  mob.species = traits.species ?? body.species;
  mob.primaryAbilityId = ability ?? null;
  if (ability) mob.abilitiesIds = withFollowUps(ability);
  if (traits.skill) mob.addSkillId(traits.skill);
  mob.setAttackType(weapon.attack);
  mob.weaponType = weapon.type;
  mob.soundsTableId = body.sounds;
  mob.attackSoundsResourcesIds = [null, getSoundFullPath(weapon.sound)];
  mob.setMeshResourceId(`models/${body.model}`);
  mob.setAnimationSetId(`heroes/AnimationController_${weapon.animations}.json`);
  mob.setSkinId(traits.skin ?? "default");
  mob.setIconResourceId(body.icon ?? body.model);
  if (weapon.model) {
    mob.mainWeaponModelResourceId = weapon.model;
    mob.weaponControllerMain = weapon.type === "meleeWeapon" ? "animatedMeleeWeapon" : "default";
  }
  if (weapon.secondModel) {
    mob.secondWeaponModelResourceId = weapon.secondModel;
    mob.weaponControllerAdditional = "default";
  }
  mob.announceable = traits.announced ?? true;
  const fighter = { id, role: traits.role ?? body.role, attack: weapon.attack, ability };
  for (const level of levelsOf(id)) mob.setLevel(makeLevel(fighter, level));
  return mob;
}

function describeShield(): Mob {
  const shield = new Mob(SHIELD_ID);
  shield.primaryAbilityId = null;
  for (const id of levelsOf(SHIELD_ID)) {
    shield.setLevel(new CharacterLevel(id, new Map(Object.entries(SHIELD))));
  }
  return shield;
}

const abilities = AbilitiesCreation.getAbilitiesDatabase();

/** Some abilities end in another one or offer several: whoever casts the first must know the others. */
function withFollowUps(id: string): string[] {
  const properties = abilities.getAbilityDescription(id)?.properties;
  const aimed = properties?.get("aim_ability_id");
  const offered = properties?.get("uids");
  const followUps = [
    ...(typeof aimed === "string" ? [aimed] : []),
    ...(offered instanceof ValueArray ? offered.impl.map((value) => value.asString()) : []),
  ];
  return [id, ...followUps.flatMap(withFollowUps)];
}
