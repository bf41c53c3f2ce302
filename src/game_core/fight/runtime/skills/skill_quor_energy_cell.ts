/*
 * On its removal, finds the boss among the units on the right and takes `n1` off its shield.
 */
import type { Calculator } from "../../calculator";
import { QuorVeshBossUid } from "../../calculator/boss_quor/quor_units";
import { readSkillNumber, Skill } from "./skill";
import { SkillQuorBossShield } from "./skill_quor_boss_shield";

/** Its destruction weakens the boss's shield; a cell that withdraws does nothing. */
export class SkillQuorEnergyCell extends Skill {
  override destroy(calc: Calculator): void {
    const units = calc.field.right.getUnits() ?? [];
    const boss = units.find((unit) => unit.getId() === QuorVeshBossUid);
    const skills = boss && calc.skillsManager.getSkillForUnit(boss);
    // Passes over the damagable shield, a parent class without `damageShield`. With no boss or no
    // such shield, nothing happens.
    const shield = skills?.find((skill) => skill instanceof SkillQuorBossShield);
    shield?.damageShield(calc, readSkillNumber(this.description, "n1"));
  }

  override toString(): string {
    return "[energy_cell]";
  }
}
