import { platform } from "#platform/platform";
import { Skeleton } from "../skeleton";
import type { UnitObject } from "./unit_object";

/** Lets a dead unit stand for `delay` seconds, fade for `duration` and leave the field. */
export function fadeAway(unit: UnitObject, delay: number, duration: number): void {
  const node = unit.getUnitNode();
  if (!node) return;
  const end = delay + duration;
  let elapsed = 0;
  node.getSkeleton().addFragment({
    isComplete: () => elapsed >= end,
    run() {
      elapsed += platform.director.getLastFrameInterval();
      const faded = duration > 0 ? (Math.min(elapsed, end) - delay) / duration : 1;
      const opacity = (1 - Math.max(0, faded)) * 255;
      // The picture, not the model: its parts would show through each other.
      node.getRenderObject().opacity = opacity;
      const shadow = node.getShadow();
      if (shadow) shadow.opacity = opacity;
      // The guide, who flies beside some.
      for (const child of node.getChildren()) {
        if (child instanceof Skeleton) child.opacity = opacity;
      }
      if (elapsed >= end) unit.leaveField();
    },
  });
}
