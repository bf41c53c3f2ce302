/*
 * Plays small fights and checks how behaviours change damage, health, attack pace and the commands
 * for the presentation. A typical test puts an effect on a unit with `afflict`, deals damage
 * through `hurt`, `strike` or `cast`, lets time pass with `run` and then looks at health or
 * commands. Reading the commands also empties their queue, so a bare `fight.commands()` drops what
 * the setup has sent.
 */
import { describe, expect, test } from "vitest";
import { EffectsCreation } from "../../balance/effects_creation";
import { AbilityTrigger, Target } from "../../model/enums";
import type { AnyCommand, CommandName } from "../commands_queue";
import { type FighterLiteral, fightOf, type TestFight } from "../testing/test_fight";

/** The commands of these names, each with its arguments. */
const told = (commands: readonly AnyCommand[], ...names: CommandName[]) =>
  commands.filter(({ name }) => names.includes(name)).map(({ name, args }) => [name, args]);

describe("a shield", () => {
  // The 80 breaks the shield, yet nothing of it spills over to health, and the owner still earns
  // its `rage_income` of 3. The next 30 meet no shield and take health from 100 to 70.
  test("swallows the last hit whole", () => {
    const fight = fightOf({ heroes: [{ stats: { rage_income: 3 } }] });
    fight.afflict(fight.hero, "eff_shield", { ability_power: 50, n1: 1, n2: 5 });
    fight.commands();
    fight.hurt(fight.hero, 80);
    const commands = fight.commands();
    const names = ["on_shield_damage", "show_popup_text", "on_shield_destroyed"] as const;
    expect(told(commands, ...names)).toEqual([
      ["on_shield_damage", { health_value: 0 }],
      ["show_popup_text", { is_number: true, text: "80", style: "shield" }],
      ["on_shield_destroyed", undefined],
    ]);
    expect(fight.hero.health).toBe(100);
    expect(fight.calc.field.left.rage).toBe(3);
    fight.hurt(fight.hero, 30);
    expect(fight.hero.health).toBe(70);
  });

  // The first shield would end at 5, the second, put on at 3, ends at 8. Silence at 6 shows that
  // the end of the replaced shield no longer fires; at 9 the second has gone.
  test("gives way to a newer one, even a weaker one, which lasts its own time", () => {
    const fight = fightOf({});
    fight.afflict(fight.hero, "eff_shield", { ability_power: 50, n1: 1, n2: 5 });
    fight.run(3);
    fight.commands();
    fight.afflict(fight.hero, "eff_shield", { ability_power: 10, n1: 1, n2: 5 });
    // The old shield has to be reported as destroyed before the new one appears, or the
    // presentation would take down the new one.
    expect(fight.commandNames()).toEqual(["on_shield_destroyed", "on_shield_appeared"]);
    fight.run(3);
    expect(fight.commands()).toEqual([]);
    fight.run(3);
    expect(fight.commandNames()).toEqual(["on_shield_destroyed"]);
  });
});

describe("a blow on who has a shield and absorbs damage shows one text", () => {
  const shield = { ability_power: 50, n1: 1, n2: 5 };
  // One set of variables serves both effects: the shield uses `ability_power`, `n1` and `n2`, the
  // absorption uses `duration`.
  const protect = (fight: TestFight, effect: "eff_shield" | "eff_absorption_damage") =>
    fight.afflict(fight.hero, effect, { ...shield, duration: 5 });
  const texts = (fight: TestFight) =>
    fight.commands("show_popup_text").map(({ args }) => (args as { text: string }).text);

  // Whichever effect came first answers the blow, and the second, finding no damage left, stays
  // silent. The shield shows 12.9 as its whole part, 12.
  test.each([
    { effects: ["eff_absorption_damage", "eff_shield"], text: "fight_absorbed" },
    { effects: ["eff_shield", "eff_absorption_damage"], text: "12" },
  ] as const)("$text", ({ effects, text }) => {
    const fight = fightOf({});
    for (const effect of effects) protect(fight, effect);
    fight.hurt(fight.hero, 12.9);
    expect(texts(fight)).toEqual([text]);
  });

  // With a dodge of 1 the blow can't land. The protections must then add no text of their own, and
  // the `rage_income` of 3 isn't paid, unlike for a hit that a shield swallows.
  test.each(["eff_shield", "eff_absorption_damage"] as const)("dodged under %s", (effect) => {
    const fight = fightOf({ heroes: [{ stats: { dodge: 1, rage_income: 3 } }] });
    protect(fight, effect);
    fight.strike(fight.enemy, fight.hero);
    expect(texts(fight)).toEqual(["fight_dodge"]);
    expect(fight.calc.field.left.rage).toBe(0);
  });
});

