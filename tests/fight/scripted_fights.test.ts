// The fights that run by a script of their own, with the catalogue's heroes.
import { describe, expect, test } from "vitest";
import { EffectsCreation } from "#game_core/balance/effects_creation";
import { HEROES } from "#game_core/balance/heroes";
import { MissionState } from "#game_core/campaign/mission_state";
import type { Calculator } from "#game_core/fight/calculator";
import { CalculatorFactory } from "#game_core/fight/calculator/calculator_factory";
import type { AnyCommand, CommandName } from "#game_core/fight/commands_queue";
import { EnqueueEffectAction } from "#game_core/fight/enqueue_effect_action";
import { abilityHit } from "#game_core/fight/hit";
import type { Unit } from "#game_core/fight/unit";
import { AttackType } from "#game_core/model/enums";
import { StatisticsCollector } from "#game_core/statistics/statistics_collector";
import { arenaBalance, planFight, type Wishes } from "./arena";

/**
 * The default team, one for each slot. Cases that need a melee hero name their own.
 */
const Ranged = ["korvald_base", "ombrin_base", "wenna_base"];

/** Every draw is 0.5; nobody attacks unless the case lets the line run. */
class ScriptedFight {
  readonly calc: Calculator;
  /**
   * What init queued, taken out here so that later calls of commands show only what came after.
   */
  readonly opening: AnyCommand[];

  constructor(wishes: Wishes, missionState = new MissionState()) {
    const random = () => 0.5;
    // The case's wishes are spread last and so replace the level and the heroes given here.
    const plan = planFight(1, random, { level: 24, heroes: Ranged, ...wishes });
    this.calc = CalculatorFactory.create(plan.fightInfo, missionState, undefined, random);
    this.calc.init(arenaBalance, new StatisticsCollector(), undefined, plan.left, plan.right);
    this.opening = this.commands();
  }

  /**
   * Empties the queue on each call. With names given, the other commands are dropped for good, so
   * ask for all the names you need in one call.
   */
  commands(...names: CommandName[]): AnyCommand[] {
    const taken: AnyCommand[] = [];
    for (let next = this.calc.cmd.pop(); next; next = this.calc.cmd.pop()) taken.push(next);
    return names.length > 0 ? taken.filter(({ name }) => names.includes(name)) : taken;
  }

  /** Ids by slot. */
  get enemies(): (string | undefined)[] {
    // An empty slot reads as undefined, so the array keeps the positions.
    return this.calc.field.right.units.map((unit) => unit?.getId());
  }

  get heroes(): (string | undefined)[] {
    return this.calc.field.left.units.map((unit) => unit?.getId());
  }

  /**
   * Whoever stands in the slot now. Units change places during a fight, so a case that wants the
   * same unit later must keep the reference.
   */
  enemy(slot: number): Unit {
    return this.calc.field.right.getUnit(slot)!;
  }

  /**
   * Damage as a share of the unit's maximum health, without an attacker: 0.5 for a maximum of 200
   * is a hit of 100. A share above 1 is more than a full bar.
   */
  hurt(unit: Unit, share: number): void {
    const damage = unit.getMaxHealth() * share;
    unit.onDamageReceived(this.calc, abilityHit(undefined, "Fire", damage));
  }

  kill(slot: number): void {
    // A hundred times the maximum health, so that a unit which weakens hits still falls.
    this.hurt(this.enemy(slot), 100);
  }

  /** Lets what is due happen without time passing on the line. */
  step(count = 1, dt = 0): AnyCommand[] {
    for (let index = 0; index < count; index++) this.calc.update(dt);
    // Returns the commands of all the steps together, along with those that earlier hits left in
    // the queue.
    return this.commands();
  }

  afflict(unit: Unit, effectId: "eff_stun" | "eff_silence"): void {
    const hero = this.calc.field.left.getUnits()![0]!;
    // Both values are 3; the cases below wait 3.5 s for a stun to be over.
    const context = new Map([
      ["n1", 3],
      ["n2", 3],
    ]);
    new EnqueueEffectAction(hero, EffectsCreation.getEffect(effectId), [unit], context).execute(
      this.calc,
    );
    // The action only queues the effect, so steps without time let it take hold. Their commands
    // are taken and dropped here.
    this.step(3);
  }
}

