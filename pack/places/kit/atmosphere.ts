// Air and light of a place: sky, clouds, fog, beams, shine around bright things, the final mood.
import { type Hex, toRgb } from "../../art/colour";
import { seededRandom } from "../../art/path";
import { blurred } from "./blur";
import { between, clamp01, lerp, noise, smoothStep } from "./noise";
import type { Area, Painting } from "./painting";

/** Colours from top to bottom with their place from 0 to 1. */
export type Ramp = readonly (readonly [place: number, colour: Hex])[];

/**
 * Converts the colours once and returns a function that blends between neighbouring stops. The
 * stops must be in rising order and there must be at least one.
 */
function rampOf(ramp: Ramp): (place: number) => [number, number, number] {
  const stops = ramp.map(([place, colour]) => [place, toRgb(colour)] as const);
  return (place) => {
    const next = stops.findIndex(([at]) => at >= place);
    // An index of 0 means at or before the first stop, and -1 means past the last; both take the
    // end colour unblended. The spread hands out a copy, so a caller cannot alter the stored stop.
    if (next <= 0) return [...(next < 0 ? stops[stops.length - 1]! : stops[0]!)[1]];
    const [from, a] = stops[next - 1]!;
    const [to, b] = stops[next]!;
    // The place lies above the earlier stop and not above the later one, so the divisor is never
    // 0, even if two stops share a place. Between stops at 0.25 and 0.45, a place of 0.35 gives
    // 0.5.
    const t = (place - from) / (to - from);
    return [lerp(a[0], b[0], t), lerp(a[1], b[1], t), lerp(a[2], b[2], t)];
  };
}

/**
 * Paints with a share of 1 and so replaces what was there; it has to be the first call of a scene.
 */
export function sky(painting: Painting, ramp: Ramp): void {
  const colourAt = rampOf(ramp);
  for (let y = 0; y < painting.height; y++) {
    const [r, g, b] = colourAt(y / painting.height);
    // Working row by row, with an area one row high, needs the ramp just once per row.
    painting.each({ ...painting.whole, top: y, bottom: y + 1 }, (_x, _y, i) =>
      painting.mix(i, r, g, b, 1),
    );
  }
}

export interface Clouds {
  /** Rows from the first to the last cloud. */
  top: number;
  bottom: number;
  dark: Hex;
  lit: Hex;
  /** Share of the sky that they cover, 0 to 1. */
  amount: number;
  opacity?: number;
  /** Width of a cloud compared with its height. */
  stretch?: number;
  size?: number;
  /** Where the light comes from. */
  sun: readonly [x: number, y: number];
  /**
   * Shifts the noise to another region. The same seed and look give the same clouds again.
   */
  seed?: number;
}

/** Clouds whose edges towards the sun are lit. */
export function clouds(painting: Painting, look: Clouds): void {
  const { top, bottom, amount, opacity = 0.9, stretch = 3, size = 1, sun, seed = 0 } = look;
  const dark = toRgb(look.dark);
  const lit = toRgb(look.lit);
  // Two sizes of noise, weighted 0.72 and 0.28, with a slow third one bending the coarse shapes.
  // Dividing x by stretch as well as size makes the clouds wider than they are high.
  const density = (x: number, y: number) => {
    const u = x / (size * stretch) + seed * 71;
    const v = y / size + seed * 37;
    const warp = noise(u * 0.7 + 40, v * 0.7) * 46;
    return noise(u * 0.9 + warp, v * 0.9 + warp * 0.4) * 0.72 + noise(u * 2.6, v * 2.6) * 0.28;
  };
  painting.each({ ...painting.whole, top, bottom }, (x, y, i) => {
    // Fades in over the first quarter of the rows and out over the last 28 percent, so a band of
    // clouds has no hard edge.
    const fade =
      smoothStep(0, 0.25, (y - top) / (bottom - top)) *
      (1 - smoothStep(0.72, 1, (y - top) / (bottom - top)));
    const here = density(x, y);
    // A larger amount lowers the density needed for a cloud. Clouds that begin at the picture's
    // top skip the fade in: with bottom 330 they keep full cover down to about row 238 and are
    // gone at 330.
    const cover =
      smoothStep(1 - amount, 1 - amount + 0.32, here) *
      opacity *
      (top <= 0 ? 1 - smoothStep(0.72, 1, y / bottom) : fade);
    // Leaves before the second density is worked out, which saves its noise calls where there is
    // no cloud.
    if (cover <= 0) return;
    const dx = sun[0] - x;
    const dy = sun[1] - y;
    // The 1 avoids dividing by zero at the pixel where the sun itself stands.
    const distance = Math.hypot(dx, dy) || 1;
    // A second sample a short step towards the sun. If the cloud is thinner there, this pixel is
    // on the lit edge.
    const towards = density(x + (dx / distance) * 15 * size, y + (dy / distance) * 15 * size);
    // With densities of 0.6 here and 0.5 towards the sun, the first factor is 0.34 + 0.26 = 0.6.
    // The second stays 1 up to 385 from the sun and reaches 0 at 1485.
    const shine = clamp01(0.34 + (here - towards) * 2.6) * clamp01(1.35 - distance / 1100);
    painting.mix(
      i,
      lerp(dark[0], lit[0], shine),
      lerp(dark[1], lit[1], shine),
      lerp(dark[2], lit[2], shine),
      cover,
    );
  });
}

