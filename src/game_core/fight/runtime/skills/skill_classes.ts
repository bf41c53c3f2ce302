/*
 * Lets a skill be built from a class name found in data. Each entry is a factory that forwards its
 * arguments unchanged, and `satisfies` checks the table while its exact keys stay known to the
 * type system.
 */
import type { ClassTable, MakeSkill } from "../../fight_classes";
import { SkillDisableAttacks } from "./skill_disable_attacks";
import { SkillDodge } from "./skill_dodge";
import { SkillFerrinSpecial } from "./skill_ferrin_special";
import { SkillInfected } from "./skill_infected";
import { SkillPoison } from "./skill_poison";
import { SkillQuorBossShield, SkillQuorBossShieldDamagable } from "./skill_quor_boss_shield";
import { SkillQuorEnergyCell } from "./skill_quor_energy_cell";
import { SkillStoneSkin } from "./skill_stone_skin";

/** The skills by the class names that the catalogue gives them. */
export const SKILL_CLASSES = {
  SkillDisableAttacks: (...args) => new SkillDisableAttacks(...args),
  SkillDodge: (...args) => new SkillDodge(...args),
  SkillFerrinSpecial: (...args) => new SkillFerrinSpecial(...args),
  SkillInfected: (...args) => new SkillInfected(...args),
  SkillPoison: (...args) => new SkillPoison(...args),
  // The two boss shields descend from `Shield`, not from `Skill`, so code that handles the built
  // objects cannot count on `description` being there.
  SkillQuorBossShield: (...args) => new SkillQuorBossShield(...args),
  SkillQuorBossShieldDamagable: (...args) => new SkillQuorBossShieldDamagable(...args),
  SkillQuorEnergyCell: (...args) => new SkillQuorEnergyCell(...args),
  SkillStoneSkin: (...args) => new SkillStoneSkin(...args),
} satisfies ClassTable<MakeSkill>;
