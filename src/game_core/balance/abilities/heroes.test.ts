/*
 * Lists the hero abilities that have an "area" template and projectiles but no `target` look, and
 * expects none.
 */
import { expect, test } from "vitest";
import type { AbilityRow } from "../ability_row";
import { HERO_ABILITIES } from "./heroes";

test("what is thrown into a party bursts there", () => {
  const duds = Object.entries<AbilityRow>(HERO_ABILITIES)
    .filter(([, { look }]) => look?.unit?.template.startsWith("area") && look.projectiles)
    .filter(([, { look }]) => !look?.target);
  // Comparing ids instead of a count makes a failure name the abilities.
  expect(duds.map(([id]) => id)).toEqual([]);
});
