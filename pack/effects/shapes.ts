// Flashes, streaks, rings and lightning: the sharp parts of an effect, as drawings.

import type { Hex } from "../art/colour";
import type { Ink } from "../art/ink";
import { polygon, seededRandom, strip } from "../art/path";

export type Spot = readonly [x: number, y: number];

export function at(x: number, y: number, distance: number, angle: number): Spot {
  return [x + Math.cos(angle) * distance, y + Math.sin(angle) * distance];
}

export interface StarOptions {
  points?: number;
  /** Share of the radius to which the star is cut in between its points. */
  waist?: number;
  seed?: number;
  /** Height as a share of the width. */
  squash?: number;
  turn?: number;
}

/** The jagged flash of a blow: long and short points in turn. */
export function star(x: number, y: number, radius: number, options: StarOptions = {}): string {
  const { points = 9, waist = 0.45, seed = 1, squash = 1, turn = 0 } = options;
  const random = seededRandom(seed * 7919);
  const outline: Spot[] = [];
  for (let i = 0; i < points; i++) {
    const step = (2 * Math.PI) / points;
    const angle = turn + (i + (random() - 0.5) * 0.35) * step;
    const length = radius * (i % 2 ? 0.66 + 0.2 * random() : 0.86 + 0.14 * random());
    outline.push(at(0, 0, length, angle));
    outline.push(at(0, 0, radius * waist * (0.85 + 0.3 * random()), angle + step * 0.5));
  }
  return polygon(outline.map(([dx, dy]) => [x + dx, y + dy * squash]));
}

/** Drawn from the outside in, each layer a little smaller: outline, colour, light, core. */
export function layered(
  ink: Ink,
  layers: readonly (readonly [outline: string, colour: Hex])[],
  line: Hex,
  width: number,
): string {
  const [first] = layers;
  if (!first) return "";
  const edge = `<path d="${first[0]}" fill="${line}" stroke="${line}" stroke-width="${width * 2}" stroke-linejoin="round"/>`;
  return edge + layers.map(([outline, colour]) => ink.fill(outline, colour)).join("");
}

/** A drop of light on its way: pointed at both ends, thickest near its head. */
export function streak(from: Spot, to: Spot, width: number): string {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dy) || 1;
  const [nx, ny] = [(-dy / length) * width * 0.5, (dx / length) * width * 0.5];
  const [mx, my] = [from[0] + dx * 0.72, from[1] + dy * 0.72];
  return polygon([from, [mx + nx, my + ny], to, [mx - nx, my - ny]]);
}

/** A ring seen at an angle, thick on the near side; broken up by `gaps` from 0 to 1. */
export function shockwave(
  x: number,
  y: number,
  [rx, ry]: Spot,
  thickness: number,
  gaps = 0,
  seed = 1,
): string {
  const random = seededRandom(seed * 104729);
  const parts = 9;
  let data = "";
  for (let part = 0; part < parts; part++) {
    const step = (2 * Math.PI) / parts;
    const reach = gaps === 0 ? 1.02 : 1 - gaps * (0.6 + 0.8 * random());
    if (reach <= 0.08) continue;
    const start = (part + random() * 0.4 * gaps) * step;
    const outer: Spot[] = [];
    const inner: Spot[] = [];
    for (let i = 0; i <= 6; i++) {
      const angle = start + (step * reach * i) / 6;
      const taper = gaps === 0 ? 1 : Math.sin((Math.PI * (i + 0.35)) / 6.7);
      const half = thickness * taper * (0.65 + 0.35 * Math.sin(angle)) * 0.5;
      outer.push([x + Math.cos(angle) * (rx + half), y + Math.sin(angle) * (ry + half)]);
      inner.unshift([x + Math.cos(angle) * (rx - half), y + Math.sin(angle) * (ry - half)]);
    }
    data += polygon([...outer, ...inner]);
  }
  return data;
}

/** A crooked way between two points, as lightning takes it; its pieces are about `finest` pixels long. */
export function crooked(
  from: Spot,
  to: Spot,
  sway: number,
  random: () => number,
  finest = 12,
): Spot[] {
  let points: Spot[] = [from, to];
  let reach = sway;
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  let side = random() < 0.5 ? 1 : -1;
  for (let piece = length; piece > Math.max(finest, length / 12); piece /= 2, reach *= 0.58) {
    const next: Spot[] = [];
    for (let i = 0; i < points.length - 1; i++) {
      const [a, b] = [points[i]!, points[i + 1]!];
      const [dx, dy] = [b[0] - a[0], b[1] - a[1]];
      const size = Math.hypot(dx, dy) || 1;
      const off = side * (0.35 + 0.65 * random()) * reach;
      side = -side;
      const place = 0.36 + 0.28 * random();
      next.push(a, [a[0] + dx * place - (dy / size) * off, a[1] + dy * place + (dx / size) * off]);
    }
    points = [...next, points[points.length - 1]!];
  }
  return points;
}

/** A strip along the points; its width runs from `start` to `end`. */
export function ribbon(points: readonly Spot[], start: number, end: number): string {
  return polygon(strip(points, (along) => start + (end - start) * along));
}