describe("the three heads", () => {
  const [blue, red, green] = ["poloz_oskelt_head1", "poloz_oskelt_head2", "poloz_oskelt_head3"];
  // The first id starts in slot 2; the other two heads wait outside and follow in the order of the
  // list.
  const start = () => new ScriptedFight({ enemies: [red, blue, green] });

  test("take turns when stunned, silenced or killed, and the last one stays", () => {
    const fight = start();
    const seen = [fight.enemies[2]];
    // Each effect sends off the head that stands there at that moment, which is why the unit is
    // looked up anew in each round.
    for (const effect of ["eff_stun", "eff_silence", "eff_stun"] as const) {
      fight.afflict(fight.enemy(2), effect);
      seen.push(fight.enemies[2]);
    }
    expect(seen).toEqual([red, blue, green, red]);
    // Red falls and blue steps in, then blue falls and green is the last. With no other head left
    // to change with, a stun no longer moves it.
    fight.kill(2);
    fight.kill(2);
    expect(fight.enemies[2]).toBe(green);
    fight.afflict(fight.enemy(2), "eff_stun");
    expect(fight.enemies[2]).toBe(green);
    fight.kill(2);
    expect(fight.step().at(-1)?.name).toBe("victory"); // minions do not matter
    // The fight is won although minions still stand on the right side.
    expect(fight.calc.field.right.isEmpty()).toBe(false);
  });

  test("come back awake after a stun that ended while they were away", () => {
    const fight = start();
    // Kept because slot 2 holds another head after the stun.
    const head = fight.enemy(2);
    fight.afflict(head, "eff_stun");
    // A unit without a party is off the field; it is still stunned there.
    expect(head).toMatchObject({ party: undefined, isAttackingActive: false });
    // Runs on past the 3 s of the stun, so that it ends while the head is away.
    while (fight.calc.scale.get_position() < 3.5) fight.step(1, 0.1);
    expect(head).toMatchObject({ isAttackingActive: true, isAbilitiesActive: true });
  });

  test("bring minions into free slots while the blue one lives", () => {
    const fight = start();
    expect(fight.enemies[1]).toBeUndefined();
    // 30 steps of 0.1 s are 3 s. Red stands in slot 2 all this while blue waits outside, and a
    // minion comes nevertheless.
    fight.step(30, 0.1);
    expect(fight.enemies[1]).toBe("poloz_scorp_light_meleeTnt");
  });
});

test("the blue head alone brings two minions, and reserves follow the fallen, last one first", () => {
  const head = "poloz_oskelt_head1";
  const [first, second] = ["daemon_small_spear", "daemon_small_mage"];
  const fight = new ScriptedFight({ enemies: [head, first, second] });
  const minion = "poloz_scorp_light_meleeTnt";
  // Both minions are there from the start, so the two others of the list have to wait in reserve.
  expect(fight.enemies).toEqual([minion, minion, head]);
  fight.kill(0);
  // The place of a fallen minion goes to the last of the list, not to a new minion.
  expect(fight.enemies).toEqual([second, minion, head]);
  fight.kill(2);
  expect(fight.enemies).toEqual([second, minion, first]);
});

