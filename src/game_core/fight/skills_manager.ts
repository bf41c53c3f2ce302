import type { SkillDescription } from "../model/units/skill_description";
import type { Calculator } from "./calculator";
import { classNamed } from "./fight_classes";
import type { IFightBehavior } from "./runtime/i_fight_behavior";
import type { Unit } from "./unit";

/** Turns a unit's first skill into a running behaviour for as long as the unit lives. */
export class SkillsManager {
  private readonly activeSkills = new Map<Unit, IFightBehavior[]>();

  constructor(private readonly calculator: Calculator) {}

  handleUnitAppearence(unit: Unit): void {
    const skill = unit.skills[0];
    if (skill && !unit.isDead()) this.activateSkill(skill, unit);
  }

  /** Replaces what was recorded for the unit; an earlier skill goes on unrecorded. */
  activateSkill(description: SkillDescription, unit: Unit): void {
    const calc = this.calculator;
    calc.trace?.(`Applying skill ${description.uid} of ${unit}`);
    const make = classNamed(calc.classes.skills, description.className, "skill");
    const behavior = make(description, unit, calc.generateObjectId());
    this.activeSkills.set(unit, [behavior]);
    calc.addBehavior(behavior);
  }

  handleUnitDeath(unit: Unit): void {
    if (!unit.isDead()) return;
    for (const behavior of this.activeSkills.get(unit) ?? []) {
      this.calculator.trace?.(`Removing behavior id=${behavior.objectId}`);
      this.calculator.removeBehavior(behavior);
    }
    this.activeSkills.delete(unit);
  }

  /** Stays findable after the behaviour itself has ended. */
  getSkillForUnit(unit: Unit): readonly IFightBehavior[] | undefined {
    return this.activeSkills.get(unit);
  }
}
