/*
 * Afflicts units in a small simulated fight with effects and checks what changes while they last
 * and what is left once they end. Many cases take a snapshot with `stateOf`, run the clock just
 * past the effect's time and compare. Others read the commands meant for the presentation; a bare
 * `fight.commands()` throws away those gathered so far, so that a later read shows only what
 * followed. The later groups cover ticks, equal effects that meet, scaling for a party, deaths and
 * the aiming effects.
 */
import { describe, expect, test } from "vitest";
import { EffectsCreation } from "../../balance/effects_creation";
import { Target } from "../../model/enums";
import { fightOf } from "../testing/test_fight";
import type { Unit } from "../unit";

/**
 * Round bases make the expected values easy to follow: a share of 0.5 turns 100 into 150, one of
 * 0.25 takes it to 75. The rage income must not be 0, or the bleeding that cuts it to 0 would
 * change nothing.
 */
const full = { attack: 100, ability_power: 100, rage_income: 10 };

/** What an effect may change on a unit. */
function stateOf(unit: Unit): object {
  // The stats are evaluated here, so a snapshot keeps its numbers when the unit's modifiers change
  // later.
  return {
    stats: Object.fromEntries([...unit.attributes].map(([id, stat]) => [id, stat.eval()])),
    attacks: unit.isAttackingActive,
    casts: unit.isAbilitiesActive,
    debuff: unit.abilityDamageDebuff,
  };
}

describe("a unit under", () => {
  test.each([
    { effect: "eff_buff_attack", with: { n1: 0.5, n2: 5 }, changes: { attack: 150 } },
    { effect: "eff_debuff_attack", with: { n2: 0.25, n3: 5 }, changes: { attack: 75 } },
    {
      effect: "eff_debuff_damageIncome",
      with: { n2: 1, n3: 5 },
      changes: { income_damage_mod: 2 },
    },
    {
      effect: "eff_buff_ap_apScaling",
      with: { n2: 5, n3: 0.1, n4: 0.5, n5: 0.5, n6: 1.5 },
      changes: { ability_power: 130 }, // halfway between the bounds
    },
    {
      effect: "eff_dodge_apScaling",
      with: { n2: 5, n3: 0.1, n4: 0.5, n5: 0.5, n6: 1.5 },
      changes: { dodge: 0.3 },
    },
    {
      effect: "eff_dot_bleedLurran",
      with: { dot_formula: "0", n3: 5, n4: 2 },
      changes: { rage_income: 0 },
    },
  ] as const)("$effect has $changes until it ends", ({ effect, with: variables, changes }) => {
    const fight = fightOf({ heroes: [{ stats: full }, {}] });
    const before = stateOf(fight.hero);
    // The effect works as soon as this returns: the stats are read below before any time has
    // passed.
    fight.afflict(fight.hero, effect, variables);
    for (const [stat, value] of Object.entries(changes)) {
      expect(fight.hero.getStat(stat)).toBeCloseTo(value);
    }
    fight.run(5.1);
    // Exact, unlike the check above: the end must give back the very numbers of the start, with no
    // rounding left over.
    expect(stateOf(fight.hero)).toEqual(before);
  });

  test.each(["eff_stun", "eff_stasis"] as const)("%s neither attacks nor casts", (effect) => {
    const fight = fightOf({ heroes: [{ attacks: true }] });
    fight.commands();
    // The length goes in under both names, so that one call serves both rows.
    fight.afflict(fight.hero, effect, { n2: 5, duration: 5 });
    expect(fight.hero).toMatchObject({ isAttackingActive: false, isAbilitiesActive: false });
    fight.run(5.1);
    expect(fight.hero).toMatchObject({ isAttackingActive: true, isAbilitiesActive: true });
    // One command for each change and no repeats, although `Silence` and `Stun` both have a part
    // in the blocking.
    expect(fight.commandNames().filter((name) => name.startsWith("on_ability"))).toEqual([
      "on_ability_disabled",
      "on_ability_enabled",
    ]);
  });

  test.each([
    { first: "eff_stun", last: "eff_silence", attacks: true },
    { first: "eff_silence", last: "eff_stasis", attacks: false },
    { first: "eff_stun", last: "eff_stasis", attacks: false },
  ] as const)("$first and $last casts again after both", ({ first, last, attacks }) => {
    const fight = fightOf({ heroes: [{ attacks: true }] });
    // Both begin at once, the first for 3 seconds and the last for 6, so that they overlap and end
    // apart.
    for (const [effect, seconds] of [
      [first, 3],
      [last, 6],
    ] as const) {
      fight.afflict(fight.hero, effect, { n1: seconds, n2: seconds, duration: seconds });
    }
    fight.commands();
    // At 4 seconds only the longer effect is left. It still forbids casting, but attacks are back
    // if it is a silence.
    fight.run(4);
    expect(fight.hero.canCast(fight.calc)).toBe(false);
    expect(fight.hero.isAttackingActive).toBe(attacks);
    // `Silence` asks whether the unit can cast before it announces abilities as enabled, so the
    // end of the first effect stays unannounced while the other holds.
    expect(fight.commands("on_ability_enabled")).toEqual([]);
    // At 7 seconds the longer one has ended too, and its end brings the single announcement.
    fight.run(3);
    expect(fight.hero.canCast(fight.calc)).toBe(true);
    expect(fight.hero.isAttackingActive).toBe(true);
    expect(fight.commands("on_ability_enabled")).toHaveLength(1);
  });

  test("an effect that lowers its ability damage deals less", () => {
    const fight = fightOf({ heroes: [{ abilities: [{ damage: "30" }] }] });
    fight.afflict(fight.hero, "eff_debuff_abilityDmg", { ability_power: 10, n2: 1.95, n3: 5 });
    fight.cast(fight.hero, [fight.enemy]);
    // The enemy starts with 100 health, so 90 means that 10 of the ability's 30 points arrived.
    expect(fight.enemy.health).toBe(90);
  });
});