describe("the foremother", () => {
  const uid = "arc05_step009_point001_fight01";
  // Hero ids are the catalogue's keys with "_base" added. An id the balance does not know gives
  // undefined and drops out of the filter.
  const Melee = Object.keys(HEROES)
    .map((name) => `${name}_base`)
    .filter((id) => {
      const character = arenaBalance.heroes.getHero(id)?.getDefaultCharacter();
      return character?.getAttackType() === AttackType.Melee;
    });
  // Fills her rage and makes the one step in which she reacts; the commands of that step are
  // returned.
  const awake = (fight: ScriptedFight) => {
    fight.calc.field.right.addRage(100);
    return fight.step();
  };

  test("grows her tentacles again and joins the fight when her rage is full", () => {
    const fight = new ScriptedFight({ fight: uid });
    expect(fight.enemies).toEqual(["cx_tentacle_r", "cx_tentacle_l", undefined]);
    const tentacle = fight.enemy(0);
    fight.kill(0);
    expect(fight.enemies[0]).toBe("cx_tentacle_r");
    // The id is the same as before, so only the identity of the unit shows that a new tentacle has
    // grown.
    expect(fight.enemy(0)).not.toBe(tentacle);
    expect(awake(fight).map(({ name }) => name)).toContain("activate_2nd_phase");
    expect(fight.enemies[2]).toBe("cx_foremothersEyes");
  });

  test("wakes for a melee hero left alone in the first slot", () => {
    const fight = new ScriptedFight({ fight: uid, heroes: [Melee[0]!] });
    // No rage is added here: the lone melee hero is enough to bring her in within one step.
    fight.step();
    expect(fight.enemies[2]).toBe("cx_foremothersEyes");
  });

  test("offers melee heroes nothing but her body", () => {
    const fight = new ScriptedFight({ fight: uid, heroes: [Melee[0]!, Ranged[0]!] });
    // The units come in the order of the wished heroes, so the first is the melee one.
    const [melee, ranged] = fight.calc.field.left.getUnits()!;
    const targetOf = (unit: Unit) =>
      unit.selectAttackTarget(fight.calc, fight.calc.field.right.units);
    // Only the tentacles stand there so far, and a melee hero finds no target among them.
    expect(targetOf(melee!)).toBeUndefined();
    expect(targetOf(ranged!)).toBeDefined();
    awake(fight);
    expect(targetOf(melee!)?.getId()).toBe("cx_foremothersEyes");
  });

  test("keeps melee heroes from casting, also after a stun", () => {
    const fight = new ScriptedFight({ fight: uid, heroes: [Melee[0]!, Ranged[0]!] });
    const heroes = fight.calc.field.left.getUnits()!;
    const casting = () => heroes.map((hero) => hero.canCast(fight.calc));
    // Both heroes are stunned, so at first neither can cast, whatever the way he attacks.
    for (const hero of heroes) fight.afflict(hero, "eff_stun");
    expect(casting()).toEqual([false, false]);
    // 35 steps of 0.1 s are 3.5 s and outlast the stun of 3.
    const commands = fight.step(35, 0.1);
    expect(casting()).toEqual([false, true]);
    // The end of the stun must enable the ranged hero alone. A second command would announce an
    // ability that the melee hero still cannot cast.
    expect(commands.filter(({ name }) => name === "on_ability_enabled")).toHaveLength(1);
  });

  test("strikes all heroes with her fog every three seconds", () => {
    const fight = new ScriptedFight({ fight: uid });
    awake(fight);
    const heroes = fight.calc.field.left.getUnits()!;
    const before = heroes.map(({ health }) => health);
    // Found by the text it gives for itself and ticked by hand, so that nothing else in the fight
    // takes health meanwhile.
    const fog = [...fight.calc.behaviors].find((other) => `${other}` === "[foremother_damage_fog]");
    // 1 + 1.9 = 2.9 s, just short of three seconds, so nobody may have lost anything yet.
    for (const dt of [1, 1.9]) fog!.onTick(fight.calc, dt);
    expect(heroes.map(({ health }) => health)).toEqual(before);
    // Brings the sum to 9.9 s. The case asks only that each hero lost the same amount and more
    // than nothing, not how often the fog struck.
    fog!.onTick(fight.calc, 7);
    const losses = heroes.map(({ health }, index) => before[index]! - health);
    expect(new Set(losses).size).toBe(1);
    expect(losses[0]).toBeGreaterThan(0);
  });

  test("loses to heroes who then walk off with the health they have", () => {
    const fight = new ScriptedFight({ fight: uid });
    awake(fight);
    // Read before the kill, because the slots of the heroes are empty afterwards.
    const health = fight.calc.field.left.units.map((hero) => hero!.health);
    fight.kill(2);
    expect(fight.heroes).toEqual([undefined, undefined, undefined]);
    // The names match the arguments of the victory command, one for each slot.
    const [health_0, health_1, health_2] = health;
    expect(fight.step().at(-1)).toMatchObject({
      name: "victory",
      args: { health_0, health_1, health_2 },
    });
  });

  test("meets heroes grown beyond themselves in the last fight", () => {
    const fight = new ScriptedFight({ fight: "arc05_step011_point001_fight03" });
    const hero = fight.calc.field.left.getUnit(0)!;
    // Read before she wakes, as the growth comes with that: an attack of 100 has to become 1100.
    const attack = hero.getStat("attack");
    awake(fight);
    expect(hero.getStat("attack")).toBeCloseTo(attack * 11);
    expect(hero.getStat("income_damage_mod")).toBeCloseTo(0.2);
  });
});

