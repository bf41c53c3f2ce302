/*
 * Pins down the texts for numbers, durations and ages, then the counting label. The plain number
 * cases need no game; the others start a test game first, for its texts, its clock or its frames.
 */
import { expect, test } from "vitest";
import { Label } from "#engine/ui/label";
import { game } from "../../../globals";
import { startTestGame } from "../../../testing/test_game";
import { EffectChangeNumber } from "./effect_change_number";
import { NumberFormatter } from "./number_formatter";

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

// Part seconds round up, so 59500 ms is a full minute. In words, seconds vanish once there are
// hours, and so do minutes that are 0.
test.each([
  [3_725_000, "01:02:05", "1h 2m"],
  [65_000, "00:01:05", "1m 5s"],
  [59_000, "00:00:59", "59s"],
  [59_500, "00:01:00", "1m 0s"],
  [0, "00:00:00", "0s"],
  [360_000_000, "100:00:00", "100h"],
])("%d ms last %s", (duration, withColon, inWords) => {
  startTestGame();
  expect(NumberFormatter.millisecondsToString(duration, true)).toBe(withColon);
  expect(NumberFormatter.millisecondsToString(duration)).toBe(inWords);
});

// Short forms are cut, not rounded: 12345 is floored to 123 hundreds, which gives "12.3k". An
// undefined third value skips the grouped check.
test.each([
  [-5, "-5", undefined],
  [999, "999", "999"],
  [1000, "1k", "1 000"],
  [1999, "1.99k", "1 999"],
  [12_345, "12.3k", "12 345"],
  [999_999, "999k", "999 999"],
  [1_234_567, "1.23m", "1 234 567"],
])("%d is shown as %s and as %s", (number, short, grouped) => {
  expect(NumberFormatter.numberToString(number)).toBe(short);
  if (grouped) expect(NumberFormatter.numberToStringWithSpace(number)).toBe(grouped);
});

test.each([
  { age: 30_000, seen: "online", sent: "time_ago_sec" },
  { age: 6 * MINUTE - 1, seen: "online", sent: "time_ago_min" },
  { age: 6 * MINUTE, seen: "time_ago_min", sent: "time_ago_min" },
  { age: 2 * DAY, seen: "time_ago_day", sent: "time_ago_day" },
  { age: 27 * DAY, seen: "time_ago_week", sent: "time_ago_week" },
])("$age ms ago is $seen for a player and $sent for a message", ({ age, seen, sent }) => {
  const { platform, logIn } = startTestGame();
  logIn();
  // The dates below are shifted by the same five days. Measured by the device's clock, the
  // 30-second case would be days old.
  game.Profile.__deltaTime = 5 * DAY;
  const date = new Date(platform.now() - 5 * DAY - age);
  expect(NumberFormatter.lastSeenAt(date)).toMatchObject({ key: seen });
  expect(NumberFormatter.sentAt(date)).toMatchObject({ key: sent });
});

test("a message from before the server's clock was set back is new", () => {
  const { platform, logIn } = startTestGame();
  logIn();
  const sent = NumberFormatter.sentAt(new Date(platform.now() + DAY));
  // The time matters here: an age left negative would still get the key for seconds.
  expect(sent).toMatchObject({ key: "time_ago_sec", parameters: { time: 0 } });
});

test.each([
  { from: 0, to: 10, after: [1, 2, 10] },
  { from: 100, to: 0, after: [95, 90, 0] },
  { from: 5, to: 5, after: [5, 5, 5] },
])("a label counts from $from to $to", ({ from, to, after }) => {
  const { platform } = startTestGame();
  const label = new Label();
  new EffectChangeNumber(label, from, to).start();
  // The readings come after 1, 2 and 32 frames in all; a frame lasts as long as one counting step.
  const seen = [1, 1, 30].map((frames) => {
    for (let i = 0; i < frames; i++) platform.step(0.05);
    return Number(label.getText());
  });
  expect(seen).toEqual(after);
  expect(label.getScale()).toEqual({ x: 1, y: 1 });
});

// The first count must stop in both cases, or it would write its own numbers over the "9".
test.each([
  { by: "another count", act: (label: Label) => new EffectChangeNumber(label, 7, 9).start() },
  { by: "a value set at once", act: (label: Label) => label.setText("9") },
])("a long count ends with $by", ({ act }) => {
  const { run } = startTestGame();
  const label = new Label();
  new EffectChangeNumber(label, 0, 100_000).start();
  run(5);
  act(label);
  run(200);
  expect([label.getText(), label.getScale().x]).toEqual(["9", 1]);
});
