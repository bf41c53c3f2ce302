// What a part of a figure is, and the small details that many parts share.

import { type Hex, lighter } from "../../art/colour";
import { INK, type Ink } from "../../art/ink";
import { directionAlong, ellipse, type Point, pointAlong, pointsOf } from "../../art/path";
import type { Look } from "./look";

/** Draws one part around its own pivot: x right, y down, in the colours of the figure. */
export type Drawing = (ink: Ink, look: Look) => string;

/** A head is drawn in two layers: hair, plumes and far horns lie behind the body. */
export interface HeadDrawing {
  front: string;
  back: string;
}

export const EMPTY: Drawing = () => "";

export function rivet(
  ink: Ink,
  x: number,
  y: number,
  radius = 2.2,
  colour: Hex = "#f0ab2a",
): string {
  return (
    ink.fill(ellipse(x, y + 0.8, radius + 1), INK, 0.8) +
    ink.fill(ellipse(x, y, radius), lighter(colour, 0.4))
  );
}

/** Repeats a detail along a curve: rings of a horn, suckers of a tentacle. */
export function alongCurve(
  curve: string | readonly Point[],
  count: number,
  from: number,
  to: number,
  draw: (at: readonly [number, number], direction: readonly [number, number], t: number) => string,
): string {
  const points = pointsOf(curve);
  let drawing = "";
  for (let i = 0; i < count; i++) {
    const t = from + ((to - from) * i) / (count - 1);
    drawing += draw(pointAlong(points, t), directionAlong(points, t), t);
  }
  return drawing;
}

/** Small four-pointed star of light. */
export function sparkle(ink: Ink, x: number, y: number, size: number, colour: Hex): string {
  const [far, near] = [size * 1.6, size * 0.4];
  const points: Point[] = [];
  for (let i = 0; i < 8; i++) {
    const reach = i % 2 ? near * Math.SQRT2 : far;
    const angle = (i * Math.PI) / 4;
    points.push([x + Math.sin(angle) * reach, y - Math.cos(angle) * reach, true]);
  }
  return ink.fill(points, lighter(colour, 0.7));
}
