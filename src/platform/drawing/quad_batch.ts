// Textured quads as the graphics card takes them, written anew whenever a picture changes.
// The arrays are kept and grow only when a picture is bigger than any before. No PixiJS here.

import { type AffineTransform, clampByte } from "../geometry";
import type { Texture } from "./texture";

/** x, y, u, v, colour (four bytes), texture slot */
export const FLOATS_PER_VERTEX = 6;
export const FLOATS_PER_QUAD = FLOATS_PER_VERTEX * 4;
/** As many as 16-bit indices reach. */
const MAX_QUADS = 16000;
export const MAX_TEXTURES = 16;

let lastBatchId = 0;

/** Quads that one draw call shows: at most 16 textures. */
export class QuadBatch {
  floats = new Float32Array(FLOATS_PER_QUAD * 32);
  colors = new Uint32Array(this.floats.buffer);
  quadCount = 0;
  readonly textures: Texture[] = [];
  textureCount = 0;
  private id = 0;

  begin(): void {
    this.quadCount = 0;
    this.textureCount = 0;
    lastBatchId += 1;
    this.id = lastBatchId;
  }

  /** The texture's slot, or -1 when the batch is full. */
  slotFor(texture: Texture): number {
    if (this.quadCount === MAX_QUADS) return -1;
    if (texture.batchId === this.id) return texture.batchSlot;
    if (this.textureCount === MAX_TEXTURES) return -1;
    texture.batchId = this.id;
    texture.batchSlot = this.textureCount;
    this.textures[this.textureCount] = texture;
    this.textureCount += 1;
    return texture.batchSlot;
  }

  /** Room for one more quad; returns where its floats start. */
  claimQuad(): number {
    const start = this.quadCount * FLOATS_PER_QUAD;
    if (start + FLOATS_PER_QUAD > this.floats.length) {
      const larger = new Float32Array(this.floats.length * 2);
      larger.set(this.floats);
      this.floats = larger;
      this.colors = new Uint32Array(larger.buffer);
    }
    this.quadCount += 1;
    return start;
  }
}

/** Part of a texture, as fractions of its size. */
export interface TextureCorners {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A picture of any number of quads, drawn in the order in which they were added. */
export class QuadPicture {
  readonly batches: QuadBatch[] = [new QuadBatch()];
  batchCount = 0;
  /** Grows with every change; whoever draws compares it with what it drew last. */
  version = 0;

  clear(): void {
    this.batchCount = 0;
    this.version += 1;
  }

  /** The batch that the next quad of this texture goes to. */
  batchFor(texture: Texture): QuadBatch {
    this.version += 1;
    if (this.batchCount > 0) {
      const last = this.batches[this.batchCount - 1]!;
      if (last.slotFor(texture) >= 0) return last;
    }
    if (this.batchCount === this.batches.length) this.batches.push(new QuadBatch());
    const next = this.batches[this.batchCount]!;
    this.batchCount += 1;
    next.begin();
    next.slotFor(texture);
    return next;
  }

  /** The rectangle (x, y) to (x + width, y + height), moved by `t`; `color` comes from packColor. */
  addQuad(
    texture: Texture,
    t: AffineTransform,
    x: number,
    y: number,
    width: number,
    height: number,
    uv: TextureCorners,
    color: number,
  ): void {
    const batch = this.batchFor(texture);
    const slot = texture.batchSlot;
    const at = batch.claimQuad();
    const { floats, colors } = batch;
    const right = x + width;
    const bottom = y + height;
    const { a, b, c, d, tx, ty } = t;
    floats[at] = a * x + c * y + tx;
    floats[at + 1] = b * x + d * y + ty;
    floats[at + 2] = uv.left;
    floats[at + 3] = uv.top;
    colors[at + 4] = color;
    floats[at + 5] = slot;
    floats[at + 6] = a * right + c * y + tx;
    floats[at + 7] = b * right + d * y + ty;
    floats[at + 8] = uv.right;
    floats[at + 9] = uv.top;
    colors[at + 10] = color;
    floats[at + 11] = slot;
    floats[at + 12] = a * right + c * bottom + tx;
    floats[at + 13] = b * right + d * bottom + ty;
    floats[at + 14] = uv.right;
    floats[at + 15] = uv.bottom;
    colors[at + 16] = color;
    floats[at + 17] = slot;
    floats[at + 18] = a * x + c * bottom + tx;
    floats[at + 19] = b * x + d * bottom + ty;
    floats[at + 20] = uv.left;
    floats[at + 21] = uv.bottom;
    colors[at + 22] = color;
    floats[at + 23] = slot;
  }
}

/** Channels 0 to 255 into the four bytes that the card reads, the colour already times its alpha. */
export function packColor(red: number, green: number, blue: number, alpha: number): number {
  const a = clampByte(alpha);
  const share = a / 255;
  return (
    ((a << 24) |
      ((clampByte(blue) * share) << 16) |
      ((clampByte(green) * share) << 8) |
      (clampByte(red) * share)) >>>
    0
  );
}
