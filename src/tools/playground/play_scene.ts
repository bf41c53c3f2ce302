// What a file named *.scene.ts exports as `scene`: one page of the playground.
import type { Scene } from "#platform/nodes/scene";
import type { SceneNode } from "#platform/nodes/scene_node";

export interface PlayStage {
  /** Running already when `open` is called; 1365 × 768 design pixels, y up. */
  scene: Scene;
  width: number;
  height: number;
  /** Puts a node in the middle, or where it is told. */
  add(node: SceneNode, x?: number, y?: number): void;
}

export interface PlayScene {
  title: string;
  /** May return a promise: the page counts as open when it is kept. */
  open(stage: PlayStage): unknown;
}
