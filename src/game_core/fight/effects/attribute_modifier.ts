import type { Modifier } from "../../model/modifier";
import { readStatChange } from "../description_value";
import type { Unit } from "../unit";
import { addModifier, removeModifier } from "../unit_modifiers";
import { Effect } from "./effect";

/** Raises or lowers one stat of its targets. */
export class AttributeModifier extends Effect {
  private readonly modifiers = new Map<Unit, Modifier>();

  override init(): void {
    const { statId, type } = readStatChange(this.description);
    const value = this.calcValue("value");
    for (const target of this.targets) {
      if (target.isInParty()) this.modifiers.set(target, addModifier(target, type, statId, value));
    }
  }

  override remove(): void {
    for (const [unit, modifier] of this.modifiers) removeModifier(unit, modifier);
  }
}
