/*
 * Plays a hero against a mob on a simulated stage and checks what the unit reports, shows and ends
 * up as. Commands go either straight to `processCommand`, which acts at once, or through the
 * pitch's queue, which needs frames to pass before anything happens. The stage, the unit and the
 * list `told` are shared variables that are built anew before each test; listeners on the unit's
 * events write into `told`, so its order is the order of events.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { CommandsQueue } from "#game_core/fight/commands_queue";
import { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { MobState } from "#game_core/model/units/mob_state";
import { exec } from "../actions/exec";
import { sequence } from "../actions/sequence";
import { wait } from "../actions/wait";
import { addToFightTables } from "../fight_tables";
import { HERO, MOB, startTestPitch, type TestPitch } from "../testing/test_pitch";
import type { UnitObject } from "./unit_object";

let stage: TestPitch;
let unit: UnitObject;
let told: string[];

/** Frames of 0.05 s. */
const pass = (seconds: number) => {
  // Rounded, because a quotient such as 0.3 / 0.05 is not exact in floating point. `pass(0.1)`
  // makes 2 steps and `pass(2)` makes 40.
  for (let i = 0; i < Math.round(seconds / 0.05); i++) stage.platform.step(0.05);
};
/**
 * Takes effect as the stage steps, so a `pass` has to follow before anything is expected.
 */
const send: CommandsQueue["push"] = (...command) => stage.pitch.queue.push(...command);

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB]);
  unit = stage.pitch.putUnit(0, 0, HERO);
  stage.pitch.putUnit(1, 0, MOB);
  // Nothing flies: the animation lands the damage.
  unit.projectiles = undefined;
  // The listeners below read the variable when they are called, so they write into this fresh
  // list.
  told = [];
  unit.dealDamage.connect(() => told.push("damage"));
  unit.spawnProjectile.connect(({ weapon, number, last }) =>
    told.push(`${weapon} ${number}${last ? " last" : ""}`),
  );
});

test("the animation lands the damage, then the unit is idle again", () => {
  unit.evokeAnimTrigger("on_attack");
  unit.waitIdleAndExec(() => told.push("idle"));
  pass(2);
  expect(told).toEqual(["damage", "idle"]);
});

// The ability plays at 1.4; 1.1 s after its start the unit must be back at its resting pace of
// 0.6, not stuck at the faster one.
test("after an ability the unit rests at its own pace", () => {
  unit.evokeAnimTrigger("on_ability");
  pass(0.1);
  const speed = () => unit.getUnitNode()!.getAnimationSpeed();
  expect(speed()).toBe(1.4);
  pass(1);
  expect(speed()).toBe(0.6);
});

// Numbers run on across the weapons of one event, and both shots carry that event's "last" flag.
// An event that names no weapon counts as a shot of "additional".
test.each([
  { text: "main;additional", last: 1, fires: ["main 1 last", "additional 2 last"] },
  { text: "", last: 0, fires: ["additional 1"] },
])("weapons named '$text' fire in turn", ({ text, last, fires }) => {
  unit.__onAnimationEvent({ name: "ch_event_animate_weapon", stringValue: text, intValue: last });
  expect(told).toEqual(fires);
});

test("shots of an ability land its damage, but not that of the attack after it", () => {
  const strike = { name: "ch_event_deal_damage", stringValue: "", intValue: 0 };
  // An empty attack, so that no animation of its own adds a strike to the two sent by hand.
  unit.__attackActionBuilder = { build: () => sequence() };
  unit.__abilityWithProjectilesIsUsed = true;
  unit.__onAnimationEvent(strike);
  expect(told).toEqual([]);
  // The first strike used the mark up. It is set again as if left over from an ability, and
  // `handleAttack` has to clear it, or the second strike would be swallowed too.
  unit.__abilityWithProjectilesIsUsed = true;
  unit.handleAttack(stage.pitch.player.getUnit("right0"), "on_attack");
  unit.__onAnimationEvent(strike);
  expect(told).toEqual(["damage"]);
});

