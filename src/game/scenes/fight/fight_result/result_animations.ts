// The movements of the result screen, each with its own delay.
import { CSpline } from "#engine/math/c_spline";
import type { Widget } from "#engine/ui/widget";
import type { UiAnimation } from "../../../client/ui/ui_animation";

// Scales over the time of a movement, from 0 to 1.
const OPEN = CSpline.through([0, 0.6], [0.7, 1.1], [1, 1]);
const CLOSE = CSpline.through([0, 1], [0.3, 1.1], [1, 0.6]);

const POP_SECONDS = 0.5;
const NOTE = { open: 0.2, hold: 0.6, close: 0.2 };

/** `run` gets the seconds since the delay has passed; that frame counts whole. */
export function afterDelay(delay: number, run: (elapsed: number) => boolean): UiAnimation {
  let waited = 0;
  let elapsed = 0;
  return {
    update(dt) {
      waited += dt;
      if (waited < delay) return true;
      elapsed += dt;
      return run(elapsed);
    },
  };
}

/** The widget appears, swells and stays. */
export function popIn(widget: Widget, delay = 0, onStart?: () => void): UiAnimation {
  return afterDelay(delay, (elapsed) => {
    if (widget.isHidden()) {
      widget.setHidden(false);
      onStart?.();
    }
    widget.setScale(OPEN.getValue(Math.min(1, elapsed / POP_SECONDS)));
    return elapsed < POP_SECONDS;
  });
}

/** The widget appears for a second. */
export function popUp(widget: Widget, delay: number, onStart: () => void): UiAnimation {
  const closing = NOTE.open + NOTE.hold;
  return afterDelay(delay, (elapsed) => {
    if (widget.isHidden()) {
      widget.setHidden(false);
      onStart();
    }
    if (elapsed <= closing) widget.setScale(OPEN.getValue(Math.min(1, elapsed / NOTE.open)));
    else widget.setScale(CLOSE.getValue(Math.min(1, (elapsed - closing) / NOTE.close)));
    const isOver = elapsed >= closing + NOTE.close;
    if (isOver) widget.setHidden(true);
    return !isOver;
  });
}
