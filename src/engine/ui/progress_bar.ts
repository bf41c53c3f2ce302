// A bar that grows from the left edge over a background, with a second bar that extends the first. With
// nothing but a background it serves as a stretchable panel.
import type { Canvas } from "#platform/drawing/canvas";
import { asFraction, BarWidget } from "./bar_widget";
import { Bitmap, type BitmapSource } from "./bitmap";

export class ProgressBar extends BarWidget {
  #additionalBar: Bitmap | undefined;
  #value = 0;
  #additionalValue = 0;

  setAdditionalBarBitmap(source: BitmapSource): void {
    this.#additionalBar = new Bitmap(source);
  }

  getAdditionalBarBitmap(): Bitmap | undefined {
    return this.#additionalBar;
  }

  /** The filled part of the width, 0 to 1. */
  setValue(value: number): void {
    this.#value = asFraction(value);
  }

  getValue(): number {
    return this.#value;
  }

  /** What the second bar adds, 0 to 1; drawing limits it to the part still free. */
  setAdditionalValue(value: number): void {
    this.#additionalValue = asFraction(value);
  }

  getAdditionalValue(): number {
    return this.#additionalValue;
  }

  override __renderSelf(canvas: Canvas): void {
    super.__renderSelf(canvas);
    this.#additionalValue = Math.min(this.#additionalValue, 1 - this.#value);
    if (this.#additionalValue > 0 && this.#additionalBar?.isValid()) {
      const end = this.#value + this.#additionalValue;
      canvas.drawProgressBar(this.#additionalBar, this.__leftPart(end));
    }
    const bar = this.getBarBitmap();
    if (this.#value > 0 && bar?.isValid()) {
      canvas.drawProgressBar(bar, this.__leftPart(this.#value));
    }
  }
}
