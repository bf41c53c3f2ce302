import type { Calculator } from "./calculator";
import type { Unit } from "./unit";

/** Ends every effect that lies on the unit, for its other targets too. */
export class RemoveAllEffectsAction {
  constructor(private readonly unit: Unit) {}

  execute(calc: Calculator): void {
    calc.trace?.(`Removing all effects from ${this.unit}`);
    for (const effect of calc.effectsManager.listEffectsOn(this.unit)) calc.removeEffect(effect);
  }
}
