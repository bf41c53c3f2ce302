/*
 * Checks skeleton nodes through their public methods: events, track state, slots and bones,
 * carried skeletons and failing input. Each test gets a new headless platform and an empty error
 * list, then builds models from small JSON objects put into that platform's files. Mostly the
 * tests step a model directly, outside a scene, so the time that passes is exact; the last one
 * lets a running scene do it.
 */
import { beforeEach, expect, test } from "vitest";
import { Scene } from "../nodes/scene";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import type { SkeletonJson } from "./read_skeleton";
import { SkeletonNode } from "./skeleton_node";

let platform: HeadlessPlatform;
let errors: string[];

beforeEach(() => {
  platform = startHeadlessPlatform();
  errors = [];
  platform.log.error = (text) => errors.push(text);
});

/**
 * Counts on across tests, so that carrier and weapon within one test also get URLs of their own.
 */
let models = 0;

/** A model of a root and what the case adds. */
function model(json: SkeletonJson, scale = 1): SkeletonNode {
  const url = `model${models++}`;
  // The spread comes last, so bones given by a case replace the lone root instead of joining it.
  platform.files.set(`${url}.json`, JSON.stringify({ bones: [{ name: "root" }], ...json }));
  platform.files.set(`${url}.atlas`, "page.png\nsize: 64,64\npart\n  xy: 0, 0\n  size: 64, 64");
  platform.loader.load([`${url}.json`, `${url}.atlas`]);
  // Has to stand between loading and building: the constructor throws when the loader has no
  // content for a URL.
  platform.advanceMs(1);
  return new SkeletonNode(`${url}.json`, `${url}.atlas`, scale);
}

/**
 * The first key leaves out its angle, which counts as 0, so the root stands at 45 degrees after
 * half a second.
 */
const ONE_SECOND = { bones: { root: { rotate: [{ time: 0 }, { time: 1, angle: 90 }] } } };
const event = (time: number, name: string) => ({ time, name });

// The second step of 1 must tell nothing more, and 70 frames make about 1.17 seconds, just past
// the end. In the loop, 2.2 seconds cover two full rounds and the start at 2.0, but not the middle
// at 2.5; at each seam the end is told before the start.
test.each([
  { play: "once", loop: false, steps: [1.2, 1], heard: ["start", "middle", "end"] },
  {
    play: "once, by frames",
    loop: false,
    steps: Array(70).fill(1 / 60),
    heard: ["start", "middle", "end"],
  },
  {
    play: "in a loop",
    loop: true,
    steps: [2.2],
    heard: ["start", "middle", "end", "start", "middle", "end", "start"],
  },
])("every event of a step is told in order, played $play", ({ loop, steps, heard }) => {
  const node = model({
    animations: {
      hit: { ...ONE_SECOND, events: [event(0, "start"), event(0.5, "middle"), event(1, "end")] },
    },
  });
  const told: string[] = [];
  node.setEventListener((_track, { name }) => told.push(name));
  node.setAnimation(0, "hit", loop);
  for (const seconds of steps) node.step(seconds);
  expect(told).toEqual(heard);
});

test("another animation started by a listener drops what the old one had left to tell", () => {
  const node = model({
    animations: { a: { events: [event(0.1, "go"), event(0.2, "lost")] }, b: ONE_SECOND },
  });
  const told: string[] = [];
  node.setEventListener((_track, { name, intValue, stringValue }) => {
    told.push(`${name} ${intValue} "${stringValue}"`);
    // Both events fall within the one step of 1 second, so "lost" is already due when the track is
    // replaced here.
    node.setAnimation(0, "b", false);
  });
  node.setAnimation(0, "a", false);
  node.step(1);
  expect(told).toEqual(['go 0 ""']);
  expect(node.getCurrent(0)?.animation.name).toBe("b");
});

// With 0 seconds the model is not stepped at all, so a track must count as animating from the
// moment it is set.
test.each([
  { track: "empty", start: undefined, loop: false, seconds: 0, isAnimating: false },
  { track: "of an unknown animation", start: "none", loop: false, seconds: 0, isAnimating: false },
  { track: "just started", start: "turn", loop: false, seconds: 0, isAnimating: true },
  { track: "past its end", start: "turn", loop: false, seconds: 1.1, isAnimating: false },
  { track: "in a loop", start: "turn", loop: true, seconds: 9, isAnimating: true },
])("a track $track: animating is $isAnimating", ({ start, loop, seconds, isAnimating }) => {
  const node = model({ animations: { turn: ONE_SECOND } });
  if (start) node.setAnimation(0, start, loop);
  if (seconds) node.step(seconds);
  expect(node.isAnimating(0)).toBe(isAnimating);
});

