// Puts a flat drawing into a painting and makes it part of the scene: worn outlines, brush marks, light
// along its edges, haze at its foot.
import { type Hex, toRgb } from "../../art/colour";
import { drawSvg } from "../../png";
import { blurred } from "./blur";
import { clamp01, lerp, noise, smoothStep } from "./noise";
import type { Painting } from "./painting";

/** The light that a whole place shares. */
export interface Lamp {
  x: number;
  y: number;
  colour: Hex;
}

export interface LayerLook {
  lamp?: Lamp;
  /** Strength of the bright line on edges that face the lamp. */
  rim?: number;
  rimWidth?: number;
  /** Soft light and shade of the whole mass, 0 to 1. */
  volume?: number;
  /** How far outlines wander, in pixels. */
  rough?: number;
  /** Strength of the brush marks. */
  texture?: number;
  /** Air between the eye and this layer: even, and growing from the row `from` to the row `to`. */
  haze?: { colour: Hex; even?: number; foot?: number; from?: number; to?: number };
  /** Out of focus, in pixels. */
  soft?: number;
  opacity?: number;
}

export function layer(painting: Painting, drawing: string, look: LayerLook = {}): void {
  const { width, height } = painting;
  const { lamp, rim = 0.7, rimWidth = 3, volume = 0.35, rough = 3, texture = 0.16, haze } = look;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`;
  const sheet = moved(drawSvg(svg).data, width, height, rough);
  if (look.soft)
    for (let c = 0; c < 4; c++) sheet[c] = blurred(sheet[c]!, width, height, look.soft);
  const [red, green, blue, alpha] = sheet as [
    Float32Array,
    Float32Array,
    Float32Array,
    Float32Array,
  ];
  const mass = lamp && volume > 0 ? blurred(alpha, width, height, 16) : alpha;
  const light = toRgb(lamp?.colour ?? "#ffffff");
  const air = toRgb(haze?.colour ?? "#ffffff");
  const at = (sheet: Float32Array, x: number, y: number) =>
    sheet[
      Math.max(0, Math.min(height - 1, Math.round(y))) * width +
        Math.max(0, Math.min(width - 1, Math.round(x)))
    ]!;
  painting.each(painting.whole, (x, y, i) => {
    const p = i / 3;
    const cover = alpha[p]!;
    if (cover < 0.004) return;
    // Colours were kept multiplied by their cover.
    let r = red[p]! / cover;
    let g = green[p]! / cover;
    let b = blue[p]! / cover;
    const mark =
      1 +
      (noise(x * 0.9 + y * 0.25, y * 0.55) * 0.65 + noise(x * 3.1, y * 2.3) * 0.35 - 0.5) * texture;
    r *= mark;
    g *= mark;
    b *= mark;
    if (lamp) {
      const dx = lamp.x - x;
      const dy = lamp.y - y;
      const distance = Math.hypot(dx, dy) || 1;
      const [ux, uy] = [dx / distance, dy / distance];
      const near = clamp01(1.25 - distance / 1300);
      if (volume > 0) {
        const slope = (mass[p]! - at(mass, x + ux * 22, y + uy * 22)) * volume;
        const shade = 1 + Math.min(0, slope) * 0.9;
        r = r * shade + Math.max(0, slope) * light[0] * 0.5 * near;
        g = g * shade + Math.max(0, slope) * light[1] * 0.5 * near;
        b = b * shade + Math.max(0, slope) * light[2] * 0.5 * near;
      }
      if (rim > 0) {
        const open =
          (1 - at(alpha, x + ux * rimWidth, y + uy * rimWidth)) * 0.75 +
          (1 - at(alpha, x + ux * rimWidth * 3, y + uy * rimWidth * 3)) * 0.25;
        const edge = clamp01(open * rim * near);
        r = lerp(r, light[0], edge);
        g = lerp(g, light[1], edge);
        b = lerp(b, light[2], edge);
      }
    }
    if (haze) {
      const { even = 0, foot = 0, from = 0, to = height } = haze;
      const veil = clamp01(
        even + foot * smoothStep(from, to, y + (noise(x / 3, y / 3) - 0.5) * 40),
      );
      r = lerp(r, air[0], veil);
      g = lerp(g, air[1], veil);
      b = lerp(b, air[2], veil);
    }
    painting.mix(i, r, g, b, cover * (look.opacity ?? 1));
  });
}

/** The four channels, 0 to 255 and 0 to 1, colours multiplied by cover; outlines wander by `rough`. */
function moved(data: Uint8Array, width: number, height: number, rough: number): Float32Array[] {
  const sheet = [0, 1, 2, 3].map(() => new Float32Array(width * height));
  const [red, green, blue, alpha] = sheet as [
    Float32Array,
    Float32Array,
    Float32Array,
    Float32Array,
  ];
  const isEmpty = emptyTiles(data, width, height);
  for (let y = 0, p = 0; y < height; y++) {
    for (let x = 0; x < width; x++, p++) {
      if (isEmpty(x, y)) continue;
      const fromX = rough ? x + (noise(x * 2.2, y * 2.2) - 0.5) * rough * 1.5 : x;
      const fromY = rough ? y + (noise(x * 2.2 + 170, y * 2.2 + 90) - 0.5) * rough * 1.5 : y;
      const left = Math.max(0, Math.min(width - 2, Math.floor(fromX)));
      const top = Math.max(0, Math.min(height - 2, Math.floor(fromY)));
      const u = clamp01(fromX - left);
      const v = clamp01(fromY - top);
      for (let corner = 0; corner < 4; corner++) {
        const share = (corner & 1 ? u : 1 - u) * (corner & 2 ? v : 1 - v);
        const o = ((top + (corner >> 1)) * width + left + (corner & 1)) * 4;
        const cover = (data[o + 3]! / 255) * share;
        if (cover === 0) continue;
        red[p]! += data[o]! * cover;
        green[p]! += data[o + 1]! * cover;
        blue[p]! += data[o + 2]! * cover;
        alpha[p]! += cover;
      }
    }
  }
  return sheet;
}

const TILE = 16;

/** Tells where nothing is drawn nearby, which is most of a layer. */
function emptyTiles(
  data: Uint8Array,
  width: number,
  height: number,
): (x: number, y: number) => boolean {
  const columns = Math.ceil(width / TILE) + 2;
  const used = new Uint8Array(columns * (Math.ceil(height / TILE) + 2));
  for (let y = 0, o = 3; y < height; y++) {
    for (let x = 0; x < width; x++, o += 4) {
      if (data[o] === 0) continue;
      const tile = (Math.floor(y / TILE) + 1) * columns + Math.floor(x / TILE) + 1;
      if (used[tile] === 2) continue;
      for (const row of [-columns, 0, columns]) {
        for (let i = tile + row - 1; i <= tile + row + 1; i++) used[i] ||= 1;
      }
      used[tile] = 2;
    }
  }
  return (x, y) => used[(Math.floor(y / TILE) + 1) * columns + Math.floor(x / TILE) + 1] === 0;
}
