/*
 * Runs abilities by their class names in small simulated fights and checks health, rage, effects
 * and the commands told to the screen. Most tests build a `duel` around one ability, cast it from
 * the first hero and compare the outcome with numbers worked out by hand. Reading the commands
 * also takes them away, so each read covers only what happened since the one before.
 */
import { describe, expect, test } from "vitest";
import { EffectsCreation } from "../../balance/effects_creation";
import { DamageType, EffectTarget } from "../../model/enums";
import { Dictionary } from "../dictionary";
import { type AbilityLiteral, fightOf } from "../testing/test_fight";

/**
 * The first enemy has 100 health and the second 200, which tells apart results that depend on the
 * target. The attacks differ too, 5 for the hero and 7 for the enemy, to show whose number a
 * formula takes.
 */
const duel = (ability: AbilityLiteral, draws: number[] = []) =>
  fightOf({
    heroes: [{ stats: { ability_power: 10, attack: 5 }, abilities: [ability] }, {}],
    enemies: [
      { id: "imp", stats: { attack: 7 } },
      { id: "imp", health: 200 },
    ],
    mobs: [{ id: "fiend", health: 300, stats: { attack: 50 }, abilities: [{ id: "roar" }] }],
    draws,
  });

describe("damage", () => {
  // In order: 10 * 2.5 = 25; 100 * 0.1 + 7 = 17, with the target's attack, as the hero's 5 would
  // give 15; 10.2 rounds up to 11; a negative result becomes 0.
  test.each([
    { formula: "ability_power * n1", hurt: 25 },
    { formula: "max_health * 0.1 + attack", hurt: 17 },
    { formula: "10.2", hurt: 11 },
    { formula: "0 - 5", hurt: 0 },
    { formula: undefined, hurt: 0 },
  ])("by $formula takes $hurt", ({ formula, hurt }) => {
    const fight = duel({ ...(formula && { damage: formula }), properties: { n1: 2.5 } });
    fight.cast(fight.hero, [fight.enemy]);
    expect(fight.enemy.health).toBe(100 - hurt);
    const facts = fight.statistics.getData().size;
    // A formula that yields 0 still leaves one entry in the statistics; a missing formula leaves
    // none.
    expect(facts).toBe(formula ? 1 : 0);
  });

  test("tells its kind, and reaches each target by that target's own numbers", () => {
    const fight = duel({ damage: "max_health * 0.5", damageType: DamageType.Toxic });
    // Half of the full 100 is 50 and just kills; half of the current 50 would leave 25. The second
    // enemy loses half of 200.
    fight.enemy.health = 50;
    fight.cast(fight.hero, fight.enemies);
    expect(fight.enemies.map(({ health }) => health)).toEqual([0, 100]);
    expect(fight.commands("on_death")[0]?.args).toMatchObject({ type: "Toxic", ability: 1 });
  });

  test("to oneself may be the last: then no second blow follows", () => {
    const ability = {
      class: "DamageSelfDamageTargetCustomAbility",
      damage: "30",
      properties: { self_damage_formula: "60" },
    };
    // The first cast costs the hero 60 of 100 and the target 30. The second takes the hero's last
    // 40, so the target keeps its 70 and one attack is told instead of two.
    const fight = duel(ability);
    fight.cast(fight.hero, [fight.enemy]);
    expect([fight.hero.health, fight.enemy.health]).toEqual([40, 70]);
    expect(fight.commands("attack")).toHaveLength(2);
    fight.cast(fight.hero, [fight.enemy]);
    expect([fight.hero.health, fight.enemy.health]).toEqual([0, 70]);
    expect(fight.commands("attack")).toHaveLength(1);
  });

  test("of a suicide comes after its death", () => {
    const unit = new Map([["type", "spritesheet"]]);
    const fight = duel({ class: "SuicideAbility", damage: "30", visuals: { unit } });
    // Drops the commands from the fight's start, so that only those of the cast are compared.
    fight.commands();
    fight.cast(fight.hero, [fight.enemy]);
    const told = fight.commands().map(({ name, target }) => `${name} ${target}`);
    // Object 1 is the hero and 3 the first enemy, as the two heroes are numbered first.
    expect(told.filter((line) => /spritesheet|death|damage_rec/.test(line))).toEqual([
      "spritesheet_effect 1",
      "on_death 1",
      "on_damage_received 3",
    ]);
    expect(fight.hero.isInParty()).toBe(false);
  });
});

