// How much room a model needs while it plays an animation.
import { IDENTITY, joinTransforms, type Point, type Rect } from "../geometry";
import type { SkeletonData } from "./skeleton_data";
import { SkeletonPose } from "./skeleton_pose";

/** Moments of the animation that are looked at. */
const SAMPLES = 16;

/** By model and animation. */
const reaches = new WeakMap<SkeletonData, Map<string, Rect>>();

/** In the default skin; at rest when the model has no such animation. */
export function reachOf(data: SkeletonData, animationName: string): Rect {
  const known = reaches.get(data) ?? new Map<string, Rect>();
  const reach = known.get(animationName) ?? measureReach(data, animationName);
  reaches.set(data, known.set(animationName, reach));
  return { ...reach };
}

function measureReach(data: SkeletonData, animationName: string): Rect {
  const pose = new SkeletonPose(data);
  const animation = data.animations.get(animationName);
  const corners: Point[] = [];
  for (let sample = 0; sample < SAMPLES; sample++) {
    pose.reset();
    if (animation) pose.apply(animation, (animation.duration * sample) / SAMPLES);
    pose.updateWorld();
    corners.push(...cornersOf(pose));
  }
  return boxAround(corners);
}

/** Of all pictures that show in the pose. */
export function cornersOf(pose: SkeletonPose): Point[] {
  return pose.slots.flatMap((slot) => {
    const attachment = pose.attachmentOf(slot);
    if (!attachment || slot.alpha <= 0) return [];
    const { a, b, c, d, tx, ty } = joinTransforms(slot.bone.world, attachment.place, {
      ...IDENTITY,
    });
    return [
      { x: tx, y: ty },
      { x: tx + a, y: ty + b },
      { x: tx + c, y: ty + d },
      { x: tx + a + c, y: ty + b + d },
    ];
  });
}

/** Without points, the origin. */
export function boxAround(points: readonly Point[]): Rect {
  if (points.length === 0) return { x: 0, y: 0, width: 0, height: 0 };
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}
