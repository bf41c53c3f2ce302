import { beforeEach, expect, test } from "vitest";
import { LabelNode } from "#platform/text/label_node";
import { startTestStage, type TestStage } from "./testing/test_stage";
import { TimeModifier } from "./time_modifier";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

function shown(): string | undefined {
  const overlay = stage.context.getChildren().find((node) => node instanceof TimeModifier);
  const label = overlay?.getChildren().find((node) => node instanceof LabelNode);
  return label?.visible ? label.text : undefined;
}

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
  for (let i = 0; i < 12; i++) stage.platform.step(0.1);
  expect(shown()).toBeUndefined();
});