function turnIntoMob(): void {
  const mob_state = Dictionary.fromMap({ level_id: 5, mob_id: MOB });
  const state = Dictionary.fromMap({ is_mob: true, mob_state });
  unit.processCommand("replace_unit", stage.pitch.player, { state });
}

// The wound down to 0.3 belongs to the former self; the new mob starts at 1.
test("who turns into another mob is unhurt", () => {
  unit.processCommand("on_heal", stage.pitch.player, { health_value: 0.3 });
  turnIntoMob();
  expect(unit.getHealthValue()).toBe(1);
});

// Three ways to cut an attack short. At 0.1 s it is still playing, so "idle" can be told only
// because of the change itself.
test.each([
  {
    change: "another controller",
    make: () => unit.setDefaultAnimationController(),
  },
  { change: "another model", make: turnIntoMob },
  { change: "its end", make: () => unit.remove() },
])("who waits for the unit to be idle is told at $change", ({ make }) => {
  unit.evokeAnimTrigger("on_attack");
  unit.waitIdleAndExec(() => told.push("idle"));
  pass(0.1);
  make();
  expect(told).toEqual(["idle"]);
});

// The change is refused only when both hold: a fly and a phone. Each of the other rows breaks one
// of the two conditions.
test.each([
  { mob: "alien_flyInfected_range2hRifle", isNative: true, changes: 0 },
  { mob: "alien_flyInfected_range2hRifle", isNative: false, changes: 1 },
  { mob: MOB, isNative: true, changes: 1 },
])(
  "$mob changes its controller $changes times, on a phone: $isNative",
  ({ mob, isNative, changes }) => {
    const other = stage.pitch.player.getUnit("right0");
    // Swaps the state under a finished unit, which is enough here because the handler reads the
    // mob's id from it at the time of the command.
    Object.assign(other, { __state: new MobState(mob, 5, 0) });
    stage.platform.isNative = isNative;
    // Counts the calls and keeps a real animation set from being loaded.
    const change = vi.spyOn(other, "changeAnimationController").mockImplementation(() => {});
    other.processCommand("change_anim_controller", stage.pitch.player, { anim_set_id: "cocoon" });
    expect(change).toHaveBeenCalledTimes(changes);
  },
);

// Without arguments the times come from the configuration; an instant death takes both from its
// command.
test.each([
  { args: {}, standsFor: 0.7, fadesFor: 0.3, state: "death" },
  {
    args: { instant_death: true, delay: 2, duration: 0.5 },
    standsFor: 2,
    fadesFor: 0.5,
    state: "death",
  },
])("a death with $args fades after $standsFor s", ({ args, standsFor, fadesFor, state }) => {
  send("left0", "on_death", args);
  pass(0.1);
  // A shot that comes late raises nobody.
  unit.triggerOnHit("plasma");
  pass(0.05);
  expect(unit.getCurrentAnimState()).toBe(state);
  // The death empties the caster's ability slot, and does so once.
  expect(stage.pitch.callsOf("setAbilityToSlot")).toEqual([[undefined, 0]]);
  // 0.15 s have gone by, so this stops halfway through the fade: in the second row 2 - 0.15 + 0.25
  // = 2.1 s more. Opacity should then be near 127; the wide bounds allow for frames, one of which
  // moves it by about 42 when the fade takes 0.3 s.
  pass(standsFor - 0.15 + fadesFor / 2);
  const { opacity } = unit.getUnitNode()!.getRenderObject();
  expect(opacity).toBeGreaterThan(50);
  expect(opacity).toBeLessThan(205);
  pass(fadesFor / 2 + 0.1);
  expect(unit.hasModel()).toBe(false);
  expect(stage.errors).toEqual([]);
});

