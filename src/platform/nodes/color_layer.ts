/*
 * Covers the design size, read once at construction, with a white texture stretched to the node's
 * size.
 */
import { graphics } from "../drawing/graphics";
import type { Color } from "../geometry";
import { platform } from "../globals";
import { SceneNode } from "./scene_node";

/** One colour over the whole screen. */
export class ColorLayer extends SceneNode {
  constructor(color: Color) {
    super();
    this.setContentSize(platform.view.getDesignSize());
    this.color = color;
    // A colour without `a` counts as opaque; `a: 0` stays 0, since `??` replaces only null and
    // undefined.
    this.opacity = color.a ?? 255;
    const pixi = graphics()?.pixi;
    if (pixi) this.setPicture(new pixi.Sprite(pixi.Texture.WHITE));
  }

  protected override layoutPicture(): void {
    this.getPicture()?.setSize(this.width, this.height);
  }
}
