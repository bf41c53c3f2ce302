import type { Calculator } from "../../calculator";
import { CastEffectAction } from "../../cast_effect_action";
import type { Unit } from "../../unit";
import { Skill } from "./skill";

/** Each of its owner's hits leaves the target more vulnerable. */
export class SkillInfected extends Skill {
  override onAttack(calc: Calculator, attacker: Unit, target: Unit): void {
    if (attacker !== this.owner || target.isDead()) return;
    new CastEffectAction("eff_infected", attacker, [target], this.makeContext()).execute(calc);
  }
}
