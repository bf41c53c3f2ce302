/*
 * Runs shakes and picture animations on a node at (100, 50) of a test pitch, in frames of 0.1
 * seconds, and checks where the node stands and when an animation leaves it. The pitch and the
 * node are made anew for each test, so no shake carries over.
 */
import { beforeEach, expect, test } from "vitest";
import { toValueArray } from "#game_core/fight/player_utils";
import { SceneNode } from "#platform/nodes/scene_node";
import { startTestPitch, type TestPitch } from "../../player/testing/test_pitch";
import { shake } from "./shake";
import { SpriteAnimation } from "./sprite_animation";

let stage: TestPitch;
let node: SceneNode;

beforeEach(() => {
  stage = startTestPitch();
  node = new SceneNode();
  node.setPosition(100, 50);
  stage.pitch.addChild(node);
});

const pass = (frames: number) => {
  for (let i = 0; i < frames; i++) stage.platform.step(0.1);
};

test("a shake swings ever weaker and ends where it began", () => {
  // Each noise sample becomes 1 * 2 - 1 = 1, which leaves only the fading: after 0.1 of 1 second
  // the node is off by 30 * 0.9 = 27. The vertical amplitude of 0 keeps y at 50.
  stage.platform.random = () => 1;
  node.runAction(shake(1, 20, 30, 0));
  const seen: number[] = [];
  for (let i = 0; i < 10; i++) {
    pass(1);
    seen.push(node.x - 100);
    expect(node.y).toBe(50);
  }
  expect(seen).toEqual([27, 24, 21, 18, 15, 12, 9, 6, 3, 0].map((x) => expect.closeTo(x)));
});

test.each([
  { what: "one after the other ends", cut: false },
  { what: "one is cut off", cut: true },
])("shakes that overlap end where the first began: $what", ({ cut }) => {
  const first = node.runAction(shake(0.5, 25, 30));
  pass(2);
  node.runAction(shake(0.6, 25, 30));
  // Now 0.4 seconds in, both shakes are running: the first would end at 0.5, the second ends at
  // 0.8, before the six frames below are over.
  pass(2);
  if (cut) node.stopAction(first);
  pass(6);
  expect(node.getPosition()).toEqual({ x: 100, y: 50 });
  // Its next place is then its own again.
  node.setPosition(10, 10);
  node.runAction(shake(0.2, 25, 30));
  pass(3);
  expect(node.getPosition()).toEqual({ x: 10, y: 10 });
});

test.each([
  { iterations: 1, isOver: true },
  { iterations: -1, isOver: false },
])("$iterations runs: over is $isOver", ({ iterations, isOver }) => {
  let calls = 0;
  const resId = toValueArray(["fight:icons/stun", "fight:icons/bleed"]);
  const record = { resId, scale: 1, angle: 0, delta: 0.1, iterations };
  const animation = new SpriteAnimation(record, 0.1, () => calls++);
  node.addChild(animation);
  pass(2);
  expect([animation.parent, calls]).toEqual([node, 0]);
  pass(5);
  expect([animation.parent, calls]).toEqual(isOver ? [undefined, 1] : [node, 0]);
});
