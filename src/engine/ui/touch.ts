// What touch and wheel hooks of widgets receive. Coordinates are px from the top left, y down.
import type { Point } from "#platform/geometry";

/** One object for each touch, from its begin to its end. */
export interface Touch {
  begin: Point;
  position: Point;
  /** Absent in some synthetic touches. */
  id: number | undefined;
  /** Wall clock at the begin, in ms since 1970. */
  timestamp: number;
  /** Movement since the previous event of this touch. */
  delta: Point;
}

/** Wheel up is positive. */
export interface WheelScroll {
  scrollX: number;
  scrollY: number;
}
