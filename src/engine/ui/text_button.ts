// A button with a centred line of text over a background for each state.
import type { Canvas } from "#platform/drawing/canvas";
import type { Size } from "#platform/geometry";
import type { Length } from "../units";
import { ButtonState } from "./button";
import type { Context } from "./context";
import { PictureButton } from "./picture_button";
import { StyledText } from "./styled_text";
import type { TextStyle, TextValue } from "./text_style";

export class TextButton extends PictureButton {
  #frame = true;
  readonly #text = new StyledText();

  /** true draws the background as a frame, false as a stretchable bar. */
  setFrame(frame: boolean): void {
    this.#frame = frame;
  }

  isFrame(): boolean {
    return this.#frame;
  }

  setText(value: TextValue): void {
    this.#text.setText(value);
  }

  /** As it was set, such as a localized string. */
  getTextValue(): TextValue {
    return this.#text.value;
  }

  getText(): string {
    return this.#text.getText();
  }

  /** Holds the record itself and converts its font size in place. */
  setTextStyle(style: TextStyle): void {
    this.#text.adoptStyle(style);
  }

  getTextStyle(): TextStyle | undefined {
    return this.#text.style;
  }

  /** In 1/750 of the design height. */
  setFontSize(size: number): void {
    this.#text.setFontSize(size);
  }

  /** In px. */
  getFontSize(): number | undefined {
    return this.#text.style?.font_size;
  }

  /** The font shrinks for good until the text fits the text width. */
  setTextWidthFixed(fixed: boolean): void {
    this.#text.isWidthFixed = fixed;
  }

  isTextWidthFixed(): boolean {
    return this.#text.isWidthFixed;
  }

  setTextWidth(width: Length): void {
    this.#text.setWidth(width);
  }

  getTextWidth(): number | undefined {
    return this.#text.getWidth();
  }

  __getTextSize(context: Context | undefined): Size | undefined {
    if (!this.#text.measured && context && this.#text.style) {
      this.#text.measured = context.getCanvas().measureText(this.#text.style, this.getText());
    }
    return this.#text.measured;
  }

  /** Room for the picture and the text beside each other. */
  override __minimumSize(): Size {
    const context = this.getCurrentContext();
    if (!context) return { width: 0, height: 0 };
    const normal = this.getBitmapForState(ButtonState.Normal);
    const picture = normal?.isValid() ? normal.getSize() : { width: 0, height: 0 };
    const text = this.__getTextSize(context) ?? { width: 0, height: 0 };
    return {
      width: picture.width + text.width,
      height: Math.max(picture.height, text.height),
    };
  }

  override __renderSelf(canvas: Canvas): void {
    const { x, y } = this.getOrigin();
    const { width, height } = this.getSize();
    const bitmap = this.getBitmapForState(this.getState());
    if (bitmap?.isValid()) {
      if (this.#frame) canvas.drawFrame(bitmap, { x, y, width, height });
      else canvas.drawProgressBar(bitmap, { x, y, width, height });
    }
    const context = this.getCurrentContext();
    this.#text.shrinkToWidth(() => this.__getTextSize(context)?.width ?? 0);
    const { style } = this.#text;
    const text = this.__getTextSize(context);
    if (!style || !text) return;
    const at = { x: x + (width - text.width) / 2, y: y + (height - text.height) / 2 };
    canvas.drawText(style, this.getText(), at);
  }
}
