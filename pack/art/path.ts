// Outlines as lists of points: smooth closed shapes with a few hard corners, tapered tubes, ellipses.

/** x right, y down; `true` at the end makes a hard corner, else the outline runs smoothly through. */
export type Point = readonly [x: number, y: number, corner?: boolean];

/**
 * A shape is a list of points, the same list as text ("-20 4, 10 8!, 3 12": a "!" marks a corner), or
 * ready SVG path data beginning with "M".
 */
export type Shape = string | readonly Point[];

function parsePoints(text: string): Point[] {
  return text.split(",").map((part) => {
    const corner = part.includes("!");
    const [x, y] = part.replace("!", "").trim().split(/\s+/).map(Number);
    if (x === undefined || y === undefined || Number.isNaN(x + y)) {
      throw new Error(`Not a point: "${part}" in "${text}"`);
    }
    return corner ? [x, y, true] : [x, y];
  });
}

export function pointsOf(shape: string | readonly Point[]): readonly Point[] {
  return typeof shape === "string" ? parsePoints(shape) : shape;
}

const short = (value: number) => Math.round(value * 100) / 100;

/** SVG path data of any shape; `closed` only matters for points. */
export function pathData(shape: Shape, closed = true): string {
  if (typeof shape === "string" && shape.startsWith("M")) return shape;
  return smooth(pointsOf(shape), closed);
}

const TENSION = 0.36;

function smooth(points: readonly Point[], closed: boolean): string {
  const count = points.length;
  const tangents = points.map((point, i) => {
    if (point[2] || (!closed && (i === 0 || i === count - 1))) return undefined;
    return direction(points[(i - 1 + count) % count]!, points[(i + 1) % count]!);
  });
  let data = `M${short(points[0]![0])} ${short(points[0]![1])}`;
  for (let i = 0; i < (closed ? count : count - 1); i++) {
    const from = points[i]!;
    const to = points[(i + 1) % count]!;
    const leave = tangents[i];
    const arrive = tangents[(i + 1) % count];
    if (!leave && !arrive) {
      data += `L${short(to[0])} ${short(to[1])}`;
      continue;
    }
    const reach = Math.hypot(to[0] - from[0], to[1] - from[1]) * TENSION;
    const chord = TENSION * 0.6;
    const a = leave
      ? [from[0] + leave[0] * reach, from[1] + leave[1] * reach]
      : [from[0] + (to[0] - from[0]) * chord, from[1] + (to[1] - from[1]) * chord];
    const b = arrive
      ? [to[0] - arrive[0] * reach, to[1] - arrive[1] * reach]
      : [to[0] - (to[0] - from[0]) * chord, to[1] - (to[1] - from[1]) * chord];
    data += `C${[...a, ...b, to[0], to[1]].map(short).join(" ")}`;
  }
  return closed ? `${data}Z` : data;
}

function direction(from: Point, to: Point): [number, number] {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) || 1;
  return [(to[0] - from[0]) / length, (to[1] - from[1]) / length];
}

/** Fine enough for coordinates in pixels. */
export const tenths = (value: number): number => Math.round(value * 10) / 10;

/** SVG path data of a closed outline with straight sides. */
export function polygon(points: readonly Point[]): string {
  return `M${points.map(([x, y]) => `${tenths(x)} ${tenths(y)}`).join("L")}Z`;
}

export function ellipse(cx: number, cy: number, rx: number, ry = rx): string {
  const arc = `A${rx} ${ry} 0 1 0`;
  return `M${cx - rx} ${cy}${arc} ${cx + rx} ${cy}${arc} ${cx - rx} ${cy}Z`;
}

const NUMBER = /-?\d*\.?\d+(?:e-?\d+)?/gi;

/** Scales the points of absolute path data (M L H V C Q T A Z), so that line widths stay as they are. */
export function scalePath(data: string, sx: number, sy: number): string {
  if (sx === 1 && sy === 1) return data;
  return data.replace(/([MLHVCQTA])([^MLHVCQTAZ]*)/g, (_, command: string, rest: string) => {
    const numbers = (rest.match(NUMBER) ?? []).map(Number);
    const scaled = numbers.map((value, i) => {
      if (command === "H") return value * sx;
      if (command === "V") return value * sy;
      if (command !== "A") return value * (i % 2 ? sy : sx);
      const place = i % 7;
      if (place === 0) return value * Math.abs(sx);
      if (place === 1) return value * Math.abs(sy);
      if (place === 4) return sx * sy < 0 ? 1 - value : value;
      return place === 5 ? value * sx : place === 6 ? value * sy : value;
    });
    return command + scaled.map(short).join(" ");
  });
}

/** The point at `t` (0 to 1) of a smooth curve through the points (Catmull-Rom). */
export function pointAlong(points: readonly Point[], t: number): [number, number] {
  const last = points.length - 1;
  const position = t * last;
  const i = Math.min(last - 1, Math.floor(position));
  const u = position - i;
  const at = (k: number) => points[Math.max(0, Math.min(last, k))]!;
  const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
  const blend = (k: 0 | 1) =>
    0.5 *
    (2 * b[k] +
      (-a[k] + c[k]) * u +
      (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * u * u +
      (-a[k] + 3 * b[k] - 3 * c[k] + d[k]) * u * u * u);
  return [blend(0), blend(1)];
}

/**
 * Both sides of a broken line as one outline, cut off straight at its ends; `widthAt` tells how broad it is from 0
 * at its start to 1 at its end.
 */
export function strip(points: readonly Point[], widthAt: (along: number) => number): Point[] {
  const last = points.length - 1;
  const left: Point[] = [];
  const right: Point[] = [];
  points.forEach(([x, y], i) => {
    const [dx, dy] = direction(points[Math.max(0, i - 1)]!, points[Math.min(last, i + 1)]!);
    const half = widthAt(i / last) / 2;
    const isEnd = i === 0 || i === last;
    left.push([x - dy * half, y + dx * half, isEnd]);
    right.unshift([x + dy * half, y - dx * half, isEnd]);
  });
  return [...left, ...right];
}

/** Unit vector along the curve at `t`. */
export function directionAlong(points: readonly Point[], t: number): [number, number] {
  return direction(
    pointAlong(points, Math.max(0, t - 0.01)),
    pointAlong(points, Math.min(1, t + 0.01)),
  );
}

/** Tapered tube along a curve: horns, tails, tentacles, locks of hair. Below 3 px the end is a tip. */
export function tube(
  line: string | readonly Point[],
  startWidth: number,
  endWidth: number,
): Point[] {
  const points = pointsOf(line);
  const steps = 14;
  const left: Point[] = [];
  const right: Point[] = [];
  for (let i = 0; i <= steps; i++) {
    const t = i / steps;
    const [x, y] = pointAlong(points, t);
    const [dx, dy] = directionAlong(points, t);
    const half = (startWidth + (endWidth - startWidth) * t) / 2;
    left.push([x - dy * half, y + dx * half]);
    right.unshift([x + dy * half, y - dx * half]);
  }
  if (endWidth >= 3) return [...left, ...right];
  const tip = points[points.length - 1]!;
  return [...left.slice(0, -1), [tip[0], tip[1], true], ...right.slice(1)];
}

/** Small numbers that look random but are the same in every build. */
export function seededRandom(seed: number): () => number {
  let state = seed >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state >>>= 0;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return state / 4294967296;
  };
}
