/*
 * Turns SVG text into four arrays with one number per pixel, ready for blurring and shading. The
 * constructor has the drawing rendered to bytes, resamples them at slightly shifted places to
 * roughen the outlines, and blurs the result if asked. Colours are weighted by cover from the
 * start, so blending neighbours does not pull in the colour of transparent pixels. Large empty
 * areas are found beforehand and skipped.
 */
import { drawSvg } from "../../png";
import { blurred } from "./blur";
import { clamp01, noise } from "./noise";

/**
 * Skipping spares one tile around anything drawn. With noise between 0 and 1 a pixel is fetched
 * from at most 0.75 times `rough` away, which has to stay below this size.
 */
const TILE = 16;

/** A flat drawing as numbers: colours from 0 to 255, already multiplied by cover, and cover from 0 to 1. */
export class Sheet {
  readonly red: Float32Array;
  readonly green: Float32Array;
  readonly blue: Float32Array;
  readonly cover: Float32Array;

  /** Outlines wander by `rough` pixels; `soft` puts all out of focus. */
  constructor(
    drawing: string,
    readonly width: number,
    readonly height: number,
    rough: number,
    soft = 0,
  ) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`;
    const channel = () => new Float32Array(width * height);
    [this.red, this.green, this.blue, this.cover] = [channel(), channel(), channel(), channel()];
    this.take(drawSvg(svg).data, rough);
    if (soft === 0) return;
    const soften = (values: Float32Array) => blurred(values, width, height, soft);
    this.red = soften(this.red);
    this.green = soften(this.green);
    this.blue = soften(this.blue);
    this.cover = soften(this.cover);
  }

  /**
   * Takes the nearest pixel; places outside the sheet read its border.
   */
  coverAt(x: number, y: number): number {
    const column = Math.max(0, Math.min(this.width - 1, Math.round(x)));
    return this.cover[Math.max(0, Math.min(this.height - 1, Math.round(y))) * this.width + column]!;
  }

  private take(data: Uint8Array, rough: number): void {
    const { width, height } = this;
    const isEmpty = emptyTiles(data, width, height);
    for (let y = 0, p = 0; y < height; y++) {
      for (let x = 0; x < width; x++, p++) {
        if (isEmpty(x, y)) continue;
        // The second noise is read at an offset, so that sideways and vertical shifts do not move
        // together.
        const fromX = rough ? x + (noise(x * 2.2, y * 2.2) - 0.5) * rough * 1.5 : x;
        const fromY = rough ? y + (noise(x * 2.2 + 170, y * 2.2 + 90) - 0.5) * rough * 1.5 : y;
        // Stops one short of the border because the right and lower neighbours are read too. In
        // the last column `left` is `width - 2` and `u` is 1, so that pixel still gets its full
        // share.
        const left = Math.max(0, Math.min(width - 2, Math.floor(fromX)));
        const top = Math.max(0, Math.min(height - 2, Math.floor(fromY)));
        const u = clamp01(fromX - left);
        const v = clamp01(fromY - top);
        // Bit 0 of `corner` means right and bit 1 means lower; the four shares add up to 1.
        for (let corner = 0; corner < 4; corner++) {
          const share = (corner & 1 ? u : 1 - u) * (corner & 2 ? v : 1 - v);
          const o = ((top + (corner >> 1)) * width + left + (corner & 1)) * 4;
          const cover = (data[o + 3]! / 255) * share;
          if (cover === 0) continue;
          this.red[p]! += data[o]! * cover;
          this.green[p]! += data[o + 1]! * cover;
          this.blue[p]! += data[o + 2]! * cover;
          this.cover[p]! += cover;
        }
      }
    }
  }
}

/** Tells where nothing is drawn nearby, which is most of a layer. */
function emptyTiles(
  data: Uint8Array,
  width: number,
  height: number,
): (x: number, y: number) => boolean {
  // One spare tile on every side lets the marking below touch all neighbours without leaving the
  // array or wrapping into another row.
  const columns = Math.ceil(width / TILE) + 2;
  const used = new Uint8Array(columns * (Math.ceil(height / TILE) + 2));
  for (let y = 0, o = 3; y < height; y++) {
    for (let x = 0; x < width; x++, o += 4) {
      if (data[o] === 0) continue;
      const tile = (Math.floor(y / TILE) + 1) * columns + Math.floor(x / TILE) + 1;
      // 2 means the neighbours are already marked, 1 that only a neighbour has something drawn.
      if (used[tile] === 2) continue;
      for (const row of [-columns, 0, columns]) {
        for (let i = tile + row - 1; i <= tile + row + 1; i++) used[i] ||= 1;
      }
      used[tile] = 2;
    }
  }
  return (x, y) => used[(Math.floor(y / TILE) + 1) * columns + Math.floor(x / TILE) + 1] === 0;
}
