/*
 * Base for traits tuned by catalogue data. `makeContext` passes all properties on as formula
 * variables, while `readSkillNumber` fetches a single one for direct arithmetic.
 */
import { Utils } from "../../../formula/utils";
import type { SkillDescription } from "../../../model/units/skill_description";
import type { FormulaContext } from "../../composite/formula_context";
import type { Unit } from "../../unit";
import { FightBehavior } from "../fight_behavior";

/** A passive trait of its owner. */
export abstract class Skill extends FightBehavior {
  constructor(
    readonly description: SkillDescription,
    owner: Unit,
    objectId: string,
  ) {
    super(owner, objectId);
  }

  /** The skill's tuning values as variables for an effect that it casts. */
  protected makeContext(): FormulaContext {
    return Utils.convert(this.description.properties?.getMap() ?? new Map());
  }

  toString(): string {
    return `[skill ${this.description.className}]`;
  }
}

export function readSkillNumber({ uid, properties }: SkillDescription, key: string): number {
  const value = properties?.get(key);
  // Fails with the skill's uid and the key, since a missing value would otherwise turn damage into
  // NaN without a word.
  if (typeof value !== "number") throw new Error(`Skill "${uid}" lacks the number "${key}"`);
  return value;
}
