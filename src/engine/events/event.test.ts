/*
 * Connects handlers that mostly write their names into a shared list, notifies, and compares the
 * list with the expected order. The list is emptied and a silent platform started before each
 * test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { startHeadlessPlatform } from "#platform/platform";
import { Event } from "./event";

let calls: string[];
const note = (name: string) => () => calls.push(name);

beforeEach(() => {
  calls = [];
  startHeadlessPlatform().log.level = "off";
});

test("who is disconnected during a notification is not called, nobody is skipped", () => {
  const event = new Event();
  const first = event.connect(note("first"));
  event.connect(() => {
    calls.push("second");
    event.disconnect(first);
    // May name a constant declared further down, as the handler first runs at notify. The slot
    // becomes a hole, so "fourth" keeps its place and is still reached.
    event.disconnect(third);
  });
  const third = event.connect(note("third"));
  event.connect(note("fourth"));
  event.notify();
  event.notify();
  expect(calls).toEqual(["first", "second", "fourth", "second", "fourth"]);
});

test("who connects during a notification is called from the next one on", () => {
  const event = new Event();
  event.connect(() => event.connect(note("late")));
  event.notify();
  expect(calls).toEqual([]);
  // The number of slots is read before the pass: the first covers one, the second two. The second
  // also connects another "late", which has to wait in turn.
  event.notify();
  expect(calls).toEqual(["late"]);
});

test("a handler that throws is reported and costs the others nothing", () => {
  // A new platform with its log at "error", since the one from beforeEach is silenced.
  const { log } = startHeadlessPlatform();
  log.level = "error";
  const error = vi.spyOn(log, "error").mockReturnValue();
  const event = new Event("wallet.changed");
  event.connect(() => {
    throw new Error("no gold");
  });
  event.connect(note("next"));
  event.notify();
  expect(calls).toEqual(["next"]);
  expect(error.mock.lastCall?.[0]).toMatch(/^Events \[wallet.changed\]: failed .*#0: .*no gold/);
});

test("a method runs on its object and is disconnected with it", () => {
  class Counter {
    total = 0;
    add(amount: number): void {
      this.total += amount;
    }
  }
  // Both share one add function, so target and method must both match: the first stops at 2, the
  // other reaches 2 + 3 = 5.
  const [one, other] = [new Counter(), new Counter()];
  const event = new Event<[amount: number]>();
  event.connect(one, one.add);
  event.connect(other, other.add);
  event.notify(2);
  event.disconnect(one, one.add);
  event.notify(3);
  expect([one.total, other.total]).toEqual([2, 5]);
  // Slot 0 is free by now but is not used again, so an old id can't hit a newer connection.
  expect(event.connect(one, one.add)).toBe(2);
});
