/*
 * Steps a scheduler by hand and compares what its callbacks have pushed into the shared `called`
 * list, so both order and number of calls are checked. Scheduler and list are made anew before
 * each test. The last test goes through a headless platform instead, because a node does its own
 * scheduling there.
 */
import { beforeEach, expect, test } from "vitest";
import { SceneNode } from "../nodes/scene_node";
import { startHeadlessPlatform } from "../platform";
import { FrameScheduler } from "./scheduler";

let scheduler: FrameScheduler;
let called: string[];

beforeEach(() => {
  scheduler = new FrameScheduler();
  called = [];
});

/**
 * The name is recorded before `onUpdate` runs, so a test can change the schedule in the middle of
 * a frame and still see this call.
 */
const target = (name: string, onUpdate?: () => void) => ({
  update(): void {
    called.push(name);
    onUpdate?.();
  },
});

function run(seconds: number, frame = 1 / 60): void {
  // Counts whole frames rather than adding up time: 59 / 60 of a second is exactly 59 steps,
  // whatever the rounding.
  for (let left = Math.round(seconds / frame); left > 0; left -= 1) scheduler.step(frame);
}

test("updates go by priority, then by the order of scheduling, whatever was paused meanwhile", () => {
  const [x, y, z, early] = ["x", "y", "z", "early"].map((name) => target(name)) as [
    ...ReturnType<typeof target>[],
  ];
  for (const each of [x!, y!, z!]) scheduler.scheduleUpdate(each);
  scheduler.scheduleUpdate(early!, -1);
  scheduler.pauseTarget(x!);
  scheduler.step(0.1);
  scheduler.resumeTarget(x!);
  // Already known with the same priority, x keeps its place before y instead of moving to the end.
  scheduler.scheduleUpdate(x!);
  scheduler.step(0.1);
  expect(called.join(" ")).toBe("early y z early x y z");
});

test("removed during a frame: not called any more; added: first called in the next one", () => {
  const y = target("y");
  const w = target("w");
  const x = target("x", () => {
    // The running step walks a copy of the list: y is still in it but marked as removed, while w
    // is missing from it and comes first in the next frame by its lower priority.
    scheduler.unscheduleUpdate(y);
    scheduler.scheduleUpdate(w, -1);
  });
  scheduler.scheduleUpdate(x);
  scheduler.scheduleUpdate(y);
  scheduler.step(0.1);
  expect(called).toEqual(["x"]);
  scheduler.step(0.1);
  expect(called).toEqual(["x", "w", "x"]);
});

test.each([
  { timer: "every second", interval: 1, options: {}, calls: [0, 1, 2, 10] },
  { timer: "every frame", interval: 0, options: {}, calls: [59, 61, 121, 601] },
  {
    timer: "after a delay, then twice more",
    interval: 1,
    options: { delay: 0.5, repeats: 2 },
    calls: [1, 1, 2, 3],
  },
  { timer: "once", interval: 1, options: { repeats: 0 }, calls: [0, 1, 1, 1] },
])("a timer $timer", ({ interval, options, calls }) => {
  const owner = {};
  const count = () => called.push("call");
  scheduler.schedule(owner, "k", count, 5, options);
  // The same owner and key replace the timer of 5 s, which must add no calls of its own.
  scheduler.schedule(owner, "k", count, interval, options);
  // Totals are read after 59, 61, 121 and 601 frames. The delayed timer fires at 0.5, 1.5 and 2.5
  // s, hence 1, 1, 2 and 3.
  const seen = [59, 2, 60, 480].map((frames) => {
    run(frames / 60);
    return called.length;
  });
  expect(seen).toEqual(calls);
});

test("a slow frame calls a timer once, and the beat is kept", () => {
  const times: number[] = [];
  let now = 0;
  scheduler.schedule({}, "k", () => times.push(now), 1);
  // At 1.4 s the call is 0.4 late, so the next wait is 0.6. The frame of 3.2 s ends 2.3 past due:
  // one call, two rounds dropped, and 0.7 left to wait, which the step to 6.1 s completes.
  for (const frame of [0.7, 0.7, 0.7, 3.2, 0.6, 0.2]) {
    now += frame;
    scheduler.step(frame);
  }
  expect(times.map((time) => time.toFixed(1))).toEqual(["1.4", "2.1", "5.3", "6.1"]);
});

test("the pause by minimum priority holds timers and later updates, and lifts nothing but itself", () => {
  const plain = target("plain");
  const late = target("late");
  const gone = target("gone");
  const asleep = target("asleep");
  scheduler.scheduleUpdate(plain);
  scheduler.schedule(plain, "k", () => called.push("timer"), 0);
  for (const each of [late, gone, asleep]) scheduler.scheduleUpdate(each, 1);
  scheduler.pauseTarget(asleep);

  const held = scheduler.pauseAllTargetsWithMinPriority(1);
  scheduler.step(0.1);
  expect(called).toEqual(["plain"]);

  called = [];
  scheduler.unscheduleAll(gone);
  // The list still names `gone`, which has no entries left and stays silent; `asleep` loses this
  // hold but keeps its own pause.
  scheduler.resumeTargets(held);
  scheduler.step(0.1);
  expect(called).toEqual(["plain", "late", "timer"]);
});

test("a timer on an object in no scene runs whenever it is not paused", () => {
  const bare = {};
  const count = () => called.push("call");
  // Paused time does not count towards the interval: after two seconds the full second is still to
  // wait.
  scheduler.schedule(bare, "k", count, 1, { paused: true });
  run(2);
  expect(called).toHaveLength(0);
  scheduler.resumeTarget(bare);
  run(1);
  scheduler.pauseTarget(bare);
  run(5);
  scheduler.resumeTarget(bare);
  run(1);
  expect(called).toHaveLength(2);
});

test("a node's one-shot ends with its clean-up", () => {
  const game = startHeadlessPlatform();
  const node = new SceneNode();
  node.onEnter();
  node.scheduleOnce(() => called.push("late"), 1);
  for (let frame = 0; frame < 30; frame += 1) game.step();
  node.cleanup();
  for (let frame = 0; frame < 60; frame += 1) game.step();
  expect(called).toEqual([]);
});
