/*
 * Sends small hand-written models and atlas texts through readAtlas, readSkeleton and
 * SkeletonPose, and compares bones, pictures and events with numbers that can be worked out by
 * hand. Each call of the helper `pose` builds a new model, so the tests share nothing but constant
 * atlas data. What the reader passes over is checked on the raw JSON, without a pose.
 */
import { expect, test } from "vitest";
import { readAtlas } from "./atlas";
import type { AnimationJson } from "./read_animation";
import { partsPassedOver, readSkeleton, type SkeletonJson } from "./read_skeleton";
import { SkeletonPose } from "./skeleton_pose";

const NO_PICTURES = readAtlas("");

/**
 * Scale 1 and unchanged page names keep the results in the numbers and names of the test's own
 * JSON.
 */
function pose(json: SkeletonJson, atlas = NO_PICTURES): SkeletonPose {
  return new SkeletonPose(readSkeleton(json, atlas, 1, (page) => page));
}

/**
 * The version stands under a made-up header key because the reader searches all header values for
 * it. Without one the model counts as our own.
 */
function rotationAt(time: number, version: string | undefined, keys: object[]): number {
  const animation = { bones: { arm: { rotate: keys } } } as AnimationJson;
  const posed = pose({
    skeleton: version ? { tool: version } : {},
    bones: [{ name: "arm" }],
    animations: { move: animation },
  });
  posed.apply(posed.data.animations.get("move")!, time);
  return posed.bones[0]!.rotation;
}

// A curve that starts slowly and ends slowly passes a quarter of its time after about a tenth of its way.
test.each([
  { curve: "straight", version: undefined, first: {}, quarter: 25 },
  { curve: "stepped", version: undefined, first: { curve: "stepped" }, quarter: 0 },
  { curve: "four shares", version: "3.6.53", first: { curve: [0.5, 0, 0.5, 1] }, quarter: 10.6 },
  {
    curve: "shares with defaults",
    version: "3.8.99",
    first: { curve: 0.5, c3: 0.5 },
    quarter: 10.6,
  },
  { curve: "times and values", version: "4.1.23", first: { curve: [1, 0, 1, 100] }, quarter: 10.6 },
])("$curve between two keys", ({ version, first, quarter }) => {
  // The first key has no angle and so starts from 0. Half a second of the two is the quarter,
  // which a straight line passes at 25.
  const member = version?.startsWith("4") ? "value" : "angle";
  const keys = [{ ...first }, { time: 2, [member]: 100 }];
  expect(rotationAt(0.5, version, keys)).toBeCloseTo(quarter, 1);
  expect(rotationAt(2, version, keys)).toBe(100);
});

// Halfway from 350 to the unwrapped 370 is 360, which is 0 again; halfway from 350 down to 10 is
// 180.
test.each([
  { files: "older exports mean the shorter way", version: "3.8.99", half: 0 },
  { files: "our own say what they mean", version: undefined, half: 180 },
])("from 350 to 10 degrees: $files", ({ version, half }) => {
  const angle = rotationAt(1, version, [{ angle: 350 }, { time: 2, angle: 10 }]);
  expect(((angle % 360) + 360) % 360).toBeCloseTo(half);
});

/**
 * Holds both ways of writing a region, `xy` with `size` and `bounds`. The empty line begins the
 * second page and must stay.
 */
const PACKED = `
page.png
size: 200, 100
filter: Linear, Linear
upright
  rotate: false
  xy: 10, 20
  size: 30, 40
  orig: 50, 60
  offset: 5, 10
  index: -1
turned
  rotate: true
  xy: 100, 0
  size: 30, 40

second.png
size:64,64
newer
bounds:1,2,30,40
rotate:90
`;

/** Where the corners of the packed picture's upper edge come to lie on the bone, from left to right. */
test.each([
  { name: "upright", page: "page.png", corners: [10, 20, 40, 60], upperEdge: [-20, 20, 10, 20] },
  { name: "turned", page: "page.png", corners: [100, 0, 140, 30], upperEdge: [15, 20, 15, -20] },
  { name: "newer", page: "second.png", corners: [1, 2, 41, 32], upperEdge: [15, 20, 15, -20] },
])("the atlas picture $name stands upright on its bone", ({ name, page, corners, upperEdge }) => {
  const posed = pose(
    {
      bones: [{ name: "root" }],
      slots: [{ name: "slot", bone: "root", attachment: name }],
      skins: [{ name: "default", attachments: { slot: { [name]: {} } } }],
    },
    readAtlas(PACKED),
  );
  const attachment = posed.attachmentOf(posed.slots[0]!)!;
  const [width, height] = page === "page.png" ? [200, 100] : [64, 64];
  // Corners are shares of the page, so its size brings them back to pixels.
  const { left, top, right, bottom } = attachment.corners;
  expect([left * width!, top * height!, right * width!, bottom * height!]).toEqual(
    corners.map((value) => expect.closeTo(value)),
  );
  // `place` sends (0, 0) to (tx, ty) and (1, 0) to (tx + a, ty + b), the two ends of the edge that
  // lies on top in the page.
  const { a, b, tx, ty } = attachment.place;
  expect([tx, ty, tx + a, ty + b]).toEqual(upperEdge.map((value) => expect.closeTo(value)));
  expect(attachment.page).toBe(page);
});

