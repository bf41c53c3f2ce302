// How much room a model needs while it plays an animation.
import { IDENTITY, joinTransforms, type Rect } from "../geometry";
import type { SkeletonData } from "./skeleton_data";
import { SkeletonPose } from "./skeleton_pose";

/** Moments of the animation that are looked at. */
const SAMPLES = 16;

/** In the default skin; at rest when the model has no such animation. */
export function reachOf(data: SkeletonData, animationName: string): Rect {
  const pose = new SkeletonPose(data);
  const animation = data.animations.get(animationName);
  const xs: number[] = [];
  const ys: number[] = [];
  for (let sample = 0; sample < SAMPLES; sample++) {
    pose.reset();
    if (animation) pose.apply(animation, (animation.duration * sample) / SAMPLES);
    pose.updateWorld();
    for (const slot of pose.slots) {
      const attachment = pose.attachmentOf(slot);
      if (!attachment || slot.alpha <= 0) continue;
      const { a, b, c, d, tx, ty } = joinTransforms(slot.bone.world, attachment.place, {
        ...IDENTITY,
      });
      xs.push(tx, tx + a, tx + c, tx + a + c);
      ys.push(ty, ty + b, ty + d, ty + b + d);
    }
  }
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}
