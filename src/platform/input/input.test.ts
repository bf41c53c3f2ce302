/*
 * Feeds touches and wheel steps straight into the input router of a headless platform and checks
 * who hears them, in what order. Every test starts with a fresh platform, a scene already on stage
 * and an empty `told`, into which the listeners write their calls. The last tests check the wheel
 * and point conversions by themselves.
 */
import { beforeEach, expect, test } from "vitest";
import { frameToDesign } from "../drawing/view";
import { Scene } from "../nodes/scene";
import { SceneNode } from "../nodes/scene_node";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import { type InputTouch, ScreenTouch, type TouchListener } from "./input";
import { wheelAmounts } from "./page_input";

let game: HeadlessPlatform;
let scene: Scene;
let told: string[];

beforeEach(() => {
  game = startHeadlessPlatform();
  scene = new Scene();
  game.director.runScene(scene);
  game.step();
  told = [];
});

/**
 * With `claims` false it hears only beginnings. `onBegan` runs while the touch is still being
 * handed round.
 */
function listener(name: string, claims = true, onBegan?: () => void): TouchListener {
  return {
    kind: "touch",
    onTouchBegan: () => {
      told.push(`${name} began`);
      onBegan?.();
      return claims;
    },
    onTouchMoved: () => told.push(`${name} moved`),
    onTouchEnded: () => told.push(`${name} ended`),
  };
}

function addNode(parent: SceneNode = scene, order = 0): SceneNode {
  const node = new SceneNode();
  parent.addChild(node, order);
  return node;
}

function touch(id?: number): InputTouch {
  return new ScreenTouch(id, { x: 1, y: 2 });
}

/**
 * Each phase brings a new touch object, so a claim has to be found again by id, even an undefined
 * one.
 */
function tap(id?: number): void {
  for (const phase of ["began", "moved", "ended"] as const) {
    game.input.dispatchTouch(phase, [touch(id)]);
  }
}

test("who claims a touch hears all of it, the topmost first; nobody is left out", () => {
  const high = addNode(scene, 1);
  const low = addNode();
  game.input.addListener(listener("scene"), scene);
  game.input.addListener(listener("indifferent", false), addNode(high, -1));
  game.input.addListener(listener("high"), high);
  game.input.addListener(listener("low"), low);
  tap();
  // Drawing paths decide: high is [2, 1], since its child of order -1 is drawn before its own
  // picture, indifferent [2, 0, 0], low [1, 0] and scene [0]. The greatest path is asked first.
  const order = ["high", "indifferent", "low", "scene"];
  const claiming = ["high", "low", "scene"];
  expect(told).toEqual([
    ...order.map((name) => `${name} began`),
    ...claiming.map((name) => `${name} moved`),
    ...claiming.map((name) => `${name} ended`),
  ]);
});

// The list of listeners is fixed before the first is told, so `late` is not in it. `removed` is in
// it, but its registration is looked up again just before its turn.
test("a listener that comes during a touch gets none of it; one that goes gets no more", () => {
  const node = addNode();
  const late = listener("late");
  const removed = listener("removed");
  const opener = listener("opener", true, () => {
    game.input.addListener(late, node);
    game.input.removeListener(removed);
  });
  game.input.addListener(removed, scene);
  game.input.addListener(opener, node);
  tap(3);
  expect(told).toEqual(["opener began", "opener moved", "opener ended"]);
});

// Only the node's place in the running scene counts: pausing it changes nothing, while a pushed
// scene silences it after the next step.
test("a listener registered again hears once, also on a paused node, but not off the stage", () => {
  const node = addNode();
  const again = listener("again", false);
  game.input.addListener(again, node);
  game.input.removeListener(again);
  game.input.addListener(again, node);
  node.pause();
  tap();
  expect(told).toEqual(["again began"]);
  game.director.pushScene(new Scene());
  game.step();
  tap();
  expect(told).toHaveLength(1);
});

