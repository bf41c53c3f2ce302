/*
 * Sends touches through the platform's input to two overlapping marks and records the index of
 * each target chosen. markTwo builds a fresh layer on a test pitch each time, so no finger or mark
 * carries over between tests.
 */
import { expect, test } from "vitest";
import type { Point } from "#platform/geometry";
import { ScreenTouch } from "#platform/input/input";
import { Target } from "../../../player/target";
import { startTestPitch } from "../../../player/testing/test_pitch";
import { TargetIndicators } from "./target_indicators";

const ZONE = { width: 100, height: 100 };

/** Two marks, 60 px apart: their zones overlap between 310 and 350. */
function markTwo() {
  const { platform, pitch } = startTestPitch();
  const layer = new TargetIndicators();
  pitch.addChild(layer);
  const chosen: number[] = [];
  layer.onTargetSelected.connect((target) => chosen.push(target.getIndex()));
  // With zones 100 px wide the marks reach from 250 to 350 and from 310 to 410, edges included.
  const targets = [300, 360].map((x, index) => new Target(1, index, { x, y: 200 }, `${index}`));
  // The aims are not visible here, yet the marks must still be hit.
  layer.markTargets(targets, false, ZONE);
  const touch = (phase: "began" | "ended", at: Point, finger = 1) =>
    platform.input.dispatchTouch(phase, [new ScreenTouch(finger, at)]);
  return { layer, targets, chosen, touch };
}

// At 345 the marks are 45 and 15 px away, so the second wins. At 330 both are 30 px away, and the
// first in the list is taken.
test.each([
  { what: "a tap", from: 300, to: 300, chosen: [0] },
  { what: "a finger that strays and comes back", from: 270, to: 320, chosen: [0] },
  { what: "the very edge", from: 410, to: 410, chosen: [1] },
  { what: "beside", from: 411, to: 411, chosen: [] },
  { what: "from one to the other", from: 260, to: 400, chosen: [] },
  { what: "where both lie, the nearer", from: 345, to: 345, chosen: [1] },
  { what: "halfway, the first", from: 330, to: 330, chosen: [0] },
  { what: "from beside", from: 100, to: 300, chosen: [] },
])("$what chooses $chosen", ({ from, to, chosen: expected }) => {
  const { chosen, touch } = markTwo();
  touch("began", { x: from, y: 200 });
  touch("ended", { x: to, y: 200 });
  expect(chosen).toEqual(expected);
});

test("another finger that comes or goes elsewhere doesn't spoil a tap on a mark", () => {
  const { chosen, touch } = markTwo();
  const [mark, elsewhere] = [
    { x: 300, y: 200 },
    { x: 900, y: 600 },
  ];
  touch("began", mark);
  // The second finger comes down between the first one's start and end, so what was pressed must
  // be remembered for each finger separately.
  touch("began", elsewhere, 2);
  touch("ended", mark);
  touch("began", mark);
  touch("ended", elsewhere, 2);
  touch("ended", mark);
  expect(chosen).toEqual([0, 0]);
});

test("marks that vanish are not hit any more, and new ones take their place at once", () => {
  const { layer, targets, chosen, touch } = markTwo();
  layer.unmarkTargets();
  touch("began", { x: 300, y: 200 });
  touch("ended", { x: 300, y: 200 });
  // Both children are still there although they can't be hit: the marks are gone at once, their
  // indicators are not.
  expect([chosen, layer.getChildren().length]).toEqual([[], 2]);
  // The missing target is skipped, and the indicators left from before are removed at once, which
  // leaves one child.
  layer.markTargets([undefined, targets[1]], true);
  expect(layer.getChildren()).toHaveLength(1);
});
