// A shader of the game's own. Its files are GLSL ES 1.00 and follow one convention:
//   attributes   a_position (vec2), a_color (vec4), a_texCoord (vec2)
//   from here    uProjectionMatrix, uWorldTransformMatrix, uTransformMatrix (mat3), uWorldColorAlpha, uColor
//                (vec4: opacity and colour of the node), uTexture (the sprite's picture)
//   from effects float, vec2, vec3 and vec4 uniforms whose names begin with "u_"
// All colours carry their alpha already.

import type { GlProgram, UniformGroup } from "pixi.js";
import { graphics } from "./graphics";

const SIZES: Readonly<Record<string, number>> = { float: 1, vec2: 2, vec3: 3, vec4: 4 };
const TYPES = ["", "f32", "vec2<f32>", "vec3<f32>", "vec4<f32>"] as const;

export class ShaderProgram {
  /** PixiJS keeps one compiled program for equal sources; the values below are this program's own. */
  readonly glProgram: GlProgram | undefined;
  readonly uniforms: UniformGroup | undefined;
  private readonly values = new Map<string, Float32Array>();

  constructor(vertexSource: string, fragmentSource: string) {
    for (const [, type, name] of `${vertexSource}\n${fragmentSource}`.matchAll(
      /^\s*uniform\s+(?:(?:lowp|mediump|highp)\s+)?(float|vec[234])\s+(u_\w+)\s*;/gm,
    )) {
      this.values.set(name!, new Float32Array(SIZES[type!]!));
    }
    const pixi = graphics()?.pixi;
    if (!pixi) return;
    this.glProgram = pixi.GlProgram.from({
      vertex: vertexSource,
      fragment: fragmentSource,
      name: "effect",
    });
    const structure: ConstructorParameters<typeof UniformGroup>[0] = {};
    for (const [name, value] of this.values) {
      const type = TYPES[value.length]!;
      structure[name] = { value: value.length === 1 ? 0 : value, type: type || "f32" };
    }
    this.uniforms = new pixi.UniformGroup(structure);
  }

  /** One to four numbers; a name that the sources lack changes nothing. */
  setUniform(name: string, ...values: number[]): void {
    const held = this.values.get(name);
    if (!held) return;
    held.set(values.slice(0, held.length));
    if (!this.uniforms) return;
    if (held.length === 1) this.uniforms.uniforms[name] = held[0]!;
    this.uniforms.update();
  }

  getUniform(name: string): number[] | undefined {
    const held = this.values.get(name);
    return held && [...held];
  }

  /** Programs become current by themselves when their sprite is drawn. */
  use(): void {}

  /** Compiled programs are shared and few, the rest goes with the object: nothing to count. */
  retain(): void {}

  release(): void {}
}
