/*
 * Puts units into a small fight built by `fightOf` and compares the health they end with, the
 * commands they queue and the targets they pick. Random choices are fixed by pushing draws before
 * the call that uses them. The hit tests read the commands once before striking, so that the
 * second reading is compared with what the hit alone has queued.
 */
import { describe, expect, test } from "vitest";
import { abilityHit } from "./hit";
import { PopupText } from "./popup_text";
import { type FighterLiteral, fightOf } from "./testing/test_fight";

describe("a hit", () => {
  // Health and popup are both rounded down: 10.5 damage leaves floor(100 - 10.5) = 89, so 11
  // points are gone while the popup shows 10.
  test.each([
    { damage: 10.5, dodged: false, health: 89, popup: "10", rage: 1 },
    { damage: 1, dodged: false, health: 99, popup: "1", rage: 1 },
    { damage: 0, dodged: false, health: 100, popup: undefined, rage: 0 },
    { damage: 0, dodged: true, health: 100, popup: "fight_dodge", rage: 0 },
  ])("of $damage, dodged: $dodged, leaves $health", ({ damage, dodged, health, popup, rage }) => {
    const fight = fightOf({});
    const { hero, enemy } = fight;
    fight.commands();
    enemy.onDamageReceived(fight.calc, {
      attacker: hero,
      damageType: "Physical",
      damage,
      critical: 1,
      ability: false,
      dodged,
    });
    expect(enemy.health).toBe(health);
    // Rage goes to the party of the unit that was struck, not to the attacker's.
    expect(fight.calc.field.right.rage).toBe(rage);
    const commands = fight.commands();
    const text = commands.find(({ name }) => name === "show_popup_text");
    expect(text?.getArguments()?.getString("text")).toBe(popup);
    // The health report comes after popup and rage, and is sent even when the hit took nothing.
    expect(commands.at(-1)?.args).toEqual({
      weapon_type: "default",
      health_value: health / 100,
      dodged,
    });
  });

  test("that kills brings the rage first and then the death, once", () => {
    const fight = fightOf({ enemies: [{}, {}] });
    const { hero, enemy, calc } = fight;
    fight.commands();
    enemy.onDamageReceived(calc, abilityHit(hero, "Fire", 1000));
    // The unit is dead by now, so this hit returns at once and adds no commands.
    enemy.onDamageReceived(calc, abilityHit(hero, "Fire", 1000));
    expect(fight.commandNames()).toEqual(["show_popup_text", "update_rage", "on_death"]);
    expect([enemy.isDead(), enemy.isInParty(), enemy.getPartyId()]).toEqual([true, false, -1]);
    expect(calc.field.right.getUnit(0)).toBeUndefined();
  });

  test("hurts a unit that has left the field, but neither kills it nor brings rage", () => {
    const fight = fightOf({ enemies: [{}, {}] });
    const { hero, enemy, calc } = fight;
    // Without a party the hit still takes health down to 0, but both the rage and the death branch
    // need a party, so the plain health report is sent instead.
    calc.removeUnit(enemy, "transfer_move");
    fight.commands();
    enemy.onDamageReceived(calc, abilityHit(hero, "Fire", 1000));
    expect(fight.commandNames()).toEqual(["show_popup_text", "on_damage_received"]);
  });
});

describe("the choice of a target", () => {
  const priority = (value: number): FighterLiteral => ({ stats: { priority: value } });

  // The weights 5, 5 and 10 add up to 20. A draw of 0.249 gives floor(4.98) = 4, which the first 5
  // takes below zero; 0.25 gives 5, which the first weight only brings to 0, so slot 1 is chosen.
  test.each([
    { draw: 0, chosen: 0 },
    { draw: 0.249, chosen: 0 },
    { draw: 0.25, chosen: 1 },
    { draw: 0.5, chosen: 2 },
    { draw: 0.999, chosen: 2 },
  ])("goes by priority: $draw takes slot $chosen", ({ draw, chosen }) => {
    const fight = fightOf({ enemies: [priority(5), priority(5), priority(10)] });
    fight.draws.push(draw);
    const target = fight.hero.selectAttackTarget(fight.calc, fight.calc.field.right.units);
    expect(target).toBe(fight.enemies[chosen]);
  });

  test("passes over empty slots, unless nobody has a priority", () => {
    const fight = fightOf({ enemies: [priority(5)] });
    const slots = fight.calc.field.right.units;
    fight.draws.push(0.99);
    expect(fight.hero.selectAttackTarget(fight.calc, slots)).toBe(fight.enemy);
    fight.enemy.attributes.get("priority")?.setBaseValue(0);
    // With a weight sum of 0 the draw picks a plain slot index, empty slots included: 0.99 lands
    // on the last slot and 0 on the first.
    fight.draws.push(0.99, 0);
    expect(fight.hero.selectAttackTarget(fight.calc, slots)).toBeUndefined();
    expect(fight.hero.selectAttackTarget(fight.calc, slots)).toBe(fight.enemy);
  });

  test("keeps to the unit's filters", () => {
    const fight = fightOf({ enemies: [priority(50), priority(5)] });
    // Filters run before the weights are summed, so the 50 of the barred unit no longer counts and
    // no particular draw is needed.
    fight.hero.addAttackFilter((_calc, _unit, candidate) => candidate !== fight.enemy, "shy");
    const { units } = fight.calc.field.right;
    expect(fight.hero.selectAttackTarget(fight.calc, units)).toBe(fight.enemies[1]);
  });
});

test("a unit has its own attributes: what a fight does to them ends with it", () => {
  const fight = fightOf({ enemies: [{ stats: { attack: 7 } }] });
  const { enemy } = fight;
  enemy.attributes.get("attack")?.setBaseValue(0);
  expect(enemy.teamMember.getAttribute("attack")?.eval()).toBe(7);
  expect(enemy.getStat("rage_income")).toBe(1); // a stat that the member lacks has its default
});

test("the log names a unit by id, slot and health", () => {
  const fight = fightOf({ enemies: [{}, { id: "bog_toad", health: 350 }, {}] });
  const toad = fight.enemies[1]!;
  expect(`${toad}`).toBe("bog_toad [p=2 h=350]");
  // Off the field there is no slot to name, and only the space before `h=` remains.
  fight.calc.removeUnit(toad);
  expect(`${toad}`).toBe("bog_toad [ h=350]");
});

// The two draws are the ends of the range, so they must reach the first and the last text.
test.each([
  { draw: 0, text: "fight_critical_1" },
  { draw: 0.999, text: "fight_critical_7" },
])("a critical hit shouts one of seven texts", ({ draw, text }) => {
  const hit = { attacker: undefined, damageType: "Physical", damage: 5, ability: false };
  const data = PopupText.makeData(5, { ...hit, critical: 2, dodged: false }, () => draw);
  expect(data).toEqual({ isNum: false, text, style: "critical" });
});
