// Base for actions of one's own: extend it, override `update` and `clone`, and `start` where the starting
// state matters.
import { Action } from "./action";

export class IntervalAction extends Action {
  override update(_progress: number): void {}

  override clone(): Action {
    return new IntervalAction(this.duration);
  }
}
