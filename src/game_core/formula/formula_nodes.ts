// The parts of a parsed formula, each ready to be worked out over a set of variables.
import type { Random } from "../random";
import { FormulaError } from "./formula_error";
import {
  FUNCTIONS,
  type InfixOperator,
  RANDOM_FUNCTIONS,
  type UNARY_OPERATORS,
} from "./formula_operators";
import { type FormulaValue, NA, NM, toBoolean, toReal, valueFromText } from "./formula_value";

/** Numbers, and texts that stand for what `valueFromText` reads in them. */
export type FormulaVariables = ReadonlyMap<string, number | string>;

/**
 * A node keeps no state between runs, so one parsed tree can be run again with other variables.
 */
export type FormulaNode = (variables: FormulaVariables, random?: Random) => FormulaValue;

type UnaryOperator =
  typeof UNARY_OPERATORS extends ReadonlyMap<string, infer Apply> ? Apply : never;

export function literal(value: FormulaValue): FormulaNode {
  return () => value;
}

export function variable(name: string): FormulaNode {
  return (variables) => {
    const value = variables.get(name);
    if (value === undefined) {
      throw new FormulaError(`cannot evaluate expression with unset variable: ${name}`);
    }
    // The text "12" counts as 12 and an empty text as NA, while "a * 2" stays a text and is not
    // worked out as a formula.
    return typeof value === "string" ? valueFromText(value) : value;
  };
}

export function unary(apply: UnaryOperator, operand: FormulaNode): FormulaNode {
  return (variables, random) => {
    const value = operand(variables, random);
    // NA and NM go through untouched, because the conversions inside `apply` would throw on them.
    return value === NA || value === NM ? value : apply(value);
  };
}

export function infix(
  { apply }: InfixOperator,
  left: FormulaNode,
  right: FormulaNode,
): FormulaNode {
  return (variables, random) => {
    // Both sides run before the operator is applied, so `&&` and `||` do not stop early: an unset
    // variable on the right throws even after a false left side.
    const a = left(variables, random);
    const b = right(variables, random);
    // NA is tested first and so wins over NM: `na + nm` gives NA.
    if (a === NA || b === NA) return NA;
    if (a === NM || b === NM) return NM;
    return apply(a, b);
  };
}

export function call(name: string, parameters: readonly FormulaNode[]): FormulaNode {
  return (variables, random) => {
    const values = parameters.map((parameter) => parameter(variables, random));
    const isRandom = RANDOM_FUNCTIONS.has(name);
    const apply = isRandom ? drawFrom(random) : FUNCTIONS.get(name);
    if (!apply) throw new FormulaError(`no function implementation found for name: ${name}`);
    // `length` counts the declared parameters: 2 for `max`, 0 for what `drawFrom` returns, so
    // `random(1)` fails here.
    if (values.length !== apply.length) {
      throw new FormulaError(`function ${name} expects exactly ${apply.length} argument(s)`);
    }
    // Unlike operators, functions do not pass NA on: `abs(na)` throws in `toReal`.
    return apply(...values.map(toReal));
  };
}

function drawFrom(random: Random | undefined): () => number {
  return () => {
    if (!random) throw new FormulaError("a formula with chance needs a source of random numbers");
    return random();
  };
}

export function conditional(
  test: FormulaNode,
  consequent: FormulaNode,
  alternate: FormulaNode,
): FormulaNode {
  // Only the chosen branch runs, so the other may name an unset variable. A test that gives NA or
  // NM throws.
  return (variables, random) =>
    (toBoolean(test(variables, random)) ? consequent : alternate)(variables, random);
}

/** Works out all and gives the last. */
export function sequence(items: readonly FormulaNode[]): FormulaNode {
  return (variables, random) => {
    // Stays NA when there are no items, as in an empty formula.
    let last: FormulaValue = NA;
    for (const item of items) last = item(variables, random);
    return last;
  };
}
