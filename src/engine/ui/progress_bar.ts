// A bar that grows from the left edge over a background, with a second bar that extends the first. With
// nothing but a background it serves as a stretchable panel.
import type { Canvas } from "../../platform/canvas";
import type { Rect, Size } from "../../platform/geometry";
import { Bitmap, type BitmapSource } from "./bitmap";
import { Widget } from "./widget";

export class ProgressBar extends Widget {
  #background: Bitmap | undefined;
  #bar: Bitmap | undefined;
  #additionalBar: Bitmap | undefined;
  #value = 0;
  #additionalValue = 0;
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

  setAdditionalBarBitmap(source: BitmapSource): void {
    this.#additionalBar = new Bitmap(source);
  }

  getAdditionalBarBitmap(): Bitmap | undefined {
    return this.#additionalBar;
  }

  /** The filled part of the width, 0 to 1. */
  setValue(value: number): void {
    this.#value = fraction(value);
  }

  getValue(): number {
    return this.#value;
  }

  /** What the second bar adds, 0 to 1; drawing limits it to the part still free. */
  setAdditionalValue(value: number): void {
    this.#additionalValue = fraction(value);
  }

  getAdditionalValue(): number {
    return this.#additionalValue;
  }

  /** The background stretches as the bars do; otherwise it is drawn as a frame. */
  setIsBackgroundNinePatch(isNinePatch: boolean): void {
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
    this.#additionalValue = Math.min(this.#additionalValue, 1 - this.#value);
    const background = this.#background;
    if (background?.isValid()) {
      if (this.#isBackgroundNinePatch) canvas.drawProgressBar(background, this.#part(1));
      else canvas.drawFrame(background, this.#part(1));
    }
    if (this.#additionalValue > 0 && this.#additionalBar?.isValid()) {
      canvas.drawProgressBar(this.#additionalBar, this.#part(this.#value + this.#additionalValue));
    }
    if (this.#value > 0 && this.#bar?.isValid()) {
      canvas.drawProgressBar(this.#bar, this.#part(this.#value));
    }
  }

  /** The left part of the widget's rectangle. */
  #part(fraction: number): Rect {
    const { x, y } = this.getOrigin();
    const { width, height } = this.getSize();
    return { x, y, width: width * fraction, height };
  }
}

function fraction(value: number): number {
  return Math.min(1, Math.max(0, value));
}
