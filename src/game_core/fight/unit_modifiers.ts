import { Modifier, type ModifierType } from "../model/units/modifier";
import type { Unit } from "./unit";

/** The modifiers that one effect or behaviour has put on units: it takes them off again together. */
export class UnitModifiers {
  private readonly placed: { unit: Unit; modifier: Modifier }[] = [];

  add(unit: Unit, type: ModifierType, statId: string, value: number): void {
    const modifier = new Modifier(type, statId, value);
    unit.attributes.get(statId)?.addModifier(modifier);
    this.placed.push({ unit, modifier });
  }

  /** Passes over a unit that has changed its form: its attributes are new ones. */
  removeAll(): void {
    for (const { unit, modifier } of this.placed) {
      unit.attributes.get(modifier.statId)?.removeModifier(modifier);
    }
  }
}
