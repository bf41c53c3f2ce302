import type { EffectDescription } from "../balance/effect_description";
import { Utils } from "../formula/utils";
import type { ModifierType } from "../model/modifier";
import { StatsDatabase } from "../model/stats_database";
import type { Calculator } from "./calculator";
import type { FormulaContext } from "./composite/formula_context";
import type { Unit } from "./unit";

/** A number of an effect's description: as it stands, or a formula over the cast's variables. */
export function readNumber(
  { id, properties }: EffectDescription,
  key: string,
  context: FormulaContext,
): number {
  const value = properties.get(key);
  if (typeof value === "number") return value;
  if (typeof value !== "string") throw new Error(`Effect "${id}" lacks the formula "${key}"`);
  return Utils.evaluate(value, context);
}

export function readText(
  { id, properties }: EffectDescription,
  key: string,
  context: FormulaContext,
): string {
  const value = properties.get(key);
  if (typeof value !== "string") throw new Error(`Effect "${id}" lacks the formula "${key}"`);
  return Utils.evaluateToString(value, context);
}

/** Which stat a modifying effect changes, and how. */
export function readStatChange({ id, properties }: EffectDescription): {
  statId: string;
  type: ModifierType;
} {
  const statId = properties.get("attribute_id");
  const type = properties.get("modifier_type");
  if (typeof statId !== "string" || (type !== 1 && type !== 2 && type !== 3)) {
    throw new Error(`Effect "${id}" needs "attribute_id" and a "modifier_type" of 1, 2 or 3`);
  }
  return { statId, type };
}

/**
 * Where the unit's ability power stands between `ap_min` and `ap_max` times the reference of its
 * level, laid onto the range from `min` to `max`. Beyond the bounds it goes on in a straight line.
 */
export function scaleByAbilityPower(
  calc: Calculator,
  unit: Unit,
  bounds: { apMin: number; apMax: number; min: number; max: number },
): number {
  const reference = calc.balance.heroLevelValues.getAbilityPower(unit.levelId);
  const low = bounds.apMin * reference;
  const high = bounds.apMax * reference;
  const share = (unit.getStat(StatsDatabase.StatAbilityPower) - low) / (high - low);
  return share * (bounds.max - bounds.min) + bounds.min;
}
