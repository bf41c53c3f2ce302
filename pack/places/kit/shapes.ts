// Flat shapes as SVG text, the raw material of all layers.
import type { Hex } from "../../art/colour";
import { type Point, pathData } from "../../art/path";

const short = (value: number) => Math.round(value * 10) / 10;

/** Straight corners. */
export function poly(
  points: readonly (readonly [number, number])[],
  fill: string,
  opacity = 1,
): string {
  return `<path d="M${points.map(([x, y]) => `${short(x)} ${short(y)}`).join("L")}Z" fill="${fill}"${shown(opacity)}/>`;
}

/** Smooth outline; points marked `true` are corners. */
export function blob(points: readonly Point[], fill: string, opacity = 1): string {
  return `<path d="${pathData(points)}" fill="${fill}"${shown(opacity)}/>`;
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
  return `<rect x="${short(x)}" y="${short(y)}" width="${short(width)}" height="${short(height)}" fill="${fill}"${shown(opacity)}/>`;
}

export function disc(x: number, y: number, rx: number, fill: string, ry = rx, opacity = 1): string {
  return `<ellipse cx="${short(x)}" cy="${short(y)}" rx="${short(rx)}" ry="${short(ry)}" fill="${fill}"${shown(opacity)}/>`;
}

/** An open line through straight or smooth points. */
export function line(
  data: string | readonly Point[],
  colour: Hex,
  width: number,
  opacity = 1,
): string {
  const d = typeof data === "string" ? data : pathData(data, false);
  return `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${short(width)}" stroke-linecap="round" stroke-linejoin="round"${shown(opacity)}/>`;
}

/** The same drawing seen in a mirror at the picture's middle. */
export function mirrored(drawing: string, width = 1366): string {
  return `<g transform="translate(${width} 0) scale(-1 1)">${drawing}</g>`;
}

export function moved(drawing: string, x: number, y: number, scale = 1, turn = 0): string {
  const rotate = turn ? ` rotate(${turn})` : "";
  return `<g transform="translate(${short(x)} ${short(y)})${rotate} scale(${scale})">${drawing}</g>`;
}

/** Things side by side: calls `draw` with the position of each. */
export function repeated(count: number, draw: (i: number, t: number) => string): string {
  return Array.from({ length: count }, (_, i) => draw(i, count > 1 ? i / (count - 1) : 0)).join("");
}

function shown(opacity: number): string {
  return opacity === 1 ? "" : ` opacity="${short(opacity * 100) / 100}"`;
}