// The hit of 1000 is ten times the owner's health, so any part of it getting through would show.
// Running 5.1 steps just past the duration of 5.
test("who absorbs damage takes none until it ends", () => {
  const fight = fightOf({});
  fight.afflict(fight.hero, "eff_absorption_damage", { duration: 5 });
  fight.hurt(fight.hero, 1000);
  expect(fight.hero.health).toBe(100);
  fight.run(5.1);
  fight.hurt(fight.hero, 10);
  expect(fight.hero.health).toBe(90);
});

describe("a blinded unit", () => {
  // A blow lands only if the draw is greater than the chance. Equal numbers therefore miss, even 0
  // against 0, while 0.31 against 0.3 lands.
  test.each([
    { draw: 0, chance: 0, loses: 0 },
    { draw: 0.3, chance: 0.3, loses: 0 },
    { draw: 0.31, chance: 0.3, loses: 10 },
  ])("with a chance of $chance and a draw of $draw costs its target $loses", (row) => {
    const fight = fightOf({ heroes: [{ stats: { attack: 10 } }] });
    fight.afflict(fight.hero, "eff_blind", { n1: row.chance, n2: 5 });
    // Dodge, critical hit and spread come first.
    fight.draws.push(0.5, 0.5, 0.5, row.draw);
    // A spread draw of 0.5 leaves the attack of 10 as it is, so a blow that lands costs exactly
    // 10.
    fight.strike(fight.hero, fight.enemy);
    expect(100 - fight.enemy.health).toBe(row.loses);
  });

  // Dodge and blindness are both certain here. `Blind` passes over a blow with no damage left, so
  // the dodge is announced by a single text.
  test("misses a dodger once", () => {
    const fight = fightOf({ enemies: [{ stats: { dodge: 1 } }] });
    fight.afflict(fight.hero, "eff_blind", { n1: 1, n2: 5 });
    fight.strike(fight.hero, fight.enemy);
    expect(fight.commands("show_popup_text")).toHaveLength(1);
  });

  // Even a blindness with a chance of 1 lets the ability's 10 through, since `Blind` returns
  // before it draws when the damage comes from an ability.
  test("never misses with an ability", () => {
    const fight = fightOf({ heroes: [{ abilities: [{ damage: "10" }] }] });
    fight.afflict(fight.hero, "eff_blind", { n1: 1, n2: 5 });
    fight.cast(fight.hero, [fight.enemy]);
    expect(fight.enemy.health).toBe(90);
  });
});

// A quarter of 37 is 9.25, of which 9 are healed: 50 becomes 59. The 100 that follow kill the
// thief, and its behaviour must leave the fight with it; the second hero keeps the party from
// being empty.
test("a life thief heals itself by a whole part of what it deals, until it dies", () => {
  const fight = fightOf({ heroes: [{ stats: { attack: 37 } }, {}] });
  fight.hero.health = 50;
  fight.afflict(fight.hero, "eff_life_steal", { n4: 0.25, n3: 50 });
  fight.strike(fight.hero, fight.enemy);
  expect(fight.hero.health).toBe(59);
  fight.hurt(fight.hero, 100);
  expect(fight.calc.behaviors.size).toBe(0);
});

// Parts of a boss share an object id, so behaviours have to tell units apart by identity. Compared
// by id, the arm's blow would miss under the body's blindness, or would heal the body from 50 to
// 60.
test.each([
  { effect: "eff_blind", with: { n1: 1, n2: 5 } },
  { effect: "eff_life_steal", with: { n4: 1, n3: 5 } },
] as const)("$effect on one part of a boss leaves the blows of the others alone", (row) => {
  const fight = fightOf({ enemies: [{}, { stats: { attack: 10 } }] });
  const [body, arm] = [fight.enemy, fight.enemies[1]!];
  arm.objectId = body.objectId;
  body.health = 50;
  fight.afflict(body, row.effect, row.with);
  fight.strike(arm, fight.hero);
  expect([fight.hero.health, body.health]).toEqual([90, 50]);
});

