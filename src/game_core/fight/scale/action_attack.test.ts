/*
 * Checks three sides of an auto-attack: whom it picks, which commands it sends in which order, and
 * when the next one falls due. Target choice is asked directly of `ActionAttack`; the other tests
 * strike, process an event or let the fight run.
 */
import { describe, expect, test } from "vitest";
import type { EffectId } from "../../balance/effects";
import { EffectsCreation } from "../../balance/effects_creation";
import { Effect } from "../effects/effect";
import { fightOf, type TestFight } from "../testing/test_fight";
import type { Unit } from "../unit";
import { ActionAttack } from "./action_attack";

/**
 * Goes through `calc.addEffect`, as in a real fight. `value` becomes `n1`, the only variable that
 * the effect's formulas get.
 */
function put(fight: TestFight, id: EffectId, caster: Unit, target: Unit, value = 1): void {
  const params = new Map([["n1", value]]);
  const description = EffectsCreation.getEffect(id);
  fight.calc.addEffect(Effect.instantiate(description, caster, [target], params, fight.calc));
}

/**
 * Asks for the choice without striking, so one test can ask several times and nobody is hurt in
 * between.
 */
function chosenBy(fight: TestFight, attacker: Unit): Unit | undefined {
  return new ActionAttack(attacker).selectAttackTarget(attacker, fight.calc);
}

const threeEach = { heroes: [{}, {}, {}], enemies: [{}, {}, {}] };

describe("whom a unit attacks", () => {
  test.each(["eff_focus", "eff_focus_target", "eff_focus_enemy_hero"] as const)(
    "%s draws all enemies of its target, whatever their filters",
    (id) => {
      const fight = fightOf({ ...threeEach, draws: [] });
      const [hero, , third] = fight.heroes;
      // These filters refuse everyone, so a target can only come from the focus effect.
      for (const enemy of fight.enemies) enemy.addAttackFilter(() => false, "nobody");
      put(fight, id, hero!, third!);
      expect(fight.enemies.map((enemy) => chosenBy(fight, enemy))).toEqual([third, third, third]);
      // The caster itself is not drawn to the third hero and still picks from the other side.
      expect(chosenBy(fight, hero!)?.party).toBe(fight.calc.field.right);
    },
  );

  test("a picked target steers its caster alone, as long as it stands on the field", () => {
    const fight = fightOf(threeEach);
    const [hero, other] = fight.heroes;
    const [first, second] = fight.enemies;
    put(fight, "eff_pickTarget", hero!, first!);
    expect(chosenBy(fight, hero!)).toBe(first);
    expect(chosenBy(fight, other!)).toBe(second); // the middle one, by a draw of 0.5
    // Taken off the field without being killed, so the pick has to end by absence and not just by
    // death.
    fight.calc.removeUnit(first!, "transfer_move");
    expect(chosenBy(fight, hero!)).not.toBe(first);
  });

  // Pins the boundary: a draw equal to the priority still takes the hero that bears the effect, in
  // slot 0, while 0.71 is above it and leads to another.
  test.each([
    { draw: 0.7, slot: 0 },
    { draw: 0.71, slot: 2 }, // then one of the others by priority: the next draw is 0.5
  ])("a changed priority of 0.7 and a draw of $draw: slot $slot", ({ draw, slot }) => {
    const fight = fightOf(threeEach);
    const [hero] = fight.heroes;
    put(fight, "eff_priorityChange", hero!, fight.enemy, 0); // concerns the heroes' attacks alone
    put(fight, "eff_priorityChange", hero!, hero!, 0.7);
    fight.draws.push(draw);
    expect(chosenBy(fight, fight.enemy)).toBe(fight.heroes[slot]);
  });
});

describe("an attack", () => {
  test("moves the attacker first, then pays rage, then hurts", () => {
    const fight = fightOf({ heroes: [{ stats: { attack: 37, rage_outcome: 2.999 } }] });
    // Clears out the commands of the set-up, so that the next call returns those of the strike
    // alone.
    fight.commands();
    fight.strike(fight.hero, fight.enemy);
    const commands = fight.commands();
    expect(commands.map(({ name }) => name)).toEqual([
      "attack",
      "wait",
      "update_rage",
      "show_popup_text",
      "update_rage",
      "on_damage_received",
    ]);
    // The first rage update belongs to the attacker's party, and 2.999 is cut to 2.99, not rounded
    // to 3.
    expect(commands[2]?.args).toEqual({ party_id: 0, value: 2.99, max: 100 });
    expect(fight.enemy.health).toBe(63);
  });

  // Tells a miss from a harmless hit: both cost no health, but only the hit that landed earns rage
  // for the attacker.
  test.each([
    { what: "dodged", stats: { dodge: 1 }, rage: 0, dodged: true },
    { what: "armoured against", stats: { income_damage_mod: 0 }, rage: 1, dodged: false },
  ])("that is $what brings the attacker $rage rage", ({ stats, rage, dodged }) => {
    const fight = fightOf({ enemies: [{ stats }] });
    fight.strike(fight.hero, fight.enemy);
    expect(fight.calc.field.left.rage).toBe(rage);
    expect(fight.calc.field.right.rage).toBe(0);
    expect(fight.commands("on_damage_received")[0]?.args).toMatchObject({ dodged });
  });
});

describe("the pace", () => {
  // The interval is the attack speed divided by the speed-up: 2 / 1.25 is 1.6. At 0 and below, 20
  // is 2 / 0.1, so the divisor stops at 0.1.
  test.each([
    { speedup: 1.25, interval: 1.6 },
    { speedup: 0, interval: 20 }, // slowed beyond a standstill, time still runs forward
    { speedup: -1, interval: 20 },
  ])("a speed-up of $speedup gives an attack each $interval s", ({ speedup, interval }) => {
    const stats = { attack_speed: 2, attack_speed_speedup: speedup };
    const fight = fightOf({ heroes: [{ stats }], enemies: [] });
    const event = fight.calc.scale.findNextEvent(0)!;
    // Read before processing, because the event moves its own position on to the next attack.
    const due = event.position;
    expect(event.process()).toBe(true);
    expect(event.position - due).toBeCloseTo(interval);
  });

  test("goes on while attacks are switched off", () => {
    const fight = fightOf({ heroes: [{ attacks: true }], enemies: [{ health: 1000 }] });
    fight.hero.setAttackingActive(false);
    fight.run(5);
    expect(fight.enemy.health).toBe(1000);
    fight.hero.setAttackingActive(true);
    fight.run(1);
    // One point lost, not six: attacks that came due while switched off are not made up for.
    expect(fight.enemy.health).toBe(999);
  });

  test("ends with the unit", () => {
    // Only the second hero attacks on its own, so any loss of health would have to come from the
    // dead one.
    const fight = fightOf({ heroes: [{}, { attacks: true }], enemies: [{ health: 1000 }] });
    fight.kill(fight.heroes[1]!);
    fight.run(5);
    expect(fight.enemy.health).toBe(1000);
  });
});
