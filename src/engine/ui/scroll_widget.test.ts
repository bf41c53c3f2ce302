/*
 * Drives a vertical list with simulated touches to check how scrolling and pressing share a
 * finger. Each test gets a fresh 200 by 400 px list that can move 600 px up and holds one button,
 * whose clicks are counted. Results are read from the children's offset, the clicks and the
 * button's state, or from the indicator's geometry.
 */
import { beforeEach, expect, test } from "vitest";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Button, ButtonState } from "./button";
import type { ProgressBar } from "./progress_bar";
import { ScrollWidget } from "./scroll_widget";

let stage: TestStage;
let list: ScrollWidget;
let button: Button;
let clicks: number;

beforeEach(() => {
  stage = startTestStage();
  stage.mount("textures_ui", { "fr_scroll.png": { width: 8, height: 8 } });
  clicks = 0;
  list = new ScrollWidget();
  list.setSize(200, 400);
  list.setScrollMode(ScrollWidget.ModeVertical);
  list.setRange(0, 600);
  button = new Button(list);
  button.setSize(200, 100);
  button.setSizePolicy(3);
  button.onClicked.connect(() => {
    clicks += 1;
  });
  stage.show(list);
});

test.each([
  { path: "5 px along the list", to: { x: 50, y: 45 }, offset: -5, clicked: 1 },
  { path: "6 px along the list", to: { x: 50, y: 44 }, offset: -6, clicked: 0 },
  { path: "far across the list", to: { x: 150, y: 50 }, offset: 0, clicked: 1 },
  { path: "past the end", to: { x: 50, y: -900 }, offset: -600, clicked: 0 },
  { path: "against the start", to: { x: 50, y: 90 }, offset: 0, clicked: 0 },
])("a drag $path", ({ to, offset, clicked }) => {
  // The offset is clamped to -600..0, so the 950 px up give -600. The finger's way decides about
  // the press, not the offset: 40 px down at the start move nothing, yet cancel it.
  stage.drag({ x: 50, y: 50 }, to);
  expect(list.getChildrenOffset().y).toBe(offset);
  expect([clicks, button.getState()]).toEqual([clicked, ButtonState.Normal]);
});

test("a touch that ends far away without a move leaves no button pressed", () => {
  stage.touch("began", 50, 50);
  stage.touch("ended", -10000, -10000);
  expect([clicks, button.getState()]).toEqual([0, ButtonState.Normal]);
});

test("a finger that slides across a row from one button to another presses neither", () => {
  const other = new Button(list);
  other.setOrigin(100, 0);
  other.setSize(100, 100);
  other.setSizePolicy(3);
  other.onClicked.connect(() => {
    clicks += 1;
  });
  button.setSize(100, 100);
  // Sideways movement is no drag in a vertical list, so the list cancels nothing; the release
  // simply lies outside the first button, which ends at x 100.
  stage.drag({ x: 50, y: 50 }, { x: 150, y: 50 });
  expect(clicks).toBe(0);
});

test("two thumbs on two rows press both", () => {
  const below = new Button(list);
  below.setOrigin(0, 100);
  below.setSize(200, 100);
  below.setSizePolicy(3);
  below.onClicked.connect(() => {
    clicks += 1;
  });
  stage.finger(1, "began", 50, 50);
  stage.finger(2, "began", 50, 150);
  // The list follows only the second finger by now, and must let the first one's end through to
  // its button.
  stage.finger(1, "ended", 50, 50);
  stage.finger(2, "ended", 50, 150);
  expect(clicks).toBe(2);
});

test("the indicator follows the content at the right edge and hides after half a second", () => {
  list.setVerticalScrollBar();
  stage.platform.step();
  const bar = list.getChildAt(1) as ProgressBar;
  // The visible share is 400 / (400 + 600) = 0.4, and 0.4 of 400 px is 160.
  expect(bar.getHeight()).toBeCloseTo(160);
  // Half of the range puts the bar halfway along its free 400 - 160 = 240 px, at 120.
  list.setOffset(0, -300);
  expect(bar.isHidden()).toBe(false);
  // Its place in the list, with the shift of all children.
  expect(bar.getPositionY() - 300).toBeCloseTo(120);
  expect(bar.getPositionX() + bar.getWidth()).toBeCloseTo(200);
  stage.platform.advanceMs(501);
  stage.platform.step();
  expect(bar.isHidden()).toBe(true);
});
