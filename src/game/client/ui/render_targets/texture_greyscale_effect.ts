/*
 * Names only the shader file; it sets no uniforms of its own.
 */
import { TextureEffect } from "./texture_effect";

export class TextureGreyscaleEffect extends TextureEffect {
  protected readonly fragmentFile = "common:shaders/greyscale.fsh";
}
