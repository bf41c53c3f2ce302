// What touch and wheel hooks of widgets receive. Coordinates are px from the top left, y down.
import type { Point } from "#platform/geometry";

/** One object for each touch, from its begin to its end. */
export interface Touch {
  begin: Point;
  position: Point;
  /** Absent in some synthetic touches. */
  id: number | undefined;
  /** When the finger came down, in ms. Only for comparing touches: it may differ from the wall clock. */
  timestamp: number;
  /** When it did what was heard of last. */
  latest: number;
  /** Movement since the previous event of this touch. */
  delta: Point;
}

/** Wheel up is positive. */
export interface WheelScroll {
  scrollX: number;
  scrollY: number;
}
