// One rectangle of a texture drawn through a shader program of the game's own.

import type { BindGroup, Buffer, Geometry, Mesh, Shader } from "pixi.js";
import type { Rect } from "../geometry";
import type { Pixi } from "./graphics";
import type { ShaderProgram } from "./shader_program";
import type { Texture } from "./texture";

/** x, y, u, v */
const CORNERS = 16;

/**
 * The geometry and the shader are built once; `show` then rewrites the corners and swaps the
 * texture, so one instance shows one rectangle at a time.
 */
export class ShadedQuad {
  readonly mesh: Mesh<Geometry, Shader>;
  private readonly corners: Buffer;
  private readonly resources: BindGroup;

  constructor(
    private readonly pixi: Pixi,
    program: ShaderProgram,
  ) {
    const vertexUsage = pixi.BufferUsage.VERTEX | pixi.BufferUsage.COPY_DST;
    // Position and texture coordinates share this buffer: each of the four vertices takes 16
    // bytes, with x, y at byte 0 and u, v at byte 8.
    this.corners = new pixi.Buffer({ data: new Float32Array(CORNERS), usage: vertexUsage });
    const buffer = this.corners;
    // Four vertices of four ones: opaque white, which leaves colours unchanged when a shader
    // multiplies by a_color.
    const white = new pixi.Buffer({ data: new Float32Array(16).fill(1), usage: vertexUsage });
    const geometry = new pixi.Geometry({
      attributes: {
        a_position: { buffer, format: "float32x2", stride: 16, offset: 0 },
        a_color: { buffer: white, format: "float32x4", stride: 16, offset: 0 },
        a_texCoord: { buffer, format: "float32x2", stride: 16, offset: 8 },
      },
      indexBuffer: new Uint16Array([0, 1, 2, 0, 2, 3]),
    });
    this.resources = new pixi.BindGroup();
    // Slot 0 is uTexture in the group map below, and `show` replaces it there.
    this.resources.setResourceUnwatched(pixi.Texture.EMPTY.source, 0);
    if (program.uniforms) this.resources.setResourceUnwatched(program.uniforms, 1);
    const shader = new pixi.Shader({
      glProgram: program.glProgram!,
      groups: { 0: this.resources },
      groupMap: { 0: { 0: "uTexture", 1: "values" } },
    });
    this.mesh = new pixi.Mesh({ geometry, shader });
    this.mesh.eventMode = "none";
  }

  /** `rect` in the texture's pixels, y down; the mesh is as large. */
  show(texture: Texture, rect: Rect): void {
    // Pixels become fractions of the texture: x 32 and width 64 in a texture 128 wide give 0.25
    // and 0.75.
    const left = rect.x / texture.width;
    const top = rect.y / texture.height;
    const right = (rect.x + rect.width) / texture.width;
    const bottom = (rect.y + rect.height) / texture.height;
    const { width, height } = rect;
    // The corners go round from the upper left, as the index triangles 0, 1, 2 and 0, 2, 3 expect.
    this.corners.data.set([
      ...[0, 0, left, top],
      ...[width, 0, right, top],
      ...[width, height, right, bottom],
      ...[0, height, left, bottom],
    ]);
    this.corners.update();
    // The source is read only here, so a texture filled later needs another `show`.
    this.resources.setResourceUnwatched(texture.source ?? this.pixi.Texture.EMPTY.source, 0);
  }
}
