/*
 * A shield whose capacity is read once, at creation, from an effect's `value` and the context.
 */
import type { EffectDescription } from "../../balance/effect_description";
import type { Calculator } from "../calculator";
import type { FormulaContext } from "../composite/formula_context";
import { readNumber } from "../description_value";
import type { Unit } from "../unit";
import { Shield } from "./shield";

/** A shield that also ends with its time. */
export class EffectShield extends Shield {
  constructor(
    description: EffectDescription,
    owner: Unit,
    context: FormulaContext,
    objectId: string,
  ) {
    super(owner, objectId);
    this.setCapacity(readNumber(description, "value", context));
  }

  override destroy(calc: Calculator): void {
    // Needed when damage breaks the shield early: its events would otherwise stay on the scale
    // after it has gone.
    calc.scale.removeEvents(this);
    super.destroy(calc);
  }
}
