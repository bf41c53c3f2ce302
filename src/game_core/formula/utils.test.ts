/*
 * Runs formula texts through `Utils` from parsing to the final value and checks numbers, texts and
 * error messages. Three tables of rows share one set of variables: one for `evaluate`, one for
 * `evaluateToString` and one for formulas that must throw. Two single tests then cover the source
 * of random numbers and the merging of maps.
 */
import { expect, test } from "vitest";
import { Utils } from "./utils";

/**
 * Texts that look like numbers count as numbers, "" counts as NA, and the text under "formula"
 * stays a text.
 */
const variables = new Map<string, number | string>([
  ["ability_power", 120],
  ["n1", 0.5],
  ["a", 3],
  ["b", 2],
  ["whole", "12"],
  ["real", "1.5"],
  ["empty", ""],
  ["word", "abc"],
  ["formula", "ability_power * n1"],
]);

test.each([
  ["ability_power * n1", 60],
  ["(ability_power * n1) + (a * b)", 66],
  ["2 + 3 * 4 - 10 / 5", 12],
  ["2 ** 3 ** 2", 64],
  ["-2 ** 2", 4],
  ["2 ^ 3", 1],
  ["-7 % 3", -1],
  ["-1 >>> 28", 15],
  ["1 / 0", Number.POSITIVE_INFINITY],
  ["0 / 0", Number.NaN],
  ["a > b ? a : b", 3],
  ["a < b ? 1 : a == 3 ? 2 : 3", 2],
  ["max(1 2)", 2],
  ["round(2.5) + round(-2.5)", 1],
  ["0.25 + a/2", 1.75],
  [".5e1 + 1.", 6],
  ["'42' + 0", 42],
  ["1, 2", 2],
  ["1; 2;", 2],
  ["[1, 2, 5]", 5],
  ["whole + real", 13.5],
])("%s is %d", (formula, result) => {
  // `toBe` compares as `Object.is` does, so NaN passes as equal to NaN.
  expect(Utils.evaluate(formula, variables)).toBe(result);
});

test.each([
  ["a > b", "true"],
  ["formula", "ability_power * n1"],
  ["na + 1", "na"],
  ["NM", "nm"],
  ["", "na"],
  ["3 / 2", "1.5"],
  // "y:z" is one name, so the condition alone is left.
  ["a>0?y:z", "true"],
])("%s reads %s", (formula, text) => {
  expect(Utils.evaluateToString(formula, variables)).toBe(text);
});

// `toString` and `constructor` must be unknown names, though JavaScript objects inherit them. In
// `a!=b` the name is `a!`, which leaves the `=` at position 2.
test.each([
  ["a > b", "cannot convert Bool to Float"],
  ["word * 2", "cannot convert String to Float"],
  ["empty", "cannot convert NA to Float"],
  ["missing", "cannot evaluate expression with unset variable: missing"],
  ["toString", "cannot evaluate expression with unset variable: toString"],
  ["max(1)", "function max expects exactly 2 argument(s)"],
  ["constructor(1)", "no function implementation found for name: constructor"],
  ["2x", 'variable names cannot start with a number: "2x" in expression: "2x" at position: 1'],
  ["a!=b", 'unexpected "=" in expression: "a!=b" at position: 2'],
  ["a *", 'expected expression after binary operator: "*" in expression: "a *" at position: 3'],
  ["(a", 'unclosed ( in expression: "(a" at position: 2'],
  ["max(1, 2", 'expected termination character: ")" in expression: "max(1, 2" at position: 8'],
  [
    "a.b",
    'member access expressions like "a.b" are not supported in expression: "a.b" at position: 1',
  ],
  ["'a", `unclosed quote after: "a" in expression: "'a" at position: 2`],
  ["1e", 'expected exponent in numeric literal: "1e" in expression: "1e" at position: 2'],
])("%s fails: %s", (formula, error) => {
  // Stays empty when nothing is thrown, which matches no row and so fails the test.
  let text = "";
  try {
    Utils.evaluate(formula, variables);
  } catch (caught) {
    text = String(caught);
  }
  expect(text).toBe(error);
});

test("chance comes from the caller", () => {
  expect(Utils.evaluate("random() * 4", variables, () => 0.5)).toBe(2);
});

// "flag" drops out because it is neither number nor text; "n1" is overwritten but keeps its place
// at the front.
test("merging keeps numbers and texts, and the second map wins", () => {
  const first = new Map<string, unknown>([
    ["n1", 1],
    ["n2", "a"],
    ["flag", true],
  ]);
  expect([...Utils.merge(first, new Map([["n1", 2]]))]).toEqual([
    ["n1", 2],
    ["n2", "a"],
  ]);
});
