// What the operators and functions of formulas do.
import { type FormulaValue, toBoolean, toInt, toReal } from "./formula_value";

export interface InfixOperator {
  /** Higher ones bind tighter; equal ones group to the left. */
  readonly precedence: number;
  /**
   * `infix` sorts out NA and NM before it calls this, which leaves numbers, booleans and texts to
   * the conversions below.
   */
  readonly apply: (left: FormulaValue, right: FormulaValue) => FormulaValue;
}

/**
 * `toReal` takes nothing but numbers, so even `==` and `!=` throw on a boolean or a text: `true ==
 * true` fails with "cannot convert Bool to Float".
 */
function onReals(apply: (left: number, right: number) => FormulaValue): InfixOperator["apply"] {
  return (left, right) => apply(toReal(left), toReal(right));
}

/**
 * `toInt` cuts the fraction and wraps to 32 bits before the operator sees the numbers: `5.9 & 3`
 * is worked out as 5 & 3, which gives 1.
 */
function onInts(apply: (left: number, right: number) => number): InfixOperator["apply"] {
  return (left, right) => apply(toInt(left), toInt(right));
}

/**
 * A number counts as true unless it is 0, a text only when it reads "true" in any letter case: `2
 * && 1` gives true.
 */
function onBooleans(apply: (left: boolean, right: boolean) => boolean): InfixOperator["apply"] {
  return (left, right) => apply(toBoolean(left), toBoolean(right));
}

/**
 * The parser tries pieces of three, two and one characters, so a longer name would not be found.
 * `^` is the exclusive or of the bits, which makes `2 ^ 3` 1. Powers are written `**` and group to
 * the left like the rest: `2 ** 3 ** 2` is 8 ** 2, or 64. `>>>` shifts in zeros and gives no
 * negative result: `-1 >>> 28` is 15.
 */
export const INFIX_OPERATORS: ReadonlyMap<string, InfixOperator> = new Map<string, InfixOperator>([
  ["||", { precedence: 1, apply: onBooleans((a, b) => a || b) }],
  ["&&", { precedence: 2, apply: onBooleans((a, b) => a && b) }],
  ["|", { precedence: 3, apply: onInts((a, b) => a | b) }],
  ["^", { precedence: 4, apply: onInts((a, b) => a ^ b) }],
  ["&", { precedence: 5, apply: onInts((a, b) => a & b) }],
  ["==", { precedence: 6, apply: onReals((a, b) => a === b) }],
  ["!=", { precedence: 6, apply: onReals((a, b) => a !== b) }],
  ["<", { precedence: 7, apply: onReals((a, b) => a < b) }],
  [">", { precedence: 7, apply: onReals((a, b) => a > b) }],
  ["<=", { precedence: 7, apply: onReals((a, b) => a <= b) }],
  [">=", { precedence: 7, apply: onReals((a, b) => a >= b) }],
  ["<<", { precedence: 8, apply: onInts((a, b) => a << b) }],
  [">>", { precedence: 8, apply: onInts((a, b) => a >> b) }],
  [">>>", { precedence: 8, apply: onInts((a, b) => a >>> b) }],
  ["+", { precedence: 9, apply: onReals((a, b) => a + b) }],
  ["-", { precedence: 9, apply: onReals((a, b) => a - b) }],
  ["*", { precedence: 10, apply: onReals((a, b) => a * b) }],
  ["/", { precedence: 10, apply: onReals((a, b) => a / b) }],
  ["%", { precedence: 10, apply: onReals((a, b) => a % b) }],
  ["**", { precedence: 11, apply: onReals((a, b) => a ** b) }],
]);

/**
 * The parser looks these up by a single character, so a longer name would not be found. `+`
 * changes no number but throws on booleans and texts; `~` cuts to 32 bits first, so `~5.7` is -6.
 */
export const UNARY_OPERATORS: ReadonlyMap<string, (value: FormulaValue) => FormulaValue> = new Map([
  ["-", (value: FormulaValue): FormulaValue => -toReal(value)],
  ["+", toReal],
  ["!", (value: FormulaValue): FormulaValue => !toBoolean(value)],
  ["~", (value: FormulaValue): FormulaValue => ~toInt(value)],
]);

/** A function takes exactly as many numbers as it names. */
export const FUNCTIONS: ReadonlyMap<string, (...values: number[]) => number> = new Map([
  ["abs", (x: number) => Math.abs(x)],
  ["acos", (x: number) => Math.acos(x)],
  ["asin", (x: number) => Math.asin(x)],
  ["atan", (x: number) => Math.atan(x)],
  ["atan2", (y: number, x: number) => Math.atan2(y, x)],
  ["ceil", (x: number) => Math.ceil(x)],
  ["fceil", (x: number) => Math.ceil(x)],
  ["floor", (x: number) => Math.floor(x)],
  ["ffloor", (x: number) => Math.floor(x)],
  ["round", (x: number) => Math.round(x)],
  ["fround", (x: number) => Math.round(x)],
  ["cos", (x: number) => Math.cos(x)],
  ["sin", (x: number) => Math.sin(x)],
  ["tan", (x: number) => Math.tan(x)],
  ["exp", (x: number) => Math.exp(x)],
  ["log", (x: number) => Math.log(x)],
  ["max", (a: number, b: number) => Math.max(a, b)],
  ["min", (a: number, b: number) => Math.min(a, b)],
  ["pow", (a: number, b: number) => a ** b],
  ["sqrt", (x: number) => Math.sqrt(x)],
]);

/** Functions that ask for a draw from [0, 1) instead. */
export const RANDOM_FUNCTIONS: ReadonlySet<string> = new Set(["random", "rand"]);
