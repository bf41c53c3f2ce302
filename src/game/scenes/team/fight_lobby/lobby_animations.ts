// How the lobby's panels and teams move. Points are shares of the parent's size.
import { CSpline } from "#engine/math/c_spline";
import type { Widget } from "#engine/ui/widget";
import type { Point } from "#platform/geometry";
import type { UiAnimation } from "../../../client/ui/ui_animation";

export const PositionAnimationCurve = CSpline.through([0, 0], [0.2, 0.1], [1, 1]);
export const ShiftAnimationCurve = CSpline.through([0, 0], [0.5, 0.5], [1, 1]);

/** Puts the widget on the start at once. */
export function buildAnimation(
  widget: Widget,
  start: Point,
  end: Point,
  seconds: number,
): UiAnimation {
  let elapsed = 0;
  putOn(widget, start);
  return {
    update(dt) {
      elapsed += dt;
      const isRunning = elapsed < seconds;
      const share = PositionAnimationCurve.getValue(elapsed / seconds);
      putOn(widget, isRunning ? between(start, end, share) : end);
      return isRunning;
    },
  };
}

/** There and back for ever; `seconds` is one way. */
export function buildShiftAnimation(
  widget: Widget,
  start: Point,
  end: Point,
  seconds: number,
): UiAnimation {
  let [from, to, elapsed] = [start, end, 0];
  return {
    update(dt) {
      elapsed += dt;
      putOn(widget, between(from, to, ShiftAnimationCurve.getValue(elapsed / seconds)));
      if (elapsed >= seconds) [from, to, elapsed] = [to, from, 0];
      return true;
    },
  };
}

/** With its middle. */
export function putOn(widget: Widget, point: Point): void {
  widget.setAnchor({ parent: point, self: { x: 0.5, y: 0.5 } });
  // Else a mirrored widget would go on turning about the place where it stood.
  widget.setScale(widget.getScale());
}

function between(from: Point, to: Point, share: number): Point {
  const k = Math.min(1, Math.max(0, share));
  return { x: from.x + (to.x - from.x) * k, y: from.y + (to.y - from.y) * k };
}
