import type { Modifier } from "../../model/modifier";
import { readStatChange, scaleForUnit } from "../description_value";
import type { Unit } from "../unit";
import { addModifier, removeModifier } from "../unit_modifiers";
import { Effect } from "./effect";

/** Changes one stat of each target by that target's own ability power for its level. */
export class ApScaling extends Effect {
  private readonly modifiers = new Map<Unit, Modifier>();

  override init(): void {
    const { statId, type } = readStatChange(this.description);
    const bounds = {
      apMin: this.calcValue("ap_min"),
      apMax: this.calcValue("ap_max"),
      min: this.calcValue("value_min"),
      max: this.calcValue("value_max"),
    };
    for (const target of this.targets) {
      const value = scaleForUnit(this.calculator, target, bounds);
      this.modifiers.set(target, addModifier(target, type, statId, value));
    }
  }

  override remove(): void {
    for (const [unit, modifier] of this.modifiers) removeModifier(unit, modifier);
  }
}