export function stars(painting: Painting, bottom: number, count: number, seed: number): void {
  const random = seededRandom(seed);
  for (let n = 0; n < count; n++) {
    const x = random() * painting.width;
    // The power crowds the stars towards the top, and the sixth power below keeps most of them
    // small. The random numbers are drawn in a fixed order, so adding or moving a draw changes the
    // whole sky for a given seed.
    const y = random() ** 1.3 * bottom;
    const size = 0.6 + random() ** 6 * 2.2;
    glow(painting, {
      x,
      y,
      radius: size * 2.4,
      colour: "#fff6e0",
      strength: (0.35 + random() * 0.65) * (1 - y / bottom),
    });
  }
}

export interface Glow {
  x: number;
  y: number;
  radius: number;
  /** Height compared with width. */
  flat?: number;
  colour: Hex;
  strength: number;
}

export function glow(painting: Painting, { x, y, radius, flat = 1, colour, strength }: Glow): void {
  const area: Area = {
    left: x - radius,
    right: x + radius + 1,
    top: y - radius * flat,
    bottom: y + radius * flat + 1,
  };
  painting.light(
    colour,
    (px, py) => {
      // Falls from 1 in the middle to 0 at the rim of an ellipse. The cube makes the rim soft:
      // halfway out, 0.75 cubed leaves about 0.42 of the strength.
      const rest = 1 - ((px - x) / radius) ** 2 - ((py - y) / (radius * flat)) ** 2;
      return rest <= 0 ? 0 : rest * rest * rest * strength;
    },
    area,
  );
}

export interface Fog {
  colour: Hex;
  /** Thickest row, and how far it reaches up and down. */
  y: number;
  /**
   * Distances in rows from y, not rows of the picture.
   */
  above: number;
  below: number;
  amount: number;
  seed?: number;
  /** 0 is an even veil, 1 are torn swaths. */
  torn?: number;
}

export function fog(painting: Painting, look: Fog): void {
  const { colour, y: middle, above, below, amount, seed = 0, torn = 0.6 } = look;
  painting.cover(
    colour,
    (x, y) => {
      // Counts from 0 at the thickest row to 1 at either limit, with separate scales above and
      // below.
      const reach = y < middle ? (middle - y) / above : (y - middle) / below;
      const swath =
        noise(x / 5.5 + seed * 91, y / 1.6 + seed * 53) * 0.6 +
        noise(x / 2.2 + 200, y / 0.8 + seed) * 0.4;
      // Halfway up, with amount 0.7, the first two factors give about 0.23. A torn of 0 makes the
      // last factor 1, and higher values let the noise cut into the veil. The area below ends
      // where reach is 1, and it must not go further: a negative base with a power of 1.6 gives
      // NaN.
      return (1 - reach) ** 1.6 * amount * (1 - torn + torn * swath * 1.5);
    },
    { ...painting.whole, top: middle - above, bottom: middle + below },
  );
}

export interface Beams {
  /** Where they come from; may lie outside the picture. */
  x: number;
  y: number;
  colour: Hex;
  strength: number;
  reach: number;
  /** Beams in a full circle. */
  count?: number;
  /** Middle and half width of the fan in degrees, 90 is straight down. */
  aim?: number;
  spread?: number;
  seed?: number;
}

export function beams(painting: Painting, look: Beams): void {
  const { x, y, colour, strength, reach, count = 40, aim = 90, spread = 180, seed = 0 } = look;
  painting.light(colour, (px, py) => {
    const dx = px - x;
    const dy = py - y;
    const distance = Math.hypot(dx, dy);
    // Nothing beyond the reach, and the source itself is skipped because its distance of 0 is a
    // divisor below.
    if (distance > reach || distance === 0) return 0;
    const angle = (Math.atan2(dy, dx) * 180) / Math.PI;
    // The shortest turn between the pixel's direction and the aim, as a share of the spread.
    // Adding 540 before the remainder handles the jump at 180 degrees: angle -170 with aim 100
    // gives 90, not 270.
    const off = Math.abs(((angle - aim + 540) % 360) - 180) / spread;
    if (off >= 1) return 0;
    // Noise around a circle, so that the fan has no seam.
    const around = (count * 5.4) / distance;
    // The direction is scaled to a circle of fixed size, so the noise is the same all along a ray
    // and forms a beam. A higher count means a larger circle and therefore more beams.
    const beam = smoothStep(0.42, 0.95, noise(dx * around + seed * 61, dy * around + seed * 23));
    // Fades in over the first 130 from the source, out towards the reach, and out again at the
    // sides of the fan.
    return (
      beam * strength * Math.min(1, distance / 130) * (1 - distance / reach) ** 0.9 * (1 - off ** 3)
    );
  });
}

