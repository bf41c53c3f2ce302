// The notes of the result screen, which come and go again.
import { CSpline } from "#engine/math/c_spline";
import type { Widget } from "#engine/ui/widget";
import { POP_CURVE } from "../../../client/ui/pop_in";
import { afterDelay, type UiAnimation } from "../../../client/ui/ui_animation";

/** The scale over the time of the movement, from 0 to 1. */
const CLOSE = CSpline.through([0, 1], [0.3, 1.1], [1, 0.6]);

const NOTE = { open: 0.2, hold: 0.6, close: 0.2 };

/** The widget appears for a second. */
export function popUp(widget: Widget, delay: number, onStart: () => void): UiAnimation {
  const closing = NOTE.open + NOTE.hold;
  return afterDelay(delay, (elapsed) => {
    if (widget.isHidden()) {
      widget.setHidden(false);
      onStart();
    }
    if (elapsed <= closing) widget.setScale(POP_CURVE.getValue(Math.min(1, elapsed / NOTE.open)));
    else widget.setScale(CLOSE.getValue(Math.min(1, (elapsed - closing) / NOTE.close)));
    const isOver = elapsed >= closing + NOTE.close;
    if (isOver) widget.setHidden(true);
    return !isOver;
  });
}
