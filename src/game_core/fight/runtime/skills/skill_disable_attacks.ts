import type { Calculator } from "../../calculator";
import { Skill } from "./skill";

/** Its owner never attacks on its own: the attack scheduled at its entrance is taken off. */
export class SkillDisableAttacks extends Skill {
  override init(calc: Calculator): void {
    calc.scale.removeEvents(this.owner);
  }
}
