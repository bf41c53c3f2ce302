// Shows a QuadPicture through PixiJS: one mesh for each of its batches.

import type {
  BindGroup,
  Buffer,
  Container,
  Geometry,
  GlProgram,
  Mesh,
  Shader,
  TextureSource,
} from "pixi.js";
import { type Graphics, graphics, type Pixi } from "./graphics";
import { FLOATS_PER_VERTEX, MAX_TEXTURES, type QuadBatch, type QuadPicture } from "./quad_batch";

const STRIDE = FLOATS_PER_VERTEX * 4;
/** Some more than a batch asks for: a clipped quad may become several. */
const INDEXED_QUADS = 16383;

const VERTEX = `
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in float aSlot;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform vec4 uColor;
out vec2 vUV;
out vec4 vColor;
flat out int vSlot;
void main() {
  mat3 matrix = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix;
  gl_Position = vec4((matrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = aUV;
  vColor = aColor * uColor * uWorldColorAlpha;
  vSlot = int(aSlot + 0.5);
}`;

function fragmentSource(textureCount: number): string {
  const slots = Array.from({ length: textureCount }, (_, slot) => slot);
  return `
in vec2 vUV;
in vec4 vColor;
flat in int vSlot;
${slots.map((slot) => `uniform sampler2D uTexture${slot};`).join("\n")}
out vec4 finalColor;
void main() {
  vec4 texel = vec4(0.0);
  ${slots.map((slot) => `if (vSlot == ${slot}) texel = texture(uTexture${slot}, vUV);`).join("\n  else ")}
  finalColor = texel * vColor;
}`;
}

/** Weak graphics cards pay for each texture that a shader could read, so there is one for few, some and many. */
const SAMPLER_COUNTS = [1, 4, MAX_TEXTURES] as const;

const programs = new Map<number, GlProgram>();

function programFor(pixi: Pixi, samplers: number): GlProgram {
  const program =
    programs.get(samplers) ??
    pixi.GlProgram.from({
      vertex: `#version 300 es${VERTEX}`,
      fragment: `#version 300 es${fragmentSource(samplers)}`,
      name: "quads",
    });
  programs.set(samplers, program);
  return program;
}

/** At the start: else the first screen or fight that needs one would stand still for it. */
export function compileQuadPrograms({ pixi, renderer }: Graphics): void {
  for (const samplers of SAMPLER_COUNTS) {
    const shader = new pixi.Shader({ glProgram: programFor(pixi, samplers), resources: {} });
    renderer.shader.bind(shader, true);
  }
}

/** Two triangles a quad, the same for every batch. */
const QUAD_CORNERS = [0, 1, 2, 0, 2, 3];
let quadIndices: Uint16Array | undefined;

function sharedIndices(): Uint16Array {
  if (quadIndices) return quadIndices;
  quadIndices = new Uint16Array(INDEXED_QUADS * 6);
  for (let index = 0; index < quadIndices.length; index++) {
    quadIndices[index] = Math.floor(index / 6) * 4 + QUAD_CORNERS[index % 6]!;
  }
  return quadIndices;
}

let indexBuffer: Buffer | undefined;

/**
 * The textures of one mesh. PixiJS would subscribe each mesh to each texture it ever showed, and textures live
 * for the whole run: they are bound unwatched, and a slot out of use lets go of its texture.
 */
class TextureSlots {
  readonly group: BindGroup;
  readonly names: Record<number, string> = {};
  private readonly empty: TextureSource;

  constructor(
    pixi: Pixi,
    private readonly count: number,
  ) {
    this.group = new pixi.BindGroup();
    this.empty = pixi.Texture.EMPTY.source;
    for (let slot = 0; slot < count; slot++) {
      this.names[slot] = `uTexture${slot}`;
      this.group.setResourceUnwatched(this.empty, slot);
    }
  }

  bind(batch: QuadBatch): void {
    for (let slot = 0; slot < this.count; slot++) {
      const source = slot < batch.textureCount ? batch.textures[slot]?.source : undefined;
      this.group.setResourceUnwatched(source ?? this.empty, slot);
    }
    batch.textures.length = batch.textureCount;
  }
}

