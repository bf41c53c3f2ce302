// Turns paintings into tiles that repeat without a seam, and into pictures with transparency.
import { type Hex, toRgb } from "../art/colour";
import { clamp01, smoothStep } from "../places/kit/noise";
import { Painting } from "../places/kit/painting";
import { moved } from "../places/kit/shapes";
import type { Pixels } from "../png";

export const TILE = { width: 1536, height: 768 } as const;

/** So much must be painted beyond a tile's right edge: it is faded into the left one. */
export const OVERLAP = 220;

/** As wide as the painting without its overlap; its right edge goes on at its left one. */
export function seamless(painting: Painting): Painting {
  const width = painting.width - OVERLAP;
  const joined = new Painting(width, painting.height);
  joined.each(joined.whole, (x, y, i) => {
    const from = (y * painting.width + x) * 3;
    const beyond = x < OVERLAP ? from + width * 3 : from;
    const share = x < OVERLAP ? smoothStep(0, OVERLAP, x) : 1;
    for (let k = 0; k < 3; k++) {
      const there = painting.colours[beyond + k]!;
      joined.colours[i + k] = there + (painting.colours[from + k]! - there) * share;
    }
  });
  return joined;
}

/** What crosses an edge of the tile comes in again at the other. */
export function wrapped(drawing: string): string {
  return moved(drawing, -TILE.width, 0) + drawing + moved(drawing, TILE.width, 0);
}

/**
 * What `paint` covers, with its transparency: it is painted on black and on white, and the difference
 * tells how much of the ground shows through. It repeats without a seam: `paint` gets the overlap too.
 */
export function cutOut(width: number, height: number, paint: (painting: Painting) => void): Pixels {
  const [onBlack, onWhite] = ["#000000", "#ffffff"].map((ground: Hex) => {
    const painting = new Painting(width + OVERLAP, height);
    const [r, g, b] = toRgb(ground);
    painting.each(painting.whole, (_x, _y, i) => painting.mix(i, r, g, b, 1));
    paint(painting);
    return seamless(painting).colours;
  }) as [Float32Array, Float32Array];
  const data = new Uint8Array(width * height * 4);
  for (let i = 0, o = 0; i < onBlack.length; i += 3, o += 4) {
    const alpha = clamp01(1 - (onWhite[i + 1]! - onBlack[i + 1]!) / 255);
    if (alpha < 0.01) continue;
    for (let k = 0; k < 3; k++) data[o + k] = Math.min(255, Math.round(onBlack[i + k]! / alpha));
    data[o + 3] = Math.round(alpha * 255);
  }
  return { width, height, data };
}
