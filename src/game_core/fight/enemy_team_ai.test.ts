/*
 * Lets the enemy party play against scripted random draws and checks whom it aims at, when it
 * casts and which heal it spends. Values pushed to `fight.draws` are used up in the order in which
 * the AI draws, so a case fixes each choice by its position. The heal cases move the calculator in
 * quarter seconds to pin down the delay.
 */
import { describe, expect, test } from "vitest";
import { Target } from "../model/enums";
import { ConsumableDescription } from "../model/items/consumable_description";
import type { PropertyValue } from "../model/property_map";
import { Dictionary } from "./dictionary";
import { toValueArray } from "./player_utils";
import { type AbilityLiteral, fightOf } from "./testing/test_fight";

function targetsOf(ability: AbilityLiteral, draws: number[] = []): string[][] {
  const fight = fightOf({
    heroes: [{ id: "hero" }, { id: "friend" }],
    enemies: [{ id: "caster", abilities: [ability] }, { id: "imp" }, { id: "brute" }],
  });
  fight.draws.push(0, ...draws); // the first draw chooses the caster
  // No time passes; the step only gives the AI its chance to choose and cast.
  fight.calc.update(0);
  fight.settle();
  return fight.commands("use_ability").map((command) => {
    const targets = command.getArguments()?.get("targets")?.asArray().impl ?? [];
    return targets.map((entry) => entry.asDictionary().getString("uid") ?? "");
  });
}

describe("an enemy's ability", () => {
  const forms = Dictionary.fromMap({ brute: "giant" });
  // A draw picks by its share of the candidates: 0.5 of two heroes is the second, 0.9 of three
  // allies the third. A draw of 0.1 would give the first ally, yet `forms` names only the brute
  // and so leaves no other candidate.
  test.each([
    { target: Target.Self, on: ["caster"] },
    { target: Target.EnemyParty, on: ["hero", "friend"] },
    { target: Target.AllyParty, on: ["caster", "imp", "brute"] },
    { target: Target.Hero, on: ["hero", "friend", "caster", "imp", "brute"] },
    { target: Target.AllExceptCaster, on: ["hero", "friend", "imp", "brute"] },
    { target: Target.EnemyHero, draw: 0.5, on: ["friend"] },
    { target: Target.AllyHero, draw: 0.9, on: ["brute"] },
    { target: Target.AllyHero, draw: 0.1, properties: { forms }, on: ["brute"] },
  ])(
    "aimed at $target.name with a draw of $draw goes to $on",
    ({ target, draw, properties, on }) => {
      // The long cooldown keeps the caster from casting a second time.
      const ability: AbilityLiteral = { class: "EffectsAbility", cooldown: 99, target };
      const given: AbilityLiteral = properties ? { ...ability, properties } : ability;
      expect(targetsOf(given, draw === undefined ? [] : [draw])[0]).toEqual(on);
    },
  );

  test("waits for the rage of the unit that was chosen", () => {
    const fight = fightOf({
      enemies: [{ abilities: [{ rage: 50, cooldown: 99, damage: "10" }] }, {}],
    });
    // Without rage nothing is cast, however long the AI waits; the 50 points added below release
    // the cast.
    fight.run(3);
    expect(fight.hero.health).toBe(100);
    fight.calc.field.right.addRage(50);
    fight.settle(2);
    expect(fight.hero.health).toBe(90);
  });

  test("is one of several when it only offers others", () => {
    const uids: PropertyValue = toValueArray(["weak", "strong"]);
    const selector = { id: "both", class: "MultipleCasting", properties: { uids } };
    const fight = fightOf({
      enemies: [
        {
          abilities: [
            selector,
            { id: "weak", rage: 1, damage: "1" },
            { id: "strong", rage: 1, damage: "50" },
          ],
        },
      ],
    });
    fight.calc.field.right.addRage(1);
    // In the order of the AI's choices: the caster, the target, then the ability. 0.9 of two
    // offers is the second, "strong", and its 50 points leave 50.
    fight.draws.push(0, 0, 0.9);
    fight.settle(3);
    expect(fight.hero.health).toBe(50);
  });
});

describe("an enemy's heal", () => {
  const heal = (id: string, points: number) => {
    const consumable = new ConsumableDescription(id);
    consumable.consumableClassName = "Heal";
    consumable.setProperties(new Map([["heal", points]]));
    consumable.soundResourceId = "audio:heal";
    return consumable;
  };
  const consumables = [heal("small", 40), heal("big", 50), heal("full", 100)];

  // The smaller heal goes first, to the first of equally weak units: 70 + 40 stops at 100. A unit
  // at 75 is healed, one at 76 is not.
  test.each([
    { slots: ["big", "small"], health: [80, 70, 70], after: [80, 100, 70] },
    { slots: ["big", "small"], health: [100, 100, 75], after: [100, 100, 100] },
    { slots: ["big", "small"], health: [100, 100, 76], after: [100, 100, 76] },
    { slots: ["full"], health: [100, 10, 100], after: [100, 10, 100] }, // too good to use
  ])("of $slots on $health", ({ slots, health, after }) => {
    const fight = fightOf({ enemies: [{}, {}, {}], consumables, enemySlots: slots });
    fight.enemies.forEach((enemy, index) => {
      enemy.health = health[index]!;
    });
    // Only 0.75 of the one second of delay, so nothing may have changed; the fourth step completes
    // it.
    for (let step = 0; step < 3; step++) fight.calc.update(0.25);
    expect(fight.enemies.map((enemy) => enemy.health)).toEqual(health);
    fight.calc.update(0.25);
    expect(fight.enemies.map((enemy) => enemy.health)).toEqual(after);
  });
});
