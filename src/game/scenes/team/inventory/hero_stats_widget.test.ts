/*
 * Pins how formatFigure writes different kinds of stat: floored, as a percentage, rounded, or
 * freed of a fraction's tail.
 */
import { expect, test } from "vitest";
import { formatFigure } from "./hero_stats_widget";

test.each([
  ["damage", 988.6, "988"],
  ["critical", 0.29, "28%"],
  ["attack_speed", 1.25, "1.3"],
  ["attack", 12.5, "12.5"],
  ["rage_income", 0.1 + 0.2, "0.3"],
])("a hero's %s of %s reads %s", (id, value, text) => {
  expect(formatFigure(id, value)).toBe(text);
});
