import type { EffectId } from "../balance/effects";
import { EffectsCreation } from "../balance/effects_creation";
import type { Calculator } from "./calculator";
import type { FormulaContext } from "./composite/formula_context";
import { Effect } from "./effects/effect";
import type { Unit } from "./unit";

/** Puts an effect of the catalogue on its targets at once; nothing schedules its end. */
export class CastEffectAction {
  constructor(
    private readonly uid: EffectId,
    private readonly caster: Unit,
    private readonly targets: Unit[],
    private readonly params: FormulaContext,
  ) {}

  execute(calc: Calculator): void {
    const description = EffectsCreation.getEffect(this.uid);
    calc.addEffect(Effect.instantiate(description, this.caster, this.targets, this.params, calc));
  }
}
