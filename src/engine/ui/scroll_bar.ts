// A bar background with a thumb on it. Screens rarely need one: scroll widgets bring their own indicators.
import type { Canvas } from "../../platform/canvas";
import type { Size } from "../../platform/geometry";
import { Bitmap, type BitmapSource } from "./bitmap";
import { Widget } from "./widget";

export class ScrollBar extends Widget {
  #background: Bitmap | undefined;
  #bar: Bitmap | undefined;
  #barSize = 0;
  #barPosition = 0;
  #vertical = true;
  #isBackgroundNinePatch = false;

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

  /** The thumb's part of the whole length, 0 to 1; at 0 no thumb is drawn. */
  setBarSize(size: number): void {
    this.#barSize = Math.min(1, Math.max(0, size));
  }

  getBarSize(): number {
    return this.#barSize;
  }

  /** 0 at the top or left, 1 at the other end. */
  setBarPosition(position: number): void {
    this.#barPosition = position;
  }

  setVertical(vertical: boolean): void {
    this.#vertical = vertical;
  }

  isVertical(): boolean {
    return this.#vertical;
  }

  setBackgroundNinePatch(isNinePatch: boolean): void {
    this.#isBackgroundNinePatch = isNinePatch;
  }

  isBackgroundNinePatch(): boolean {
    return this.#isBackgroundNinePatch;
  }

  override __minimumSize(): Size {
    const bitmap = this.#background ?? this.#bar;
    if (!this.getCurrentContext() || !bitmap?.isValid()) return { width: 0, height: 0 };
    return bitmap.getSize();
  }

  override __renderSelf(canvas: Canvas): void {
    const whole = { ...this.getOrigin(), ...this.getSize() };
    if (this.#background?.isValid()) {
      if (this.#isBackgroundNinePatch) canvas.drawProgressBar(this.#background, whole);
      else canvas.drawFrame(this.#background, whole);
    }
    if (this.#barSize === 0 || !this.#bar?.isValid()) return;
    const [side, at] = this.#vertical ? (["height", "y"] as const) : (["width", "x"] as const);
    const length = whole[side] * this.#barSize;
    const start = whole[at] + (whole[side] - length) * this.#barPosition;
    canvas.drawProgressBar(this.#bar, { ...whole, [side]: length, [at]: start });
  }
}
