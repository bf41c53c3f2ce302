import type { SceneNode } from "./scene_node";

/** Nodes that live on being drawn: below a node in no scene nobody else calls them. */
export interface Visited {
  onVisit(): void;
}

/** Called whenever a subtree is drawn by hand, as units into their render textures. */
export function visitSubtree(node: SceneNode): void {
  if (!node.visible) return;
  if ("onVisit" in node) (node as SceneNode & Visited).onVisit();
  const children = node.getChildren();
  if (children.length === 0) return;
  for (const child of [...children]) visitSubtree(child);
}
