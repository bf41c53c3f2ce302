// The formulas of the balance: numbers that depend on the caster, the level, an ability or time.
import type { Random } from "../random";
import { FormulaError } from "./formula_error";
import type { FormulaNode, FormulaVariables } from "./formula_nodes";
import { parseFormula } from "./formula_parser";
import { toReal, valueToText } from "./formula_value";

/** Far more than the balance has; keeps formulas made at run time from piling up. */
const MAX_KEPT_FORMULAS = 2000;

/** Parsed formulas by text: projectiles ask for the same few several times a frame. */
const parsedFormulas = new Map<string, FormulaNode>();

function parsed(formula: string): FormulaNode {
  let node = parsedFormulas.get(formula);
  if (!node) {
    node = parseFormula(formula);
    if (parsedFormulas.size >= MAX_KEPT_FORMULAS) parsedFormulas.clear();
    parsedFormulas.set(formula, node);
  }
  return node;
}

export class Utils {
  static getVariablesMap(): Map<string, number | string> {
    return new Map();
  }

  static toFloat(value: unknown): number {
    if (typeof value !== "number") throw new FormulaError(`not a number: ${typeof value}`);
    return value;
  }

  /** The numbers and texts of a map, as variables. */
  static convert(map: ReadonlyMap<string, unknown>): Map<string, number | string> {
    return Utils.merge(map, new Map());
  }

  /** The numbers and texts of both maps; the second wins where both have a name. */
  static merge(
    first: ReadonlyMap<string, unknown>,
    second: ReadonlyMap<string, unknown>,
  ): Map<string, number | string> {
    const variables = Utils.getVariablesMap();
    for (const map of [first, second]) {
      for (const [name, value] of map) {
        if (typeof value === "number" || typeof value === "string") variables.set(name, value);
      }
    }
    return variables;
  }

  /** `random` is needed only by formulas that ask for chance. */
  static evaluate(formula: string, variables: FormulaVariables, random?: Random): number {
    return toReal(parsed(formula)(variables, random));
  }

  /** A variable that holds a formula gives that formula's text. */
  static evaluateToString(formula: string, variables: FormulaVariables, random?: Random): string {
    return valueToText(parsed(formula)(variables, random));
  }
}
