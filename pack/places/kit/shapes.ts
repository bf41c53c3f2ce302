// Flat shapes as SVG text, the raw material of all layers.
import type { Hex } from "../../art/colour";
import { type Point, pathData, polygon, tenths } from "../../art/path";

/** Straight corners. */
export function poly(
  points: readonly (readonly [number, number])[],
  fill: string,
  opacity = 1,
): string {
  return path(polygon(points), fill, opacity);
}

/** Smooth outline; points marked `true` are corners. */
export function blob(points: readonly Point[], fill: string, opacity = 1): string {
  return path(pathData(points), fill, opacity);
}

export function path(data: string, fill: string, opacity = 1): string {
  return `<path d="${data}" fill="${fill}"${shown(opacity)}/>`;
}

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  opacity = 1,
): string {
  if (width <= 0 || height <= 0) return "";
  return `<rect x="${tenths(x)}" y="${tenths(y)}" width="${tenths(width)}" height="${tenths(height)}" fill="${fill}"${shown(opacity)}/>`;
}

export function disc(x: number, y: number, rx: number, fill: string, ry = rx, opacity = 1): string {
  return `<ellipse cx="${tenths(x)}" cy="${tenths(y)}" rx="${tenths(rx)}" ry="${tenths(ry)}" fill="${fill}"${shown(opacity)}/>`;
}

/** An open line through straight or smooth points. */
export function line(
  data: string | readonly Point[],
  colour: Hex,
  width: number,
  opacity = 1,
): string {
  const d = typeof data === "string" ? data : pathData(data, false);
  return `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${tenths(width)}" stroke-linecap="round" stroke-linejoin="round"${shown(opacity)}/>`;
}

/** The same drawing seen in a mirror at the picture's middle. */
export function mirrored(drawing: string): string {
  return `<g transform="translate(1366 0) scale(-1 1)">${drawing}</g>`;
}

export function moved(drawing: string, x: number, y: number, scale = 1): string {
  return `<g transform="translate(${tenths(x)} ${tenths(y)}) scale(${scale})">${drawing}</g>`;
}

/** Things side by side: calls `draw` with the position of each. */
export function repeated(count: number, draw: (i: number, t: number) => string): string {
  return Array.from({ length: count }, (_, i) => draw(i, count > 1 ? i / (count - 1) : 0)).join("");
}

function shown(opacity: number): string {
  return opacity === 1 ? "" : ` opacity="${tenths(opacity * 100) / 100}"`;
}
