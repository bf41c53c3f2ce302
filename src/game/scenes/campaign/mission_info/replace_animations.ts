// A tile whose content is replaced shrinks, is filled anew, and grows again.
import { CSpline } from "#engine/math/c_spline";
import type { Widget } from "#engine/ui/widget";
import { afterDelay, type UiAnimation } from "../../../client/ui/ui_animation";

const SECONDS = 0.3;
const SMALLEST = 0.3;
const CURVE = CSpline.through([0, 0], [0.5, 0.7], [1, 1]);

export class ReplaceAnimations {
  private __downScaleAnimations: UiAnimation[] = [];
  private __upScaleAnimations: UiAnimation[] = [];

  /** `refill` is called when all have shrunk, and gives the widgets that are to grow. */
  constructor(private readonly refill: () => Widget[]) {}

  shrink(widget: Widget): void {
    this.__downScaleAnimations.push(scale(widget, 1, SMALLEST));
  }

  update(dt: number): void {
    const goesOn = (animation: UiAnimation) => animation.update(dt);
    if (this.__downScaleAnimations.length === 0) {
      this.__upScaleAnimations = this.__upScaleAnimations.filter(goesOn);
      return;
    }
    this.__downScaleAnimations = this.__downScaleAnimations.filter(goesOn);
    if (this.__downScaleAnimations.length > 0) return;
    this.__upScaleAnimations.push(...this.refill().map((widget) => scale(widget, SMALLEST, 1)));
  }
}

function scale(widget: Widget, from: number, to: number): UiAnimation {
  widget.setScale(from);
  return afterDelay(0, (elapsed) => {
    widget.setScale(from + (to - from) * CURVE.getValue(Math.min(1, elapsed / SECONDS)));
    return elapsed < SECONDS;
  });
}
