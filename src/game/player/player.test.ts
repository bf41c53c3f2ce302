/*
 * Drives a player frame by frame over a test pitch and checks what reaches the pitch, the units
 * and the error list. Each test starts with one hero on the left and two mobs on the right.
 * Commands are mostly pushed into the queue, and rage updates between them serve as markers: a
 * value that shows up proves that the queue got that far. Actions are updated before commands
 * within a frame, and several expectations depend on that order.
 */
import { beforeEach, expect, test } from "vitest";
import { Dictionary } from "#game_core/fight/dictionary";
import { Target as TargetType } from "#game_core/model/enums";
import { exec } from "./actions/exec";
import { sequence } from "./actions/sequence";
import { wait } from "./actions/wait";
import type { Player } from "./player";
import { HERO, MOB, startTestPitch, type TestPitch } from "./testing/test_pitch";

let stage: TestPitch;
let player: Player;

beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.isPlaying = false;
  player = stage.pitch.start([HERO], [MOB, MOB]);
});

const play = () => player.process(stage.pitch.queue);

/** Rage tells which commands have been played. */
const pushRage = (...values: number[]) => {
  for (const value of values) {
    stage.pitch.queue.push("player", "update_rage", { party_id: 0, value, max: 100 });
  }
};
/**
 * The second argument of updateRage is the pushed value. The list covers the whole test, so later
 * checks repeat the earlier values.
 */
const played = () => stage.pitch.callsOf("updateRage").map(([, value]) => value);

test("the fight moves on only in a frame without commands", () => {
  expect(play()).toBe(false);
  pushRage(1);
  // No object has this id. That is merely logged, so the 2 behind it still plays in the same
  // frame.
  stage.pitch.queue.push("99", "tick");
  pushRage(2);
  expect(play()).toBe(true);
  expect(played()).toEqual([1, 2]);
  expect(play()).toBe(false);
});

test("a wait holds the queue until its event, and only once", () => {
  const { queue } = stage.pitch;
  pushRage(1);
  queue.wait("player", "time_delay");
  pushRage(2);
  queue.wait("player", "dialog_finished");
  pushRage(3);
  play();
  // Nothing is played in this frame, yet a pending wait also counts as true.
  expect(play()).toBe(true);
  expect(played()).toEqual([1]);
  // Fired by an action: the queue goes on in the same frame.
  player.queueAction(exec(() => player.timeDelayFinished.notify()));
  play();
  expect(played()).toEqual([1, 2]);
  // The first wait has dropped its connection, so this second notification must not release the
  // wait for the dialogue; 3 stays in the queue.
  player.timeDelayFinished.notify();
  play();
  expect(played()).toEqual([1, 2]);
});

// Both cases throw inside the player's own handling, unlike a command to an unknown object, which
// is only logged.
test.each([
  { what: "a command that its object does not know", name: "tick", says: "cannot process command" },
  { what: "a wait for nobody", name: "wait", says: "No object with id=7 found" },
] as const)("$what stops the fight for good", ({ name, says }) => {
  const { queue } = stage.pitch;
  if (name === "wait") queue.wait("7", "deal_damage");
  else queue.push("player", name);
  pushRage(1);
  // The second frame is true as well because the pause is never lifted, and the rage behind the
  // failure stays unplayed.
  expect([play(), play()]).toEqual([true, true]);
  expect(played()).toEqual([]);
  expect(stage.errors).toEqual([expect.stringContaining(says)]);
  expect(stage.pitch.callsOf("showErrorModal")).toHaveLength(1);
});

test("an action that fails is dropped, told once, and leaves nobody busy", () => {
  const unit = stage.pitch.putUnit(0, 0, HERO);
  player.queueAction(
    sequence([
      exec(() => unit.setBusy(true)),
      exec(() => {
        throw new Error("no such bone");
      }),
    ]),
  );
  play();
  // Only the first step has run so far; the one that throws comes in a later frame.
  expect(unit.isBusy()).toBe(true);
  play();
  // One frame more than needed: an action that was kept would report its error a second time.
  play();
  expect(unit.isBusy()).toBe(false);
  expect(stage.errors).toEqual([expect.stringContaining("no such bone")]);
  // A failed action does not pause the queue as a failed command does.
  pushRage(1);
  play();
  expect(played()).toEqual([1]);
});

