// A bar background with a thumb on it. Screens rarely need one: scroll widgets bring their own indicators.
import type { Canvas } from "#platform/drawing/canvas";
import { asFraction, BarWidget } from "./bar_widget";

export class ScrollBar extends BarWidget {
  #barSize = 0;
  #barPosition = 0;
  #vertical = true;

  /** The thumb's part of the whole length, 0 to 1; at 0 no thumb is drawn. */
  setBarSize(size: number): void {
    this.#barSize = asFraction(size);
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

  /** Another name of setIsBackgroundNinePatch. */
  setBackgroundNinePatch(isNinePatch: boolean): void {
    this.setIsBackgroundNinePatch(isNinePatch);
  }

  override __renderSelf(canvas: Canvas): void {
    super.__renderSelf(canvas);
    const thumb = this.getBarBitmap();
    if (this.#barSize === 0 || !thumb?.isValid()) return;
    const rect = this.__leftPart(1);
    const [side, at] = this.#vertical ? (["height", "y"] as const) : (["width", "x"] as const);
    const whole = rect[side];
    rect[side] = whole * this.#barSize;
    rect[at] += (whole - rect[side]) * this.#barPosition;
    canvas.drawProgressBar(thumb, rect);
  }
}
