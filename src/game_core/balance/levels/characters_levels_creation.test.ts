/*
 * Pins the numbers that the level tables produce, so that a change to a hero's row, the growth
 * curve or the rounding shows at once. Most cases fill a fresh character through one create_
 * function and compare its levels with fixed results: the final stats, values on the edge of
 * rounding, the starting power and the order of the stats. The last test does the same for the
 * reference ability power that scaling effects are measured by. The expected figures are written
 * out rather than computed, so they do not follow a change in the formulas.
 */
import { expect, test } from "vitest";
import { BalanceValues } from "../../model/balance_values";
import { Character } from "../../model/units/character";
import { PowerCalculatorImpl } from "../../rules/power_calculator_impl";
import { HeroLevelValuesCreation } from "../hero_level_values_creation";
import { CharactersLevelsCreation } from "./characters_levels_creation";

/**
 * Includes create_lord, which has levels but no row among the heroes of heroes.ts.
 */
type Table = keyof typeof CharactersLevelsCreation;

function characterOf(table: Table): Character {
  const character = new Character();
  CharactersLevelsCreation[table](character);
  return character;
}

// Health, attack and ability power at level 50.
test.each([
  ["create_korvald", 341127, 18821, 13331],
  ["create_tessk", 324071, 17252, 14900],
  ["create_ombrin", 307014, 14116, 18821],
  ["create_hallek", 341127, 15684, 15684],
  ["create_veltran", 341127, 15684, 15684],
  ["create_quor", 358183, 14900, 15684],
  ["create_solvane", 341127, 16468, 14900],
  ["create_cindra", 324071, 15684, 16468],
  ["create_marit", 358183, 15684, 14900],
  ["create_ferrin", 324071, 14900, 17252],
  ["create_nimra", 358183, 16468, 14116],
  ["create_orveil", 307014, 14900, 18821],
  ["create_brannoc", 409352, 14900, 13331],
  ["create_tamsel", 307014, 14116, 18821],
  ["create_dorren", 358183, 14900, 15684],
  ["create_galdemar", 324071, 16468, 15684],
  ["create_lord", 341127, 15684, 15684],
  ["create_zerethan", 392296, 15292, 13331],
  ["create_kestor", 375240, 15684, 15684],
  ["create_wenna", 307014, 18037, 14900],
  ["create_rilk", 358183, 16468, 14116],
  ["create_elwin", 307014, 14900, 17252],
  ["create_lurran", 324071, 18037, 14116],
  ["create_pibbo", 324071, 15684, 16468],
  ["create_vorrel", 324071, 16468, 14900],
] as const)("%s ends at %d, %d and %d", (table, health, attack, abilityPower) => {
  const { levels } = characterOf(table);
  // Compares the keys as a list, so a gap, a level 0, a level 51 or another order of filling would
  // fail.
  expect([...levels.keys()]).toEqual(Array.from({ length: 50 }, (_, index) => index + 1));
  // Korvald, for example: growth at level 50 is 156.84 times, so 2175 health gives 341127, 120
  // attack gives 18820.8, rounded to 18821, and 85 ability power gives 13331.4, rounded to 13331.
  const stats = levels.get(50)?.stats;
  expect([stats?.get("health"), stats?.get("attack"), stats?.get("ability_power")]).toEqual([
    health,
    attack,
    abilityPower,
  ]);
});

// Exact halves go up; several lie just below the half when counted in fractions.
test.each([
  ["create_korvald", "health", 19, 49112],
  ["create_korvald", "health", 22, 64511],
  ["create_lord", "health", 43, 247559],
  ["create_orveil", "health", 2, 2741],
  ["create_zerethan", "attack", 36, 7664],
  ["create_zerethan", "attack", 49, 14645],
  ["create_nimra", "ability_power", 13, 1049],
  ["create_ferrin", "health", 2, 2893],
  ["create_pibbo", "attack", 45, 12529],
] as const)("%s has %s at level %d: %d", (table, stat, level, value) => {
  // Orveil starts with 90 per cent of 2175, that is 1957.5 health; 1.4 times that at level 2 is
  // 2740.5, which has to become 2741.
  expect(characterOf(table).getLevel(level)?.getStatValue(stat)).toBe(value);
});

test.each([
  ["create_korvald", 362],
  ["create_ferrin", 330],
  ["create_nimra", 352],
  ["create_brannoc", 367],
  ["create_galdemar", 371],
  ["create_zerethan", 365],
] as const)("%s starts with power %d", (table, power) => {
  const level = characterOf(table).getLevel(1)!;
  const calculator = new PowerCalculatorImpl(new BalanceValues());
  // The calculator is given a level and its attributes but no Hero, so the healthCoeff of brannoc,
  // galdemar and zerethan plays no part in these figures.
  expect(calculator.calculateHeroPower(level, level.makeAttributes())).toBe(power);
});

test("a level lists its eight stats in their order", () => {
  // Spreading a Map keeps the order of insertion, so this checks order as well as values. Health
  // is 2175 × 1.1 = 2392.5, rounded up. The weight of the ability power is absent because it is
  // kept in abilityValue, not among the stats.
  expect([...characterOf("create_kestor").getLevel(1)!.stats]).toEqual([
    ["health", 2393],
    ["attack", 100],
    ["attack_speed", 4],
    ["critical", 0.05],
    ["ability_power", 100],
    ["rage_income", 4],
    ["rage_outcome", 0],
    ["priority", 5],
  ]);
});

test("the reference ability power grows like a hero's, but for one level", () => {
  const values = HeroLevelValuesCreation.makeHeroLevelValues();
  const levels = [0, 1, 44, 45, 46, 49, 50];
  // Level 45 is the exception: 12592, where a hero who starts with 100 has 12529, as pibbo's
  // attack above shows. Level 50 lies past the entries 0 to 49 that makeHeroLevelValues fills, so
  // its value is supplied by HeroLevelValues itself.
  expect(levels.map((level) => values.getAbilityPower(level))).toEqual([
    0, 100, 11947, 12592, 13127, 15020, 15684,
  ]);
});