test("an action that is cut off frees the units that it still holds, and no others", () => {
  const [mine, other] = [stage.pitch.putUnit(0, 0, HERO), stage.pitch.putUnit(1, 0, MOB)];
  // Neither setBusy call names a holder, so the player must work out by itself which action keeps
  // which unit busy.
  const cut = sequence([exec(() => mine.setBusy(true)), wait(() => true)]);
  player.queueAction(cut);
  player.queueAction(sequence([exec(() => other.setBusy(true)), wait(() => true)]));
  play();
  player.unqueueAction(cut);
  expect([mine.isBusy(), other.isBusy()]).toEqual([false, true]);
});

test("a dialogue that is missing ends after the wait for it has begun", () => {
  const { queue } = stage.pitch;
  queue.push("player", "show_dialog", { dialog_id: "nowhere" });
  queue.wait("player", "dialog_finished");
  pushRage(1);
  // Both commands run in this one frame. Had the dialogue ended at once, the wait would have
  // connected too late and held the queue for ever.
  play();
  expect(played()).toEqual([]);
  stage.platform.advanceMs(2);
  play();
  expect(played()).toEqual([1]);
  // The pause is taken and given back once each, even with no dialogue to show.
  expect(stage.pitch.callsOf("setPause")).toEqual([[true], [false]]);
});

// right1 is dead and so is left out. AllExceptCaster has no parties assigned and gives an empty
// list, while Self without a caster gives undefined.
test.each([
  { type: TargetType.EnemyHero, ids: ["right0", "right2"] },
  { type: TargetType.Hero, ids: ["left1", "right0", "right2"] },
  { type: TargetType.AllExceptCaster, ids: [] },
  { type: TargetType.Self, ids: undefined },
])("$type.name offers $ids", ({ type, ids }) => {
  // Filled backwards, and the left party last, to show that the result follows the slots and not
  // the order of arrival.
  for (const index of [2, 1, 0]) stage.pitch.putUnit(1, index, MOB);
  stage.pitch.putUnit(0, 1, HERO);
  player.getUnit("right1").__dead = true;
  const targets = player.getPossibleUnitsForTarget(type);
  expect(targets?.map((target) => target.getObjectId())).toEqual(ids);
});

test("a unit that joins the fight gets an entry and a slot of its own", () => {
  const state = Dictionary.fromMap({ level_id: 5, unit_id: MOB });
  // Called directly, not through the queue, so an error would reach the test instead of pausing
  // the player.
  player.processCommand("bind_unit", player, {
    party_id: 0,
    index: 2,
    object_id: "9",
    unit_id: MOB,
    inheritor: "UnitObject",
    state: Dictionary.fromMap({ is_mob: true, state }),
  });
  expect(player.getPartyUnitsAmount(0)).toBe(2);
  // Slot and team entry are counted apart: the newcomer stands in slot 2 but is the second entry,
  // index 1.
  expect(player.__parties[0]![2]!.character).toBe(player.getUnit("9"));
  expect(player.__teams[0]![1]!.unit).toBe(player.getUnit("9"));
});

test.each([
  { who: "a hero", unit_id: HERO, party_id: 0, from: -500, slots: [[expect.any(Array), 1]] },
  { who: "a mob", unit_id: MOB, party_id: 1, from: 1524, slots: [] },
])("$who jumps in from beyond the edge and is busy until it has landed", (row) => {
  const { platform, pitch } = stage;
  const { unit_id, party_id, from, slots } = row;
  const place = { party_id, index: 1, object_id: "9" };
  pitch.queue.push("player", "bind_unit", { ...place, unit_id, inheritor: "UnitObject" });
  // The empty transfer_anim leaves the template to the unit's visuals or the default.
  const entry = { ...place, delay: 0.1, transfer_anim: "" as const, attach_fibbet: 0 };
  pitch.queue.push("player", "set_unit", entry);
  pitch.queue.wait("9", "setup_finished");
  pushRage(1);
  play();
  const unit = player.getUnit("9");
  // The jump is queued but has not run yet: the unit is still at its starting point and already
  // busy.
  expect([unit.getPosition().x, unit.isBusy()]).toEqual([from, true]);
  expect(pitch.callsOf("setAbilityToSlot")).toEqual(slots);
  // Ten steps of 0.05 make 0.5, well over the delay of 0.1.
  for (let frame = 0; frame < 10; frame++) {
    platform.step(0.05);
    play();
  }
  const { x, y } = unit.getFieldPosition(party_id, 1);
  expect([unit.getPosition(), unit.isBusy()]).toEqual([{ x: expect.closeTo(x), y }, false]);
  // The rage stood behind the wait for setup_finished, so it proves that landing released the
  // queue.
  expect(played()).toEqual([1]);
});
