import type { Size } from "#platform/geometry";

/** Room for arms, weapons and leaps around a standing model. */
const ROOM_X = 2.8;
const ROOM_Y = 1.5;

/** The smallest power of two that is not below the whole part. */
export function nextPowerOfTwo(value: number): number {
  return 2 ** Math.ceil(Math.log2(Math.max(1, Math.floor(value))));
}

interface TextureRule {
  /** By which the file's own units become px. */
  scale: number;
  marginX: number;
  /** Largest edge. */
  limit: number;
}

/** Size of the picture that a model is drawn into; `model` is the size that its file declares. */
export function modelTextureSize(model: Size, { scale, marginX, limit }: TextureRule): Size {
  return {
    width: Math.min(nextPowerOfTwo(model.width * scale * ROOM_X) + marginX, limit),
    height: Math.min(nextPowerOfTwo(model.height * scale * ROOM_Y), limit),
  };
}
