// A window on content that is longer than it: dragged, flung or turned with the wheel, with a bar that shows
// how much more there is. It fills its parent unless it is given a size of its own.
import { Bitmap } from "#engine/ui/bitmap";
import type { Context } from "#engine/ui/context";
import { ScrollMode, ScrollWidget } from "#engine/ui/scroll_widget";
import { SizePolicy } from "#engine/ui/size_policy";
import type { Touch, WheelScroll } from "#engine/ui/touch";
import { Widget } from "#engine/ui/widget";
import type { Canvas } from "#platform/drawing/canvas";
import { Fling } from "./fling";

const AXES = {
  vertical: { along: "y", across: "x", length: "height", breadth: "width" },
  horizontal: { along: "x", across: "y", length: "width", breadth: "height" },
} as const;
export type Direction = keyof typeof AXES;

/** Px that the bar takes along the right or lower edge. */
export const BAR_BREADTH = 8;
const SHORTEST_THUMB = 40;
const GLIDE_SECONDS = 0.5;

interface Glide {
  from: number;
  /** Asked anew in each frame: the content may not have its size yet. */
  to: () => number;
  seconds: number;
  elapsed: number;
}

export class ScrollArea extends ScrollWidget {
  /** Holds what scrolls. As long as its layout needs, or as its child that reaches furthest. */
  readonly content = new Widget();
  protected readonly axis: (typeof AXES)[Direction];
  private readonly fling = new Fling();
  private glide: Glide | undefined;
  private bar: { track: Bitmap; thumb: Bitmap } | undefined;
  private isLaidOut = false;

  constructor(direction: Direction = "vertical") {
    super();
    this.axis = AXES[direction];
    this.setScrollMode(direction === "vertical" ? ScrollMode.Vertical : ScrollMode.Horizontal);
    this.setSizeFromParent(1, 1);
    this.setSizePolicy(SizePolicy.FromParent);
    this.content.setSizePolicy(SizePolicy.Fixed);
    this.addChild(this.content);
  }

  /** Px of the content that have gone past the top or left edge. */
  get scrolled(): number {
    return Math.abs(this.__offset[this.axis.along]);
  }

  /** Also before the first drawing. `Infinity` is the end. */
  scrollTo(px: number, isAnimated = false): void {
    this.glideTo(() => px, isAnimated);
  }

  protected glideTo(to: () => number, isAnimated: boolean): void {
    this.fling.stop();
    this.glide = { from: this.scrolled, to, seconds: isAnimated ? GLIDE_SECONDS : 0, elapsed: 0 };
    if (!isAnimated) this.advanceGlide(0);
  }

  /** The length of all there is to see, for the area's present size. */
  protected measureContent(): number {
    const { along, length } = this.axis;
    if (this.content.hasLayout()) return this.content.getMinimumSize()?.[length] ?? 0;
    this.content.__updateLayout();
    const shown = this.content.getChildren().filter((child) => !child.isHidden());
    return Math.max(0, ...shown.map((child) => child.getOrigin()[along] + child.getSize()[length]));
  }

  /** Brings range and offset in line with the content; waits for the area to get its size. */
  protected fitContent(): void {
    if (!this.isLaidOut) return;
    const { along, length, breadth } = this.axis;
    const { content } = this;
    const size = this.getSize();
    content.setSize({ ...content.getSize(), [breadth]: size[breadth] });
    const contentLength = this.measureContent();
    content.setSize({ ...size, [length]: contentLength });
    this.setRange({ x: 0, y: 0, [along]: Math.max(0, contentLength - size[length]) });
    this.setOffset(this.__offset);
  }

  override __updateLayout(): void {
    if (this.getCurrentContext() && this.__layoutDirty) {
      this.isLaidOut = true;
      this.fitContent();
      this.advanceGlide(0);
    }
    super.__updateLayout();
  }

  // ───────── moving ─────────

  override __updateSelf(dt: number): void {
    this.advanceGlide(dt);
    const way = this.fling.update(dt, this.scrolled);
    if (way === 0) return;
    const before = this.scrolled;
    this.setScrolled(before + way);
    if (this.scrolled === before) this.fling.stop();
  }

  override __handleTouchBegan(touch: Touch): boolean {
    // A finger that stops the flying content chooses nothing in it.
    this.content.setEnabled(!this.fling.isFast());
    this.glide = undefined;
    this.fling.hold(this.scrolled);
    return super.__handleTouchBegan(touch);
  }

  override __handleTouchEnded(touch: Touch): boolean {
    const wasHeld = this.__focus;
    const isDrag = super.__handleTouchEnded(touch);
    if (wasHeld && !this.__focus) {
      this.fling.release(this.scrolled);
      this.content.setEnabled(true);
    }
    return isDrag;
  }

  override __handleMouseScroll({ scrollX, scrollY }: WheelScroll): boolean {
    if (this.getRange()[this.axis.along] === 0) return false;
    const isSideways = this.axis.along === "x" && Math.abs(scrollX) > Math.abs(scrollY);
    this.scrollTo(this.scrolled - (isSideways ? scrollX : scrollY));
    return true;
  }

  private advanceGlide(dt: number): void {
    const { glide } = this;
    if (!glide || !this.isLaidOut) return;
    glide.elapsed += dt;
    const progress = glide.elapsed < glide.seconds ? glide.elapsed / glide.seconds : 1;
    if (progress === 1) this.glide = undefined;
    const to = Math.max(0, Math.min(glide.to(), this.getRange()[this.axis.along]));
    this.setScrolled(to + (glide.from - to) * (1 - Math.sin((progress * Math.PI) / 2)));
  }

  private setScrolled(px: number): void {
    this.setOffset({ x: 0, y: 0, [this.axis.along]: -px });
  }

  // ───────── the bar ─────────

  override render(canvas: Canvas, context: Context): void {
    super.render(canvas, context);
    const { along, across, length, breadth } = this.axis;
    const range = this.getRange()[along];
    if (range < 1 || this.isHidden() || !this.isDoRender()) return;
    this.bar ??= {
      track: new Bitmap("textures_ui:frames/scroll_track"),
      thumb: new Bitmap("textures_ui:frames/scroll_thumb"),
    };
    const size = this.getSize();
    const track = { ...this.getOrigin(), ...size, [breadth]: BAR_BREADTH };
    track[across] += size[breadth] - BAR_BREADTH;
    const thumb = { ...track };
    thumb[length] = Math.max(SHORTEST_THUMB, size[length] ** 2 / (size[length] + range));
    thumb[along] += ((size[length] - thumb[length]) * this.scrolled) / range;
    if (this.bar.track.isValid()) canvas.drawFrame(this.bar.track, track);
    if (this.bar.thumb.isValid()) canvas.drawFrame(this.bar.thumb, thumb);
  }
}