test.each([
  { effect: "eff_stun", with: { n2: 5 } },
  { effect: "eff_buff_attack", with: { n1: 0.5, n2: 5 } },
  { effect: "eff_debuff_abilityDmg", with: { ability_power: 10, n2: 1, n3: 5 } },
  { effect: "eff_dot_bleedLurran", with: { dot_formula: "0", n3: 5, n4: 2 } },
  { effect: "eff_buff_speed", with: { n1: 1, n2: 1, n3: 5 } },
] as const)("$effect ends for a unit that left the field too", ({ effect, with: variables }) => {
  const fight = fightOf({ heroes: [{ stats: full, attacks: true }, {}] });
  const before = stateOf(fight.hero);
  fight.afflict(fight.hero, effect, variables);
  // Proves that the effect changed something; otherwise the last comparison would hold for an
  // effect that does nothing.
  expect(stateOf(fight.hero)).not.toEqual(before);
  // The unit leaves while the effect still runs. The effect keeps it among its targets, and its
  // end has to restore the unit all the same.
  fight.calc.removeUnit(fight.hero, "transfer_move");
  fight.run(5.1);
  expect(stateOf(fight.hero)).toEqual(before);
});

describe("damage over time", () => {
  // Each tick deals a rounded share of the total: 89.5 / 3 = 29.83 becomes 30. With 2.5 ticks a
  // share is 100 / 2.5 = 40, and the half tick at the end deals nothing, so 80 arrive. A negative
  // total deals 0 and does not heal. A tenth of 1000 is 100, or 50 for each of two ticks.
  test.each([
    { ticks: 3, total: "89.5", losesByTick: [30, 30, 30] }, // 90 in three, not 29.83
    { ticks: 2.5, total: "100", losesByTick: [40, 40] },
    { ticks: 2, total: "0 - 50", losesByTick: [0, 0] },
    { ticks: 2, total: "max_health * 0.1", losesByTick: [50, 50] },
  ])("$total in $ticks ticks", ({ ticks, total, losesByTick }) => {
    const fight = fightOf({ enemies: [{ health: 1000 }] });
    const { enemy, calc } = fight;
    const variables = { dot_formula: total, n2: 8, n3: ticks, max_health_2: 1000 };
    fight.afflict(enemy, "eff_dot_poison", variables, fight.hero);
    const losses: number[] = [];
    fight.run(0.05); // from now on each look is just after a tick
    for (const _tick of losesByTick) {
      const before = enemy.health;
      // One interval of the 8 seconds, for instance 3.2 with 2.5 ticks, so each step takes in
      // exactly one tick.
      fight.run(8 / ticks);
      losses.push(before - enemy.health);
    }
    expect(losses).toEqual(losesByTick);
    fight.run(8);
    expect(calc.effectsManager.effects).toEqual([]);
    // Catches damage outside the looks above, such as a tick at the very start or one more after
    // the last.
    expect(1000 - enemy.health).toBe(losses.reduce((sum, loss) => sum + loss));
  });
});

