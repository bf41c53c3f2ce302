/*
 * Drives the time scale from outside, with keys, wheel turns and steps of a headless platform, and
 * reads the result from the scheduler and from the overlay's label. Each test gets a fresh stage,
 * whose context brings its own overlay and whose scale starts at 1. The wheel counts only while
 * Control is held, so the tests press it first.
 */
import { beforeEach, expect, test } from "vitest";
import { Scene } from "#platform/nodes/scene";
import { LabelNode } from "#platform/text/label_node";
import { startTestStage, type TestStage } from "./testing/test_stage";
import { TimeModifier } from "./time_modifier";
import { Context } from "./ui/context";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

/**
 * Undefined stands for a hidden label as well as for a missing overlay or label.
 */
function shown(): string | undefined {
  const overlay = stage.context.getChildren().find((node) => node instanceof TimeModifier);
  const label = overlay?.getChildren().find((node) => node instanceof LabelNode);
  return label?.visible ? label.text : undefined;
}

// Doubling 16 would give 32, over the bound of 20, and halving 0.125 would give 0.0625, under 0.1,
// so the last turns change nothing.
test.each([
  { wheel: 30, scales: [2, 4, 8, 16, 16], last: "x16.0" },
  { wheel: -30, scales: [0.5, 0.25, 0.125, 0.125], last: "x0.1" },
])("Control and the wheel ($wheel) change the time scale", ({ wheel, scales, last }) => {
  const { input, scheduler } = stage.platform;
  input.dispatchWheel(0, wheel);
  expect(scheduler.timeScale).toBe(1);
  input.dispatchKey("pressed", "Control");
  const reached = scales.map(() => {
    input.dispatchWheel(0, wheel);
    return scheduler.timeScale;
  });
  expect(reached).toEqual(scales);
  expect(shown()).toBe(last);
});

test("back at 1 the digits stay for a second", () => {
  const { input } = stage.platform;
  input.dispatchKey("pressed", "Control");
  input.dispatchWheel(0, -30);
  input.dispatchWheel(0, 30);
  expect(shown()).toBe("x1.0");
  // Together 1.2 s, just past the second after which the label hides.
  for (let i = 0; i < 12; i++) stage.platform.step(0.1);
  expect(shown()).toBeUndefined();
});

test("a screen that is come back to shows the scale of now, and wants Control anew", () => {
  const { director, input, scheduler } = stage.platform;
  const turnWheel = (scrollY: number) => input.dispatchWheel(0, scrollY);
  input.dispatchKey("pressed", "Control");
  turnWheel(30);
  const above = new Scene();
  above.addChild(new Context());
  director.pushScene(above);
  stage.platform.step();
  input.dispatchKey("pressed", "Control");
  turnWheel(-30);
  input.dispatchKey("released", "Control");
  director.popScene();
  // The uncovered overlay still holds 2 until its update reads 1 from the scheduler; the label
  // that this brings up hides again within these steps.
  for (let i = 0; i < 12; i++) stage.platform.step(0.1);
  expect([scheduler.timeScale, shown()]).toEqual([1, undefined]);
  // The release of Control went to the covering screen, so only the reset in onEnter makes this
  // turn count for nothing.
  turnWheel(30);
  expect(scheduler.timeScale).toBe(1);
});
