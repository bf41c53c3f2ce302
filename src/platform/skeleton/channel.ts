// One number that changes over time: keys with steps, straight lines or Bézier curves between them.

/** Control points: shares of the time between two keys, and values. */
export interface Bezier {
  time1: number;
  value1: number;
  time2: number;
  value2: number;
}

export interface Channel {
  times: number[];
  values: number[];
  /** How the value goes from each key to the next; undefined: in a straight line. */
  curves: (Bezier | "stepped" | undefined)[];
}

/** Halvings of the curve's parameter: finer than any frame. */
const BEZIER_STEPS = 14;

/** Undefined before the first key: the channel says nothing yet. */
export function sampleChannel(channel: Channel, time: number): number | undefined {
  const { times, values } = channel;
  const last = times.length - 1;
  if (last < 0 || time < times[0]!) return undefined;
  if (time >= times[last]!) return values[last];
  const key = keyBefore(times, time);
  const curve = channel.curves[key];
  const from = values[key]!;
  if (curve === "stepped") return from;
  const to = values[key + 1]!;
  const share = (time - times[key]!) / (times[key + 1]! - times[key]!);
  if (!curve) return from + (to - from) * share;
  return bezier(from, curve.value1, curve.value2, to, bezierParameter(curve, share));
}

/** The last key at or before this time, which is not before the first one. */
export function keyBefore(times: readonly number[], time: number): number {
  let low = 0;
  let high = times.length;
  while (high - low > 1) {
    const middle = (low + high) >> 1;
    if (times[middle]! <= time) low = middle;
    else high = middle;
  }
  return low;
}

function bezierParameter({ time1, time2 }: Bezier, share: number): number {
  let low = 0;
  let high = 1;
  for (let step = 0; step < BEZIER_STEPS; step++) {
    const middle = (low + high) / 2;
    if (bezier(0, time1, time2, 1, middle) < share) low = middle;
    else high = middle;
  }
  return (low + high) / 2;
}

function bezier(from: number, one: number, two: number, to: number, at: number): number {
  const rest = 1 - at;
  return (
    rest * rest * rest * from +
    3 * rest * rest * at * one +
    3 * rest * at * at * two +
    at * at * at * to
  );
}
