import type { SkillId } from "../../../balance/skills";
import { SkillDescription } from "../../../model/units/skill_description";
import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";

/** Gives a unit a skill of the catalogue with a strength of this fight's own. */
export function activateSkill(calc: Calculator, skillId: SkillId, unit: Unit, n1: number): void {
  const skill = calc.balance.skills.getSkill(skillId);
  if (!skill) throw new Error(`No skill "${skillId}" in the catalogue`);
  const own = new SkillDescription(skillId);
  own.className = skill.className;
  own.setProperties(new Map([["n1", n1]]));
  calc.skillsManager.activateSkill(own, unit);
}

/** The boss prints his machines with his back to the heroes. */
export function turnToWork(calc: Calculator, boss: Unit): void {
  calc.cmd.push(boss.objectId, "set_direction", { direction: 1 });
  calc.cmd.wait(boss.objectId, "dir_changed");
}

export function startPrinting(calc: Calculator, boss: Unit): void {
  calc.cmd.push(boss.objectId, "change_anim_controller", {
    anim_set_id: "heroes/AnimationController_special_alien_quorVesh_printing.json",
  });
}
