// Draws one picture as a frame: its corners keep their size, the middle is stretched.
import type { Canvas } from "#platform/drawing/canvas";
import { Bitmap, type BitmapSource } from "./bitmap";
import { Widget } from "./widget";

export class Frame extends Widget {
  #bitmap: Bitmap | undefined;

  setBitmap(source: BitmapSource): void {
    this.#bitmap = new Bitmap(source);
  }

  getBitmap(): Bitmap | undefined {
    return this.#bitmap;
  }

  override __renderSelf(canvas: Canvas): void {
    if (!this.#bitmap?.isValid()) return;
    const { x, y } = this.getOrigin();
    const { width, height } = this.getSize();
    canvas.drawFrame(this.#bitmap, { x, y, width, height });
  }
}