test("slots set by code stay until an animation keys them, bones that nobody keys stand as built", () => {
  const node = model({
    slots: [{ name: "eye", bone: "root", attachment: "part", color: "ffffff00" }],
    animations: {
      idle: ONE_SECOND,
      blink: {
        slots: { eye: { attachment: [{ time: 0, name: "part" }], color: [{ color: "ffffff80" }] } },
      },
    },
  });
  const eye = node.findSlot("eye")!;
  // The slot is built with alpha 0. A step resets bones and drawing order but not slot colours, so
  // this 1 outlasts idle, which keys no slot.
  eye.alpha = 1;
  node.setAnimation(0, "idle", true);
  node.step(0.5);
  expect([eye.alpha, node.findBone("root")!.worldRotation]).toEqual([1, expect.closeTo(45)]);
  node.setAnimation(0, "blink", true);
  node.step(0.5);
  // Hex 80 is 128 / 255, about 0.502, hence the two digits. The root is back at 0 because blink
  // keys no bone.
  expect([eye.alpha, node.findBone("root")!.worldRotation]).toEqual([expect.closeTo(0.5, 2), 0]);
});

test("a carried weapon's bones are read in its carrier's coordinates, until its slot is cleared", () => {
  const carrier = model({
    bones: [{ name: "root" }, { name: "hand", parent: "root", x: 100, y: 50, rotation: 90 }],
    slots: [{ name: "main", bone: "hand" }],
  });
  const weapon = model({ bones: [{ name: "root" }, { name: "muzzle", parent: "root", x: 20 }] });
  const muzzle = () => {
    const { worldX, worldY } = weapon.findBone("muzzle")!;
    return [Math.round(worldX), Math.round(worldY)];
  };
  carrier.attachSkeleton("main", weapon);
  // The hand's turn of 90 degrees takes the muzzle's (20, 0) to (0, 20), added to (100, 50).
  // Attaching places the bones at once, before any step.
  expect([muzzle(), carrier.getAttachedSkeletons()]).toEqual([[100, 70], [weapon]]);
  carrier.step(0.1);
  expect(muzzle()).toEqual([100, 70]);
  carrier.findSlot("main")!.clearAttachment();
  // Clearing the slot only gives the weapon its own origin back; its bones move when it is next
  // posed.
  weapon.step(0.1);
  expect([muzzle(), carrier.getAttachedSkeletons()]).toEqual([[20, 0], []]);
});

test("bones have places right after loading, scaled; the content size is the file's", () => {
  const node = model(
    { skeleton: { width: 1000, height: 2000 }, bones: [{ name: "head", y: 1000 }] },
    0.14,
  );
  const head = node.findBone("head")!;
  // 1000 * 0.14 = 140, without a step, since the pose places its bones when it is built.
  expect([head.worldX, head.worldY]).toEqual([0, expect.closeTo(140)]);
  expect(node.getContentSize()).toEqual({ width: 1000, height: 2000 });
});

test("unknown bones and slots are none, an unknown skin is kept out with an error line", () => {
  const node = model({});
  expect([node.findBone("x"), node.findSlot("x")]).toEqual([undefined, undefined]);
  // A model whose file lists no skins still has a default one.
  node.setSkin("default");
  expect(errors).toEqual([]);
  node.setSkin("x");
  expect(errors).toHaveLength(1);
});

test("a missing file is named", () => {
  expect(() => new SkeletonNode("gone.json", "gone.atlas")).toThrow("gone.json");
});

test("a listener may dispose of the model while it steps", () => {
  const scene = new Scene();
  platform.director.runScene(scene);
  platform.step();
  const node = model({ animations: { death: { events: [event(0, "gone"), event(0, "more")] } } });
  node.setAnimation(0, "death", false);
  node.setEventListener(() => {
    // The listener is looked up anew for each event, so "more", due at the same time, reaches
    // nobody.
    node.setEventListener(undefined);
    node.removeFromParent();
  });
  // Entering a running scene updates the node by 0 at once, so the listener may remove it while it
  // is still being added.
  scene.addChild(node);
  platform.step();
  expect(scene.getChildren()).toEqual([]);
});
