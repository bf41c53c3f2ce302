/*
 * Runs small fights through the calculator and checks the commands it queues and the health it
 * leaves. A test sets up units with fightOf, often calls commands() once to discard the entrance
 * commands, then acts and reads what is new. The groups cover entrances, the end of a fight,
 * leaving the field, healing and ability requests.
 */
import { describe, expect, test } from "vitest";
import { AbilityTrigger } from "../model/enums";
import { fightOf } from "./testing/test_fight";

describe("entrances", () => {
  test("name heroes and announce mobs, in slot order", () => {
    const fight = fightOf({ heroes: [{ id: "korvald" }], enemies: [{ id: "bog_toad" }] });
    const commands = fight.commands();
    expect(commands.map(({ name }) => name)).toEqual([
      "bind_unit",
      "set_unit",
      "bind_unit",
      "announce_mob",
      "wait",
      "set_unit",
    ]);
    // The left party is spawned first, so the hero gets object id "1" and the mob "2".
    expect(commands[0]?.args).toEqual({
      party_id: 0,
      index: 0,
      object_id: "1",
      unit_id: "korvald",
      inheritor: "UnitObject",
    });
    expect(commands[1]?.args).toEqual({
      delay: 0.5,
      party_id: 0,
      index: 0,
      object_id: "1",
      transfer_anim: "",
      attach_fibbet: 1,
    });
    // The wait names the mob's own object: its "set_unit" must not play before the announcement is
    // over.
    expect(commands[4]?.args).toEqual({ id: "2", event: "mob_announced" });
  });

  test("leave a timed ability to its timer", () => {
    const timed = { trigger: AbilityTrigger.Timer, triggerProperties: { delay: 4 } };
    const fight = fightOf({ enemies: [{ abilities: [timed] }] });
    // The ability stays in the unit's list but is no longer primary, so an order with an empty id
    // cannot set it off as well.
    expect(fight.enemy.getPrimaryAbility()).toBeUndefined();
    expect(fight.enemy.abilities).toHaveLength(1);
  });
});

describe("the end", () => {
  // An empty field on both sides counts as defeat.
  test.each([
    { left: 0, right: 0, result: "defeat" },
    { left: 1, right: 0, result: "victory" },
  ] as const)("$left heroes against $right enemies: $result", ({ left, right, result }) => {
    const fight = fightOf({ heroes: Array(left).fill({}), enemies: Array(right).fill({}) });
    fight.calc.update(0.1);
    expect(fight.commands().at(-1)?.name).toBe(result);
    // A finished fight neither moves its line nor queues commands, so the result is sent once.
    expect(fight.calc.update(0.1)).toBe(0);
    expect(fight.commands()).toEqual([]);
  });

  test("tells the health of each hero's slot: 0 for the fallen, their own for those who walked off", () => {
    const fight = fightOf({ heroes: [{ health: 80 }, {}, { health: 70 }], enemies: [] });
    const [, second, third] = fight.heroes;
    fight.kill(second!);
    // The exit animation marks this hero as leaving alive, so its 70 is remembered for slot 2. The
    // killed hero leaves none and counts as 0.
    fight.calc.removeUnit(third!, "transfer_move");
    fight.calc.update(0.1);
    expect(fight.commands("victory")[0]?.args).toEqual({ health_0: 80, health_1: 0, health_2: 70 });
  });

  test("is one calculator's only end: a restart takes a new one", () => {
    const { calc, statistics } = fightOf({});
    const { balance } = calc;
    const team = { characters: [], getConsumableSlots: () => [] } as never;
    expect(() => calc.init(balance, statistics, undefined, team, team)).toThrow("new one");
  });
});

describe("leaving the field", () => {
  test("shows the living walk off, once", () => {
    const fight = fightOf({ enemies: [{}, {}] });
    fight.commands();
    fight.calc.removeUnit(fight.enemy, "transfer_move");
    // By now the unit has no party, so the second call returns at once.
    fight.calc.removeUnit(fight.enemy, "transfer_move");
    const [left, ...more] = fight.commands();
    expect(left?.args).toMatchObject({ party_id: 1, index: 0, transfer_anim: "transfer_move" });
    expect(more).toEqual([]);
  });

  test("for the other party keeps the unit's object and its attacks", () => {
    const fight = fightOf({ heroes: [{}, { attacks: true }], enemies: [{}] });
    const traitor = fight.heroes[1]!;
    fight.commands();
    // Slot 2 lies on the other side: the unit moves from party 0 to party 1, and the command
    // reports the party after the move.
    fight.calc.changeUnitParty(traitor, 2);
    expect(fight.commands()[0]?.args).toEqual({
      object_id: traitor.objectId,
      index_old: 1,
      index_new: 2,
      party_id: 1,
    });
    // The traitor is the one unit set to attack, so the loss must fall on its former ally.
    fight.run(2);
    expect(fight.hero.health).toBeLessThan(100);
    expect(fight.enemy.health).toBe(100);
  });
});

describe("healing", () => {
  // The text shows the points really gained: 90 healed by 50 stops at 100 and shows "+10". A gain
  // of 0.3, from 99.7, shows no text.
  test.each([
    { health: 30, points: 50, after: 80, texts: ["+50"] },
    { health: 90, points: 50, after: 100, texts: ["+10"] },
    { health: 100, points: 50, after: 100, texts: [] },
    { health: 14.13, points: 50, after: 64.13, texts: ["+50"] }, // less by a binary fraction
    { health: 99.7, points: 50, after: 100, texts: [] },
  ])("$health by $points", ({ health, points, after, texts }) => {
    const fight = fightOf({});
    fight.hero.health = health;
    fight.commands();
    // The undefined entry checks that gaps in the list are skipped.
    fight.calc.healUnits([undefined, fight.hero], points);
    const commands = fight.commands();
    expect(fight.hero.health).toBe(after);
    // Health is sent as a share of the maximum, 0.8 for 80 of 100, even when nothing was gained.
    expect(commands[0]?.args).toEqual({ health_value: after / 100 });
    expect(commands.slice(1).map((command) => command.getArguments()?.getString("text"))).toEqual(
      texts,
    );
  });

  test("by nothing is silent", () => {
    const fight = fightOf({});
    fight.commands();
    // Zero points send not even the health command that a hero at full health gets.
    fight.calc.healUnits([fight.hero], 0);
    expect(fight.commands()).toEqual([]);
  });
});

describe("requests", () => {
  test("keep the targets that were current when they were made", () => {
    const fight = fightOf({
      heroes: [{ abilities: [{ damage: "10" }] }],
      enemies: [{}, {}],
    });
    const { calc, enemies } = fight;
    calc.addTarget(1, 0);
    calc.addTarget(1, 2); // empty
    // The request takes the current list, which holds only the enemy in slot 0, as the empty slot
    // 2 added nobody.
    calc.useAbility(0, 0, "");
    calc.useAbility(0, 1, ""); // empty
    // Starts a new list instead of emptying the old one. If both shared one array, the later
    // target would take the 10 damage and the result would be 100 and 90.
    calc.clearTargets();
    calc.addTarget(1, 1);
    fight.settle();
    expect(enemies.map(({ health }) => health)).toEqual([90, 100]);
  });
});
