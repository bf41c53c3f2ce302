// The window on the map. It follows a finger, runs on after a fling and can glide to a place, while the begin and
// the end of a touch go on to what stands on the map.
import { Event } from "#engine/events/event";
import { offerToChildren } from "#engine/ui/default_touches_interception_strategy";
import { ScrollWidget } from "#engine/ui/scroll_widget";
import { SizePolicy } from "#engine/ui/size_policy";
import type { Touch } from "#engine/ui/touch";
import { Config } from "../../../core/config";

const SCROLL_SECONDS = 0.5;

interface ScrollAnimation {
  /** px from the map's left end. */
  from: number;
  to: number;
  elapsed: number;
  onEnd: (() => void) | undefined;
}

export class MapScrollWidget extends ScrollWidget {
  /** A drag or a fling has moved the map by so many px. */
  readonly moved = new Event<[distance: number]>("map.moved");
  /** A finger has come down on the map or on a card beside it. */
  readonly touched = new Event<[touch: Touch]>("map.touched");
  /** px per second. */
  private __scrollingVelocity = 0;
  private lastDelta = 0;
  private __animation: ScrollAnimation | undefined;
  /** The one that moves the map. A second finger ends that: the map rests until the next touch. */
  private touch: Touch | undefined;

  constructor() {
    super();
    this.setSizePolicy(SizePolicy.Fixed);
    this.setScrollMode(ScrollWidget.ModeHorizontal);
  }

  /** Every frame in which the screen is not paused. */
  advance(dt: number): void {
    this.stepAnimation(dt);
    this.stepFling(dt);
  }

  /** `x`: px from the map's left end. It replaces a running animation. */
  __scrollTo(x: number, onEnd?: () => void): void {
    this.__animation = { from: -this.__offset.x, to: x, elapsed: 0, onEnd };
  }

  __scrollToEnd(onEnd?: () => void): void {
    this.__scrollTo(this.getRange().x, onEnd);
  }

  override __handleTouchBegan(touch: Touch): boolean {
    this.__scrollingVelocity = 0;
    this.lastDelta = 0;
    this.touch = touch;
    this.touched.notify(touch);
    return false;
  }

  override __handleTouchMoved(touch: Touch): boolean {
    if (touch !== this.touch) return false;
    const before = this.__offset.x;
    this.setOffset(before + touch.delta.x, this.__offset.y);
    this.moved.notify(this.__offset.x - before);
    this.lastDelta = touch.delta.x;
    this.cancelPressOfDrag(touch);
    return true;
  }

  override __handleTouchEnded(touch: Touch): boolean {
    if (Math.abs(this.lastDelta) > Config.INERTIA_THRESHOLD) {
      this.__scrollingVelocity = this.lastDelta * Config.INERTIA_SCROLL_FACTOR;
    }
    this.lastDelta = 0;
    this.cancelPressOfDrag(touch);
    return false;
  }

  override __handleTouchesBegan(): boolean {
    this.touch = undefined;
    this.lastDelta = 0;
    return false;
  }

  /** A card or notice moves along under the finger, which would still be on it at the end. */
  private cancelPressOfDrag(touch: Touch): void {
    if (Math.abs(touch.position.x - touch.begin.x) <= Config.TOUCH_MOVE_THRESHOLD) return;
    offerToChildren(this, (child) => child.onTouchCanceled(touch));
  }

  private stepAnimation(dt: number): void {
    const animation = this.__animation;
    if (!animation) return;
    const { from, to } = animation;
    animation.elapsed = Math.min(SCROLL_SECONDS, animation.elapsed + dt);
    const eased = Math.sin(((animation.elapsed / SCROLL_SECONDS) * Math.PI) / 2);
    this.setOffset(-(from + eased * (to - from)), this.__offset.y);
    if (animation.elapsed < SCROLL_SECONDS) return;
    this.__animation = undefined;
    animation.onEnd?.();
  }

  /** It slows down with every frame, however long that is. */
  private stepFling(dt: number): void {
    const distance = this.__scrollingVelocity * dt;
    this.__scrollingVelocity *= Config.INERTIA_ACCELERATION_FACTOR;
    if (Math.abs(this.__scrollingVelocity) < Config.INERTIA_THRESHOLD) this.__scrollingVelocity = 0;
    if (distance === 0) return;
    const x = this.__offset.x + distance;
    this.setOffset(x, this.__offset.y);
    if (x < 0 && x > -this.getRange().x) this.moved.notify(distance);
  }
}
