/*
 * Checks how the active-time line advances, whom it puts first and how events leave it. The
 * actions are empty and are not run, since move() only returns the event that is due.
 */
import { expect, test } from "vitest";
import { ATBEvent } from "./atb_event";
import { ATBScale } from "./atb_scale";

const noAction = { run: () => {} };

function scaleWith(...positions: number[]) {
  const scale = new ATBScale();
  // A new object for each event gives each its own owner, as owners are compared by identity.
  const events = positions.map((position) => new ATBEvent({}, position, noAction));
  for (const event of events) scale.addEvent(event);
  return { scale, events };
}

// With the event at 5 the gap exceeds one second, so the first step lands on 5 - 1 + 0.25 = 4.25.
// A step of 0.6 towards 0.5 stops at 0.5.
test.each([
  { rule: "time passes until the event", event: 0.75, dt: 0.25, positions: [0.25, 0.5, 0.75] },
  { rule: "a gap shrinks to a second", event: 5, dt: 0.25, positions: [4.25, 4.5, 4.75, 5] },
  { rule: "the overshoot is lost", event: 0.5, dt: 0.6, positions: [0.5] },
])("$rule", ({ event, dt, positions }) => {
  const { scale, events } = scaleWith(event);
  for (const [index, position] of positions.entries()) {
    const due = scale.move(dt);
    expect(scale.get_position()).toBe(position);
    expect(due).toBe(index === positions.length - 1 ? events[0] : undefined);
  }
});

test("events of one moment come one a step, the one added first before the others", () => {
  const { scale, events } = scaleWith(2, 1, 1);
  expect(scale.move(1)).toBe(events[1]);
  // move() leaves the event on the line; without this the same one would come again.
  scale.removeEvent(events[1]!);
  expect(scale.move(1)).toBe(events[2]);
  expect(scale.get_position()).toBe(1);
});

test("an owner's events leave together, and only they", () => {
  const { scale, events } = scaleWith(1, 2);
  scale.removeEvents(events[0]!.owner);
  // An equal-looking but different object owns nothing, so this removes nothing.
  scale.removeEvents({});
  expect(scale.findNextEvent(0)).toBe(events[1]);
});

test("an empty line moves by the frame time", () => {
  const { scale } = scaleWith();
  // The limit of one second concerns only the gap before an event, so all 7 seconds are walked.
  expect(scale.move(7)).toBeUndefined();
  expect(scale.get_position()).toBe(7);
});
