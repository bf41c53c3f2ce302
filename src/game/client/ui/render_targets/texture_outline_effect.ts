/*
 * Hands colour, thickness and texel size to an outline shader. Attaching sends all three and
 * remembers the sprite; a setter only marks a change, which the next `update` sends to the same
 * program.
 */
import type { ShaderProgram } from "#platform/drawing/shader_program";
import type { Color } from "#platform/geometry";
import type { Sprite } from "#platform/nodes/sprite";
import { TextureEffect } from "./texture_effect";

/** A line around the opaque parts of the picture. */
export class TextureOutlineEffect extends TextureEffect {
  protected readonly fragmentFile = "common:shaders/outline.fsh";
  private owner: Sprite | undefined;
  private isDirty = false;
  private thickness: number;

  /** Colour components from 0 to 255; thickness in the picture's pixels, 0 counting as 1. */
  constructor(
    private color: Color = { r: 255, g: 255, b: 255 },
    thickness = 1,
  ) {
    super();
    this.thickness = thickness || 1;
  }

  setColor(color: Color): void {
    this.color = color;
    this.isDirty = true;
  }

  setThickness(thickness: number): void {
    this.thickness = thickness;
    this.isDirty = true;
  }

  override update(): void {
    super.update();
    // A change made before attaching needs no resend, since `attach` sends the current values.
    if (this.isDirty && this.program && this.owner) this.setUniforms(this.program, this.owner);
  }

  protected override setUniforms(program: ShaderProgram, sprite: Sprite): void {
    this.owner = sprite;
    this.isDirty = false;
    const { r, g, b } = this.color;
    // One texel in texture coordinates: a sprite of 16 by 8 gives 1/16 and 1/8.
    program.setUniform("u_pixelSize", 1 / sprite.width, 1 / sprite.height);
    program.setUniform("u_outlineColor", r / 255, g / 255, b / 255);
    program.setUniform("u_thickness", this.thickness);
  }
}
