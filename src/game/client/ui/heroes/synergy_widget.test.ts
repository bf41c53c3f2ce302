/*
 * Checks the wording of synergy bonuses: flat values stay plain numbers, except the critical
 * chance, which reads as a percentage like increases and decreases.
 */
import { expect, test } from "vitest";
import { Modifier, ModifierType } from "#game_core/model/units/modifier";
import { bonusText } from "./synergy_widget";

test.each([
  [ModifierType.Flat, "attack", 12, "+ 12"],
  [ModifierType.Flat, "critical", 0.03, "+ 3%"],
  [ModifierType.Increase, "health", 0.07, "+ 7%"],
  [ModifierType.Decrease, "health", 0.05, "- 5%"],
])("a bonus of type %d to %s of %d reads %s", (type, stat, value, text) => {
  expect(bonusText(new Modifier(type, stat, value))).toBe(text);
});
