import { TextureEffect } from "./texture_effect";

/** Draws the picture as it is. */
export class TextureDefaultEffect extends TextureEffect {
  protected readonly fragmentFile = "common:shaders/generic_frag.fsh";
}
