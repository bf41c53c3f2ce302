import type { Calculator } from "../../calculator";
import { readSkillNumber, Skill } from "./skill";

/** Its owner takes only a share of all damage but that of auto-attacks. */
export class SkillStoneSkin extends Skill {
  protected override onOwnerHurt(
    _calc: Calculator,
    damage: number,
    isAbility: boolean,
  ): number | undefined {
    if (!isAbility) return undefined;
    return Math.floor(damage * readSkillNumber(this.description, "n1"));
  }
}