test("a caster that dies at once lets go of its targets", () => {
  const target = stage.pitch.player.getUnit("right0");
  // Marks the target as busy and then holds on, so the target is freed only if the death takes the
  // action out of the queue.
  const build = () => sequence([exec(() => target.setBusy(true)), wait(() => true)]);
  addToFightTables({ abilities: { use: { build } } });
  send("left0", "use_ability", {
    ability_id: "any",
    targets: toValueArray([Dictionary.fromMap({ objectId: "right0", uid: MOB })]),
    visuals: Dictionary.fromMap({ self: Dictionary.fromMap({ template: "use" }) }),
  });
  pass(0.2);
  expect(target.isBusy()).toBe(true);
  send("left0", "on_death", { instant_death: true });
  pass(0.1);
  expect(target.isBusy()).toBe(false);
});

// The busy mark is still set here; being dead has to outweigh it.
test("the dead keep nobody waiting", () => {
  unit.setBusy(true);
  unit.__dead = true;
  expect(unit.isBusy()).toBe(false);
});

test("commands for a unit that has left change nothing, and whoever waits for them goes on", () => {
  unit.remove();
  const { queue } = stage.pitch;
  queue.push("left0", "on_damage_received", {
    weapon_type: "plasma",
    health_value: 0.5,
    dodged: false,
  });
  queue.push("left0", "particle_effect", { bone_id: "ch_attach_body", particles_id: "none" });
  queue.push("left0", "play_animation", { anim_id: "on_ability" });
  // The unit is gone, yet this wait must be answered. The rage update behind it proves that the
  // queue went on.
  queue.wait("left0", "animation_played");
  queue.push("player", "update_rage", { party_id: 0, value: 1, max: 100 });
  pass(0.2);
  expect(stage.errors).toEqual([]);
  expect(stage.pitch.callsOf("updateRage")).toHaveLength(1);
  expect(unit.getHealthValue()).toBe(1);
});

// Digits are grouped in threes and the sign is kept. The style "dodge" reaches the stage as
// "dodged", others under their own name.
test.each([
  { text: "+12345", is_number: true, style: "heal", shows: ["+12 345", "heal"] },
  { text: "-100", is_number: true, style: "dodge", shows: ["-100", "dodged"] },
] as const)("the popup '$text'", ({ shows, ...args }) => {
  send("left0", "show_popup_text", args);
  pass(0.05);
  expect(stage.pitch.callsOf("showDamage")).toEqual([shows]);
});

test("a dodged blow moves the unit, not its bar", () => {
  const hit = { weapon_type: "plasma", health_value: 0.5 };
  unit.processCommand("on_damage_received", stage.pitch.player, { ...hit, dodged: true });
  expect([unit.getCurrentAnimState(), unit.getHealthValue()]).toEqual(["hit", 1]);
  unit.processCommand("on_damage_received", stage.pitch.player, { ...hit, dodged: false });
  expect(unit.getHealthValue()).toBe(0.5);
});

// Slowed twice on purpose: if the second command took the slowed pace for the normal one, the
// speed would still be below 0.1 after the reset at the end.
test("whoever is slowed, however often, still ends an attack before it counts as a standstill", () => {
  send("left0", "set_animation_speed", { speed: 0.01 });
  send("left0", "set_animation_speed", { speed: 0.01 });
  pass(0.1);
  unit.evokeAnimTrigger("on_attack");
  unit.waitIdleAndExec(() => told.push("idle"));
  pass(4);
  expect(told).toEqual(["damage", "idle"]);
  send("left0", "set_animation_speed", { speed: 1 });
  pass(0.1);
  expect(unit.getUnitNode()!.getAnimationSpeed()).toBeGreaterThan(0.1);
});

test("who changes sides is busy until it has turned", () => {
  const move = { object_id: "left0", index_old: 0, index_new: 2, party_id: 1 };
  send("player", "change_unit_party", move);
  pass(0.3);
  // In the middle of the move the unit already belongs to party 1 but still faces its old way; 0.6
  // s later it has turned and is free.
  expect([unit.isBusy(), unit.partyId, unit.__direction]).toEqual([true, 1, 1]);
  pass(0.6);
  expect([unit.isBusy(), unit.__direction]).toEqual([false, -1]);
  expect(unit.getPosition()).toEqual(unit.getFieldPosition(1, 2));
});
