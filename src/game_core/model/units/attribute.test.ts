/*
 * Checks how an attribute combines its base with modifiers, and that removal goes by object
 * identity.
 */
import { expect, test } from "vitest";
import { Attribute } from "./attribute";
import { Modifier } from "./modifier";

// The long case is (100 + 20) * (1 + 0.25 + 0.5) * (1 - 0.5) = 105, and the last is 8 * (1 - 1.25)
// = -2. The fractions are exact in binary, so toBe can compare without a tolerance.
test.each([
  { rule: "no modifier leaves the base", base: 7, modifiers: [], value: 7 },
  { rule: "no base counts 0", base: undefined, modifiers: [], value: 0 },
  {
    rule: "flats, increases and decreases each add up first",
    base: 100,
    modifiers: [
      [3, 0.5],
      [1, 20],
      [2, 0.25],
      [2, 0.5],
    ],
    value: 105,
  },
  {
    rule: "decreases beyond 1 turn the sign",
    base: 8,
    modifiers: [
      [3, 0.75],
      [3, 0.5],
    ],
    value: -2,
  },
] as const)("$rule", ({ base, modifiers, value }) => {
  const attribute = new Attribute(base);
  for (const [type, amount] of modifiers) {
    attribute.addModifier(new Modifier(type, "attack", amount));
  }
  expect(attribute.eval()).toBe(value);
});

test("a modifier counts as often as it was added, and is told from its equals", () => {
  const attribute = new Attribute(1);
  const modifier = new Modifier(1, "attack", 10);
  attribute.addModifier(modifier);
  attribute.addModifier(modifier);
  // An equal but different object removes nothing, so the value stays 1 + 10 + 10 = 21.
  attribute.removeModifier(new Modifier(1, "attack", 10));
  expect(attribute.eval()).toBe(21);
  attribute.removeModifier(modifier);
  expect(attribute.eval()).toBe(11);
});