/** Small lit specks in the air: embers, dust, spores, snow. */
export function specks(
  painting: Painting,
  colour: Hex,
  count: number,
  seed: number,
  { size = 2, bottom = painting.height, strength = 0.9 } = {},
): void {
  const random = seededRandom(seed);
  for (let n = 0; n < count; n++) {
    // The third power keeps most specks near the smallest size, 0.7 times size, with a few up to
    // about 3.1 times.
    const radius = size * (0.7 + random() ** 3 * 2.4);
    const x = random() * painting.width;
    const y = random() * bottom;
    // A wide faint halo first, then the small bright core on the same spot.
    glow(painting, { x, y, radius: radius * 3.4, colour, strength: strength * 0.3 });
    glow(painting, { x, y, radius, colour, strength });
  }
}

/** Shine around everything brighter than `from` (0 to 255). */
export function bloom(painting: Painting, { from = 170, strength = 0.5, radius = 18 } = {}): void {
  const { colours, width, height } = painting;
  // Collects and blurs the bright parts on a grid four times coarser, which makes the blur far
  // cheaper. Rounding up gives the last columns and rows a cell of their own even if the size is
  // no multiple of 4.
  const step = 4;
  const w = Math.ceil(width / step);
  const h = Math.ceil(height / step);
  const channels = [0, 1, 2].map(() => new Float32Array(w * h));
  painting.each(painting.whole, (x, y, i) => {
    const peak = Math.max(colours[i]!, colours[i + 1]!, colours[i + 2]!);
    // Each of the 16 pixels of a cell adds a sixteenth, so a cell ends up with an average and not
    // a sum.
    const share = smoothStep(from, 255, peak) / (step * step);
    if (share <= 0) return;
    const at = Math.floor(y / step) * w + Math.floor(x / step);
    for (let k = 0; k < 3; k++) channels[k]![at]! += colours[i + k]! * share;
  });
  // The radius is given in picture pixels and has to be scaled to the grid: 18 becomes 4.5 cells.
  const [r, g, b] = channels.map((channel) => blurred(channel, w, h, radius / step)) as [
    Float32Array,
    Float32Array,
    Float32Array,
  ];
  // Adding starts after all bright pixels are collected, so the new shine does not feed itself.
  painting.each(painting.whole, (x, y, i) => {
    // Finds the pixel's place between cell centres: x 10 gives 2.125, an eighth of the way from
    // cell 2 to cell 3. The limit of w - 1.001 makes sure that there is still a cell to the right.
    const u = Math.min(w - 1.001, Math.max(0, (x + 0.5) / step - 0.5));
    const v = Math.min(h - 1.001, Math.max(0, (y + 0.5) / step - 0.5));
    const at = Math.floor(v) * w + Math.floor(u);
    const s = u - Math.floor(u);
    const t = v - Math.floor(v);
    painting.add(
      i,
      between(r, at, w, s, t) * strength,
      between(g, at, w, s, t) * strength,
      between(b, at, w, s, t) * strength,
    );
  });
}

export interface Mood {
  /** Corners get darker by this share, in this colour. */
  vignette?: number;
  corner?: Hex;
  contrast?: number;
  saturation?: number;
}

/**
 * Changes the stored colours themselves, so running it twice would double the effect. The scenes
 * call it last so that shine and specks get the same mood.
 */
export function finish(painting: Painting, mood: Mood = {}): void {
  const { vignette = 0.45, corner = "#0d0620", contrast = 1.06, saturation = 1.06 } = mood;
  const { width, height, colours } = painting;
  const [r, g, b] = toRgb(corner);
  painting.each(painting.whole, (x, y, i) => {
    // Has to be taken before the loop, which overwrites the three channels. The weights add up to
    // 1, so greys are not shifted by saturation.
    const luma = colours[i]! * 0.3 + colours[i + 1]! * 0.59 + colours[i + 2]! * 0.11;
    for (let k = i; k < i + 3; k++) {
      const vivid = luma + (colours[k]! - luma) * saturation;
      // Contrast pushes values away from 118: at 1.1, 218 becomes 228 and 18 becomes 8. The result
      // is then held within 0 to 255.
      colours[k] = Math.max(0, Math.min(255, 118 + (vivid - 118) * contrast));
    }
    const dx = (x / width - 0.5) * 2;
    // The centre lies a little above the middle, so the lower corners get darker than the upper
    // ones.
    const dy = (y / height - 0.47) * 2;
    // Untouched up to 0.75 from the centre, and never more than the vignette share beyond it.
    painting.mix(i, r, g, b, smoothStep(0.75, 1.65, Math.hypot(dx, dy * 0.95)) * vignette);
  });
}
