// What all shader effects share: one sprite is drawn through a program of its own.
import { Assets } from "#engine/resources/assets";
import { ShaderProgram } from "#platform/drawing/shader_program";
import type { Sprite } from "#platform/nodes/sprite";
import { Utils } from "../utils";

export abstract class TextureEffect {
  protected program: ShaderProgram | undefined;
  protected abstract readonly fragmentFile: string;

  /** A missing shader file leaves the sprite as it was. */
  attach(sprite: Sprite): void {
    const source = (file: string) => Assets.load(file) as string;
    const vertexFile = Utils.getDefaultVertexShaderFilename();
    const program = new ShaderProgram(source(vertexFile), source(this.fragmentFile));
    program.retain();
    this.program?.release();
    this.program = program;
    sprite.program = program;
    this.setUniforms(program, sprite);
  }

  /** The sprite keeps the program until it gets another. */
  detach(_sprite: Sprite): void {}

  /** Before each drawing. */
  update(): void {
    this.program?.use();
  }

  dispose(): void {
    this.program?.release();
    this.program = undefined;
  }

  protected setUniforms(_program: ShaderProgram, _sprite: Sprite): void {}
}

/** Components from 0 to 1. */
export interface ShaderColor {
  r: number;
  g: number;
  b: number;
  a: number;
}
