/*
 * Runs particle nodes on a headless platform and checks how many particles live, where they lie
 * and when a node leaves its parent. Two paths move the particles: most tests draw the node by
 * hand outside a scene, while one runs a scene whose frames update it. Both need the platform to
 * step first, since a particle node ignores a second step under the same frame number.
 */
import { beforeEach, expect, test } from "vitest";
import { Scene } from "../nodes/scene";
import { SceneNode } from "../nodes/scene_node";
import { visitSubtree } from "../nodes/visit";
import { type HeadlessPlatform, startHeadlessPlatform } from "../platform";
import { ParticleSystem } from "./particle_system";

const HIT = { burst: 10, rate: 0, duration: 0.1, life: 0.5 };
let platform: HeadlessPlatform;

beforeEach(() => {
  platform = startHeadlessPlatform();
});

/** Frames of 1/60 s in which the node is drawn by hand, twice each: it must step once only. */
function drawFor(node: SceneNode, seconds: number): void {
  for (let frame = 0; frame < seconds * 60; frame++) {
    platform.step();
    // If the second visit also moved the particles, 27 frames would age them by 0.9 s instead of
    // 0.45 s, and a burst with a life of 0.5 s would already be gone.
    visitSubtree(node);
    visitSubtree(node);
  }
}

const living = (particles: ParticleSystem) => particles.simulation?.count;

test("a finished burst leaves a parent that is drawn but lies in no scene", () => {
  const model = new SceneNode();
  const hit = new ParticleSystem(HIT);
  hit.autoRemoveOnFinish = true;
  model.addChild(hit);
  // 0.45 s is short of the life of 0.5 s, so all ten must remain; the next 0.25 s brings the total
  // to 0.7 s, past the end.
  drawFor(model, 0.45);
  expect(living(hit)).toBe(10);
  drawFor(model, 0.25);
  expect(model.getChildren()).toEqual([]);
});

test("a finished one starts again", () => {
  const hit = new ParticleSystem(HIT);
  drawFor(hit, 0.7);
  expect(living(hit)).toBe(0);
  hit.resetSystem();
  drawFor(hit, 0.1);
  expect(living(hit)).toBe(10);
});

test("an endless one that is stopped goes with its last particle", () => {
  const scene = new Scene();
  const glow = new ParticleSystem({ rate: 60, life: 0.5 });
  scene.addChild(glow);
  platform.director.runScene(scene);
  // 20 frames are a third of a second, less than the life of 0.5 s, so nothing has died by the
  // time it is stopped.
  for (let frame = 0; frame < 20; frame++) platform.step();
  glow.stopSystem();
  glow.autoRemoveOnFinish = true;
  const alive = living(glow);
  platform.step();
  expect(alive).toBeGreaterThan(10);
  expect(living(glow)).toBe(alive);
  // With the step above, 32 frames or about 0.53 s have passed since the stop, so even the
  // youngest particle has outlived its 0.5 s.
  for (let frame = 0; frame < 31; frame++) platform.step();
  expect(glow.parent).toBeUndefined();
});

test.each([
  { free: true, staysAt: 0 },
  { free: false, staysAt: 100 },
])("free: $free, the emitter moves by 100, its particles lie at $staysAt", ({ free, staysAt }) => {
  const trail = new ParticleSystem({ ...HIT, speed: 0 });
  trail.free = free;
  drawFor(trail, 0.05);
  trail.setPosition(100, 0);
  drawFor(trail, 0.05);
  const { x, y } = trail.simulation!.particles[0]!;
  // A free particle is carried to -100 in the node's own coordinates, and the node's 100 brings it
  // back to 0 in the world.
  expect(trail.convertToWorldSpace({ x, y }).x).toBeCloseTo(staysAt);
});

test.each([
  { name: "no record", content: "res/missing.plist" },
  { name: "a broken one", content: { life: "long" } },
])("$name gives an error line and no particles", ({ content }) => {
  const lines: string[] = [];
  platform.log.error = (text) => lines.push(text);
  const broken = new ParticleSystem(content);
  drawFor(broken, 0.1);
  // The line is logged while the node is made, so the six drawn frames add no more.
  expect([living(broken), lines.length]).toEqual([undefined, 1]);
});
