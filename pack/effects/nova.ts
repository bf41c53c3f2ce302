// A burst of pure energy: a ring of flames that point outwards and tear apart.

import { noise, turbulence } from "./noise";
import type { Shade } from "./plate";
import { type Ramp, toneOf } from "./ramps";

export interface Nova {
  x: number;
  y: number;
  /** Radius inside which it has burnt out. */
  inner: number;
  outer: number;
  heat: number;
  /** 0 whole to 1 gone. */
  decay: number;
  /** Radians by which its flames lean. */
  turn: number;
  seed: number;
  flames?: number;
  /** How far out the ring closes between two flames, as a share of `outer`. */
  notch?: number;
  /** How wild its flames are. */
  ragged?: number;
}

export function nova(burst: Nova, ramp: Ramp): Shade {
  const { inner, outer, heat, decay, turn, seed, flames = 11, notch = 0.62, ragged = 1 } = burst;
  return (x, y) => {
    const [dx, dy] = [x - burst.x, y - burst.y];
    const radius = Math.hypot(dx, dy);
    if (radius > outer * 1.25) return undefined;
    const fray = ragged * turbulence(dx / (outer * 0.24), dy / (outer * 0.24), seed);
    const around = (Math.atan2(dy, dx) + turn * (radius / outer)) / (2 * Math.PI) + 1;
    const flame = around * flames + fray * 0.16;
    const number = Math.floor(flame) % flames;
    const peak = 1 - Math.abs((flame % 1) * 2 - 1);
    const length = 0.84 + 0.22 * ragged * noise(number * 3.7, seed * 1.3, seed);
    const rim = outer * length * (notch + (1 - notch) * peak ** 1.25);
    const hollow = inner * (1 + 0.3 * fray - 0.16 * peak);
    if (radius >= rim || radius < hollow) return undefined;
    const out = (radius - hollow) / (rim - hollow);
    if (fray * 0.55 + 0.55 + 0.35 * out < decay) return undefined;
    const light = (0.6 * dx - 0.8 * dy) / outer;
    return toneOf(ramp, heat - 0.62 * out + 0.1 * light + 0.06 * fray);
  };
}
