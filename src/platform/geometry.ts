// Points, sizes, colours and affine transforms. Units are design pixels unless a name says otherwise.

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export interface Rect extends Point, Size {}

/** Channels from 0 to 255; without `a` the colour is opaque. */
export interface Color {
  r: number;
  g: number;
  b: number;
  a?: number;
}

/** (x, y) → (a·x + c·y + tx, b·x + d·y + ty) */
export interface AffineTransform {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** In radians. */
export const DEGREE = Math.PI / 180;

export const IDENTITY: Readonly<AffineTransform> = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

export function applyTransform(transform: AffineTransform, point: Point): Point {
  return {
    x: transform.a * point.x + transform.c * point.y + transform.tx,
    y: transform.b * point.x + transform.d * point.y + transform.ty,
  };
}

/**
 * The transform that applies `inner` first and `outer` to its result. Who joins many in each frame hands in a record
 * of its own to write `into`, other than the two.
 */
export function joinTransforms(
  outer: Readonly<AffineTransform>,
  inner: Readonly<AffineTransform>,
  into: AffineTransform = { ...IDENTITY },
): AffineTransform {
  into.a = outer.a * inner.a + outer.c * inner.b;
  into.b = outer.b * inner.a + outer.d * inner.b;
  into.c = outer.a * inner.c + outer.c * inner.d;
  into.d = outer.b * inner.c + outer.d * inner.d;
  into.tx = outer.a * inner.tx + outer.c * inner.ty + outer.tx;
  into.ty = outer.b * inner.tx + outer.d * inner.ty + outer.ty;
  return into;
}

/** A transform that flattens everything (scale 0) has no inverse: the result then maps all to the origin. */
export function invertTransform(transform: AffineTransform): AffineTransform {
  const { a, b, c, d, tx, ty } = transform;
  const determinant = a * d - b * c;
  if (determinant === 0) return { a: 0, b: 0, c: 0, d: 0, tx: 0, ty: 0 };
  return {
    a: d / determinant,
    b: -b / determinant,
    c: -c / determinant,
    d: a / determinant,
    tx: (c * ty - d * tx) / determinant,
    ty: (b * tx - a * ty) / determinant,
  };
}

/** The smallest upright rectangle around a transformed one. */
export function transformRect(transform: AffineTransform, rect: Rect): Rect {
  const corners = [
    { x: rect.x, y: rect.y },
    { x: rect.x + rect.width, y: rect.y },
    { x: rect.x, y: rect.y + rect.height },
    { x: rect.x + rect.width, y: rect.y + rect.height },
  ].map((corner) => applyTransform(transform, corner));
  const xs = corners.map((corner) => corner.x);
  const ys = corners.map((corner) => corner.y);
  const x = Math.min(...xs);
  const y = Math.min(...ys);
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

export function contains(rect: Rect, { x, y }: Point): boolean {
  return x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;
}

/** Edges that only meet don't count. */
export function overlap(a: Rect, b: Rect): boolean {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}

/** 0xrrggbb, as the renderer takes tints. */
export function colorNumber({ r, g, b }: Color): number {
  return (clampByte(r) << 16) | (clampByte(g) << 8) | clampByte(b);
}

export function clampByte(value: number): number {
  return value <= 0 ? 0 : value >= 255 ? 255 : Math.round(value);
}