describe("the second of two equal effects", () => {
  test("is refused without a trace", () => {
    const fight = fightOf({});
    fight.afflict(fight.hero, "eff_stun", { n2: 5 });
    fight.run(3);
    fight.commands();
    // If it were accepted in place of the first, this stun would end at 4 seconds. At 4.5 the unit
    // is still stunned and no command was sent, so the first one's 5 seconds stand.
    fight.afflict(fight.hero, "eff_stun", { n2: 1 });
    fight.run(1.5);
    expect(fight.commands()).toEqual([]);
    expect(fight.hero.isAttackingActive).toBe(false);
  });

  test("adds up where its rule says so", () => {
    const fight = fightOf({});
    for (const _hit of [1, 2]) fight.afflict(fight.hero, "eff_infected", { n1: 0.05 });
    // 1 + 0.05 + 0.05; had the second been refused, it would be 1.05.
    expect(fight.hero.getStat("income_damage_mod")).toBeCloseTo(1.1);
  });

  test("replaces the first and lasts its own time", () => {
    const fight = fightOf({});
    fight.afflict(fight.enemy, "eff_focus", { n3: 5 });
    const [first] = fight.calc.effectsManager.effects;
    fight.run(3);
    fight.commands();
    fight.afflict(fight.enemy, "eff_focus", { n3: 5 });
    // The old effect is taken away completely before the new one joins, and the presentation hears
    // of it in that order.
    expect(fight.commandNames()).toEqual(["remove", "delete_object", "add_effect", "apply"]);
    // Now at 6 seconds: the first would have ended at 5, while the second, begun at 3, lasts until
    // 8.
    fight.run(3);
    expect(fight.calc.effectsManager.effects).toHaveLength(1);
    expect(fight.calc.effectsManager.effects).not.toContain(first);
  });

  test("is no second one on the other part of a boss that shares one object", () => {
    const fight = fightOf({ enemies: [{}, {}] });
    const [body, arm] = fight.enemies as [Unit, Unit];
    // Equal effects are found by comparing the units themselves. A comparison by object id would
    // take the arm's stun for the body's and refuse it.
    arm.objectId = body.objectId;
    for (const part of [body, arm]) fight.afflict(part, "eff_stun", { n2: 5 });
    expect(arm.isAbilitiesActive).toBe(false);
  });
});

test("an ability for the whole party scales its effect for each ally's own strength", () => {
  const effects = [EffectsCreation.getEffect("eff_buff_crit_apScaling")];
  const properties = { n1: 5, n2: 0, n3: 1, n4: 0, n5: 1 };
  const ability = { class: "EffectsAbility", target: Target.AllyParty, effects, properties };
  const fighter = (ability_power: number) => ({ stats: { ability_power, critical: 0.1 } });
  const fight = fightOf({
    heroes: [{ ...fighter(50), abilities: [ability] }, fighter(100), fighter(300)],
  });
  fight.cast(fight.hero, fight.heroes);
  // Each ally's 0.1 grows by its own strength as a share of 100: 0.1 * 1.5, 0.1 * 2 and 0.1 * 4.
  // Scaling by the caster's 50 would give 0.15 to all three.
  const criticals = fight.heroes.map((hero) => hero.getStat("critical").toFixed(2));
  expect(criticals).toEqual(["0.15", "0.20", "0.40"]);
});