describe("a reflecting shield", () => {
  const shielded = { ability_power: 1, n1: 0.3, n2: 5 };

  // Of 95 damage 28 are held back and 67 arrive. The 100 gathered by both hits are thrown when the
  // shield ends at 5: each enemy takes 33, a third, although there are only two of them.
  test("holds back a share and throws a third of it at each enemy in the end", () => {
    const fight = fightOf({ heroes: [{ health: 1000 }], enemies: [{}, {}] });
    fight.afflict(fight.hero, "eff_reflectShield", shielded);
    fight.hurt(fight.hero, 95);
    expect(fight.hero.health).toBe(1000 - 67);
    fight.hurt(fight.hero, 240); // 28 and 72 make 100
    fight.run(5.1);
    expect(fight.enemies.map(({ health }) => health)).toEqual([67, 67]);
  });

  // The first shield holds 30 of the 100 and throws 10 at the enemy as soon as the second appears.
  // Running past 5 shows that its old timer doesn't throw them again, and that the second, never
  // hit, has nothing to throw.
  test("bursts at once, and once, when another of its party gets one", () => {
    const fight = fightOf({ heroes: [{ health: 1000 }, {}] });
    fight.afflict(fight.hero, "eff_reflectShield", shielded);
    fight.hurt(fight.hero, 100);
    fight.afflict(fight.heroes[1]!, "eff_reflectShield", shielded);
    expect(fight.enemy.health).toBe(90);
    fight.run(6);
    expect(fight.enemy.health).toBe(90);
  });
});

describe("chains", () => {
  // With these numbers `Chains` works with a `value1` of 0.8, a `value2` of 0.2 and a `value3` of
  // 50, and the chains last 5.
  const caster: FighterLiteral = {
    stats: { ability_power: 50 },
    abilities: [
      {
        class: "ChainsAbility",
        target: Target.EnemyParty,
        effects: [EffectsCreation.getEffect("eff_chains")],
        properties: { n1: 0.8, n2: 0.2, n3: 1, n4: 5 },
      },
    ],
  };
  // Health of 1000 keeps everybody alive through the blows, so the number of chained units, by
  // which the shares are divided, stays at 3.
  const enemies = Array.from({ length: 3 }, () => ({ health: 1000 }));
  const losses = (fight: TestFight) => fight.enemies.map(({ health }) => 1000 - health);

  // A blow of 100 costs the hit enemy 80 + 50 = 130 and each of the others (20 + 50) / 3, rounded
  // up to 24. After the chains end the same blow costs its plain 100.
  test("spread a blow of the caster's party over all who are chained, until they end", () => {
    const fight = fightOf({ heroes: [caster, { stats: { attack: 100 } }], enemies });
    fight.cast(fight.hero, fight.enemies);
    fight.strike(fight.heroes[1]!, fight.enemy);
    expect(losses(fight)).toEqual([130, 24, 24]);
    fight.run(5.1);
    fight.strike(fight.heroes[1]!, fight.enemy);
    expect(losses(fight)).toEqual([230, 24, 24]);
  });

  // The protection is put on before the chains, so it has already brought the damage to 0 when
  // `Chains` is asked. The chains must not replace that 0 by 130, but the others still feel their
  // 24.
  test.each([
    { effect: "eff_shield", with: { ability_power: 500, n1: 1, n2: 50 } },
    { effect: "eff_absorption_damage", with: { duration: 50 } },
    { effect: "eff_cocoon", with: { n1: 0.9, n2: 50 } },
  ] as const)("pass a blow on, but not through $effect", ({ effect, with: variables }) => {
    const fight = fightOf({ heroes: [caster, { stats: { attack: 100 } }], enemies });
    fight.afflict(fight.enemy, effect, variables);
    fight.cast(fight.hero, fight.enemies);
    fight.strike(fight.heroes[1]!, fight.enemy);
    expect(losses(fight)).toEqual([0, 24, 24]);
  });

  // The shield swallows all 5000 and breaks. If the chains still remembered the unit as hit, the
  // next 10 would be replaced by 5000 * 0.8 + 50 = 4050.
  test("forget a blow that breaks a shield: the next one counts for itself", () => {
    const fight = fightOf({ heroes: [caster, { stats: { attack: 5000 } }], enemies });
    fight.afflict(fight.enemy, "eff_shield", { ability_power: 50, n1: 1, n2: 50 });
    fight.cast(fight.hero, fight.enemies);
    fight.strike(fight.heroes[1]!, fight.enemy);
    expect([...fight.calc.behaviors].map(String)).not.toContain("[shield]");
    fight.hurt(fight.enemy, 10);
    expect(losses(fight)[0]).toBe(10);
  });

  // The shares of 24 break both shields while the blow is still being dealt with. Losing
  // behaviours at that moment must not cost the thief, whose own was added last, its turn: a
  // quarter of the blow's 100 lifts it from 20 to 45.
  test("may break two shields at once, and a life thief still gets his share", () => {
    const fight = fightOf({ heroes: [caster, { stats: { attack: 100 } }], enemies });
    const thief = fight.heroes[1]!;
    for (const enemy of fight.enemies.slice(1)) {
      fight.afflict(enemy, "eff_shield", { ability_power: 5, n1: 1, n2: 50 });
    }
    fight.cast(fight.hero, fight.enemies);
    thief.health = 20;
    fight.afflict(thief, "eff_life_steal", { n4: 0.25, n3: 50 });
    fight.strike(thief, fight.enemy);
    expect(thief.health).toBe(45);
  });

  // The caster's death takes the chains off all three enemies at once. The ally casts at 3, so at
  // 6 the dead caster's chains would have run out, and a leftover timer could show; the ally's own
  // last until 8.
  test("fall with their caster; those of an ally go on", () => {
    const fight = fightOf({ heroes: [caster, caster], enemies });
    fight.cast(fight.hero, fight.enemies);
    fight.commands();
    fight.hurt(fight.hero, 1000);
    expect(fight.commands("remove_spritesheet_effect")).toHaveLength(3);
    fight.run(3);
    fight.cast(fight.heroes[1]!, fight.enemies);
    fight.run(3); // past the end of the first chains
    expect([...fight.calc.behaviors].map(String)).toEqual(["[chains]"]);
  });
});

