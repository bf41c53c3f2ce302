// The ground where units stand, in true perspective: stones with relief, light from the far end, puddles.
import { type Hex, toRgb } from "../../art/colour";
import { clamp01, lerp, noise, smoothStep } from "./noise";
import type { Painting } from "./painting";

/** What a floor is at one place; materials write into it. */
export interface Spot {
  /** 0 to 1. */
  height: number;
  /** 0 to 1, from the floor's one tone to the other. */
  tint: number;
  /** 0 to 1: how much of a dark joint it is. */
  joint: number;
  /** 0 to 1: light that comes out of the ground. */
  glow: number;
}

/** `across` and `away` count in units of the floor's size. */
export type Material = (across: number, away: number, spot: Spot) => void;

export interface Floor {
  material: Material;
  /** First row of the ground, and the row where its lines would meet. */
  top?: number;
  vanish?: number;
  centre?: number;
  /** Width of one unit at the bottom of the picture. */
  size: number;
  /** Colours at the far end, in the middle and at the near end. */
  tones: readonly [far: Hex, middle: Hex, near: Hex];
  /** Second tone of the material and its strength. */
  other: Hex;
  otherShare?: number;
  joint: Hex;
  light: Hex;
  /** Strength of the light on edges of stones. */
  relief?: number;
  glow?: Hex;
  /** 0 is dry, 1 a mirror; puddles lie in the hollows. */
  wet?: number;
  /** Uneven ground softens the front line by so many pixels. */
  ragged?: number;
}

/** What the material says about each pixel of the ground. */
interface Survey {
  heights: Float32Array;
  tints: Float32Array;
  joints: Float32Array;
  glows: Float32Array;
}

const TOP = 424;
const VANISH = 290;
/** Distance of the eye: the larger, the flatter the stones lie. */
const EYE = 1050;

export function floor(painting: Painting, look: Floor): void {
  const { width, height, colours } = painting;
  const { top = TOP, vanish = VANISH, centre = width / 2, relief = 1, wet = 0, ragged = 3 } = look;
  const rows = height - top;
  const { heights, tints, joints, glows } = survey(look, width, height);
  const [far, middle, near] = [toRgb(look.tones[0]), toRgb(look.tones[1]), toRgb(look.tones[2])];
  const other = toRgb(look.other);
  const joint = toRgb(look.joint);
  const light = toRgb(look.light);
  const shine = toRgb(look.glow ?? "#000000");
  const above = colours.slice(0, width * top * 3);
  const image = [0, 0, 0];
  for (let y = 0, p = 0; y < rows; y++) {
    const t = y / rows;
    const closeness = (top + y - vanish) / (height - vanish);
    for (let x = 0; x < width; x++, p++) {
      const worn = noise(x * 0.5, (top + y) * 1.4) - 0.5;
      const up = heights[Math.max(0, y - 1) * width + x]!;
      const down = heights[Math.min(rows - 1, y + 1) * width + x]!;
      const slope = (down - up) * relief * closeness * 5;
      const side = Math.abs(x - centre) / width;
      const lit = Math.max(0, slope) * clamp01(1.15 - side * 1.3 - t * 0.45) * 0.46;
      const shade = 1 + worn * 0.14 + Math.min(0, slope) * 0.5;
      const second = (tints[p]! - 0.5 + worn * 0.5) * (look.otherShare ?? 0.3) + 0.08;
      const gap = joints[p]! * (0.3 + 0.32 * closeness);
      const mirror = wet && mirroring(x, top + y) * wet * (1 - joints[p]! * 0.5) * (1 - t * 0.35);
      if (mirror > 0) reflect(above, width, top, x, y, worn, image);
      const cover = ragged ? clamp01((y - noise(x * 1.6, 7) * ragged * 2) / 2 + 0.5) : 1;
      const i = ((top + y) * width + x) * 3;
      for (let k = 0; k < 3; k++) {
        let tone =
          t < 0.4
            ? lerp(far[k]!, middle[k]!, t / 0.4)
            : lerp(middle[k]!, near[k]!, (t - 0.4) / 0.6);
        tone = lerp(lerp(tone, other[k]!, second), joint[k]!, gap) * shade;
        tone += lit * light[k]! * (1 - tone / 300);
        tone = lerp(tone, image[k]!, mirror);
        tone += glows[p]! * shine[k]! * (1 - tone / 255);
        colours[i + k] = lerp(colours[i + k]!, Math.max(0, tone), cover);
      }
    }
  }
}

function survey(look: Floor, width: number, height: number): Survey {
  const { material, size, top = TOP, vanish = VANISH, centre = width / 2 } = look;
  const sheet = () => new Float32Array(width * (height - top));
  const found: Survey = { heights: sheet(), tints: sheet(), joints: sheet(), glows: sheet() };
  const spot: Spot = { height: 0, tint: 0, joint: 0, glow: 0 };
  for (let y = top, p = 0; y < height; y++) {
    for (let x = 0; x < width; x++, p++) {
      // Four samples a pixel: far stones are smaller than one.
      for (let sample = 0; sample < 4; sample++) {
        const depth = (height - vanish) / (y + (sample >> 1 ? 0.75 : 0.25) - vanish) / size;
        spot.height = 0.5;
        spot.tint = 0.5;
        spot.joint = 0;
        spot.glow = 0;
        material((x + (sample & 1 ? 0.75 : 0.25) - centre) * depth, depth * EYE, spot);
        found.heights[p]! += spot.height / 4;
        found.tints[p]! += spot.tint / 4;
        found.joints[p]! += spot.joint / 4;
        found.glows[p]! += spot.glow / 4;
      }
    }
  }
  return found;
}

/** Wet ground mirrors a little everywhere and fully in puddles. */
const mirroring = (x: number, y: number) =>
  0.28 + 0.72 * smoothStep(0.42, 0.72, noise(x * 0.32 + 90, y * 1.15));

/** Writes the colour that the floor mirrors at a place: blurred, the more the farther it is away. */
function reflect(
  above: Float32Array,
  width: number,
  top: number,
  x: number,
  y: number,
  worn: number,
  image: number[],
): void {
  const column = Math.max(0, Math.min(width - 1, x + Math.round(worn * (8 + y * 0.12))));
  image.fill(0);
  for (let step = -4; step <= 4; step++) {
    const row = Math.round(top - 2 - y * 1.15 + step * (1.5 + y * 0.028));
    const i = (Math.max(0, Math.min(top - 1, row)) * width + column) * 3;
    for (let k = 0; k < 3; k++) image[k]! += above[i + k]! * (0.86 / 9);
  }
}
