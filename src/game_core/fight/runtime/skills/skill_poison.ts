/*
 * Answers each auto-attack of its owner with a new poison, as strong as the owner's ability power
 * at that moment.
 */
import { EffectsCreation } from "../../../balance/effects_creation";
import { StatsDatabase } from "../../../model/databases/stats_database";
import type { Calculator } from "../../calculator";
import { Effect } from "../../effects/effect";
import type { Unit } from "../../unit";
import { Skill } from "./skill";

/** Each of its owner's hits poisons the target anew; the presentation is not told. */
export class SkillPoison extends Skill {
  override onAttack(calc: Calculator, attacker: Unit, target: Unit): void {
    if (attacker !== this.owner) return;
    const context = this.makeContext();
    context.set("ability_power", this.owner.getStat(StatsDatabase.StatAbilityPower));
    // Joins the variable set above with `n2` from the skill's properties: power 10 and an `n2` of
    // 3 would give 30.
    context.set("dot_formula", "ability_power * n2");
    const poison = EffectsCreation.getEffect("eff_dot_bleed_poison");
    const effect = Effect.instantiate(poison, this.owner, [target], context, calc);
    calc.effectsManager.addEffect(effect);
  }
}
