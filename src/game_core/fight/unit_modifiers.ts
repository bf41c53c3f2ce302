import { Modifier, type ModifierType } from "../model/modifier";
import type { Unit } from "./unit";

/** Puts a new modifier on one of the unit's stats; whoever does so takes it off again. */
export function addModifier(
  unit: Unit,
  type: ModifierType,
  statId: string,
  value: number,
): Modifier {
  const modifier = new Modifier(type, statId, value);
  unit.attributes.get(statId)?.addModifier(modifier);
  return modifier;
}

/** Nothing where the modifier does not lie on the unit (any more). */
export function removeModifier(unit: Unit, modifier: Modifier | undefined): void {
  if (modifier) unit.attributes.get(modifier.statId)?.removeModifier(modifier);
}
