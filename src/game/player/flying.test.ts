// Shots on their way, sparks where they hit, and the flash at the muzzle.
import { beforeEach, expect, test } from "vitest";
import { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import { seededRandom } from "#game_core/random";
import { SpriteAnimation } from "../client/effects/sprite_animation";
import { Flare } from "./flare";
import { MuzzleFlash } from "./muzzle_flash";
import type { UnitObject } from "./objects/unit_object";
import { Projectile } from "./projectile";
import { HERO, MOB, startTestPitch, type TestPitch } from "./testing/test_pitch";

let stage: TestPitch;
let attacker: UnitObject;
let target: UnitObject;

// Every case gets a pitch of its own, so listeners and nodes of one do not reach the next.
beforeEach(() => {
  stage = startTestPitch();
  stage.pitch.start([HERO], [MOB]);
  attacker = stage.pitch.putUnit(0, 1, HERO);
  target = stage.pitch.putUnit(1, 0, MOB);
});

const FRAMES = toValueArray(["fight:icons/stun"]);
/**
 * Reports a shot straight through the attacker's event, so that number and `last` do not depend on
 * an animation.
 */
const fire = (number: number, last = false) =>
  attacker.spawnProjectile.notify({ weapon: "main", number, last });

/**
 * Halfway, at t = 0.5, this gives about 0.3. Towards y -100 that is the expected -30; towards y
 * 100 the lob is expected as far above the straight line, at 70 and not at 30.
 */
const LOB = "t-0.2*sin(t * 3.14)";
/**
 * Halfway this gives about -9.5, far outside the way between both ends; the expected height stays
 * at 92.43.
 */
const STEEP_LOB = "t-10*sin(t * 3.14)";

test.each([
  { flight: "straight", at: [50, 50], heading: -45 },
  { flight: "to its end", share: 1, at: [100, 100], heading: -45, order: 6 },
  { flight: "spinning", at: [50, 50], spin: 100, heading: 10 },
  // Over the straight line between both ends, never through the ground.
  { flight: "in a lob to somebody higher up", funcY: LOB, at: [50, 70], heading: -45 },
  { flight: "in a lob to somebody lower down", toY: -100, funcY: LOB, at: [50, -30], heading: 45 },
  {
    flight: "in a lob that would leave the screen",
    funcY: STEEP_LOB,
    at: [50, 92.43],
    heading: -45,
  },
])("a shot that flies $flight", (row) => {
  const { at, heading, order = 3, share = 0.5, funcY = "t", toY = 100, spin = 0 } = row;
  const root = stage.pitch.getGameObjectsRootNode();
  const visuals = { resId: FRAMES, scale: 1, angle: 0, delta: 0.1, type: Projectile.TYPE_SPRITE };
  const shot = new Projectile(root, { x: 0, y: 0 }, { x: 100, y: toY }, visuals, {
    funcX: "t",
    funcY,
    speed: 100,
    angle: 0,
    rotationVelocity: spin,
    layerCaster: 1,
    layerTarget: 5,
  });
  // A shot's node is hidden until `spawn`, which tells it from the root's other children.
  const node = root.getChildren().find((child) => !child.visible)!;
  stage.platform.step(0.1);
  shot.spawn();
  shot.updatePosition(share);
  expect(node.visible).toBe(true);
  expect([node.x, node.y]).toEqual(at.map((value) => expect.closeTo(value)));
  // Halfway from layer 1 to layer 5 the order is 3; at the end it is 6, in front of the target's
  // layer.
  expect(node.order).toBe(order);
  // A precision of 0 digits accepts a difference of less than half a degree.
  expect(node.rotation).toBeCloseTo(heading, 0);
  shot.remove();
  expect(node.parent).toBeUndefined();
});

test.each([
  { scatter: 30, apart: 30 },
  // No room: the search must end, and sparks may come close.
  { scatter: 5, apart: 0 },
])("sparks over $scatter px lie at least $apart px apart, on every other shot", (row) => {
  // A spark in the very middle leaves no place for the next: chance must not decide here.
  stage.platform.random = seededRandom(4);
  const spark = Dictionary.fromMap({ resource_id: FRAMES, delta: 5 });
  const record = { assets: toValueArray([spark]), target_bone_id: "ch_attach_body" };
  // Without `scatter_x` the sparks scatter along y alone, so the difference in height is their
  // whole distance.
  const scattered = Dictionary.fromMap({ ...record, scatter_y: row.scatter });
  Flare.createFlare(scattered, attacker, [{ unit: target, uid: undefined }]);
  const flare = target
    .getUnitNode()!
    .getChildren()
    .find((node) => node instanceof Flare)!;
  // Shots 1, 3, 5 and 7 make a spark each, hence four heights. None is marked as the last, so the
  // flare stays.
  for (let number = 1; number <= 8; number++) fire(number);
  const heights = flare.getChildren().map((node) => node.y);
  expect(heights).toHaveLength(4);
  const gaps = heights.slice(1).map((y, i) => Math.abs(y - heights[i]!));
  // With a scatter of 30, a spark at 10 leaves the next one only -20 and below. With 5, two sparks
  // are at most 10 apart, so the tries run out and the last draw is taken.
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(row.apart);
});

// The last shot has an even number and makes no spark itself: the flare must wait for the spark of
// shot 1 to go out. The blow brings no last shot at all.
test.each([
  { end: "the last shot", make: () => fire(2, true) },
  { end: "a blow that cuts the attack off", make: () => attacker.evokeAnimState("hit") },
])("flash and sparks go with $end", ({ make }) => {
  // The attack has to be running before flare and flash are made, since the flare ends when the
  // attacker is idle again.
  attacker.evokeAnimTrigger("on_attack");
  const spark = Dictionary.fromMap({ resource_id: FRAMES, delta: 0.1 });
  const flare = { assets: toValueArray([spark]), target_bone_id: "ch_attach_body" };
  Flare.createFlare(Dictionary.fromMap(flare), attacker, [{ unit: target, uid: undefined }]);
  MuzzleFlash.create(attacker, Dictionary.fromMap({ resource_id: FRAMES }));
  const shown = () =>
    [attacker, target].flatMap((unit) =>
      unit
        .getUnitNode()!
        .getChildren()
        .filter((node) =>
          [Flare, MuzzleFlash, SpriteAnimation].some((kind) => node instanceof kind),
        ),
    );
  fire(1);
  // One flare on the target and one flash on the attacker; the spark is a child of the flare and
  // is not counted.
  expect(shown()).toHaveLength(2);
  make();
  // One second in all, well beyond the spark's single frame of 0.1 s and its fade of 0.05 s.
  for (let i = 0; i < 20; i++) stage.platform.step(0.05);
  expect(shown()).toEqual([]);
});
