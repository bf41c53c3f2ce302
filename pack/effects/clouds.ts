// Balls of fire and smoke that swell out of each other, lit like all figures from the upper right.

import { turbulence } from "./noise";
import type { Shade } from "./plate";
import { type Ramp, toneOf } from "./ramps";

export interface Puff {
  x: number;
  y: number;
  radius: number;
  /** 0 cold to 1 white-hot. */
  heat: number;
}

export interface CloudOptions {
  /** Share of the radius by which the edge frays. */
  ragged?: number;
  /** Pixels between two curls. */
  curl?: number;
  seed?: number;
  /** How much warmer the lit side is. */
  relief?: number;
  /** 0 whole to 1 gone: holes open and only shreds remain. */
  decay?: number;
  /** Where it still burns inside. */
  core?: Puff;
}

export function cloud(puffs: readonly Puff[], ramp: Ramp, options: CloudOptions = {}): Shade {
  const { ragged = 0.2, curl = 18, seed = 1, relief = 0.3, decay = 0, core } = options;
  const living = puffs.filter((puff) => puff.radius > 0.5);
  const coreHeat = (x: number, y: number) =>
    core ? core.heat * Math.max(0, 1 - Math.hypot(x - core.x, y - core.y) / core.radius) : 0;
  return (x, y) => {
    let fray: number | undefined;
    let top = 0;
    let heat = 0;
    for (const puff of living) {
      const [dx, dy] = [(x - puff.x) / puff.radius, (y - puff.y) / puff.radius];
      const square = dx * dx + dy * dy;
      if (square > (1 + ragged) ** 2) continue;
      fray ??= turbulence(x / curl, y / curl, seed);
      const distance = Math.sqrt(square) + fray * ragged;
      if (distance >= 1 || distance * 0.7 + fray * 1.3 > 2.2 - decay * 2.6) continue;
      const rise = Math.sqrt(1 - Math.max(0, distance) ** 2);
      const height = rise * puff.radius;
      if (height <= top) continue;
      top = height;
      heat = puff.heat + relief * (0.6 * dx - 0.8 * dy + 0.5 * rise - 0.3) + fray * 0.05;
    }
    return top > 0 ? toneOf(ramp, heat + coreHeat(x, y)) : undefined;
  };
}
