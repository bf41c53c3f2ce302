/*
 * Works out one value for all targets when it begins and keeps the added modifiers for `remove`.
 * Targets no longer in a party are passed over.
 */
import { readStatChange } from "../description_value";
import { UnitModifiers } from "../unit_modifiers";
import { Effect } from "./effect";

/** Raises or lowers one stat of its targets. */
export class AttributeModifier extends Effect {
  private readonly modifiers = new UnitModifiers();

  override init(): void {
    const { statId, type } = readStatChange(this.description);
    const value = this.calcValue("value");
    for (const target of this.targets) {
      if (target.isInParty()) this.modifiers.add(target, type, statId, value);
    }
  }

  override remove(): void {
    this.modifiers.removeAll();
  }
}
