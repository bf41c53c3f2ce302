/*
 * Drags a finger over a recognizer and compares the gestures it tells, in their order, with the
 * expected ones.
 */
import { expect, test } from "vitest";
import { startTestStage } from "../testing/test_stage";
import { GestureRecognizer } from "./gesture_recognizer";

// At 10, -10 neither direction is longer, and the tie counts as horizontal; at 3, 4 the vertical
// wins, and y grows downwards. The last row moves by nothing: it ends at its start and is a click,
// told for the horizontal half first, then for the vertical.
test.each([
  { by: [10, -10], told: ["swipe right"] },
  { by: [-10, 10], told: ["swipe left"] },
  { by: [3, 4], told: ["swipe bottom"] },
  { by: [3, -4], told: ["swipe top"] },
  { by: [0, 0], told: ["click right", "click top"] },
])("a finger that moves by $by", ({ by: [dx = 0, dy = 0], told }) => {
  const stage = startTestStage();
  const recognizer = stage.show(new GestureRecognizer());
  const heard: string[] = [];
  recognizer.onSwipeRight.connect(() => heard.push("swipe right"));
  recognizer.onSwipeLeft.connect(() => heard.push("swipe left"));
  recognizer.onSwipeBottom.connect(() => heard.push("swipe bottom"));
  recognizer.onSwipeTop.connect(() => heard.push("swipe top"));
  recognizer.onClickRight.connect(() => heard.push("click right"));
  recognizer.onClickTop.connect(() => heard.push("click top"));
  stage.drag({ x: 700, y: 300 }, { x: 700 + dx, y: 300 + dy });
  expect(heard).toEqual(told);
});