describe("the general", () => {
  test("leaves before he falls, once, and a reserve takes his place", () => {
    // Three enemies take the slots and the fourth waits in reserve, for the general's place.
    const fight = new ScriptedFight({
      fight: "arc06_step010_point001_fight03",
      enemies: [
        "daemon_small_spear",
        "daemon_small_mage",
        "plagSolider_general",
        "daemon_medium_spear",
      ],
    });
    // Kept because the later blows must strike him and not the reserve who then stands in slot 2.
    const general = fight.enemy(2);
    fight.hurt(general, 0.5);
    expect(fight.enemies[2]).toBe("plagSolider_general");
    fight.hurt(general, 3);
    // Strikes a general who has already left; he must not be removed twice, nor may another enemy
    // be called for him.
    fight.hurt(general, 3);
    expect(fight.commands("remove_unit")).toHaveLength(1);
    expect(fight.enemies[2]).toBe("daemon_medium_spear");
    expect(fight.calc.field.right.getNumberOfUnits()).toBe(3);
  });

  test("infected has soldiers without end; only his death wins", () => {
    const enemies = ["plagSolider_generalInfected", "daemon_small_spear"];
    const fight = new ScriptedFight({ fight: "arc06_step011_point001_fight02", enemies });
    // He starts alone even though the wishes name a second enemy; the soldiers come with the first
    // step.
    expect(fight.enemies).toEqual([undefined, undefined, "plagSolider_generalInfected"]);
    // Two rounds, since the first alone would not show that new soldiers follow the fallen.
    for (const _wave of [1, 2]) {
      fight.step();
      expect(fight.calc.field.right.getNumberOfUnits()).toBe(3);
      fight.kill(0);
      fight.kill(1);
    }
    fight.kill(2);
    expect(fight.step().at(-1)?.name).toBe("victory");
  });
});

