/*
 * Reads the bounds once per cast but scales them for each target, so one effect may change two
 * units by different amounts. `modifiers` remembers what was added, and `remove` takes back just
 * that.
 */
import { readStatChange, scaleForUnit } from "../description_value";
import { UnitModifiers } from "../unit_modifiers";
import { Effect } from "./effect";

/** Changes one stat of each target by that target's own ability power for its level. */
export class ApScaling extends Effect {
  private readonly modifiers = new UnitModifiers();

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
      this.modifiers.add(target, type, statId, value);
    }
  }

  override remove(): void {
    this.modifiers.removeAll();
  }
}
