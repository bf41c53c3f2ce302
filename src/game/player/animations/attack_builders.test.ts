/*
 * Plays whole attacks and transfers on a test pitch with one hero and one mob, and checks who is
 * busy, where the units stand and how often damage was dealt. Each test queues an action with the
 * player, lets time pass in small frames and reports shots by hand where the animation would. The
 * checks are placed shortly before and after the moment at which something should change. Pitch,
 * units and damage count are made anew for each test.
 */
import { beforeEach, expect, test } from "vitest";
import { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { game } from "../../globals";
import type { AttackTemplate } from "../fight_tables";
import type { UnitObject } from "../objects/unit_object";
import { describeMob, HERO, MOB, startTestPitch, type TestPitch } from "../testing/test_pitch";
import { ATTACK_BUILDERS, TRANSFER_BUILDERS } from "./attack_builders";

let stage: TestPitch;
let attacker: UnitObject;
let target: UnitObject;
let damages: number;

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB]);
  attacker = stage.pitch.putUnit(0, 1, HERO);
  target = stage.pitch.putUnit(1, 0, MOB);
  // Attack visuals and projectiles start out empty, so that each test supplies only the record it
  // is about.
  attacker.visuals.attack = {};
  attacker.projectiles = undefined;
  damages = 0;
});

/** Frames of 0.02 s. */
const pass = (seconds: number) => {
  // Rounding keeps a floating-point quotient just above a whole number from adding a frame.
  for (let i = 0; i < Math.round(seconds / 0.02); i++) stage.platform.step(0.02);
};
const begin = (template: AttackTemplate, whom = target) => {
  const builder = ATTACK_BUILDERS[template];
  stage.pitch.player.queueAction(builder.build(attacker, whom, () => damages++, "on_attack"));
};
/**
 * Stands in for the event by which an animation reports a shot; an `intValue` of 1 marks the last
 * one of a volley.
 */
const fire = (last = true) =>
  attacker.__onAnimationEvent({
    name: "ch_event_animate_weapon",
    stringValue: "main",
    intValue: last ? 1 : 0,
  });
const busy = () => [attacker.isBusy(), target.isBusy()];

const SHOT = {
  type: "sprite",
  resource_id: "fight:icons/stun",
  function: Dictionary.fromMap({ x: "t", y: "t" }),
  source_bone_id: "ch_attach_body",
  target_bone_id: "ch_attach_body",
  speed: 1000,
};
const FLAME = {
  resource_id: toValueArray(["fight:icons/stun"]),
  scale: 1,
  delta: 0.5,
  iterations: 1,
  anchor_x: 0,
  anchor_y: 0.5,
  snap_to_bone: true,
};

test("a blow lands in front of its target; then the attacker goes home", () => {
  // The attacker is expected to stop this far to the left of its target: x - 90.
  attacker.visuals.width = 90;
  begin("melee");
  pass(0.22);
  const { x, y } = target.getPosition();
  expect(attacker.getPosition()).toEqual({ x: expect.closeTo(x - 90), y: expect.closeTo(y) });
  expect(attacker.__layer).toBe(target.defaultLayer + 0.01);
  expect([damages, ...busy()]).toEqual([0, true, true]);
  pass(0.1);
  // The target is free from the blow on, while the attacker stays busy until it is home.
  expect([damages, ...busy()]).toEqual([1, true, false]);
  pass(1);
  expect(attacker.getPosition()).toEqual(attacker.__defaultPosition);
  expect([damages, attacker.__layer, ...busy()]).toEqual([1, attacker.defaultLayer, false, false]);
});

test("who strikes himself stays where he is", () => {
  begin("melee", attacker);
  pass(0.1);
  expect(attacker.getPosition()).toEqual(attacker.__defaultPosition);
  // Nobody travels, so the release follows one step after the start; the blow itself may land
  // later.
  expect(busy()).toEqual([false, false]);
  pass(1);
  expect(damages).toBe(1);
});

