// What progress bars and scroll bars share: a background over the whole widget and a bar on it.
import type { Canvas } from "#platform/drawing/canvas";
import type { Rect, Size } from "#platform/geometry";
import { Bitmap, type BitmapSource } from "./bitmap";
import { Widget } from "./widget";

export abstract class BarWidget extends Widget {
  #background: Bitmap | undefined;
  #bar: Bitmap | undefined;
  #isBackgroundNinePatch = false;

  /** The background stretches as the bar does; otherwise it is drawn as a frame. */
  setIsBackgroundNinePatch(isNinePatch: boolean): void {
    this.#isBackgroundNinePatch = isNinePatch;
  }

  isBackgroundNinePatch(): boolean {
    return this.#isBackgroundNinePatch;
  }

  setBackgroundBitmap(source: BitmapSource): void {
    this.#background = new Bitmap(source);
  }

  getBackgroundBitmap(): Bitmap | undefined {
    return this.#background;
  }

  setBarBitmap(source: BitmapSource): void {
    this.#bar = new Bitmap(source);
  }

  getBarBitmap(): Bitmap | undefined {
    return this.#bar;
  }

  override __minimumSize(): Size {
    const bitmap = this.#background ?? this.#bar;
    if (!this.getCurrentContext() || !bitmap?.isValid()) return { width: 0, height: 0 };
    return bitmap.getSize();
  }

  /** Draws the background; subclasses add their bars. */
  override __renderSelf(canvas: Canvas): void {
    const background = this.#background;
    if (!background?.isValid()) return;
    if (this.#isBackgroundNinePatch) canvas.drawProgressBar(background, this.__leftPart(1));
    else canvas.drawFrame(background, this.__leftPart(1));
  }

  /** That fraction of the widget's rectangle, from its left edge. */
  __leftPart(fraction: number): Rect {
    const { x, y } = this.getOrigin();
    const { width, height } = this.getSize();
    return { x, y, width: width * fraction, height };
  }
}

/** Bars count their whole length as 1. */
export function asFraction(value: number): number {
  return Math.min(1, Math.max(0, value));
}
