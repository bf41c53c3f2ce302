// The vocabulary of stat ids and their defaults.
import { StatDescription } from "../units/stat_description";

/**
 * Builds the full table afresh, so a caller may change its rows without affecting the shared ones.
 * The order of the rows matters, since getAll passes it on to the screens.
 */
function makeDefaultStats(): StatDescription[] {
  // The two helpers differ only in the last argument, which keeps the visibility of each row
  // readable in the table.
  const shown = (uid: string, value: number) => new StatDescription(uid, value, true);
  const hidden = (uid: string, value: number) => new StatDescription(uid, value, false);
  return [
    shown("attack", 1),
    shown("attack_speed", 1),
    shown("health", 10),
    shown("ability_power", 1),
    shown("critical", 0.01),
    hidden("crit_modifier", 2),
    hidden("armor", 0),
    hidden("dodge", 0),
    hidden("priority", 5),
    hidden("penetration", 0),
    hidden("accuracy", 0),
    shown("rage_income", 1),
    hidden("rage_outcome", 1),
    hidden("dam_daemon", 0),
    hidden("dam_human", 0),
    hidden("dam_crystal", 0),
    hidden("dam_tech", 0),
    hidden("dam_alien", 0),
    hidden("ability_damage", 1),
    hidden("income_damage_mod", 1),
    hidden("attack_speed_speedup", 1),
    hidden("animation_speed", 1),
    hidden("char_coef", 1),
    hidden("avg_dmg_on_level", 10),
  ];
}

/**
 * Built once when the module loads and shared by every reader; its rows must not be changed.
 */
const allStats: readonly StatDescription[] = makeDefaultStats();
/**
 * Holds the same row objects as the list, so getStat and getAll agree on identity.
 */
const statsByUid: ReadonlyMap<string, StatDescription> = new Map(
  allStats.map((stat) => [stat.uid, stat]),
);

/**
 * Names the stat ids for other code and gives access to the shared default rows. A new stat with a
 * default needs both a constant here and a row in makeDefaultStats, with the same string in each;
 * nothing checks that they match.
 */
export class StatsDatabase {
  static readonly StatAttack = "attack";
  /** Seconds between two auto-attacks, and a factor of their damage. */
  static readonly StatAttackSpeed = "attack_speed";
  static readonly StatHealth = "health";
  static readonly StatAbilityPower = "ability_power";
  static readonly StatCritical = "critical";
  static readonly StatCritModifier = "crit_modifier";
  static readonly StatArmor = "armor";
  static readonly StatDodge = "dodge";
  static readonly StatPriority = "priority";
  /**
   * The id is shorter than the constant's name; data and lookups use the string "penetration".
   */
  static readonly StatArmorPenetration = "penetration";
  static readonly StatAccuracy = "accuracy";
  static readonly StatRageIncome = "rage_income";
  static readonly StatRageOutcome = "rage_outcome";
  // "dam_" and the lower-cased name of a species: the fight builds these names.
  static readonly StatDamageDaemon = "dam_daemon";
  static readonly StatDamageHuman = "dam_human";
  static readonly StatDamageCrystal = "dam_crystal";
  static readonly StatDamageTech = "dam_tech";
  /**
   * UnitSpecies also has Unspecified, which has no stat here: getStat("dam_unspecified") gives
   * undefined.
   */
  static readonly StatDamageAlien = "dam_alien";
  static readonly StatAbilityDamage = "ability_damage";
  static readonly StatIncomeDamageModifier = "income_damage_mod";
  static readonly StatAttackSpeedSpeedup = "attack_speed_speedup";
  static readonly StatAnimationSpeed = "animation_speed";
  static readonly StatCharacterCoeff = "char_coef";
  static readonly StatAverageLevelDamageCoeff = "avg_dmg_on_level";
  // The ids below have no row in the table, so no default and no place on screen.
  static readonly StatAverageHealthCoeff = "avg_health_coef";
  /**
   * getStat("defence") gives undefined, so code that reads these ids must bring its own fallback.
   */
  static readonly StatDefence = "defence";
  static readonly StatDefenceFire = "defence_fire";
  static readonly StatDefenceElectric = "defence_electric";
  static readonly StatDefenceFrost = "defence_frost";
  static readonly StatDefenceMagic = "defence_magic";
  static readonly StatDefencePoison = "defence_poison";
  static readonly StatDefenceMental = "defence_mental";
  static readonly StatDefenceEnergy = "defence_energy";
  static readonly StatDefenceShadow = "defence_shadow";
  static readonly StatDefenceCrystal = "defence_crystal";

  /** New rows at every call. */
  static readonly MakeDefaultStats = makeDefaultStats;

  /**
   * Takes the id string, for example "health", whose row has the default 10.
   */
  static getStat(uid: string): StatDescription | undefined {
    return statsByUid.get(uid);
  }

  /** In the order in which screens list them. */
  static getAll(): readonly StatDescription[] {
    // The list itself and not a copy; use MakeDefaultStats for rows that are to be changed.
    return allStats;
  }
}
