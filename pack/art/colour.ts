// Colour maths of all art: shades are made in OKLCH, so that darker turns to violet and lighter to
// warm yellow instead of to grey.

/** "#rrggbb". */
export type Hex = string;

/** Lightness 0 to 1, chroma 0 to about 0.37, hue in degrees. */
type Lch = readonly [lightness: number, chroma: number, hue: number];

const VIOLET = 290;
const YELLOW = 90;
/** Below this chroma a colour counts as grey: its own hue means nothing. */
const GREY_CHROMA = 0.02;

export function toRgb(hex: Hex): [number, number, number] {
  const value = Number.parseInt(hex.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

function toHex(rgb: readonly number[]): Hex {
  const clamped = rgb.map((channel) => Math.max(0, Math.min(255, Math.round(channel))));
  return `#${clamped.map((channel) => channel.toString(16).padStart(2, "0")).join("")}`;
}

export function toLch(hex: Hex): Lch {
  const [r, g, b] = toRgb(hex).map((channel) => {
    const c = channel / 255;
    return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  const lightness = 0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s;
  const a = 1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s;
  const bb = 0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s;
  return [lightness, Math.hypot(a, bb), (Math.atan2(bb, a) * 180) / Math.PI];
}

/** Colours outside the screen's range lose chroma until they fit. */
function fromLch([lightness, chroma, hue]: Lch): Hex {
  const light = Math.max(0, Math.min(1, lightness));
  const radians = (hue * Math.PI) / 180;
  let rgb = [0, 0, 0];
  for (let attempt = 0, c = chroma; attempt < 24; attempt++, c *= 0.92) {
    rgb = linearRgb(light, c * Math.cos(radians), c * Math.sin(radians));
    if (rgb.every((channel) => channel > -0.002 && channel < 1.002)) break;
  }
  return toHex(
    rgb.map((channel) => {
      const c = Math.max(0, Math.min(1, channel));
      return 255 * (c <= 0.0031308 ? 12.92 * c : 1.055 * c ** (1 / 2.4) - 0.055);
    }),
  );
}

function linearRgb(lightness: number, a: number, b: number): number[] {
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
}

function turnHue(from: number, to: number, amount: number): number {
  return from + (((((to - from + 540) % 360) + 360) % 360) - 180) * amount;
}

/** `amount` 0 to 1; shadows lean to violet, greys become violet at once. */
export function darker(hex: Hex, amount = 0.2): Hex {
  const [l, c, h] = toLch(hex);
  const hue = c < GREY_CHROMA ? VIOLET : turnHue(h, VIOLET, 0.28 * amount);
  return fromLch([l * (1 - amount), c * (1 + 0.12 * amount) + 0.012 * amount, hue]);
}

/** `amount` 0 to 1; lights lean to warm yellow. */
export function lighter(hex: Hex, amount = 0.2): Hex {
  const [l, c, h] = toLch(hex);
  const hue = c < GREY_CHROMA ? YELLOW - 10 : turnHue(h, YELLOW, 0.22 * amount);
  return fromLch([l + (1 - l) * amount, c * (1 - 0.35 * amount), hue]);
}

/** Plain mixture of two colours; `amount` is the share of the second. */
export function mix(from: Hex, to: Hex, amount: number): Hex {
  const end = toRgb(to);
  return toHex(toRgb(from).map((channel, i) => channel + (end[i]! - channel) * amount));
}
