/*
 * Pins how an enemy's stats read: a bare zero, rounded percentages, speeds with one decimal and
 * plain numbers cut down.
 */
import { expect, test } from "vitest";
import { statText } from "./character_description_modal";

test.each([
  ["critical", 0.05, "5%"],
  ["critical", 0, "0"],
  ["dam_human", 0.125, "13%"],
  ["attack_speed", 1, "1.0"],
  ["attack_speed", 1.25, "1.3"],
  ["attack", 123.9, "123"],
])("an enemy's %s of %d reads %s", (stat, value, text) => {
  expect(statText(stat, value)).toBe(text);
});
