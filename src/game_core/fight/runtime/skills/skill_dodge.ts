/*
 * Casts the dodge effect on its own owner once, at `init`, with the skill's properties as
 * variables.
 */
import type { Calculator } from "../../calculator";
import { CastEffectAction } from "../../cast_effect_action";
import { Skill } from "./skill";

/** A lasting chance to dodge auto-attacks. */
export class SkillDodge extends Skill {
  override init(calc: Calculator): void {
    const { owner } = this;
    new CastEffectAction("eff_buff_dodge", owner, [owner], this.makeContext()).execute(calc);
  }
}
