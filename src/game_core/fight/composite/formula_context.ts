import type { Unit } from "../unit";

/** The variables that a formula may name: one map for each use of an ability, shared by its actions. */
export type FormulaContext = Map<string, number | string>;

/**
 * "max_health" and "attack" stand for the unit that is being hit, and stay for the steps that follow.
 * Both are known only of those whom the ability itself was aimed at.
 */
export function setTargetVariables(context: FormulaContext, target: Unit): void {
  for (const name of ["max_health", "attack"]) {
    const value = context.get(`${name}_${target.objectId}`);
    if (value === undefined) context.delete(name);
    else context.set(name, value);
  }
}
