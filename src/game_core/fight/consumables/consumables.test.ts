/*
 * Uses runes from the real catalogue in whole fights and checks what they do to health, effects
 * and slots. The helper `use` puts a rune into the heroes' slot, aims it at one side and orders
 * its use. What was ordered shows only once the fight has been settled or run, so the tests do
 * that before they read health or commands.
 */
import { describe, expect, test } from "vitest";
import { ConsumablesCreation } from "../../balance/consumables_creation";
import { CollectableFactType } from "../../model/enums";
import { type FightLiteral, fightOf } from "../testing/test_fight";
import type { Unit } from "../unit";

const consumables = ConsumablesCreation.getConsumablesDatabase().getConsumables();

/** The heroes use the rune on all units of one side. */
function use(rune: string, fight: FightLiteral, on: "heroes" | "enemies" = "heroes") {
  const started = fightOf({ ...fight, consumables, heroSlots: [rune] });
  const { calc } = started;
  // Leaves a healing rune room to work: a hero with 1000 health starts at 300, so an end value of
  // 800 means that 500 was healed.
  if (on === "heroes") started.hero.health = Math.min(started.hero.health, 300);
  calc.clearTargets();
  for (const unit of started[on]) calc.addTargetUnit(unit);
  // Discards the commands queued so far, so that a test lists only what the rune itself brought
  // about.
  started.commands();
  calc.useConsumable(0, 0, false);
  return started;
}

describe("a healing rune", () => {
  test.each([
    { rune: "cons_heal_1", health: 800 },
    { rune: "cons_heal_2", health: 1000 },
    { rune: "cons_healAll_1", health: 700 },
  ])("$rune brings 300 of 1000 to $health", ({ rune, health }) => {
    const fight = use(rune, { heroes: [{ health: 1000 }] });
    fight.settle();
    expect(fight.hero.health).toBe(health);
    expect(fight.commandNames()).toEqual([
      "play_heal_sound",
      "on_consumable_used",
      "on_heal",
      "show_popup_text",
      "particle_effect",
    ]);
    expect(fight.statistics.getData().get(CollectableFactType.ConsumableUsed)).toHaveLength(1);
  });

  test("is kept when whom it was for has fallen, and then used once", () => {
    const heroes = [{}, { health: 1000 }];
    const fight = fightOf({ heroes, consumables, heroSlots: ["cons_heal_1"] });
    const { calc, hero } = fight;
    const other = fight.heroes[1]!;
    const order = (on: Unit) => {
      calc.clearTargets();
      calc.addTargetUnit(on);
      calc.useConsumable(0, 0, false);
    };
    fight.commands();
    order(hero);
    // The hero falls between the order and its execution. The rune then stays in its slot with a
    // count of 1, and no use is reported.
    fight.kill(hero);
    fight.settle();
    expect(fight.commands("on_consumable_used", "set_consumable")).toMatchObject([
      { name: "set_consumable", args: { index: 0, id: "cons_heal_1", number: 1 } },
    ]);
    other.health = 100;
    // Two orders for a single rune: health goes from 100 to 600, one healing of 500, so the second
    // order does nothing.
    for (const _order of [1, 2]) order(other);
    fight.settle();
    expect(other.health).toBe(600);
    expect(fight.commands("on_consumable_used")).toHaveLength(1);
  });
});

// The last two rows cost the same, as the damage stops growing at the top of the balance table.
// Each enemy has 1e5 health, more than the highest loss of 94104, so no death cuts a loss short.
// Both lose the full amount; it is not split between them.
test.each([
  { power: 500, loses: 335 },
  { power: 1065, loses: 600 },
  { power: 1278, loses: 720 },
  { power: 159963, loses: 94104 },
  { power: 1e6, loses: 94104 },
])("thrown by a party of power $power the damage rune costs $loses", ({ power, loses }) => {
  const enemies = [{ health: 1e5 }, { health: 1e5 }];
  const fight = use("cons_damageAll_1", { heroes: [{ power }], enemies }, "enemies");
  fight.settle();
  expect(fight.enemies.map(({ health }) => 1e5 - health)).toEqual([loses, loses]);
});

test("the dispelling rune ends every effect", () => {
  const fight = fightOf({ consumables, heroSlots: ["cons_dispel"] });
  fight.afflict(fight.hero, "eff_infected", { n1: 1 });
  fight.afflict(fight.hero, "eff_buff_attack", { n1: 1, n2: 50 });
  fight.calc.addTargetUnit(fight.hero);
  fight.calc.useConsumable(0, 0, true);
  fight.settle();
  expect(fight.calc.effectsManager.effects).toEqual([]);
});

// Only the first hero attacks, so the enemy's untouched 100 health at 7.9 seconds shows that
// stasis holds him back. The second hero's loss proves that the enemy was striking meanwhile. By
// 9.9 seconds the stasis has ended and the enemy is hurt again.
test("who is in stasis neither fights nor is hurt, and enemies leave it alone", () => {
  const enemies = [{ attacks: true, stats: { attack: 10 } }];
  const heroes = [{ attacks: true, stats: { attack: 1 } }, { health: 1000 }];
  const fight = fightOf({ heroes, enemies, consumables, heroSlots: ["cons_stasis"] });
  fight.calc.addTargetUnit(fight.hero);
  fight.calc.useConsumable(0, 0, true);
  fight.run(7.9);
  expect(fight.hero.health).toBe(100);
  expect(fight.heroes[1]!.health).toBeLessThan(1000);
  expect(fight.enemy.health).toBe(100);
  fight.run(2);
  expect(fight.enemy.health).toBeLessThan(100);
});
