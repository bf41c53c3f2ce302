/*
 * Pins down the arithmetic of auto-attacks and abilities, then the life of a replaced rule. Random
 * draws are passed in as functions, which makes the results exact.
 */
import { describe, expect, test } from "vitest";
import { UnitSpecies } from "../model/enums";
import { DamageCalculator } from "./damage_calculator";
import { fightOf } from "./testing/test_fight";

/**
 * Gives a spread of exactly 0.95 + 0.1 * 0.5 = 1. As a critical hit needs a draw below the stat,
 * 0.5 is critical at a chance of 1 and not at 0.
 */
const plainDraw = () => 0.5;

describe("auto-attack damage", () => {
  test.each([
    { rule: "grows with the attack interval", stats: { attack: 40, attack_speed: 1.5 }, value: 60 },
    { rule: "is whole", stats: { attack: 10.9 }, value: 10 },
    { rule: "doubles when critical", stats: { attack: 10, critical: 1 }, value: 20 },
    {
      rule: "knows no other factor",
      stats: { attack: 10, critical: 1, crit_modifier: 9 },
      value: 20,
    },
    { rule: "is never negative", stats: { attack: -5 }, value: 0 },
    { rule: "has a bonus by species", stats: { attack: 10, dam_daemon: 0.5 }, value: 15 },
    { rule: "has none for another species", stats: { attack: 10, dam_alien: 0.5 }, value: 10 },
  ])("$rule", ({ stats, value }) => {
    const { hero, enemy } = fightOf({
      heroes: [{ stats }],
      enemies: [{ species: UnitSpecies.Daemon }],
    });
    expect(DamageCalculator.calculateDamage(hero, enemy, plainDraw).value).toBe(value);
  });

  test("varies by five per cent either way", () => {
    const { hero, enemy } = fightOf({ heroes: [{ stats: { attack: 100 } }] });
    const withSpread = (spread: number) => {
      // The order matters: the first draw decides on a critical hit, the second sets the spread. A
      // spread draw of 0.9999 gives 104.999, which is floored to 104.
      const draws = [0.9, spread];
      return DamageCalculator.calculateDamage(hero, enemy, () => draws.shift()!).value;
    };
    expect([withSpread(0), withSpread(0.9999)]).toEqual([95, 104]);
  });

  test("heroes have no species to be hurt by", () => {
    const { hero, enemy } = fightOf({ enemies: [{ stats: { dam_human: 1 } }] });
    expect(DamageCalculator.calculateSpeciesDamageModifier(enemy, hero)).toBe(1);
  });
});

// The debuff comes off first, then the target's factor applies and is floored, and the species
// bonus comes last. In the second row 50 * 0.75 = 37.5 becomes 37, and 37 * 1.5 = 55.5.
test.each([
  { damage: 100, debuff: 20, factor: 1, bonus: 0.25, taken: 100 },
  { damage: 50, debuff: 0, factor: 0.75, bonus: 0.5, taken: 55.5 }, // floored before the bonus
  { damage: 30, debuff: 50, factor: 1, bonus: 0, taken: 0 },
  { damage: 30, debuff: 0, factor: -0.5, bonus: 0, taken: 0 }, // too much armour does not heal
])("an ability's $damage takes $taken", ({ damage, debuff, factor, bonus, taken }) => {
  const { hero, enemy } = fightOf({
    heroes: [{ stats: { dam_daemon: bonus } }],
    enemies: [{ species: UnitSpecies.Daemon, stats: { income_damage_mod: factor } }],
  });
  hero.setAbilityDamageDebuff(debuff);
  expect(DamageCalculator.calculateAbilityDamage(hero, enemy, damage)).toBe(taken);
});

describe("a damage rule put in by a tutorial", () => {
  const rule = {
    calculateDamage: () => ({
      value: 30,
      criticalModifier: 2,
      randomModifier: 0,
      incomeDamageModifier: 1,
    }),
  };

  test("decides auto-attacks until it is taken out", () => {
    const { hero, enemy, strike } = withStrike();
    DamageCalculator.setImplementation(rule);
    strike();
    DamageCalculator.setImplementation(null);
    strike();
    // The first strike costs the rule's 30, not 60: `criticalModifier` only reports a doubling
    // that `value` must already contain. The second strike costs 1 by the default rule.
    expect(enemy.health).toBe(100 - 30 - 1);
    expect(hero.isDead()).toBe(false);
  });

  // The rule is static and would outlive its fight unless something cleared it. The first half
  // ends the fight by victory; the second sets the rule and then starts another fight, which must
  // drop it. In both, a loss of 1 shows the default rule.
  test("ends with its fight, won or left", () => {
    const won = withStrike();
    DamageCalculator.setImplementation(rule);
    won.fight.calc.victory();
    won.strike();
    expect(won.enemy.health).toBe(99);

    DamageCalculator.setImplementation(rule);
    const next = withStrike();
    next.strike();
    expect(next.enemy.health).toBe(99);
  });

  function withStrike() {
    const fight = fightOf({});
    const { hero, enemy } = fight;
    return { fight, hero, enemy, strike: () => fight.strike(hero, enemy) };
  }
});
