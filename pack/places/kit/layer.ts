// Puts a flat drawing into a painting and makes it part of the scene: worn outlines, brush marks, light
// along its edges, haze at its foot.
import { type Hex, toRgb } from "../../art/colour";
import { clamp01, lerp, noise, smoothStep } from "./noise";
import type { Painting } from "./painting";
import { Sheet } from "./sheet";
import { SoftMass } from "./soft_mass";

/** The light that a whole place shares. */
export interface Lamp {
  x: number;
  y: number;
  colour: Hex;
}

interface Haze {
  colour: Hex;
  /** The same everywhere. */
  even?: number;
  /** Grows from the row `from` to the row `to`. */
  foot?: number;
  from?: number;
  to?: number;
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
  /** Air between the eye and this layer. */
  haze?: Haze;
  /** Out of focus, in pixels. */
  soft?: number;
  opacity?: number;
}

/** Changes the colour of one pixel. */
type Touch = (tone: number[], x: number, y: number) => void;

export function layer(painting: Painting, drawing: string, look: LayerLook = {}): void {
  const { width, height } = painting;
  const { lamp, haze, texture = 0.16, opacity = 1 } = look;
  const sheet = new Sheet(drawing, width, height, look.rough ?? 3, look.soft);
  const { red, green, blue, cover } = sheet;
  const touches: Touch[] = [
    ...(texture > 0 ? [brushMarks(texture)] : []),
    ...(lamp ? [lampLight(sheet, lamp, look)] : []),
    ...(haze ? [air(haze, height)] : []),
  ];
  const tone = [0, 0, 0];
  painting.each(painting.whole, (x, y, i) => {
    const p = i / 3;
    const share = cover[p]!;
    if (share < 0.004) return;
    tone[0] = red[p]! / share;
    tone[1] = green[p]! / share;
    tone[2] = blue[p]! / share;
    for (const touch of touches) touch(tone, x, y);
    painting.mix(i, tone[0]!, tone[1]!, tone[2]!, share * opacity);
  });
}

function brushMarks(strength: number): Touch {
  return (tone, x, y) => {
    const wide = noise(x * 0.9 + y * 0.25, y * 0.55);
    const mark = 1 + (wide * 0.65 + noise(x * 3.1, y * 2.3) * 0.35 - 0.5) * strength;
    for (let k = 0; k < 3; k++) tone[k]! *= mark;
  };
}

/** Light on the side of the lamp and a bright line on edges that face it. */
function lampLight(sheet: Sheet, lamp: Lamp, look: LayerLook): Touch {
  const { rim = 0.7, rimWidth = 3, volume = 0.35 } = look;
  const light = toRgb(lamp.colour);
  const mass = volume > 0 ? new SoftMass(sheet.cover, sheet.width, sheet.height, 16) : undefined;
  return (tone, x, y) => {
    const dx = lamp.x - x;
    const dy = lamp.y - y;
    const distance = Math.hypot(dx, dy) || 1;
    const u = dx / distance;
    const v = dy / distance;
    const near = clamp01(1.25 - distance / 1300);
    if (mass) {
      const slope = (mass.at(x, y) - mass.at(x + u * 22, y + v * 22)) * volume;
      const shade = 1 + Math.min(0, slope) * 0.9;
      const shine = Math.max(0, slope) * 0.5 * near;
      for (let k = 0; k < 3; k++) tone[k] = tone[k]! * shade + light[k]! * shine;
    }
    if (rim > 0) {
      const close = 1 - sheet.coverAt(x + u * rimWidth, y + v * rimWidth);
      const wide = 1 - sheet.coverAt(x + u * rimWidth * 3, y + v * rimWidth * 3);
      const edge = clamp01((close * 0.75 + wide * 0.25) * rim * near);
      for (let k = 0; k < 3; k++) tone[k] = lerp(tone[k]!, light[k]!, edge);
    }
  };
}

function air({ colour, even = 0, foot = 0, from = 0, to }: Haze, height: number): Touch {
  const veil = toRgb(colour);
  return (tone, x, y) => {
    const row = y + (noise(x / 3, y / 3) - 0.5) * 40;
    const share = clamp01(even + foot * smoothStep(from, to ?? height, row));
    for (let k = 0; k < 3; k++) tone[k] = lerp(tone[k]!, veil[k]!, share);
  };
}
