import { Assets } from "#engine/resources/assets";
import { HorizontalAlignment, VerticalAlignment } from "#engine/ui/alignment";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { ColorLayer } from "#platform/nodes/color_layer";
import { Sprite } from "#platform/nodes/sprite";
import { giveRoot } from "../../core/navigation/root_of";
import type { Scene } from "../../core/navigation/scene";

/**
 * The splash that stands while a remembered way to log in is taken up again: black, with the game's logo.
 * Gives the empty label beneath the logo.
 */
export function initLoginSceneUI(scene: Scene): Label {
  const night = new ColorLayer({ r: 0, g: 0, b: 0, a: 255 });
  scene.addChild(night, -1);
  const logo = new Sprite(Assets.loadTexture("textures_ui:img_logo"));
  logo.setPosition(scene.width / 2, scene.height / 2);
  night.addChild(logo, 10);

  const root = new Widget();
  const label = new Label(root);
  label.setAnchor({ self: { x: 0.5, y: 0.5 }, parent: { x: 0.5, y: 0.75 } });
  label.setAlignment(HorizontalAlignment.Center, VerticalAlignment.Center);
  label.setTextStyle({
    font_id: "fonts:Arimo-BoldItalic.ttf",
    font_size: 40,
    text_color: { r: 255, g: 255, b: 255, a: 255 },
  });
  giveRoot(scene, 0, root);
  return label;
}
