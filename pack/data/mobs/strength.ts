// How strong mobs are. All grow with their level just as heroes do, so that a fight of equals stays one.
import type { AbilityId } from "#game_core/balance/abilities";
import { grownValue, MAX_HERO_LEVEL } from "#game_core/balance/levels/hero_growth";
import { AttackType } from "#game_core/model/enums";
import { CharacterLevel } from "#game_core/model/units/character_level";
import type { MobId } from "#game_core/visuals/mob_looks";

export type Role = "light" | "caster" | "medium" | "heavy" | "boss" | "bigBoss";

interface Strength {
  /** Per cent of a plain hero's health. */
  health: number;
  attack: number;
  abilityPower: number;
  /** Seconds between two attacks, which hit the harder the rarer they come. */
  attackSpeed: number;
  /** How readily heroes aim at it. */
  priority?: number;
  rageIncome?: number;
  /** How much more or less of a fight it decides than these numbers tell. */
  threat?: number;
}

const PLAIN_HEALTH = 2175;

/** At level 1. */
const BY_ROLE: Record<Role, Strength> = {
  light: { health: 50, attack: 60, abilityPower: 60, attackSpeed: 4, threat: 0.92 },
  caster: { health: 50, attack: 55, abilityPower: 85, attackSpeed: 5, priority: 4 },
  medium: { health: 85, attack: 75, abilityPower: 75, attackSpeed: 5 },
  heavy: { health: 135, attack: 90, abilityPower: 85, attackSpeed: 6, priority: 8, threat: 1.1 },
  boss: { health: 320, attack: 110, abilityPower: 110, attackSpeed: 5 },
  bigBoss: { health: 450, attack: 130, abilityPower: 120, attackSpeed: 5 },
};
const LIGHT_MELEE: Strength = { ...BY_ROLE.light, health: 55, attack: 55, attackSpeed: 3 };

const DOUBLE: Strength = { ...BY_ROLE.boss, health: 260 };
/** The heads take turns: each is a third of one boss. */
const HEAD: Strength = { ...BY_ROLE.boss, health: 85 };
/** Grows again whenever it falls, and fills the rage that wakes the body; then the heroes shoot past it. */
const TENTACLE: Strength = {
  health: 85,
  attack: 20,
  abilityPower: 75,
  attackSpeed: 3,
  priority: 1,
  rageIncome: 15,
};
/**
 * Her fog strikes everybody alike, and no tentacle a lone hero, whom runes heal three times over. So each hit pays
 * for her ability, which a team bears in turns.
 */
const FOREMOTHER: Strength = { ...BY_ROLE.boss, priority: 20, rageIncome: 18 };
const GRAUSEL_GUN: Strength = { health: 75, attack: 112, abilityPower: 75, attackSpeed: 5 };
const PRINTED: Strength = { health: 37, attack: 45, abilityPower: 45, attackSpeed: 4 };

/** Those that differ from their role: the first enemies of all, and what boss fights need. */
const OWN: { readonly [Id in MobId]?: Strength } = {
  daemon_small_spearFirstFight: { health: 90, attack: 12, abilityPower: 20, attackSpeed: 3 },
  daemon_small_spearTutorial: { health: 45, attack: 28, abilityPower: 40, attackSpeed: 3 },
  daemon_small_range2hTutorial: { health: 40, attack: 30, abilityPower: 40, attackSpeed: 4 },
  daemon_smallInfected_range2hTutorial: {
    health: 45,
    attack: 34,
    abilityPower: 45,
    attackSpeed: 4,
  },
  daemon_medium_spearTutorial: { health: 75, attack: 40, abilityPower: 50, attackSpeed: 5 },
  daemon_mediumInfected_spearTutorial: { health: 95, attack: 44, abilityPower: 55, attackSpeed: 5 },
  // Its bites go on hurting.
  poloz_rat: { ...LIGHT_MELEE, abilityPower: 12 },
  // Two of them stand in one fight.
  darkHero_solvane: DOUBLE,
  darkHero_rilk: DOUBLE,
  darkHero_veltran: DOUBLE,
  darkHero_hallek: DOUBLE,
  poloz_oskelt_head1: HEAD,
  poloz_oskelt_head2: HEAD,
  poloz_oskelt_head3: HEAD,
  df_grausel: { health: 800, attack: 180, abilityPower: 180, attackSpeed: 5 },
  df_grausel_machineGun: GRAUSEL_GUN,
  df_grausel_plasmaGun: GRAUSEL_GUN,
  alien_robotTurret: PRINTED,
  alien_robotEnergyCell: PRINTED,
  // His shield is as strong again.
  alien_quorVesh: { ...BY_ROLE.boss, health: 175 },
  cx_tentacle_l: TENTACLE,
  cx_tentacle_r: TENTACLE,
  cx_foremothersEyes: { ...FOREMOTHER, health: 330, abilityPower: 305 },
  // At the end the heroes are far stronger than ever.
  cx_foremother: { ...FOREMOTHER, health: 2900, abilityPower: 1850 },
  // His soldiers never end.
  plagSolider_generalInfected: { ...BY_ROLE.bigBoss, health: 200, attack: 105, abilityPower: 95 },
};

