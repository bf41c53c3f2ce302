/*
 * Checks the picture size of a model as pure arithmetic, then the life and bone lookup of a unit
 * node built on a dummy model, and last how a skeleton runs its fragments. A new test pitch is
 * started before each test, and the nodes are added to it as children.
 */
import { beforeEach, expect, test } from "vitest";
import { loadAnimationController } from "../../load_animation_controller";
import { Skeleton } from "../../skeleton";
import { startTestPitch, type TestPitch } from "../../testing/test_pitch";
import { modelTextureSize } from "./model_texture_size";
import { UnitNode } from "./unit_node";

let stage: TestPitch;

beforeEach(() => {
  stage = startTestPitch();
});

const controller = () => loadAnimationController("common:heroes/AnimationController_test.json");
const makeNode = () => new UnitNode("fight:models/dummy", undefined, controller());

// The margin is added after rounding up and the limit applies last: width 0 gives 1 + 128 = 129.
// Heights 1221.5 and 1224 straddle a step: times 0.14 × 1.5 they are 256.5, whose whole part stays
// 256, and 257.04, which goes up to 512.
test.each([
  { model: { width: 1000, height: 2000 }, limit: 4096, size: { width: 640, height: 512 } },
  { model: { width: 1000, height: 1221.5 }, limit: 4096, size: { width: 640, height: 256 } },
  { model: { width: 1000, height: 1224 }, limit: 4096, size: { width: 640, height: 512 } },
  { model: { width: 9000, height: 9000 }, limit: 1024, size: { width: 1024, height: 1024 } },
  { model: { width: 0, height: 0 }, limit: 1024, size: { width: 129, height: 1 } },
])("a model of $model.width × $model.height is drawn into $size.width × $size.height", (row) => {
  expect(modelTextureSize(row.model, { scale: 0.14, marginX: 128, limit: row.limit })).toEqual(
    row.size,
  );
});

test("its picture goes with it, whoever takes it off the scene", () => {
  const preview = makeNode();
  stage.pitch.addChild(preview);
  stage.platform.step(0.1);
  preview.removeFromParent();
  // Leaving the parent disposes of the node through its cleanup, so bones are no longer found and
  // fall back to (0, 0).
  expect(preview.isAlive()).toBe(false);
  expect(preview.getBonePosition("ch_attach_body", true)).toEqual({ x: 0, y: 0 });
  expect(() => preview.update(0.1)).toThrow("disposed object");
});

test("bones are found in the node's own coordinates, mirrored with it in the scene's", () => {
  const node = makeNode();
  stage.pitch.addChild(node);
  node.setPosition(300, 200);
  // The default load scale for a design height of 768, as makeNode passes none; 700 units become
  // about 100.4 px.
  const scale = (768 * 0.14) / 750;
  expect(node.getBonePosition("ch_attach_body", true).y).toBeCloseTo(700 * scale);
  node.setOrientation(-1);
  expect(node.getBonePosition("ch_attach_body", false)).toEqual({
    x: expect.closeTo(300),
    y: expect.closeTo(200 + 700 * scale),
  });
  expect(node.getBonePosition("none", false)).toEqual({ x: 0, y: 0 });
});

test("fragments run after each step until they are complete", () => {
  const skeleton = Skeleton.load("fight:models/dummy", 1);
  const runs: string[] = [];
  const fragment = (name: string, times: number, then?: () => void) => ({
    isComplete: () => runs.filter((run) => run === name).length >= times,
    run: () => {
      runs.push(name);
      then?.();
    },
  });
  // Needs zero runs, so it is complete before the first step and must not appear in the log.
  skeleton.addFragment(fragment("never", 0));
  skeleton.addFragment(fragment("once", 1, () => skeleton.addFragment(fragment("late", 2))));
  for (let i = 0; i < 4; i++) skeleton.update(0);
  expect(runs).toEqual(["once", "late", "late"]);
});
