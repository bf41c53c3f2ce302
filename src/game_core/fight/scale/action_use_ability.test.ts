/*
 * Checks when a queued ability is used, rejected and charged for, whether a unit queues it
 * directly or the player orders it through the calculator. Each test builds a fight with
 * fightOf(), queues an ability, may change the situation before it falls due, and then lets
 * settle() work off what is due. Results are read from the command queue, the left party's rage
 * and the units' health. Reading commands empties the queue, so the tests do it once beforehand to
 * drop those of the preparation.
 */
import { describe, expect, test } from "vitest";
import { EffectsCreation } from "../../balance/effects_creation";
import { AreaAttackType, Target } from "../../model/enums";
import { EnqueueEffectAction } from "../enqueue_effect_action";
import { fightOf, type TestFight } from "../testing/test_fight";

/**
 * The damage formula "10" takes 10 of the default 100 health, hence the 90s expected below.
 */
const blast = { id: "blast", rage: 30, cooldown: 5, target: Target.EnemyParty, damage: "10" };

describe("a queued ability", () => {
  // The party starts with 40 rage and the blast costs 30, so a use leaves 10 and a refusal 40.
  // With two of three targets fallen, both a rejection and a use are reported, and only the
  // survivor is hurt.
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
    // The fourth enemy is not aimed at; it is still standing when the other three have fallen.
    const fight = fightOf({ heroes: [{ abilities: [blast] }], enemies: [{}, {}, {}, {}] });
    const { calc, hero, enemies } = fight;
    calc.field.left.addRage(40);
    hero.useAbility(calc, enemies.slice(0, 3), 0);
    for (const index of fallen) fight.kill(enemies[index]!);
    fight.commands();
    fight.settle();
    const names = fight.commandNames();
    // Only the beginning is compared, because a use goes on to push further commands such as
    // use_ability.
    expect(names.slice(0, commands.length)).toEqual(commands);
    expect(calc.field.left.rage).toBe(rage);
    expect(enemies.slice(0, 3).map((enemy) => enemy.health)).toEqual(health);
  });

  // 29 rage is one short of the price of 30.
  test.each([
    { why: "its caster fell", rage: 40, kills: true, commands: [] },
    { why: "the rage is gone", rage: 29, kills: false, commands: ["on_ability_rejected"] },
  ])("costs nothing when $why", ({ rage, kills, commands }) => {
    // The second hero keeps the left side manned when the caster falls.
    const fight = fightOf({ heroes: [{ abilities: [blast] }, {}] });
    const { calc, hero, enemy } = fight;
    calc.field.left.addRage(rage);
    hero.useAbility(calc, [enemy], 0);
    if (kills) fight.kill(hero);
    // Read after the kill, so that rage the death itself may bring or cost does not count as a
    // payment.
    const rageBefore = calc.field.left.rage;
    fight.commands();
    fight.settle();
    expect(fight.commandNames()).toEqual(commands);
    expect([calc.field.left.rage, enemy.health]).toEqual([rageBefore, 100]);
  });

  test("that goes from target to target shows its name once", () => {
    const sweep = { ...blast, area: AreaAttackType.OneByOne };
    const fight = fightOf({ heroes: [{ abilities: [sweep] }], enemies: [{}, {}, {}] });
    fight.calc.field.left.addRage(30);
    fight.cast(fight.hero, fight.enemies);
    const uses = fight.commands("use_ability").map((command) => command.getArguments()!);
    // The key is left out of the first command altogether, so its presence is tested and not its
    // value.
    expect(uses.map((args) => args.exists("hide_ability_name"))).toEqual([false, true, true]);
    expect(uses.map((args) => args.get("targets")?.asArray().length())).toEqual([1, 1, 1]);
  });
});

test("a cooldown counts from the queueing; a unit that never queued one is ready", () => {
  const { hero, calc } = fightOf({ heroes: [{ abilities: [{ ...blast, rage: 0 }] }] });
  expect(hero.isAbilityReady(0)).toBe(true);
  hero.useAbility(calc, [hero], 3);
  // Queued at 3 with a cooldown of 5, the ability is still not ready at exactly 8; the end point
  // does not count.
  expect([hero.isAbilityReady(8), hero.isAbilityReady(8.1)]).toEqual([false, true]);
});

