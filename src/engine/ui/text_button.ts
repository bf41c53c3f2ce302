// A button with a centred line of text over a background for each state.
import type { Canvas } from "../../platform/canvas";
import type { Size } from "../../platform/geometry";
import { type Length, units } from "../units";
import type { BitmapSource } from "./bitmap";
import { Button, ButtonState } from "./button";
import type { Context } from "./context";
import { PressAnimation } from "./press_animation";
import { StateBitmaps, type StatePictures } from "./state_bitmaps";
import {
  adoptTextStyle,
  defaultTextStyle,
  fontFactor,
  shrinkFont,
  type TextStyle,
  type TextValue,
  textOf,
} from "./text_style";

export class TextButton extends Button {
  readonly #bitmaps = new StateBitmaps();
  readonly #animation = new PressAnimation();
  #frame = true;
  #value: TextValue = "";
  #text: string | undefined;
  #style: TextStyle | undefined;
  #textSize: Size | undefined;
  #textWidthFixed = false;
  #textWidth: number | undefined;

  setBitmapForState(state: ButtonState, source: BitmapSource): void {
    this.#bitmaps.set(state, source);
  }

  setStates(pictures: StatePictures): void {
    this.#bitmaps.setAll(pictures);
  }

  /** true draws the background as a frame, false as a stretchable bar. */
  setFrame(frame: boolean): void {
    this.#frame = frame;
  }

  isFrame(): boolean {
    return this.#frame;
  }

  setText(value: TextValue): void {
    this.#value = value;
    this.#text = undefined;
    this.#textSize = undefined;
  }

  getText(): string {
    this.#text ??= textOf(this.#value);
    return this.#text;
  }

  /** Holds the record itself and converts its font size in place. */
  setTextStyle(style: TextStyle): void {
    this.#style = adoptTextStyle(style);
    this.#textSize = undefined;
  }

  getTextStyle(): TextStyle | undefined {
    return this.#style;
  }

  /** In 1/750 of the design height. */
  setFontSize(size: number): void {
    this.#style ??= defaultTextStyle();
    this.#style.font_size = size * fontFactor();
    this.#textSize = undefined;
  }

  /** In px. */
  getFontSize(): number | undefined {
    return this.#style?.font_size;
  }

  /** The font shrinks for good until the text fits the text width. */
  setTextWidthFixed(fixed: boolean): void {
    this.#textWidthFixed = fixed;
  }

  isTextWidthFixed(): boolean {
    return this.#textWidthFixed;
  }

  setTextWidth(width: Length): void {
    this.#textWidth = units.map(width);
  }

  getTextWidth(): number | undefined {
    return this.#textWidth;
  }

  __getTextSize(context: Context | undefined): Size | undefined {
    if (!this.#textSize && context && this.#style) {
      this.#textSize = context.getCanvas().measureText(this.#style, this.getText());
    }
    return this.#textSize;
  }

  override __stateChanged(state: ButtonState): void {
    this.#animation.start(state === ButtonState.Pressed);
  }

  override __updateSelf(dt: number): void {
    const factor = this.#animation.update(dt);
    if (factor !== undefined) this.setScale(factor);
  }

  /** Room for the picture and the text beside each other. */
  override __minimumSize(): Size {
    const context = this.getCurrentContext();
    if (!context) return { width: 0, height: 0 };
    const normal = this.#bitmaps.get(ButtonState.Normal);
    const picture = normal?.isValid() ? normal.getSize() : { width: 0, height: 0 };
    const text = this.__getTextSize(context) ?? { width: 0, height: 0 };
    return {
      width: picture.width + text.width,
      height: Math.max(picture.height, text.height),
    };
  }

  override __renderSelf(canvas: Canvas): void {
    this.__updateLayout();
    const { x, y } = this.getOrigin();
    const { width, height } = this.getSize();
    const bitmap = this.#bitmaps.get(this.getState());
    if (bitmap?.isValid()) {
      if (this.#frame) canvas.drawFrame(bitmap, { x, y, width, height });
      else canvas.drawProgressBar(bitmap, { x, y, width, height });
    }
    const style = this.#style;
    const text = this.#fittedTextSize();
    if (!style || !text) return;
    const at = { x: x + (width - text.width) / 2, y: y + (height - text.height) / 2 };
    canvas.drawText(style, this.getText(), at);
  }

  #fittedTextSize(): Size | undefined {
    const context = this.getCurrentContext();
    let size = this.__getTextSize(context);
    if (!this.#textWidthFixed || !this.#textWidth || !this.#style) return size;
    while (size && size.width > this.#textWidth && shrinkFont(this.#style)) {
      this.#textSize = undefined;
      size = this.__getTextSize(context);
    }
    return size;
  }
}