// Both bones turn by 30 and stretch by 2, so 60 and 4 show that the parent's share was taken over,
// 30 and 2 that it was not.
test.each([
  { inherit: {}, rotation: 60, scaleX: 4 },
  { inherit: { transform: "onlyTranslation" }, rotation: 30, scaleX: 2 },
  { inherit: { inheritRotation: false }, rotation: 30, scaleX: 4 },
  { inherit: { inherit: "noScale" }, rotation: 60, scaleX: 2 },
] as const)("a bone that takes over $inherit", ({ inherit, rotation, scaleX }) => {
  const posed = pose({
    bones: [
      { name: "root", rotation: 30, scaleX: 2, scaleY: 2 },
      { name: "child", parent: "root", x: 10, rotation: 30, scaleX: 2, ...inherit },
    ],
  });
  const child = posed.bones[1]!;
  expect([child.worldRotation, child.worldScaleX]).toEqual([
    expect.closeTo(rotation),
    expect.closeTo(scaleX),
  ]);
  // The parent's scale doubles the child's x of 10 in all four cases: inheritance leaves the place
  // alone.
  expect(Math.hypot(child.worldX, child.worldY)).toBeCloseTo(20);
});

test("skins, drawing order and event defaults of an export", () => {
  const slot = (name: string) => ({ name, bone: "root", attachment: "upright" });
  const posed = pose(
    {
      bones: [{ name: "root" }],
      slots: ["a", "b", "c"].map(slot),
      skins: { default: { a: { upright: {} } }, red: { a: { upright: { path: "turned" } } } },
      events: { step: { int: 3, string: "left" } },
      animations: {
        walk: {
          drawOrder: [{ time: 0.5, offsets: [{ slot: "a", offset: 2 }] }],
          events: [{ name: "step" }, { name: "step", int: 4 }],
        },
      },
    },
    readAtlas(PACKED),
  );
  const walk = posed.data.animations.get("walk")!;
  // The second key overrides the number alone and keeps the default text.
  expect(walk.events.map(({ event }) => `${event.intValue} ${event.stringValue}`)).toEqual([
    "3 left",
    "4 left",
  ]);
  posed.apply(walk, 0.6);
  expect(posed.drawOrder).toEqual([1, 2, 0]);
  const shown = () => posed.attachmentOf(posed.slots[0]!)!.corners.left * 200;
  expect(shown()).toBeCloseTo(10);
  // An unknown skin is refused and the red one stays on, as the next line shows: its `path` leads
  // to the region at x 100.
  expect([posed.setSkin("red"), posed.setSkin("blue")]).toEqual([true, false]);
  expect(shown()).toBeCloseTo(100);
});

// Under noScale, the arm's direction passes through the parent as (-0.71, 1.41) and is cut to
// length 1, (-0.45, 0.89), so the tip at 100 lies at (-45, 89).
test.each([
  { inherit: "noScale", tip: [-45, 89] },
  { inherit: "noScaleOrReflection", tip: [-45, 89] },
  { inherit: "noRotationOrReflection", tip: [71, 141] },
] as const)("a bone with $inherit under a parent of unequal scale", ({ inherit, tip }) => {
  const { bones } = pose({
    bones: [
      { name: "root", rotation: 90, scaleX: 2 },
      { name: "arm", parent: "root", rotation: 45, inherit },
      { name: "tip", parent: "arm", x: 100 },
    ],
  });
  expect([bones[2]!.worldX, bones[2]!.worldY].map(Math.round)).toEqual(tip);
});

// An empty list of constraints loses nothing, and two kinds of them are named once.
test.each([
  { json: { ik: [], skins: { default: { arm: { arm: {} } } } }, lost: [] },
  {
    json: { skins: [{ name: "a", attachments: { arm: { arm: { type: "mesh" } } } }] },
    lost: ["meshes"],
  },
  { json: { ik: [{}], path: [{}] }, lost: ["constraints"] },
])("what is passed over of a model is named: $lost", ({ json, lost }) => {
  expect(partsPassedOver(json)).toEqual(lost);
});
