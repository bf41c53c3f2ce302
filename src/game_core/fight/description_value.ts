import type { EffectDescription } from "../balance/effect_description";
import { Utils } from "../formula/utils";
import { StatsDatabase } from "../model/databases/stats_database";
import type { ModifierType } from "../model/units/modifier";
import { type PowerScale, scaleByAbilityPower } from "../rules/scale_by_ability_power";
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

/** What an effect that grows with the ability power is worth to a unit of its strength and level. */
export function scaleForUnit(calc: Calculator, unit: Unit, scale: PowerScale): number {
  const reference = calc.balance.heroLevelValues.getAbilityPower(unit.levelId);
  return scaleByAbilityPower(unit.getStat(StatsDatabase.StatAbilityPower), reference, scale);
}
