// Mobs for fights without the campaign's data: every mob id of the game, with stats by rule and the
// catalogue's abilities and skills dealt out in turn, so that each has somebody who uses it.
import { AbilitiesCreation } from "../../src/game_core/balance/abilities_creation";
import { growthPercent, MAX_HERO_LEVEL } from "../../src/game_core/balance/levels/hero_growth";
import { SKILLS } from "../../src/game_core/balance/skills";
import { ValueArray } from "../../src/game_core/fight/value_array";
import type { AbilityDescription } from "../../src/game_core/model/ability_description";
import { CharacterLevel } from "../../src/game_core/model/character_level";
import { UnitSpecies } from "../../src/game_core/model/enums";
import { Mob } from "../../src/game_core/model/mob";
import { MobDatabase } from "../../src/game_core/model/mob_database";
import { MOB_LOOKS } from "../../src/game_core/visuals/mob_looks";

interface Role {
  /** At level 1; they grow as heroes do. */
  health: number;
  attack: number;
  abilityPower: number;
  /**
   * Stays the same at each level, unlike the three values above.
   */
  attackSpeed: number;
}

/**
 * Dealt out by a mob's index modulo 4, so the order counts.
 */
const ROLES: readonly Role[] = [
  { health: 1200, attack: 55, abilityPower: 60, attackSpeed: 3 },
  { health: 1100, attack: 60, abilityPower: 85, attackSpeed: 4 },
  { health: 1850, attack: 75, abilityPower: 75, attackSpeed: 5 },
  { health: 2900, attack: 90, abilityPower: 85, attackSpeed: 6 },
];
const BOSS: Role = { health: 6000, attack: 110, abilityPower: 80, attackSpeed: 5 };
/**
 * Matches anywhere in an id, except that `df_grausel` must stand at its end: a longer id that goes
 * on after it gets an ordinary role.
 */
const BOSSES = /oskelt_head|df_grausel$|foremother|_general|quorVesh/;

/** Scripts take their numbers from the lowest level of these. */
const FROM_LEVEL_24 = [
  "alien_quorVesh",
  "alien_robotTurret",
  "alien_robotEnergyCell",
  "alien_shield_fightConfig",
];
/** Abilities that come to nothing with anybody else. */
const OWN_ABILITY = new Map([
  ["poloz_oskelt_head1", "abl_oskelt_spawn"],
  ["daemon_medium_spear", "abl_daemon_changeForm"],
  ["daemon_heavy_melee1h", "abl_daemon_changeForm"],
]);

export function makeStandInMobs(): MobDatabase {
  // The set keeps a mob with several looks from being added twice. Its insertion order also fixes
  // each mob's index, and with it the ability, skill, species and role; reordering the looks deals
  // all of them anew.
  const ids = new Set<string>(MOB_LOOKS.flatMap((look): readonly string[] => look.mobs));
  for (const id of FROM_LEVEL_24) ids.add(id);
  const abilities = [...AbilitiesCreation.getAbilitiesDatabase().map.values()];
  const followUps = new Map(abilities.map((ability) => [ability.id, followUpsOf(ability)]));
  // Follows the chain to its end: if a fires b and b offers c, the result is a, b, c. The
  // follow-ups must not lead back to an earlier id, since nothing here remembers which were
  // visited.
  const withFollowUps = (id: string): string[] => [
    id,
    ...(followUps.get(id) ?? []).flatMap(withFollowUps),
  ];
  // These are never dealt out by themselves; they reach a mob only together with the ability that
  // leads to them.
  const isFollowUp = new Set([...followUps.values()].flat());
  const castable = abilities
    .map(({ id }) => id)
    .filter((id) => !/^abl_hero_.*_base/.test(id) && !isFollowUp.has(id));
  const skills = Object.keys(SKILLS).filter((id) => !id.includes("quor"));
  const database = new MobDatabase();
  for (const [index, id] of [...ids].entries()) {
    const mob = new Mob(id);
    // The modulo starts over when the abilities run out: with 40 castable ones, index 43 gets
    // number 3. A mob with an ability of its own still uses up its turn.
    const ability = OWN_ABILITY.get(id) ?? castable[index % castable.length]!;
    mob.primaryAbilityId = ability;
    mob.abilitiesIds = withFollowUps(ability);
    // The condition keeps index / 4 whole, so index 8 gets skill number 2. The same mobs also fall
    // on the first role, unless they are bosses.
    if (index % 4 === 0) mob.skillsIds = [skills[(index / 4) % skills.length]!];
    mob.species = UnitSpecies.values[index % UnitSpecies.values.length]!;
    mob.weaponType = "sword";
    mob.animationSetId = `heroes/AnimationController_${id}.json`;
    addLevels(mob, BOSSES.test(id) ? BOSS : ROLES[index % ROLES.length]!);
    database.add(mob);
  }
  return database;
}

/** What the ability itself fires or offers, and a mob must therefore hold too. */
function followUpsOf({ properties }: AbilityDescription): string[] {
  // Properties are untyped here, so both are checked before use; an ability with neither has no
  // follow-ups.
  const aimed = properties.get("aim_ability_id");
  const offered = properties.get("uids");
  return [
    ...(typeof aimed === "string" ? [aimed] : []),
    ...(offered instanceof ValueArray ? offered.impl.map((value) => value.asString()) : []),
  ];
}

function addLevels(mob: Mob, role: Role): void {
  // Levels below 24 are left out altogether, which makes 24 the lowest one that a script can find.
  const first = FROM_LEVEL_24.includes(mob.id) ? 24 : 1;
  for (let id = first; id <= MAX_HERO_LEVEL; id++) {
    // A growth of 150 percent turns 1200 health into 1800.
    const growth = growthPercent(id) / 100;
    const stats = { ...role, health: role.health * growth, attack: role.attack * growth };
    const level = new CharacterLevel(
      id,
      new Map(
        Object.entries({
          health: Math.round(stats.health),
          attack: Math.round(stats.attack),
          ability_power: Math.round(role.abilityPower * growth),
          attack_speed: role.attackSpeed,
          critical: 0.05,
          rage_income: 3,
          rage_outcome: 0,
          priority: 5,
        }),
      ),
    );
    // Reckoned from the unrounded values. At a growth of 1 the third role gets 1850 / 15 + 75 *
    // 1.1 + 75, rounded to 281.
    level.power = Math.round(stats.health / 15 + stats.attack * 1.1 + role.abilityPower * growth);
    mob.setLevel(level);
  }
  if (mob.id !== "alien_shield_fightConfig") return;
  // Replaces the whole map, so ability power, critical and the rest are gone for this mob, while
  // the power set above stays. It must run after the loop that creates the levels.
  for (const level of mob.levels.values()) {
    level.stats = new Map(Object.entries({ attack: 1, health: 3, attack_speed: 20 }));
  }
}
