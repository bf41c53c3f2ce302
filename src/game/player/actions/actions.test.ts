/*
 * Checks the playback actions frame by frame on a headless platform. Most cases step the clock by
 * 0.1 s, update the action and compare what was told along the way with the expected order. The
 * log of told texts and the platform are set up anew before each test. The later cases cover what
 * happens to children that join late, are removed or are cut off in flight.
 */
import { beforeEach, expect, test } from "vitest";
import { type HeadlessPlatform, startHeadlessPlatform } from "#platform/platform";
import type { IAction } from "./action";
import { delay } from "./delay_action";
import { exec } from "./exec";
import { move } from "./move_action";
import { parallel } from "./parallel";
import { projectile } from "./projectile_action";
import { sequence } from "./sequence";
import { wait } from "./wait";

let platform: HeadlessPlatform;
let told: string[];
const say = (text: string) => exec(() => told.push(text));

beforeEach(() => {
  platform = startHeadlessPlatform();
  // Errors are silenced because the flight cases throw from `remove` on purpose, which the
  // projectile catches and logs.
  platform.log.error = () => {};
  told = [];
});

/** Frames of 0.1 s until the action is done, that one included. */
function frames(action: IAction, most = 20): number {
  // A bar is told after each frame that leaves the action running, so the text shows which frame
  // each step fell into.
  for (let frame = 1; frame <= most; frame++) {
    platform.step(0.1);
    if (!action.update()) return frame;
    told.push("|");
  }
  // An action that does not end within `most` frames yields infinity, which fails any comparison
  // with an expected count.
  return Number.POSITIVE_INFINITY;
}

test.each([
  { what: "an empty sequence", make: () => sequence(), takes: 1, tells: "" },
  { what: "an empty parallel", make: () => parallel(), takes: 1, tells: "" },
  {
    what: "a sequence, one step a frame",
    // The wait ends in frame 1, "a" comes in frame 2, the zero delay still uses up frame 3 and "b"
    // comes in frame 4, which ends it without a bar: "|a||b".
    make: () => sequence([wait(() => false), say("a"), delay(0), say("b")]),
    takes: 4,
    tells: "|a||b",
  },
  {
    what: "a parallel, until the last child is done",
    make: () => parallel([say("a"), delay(0.2), say("b")]),
    takes: 2,
    tells: "ab|",
  },
  { what: "a delay, until the frames add up", make: () => delay(0.25), takes: 3, tells: "||" },
])("$what takes $takes frames", ({ make, takes, tells }) => {
  expect(frames(make())).toBe(takes);
  expect(told.join("")).toBe(tells);
});

test("what joins a parallel during its update takes part in it", () => {
  const all = parallel();
  // The parallel reads its list length again at each turn of its loop, so the child pushed here is
  // reached in the same update.
  all.add(exec(() => all.add(say("late"))));
  expect(frames(all)).toBe(1);
  expect(told).toEqual(["late"]);
});

test("a sequence that is removed from a parallel drops the steps it still had", () => {
  const cut = sequence([say("a"), say("b")]);
  const all = parallel([cut, delay(0.3)]);
  all.update();
  // Removing an action that is not in the list does nothing.
  all.remove(sequence());
  // This only marks the sequence as finished; its next update drops "b" and takes it off the list.
  all.remove(cut);
  frames(all);
  expect(told.filter((text) => text !== "|")).toEqual(["a"]);
});

test("shots in the air go with the attack that is cut off", () => {
  const shot = {
    __from: { x: 0, y: 0 },
    __to: { x: 9, y: 0 },
    __speed: 1,
    spawn: () => {},
    updatePosition: () => {},
    remove: () => told.push("remove"),
  };
  const attack = sequence([
    parallel([
      projectile(
        {},
        () => shot,
        () => told.push("hit"),
      ),
    ]),
  ]);
  attack.update();
  attack.finish();
  // This update abandons the sequence, which abandons the parallel and through it the shot. The
  // shot is removed, but its end function is not called, so "hit" is missing.
  attack.update();
  expect(told).toEqual(["remove"]);
});

test("a jump changes the layer half way and ends exactly on its mark", () => {
  const seen: { x: number; layer: number; height: number }[] = [];
  const unit = { x: 0, layer: 1, height: 0 };
  const jump = move(
    {
      setPosition: ({ x }) => Object.assign(unit, { x }),
      setJumpHeight: (height) => Object.assign(unit, { height }),
      setLayer: (layer) => Object.assign(unit, { layer }),
    },
    { x: 0, y: 0 },
    { x: 100, y: 0 },
    0.4,
    5,
    true,
  );
  // The update that returns false is not recorded, so 0.4 s in steps of 0.1 s gives three entries,
  // at 0.25, 0.5 and 0.75 of the time.
  do platform.step(0.1);
  while (jump.update() && seen.push({ ...unit }));
  expect(seen.map(({ layer }) => layer)).toEqual([1, 5, 5]);
  expect(seen[1]!.height).toBeCloseTo(1);
  expect(unit).toEqual({ x: 100, layer: 5, height: 0 });
});

// Over 100 px, 500 px per second takes 0.2 s, hence shares of 0.5 and 1. A flight of no length
// goes straight to 1. At 10 px per second it takes 10 s, so the cut flight gets 0.01, then one
// last position at 0.02.
test.each([
  { flight: "to its end", speed: 500, end: undefined, updates: [0.5, 1] },
  { flight: "without a way to go", speed: 500, to: 0, end: undefined, updates: [1] },
  { flight: "that is cut short", speed: 10, end: "early", updates: [0.01, 0.02] },
])("a flight $flight ends once", ({ speed, to = 100, end, updates }) => {
  const places: number[] = [];
  const shot = {
    __from: { x: 0, y: 0 },
    __to: { x: to, y: 0 },
    __speed: speed,
    spawn: () => told.push("spawn"),
    updatePosition: (share: number) => places.push(share),
    remove: () => {
      told.push("remove");
      // The flight must report its end although its removal fails.
      throw new Error("lost");
    },
  };
  const flight = projectile({}, () => shot);
  platform.step(0.1);
  let isFlying = flight.update();
  if (end) flight.finish();
  while (isFlying) {
    platform.step(0.1);
    isFlying = flight.update();
  }
  expect(places).toEqual(updates.map((share) => expect.closeTo(share)));
  expect(told).toEqual(["spawn", "remove"]);
});
