// Irregularity for everything in the places: clouds, rock, brush marks, stones of a floor.
import { soften } from "../../art/ease";
import { seededRandom } from "../../art/path";

const SIDE = 512;
const MASK = SIDE - 1;

export const lerp = (from: number, to: number, t: number): number => from + (to - from) * t;

/** The value at `s`, `t` (0 to 1) between four neighbours. */
export function between(
  values: Float32Array,
  at: number,
  width: number,
  s: number,
  t: number,
): number {
  const top = lerp(values[at]!, values[at + 1]!, s);
  return lerp(top, lerp(values[at + width]!, values[at + width + 1]!, s), t);
}

function makeTile(cells: number, octaves: number, seed: number): Float32Array {
  const random = seededRandom(seed);
  const values = new Float32Array(SIDE * SIDE);
  let weight = 1;
  for (let octave = 0, count = cells; octave < octaves; octave++, count *= 2, weight *= 0.52) {
    const lattice = Float32Array.from({ length: count * count }, random);
    const step = count / SIDE;
    for (let y = 0; y < SIDE; y++) {
      const row = Math.floor(y * step);
      const down = soften(y * step - row);
      const next = (row + 1) % count;
      for (let x = 0; x < SIDE; x++) {
        const column = Math.floor(x * step);
        const along = soften(x * step - column);
        const beside = (column + 1) % count;
        const top = lerp(lattice[row * count + column]!, lattice[row * count + beside]!, along);
        const bottom = lerp(
          lattice[next * count + column]!,
          lattice[next * count + beside]!,
          along,
        );
        values[y * SIDE + x]! += lerp(top, bottom, down) * weight;
      }
    }
  }
  return evened(values);
}

/** Spreads the values evenly over 0 to 1, so that a threshold t covers the share t. */
function evened(values: Float32Array): Float32Array {
  const order = Float32Array.from(values).sort();
  const ranks = 1024;
  const steps = Float32Array.from(
    { length: ranks + 1 },
    (_, i) => order[Math.min(order.length - 1, Math.floor((i / ranks) * order.length))]!,
  );
  return values.map((value) => {
    let low = 0;
    let high = ranks;
    while (high - low > 1) {
      const middle = (low + high) >> 1;
      if (steps[middle]! <= value) low = middle;
      else high = middle;
    }
    const span = steps[high]! - steps[low]!;
    return (low + (span > 0 ? Math.min(1, (value - steps[low]!) / span) : 0)) / ranks;
  });
}

/** A square of cloudy noise, 0 to 1, that repeats without a seam. */
const tile = makeTile(8, 7, 4711);

export const clamp01 = (value: number): number => Math.min(1, Math.max(0, value));

/** 0 below `from`, 1 above `to` (or the other way round), soft between. */
export function smoothStep(from: number, to: number, value: number): number {
  return soften(clamp01((value - from) / (to - from)));
}

/** Cloudy noise, 0 to 1; features are about 60 wide and repeat after 512. */
export function noise(x: number, y: number): number {
  const left = Math.floor(x);
  const top = Math.floor(y);
  const u = x - left;
  const v = y - top;
  const row = (top & MASK) * SIDE;
  const below = ((top + 1) & MASK) * SIDE;
  const a = left & MASK;
  const b = (left + 1) & MASK;
  return lerp(
    lerp(tile[row + a]!, tile[row + b]!, u),
    lerp(tile[below + a]!, tile[below + b]!, u),
    v,
  );
}

/** A number from 0 to 1 that belongs to a whole pair of numbers. */
export function scatter(x: number, y: number): number {
  let hash = Math.imul(x, 374761393) + Math.imul(y, 668265263);
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177);
  return ((hash ^ (hash >>> 16)) >>> 0) / 4294967296;
}

export interface Cell {
  /** Distance to the nearest border, 0 to about 0.5. */
  border: number;
  /** 0 to 1, its own for each cell. */
  tint: number;
}

/** Irregular cells of size 1, like stones or cracked mud; writes into `cell`. */
export function cells(x: number, y: number, cell: Cell, disorder = 0.8): void {
  const column = Math.floor(x);
  const row = Math.floor(y);
  let nearest = 9;
  let second = 9;
  for (let j = row - 1; j <= row + 1; j++) {
    for (let i = column - 1; i <= column + 1; i++) {
      const dx = i + 0.5 + (scatter(i, j) - 0.5) * disorder - x;
      const dy = j + 0.5 + (scatter(i + 57, j - 91) - 0.5) * disorder - y;
      const distance = dx * dx + dy * dy;
      if (distance < nearest) {
        second = nearest;
        nearest = distance;
        cell.tint = scatter(i - 13, j + 29);
      } else if (distance < second) second = distance;
    }
  }
  cell.border = (Math.sqrt(second) - Math.sqrt(nearest)) / 2;
}