describe("a death", () => {
  test("ends what the unit cast, but not what is made to outlive it", () => {
    const fight = fightOf({ heroes: [{}, {}] });
    const [caster, ally] = fight.heroes as [Unit, Unit];
    // Fifty seconds, so that only the death can end it here.
    fight.afflict(ally, "eff_buff_attack", { n1: 1, n2: 50 }, caster);
    fight.afflict(ally, "eff_infected", { n1: 1 }, caster);
    fight.kill(caster);
    // The ally lives on, so what goes is decided by `removeOnCasterDeath` in each description.
    expect(fight.calc.effectsManager.effects.map(String)).toEqual(["eff_infected"]);
  });

  test("of the only target ends the effect", () => {
    const fight = fightOf({ enemies: [{}, {}] });
    fight.afflict(fight.enemy, "eff_stun", { n2: 50 }, fight.hero);
    fight.kill(fight.enemy);
    expect(fight.calc.effectsManager.effects).toEqual([]);
  });
});

describe("an aiming hero", () => {
  const aim = { n2: 2, anim_controller: "aim_range2h", aim_ability_id: "shot" };
  const shooter = { abilities: [{ id: "shot", damage: "30" }] };

  test("rests, then shoots a random enemy", () => {
    const fight = fightOf({ heroes: [shooter] });
    fight.commands();
    fight.afflict(fight.hero, "eff_aimTrigger_self", aim);
    expect(fight.commands().slice(0, 3)).toMatchObject([
      { args: { anim_set_id: "heroes/AnimationController_aim_range2h.json" } },
      { args: { anim_id: "on_aim_in" } },
      { args: { event: "animation_played" } },
    ]);
    expect(fight.hero.isAbilitiesActive).toBe(false);
    // Just past the 2 seconds of aiming; the shot then takes 30 of the enemy's 100 health.
    fight.run(2.1);
    expect(fight.hero.isAbilitiesActive).toBe(true);
    expect(fight.enemy.health).toBe(70);
  });

  test.each(["eff_stun", "eff_silence"] as const)("loses its shot to %s", (effect) => {
    // An enemy also casts by itself. The ability listed first asks for 100 rage, so that no cast
    // of its own gets mixed up with the shot under test.
    const marksman = { abilities: [{ id: "aim", rage: 100 }, ...shooter.abilities] };
    const fight = fightOf({ enemies: [marksman] });
    fight.afflict(fight.enemy, "eff_aimTrigger_self", aim);
    // Three seconds outlast the two of aiming, so the unit is still blocked when the shot would
    // come.
    fight.afflict(fight.enemy, effect, { n1: 3, n2: 3 });
    fight.commands();
    fight.run(2.5);
    expect(fight.hero.health).toBe(100);
    // Even without a shot the aiming pose has to be given up, and just once.
    expect(fight.commands("change_anim_controller")).toMatchObject([
      { args: { anim_set_id: "heroes/AnimationController_mob.json" } },
    ]);
  });

  test("shoots at once when the unit that carries the mark falls, and never after its own death", () => {
    // With the marked enemy dead the random choice has one candidate left, and 200 - 30 = 170
    // shows a single shot.
    const fight = fightOf({ heroes: [shooter, shooter], enemies: [{}, { health: 200 }] });
    const [first, second] = fight.heroes as [Unit, Unit];
    const survivor = fight.enemies[1]!;
    fight.afflict(fight.enemy, "eff_aimTrigger", aim, first);
    fight.kill(fight.enemy);
    fight.settle();
    expect(survivor.health).toBe(170);
    // Keeps the first hero's attacks away from the survivor, whose health has to stay the same
    // from here on.
    first.setAttackingActive(false);
    fight.afflict(survivor, "eff_aimTrigger", aim, second);
    fight.kill(second);
    fight.run(3);
    expect(survivor.health).toBe(170);
  });
});
