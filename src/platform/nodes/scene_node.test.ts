/*
 * Drives nodes through a headless platform, one frame at a time, and checks drawing order, life
 * cycle, actions, timers and the conversion of coordinates. A fresh platform and scene are set up
 * before each test; tests that need time hang nodes on that scene with `add` and let frames pass
 * with `run`. The tests of coordinates and fractional places need no scene and use loose nodes.
 */
import { beforeEach, expect, test } from "vitest";
import { fadeTo, moveBy, repeatForever, rotateBy, tintTo } from "../actions/actions";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import { Scene } from "./scene";
import { SceneNode } from "./scene_node";
import { pauseSubtree } from "./subtree_pause";

let game: HeadlessPlatform;
let scene: Scene;

beforeEach(() => {
  game = startHeadlessPlatform();
  scene = new Scene();
  game.director.runScene(scene);
  game.step();
});

/**
 * Counts sixty frames to the second, so 0.5 makes 30 steps; rounding keeps the count whole when
 * the product is not exact.
 */
function run(seconds: number): void {
  for (let frame = 0; frame < Math.round(seconds * 60); frame += 1) game.step();
}

function add(parent: SceneNode, name = "", order = 0): SceneNode {
  const node = new SceneNode();
  node.name = name;
  parent.addChild(node, order);
  return node;
}

test("children are drawn by real-number order, equal ones as they were added", () => {
  for (const [name, order] of [
    ["a", 5],
    ["b", 5.01],
    ["c", 5],
    ["d", -1],
  ] as const) {
    add(scene, name, order);
  }
  const drawn = () => scene.getChildren().map((child) => child.name);
  // 5.01 comes after both fives, so orders are compared unrounded, and "a" precedes "c" because it
  // was added first.
  expect(drawn()).toEqual(["d", "a", "c", "b"]);
  // Setting the order a node already has must not reinsert it, or "a" could lose its place before
  // "c".
  scene.getChildByName("a")!.order = 5;
  expect(drawn()).toEqual(["d", "a", "c", "b"]);
  scene.getChildByName("a")!.order = 6;
  expect(drawn()).toEqual(["d", "c", "b", "a"]);
});

test("a node may remove all its children while it leaves: each exits and ends once", () => {
  const told: string[] = [];
  class Told extends SceneNode {
    override onExit(): void {
      super.onExit();
      told.push("exit");
    }
    override cleanup(): void {
      super.cleanup();
      told.push("end");
    }
  }
  class Field extends SceneNode {
    override onExit(): void {
      super.onExit();
      // The base call has already taken the children out of the running scene, so this removal
      // adds just their clean-up. They are then off the list, and the clean-up of the old scene
      // cannot reach them a second time.
      this.removeAllChildren();
    }
  }
  const field = new Field();
  scene.addChild(field);
  for (let count = 0; count < 3; count += 1) field.addChild(new Told());
  game.director.runScene(new Scene());
  game.step();
  // Sorted because the test counts the calls and leaves their order open.
  expect(told.sort()).toEqual(["end", "end", "end", "exit", "exit", "exit"]);
});

test("entered and left by hand: a second time changes nothing", () => {
  const node = add(scene);
  node.runAction(repeatForever(rotateBy(1, 90)));
  node.onExit();
  node.onExit();
  run(1);
  expect(node.rotation).toBe(0);
  node.onEnter();
  node.onEnter();
  run(1);
  // A full 90 degrees shows that the action was held during the first second, not dropped, and
  // that the second entry did not double its speed.
  expect(node.rotation).toBeCloseTo(90);
});

test("a paused subtree holds what was running, not what starts later, and never its root", () => {
  const root = add(scene);
  const paused = add(root);
  root.runAction(moveBy(2, 100, 0));
  paused.runAction(fadeTo(1, 55));
  run(0.5);
  const resume = pauseSubtree(root);
  paused.runAction(tintTo(0.5, 0, 0, 0));
  const later = add(paused);
  later.runAction(fadeTo(0.5, 0));
  run(0.5);
  // Fading from 255 to 55 in one second stands at 155 after half of it and is held there, while
  // the tint begun after the freeze runs to its end.
  expect(paused.opacity).toBeCloseTo(155);
  expect(paused.color.r).toBe(0);
  expect(later.opacity).toBe(0);
  // The root's own move goes on: one of its two seconds has passed, so x is 50 of 100.
  expect(root.x).toBeCloseTo(50);
  resume();
  // The first call emptied the list of thaws, so this one finds nothing to do.
  resume();
  run(0.5);
  expect(paused.opacity).toBe(55);
});

test("a subtree goes on after a removal without clean-up, and ends with one", () => {
  const told: string[] = [];
  const node = add(scene);
  const child = add(node);
  // This property hides the method of the class on this one child, so the base clean-up has to be
  // called through the prototype.
  child.cleanup = () => {
    SceneNode.prototype.cleanup.call(child);
    told.push("end");
  };
  child.schedule(() => told.push("tick"), 1);
  child.runAction(repeatForever(moveBy(1, 10, 0)));
  run(0.5);
  // Leaving pauses the timer and the move without ending them, so the five seconds outside do not
  // count. Half a second before and half after make the one second that gives a single tick and x
  // = 10.
  node.removeFromParent(false);
  run(5);
  scene.addChild(node);
  run(0.5);
  expect(told).toEqual(["tick"]);
  expect(child.x).toBeCloseTo(10);
  // Clean-up is the default here; it ends timer and move, so adding the node again revives
  // neither.
  scene.removeChild(node);
  scene.addChild(node);
  run(5);
  expect(told).toEqual(["tick", "end"]);
  expect(child.x).toBeCloseTo(10);
});

// The parent stands at (100, 0) and the point is (10, 5). Mirroring turns x into -10, which gives
// (90, 5).
test.each([
  { parent: "mirrored", set: (node: SceneNode) => node.setScale(-1, 1), expected: [90, 5] },
  {
    parent: "turned a quarter clockwise",
    // A quarter clockwise takes (10, 5) to (5, -10), and the parent's place makes that (105, -10).
    set: (node: SceneNode) => {
      node.rotation = 90;
    },
    expected: [105, -10],
  },
  {
    parent: "centred on its position",
    // Half of 40 by 20 puts the pivot at (20, 10), so the point lies at (-10, -5) from the
    // parent's place.
    set: (node: SceneNode) => {
      node.setContentSize(40, 20);
      node.setAnchor(0.5, 0.5);
    },
    expected: [90, -5],
  },
])("a point in a parent that is $parent", ({ set, expected }) => {
  const parent = new SceneNode();
  parent.setPosition(100, 0);
  set(parent);
  const there = parent.convertToWorldSpace({ x: 10, y: 5 });
  expect([there.x, there.y]).toEqual(expected.map((value) => expect.closeTo(value)));
  const back = parent.convertToNodeSpace(there);
  expect([back.x, back.y]).toEqual([expect.closeTo(10), expect.closeTo(5)]);
});

test("a place in fractions of the parent follows its size until another is set", () => {
  const parent = new SceneNode();
  const child = new SceneNode();
  // There is no parent yet, so the fractions are kept until `addChild` and worked out again when
  // the parent's size changes: 0.5 of 200 and 0.25 of 100.
  child.setNormalizedPosition(0.5, 0.25);
  parent.addChild(child);
  parent.setContentSize(200, 100);
  expect(child.getPosition()).toEqual({ x: 100, y: 25 });
  child.setPosition(1, 2);
  parent.setContentSize(400, 100);
  expect(child.getPosition()).toEqual({ x: 1, y: 2 });
});