describe("a cocoon", () => {
  // Health is lowered to 400 after the start while the maximum stays 1000. The cocoon takes its
  // strength from the maximum: 0.3 of 1000 is 300.
  const fly = () => {
    const fight = fightOf({ enemies: [{ id: "fly", health: 1000, attacks: true }, {}] });
    fight.enemy.health = 400;
    fight.afflict(fight.enemy, "eff_cocoon", { n1: 0.3, n2: 5 });
    fight.commands();
    return fight;
  };

  // One point short of 300, the cocoon holds. Its owner can't attack meanwhile, then comes out
  // with full health rather than the 400 it went in with, attacks again and gets back the
  // animations named after its id.
  test("that holds gives its owner back whole", () => {
    const fight = fly();
    fight.hurt(fight.enemy, 299);
    expect(fight.enemy.isAttackingActive).toBe(false);
    fight.run(5.1);
    expect(fight.enemy).toMatchObject({ health: 1000, isAttackingActive: true });
    expect(fight.commands("change_anim_controller")[0]?.args).toEqual({
      anim_set_id: "heroes/AnimationController_fly.json",
    });
  });

  // The first hit leaves 180 of 300, reported as 0.6, and the second takes more than the rest. The
  // owner dies although its own 400 health was never touched, and the shield's end is told before
  // the death.
  test("that breaks takes its owner along", () => {
    const fight = fly();
    for (const damage of [120, 200]) fight.hurt(fight.enemy, damage);
    const commands = fight.commands();
    expect(told(commands, "on_shield_damage", "on_shield_destroyed", "on_death")).toEqual([
      ["on_shield_damage", { health_value: 0.6, damage: 120 }],
      ["on_shield_damage", { health_value: 0, damage: 200 }],
      ["on_shield_destroyed", undefined],
      ["on_death", { instant_death: true, duration: 0.7, delay: 4 }],
    ]);
    expect(fight.enemy.isInParty()).toBe(false);
    expect(fight.enemy.isDead()).toBe(true);
  });
});

