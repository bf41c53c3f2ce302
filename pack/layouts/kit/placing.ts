// Where a widget stands and how large it is. All numbers are points of a screen 768 high: the design area
// always has that height and is 1024 to 1365 wide, so only places along the width must move with it.
import type { WidgetKeys } from "#engine/reflect/layout_file";
import type { Length } from "#engine/units";

export type Place = Pick<
  WidgetKeys,
  "origin" | "anchor" | "size" | "sizeFromParent" | "hsize_policy" | "vsize_policy"
>;

type SizedPlace<Width, Height> = Place & { size: { width: Width; height: Height } };

/** A place whose size is known here. */
export type FixedPlace = SizedPlace<number, number>;

const FIXED = { hsize_policy: 3, vsize_policy: 3 } as const;

/** From the top left corner of the parent. */
export function at(x: number, y: number, width: number, height: number): FixedPlace {
  return { origin: { x, y }, size: { width, height }, ...FIXED };
}

const POINTS = {
  "top left": [0, 0],
  top: [0.5, 0],
  "top right": [1, 0],
  left: [0, 0.5],
  centre: [0.5, 0.5],
  right: [1, 0.5],
  "bottom left": [0, 1],
  bottom: [0.5, 1],
  "bottom right": [1, 1],
} as const;

type ParentPoint = keyof typeof POINTS;

/** At an edge, a corner or the centre of the parent, moved by points to the right and down. */
export function pin(
  point: ParentPoint,
  width: number,
  height: number,
  right = 0,
  down = 0,
): FixedPlace {
  const [x, y] = POINTS[point];
  const self = { x: round(x - right / width), y: round(y - down / height) };
  return { anchor: { parent: { x, y }, self }, size: { width, height }, ...FIXED };
}

/** The widget's own centre, or another point of it, on a point of the parent; all in fractions. */
export function on<Width extends Length, Height extends Length>(
  parentX: number,
  parentY: number,
  width: Width,
  height: Height,
  self: readonly [x: number, y: number] = [0.5, 0.5],
): SizedPlace<Width, Height> {
  return {
    anchor: { parent: { x: parentX, y: parentY }, self: { x: self[0], y: self[1] } },
    size: { width, height },
    ...FIXED,
  };
}

/** A part of the parent that grows with it, in fractions, from its top left corner. */
export function part(x: number, y: number, width: number, height: number): Place {
  const parent = { x, y };
  return {
    sizeFromParent: { width, height },
    anchor: { parent, self: { x: 0, y: 0 } },
    hsize_policy: 5,
    vsize_policy: 5,
  };
}

/** A strip that widens with its parent, by its left edge: `x` and `share` in fractions, the rest in points. */
export function strip(
  x: number,
  share: number,
  narrowest: number,
  top: number,
  height: number,
): FixedPlace {
  return {
    size: { width: narrowest, height },
    sizeFromParent: { width: share, height: 0 },
    anchor: { parent: { x, y: 0 }, self: { x: 0, y: round(-top / height) } },
    hsize_policy: 5,
    vsize_policy: 3,
  };
}

/** A strip that widens with its parent, by its middle. `narrowest` is its width on the narrowest screen, for its texts. */
export function across(
  share: number,
  narrowest: number,
  height: number,
  { down = 0, x = 0.5, from = 0 }: { down?: number; x?: number; from?: 0 | 1 } = {},
): FixedPlace {
  return {
    size: { width: narrowest, height },
    sizeFromParent: { width: share, height: 0 },
    anchor: { parent: { x, y: from }, self: { x: 0.5, y: round(from - down / height) } },
    hsize_policy: 5,
    vsize_policy: 3,
  };
}

/** All of the parent. */
export const whole: Place = {
  sizeFromParent: { width: 1, height: 1 },
  hsize_policy: 5,
  vsize_policy: 5,
};

/** A size without a place: for items of rows and columns, and for what the program puts in its place. */
export function item<Width extends Length, Height extends Length>(
  width: Width,
  height: Height,
): SizedPlace<Width, Height> {
  return { size: { width, height }, ...FIXED };
}

/** The whole screen. */
export const fullScreen = item("1vw", "1vh");

/** An item of a row that is as high as the row. */
export function rowItem(width: number): FixedPlace {
  return { size: { width, height: 1 }, hsize_policy: 3, vsize_policy: 4 };
}

/** As large as what it holds: texts in rows, rows that stand centred. */
export const asNeeded: Place = { hsize_policy: 1, vsize_policy: 1 };

/** As large as what it holds, on a point of the parent. */
export function neededAt(
  parentX: number,
  parentY: number,
  self: readonly [x: number, y: number] = [0.5, 0.5],
): Place {
  return {
    anchor: { parent: { x: parentX, y: parentY }, self: { x: self[0], y: self[1] } },
    ...asNeeded,
  };
}

/** Shares of points written into files: four digits are finer than any screen. */
function round(value: number): number {
  return Math.round(value * 1e4) / 1e4;
}