describe("the mech", () => {
  const soldiers = ["daemon_small_spear", "daemon_small_mage", "daemon_medium_spear"];
  // The number of fights finished before in the mission and the health saved from them, as JSON
  // text or null.
  const start = (finished = 0, state: string | null = null) => {
    const mission = new MissionState();
    mission.finishedFightsUids = Array.from({ length: finished }, () => "earlier");
    mission.state = state;
    return new ScriptedFight({ enemies: ["df_grausel", ...soldiers] }, mission);
  };
  // Shares of full health by slot: machine gun, plasma gun, body. All three slots must be filled.
  const healths = (fight: ScriptedFight) =>
    fight.calc.field.right.units.map((unit) => unit!.getNormalizedHealth());

  // A saved share above zero is taken over for its part. Zero, a negative number, text, broken
  // JSON and null all begin with full health.
  test.each([
    { state: null, health: [1, 1, 1] },
    { state: '{"df_grausel":0.5,"df_grausel_plasmaGun":0}', health: [1, 1, 0.5] },
    { state: '{"df_grausel":0,"df_grausel_machineGun":0.25}', health: [0.25, 1, 1] },
    { state: '{"df_grausel":"x","df_grausel_machineGun":-1}', health: [1, 1, 1] },
    { state: "damaged", health: [1, 1, 1] },
    { state: "null", health: [1, 1, 1] },
  ])("saved as $state begins with $health", ({ state, health }) => {
    expect(healths(start(1, state))).toEqual(health);
  });

  // Each row lies on both sides of a limit: the same small blow leaves him standing at 0.71 and
  // drives him off at 0.7. After one finished fight the limit is near 0.4.
  test.each([
    { finished: 0, staysAt: 0.71, leavesAt: 0.7 },
    { finished: 1, staysAt: 0.41, leavesAt: 0.4 },
  ])("after $finished fights escapes the next blow at $leavesAt", (row) => {
    const fight = start(row.finished);
    const body = fight.enemy(2);
    body.setHealth(row.staysAt);
    fight.hurt(body, 0.01);
    expect(body.isInParty()).toBe(true);
    body.setHealth(row.leavesAt);
    fight.hurt(body, 0.01);
    // Strikes the body that has just left; the single remove_unit below shows that this does not
    // count again.
    fight.hurt(body, 0.01);
    // The arms leave together with the body, and the soldiers fill the slots from the last of the
    // list to the first.
    expect(fight.enemies).toEqual(soldiers.toReversed());
    expect(fight.commands("remove_unit")).toHaveLength(1);
  });

  test("leaves the slots alone in which a soldier stands already", () => {
    const fight = start();
    fight.kill(0); // an arm: the last soldier takes its place
    const soldier = fight.enemy(0);
    fight.enemy(2).setHealth(0.5);
    fight.hurt(fight.enemy(2), 0.01);
    // Compares the unit itself, as another soldier with the same id would go unnoticed.
    expect(fight.enemy(0)).toBe(soldier);
    expect(fight.enemies).toEqual(soldiers.toReversed());
  });

  test("fights himself once both arms are gone and he is hit, and to the end in the third fight", () => {
    // Two finished fights make this the third, in which he no longer escapes.
    const fight = start(2);
    const body = fight.enemy(2);
    for (const arm of [0, 1]) fight.kill(arm);
    // Losing the arms is not enough to make him attack; that takes the hit that follows.
    expect(body.isAttackingActive).toBe(false);
    // Takes him far below the limits of the first two fights, yet he stays and can be killed.
    fight.hurt(body, 0.9);
    expect(body.isAttackingActive).toBe(true);
    fight.kill(2);
    expect(body.isDead()).toBe(true);
  });

  test("speaks of his arms by names of their own", () => {
    const fight = start();
    fight.hurt(fight.enemy(0), 0.1);
    fight.kill(1);
    // The commands are read once for both hits, since a second call would find the queue empty.
    const names = fight.commands().map(({ name }) => name);
    expect(names).toEqual(
      expect.arrayContaining(["on_machine_gun_damage_received", "on_plasma_gun_death"]),
    );
    // One arm has died, but the general name belongs to a whole unit and must not appear.
    expect(names).not.toContain("on_death");
  });
});

