// How rewards and other good news come in: small, then a little too large, then as they are.
import { CSpline } from "#engine/math/c_spline";
import type { Widget } from "#engine/ui/widget";
import { afterDelay, type UiAnimation } from "./ui_animation";

/** The scale over the time of the movement, from 0 to 1. */
export const POP_CURVE = CSpline.through([0, 0.6], [0.7, 1.1], [1, 1]);

interface PopOptions {
  /** Seconds before it begins. */
  delay?: number;
  seconds?: number;
  onStart?: () => void;
}

/** The widget is out of sight until its turn, but keeps its room; a hidden one is shown then. */
export function popIn(
  widget: Widget,
  { delay = 0, seconds = 0.5, onStart }: PopOptions = {},
): UiAnimation {
  let hasStarted = false;
  widget.doRender(false);
  return afterDelay(delay, (elapsed) => {
    if (!hasStarted) {
      hasStarted = true;
      widget.doRender(true);
      widget.setHidden(false);
      onStart?.();
    }
    widget.setScale(POP_CURVE.getValue(Math.min(1, elapsed / seconds)));
    return elapsed < seconds;
  });
}