test("the damage of a volley comes with its last shot", () => {
  attacker.projectiles = Dictionary.fromMap(SHOT);
  begin("ranged");
  pass(0.06);
  // This shot is not the last one, so its arrival must deal no damage.
  fire(false);
  pass(0.06);
  fire();
  const distance = target.getPosition().x - attacker.getPosition().x;
  // Two frames of 0.02 s short of the flight time at 1000 px per second, so the last shot is still
  // in the air.
  pass(distance / 1000 - 0.04);
  expect([damages, ...busy()]).toEqual([0, true, true]);
  pass(0.2);
  expect([damages, ...busy()]).toEqual([1, false, false]);
  // A further second shows that the damage does not come twice.
  pass(1);
  expect(damages).toBe(1);
});

test.each([
  { what: "an animation that reports no shot", fires: false },
  { what: "a shot without a picture", fires: true },
])("$what does not hold up the fight", ({ fires }) => {
  // The resource of this shot does not exist, so there is no picture to fly; the damage has to
  // come all the same.
  const nowhere = { ...SHOT, type: "skeleton", resource_id: "fight:none" };
  attacker.projectiles = Dictionary.fromMap(nowhere);
  begin("ranged");
  pass(0.1);
  if (fires) fire();
  pass(3);
  expect([damages, ...busy()]).toEqual([1, false, false]);
});

test("a flame burns until its pictures end, and hurts soon after its start", () => {
  attacker.visuals.attack = { ranged: Dictionary.fromMap(FLAME) };
  begin("ranged_flamethrower");
  pass(0.1);
  fire();
  // 0.16 s is below the damage delay of 0.2 s; the next 0.1 s goes past it, while the flame's
  // single picture of 0.5 s still burns.
  pass(0.16);
  expect(damages).toBe(0);
  pass(0.1);
  expect([damages, ...busy()]).toEqual([1, true, true]);
  pass(0.5);
  expect(busy()).toEqual([false, false]);
  // Only the two units are left; the flame has removed itself.
  expect(stage.pitch.getGameObjectsRootNode().getChildren()).toHaveLength(2);
});

test("a boss's head threatens its target for a second before it strikes", () => {
  begin("oskelt_melee");
  // Slide and threat alone take 0.24 s + 1 s, so the strike has not begun yet.
  pass(1.2);
  expect(damages).toBe(0);
  expect(attacker.getPosition().x).toBeCloseTo(target.getPosition().x - 140);
  pass(0.6);
  expect([damages, ...busy()]).toEqual([1, false, false]);
  expect(attacker.getPosition()).toEqual(attacker.__defaultPosition);
});

test("a boss's head comes out of the ground with a unit, and leaves it there", () => {
  game.MobDatabase.add(describeMob("poloz_oskelt_head1"));
  const root = stage.pitch.getGameObjectsRootNode();
  const shown = root.getChildren().length;
  const from = { x: -500, y: 100 };
  const to = { x: 900, y: 300 };
  target.setPosition(from);
  const transfer = TRANSFER_BUILDERS.transfer_oskelt.build(target, 0, from, to, 3, () => damages++);
  target.setBusy(true, transfer);
  stage.pitch.player.queueAction(transfer);
  pass(0.4);
  // The head has joined the pitch as one more child, but the unit has not been moved yet.
  expect([target.getPosition(), root.getChildren().length]).toEqual([from, shown + 1]);
  pass(0.5);
  // The unit is in place but stays busy until the head is gone, which the last check covers.
  expect([target.getPosition(), target.isBusy()]).toEqual([to, true]);
  pass(1);
  expect([root.getChildren().length, damages, target.isBusy()]).toEqual([shown, 1, false]);
});

test("who is busy is waited for", () => {
  target.setBusy(true);
  begin("ranged");
  pass(1);
  // The attacker is not marked busy while it waits, since that happens only in the step after the
  // wait.
  expect([damages, attacker.isBusy()]).toEqual([0, false]);
  target.setBusy(false);
  pass(1);
  expect(damages).toBe(1);
});
