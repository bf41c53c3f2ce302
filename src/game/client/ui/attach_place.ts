import { engine } from "#engine/globals";
import { ColorLayer } from "#platform/nodes/color_layer";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Scene } from "../../core/navigation/scene";

const DUSK = { r: 42, g: 30, b: 66 };

/** The picture behind a screen. A place that has none lies in the dusk: the game goes on there, too. */
export function attachPlace(parent: SceneNode, assetId: string | undefined): void {
  if (assetId && engine.assets.getPictureUrl(assetId)) Scene.attachBackground(parent, assetId);
  else parent.addChild(new ColorLayer(DUSK));
}
