import { contains } from "../geometry";
import { platform } from "../globals";
import type { SceneNode } from "../nodes/scene_node";
import type { InputTouch } from "./input";

/**
 * Tells of touches that begin on a node's box, unless somebody above has taken them, and of those of them that end
 * there, until its clean-up.
 */
export function listenToTouchesOn(
  node: SceneNode,
  hooks: { onBegan?: () => void; onEnded?: () => void },
): void {
  const isOn = (touch: InputTouch) => contains(node.getBoundingBoxToWorld(), touch.getLocation());
  platform.input.addListener(
    {
      kind: "touch",
      onTouchBegan: (touch) => {
        if (touch.isTaken || !isOn(touch)) return false;
        hooks.onBegan?.();
        return hooks.onEnded !== undefined;
      },
      onTouchEnded: (touch) => {
        if (isOn(touch)) hooks.onEnded?.();
      },
    },
    node,
  );
}
