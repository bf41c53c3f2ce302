// Smooth random fields: what makes fire lick and smoke roll.

import { soften } from "../art/ease";

function lattice(x: number, y: number, seed: number): number {
  let hash = Math.imul(x, 374761393) ^ Math.imul(y, 668265263) ^ Math.imul(seed, 1274126177);
  hash = Math.imul(hash ^ (hash >>> 13), 1103515245);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2147483648 - 1;
}

/** -1 to 1; hills and valleys are about one unit wide. */
export function noise(x: number, y: number, seed = 0): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const [u, v] = [soften(x - left), soften(y - top)];
  const above = lattice(left, top, seed) * (1 - u) + lattice(left + 1, top, seed) * u;
  const below = lattice(left, top + 1, seed) * (1 - u) + lattice(left + 1, top + 1, seed) * u;
  return above * (1 - v) + below * v;
}

/** The same with finer and finer detail on it. */
export function turbulence(x: number, y: number, seed = 0): number {
  let [sum, size, fineness] = [0, 0.6, 1];
  for (let octave = 0; octave < 3; octave++) {
    sum += size * noise(x * fineness, y * fineness, seed + octave * 17);
    size *= 0.5;
    fineness *= 2.1;
  }
  return sum;
}
