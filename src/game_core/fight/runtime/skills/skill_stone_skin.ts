import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";
import { readSkillNumber, Skill } from "./skill";

/** Its owner takes only a share of all damage but that of auto-attacks. */
export class SkillStoneSkin extends Skill {
  override onDamageReceived(
    _calc: Calculator,
    unit: Unit,
    _attacker: Unit | undefined,
    damage: number,
    isAbility: boolean,
  ): number | undefined {
    if (!isAbility || unit.objectId !== this.owner.objectId) return undefined;
    return Math.floor(damage * readSkillNumber(this.description, "n1"));
  }
}
