// Planets, their rings and curtains of light.
import type { Hex } from "../../art/colour";
import { noise, smoothStep } from "./noise";
import type { Painting } from "./painting";

export interface Planet {
  x: number;
  y: number;
  radius: number;
  dark: Hex;
  light: Hex;
  band: Hex;
  /** The lit side: direction of the sun. */
  sun: readonly [x: number, y: number];
}

/** A ball with bands of cloud, lit from one side. */
export function planet(painting: Painting, { x, y, radius, dark, light, band, sun }: Planet): void {
  const area = {
    left: x - radius - 2,
    right: x + radius + 2,
    top: y - radius - 2,
    bottom: y + radius + 2,
  };
  const at = (px: number, py: number) => [(px - x) / radius, (py - y) / radius] as const;
  const inside = (px: number, py: number) => smoothStep(1.005, 0.985, Math.hypot(...at(px, py)));
  painting.cover(dark, (px, py) => inside(px, py), area);
  const day = (px: number, py: number) => {
    const [u, v] = at(px, py);
    const z = Math.sqrt(Math.max(0, 1 - u * u - v * v));
    return smoothStep(-0.25, 0.85, u * sun[0] + v * sun[1] + z * 0.25);
  };
  painting.cover(light, (px, py) => inside(px, py) * day(px, py), area);
  painting.cover(
    band,
    (px, py) => {
      const [u, v] = at(px, py);
      const bend = v + u * 0.3 + noise(px * 0.9, py * 2.4) * 0.16;
      return (
        inside(px, py) *
        smoothStep(-0.1, 0.9, Math.sin(bend * 11) + Math.sin(bend * 23) * 0.4) *
        (0.15 + day(px, py) * 0.55)
      );
    },
    area,
  );
}

/** A ring around a planet: `isFront` draws the half that passes before it. */
export function planetRing(
  x: number,
  y: number,
  radius: number,
  tilt: number,
  colours: readonly Hex[],
  isFront: boolean,
): string {
  const arcs = colours.map((colour, i) => {
    const rx = radius * (1.42 + i * 0.16);
    const ry = rx * 0.2;
    return `<path d="M${-rx} 0A${rx} ${ry} 0 0 ${isFront ? 0 : 1} ${rx} 0" fill="none" stroke="${colour}" stroke-width="${radius * (0.1 - i * 0.012)}"/>`;
  });
  return `<g transform="translate(${x} ${y}) rotate(${tilt})" opacity=".85">${arcs.join("")}</g>`;
}

/** Curtains of light in the sky. */
export function aurora(
  painting: Painting,
  colour: Hex,
  y: number,
  height: number,
  seed: number,
  strength = 0.5,
): void {
  painting.light(
    colour,
    (px, py) => {
      const wave = y + Math.sin(px / 210 + seed) * 46 + Math.sin(px / 83 + seed * 3) * 16;
      const t = (wave - py) / height;
      if (t < 0 || t > 1)
        return t < 0 && t > -0.5
          ? strength * (1 + t / 0.5) ** 2 * (0.3 + noise(px * 1.4, seed * 40) * 0.9)
          : 0;
      return strength * (1 - t) ** 1.6 * (0.3 + noise(px * 1.4, seed * 40 + py * 0.06) * 0.9);
    },
    { ...painting.whole, top: y - height - 70, bottom: y + 180 },
  );
}
