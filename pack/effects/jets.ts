// Fire, plasma and light that stream in one direction: flames of a thrower, tails of shots, splashes.

import { turbulence } from "./noise";
import type { Shade } from "./plate";
import { type Ramp, toneOf } from "./ramps";
import type { Spot } from "./shapes";

export interface Jet {
  from: Spot;
  to: Spot;
  /** Half its thickness in pixels, 0 to 1 along the way. */
  half(along: number): number;
  /** Heat in its middle, 0 to 1 along the way. */
  heat(along: number): number;
  /** Pixels by which the curls have moved on. */
  flow: number;
  /** Pixels between two curls. */
  curl: number;
  ragged?: number;
  seed?: number;
  /** How steeply it cools towards its edge. */
  edge?: number;
}

export function jet(stream: Jet, ramp: Ramp): Shade {
  const { from, to, flow, curl, ragged = 0.5, seed = 1, edge = 0.75 } = stream;
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dy);
  return (x, y) => {
    const ahead = ((x - from[0]) * dx + (y - from[1]) * dy) / length;
    const along = ahead / length;
    if (along < 0 || along > 1) return undefined;
    const half = stream.half(along);
    const aside = ((x - from[0]) * dy - (y - from[1]) * dx) / length;
    const straight = Math.abs(aside) / half;
    if (half <= 0 || straight > 1 + ragged) return undefined;
    const fray = turbulence((ahead - flow) / (curl * 1.7), aside / curl, seed);
    const distance = straight + fray * ragged;
    if (distance >= 1) return undefined;
    return toneOf(ramp, stream.heat(along) * (1 - edge * Math.max(0, distance)));
  };
}

export interface CometOptions {
  /** Pixels of its round head. */
  radius: number;
  flow: number;
  seed?: number;
  ragged?: number;
}

/** A ball with a tail of its own fire; `head` is its foremost point. */
export function comet(tail: Spot, head: Spot, ramp: Ramp, options: CometOptions): Shade {
  const { radius, flow, seed, ragged = 0.42 } = options;
  const length = Math.hypot(head[0] - tail[0], head[1] - tail[1]);
  const round = (2 * radius) / length;
  return jet(
    {
      from: head,
      to: tail,
      half: (along) => {
        if (along < round / 2) return radius * Math.sqrt(1 - (1 - (2 * along) / round) ** 2);
        return radius * (1 - ((along - round / 2) / (1 - round / 2)) ** 1.4);
      },
      heat: (along) => 1.12 - 0.75 * along,
      flow,
      curl: radius * 0.75,
      ragged,
      seed,
      edge: 0.72,
    },
    ramp,
  );
}
