// How strong mobs are. All grow with their level just as heroes do, so that a fight of equals stays one.
import { grownValue, MAX_HERO_LEVEL } from "../../../src/game_core/balance/levels/hero_growth";
import { CharacterLevel } from "../../../src/game_core/model/character_level";
import { AttackType } from "../../../src/game_core/model/enums";
import type { MobId } from "../../../src/game_core/visuals/mob_looks";

export type Role = "light" | "caster" | "medium" | "heavy" | "boss" | "bigBoss" | "script";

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
}

const PLAIN_HEALTH = 2175;

/** At level 1. */
const BY_ROLE: Record<Role, Strength> = {
  light: { health: 50, attack: 60, abilityPower: 60, attackSpeed: 4 },
  caster: { health: 50, attack: 55, abilityPower: 85, attackSpeed: 5, priority: 4 },
  medium: { health: 85, attack: 75, abilityPower: 75, attackSpeed: 5 },
  heavy: { health: 135, attack: 90, abilityPower: 85, attackSpeed: 6, priority: 8 },
  boss: { health: 320, attack: 110, abilityPower: 110, attackSpeed: 5 },
  bigBoss: { health: 450, attack: 130, abilityPower: 120, attackSpeed: 5 },
  script: { health: 85, attack: 75, abilityPower: 75, attackSpeed: 5 },
};
const LIGHT_MELEE: Strength = { health: 55, attack: 55, abilityPower: 60, attackSpeed: 3 };

const DOUBLE: Strength = { ...BY_ROLE.boss, health: 260 };
const HEAD: Strength = { ...BY_ROLE.boss, health: 200 };
const TENTACLE: Strength = { ...BY_ROLE.medium, rageIncome: 5 };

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
  // Two of them stand in one fight.
  darkHero_solvane: DOUBLE,
  darkHero_rilk: DOUBLE,
  darkHero_veltran: DOUBLE,
  darkHero_hallek: DOUBLE,
  poloz_oskelt_head1: HEAD,
  poloz_oskelt_head2: HEAD,
  poloz_oskelt_head3: HEAD,
  alien_robotTurret: BY_ROLE.light,
  alien_robotEnergyCell: BY_ROLE.light,
  cx_tentacle_l: TENTACLE,
  cx_tentacle_r: TENTACLE,
  cx_foremothersEyes: { ...BY_ROLE.boss, health: 300, abilityPower: 60 },
  cx_foremother: { ...BY_ROLE.boss, health: 2500, abilityPower: 60 },
};

export function makeLevel(id: MobId, role: Role, attack: AttackType, level: number) {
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
  made.power = Math.round(health / 15 + damage * 1.1 + abilityPower);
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