/**
 * The same for abilities, as found by playing: the power that the player sees, and by which enemies are chosen,
 * counts them in.
 */
const THREATS: { readonly [Id in AbilityId]?: number } = {
  abl_df_victim_melee1h: 0.6,
  abl_poloz_scorpionSuicide: 0.6,
  abl_df_scientist_range1h: 0.75,
  abl_daemon_mageFire: 0.8,
  abl_cx_drowned_magic: 0.8,
  abl_alien_hamat_damageFire: 1.15,
  abl_alien_hamat_shield: 1.15,
  abl_alien_robotHeavy_damage: 1.15,
  abl_minion_heavy_melee1h: 1.15,
  abl_ps_heavy_rangeHeavy: 1.15,
  abl_ps_Grenade: 1.1,
  abl_alien_veylan_stun: 1.15,
  abl_poloz_borg_medium_range2h: 1.15,
  abl_poloz_borg_medium_melee2h: 1.15,
  abl_poloz_borg_heavy_range2h: 1.15,
  abl_poloz_borg_heavy_melee2h: 1.15,
  abl_df_juggernaut_melee1hFist: 1.2,
  chosen_rangedHeavy: 1.2,
  abl_hero_brannoc_base: 1.15,
  abl_hero_cindra_base: 1.2,
  abl_hero_korvald_base: 1.3,
  abl_hero_lurran_base: 1.3,
  abl_hero_marit_base: 1.25,
  abl_hero_wenna_base: 1.3,
  abl_df_soldier_range2hGrenade: 1.6,
};

interface Fighter {
  id: MobId;
  role: Role;
  attack: AttackType;
  ability: AbilityId | undefined;
}

export function makeLevel({ id, role, attack, ability }: Fighter, level: number): CharacterLevel {
  const isLightMelee = role === "light" && attack === AttackType.Melee;
  const strength = OWN[id] ?? (isLightMelee ? LIGHT_MELEE : BY_ROLE[role]);
  const health = grownValue(PLAIN_HEALTH * strength.health, level);
  const damage = grownValue(strength.attack * 100, level);
  const abilityPower = grownValue(strength.abilityPower * 100, level);
  const made = new CharacterLevel(
    level,
    new Map([
      ["health", health],
      ["attack", damage],
      ["attack_speed", strength.attackSpeed],
      ["critical", 0.05],
      ["ability_power", abilityPower],
      ["rage_income", strength.rageIncome ?? 3],
      ["rage_outcome", 0],
      ["priority", strength.priority ?? 5],
    ]),
  );
  const threat = (strength.threat ?? 1) * ((ability && THREATS[ability]) ?? 1);
  made.power = Math.round((health / 15 + damage * 1.1 + abilityPower) * threat);
  return made;
}

/** Scripts take these at their lowest level, so that it must be the one of their fight. */
const FIRST_LEVELS: { readonly [Id in MobId]?: number } = {
  alien_quorVesh: 24,
  alien_robotTurret: 24,
  alien_robotEnergyCell: 24,
  alien_shield_fightConfig: 24,
};

export function levelsOf(id: MobId): number[] {
  const first = FIRST_LEVELS[id] ?? 1;
  return Array.from({ length: MAX_HERO_LEVEL + 1 - first }, (_, index) => first + index);
}