describe("the pace of attacks", () => {
  // The two rows of the scaling buff differ only in power, and the smaller power gives the higher
  // pace: 1.6 at 80, 1.25 at 250. More power therefore doesn't mean more speed throughout.
  test.each([
    { effect: "eff_buff_speed", with: { n1: 0.25, n2: 1, n3: 50 }, pace: 1.25 },
    { effect: "eff_debuff_speed", with: { n1: 0.3, n2: 0.3, n3: 50 }, pace: 0.7 },
    {
      effect: "eff_buff_speed_ap_scale",
      with: { n1: 1, n2: 50, n3: 0.8, n4: 2.5, n5: 0.4, n6: 0.75 },
      power: 80,
      pace: 1.6,
    },
    {
      effect: "eff_buff_speed_ap_scale",
      with: { n1: 1, n2: 50, n3: 0.8, n4: 2.5, n5: 0.4, n6: 0.75 },
      power: 250,
      pace: 1.25,
    },
  ] as const)("under $effect is $pace", ({ effect, with: variables, pace, ...row }) => {
    const ability_power = "power" in row ? row.power : 100;
    const fight = fightOf({ heroes: [{ stats: { ability_power } }] });
    fight.afflict(fight.hero, effect, variables);
    expect(fight.hero.getStat("attack_speed_speedup")).toBeCloseTo(pace);
  });

  // The slow of 1.5 would take away more than the whole pace. An attack has to land within 2.1 of
  // its end, so the next one must not stay planned at the slowed pace.
  test("is the usual one as soon as a slow ends", () => {
    const fight = fightOf({ heroes: [{ attacks: true, stats: { attack_speed: 2 } }] });
    fight.afflict(fight.hero, "eff_debuff_speed", { n1: 1.5, n2: 1.5, n3: 5 });
    fight.run(5);
    const before = fight.enemy.health;
    fight.run(2.1);
    expect(fight.enemy.health).toBeLessThan(before);
  });

  // Three slows of 0.7 taken off 1 would leave -1.1, and time on the attack line would run
  // backwards. The speed stops at 0.1 instead, so the position still grows and attacks still land.
  test("never stands still or runs back, however often it is slowed", () => {
    const fight = fightOf({ heroes: [{ attacks: true }] });
    const slow = { n1: 0.7, n2: 0.7, n3: 50 };
    for (const _spell of [1, 2, 3]) fight.afflict(fight.hero, "eff_debuff_speed", slow);
    const speeds = fight.commands("set_animation_speed").map(({ args }) => args);
    expect(speeds.at(-1)).toEqual({ speed: 0.1 });
    const before = fight.calc.scale.get_position();
    fight.run(20);
    expect(fight.calc.scale.get_position()).toBeGreaterThan(before);
    expect(fight.enemy.health).toBeLessThan(100);
  });
});

describe("an ability on a timer", () => {
  // The attack of 1 differs from the bomb's 50 on purpose: any auto-attack would show as a health
  // that is neither 100 nor 50.
  const bomber = (disable_autoattacks: boolean): FighterLiteral => ({
    attacks: true,
    stats: { attack: 1 },
    abilities: [
      {
        damage: "50",
        trigger: AbilityTrigger.Timer,
        triggerProperties: { delay: 4, disable_autoattacks },
      },
    ],
  });

  // At 3.9 the delay of 4 hasn't passed and nothing has hit the hero. Ten seconds more bring
  // exactly one loss of 50, so the timer doesn't start over and no auto-attack joins in.
  test("fires once, and its unit attacks only where it may", () => {
    const fight = fightOf({ enemies: [bomber(true)] });
    // Frame time counts, of which the line loses a little at each event.
    for (let frame = 0; frame < 39; frame++) fight.calc.update(0.1);
    expect(fight.hero.health).toBe(100);
    fight.run(10);
    expect(fight.hero.health).toBe(50);
    expect(fightOf({ enemies: [bomber(false)] }).enemy.isAttackingActive).toBe(true);
  });

  // The timer runs out at 4, while the effect lasts until 6. Nothing may happen by 5.5, and the
  // bomb goes off by 6.5 instead of being dropped.
  test.each(["eff_stun", "eff_silence"] as const)("waits for the end of %s", (effect) => {
    const fight = fightOf({ enemies: [bomber(true)] });
    fight.afflict(fight.enemy, effect, { n1: 6, n2: 6 });
    fight.run(5.5);
    expect(fight.hero.health).toBe(100);
    fight.run(1);
    expect(fight.hero.health).toBe(50);
  });

  // The stun is cast at 3.9, right before the bomb is due at 4, and lasts 1. The bomb has to wait
  // for its end and still go off within the 3 that follow.
  test("is not lost to a stun of the same moment", () => {
    const effects = [EffectsCreation.getEffect("eff_stun")];
    const stun = { class: "EffectsAbility", effects, properties: { n2: 1 } };
    const fight = fightOf({ heroes: [{ abilities: [stun] }], enemies: [bomber(true)] });
    for (let frame = 0; frame < 39; frame++) fight.calc.update(0.1);
    fight.hero.useAbility(fight.calc, [fight.enemy], fight.calc.scale.get_position());
    fight.calc.update(0);
    fight.calc.update(0.1);
    fight.run(3);
    expect(fight.hero.health).toBe(50);
  });
});
