import { type Color, colorNumber } from "./geometry";
import { platform } from "./globals";
import { graphics } from "./graphics";
import { SceneNode } from "./scene_node";

/** One colour over the whole screen. */
export class ColorLayer extends SceneNode {
  constructor(color: Color) {
    super();
    this.setContentSize(platform.view.getDesignSize());
    this.color = color;
    this.opacity = color.a ?? 255;
    const pixi = graphics()?.pixi;
    if (pixi) this.setPicture(new pixi.Sprite(pixi.Texture.WHITE));
  }

  /** Fades change the opacity, tints the colour: both are the layer's own. */
  protected override refreshLook(): void {
    const picture = this.getPicture();
    if (!picture) return;
    picture.tint = colorNumber(this.color);
    picture.alpha = this.opacity / 255;
  }

  protected override layoutPicture(): void {
    this.getPicture()?.setSize(this.width, this.height);
  }
}