class BatchMesh {
  readonly mesh: Mesh<Geometry, Shader>;
  private readonly geometry: Geometry;
  private readonly vertices: Buffer;
  private readonly textures: TextureSlots;
  private readonly shaders = new Map<number, Shader>();

  constructor(
    private readonly pixi: Pixi,
    private readonly batch: QuadBatch,
  ) {
    this.vertices = new pixi.Buffer({
      data: batch.floats,
      usage: pixi.BufferUsage.VERTEX | pixi.BufferUsage.COPY_DST,
    });
    if (!indexBuffer) {
      const { INDEX, COPY_DST, STATIC } = pixi.BufferUsage;
      const usage = INDEX | COPY_DST | STATIC;
      indexBuffer = new pixi.Buffer({ data: sharedIndices(), usage });
      indexBuffer.autoGarbageCollect = false;
    }
    const buffer = this.vertices;
    this.geometry = new pixi.Geometry({
      attributes: {
        aPosition: { buffer, format: "float32x2", stride: STRIDE, offset: 0 },
        aUV: { buffer, format: "float32x2", stride: STRIDE, offset: 8 },
        aColor: { buffer, format: "unorm8x4", stride: STRIDE, offset: 16 },
        aSlot: { buffer, format: "float32", stride: STRIDE, offset: 20 },
      },
      indexBuffer,
    });
    this.textures = new TextureSlots(pixi, MAX_TEXTURES);
    const shader = this.shaderFor(SAMPLER_COUNTS[0]);
    this.mesh = new pixi.Mesh({ geometry: this.geometry, shader });
    this.mesh.eventMode = "none";
  }

  private shaderFor(samplers: number): Shader {
    const { pixi, textures, shaders } = this;
    const known = shaders.get(samplers);
    if (known) return known;
    const shader = new pixi.Shader({
      glProgram: programFor(pixi, samplers),
      groups: { 0: textures.group },
      groupMap: { 0: textures.names },
    });
    shaders.set(samplers, shader);
    return shader;
  }

  upload(): void {
    const { batch } = this;
    if (this.vertices.data === batch.floats) {
      this.vertices.update(batch.quadCount * STRIDE * 4);
    } else {
      this.vertices.data = batch.floats;
    }
    this.geometry.indexCount = batch.quadCount * 6;
    this.mesh.visible = batch.quadCount > 0;
    this.textures.bind(batch);
    const samplers = SAMPLER_COUNTS.find((count) => count >= batch.textureCount) ?? MAX_TEXTURES;
    this.mesh.shader = this.shaderFor(samplers);
  }
}

export class QuadView {
  readonly container: Container;
  private readonly meshes: BatchMesh[] = [];
  private shownVersion = -1;

  /** Undefined without a page. `write` may bring the picture up to date right before it is drawn. */
  static for(picture: QuadPicture, write?: () => void): QuadView | undefined {
    const pixi = graphics()?.pixi;
    return pixi && new QuadView(pixi, picture, write);
  }

  private constructor(
    private readonly pixi: Pixi,
    private readonly picture: QuadPicture,
    private readonly write: (() => void) | undefined,
  ) {
    this.container = new pixi.Container();
    this.container.eventMode = "none";
    // Runs right before PixiJS draws, on the screen and into render textures alike.
    this.container.onRender = () => this.upload();
  }

  private upload(): void {
    const { picture, meshes } = this;
    this.write?.();
    if (this.shownVersion === picture.version) return;
    this.shownVersion = picture.version;
    for (let index = 0; index < picture.batchCount; index++) {
      if (index === meshes.length) {
        const made = new BatchMesh(this.pixi, picture.batches[index]!);
        meshes.push(made);
        this.container.addChild(made.mesh);
      }
      meshes[index]!.upload();
    }
    for (let index = picture.batchCount; index < meshes.length; index++) {
      meshes[index]!.mesh.visible = false;
    }
  }
}