describe("other steps", () => {
  test("a heal rounds up and stops at full health", () => {
    const fight = duel({ class: "HealAbility", damage: "ability_power * 1.01" });
    const [hero, friend] = fight.heroes;
    hero!.health = 50;
    friend!.health = 95;
    fight.cast(hero!, [hero!, friend!]);
    // 10 * 1.01 = 10.1 heals 11: 50 becomes 61, while 95 would reach 106 and is held at 100.
    expect(fight.heroes.map(({ health }) => health)).toEqual([61, 100]);
  });

  test("stolen health is that of a fresh auto-attack", () => {
    const fight = duel({ class: "DamageAndHealCustomAbility", damage: "1000" });
    fight.hero.health = 50;
    fight.cast(fight.hero, [fight.enemy]);
    // The hero gains its attack of 5, not a share of the 1000 damage or of the 100 health taken.
    expect([fight.enemy.health, fight.hero.health]).toEqual([0, 55]);
  });

  test.each([
    { pool: 15, left: 16 }, // the hit itself brought 1
    { pool: 25, left: 6 },
  ])("a pool of $pool drained by 20 holds $left", ({ pool, left }) => {
    const ability = {
      class: "DamageAndLoseRageCustomAbility",
      damage: "1",
      properties: { n2: 20 },
    };
    const fight = duel(ability);
    fight.calc.field.right.addRage(pool);
    fight.cast(fight.hero, [fight.enemy]);
    expect(fight.calc.field.right.rage).toBe(left);
  });

  test("a change of form keeps the unit and its place, and passes over those without one", () => {
    // Only imps have a form to change into, so the hero, though also a target, stays as it is and
    // a single replacement is told.
    const forms = Dictionary.fromMap({ imp: "fiend" });
    const fight = duel({ class: "ChangeFormAbility", properties: { forms } });
    const { enemy, hero } = fight;
    fight.commands();
    fight.cast(hero, [hero, enemy]);
    expect([enemy.getId(), enemy.health, enemy.getPrimaryAbility()?.id]).toEqual([
      "fiend",
      300,
      "roar",
    ]);
    const [replaced, ...more] = fight.commands("replace_unit");
    expect([replaced?.target, more.length]).toEqual([enemy.objectId, 0]);
  });
});

describe("effects", () => {
  const stun = EffectsCreation.getEffect("eff_stun");
  // A copy with a wider target, which leaves the catalogue's own entry alone. Cast at one enemy,
  // it reaches both.
  const onAll = { ...stun, target: EffectTarget.EnemyParty } as typeof stun;
  const ability = { class: "EffectsAbility", effects: [onAll], properties: { n2: 5 } };

  test("go to each living target, one instance each", () => {
    const fight = duel(ability);
    fight.cast(fight.hero, [fight.enemy]);
    const { effects } = fight.calc.effectsManager;
    expect(effects.map(({ targets }) => targets)).toEqual(fight.enemies.map((enemy) => [enemy]));
  });

  test("cast on a unit that falls before they land are dropped, and only those", () => {
    const fight = duel(ability);
    const { calc, hero, enemies } = fight;
    // Called directly instead of through `cast`, to leave a gap between the use and the landing in
    // which the first enemy can be killed.
    hero.useAbility(calc, [enemies[0]!], 0);
    calc.update(0);
    calc.damageUnits([enemies[0]], 1000, "Fire");
    fight.settle();
    const { effects } = calc.effectsManager;
    expect(effects.map(({ targets }) => targets)).toEqual([[enemies[1]]]);
  });

  test("end when their time is over", () => {
    const fight = duel(ability);
    fight.cast(fight.hero, [fight.enemy]);
    // The duration is 5: both effects are there at 4.9 and gone at 5.1.
    fight.run(4.9);
    expect(fight.calc.effectsManager.effects).toHaveLength(2);
    fight.run(0.2);
    fight.settle();
    expect(fight.calc.effectsManager.effects).toHaveLength(0);
  });

  test.each([
    { id: "eff_silence", left: 0 },
    { id: "eff_stun", left: 5 },
  ] as const)(
    "$id leaves an enemy's ability without outcome and $left of 5 rage",
    ({ id, left }) => {
      const effects = [EffectsCreation.getEffect(id)];
      const hindrance = { class: "EffectsAbility", effects, properties: { n1: 5, n2: 5 } };
      const fight = fightOf({
        heroes: [{ abilities: [hindrance] }],
        enemies: [{ abilities: [{ damage: "10", rage: 5 }] }],
      });
      fight.cast(fight.hero, [fight.enemy]);
      fight.calc.field.right.addRage(5);
      fight.cast(fight.enemy, [fight.hero]);
      // The blow of 10 never lands in either case. Silence lets the enemy spend its 5 rage for
      // nothing, while stun keeps the rage from being spent.
      expect([fight.hero.health, fight.calc.field.right.rage]).toEqual([100, left]);
    },
  );
});