describe("the player's order", () => {
  const armed = () => {
    // With 1000 health the enemy outlasts blasts of 10, so the fight is not decided by accident.
    const fight = fightOf({ heroes: [{ abilities: [blast] }], enemies: [{ health: 1000 }] });
    fight.run(1);
    fight.calc.field.left.addRage(100);
    fight.commands();
    return fight;
  };
  // The calculator holds the target list, which must be filled before the ability is asked for;
  // clearing it first leaves just this enemy in it.
  const order = ({ calc, enemy }: TestFight) => {
    calc.clearTargets();
    calc.addTargetUnit(enemy);
    calc.useAbility(0, 0, "");
  };
  // Commands are taken out of the queue, so each call tells only what happened since the one
  // before.
  const outcome = (fight: TestFight) => {
    fight.settle();
    const names = ["on_ability_used", "on_ability_rejected"] as const;
    return fight.commands(...names).map(({ name }) => name);
  };

  test("counts once, and again as soon as its ability has cooled down", () => {
    const fight = armed();
    for (const _tap of [1, 2]) order(fight);
    // Sorted because it does not matter here whether the use or the rejection is reported first.
    expect(outcome(fight).toSorted()).toEqual(["on_ability_rejected", "on_ability_used"]);
    // After 4.9 of the 5 seconds an order is refused; the further 0.1 completes them and the next
    // one counts. Two uses at 30 leave 40 of the 100 rage.
    fight.run(4.9);
    order(fight);
    expect(outcome(fight)).toEqual(["on_ability_rejected"]);
    fight.run(0.1);
    order(fight);
    expect(outcome(fight)).toEqual(["on_ability_used"]);
    expect(fight.calc.field.left.rage).toBe(40);
  });

  test("that was rejected leaves nothing to cool down", () => {
    const fight = armed();
    // An order without targets is refused, and the proper one right after it succeeds at the same
    // position, which it could not if the cooldown had begun.
    fight.calc.clearTargets();
    fight.calc.useAbility(0, 0, "");
    expect(outcome(fight)).toEqual(["on_ability_rejected"]);
    order(fight);
    expect(outcome(fight)).toEqual(["on_ability_used"]);
  });

  test.each([
    { when: "before a stun that is on its way", effect: "eff_stun", isLate: false },
    { when: "before a silence that is on its way", effect: "eff_silence", isLate: false },
    { when: "under a stun", effect: "eff_stun", isLate: true },
    { when: "under a silence", effect: "eff_silence", isLate: true },
  ] as const)("$when costs nothing", ({ effect, isLate }) => {
    const fight = armed();
    const { calc, hero } = fight;
    const context = new Map([
      ["n1", 5],
      ["n2", 5],
    ]);
    const description = EffectsCreation.getEffect(effect);
    new EnqueueEffectAction(fight.enemy, description, [hero], context).execute(calc);
    // Settling first puts the effect in force before the order is given. Otherwise it is still
    // queued at that time and takes hold ahead of the ability; the result must be the same.
    if (isLate) fight.settle();
    order(fight);
    expect(outcome(fight)).toEqual(["on_ability_rejected"]);
    expect(calc.field.left.rage).toBe(100);
  });

  test("for an ability of the hero who fell in that slot is rejected", () => {
    const fight = armed();
    // The unit in this slot has only the blast, so the id matches none of its abilities.
    fight.calc.useAbility(0, 0, "of_the_fallen");
    expect(outcome(fight)).toEqual(["on_ability_rejected"]);
  });

  test("comes too late once the fight is decided", () => {
    const fight = armed();
    fight.kill(fight.enemy);
    // One step in which no time passes is enough for the fight to be marked as finished.
    fight.calc.update(0);
    expect(fight.calc.finished).toBe(true);
    order(fight);
    expect(outcome(fight)).toEqual(["on_ability_rejected"]);
  });
});
