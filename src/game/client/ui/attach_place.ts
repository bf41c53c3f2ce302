import { engine } from "#engine/globals";
import { ColorLayer } from "#platform/nodes/color_layer";
import type { SceneNode } from "#platform/nodes/scene_node";
import { Sprite } from "#platform/nodes/sprite";
import { Scene } from "../../core/navigation/scene";

const DUSK = { r: 42, g: 30, b: 66 };

/** The picture behind a screen. A place that has none lies in the dusk: the game goes on there, too. */
export function attachPlace(parent: SceneNode, assetId: string | undefined): Sprite | undefined {
  if (assetId && engine.assets.getPictureUrl(assetId))
    return Scene.attachBackground(parent, assetId);
  parent.addChild(new ColorLayer(DUSK));
  return undefined;
}

/** Mirror images all around the picture, out of sight until it is shaken. */
export function continueBeyondEdges(picture: Sprite): void {
  const texture = picture.getTexture();
  if (!texture) return;
  const surround = () => {
    for (const column of [-1, 0, 1]) {
      for (const row of column === 0 ? [-1, 1] : [-1, 0, 1]) {
        const mirrored = new Sprite(texture);
        mirrored.setScale(column === 0 ? 1 : -1, row === 0 ? 1 : -1);
        // A pixel under the picture, so that no seam opens.
        const { width, height } = texture;
        mirrored.setPosition(width / 2 + column * (width - 1), height / 2 + row * (height - 1));
        picture.addChild(mirrored, -1);
      }
    }
  };
  if (texture.width > 0) surround();
  else texture.whenFilled(surround);
}
