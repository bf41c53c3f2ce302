import { TextureFlatColorEffect } from "./texture_flat_color_effect";

/** Shades the picture with a colour. */
export class TextureShadingEffect extends TextureFlatColorEffect {
  protected override readonly fragmentFile = "common:shaders/shading.fsh";
}
