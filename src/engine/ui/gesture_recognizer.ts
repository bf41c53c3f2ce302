// Watches the touches that pass over it, without taking them, and tells swipes, clicks on a half of the
// screen and the direction of the wheel.
import type { Point } from "#platform/geometry";
import { Event } from "../events/event";
import { units } from "../units";
import type { Touch, WheelScroll } from "./touch";
import { Widget } from "./widget";

type Gesture = Event<[recognizer: GestureRecognizer]>;

export class GestureRecognizer extends Widget {
  readonly onSwipeRight: Gesture = new Event("gesture.swipe_right");
  readonly onSwipeLeft: Gesture = new Event("gesture.swipe_left");
  readonly onSwipeTop: Gesture = new Event("gesture.swipe_top");
  readonly onSwipeBottom: Gesture = new Event("gesture.swipe_bottom");
  readonly onClickRight: Gesture = new Event("gesture.click_right");
  readonly onClickLeft: Gesture = new Event("gesture.click_left");
  readonly onClickTop: Gesture = new Event("gesture.click_top");
  readonly onClickBottom: Gesture = new Event("gesture.click_bottom");
  readonly onScrollTop = new Event<[scroll: WheelScroll]>("gesture.scroll_top");
  readonly onScrollBottom = new Event<[scroll: WheelScroll]>("gesture.scroll_bottom");
  /** The latest that began on it. */
  #touch: Touch | undefined;
  #moved = false;

  override __handleTouchBegan(touch: Touch): boolean {
    this.#touch = touch;
    this.#moved = false;
    return false;
  }

  override __handleTouchMoved(touch: Touch): boolean {
    if (touch === this.#touch) this.#moved = true;
    return false;
  }

  /** A touch that never moved is no gesture; one that came back to its very start is a click. */
  override __handleTouchEnded(touch: Touch): boolean {
    if (touch !== this.#touch) return false;
    this.#touch = undefined;
    if (!this.#moved) return false;
    const { begin, position } = touch;
    const dx = position.x - begin.x;
    const dy = position.y - begin.y;
    if (dx === 0 && dy === 0) this.#click(position);
    else this.#swipe(dx, dy).notify(this);
    return false;
  }

  override __handleMouseScroll(scroll: WheelScroll): boolean {
    (scroll.scrollY > 0 ? this.onScrollTop : this.onScrollBottom).notify(scroll);
    return false;
  }

  #click({ x, y }: Point): void {
    (x >= units.map("0.5vw") ? this.onClickRight : this.onClickLeft).notify(this);
    (y >= units.map("0.5vh") ? this.onClickBottom : this.onClickTop).notify(this);
  }

  /** A diagonal counts as horizontal. */
  #swipe(dx: number, dy: number): Gesture {
    if (Math.abs(dx) >= Math.abs(dy)) return dx >= 0 ? this.onSwipeRight : this.onSwipeLeft;
    return dy >= 0 ? this.onSwipeBottom : this.onSwipeTop;
  }
}
