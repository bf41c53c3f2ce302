import type { Calculator } from "../../calculator";
import type { Unit } from "../../unit";
import { readSkillNumber, Skill } from "./skill";

/** Its owner hurts a unit more for each effect that lies on it. */
export class SkillFerrinSpecial extends Skill {
  override onDamageReceived(
    calc: Calculator,
    unit: Unit,
    attacker: Unit | undefined,
    damage: number,
  ): number | undefined {
    if (attacker !== this.owner) return undefined;
    const effects = calc.effectsManager.listEffectsOn(unit).length;
    return damage + Math.floor(damage * readSkillNumber(this.description, "n1") * effects);
  }
}
