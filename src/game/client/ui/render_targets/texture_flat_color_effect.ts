/*
 * Sends one colour, fixed at construction, to the shader when the effect is attached.
 */
import type { ShaderProgram } from "#platform/drawing/shader_program";
import { type ShaderColor, TextureEffect } from "./texture_effect";

/** Fills the picture's shape with one colour. */
export class TextureFlatColorEffect extends TextureEffect {
  /**
   * Typed as `string`, not as its literal, so that a subclass can name another shader.
   */
  protected readonly fragmentFile: string = "common:shaders/flat.fsh";

  constructor(private readonly color: ShaderColor) {
    super();
  }

  protected override setUniforms(program: ShaderProgram): void {
    const { r, g, b, a } = this.color;
    program.setUniform("u_color", r, g, b, a);
  }
}