// The list is copied before a lifted finger is deleted, hence "ended 2" while one finger remains.
test("the listener of all touches gets every finger, also the one just lifted", () => {
  const counts: string[] = [];
  game.input.addListener(
    {
      kind: "touches",
      onTouchesBegan: (touches) => counts.push(`began ${touches.length}`),
      onTouchesEnded: (touches) => counts.push(`ended ${touches.length}`),
    },
    scene,
  );
  game.input.dispatchTouch("began", [touch(0)]);
  game.input.dispatchTouch("began", [touch(1)]);
  game.input.dispatchTouch("ended", [touch(0)]);
  game.input.dispatchTouch("ended", [touch(1)]);
  expect(counts).toEqual(["began 1", "began 2", "ended 2", "ended 1"]);
});

// After each call a finger is stored again with its location as its previous one. Otherwise the
// second list would be [4, 2].
test("a finger that rests does not repeat its last step", () => {
  const steps: number[][] = [];
  game.input.addListener(
    {
      kind: "touches",
      onTouchesMoved: (touches) => steps.push(touches.map((finger) => finger.getDelta().x)),
    },
    scene,
  );
  const move = (id: number, from: number, to: number) =>
    game.input.dispatchTouch("moved", [new ScreenTouch(id, { x: to, y: 0 }, { x: from, y: 0 })]);
  game.input.dispatchTouch("began", [touch(0), touch(1)]);
  move(0, 1, 5);
  move(1, 1, 3);
  expect(steps).toEqual([
    [4, 0],
    [0, 2],
  ]);
});

test("the wheel can be kept from those below", () => {
  const amounts: number[] = [];
  game.input.addListener({ kind: "wheel", onMouseScroll: () => told.push("below") }, scene);
  game.input.addListener(
    {
      kind: "wheel",
      onMouseScroll: (event) => {
        amounts.push(event.scrollY);
        event.stopPropagation();
      },
    },
    addNode(),
  );
  game.input.dispatchWheel(0, 30);
  expect([amounts, told]).toEqual([[30], []]);
});

// A multiple of 120 counts as whole notches of 120, other pixels as parts of 100: -10 gives 10 /
// 100 * 30 = 3.
test.each([
  { device: "a notch up in pixels", deltaY: -100, deltaMode: 0, expected: 30 },
  { device: "a notch up on Linux", deltaY: -120, deltaMode: 0, expected: 30 },
  { device: "a notch down in lines", deltaY: 3, deltaMode: 1, expected: -30 },
  { device: "a touch pad", deltaY: -10, deltaMode: 0, expected: 3 },
])("$device scrolls by $expected", ({ deltaY, deltaMode, expected }) => {
  expect(wheelAmounts({ deltaX: 0, deltaY, deltaMode })).toEqual({ x: 0, y: expected });
});

// Whichever getter is read first fixes the unit. Reading `deltaY` first would give 48 pixels, and
// -14.4 instead of -30.
test("Firefox tells its lines only to those who ask for the unit first", () => {
  let unit: number | undefined;
  const event = {
    deltaX: 0,
    get deltaMode() {
      unit ??= 1;
      return unit;
    },
    get deltaY() {
      unit ??= 0;
      return unit === 1 ? 3 : 48;
    },
  };
  expect(wheelAmounts(event).y).toBe(-30);
});

// 1024 x 768 fits the square frame at 1000 / 1024, so it is 750 high with bars of 125 above and
// below.
test("points count from the lower left of the fitted picture, not of the frame", () => {
  game = startHeadlessPlatform({ width: 1000, height: 1000 });
  game.view.setDesignResolution(1024, 768);
  expect(frameToDesign(game.view.getFit(), 0, 125)).toEqual({ x: 0, y: 768 });
  expect(frameToDesign(game.view.getFit(), 1000, 875)).toEqual({ x: 1024, y: 0 });
});