describe("the boss behind a shield", () => {
  // The boss stands in slot 2. His full health is what the cases compare with, since hits must not
  // lower it.
  const shieldOf = (fight: ScriptedFight) => {
    const boss = fight.enemy(2);
    return { boss, full: boss.getMaxHealth() };
  };

  test.each([1, 2, 3])("changes sides before a team of %i", (size) => {
    const heroes = Ranged.slice(0, size);
    const fight = new ScriptedFight({ fight: "arc04_step010_point003_fight01", heroes });
    // Empty slots are dropped, so only who fights and in which order is checked, not the slots.
    expect(fight.heroes.filter((id) => id)).toEqual(heroes);
    expect(fight.enemies[2]).toBe("alien_quorVesh");
  });

  test("falls to destroyed energy cells alone, which follow every second turret", () => {
    const fight = new ScriptedFight({ fight: "arc04_step010_point003_fight01" });
    const { boss, full } = shieldOf(fight);
    // Five times his health, and he loses nothing.
    fight.hurt(boss, 5);
    expect(boss.health).toBe(full);
    const kinds: (string | undefined)[] = [];
    // The limit of 20 waves keeps the loop from running on if he never falls. With a cell in each
    // third wave, the third cell comes in the ninth.
    for (let wave = 0; !fight.calc.finished && wave < 20; wave++) {
      fight.step();
      // Cuts what the names share: "alien_robotTurret" becomes "Turret".
      kinds.push(fight.enemies[0]?.replace("alien_robot", ""));
      fight.kill(0);
    }
    expect(kinds.slice(0, 7)).toEqual([
      ...["Turret", "Turret", "EnergyCell"],
      ...["Turret", "Turret", "EnergyCell"],
      "Turret",
    ]);
    expect(kinds.filter((kind) => kind === "EnergyCell")).toHaveLength(3);
    expect(fight.calc.finished).toBe(true);
  });

  test("loses an energy cell that nobody destroys, without harm", () => {
    const fight = new ScriptedFight({ fight: "arc04_step010_point003_fight01" });
    // Two turrets have to fall before a cell appears.
    for (const _turret of [1, 2]) {
      fight.step();
      fight.kill(0);
    }
    fight.step();
    expect(fight.enemies[0]).toBe("alien_robotEnergyCell");
    // Otherwise the heroes could destroy the cell during the long step that follows.
    for (const hero of fight.calc.field.left.getUnits()!) hero.setAttackingActive(false);
    // One step of 20.1 s, longer than the cell stays. Its removal is looked for in the two short
    // steps after it.
    fight.step(1, 20.1);
    expect(fight.step(2, 0.1).map(({ name }) => name)).toContain("remove_unit");
    expect(fight.enemies[0]).toBe("alien_robotTurret");
  });

  test("is beaten in the second fight by hits as strong as he is", () => {
    const fight = new ScriptedFight({ fight: "arc04_step010_point003_fight02" });
    const { boss, full } = shieldOf(fight);
    // The hits add up although his health stays full: 0.9 is not enough, and 0.9 + 0.5 = 1.4 is
    // more than his whole health.
    fight.hurt(boss, 0.9);
    fight.step();
    expect(fight.calc.finished).toBe(false);
    fight.hurt(boss, 0.5);
    expect(boss.health).toBe(full);
    expect(fight.step().at(-1)?.name).toBe("victory");
  });
});

// Slots that read undefined are empty: the default team is wished for, but only the guests stand
// on the field.
test.each([
  { fight: "arc04_step003_point004_fight01", heroes: [undefined, undefined, "rilk_base"] },
  { fight: "arc04_step003_point004_fight02", heroes: [undefined, "solvane_base", "rilk_base"] },
  { fight: "arc04_step200_point009_fight03", heroes: [undefined, undefined, "pibbo_base"] },
])("guests alone fight in $fight", ({ fight: uid, heroes }) => {
  const fight = new ScriptedFight({ fight: uid, enemies: ["daemon_small_spear"] });
  expect(fight.heroes).toEqual(heroes);
});

test("who sits out while guests fight is unharmed, unless a guest falls in his place", () => {
  const fight = new ScriptedFight({
    fight: "arc04_step003_point004_fight02",
    enemies: ["daemon_small_spear"],
  });
  // The hero is not on the field, so his full health comes from the balance. The level must be the
  // one ScriptedFight uses by default.
  const own = arenaBalance.heroes.getHero(Ranged[0]!)?.getDefaultCharacter()?.getLevel(24);
  const health_0 = own!.getStatValue("health");
  // Read while the guest still stands in the slot.
  const health_2 = fight.calc.field.left.getUnit(2)!.health;
  // The guest in slot 1 falls, so health_1 has to be 0. Slot 0 had no guest and reports the full
  // health of the hero who sat out.
  fight.hurt(fight.calc.field.left.getUnit(1)!, 100);
  fight.kill(0);
  expect(fight.step().at(-1)).toMatchObject({
    name: "victory",
    args: { health_0, health_1: 0, health_2 },
  });
});

test("the small guest is four times as fast and six times as strong", () => {
  const fight = new ScriptedFight({ fight: "arc04_step200_point009_fight03" });
  const guest = fight.calc.field.left.getUnit(2)!;
  // Read before the first step, as the strength comes only with the steps: an attack of 50 has to
  // become 300.
  const attack = guest.getStat("attack");
  fight.step(3);
  expect(guest.getStat("attack_speed_speedup")).toBeCloseTo(4);
  expect(guest.getStat("attack")).toBeCloseTo(attack * 6);
});
