import type { SceneNode } from "./scene_node";

/**
 * Freezes everything that runs now on the nodes below `root`, not on `root` itself. What is started later
 * runs, also on frozen nodes. Returns the way to let it all go on.
 */
export function pauseSubtree(root: SceneNode): () => void {
  const thaws: (() => void)[] = [];
  const freezeBelow = (node: SceneNode) => {
    for (const child of node.getChildren()) {
      thaws.push(child.freeze());
      freezeBelow(child);
    }
  };
  freezeBelow(root);
  return () => {
    for (const thaw of thaws.splice(0)) thaw();
  };
}
