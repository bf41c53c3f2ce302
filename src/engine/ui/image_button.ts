// A button with a picture for each state; a state without one draws nothing.
import type { Canvas } from "#platform/drawing/canvas";
import type { Size } from "#platform/geometry";
import { type SizeArguments, units } from "../units";
import { ButtonState } from "./button";
import { drawImage, fittedSize, ImageStyle, minimumImageSize } from "./image_style";
import { PictureButton } from "./picture_button";

export class ImageButton extends PictureButton {
  #style: ImageStyle = ImageStyle.Center;

  setStyle(style: ImageStyle): void {
    this.#style = style;
  }

  getStyle(): ImageStyle {
    return this.#style;
  }

  /** Like an image's size it does not mark the layout dirty. */
  override setSize(...size: SizeArguments): void {
    const normal = this.getBitmapForState(ButtonState.Normal);
    this.__storeSize(fittedSize(this, units.size(...size), normal, this.#style));
  }

  override __minimumSize(): Size {
    if (!this.getCurrentContext()) return { width: 0, height: 0 };
    return minimumImageSize(this, this.getBitmapForState(ButtonState.Normal), this.#style);
  }

  override __renderSelf(canvas: Canvas): void {
    const bitmap = this.getBitmapForState(this.getState());
    if (bitmap?.isValid()) drawImage(canvas, this, bitmap, this.#style);
  }
}
