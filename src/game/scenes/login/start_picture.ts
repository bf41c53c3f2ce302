import { engine } from "#engine/globals";
import { ColorLayer } from "#platform/nodes/color_layer";
import { LabelNode } from "#platform/text/label_node";
import { Scene } from "../../core/navigation/scene";

/** px from the lower and the right edge. */
export const TEXT_INSET = 45;
/** Of the dark band on which the texts stand, px. */
const BAND_HEIGHT = 44;

/** The picture of the loading screens, with the version on a band that has room for a status. Gives its layer. */
export function addStartPicture(scene: Scene): ColorLayer {
  const night = new ColorLayer({ r: 0, g: 0, b: 0, a: 255 });
  scene.addChild(night, -1);
  const picture = Scene.attachBackground(night, "textures_ui:loader_start");
  // Its full width is always seen.
  picture.setScale(scene.width / picture.width);

  const band = new ColorLayer({ r: 23, g: 13, b: 43, a: 215 });
  band.setContentSize({ width: scene.width, height: BAND_HEIGHT });
  band.setPosition(0, TEXT_INSET - BAND_HEIGHT / 2);
  night.addChild(band);
  const grey = { r: 180, g: 180, b: 180 };
  const version = new LabelNode(`v${engine.application.getVersionString()}`, "Arial", 20, grey);
  version.setPosition(scene.width - TEXT_INSET, TEXT_INSET);
  night.addChild(version);
  return night;
}
