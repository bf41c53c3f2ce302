// Bolts that branch, with a white core, coloured light and a dark edge.

import type { Ink } from "../art/ink";
import { type Ramp, toneOf } from "./ramps";
import { crooked, ribbon, type Spot } from "./shapes";

export interface Bolt {
  from: Spot;
  to: Spot;
  /** Of the core at its start. */
  width: number;
  /** Of the core at its end, as a share of `width`. */
  taper?: number;
  /** How far it strays from the straight line, as a share of its length. */
  sway?: number;
  branches?: number;
  /** Pixels that the longest branch may have. */
  spread?: number;
}

interface Strand {
  points: Spot[];
  start: number;
  end: number;
}

/** `line`: width of the dark edge. All bolts are drawn as one, so that crossings stay bright. */
export function lightning(
  ink: Ink,
  bolts: readonly Bolt[],
  ramp: Ramp,
  line: number,
  random: () => number,
): string {
  const core = bolts
    .flatMap((bolt) => strandsOf(bolt, random))
    .map(({ points, start, end }) => ribbon(points, start, end))
    .join("");
  const layer = (more: number, colour: string, opacity = 1) =>
    `<path d="${core}" fill="${colour}" stroke="${colour}" stroke-width="${more.toFixed(1)}" stroke-linejoin="round" opacity="${opacity}"/>`;
  return (
    layer(line * 9, ramp.glow, 0.16) +
    layer(line * 5.4, ramp.glow, 0.28) +
    layer(line * 3.4, ramp.line) +
    layer(line * 1.5, toneOf(ramp, 0.5)) +
    ink.fill(core, "#ffffff")
  );
}

function strandsOf(bolt: Bolt, random: () => number): Strand[] {
  const { from, to, width, taper = 0.3, sway = 0.16, branches = 0, spread = 60 } = bolt;
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const thickness = width * Math.max(1, taper);
  const points = crooked(from, to, length * sway, random, thickness * 4);
  const strands: Strand[] = [{ points, start: width, end: width * taper }];
  for (let i = 0; i < branches; i++) {
    const place = Math.floor((0.12 + 0.7 * random()) * (points.length - 1));
    const [x, y] = points[place]!;
    const heading = Math.atan2(to[1] - from[1], to[0] - from[0]);
    const angle = heading + (i % 2 ? 1 : -1) * (0.45 + 0.5 * random());
    const reach = spread * (0.5 + 0.5 * random());
    const end: Spot = [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
    const start = width * 0.55 * (1 + (taper - 1) * (place / points.length));
    strands.push({
      points: crooked([x, y], end, reach * 0.2, random, thickness * 2.6),
      start,
      end: 0.4,
    });
  }
  return strands;
}
