// The canvas of a place: colours as numbers from 0 to 255, changed pixel by pixel, far things first.
import { type Hex, toRgb } from "../../art/colour";
import type { Pixels } from "../../png";
import { clamp01 } from "./noise";

/** Rows or columns; the end is not included. */
export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export class Painting {
  /** Red, green, blue of each pixel, row by row. */
  readonly colours: Float32Array;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.colours = new Float32Array(width * height * 3);
  }

  get whole(): Area {
    return { left: 0, top: 0, right: this.width, bottom: this.height };
  }

  /** Lays a colour over the pixels of an area, as opaque as `cover` says (0 to 1). */
  cover(colour: Hex, cover: (x: number, y: number) => number, area = this.whole): void {
    const [r, g, b] = toRgb(colour);
    this.each(area, (x, y, i) => {
      const amount = clamp01(cover(x, y));
      if (amount > 0) this.mix(i, r, g, b, amount);
    });
  }

  /** Adds light as `strength` says (0 to 1); bright places stay below white. */
  light(colour: Hex, strength: (x: number, y: number) => number, area = this.whole): void {
    const [r, g, b] = toRgb(colour);
    this.each(area, (x, y, i) => {
      const amount = clamp01(strength(x, y));
      if (amount > 0) this.add(i, r * amount, g * amount, b * amount);
    });
  }

  each(area: Area, visit: (x: number, y: number, index: number) => void): void {
    const left = Math.max(0, Math.floor(area.left));
    const right = Math.min(this.width, Math.ceil(area.right));
    const bottom = Math.min(this.height, Math.ceil(area.bottom));
    for (let y = Math.max(0, Math.floor(area.top)); y < bottom; y++) {
      for (let x = left, i = (y * this.width + left) * 3; x < right; x++, i += 3) visit(x, y, i);
    }
  }

  mix(i: number, r: number, g: number, b: number, amount: number): void {
    const c = this.colours;
    c[i]! += (r - c[i]!) * amount;
    c[i + 1]! += (g - c[i + 1]!) * amount;
    c[i + 2]! += (b - c[i + 2]!) * amount;
  }

  add(i: number, r: number, g: number, b: number): void {
    const c = this.colours;
    c[i]! += r * (1 - c[i]! / 255);
    c[i + 1]! += g * (1 - c[i + 1]! / 255);
    c[i + 2]! += b * (1 - c[i + 2]! / 255);
  }

  /** Lays a finished drawing over the painting, its corner at `left`, `top`. */
  lay({ width, height, data }: Pixels, left = 0, top = 0): void {
    const area = { left, top, right: left + width, bottom: top + height };
    this.each(area, (x, y, i) => {
      const o = ((y - top) * width + x - left) * 4;
      const alpha = data[o + 3]!;
      if (alpha > 0) this.mix(i, data[o]!, data[o + 1]!, data[o + 2]!, alpha / 255);
    });
  }

  /** The picture, or a part of it, in another size; turned round when `isMirrored`. */
  toPixels(part: Area = this.whole, width = part.right - part.left, isMirrored = false): Pixels {
    const scale = (part.right - part.left) / width;
    const height = Math.round((part.bottom - part.top) / scale);
    const data = new Uint8Array(width * height * 4);
    // Each pixel is the mean of all it covers, so that small pictures stay calm.
    const steps = scale === 1 ? 1 : Math.ceil(scale) * 2;
    const c = this.colours;
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        const column = isMirrored ? width - 1 - x : x;
        const sum = [0, 0, 0];
        for (let step = 0; step < steps * steps; step++) {
          const sx = part.left + (column + ((step % steps) + 0.5) / steps) * scale;
          const sy = part.top + (y + (Math.floor(step / steps) + 0.5) / steps) * scale;
          const px = Math.max(0, Math.min(this.width - 1, Math.floor(sx)));
          const py = Math.max(0, Math.min(this.height - 1, Math.floor(sy)));
          const i = (py * this.width + px) * 3;
          for (let k = 0; k < 3; k++) sum[k]! += c[i + k]!;
        }
        const o = (y * width + x) * 4;
        for (let k = 0; k < 3; k++) data[o + k] = Math.round(sum[k]! / (steps * steps));
        data[o + 3] = 255;
      }
    }
    return { width, height, data };
  }
}
