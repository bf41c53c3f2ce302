/*
 * Plays timed actions on a headless game and checks where they leave their target. Each test gets
 * a new game with one node in a running scene, starts actions on it and advances time by hand with
 * game.step, so frame lengths are chosen to land before, on or past the end of an action. Two
 * small actions defined here show that own subclasses of IntervalAction keep the same contract.
 */
import { beforeEach, expect, test } from "vitest";
import { Scene } from "../nodes/scene";
import { SceneNode } from "../nodes/scene_node";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import type { Action, ActionTarget } from "./action";
import {
  animate,
  callFunc,
  delayTime,
  fadeOut,
  moveTo,
  removeSelf,
  repeatForever,
  rotateBy,
  scaleBy,
  scaleTo,
  sequence,
  spawn,
} from "./actions";
import { easeBackIn, easeBackOut, easeCubicIn, easeSineInOut } from "./easing";
import { IntervalAction } from "./interval_action";

let game: HeadlessPlatform;
let node: SceneNode;

beforeEach(() => {
  game = startHeadlessPlatform();
  const scene = new Scene();
  node = new SceneNode();
  scene.addChild(node);
  game.director.runScene(scene);
  game.step();
});

/** Moves by nothing, but leaves its place on the way. */
class Tremble extends IntervalAction {
  private home = { x: 0, y: 0 };
  override start(target: ActionTarget): void {
    super.start(target);
    // Read at each start, so a repeated round would tremble about the place where it begins.
    this.home = target.getPosition();
  }
  override update(progress: number): void {
    // The last step must add nothing: sin(50) * 5 is about -1.3, and the node would stay that far
    // off its home.
    const way = progress === 1 ? 0 : Math.sin(progress * 50) * 5;
    this.target.setPosition(this.home.x + way, this.home.y - way);
  }
  override clone(): Action {
    return new Tremble(this.duration);
  }
}

// The parts last 0.3 + 0.5 + 0.5 = 1.3 s, and the nineteenth step of 0.07 is the first past that,
// at 1.33. The second scaling starts from what the first one left: 1 * 1.3 * 0.7 = 0.91, with the
// minus kept on x.
test("a sequence lasts exactly the sum of its parts, and a mirrored target stays mirrored", () => {
  node.setScale(-1, 1);
  node.runAction(sequence(delayTime(0.3), scaleBy(0.5, 1.3), scaleBy(0.5, 0.7)));
  let seconds = 0;
  while (node.getNumberOfRunningActions() > 0) {
    game.step(0.07);
    seconds += 0.07;
  }
  expect(seconds).toBeCloseTo(1.33);
  expect([node.scaleX, node.scaleY]).toEqual([expect.closeTo(-0.91), expect.closeTo(0.91)]);
});

test("endless turns lose nothing between their rounds", () => {
  node.runAction(repeatForever(rotateBy(1, 100)));
  // These add up to 0.5 s, so 20 rounds are 10 s, or 1000 degrees at 100 a second. The angle is
  // not wrapped at 360.
  const frames = [0.013, 0.21, 0.077, 0.1, 0.1];
  for (let round = 0; round < 20; round += 1) for (const frame of frames) game.step(frame);
  expect(node.rotation).toBeCloseTo(1000);
});

test.each([0.5, 1, 8])(
  "an own action ends exactly where it began at time scale %d",
  (timeScale) => {
    game.scheduler.timeScale = timeScale;
    node.setPosition(40, 7);
    node.runAction(new Tremble(1));
    game.step(0.013);
    // Without this check, an action that never moved the node would pass the one below.
    expect(node.x).not.toBe(40);
    // With the first step this makes 2.153 s, enough to finish the one second even at half speed.
    for (let frame = 0; frame < 40; frame += 1) game.step(frame % 2 ? 0.017 : 0.09);
    expect(node.getPosition()).toEqual({ x: 40, y: 7 });
  },
);

test("any object can be a target", () => {
  const place = { x: 0, y: 0 };
  const widget = {
    __instanceId: -5,
    // Hands out the live object. Move copies x and y from it; had it kept the object, it could not
    // notice what others move.
    getPosition: () => place,
    setPosition: (x: number | { x: number; y: number }, y = 0) =>
      Object.assign(place, typeof x === "number" ? { x, y } : x),
    scaleX: 1,
    scaleY: 1,
  };
  game.actions.addAction(spawn(moveTo(0.5, 10, -50), scaleTo(0.3, 2)), widget);
  for (let frame = 0; frame < 31; frame += 1) game.step();
  expect([place, widget.scaleX, widget.scaleY]).toEqual([{ x: 10, y: -50 }, 2, 2]);
});

test("frames play, then the node fades, calls and removes itself", () => {
  const shown: string[] = [];
  const frames = ["a", "b", "c", "d"].map((name) => ({ getTexture: () => name }));
  const sprite = Object.assign(new SceneNode(), {
    setSpriteFrame: (frame: { getTexture(): unknown }) => shown.push(String(frame.getTexture())),
  });
  node.addChild(sprite);
  let calls = 0;
  const count = callFunc(() => {
    calls += 1;
  });
  sprite.runAction(sequence(animate(frames, 0.15), fadeOut(0.1), count, removeSelf()));
  // After 0.46 s the fourth picture, due at 0.45, has just appeared. The next 25 steps reach 0.71
  // s, past the 0.6 of pictures and the 0.1 of fading.
  for (let step = 0; step < 46; step += 1) game.step(0.01);
  expect(shown).toEqual(["a", "b", "c", "d"]);
  for (let step = 0; step < 25; step += 1) game.step(0.01);
  expect([calls, sprite.opacity, sprite.parent]).toEqual([1, 0, undefined]);
});

test.each([
  { stops: false, expected: ["first", "second", "third"] },
  { stops: true, expected: ["first", "second"] },
])("parts without duration run in one step; all stopped from inside: $stops", (row) => {
  const told: string[] = [];
  const tell = (name: string) => callFunc(() => told.push(name));
  const second = callFunc(() => {
    told.push("second");
    if (row.stops) node.stopAllActions();
  });
  // The stop comes from a nested sequence and must still keep the outer one from going on to its
  // third part. The second game step would show a callback that runs twice.
  node.runAction(sequence(tell("first"), sequence(second), tell("third")));
  game.step();
  game.step();
  expect(told).toEqual(row.expected);
  expect(node.getNumberOfRunningActions()).toBe(0);
});

// `middle` is the curve's value at half time, such as 0.5 cubed = 0.125. The back curves leave the
// range from 0 to 1, so an action must bear progress beyond both ends.
test.each([
  { name: "sine in-out", ease: easeSineInOut, middle: 0.5 },
  { name: "cubic in", ease: easeCubicIn, middle: 0.125 },
  { name: "back-in", ease: easeBackIn, middle: -0.088 },
  { name: "back-out", ease: easeBackOut, middle: 1.088 },
])("$name", ({ ease, middle }) => {
  const read: number[] = [];
  class Probe extends IntervalAction {
    override update(progress: number): void {
      read.push(progress);
    }
  }
  node.runAction(ease(new Probe(0.2)));
  for (const frame of [0, 0.1, 0.1]) game.step(frame);
  // The first two values pass through the curve and may carry rounding errors; the last must be
  // exactly 1.
  expect(read).toEqual([expect.closeTo(0), expect.closeTo(middle, 3), 1]);
});
