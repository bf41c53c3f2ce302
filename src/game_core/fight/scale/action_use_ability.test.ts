import { describe, expect, test } from "vitest";
import { AreaAttackType, Target } from "../../model/enums";
import { fightOf } from "../testing/test_fight";

const blast = { id: "blast", rage: 30, cooldown: 5, target: Target.EnemyParty, damage: "10" };

describe("a queued ability", () => {
  test.each([
    { fallen: [], rage: 10, health: [90, 90, 90], commands: ["update_rage", "on_ability_used"] },
    {
      fallen: [0, 1],
      rage: 10,
      health: [0, 0, 90],
      commands: ["on_ability_rejected", "update_rage", "on_ability_used"],
    },
    { fallen: [0, 1, 2], rage: 40, health: [0, 0, 0], commands: ["on_ability_rejected"] },
  ])("whose targets $fallen fell meanwhile", ({ fallen, rage, health, commands }) => {
    const fight = fightOf({ heroes: [{ abilities: [blast] }], enemies: [{}, {}, {}, {}] });
    const { calc, hero, enemies } = fight;
    calc.field.left.addRage(40);
    hero.useAbility(calc, enemies.slice(0, 3), 0);
    for (const index of fallen) fight.kill(enemies[index]!);
    fight.commands();
    fight.settle();
    const names = fight.commandNames();
    expect(names.slice(0, commands.length)).toEqual(commands);
    expect(calc.field.left.rage).toBe(rage);
    expect(enemies.slice(0, 3).map((enemy) => enemy.health)).toEqual(health);
  });

  test.each([
    { why: "its caster fell", rage: 40, kills: true },
    { why: "the rage is gone", rage: 29, kills: false },
  ])("is silently dropped when $why", ({ rage, kills }) => {
    const fight = fightOf({ heroes: [{ abilities: [blast] }, {}] });
    const { calc, hero, enemy } = fight;
    calc.field.left.addRage(rage);
    hero.useAbility(calc, [enemy], 0);
    if (kills) fight.kill(hero);
    const rageBefore = calc.field.left.rage;
    fight.commands();
    fight.settle();
    expect(fight.commandNames()).toEqual([]);
    expect([calc.field.left.rage, enemy.health]).toEqual([rageBefore, 100]);
  });

  test("that goes from target to target shows its name once", () => {
    const sweep = { ...blast, area: AreaAttackType.OneByOne };
    const fight = fightOf({ heroes: [{ abilities: [sweep] }], enemies: [{}, {}, {}] });
    fight.calc.field.left.addRage(30);
    fight.cast(fight.hero, fight.enemies);
    const uses = fight.commands("use_ability").map((command) => command.getArguments()!);
    expect(uses.map((args) => args.exists("hide_ability_name"))).toEqual([false, true, true]);
    expect(uses.map((args) => args.get("targets")?.asArray().length())).toEqual([1, 1, 1]);
  });
});

test("a cooldown counts from the queueing; a unit that never queued one is ready", () => {
  const { hero, calc } = fightOf({ heroes: [{ abilities: [{ ...blast, rage: 0 }] }] });
  expect(hero.isAbilityReady(0)).toBe(true);
  hero.useAbility(calc, [hero], 3);
  expect([hero.isAbilityReady(8), hero.isAbilityReady(8.1)]).toEqual([false, true]);
});
