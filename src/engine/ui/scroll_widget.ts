// Clips its children and moves them all with the finger, within the range that its owner sets from the
// size of the content. A drag cancels the press of the button under the finger; a tap still clicks it.
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { Event } from "../events/event";
import { engine } from "../globals";
import { type PointArguments, units } from "../units";
import { offerBeginToChildren, offerToChildren } from "./default_touches_interception_strategy";
import { ProgressBar } from "./progress_bar";
import { SizePolicy } from "./size_policy";
import type { Touch } from "./touch";
import { Widget } from "./widget";

export const ScrollMode = { Horizontal: 1, Vertical: 2, Free: 3 } as const;
export type ScrollMode = (typeof ScrollMode)[keyof typeof ScrollMode];

const INDICATOR_SHOWN_MS = 500;

export class ScrollWidget extends Widget {
  static readonly ModeHorizontal = ScrollMode.Horizontal;
  static readonly ModeVertical = ScrollMode.Vertical;
  static readonly ModeFree = ScrollMode.Free;

  /** Notified with the offset record after every setOffset. */
  readonly onOffsetChanged = new Event<[offset: Point]>("scroll.offset_changed");
  /** Owners change it in place and hand it to setOffset. */
  __offset: Point = { x: 0, y: 0 };
  #mode: ScrollMode = ScrollMode.Free;
  #range: Point = { x: 0, y: 0 };
  #minRange: Point = { x: 0, y: 0 };
  /** The latest that began on the widget; the content follows it alone. */
  #touch: Touch | undefined;
  #scrolled = false;
  #verticalBar: ProgressBar | undefined;
  #horizontalBar: ProgressBar | undefined;
  /** Wall clock; undefined while no indicator waits to be hidden. */
  #barsMovedAt: number | undefined;

  /** A touch began on the widget and has not ended. */
  get __focus(): boolean {
    return this.#touch !== undefined;
  }

  setScrollMode(mode: ScrollMode): void {
    this.#mode = mode;
  }

  getScrollMode(): ScrollMode {
    return this.#mode;
  }

  /**
   * How far the content may move left and up: its minimum size less the widget's size, or 0. The offset
   * heeds it from the next setOffset on.
   */
  setRange(...range: PointArguments): void {
    this.#range = units.point(...range);
    this.updateScrollBar();
  }

  getRange(): Point {
    return this.#range;
  }

  /** How far the content may move right and down. */
  setMinRange(...range: PointArguments): void {
    this.#minRange = units.point(...range);
  }

  setOffset(...offset: PointArguments): void {
    const { x, y } = units.point(...offset);
    this.__offset.x = Math.min(this.#minRange.x, Math.max(x, -this.#range.x));
    this.__offset.y = Math.min(this.#minRange.y, Math.max(y, -this.#range.y));
    this.setChildrenOffset(this.__offset);
    this.#placeBars();
    this.onOffsetChanged.notify(this.__offset);
  }

  /** Adds a thin indicator that shows while the content moves. */
  setVerticalScrollBar(): void {
    this.#verticalBar = this.#createBar(SizePolicy.Fixed, SizePolicy.FromParent);
    this.updateScrollBar();
  }

  setHorizontalScrollBar(): void {
    this.#horizontalBar = this.#createBar(SizePolicy.FromParent, SizePolicy.Fixed);
    this.updateScrollBar();
  }

  /** Makes the indicators as long as the visible part of the content. */
  updateScrollBar(): void {
    const { width, height } = this.getSize();
    this.#horizontalBar?.setSizeFromParent(width / (width + this.#range.x), 0);
    this.#verticalBar?.setSizeFromParent(0, height / (height + this.#range.y));
  }

  override __clipChildren(): boolean {
    return true;
  }

  override __updateSelf(_dt: number): void {
    if (this.#barsMovedAt === undefined) return;
    if (platform.now() - this.#barsMovedAt <= INDICATOR_SHOWN_MS) return;
    this.#barsMovedAt = undefined;
    this.#hideBars();
  }

  /** The children get the touch too, but the widget takes it in any case, to follow the finger. */
  override __handleTouchBegan(touch: Touch): boolean {
    this.#touch = touch;
    this.#scrolled = false;
    if (this.#range.y !== 0) this.#verticalBar?.setHidden(false);
    if (this.#range.x !== 0) this.#horizontalBar?.setHidden(false);
    offerBeginToChildren(this, touch);
    return true;
  }

  override __handleTouchMoved(touch: Touch): boolean {
    if (touch !== this.#touch) return false;
    if (this.#mode !== ScrollMode.Vertical) this.__offset.x += touch.delta.x;
    if (this.#mode !== ScrollMode.Horizontal) this.__offset.y += touch.delta.y;
    this.setOffset(this.__offset);
    this.#scrolled ||= this.#isDrag(touch);
    return this.#scrolled && offerToChildren(this, (child) => child.onTouchCanceled(touch));
  }

  /** The end of a tap goes on to the child that has taken its beginning. */
  override __handleTouchEnded(touch: Touch): boolean {
    if (touch !== this.#touch) return false;
    this.#touch = undefined;
    this.#hideBars();
    if (!this.#scrolled && !this.#isDrag(touch)) return false;
    // A touch that jumps away, as one that the browser ends, brings no move to cancel the press.
    offerToChildren(this, (child) => child.onTouchCanceled(touch));
    return true;
  }

  /** Only the axes along which the content can move count. */
  #isDrag({ begin, position }: Touch): boolean {
    const threshold = engine.client.touchMoveThresholdPx;
    const isFree = this.#mode === ScrollMode.Free;
    const goesUp = this.#mode === ScrollMode.Vertical || (isFree && this.#range.x === 0);
    const goesSideways =
      this.#mode === ScrollMode.Horizontal || (isFree && !goesUp && this.#range.y === 0);
    const movedX = Math.abs(position.x - begin.x) > threshold;
    const movedY = Math.abs(position.y - begin.y) > threshold;
    return (!goesUp && movedX) || (!goesSideways && movedY);
  }

  #createBar(horizontal: SizePolicy, vertical: SizePolicy): ProgressBar {
    const bar = new ProgressBar(this);
    bar.setBackgroundBitmap("textures_ui:fr_scroll");
    bar.setSize("0.003vw", "0.003vh");
    bar.setSizePolicy(horizontal, vertical);
    bar.setHidden(true);
    return bar;
  }

  /** The indicators are children and move with the content, so the offset is taken off again. */
  #placeBars(): void {
    const { x, y } = this.__offset;
    const { width, height } = this.getSize();
    const vertical = this.#verticalBar;
    if (vertical && this.#range.y !== 0) {
      const way = height - vertical.getHeight();
      vertical.setOrigin(-x + width - vertical.getWidth(), -y + (-y / this.#range.y) * way);
      this.#showBar(vertical);
    }
    const horizontal = this.#horizontalBar;
    if (horizontal && this.#range.x !== 0) {
      const way = width - horizontal.getWidth();
      horizontal.setOrigin(-x + (-x / this.#range.x) * way, -y + height - horizontal.getHeight());
      this.#showBar(horizontal);
    }
  }

  #showBar(bar: ProgressBar): void {
    this.#barsMovedAt = platform.now();
    bar.setHidden(false);
  }

  #hideBars(): void {
    this.#verticalBar?.setHidden(true);
    this.#horizontalBar?.setHidden(true);
  }
}
