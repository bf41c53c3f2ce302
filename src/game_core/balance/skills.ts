// The passive skills of heroes and mobs.
import type { SKILL_CLASSES } from "../fight/runtime/skills/skill_classes";
import type { Look } from "../visuals/look";

export interface SkillRow {
  /** Class of the fight that performs it. */
  class: keyof typeof SKILL_CLASSES;
  /** Absent where the class needs none, or where a boss fight sets them before use. */
  properties?: Look;
}

export const SKILLS = {
  skill_infected: { class: "SkillInfected", properties: { n1: 0.05 } },
  skill_disable_attacks: { class: "SkillDisableAttacks" },
  skill_dodge_10: { class: "SkillDodge", properties: { n1: 0.1 } },
  skill_dodge_15: { class: "SkillDodge", properties: { n1: 0.15 } },
  skill_ferrinSpecial: { class: "SkillFerrinSpecial", properties: { n1: 0.2 } },
  skill_quor_boss_shield: { class: "SkillQuorBossShield" },
  skill_quor_boss_shield_damagable: {
    class: "SkillQuorBossShieldDamagable",
    properties: { n1: 1000000 },
  },
  skill_quor_energy_cell: { class: "SkillQuorEnergyCell" },
  skill_stoneSkin: { class: "SkillStoneSkin", properties: { n1: 0.3 } },
  skill_poison: { class: "SkillPoison", properties: { n2: 3, n3: 10, n4: 3 } },
} as const satisfies Record<string, SkillRow>;

export type SkillId = keyof typeof SKILLS;
