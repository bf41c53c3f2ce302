// Shows a text. Measures once and keeps the result until the text, its font or the width changes.
import type { Canvas } from "#platform/drawing/canvas";
import type { Color, Size } from "#platform/geometry";
import { letterStart } from "#platform/text/whole_letters";
import type { Length } from "../units";
import { HorizontalAlignment, VerticalAlignment } from "./alignment";
import type { Context } from "./context";
import { StyledText } from "./styled_text";
import type { TextStyle, TextValue } from "./text_style";
import { Widget } from "./widget";

interface MeasuredText {
  text: string;
  size: Size;
}

export class Label extends Widget {
  readonly #text = new StyledText();
  #horizontalAlignment: HorizontalAlignment = HorizontalAlignment.Left;
  #verticalAlignment: VerticalAlignment = VerticalAlignment.Top;
  #wordWrap = false;
  #overflowHidden = false;
  #croppedText: MeasuredText | undefined;

  /** The text that it shows already costs no layout pass: clocks and counters set theirs every frame. */
  setText(value: TextValue): void {
    if (value === this.getText()) return;
    this.#text.setText(value);
    if (this.#overflowHidden) this.#text.growBack();
    this.#croppedText = undefined;
    this.__markLayoutDirty();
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
    this.#croppedText = undefined;
  }

  /** In px. */
  getFontSize(): number | undefined {
    return this.#text.style?.font_size;
  }

  setFontColor(color: Color): void {
    this.#text.styleToChange().text_color = color;
  }

  /** 0 to 255, of the text and its shadow. */
  setAlpha(alpha: number): void {
    const style = this.#text.styleToChange();
    // New records: callers share one colour among many labels.
    style.text_color = { ...style.text_color, a: alpha };
    if (style.shadow && style.shadow_color)
      style.shadow_color = { ...style.shadow_color, a: alpha };
  }

  getAlpha(): number {
    return this.#text.style?.text_color.a ?? 255;
  }

  /** For timed actions. */
  get opacity(): number {
    return this.getAlpha();
  }

  set opacity(alpha: number) {
    this.setAlpha(alpha);
  }

  setAlignment(horizontal: HorizontalAlignment, vertical: VerticalAlignment): void {
    this.#horizontalAlignment = horizontal;
    this.#verticalAlignment = vertical;
  }

  setHorizontalAlignment(alignment: HorizontalAlignment): void {
    this.#horizontalAlignment = alignment;
  }

  getHorizontalAlignment(): HorizontalAlignment {
    return this.#horizontalAlignment;
  }

  setVerticalAlignment(alignment: VerticalAlignment): void {
    this.#verticalAlignment = alignment;
  }

  getVerticalAlignment(): VerticalAlignment {
    return this.#verticalAlignment;
  }

  /** The minimum height follows the text broken at the label's width. */
  setWordWrap(wrap: boolean): void {
    this.#wordWrap = wrap;
  }

  getWordWrap(): boolean {
    return this.#wordWrap;
  }

  /** Cuts the text to one line that ends in "...". */
  setOverflowHidden(hidden: boolean): void {
    this.#overflowHidden = hidden;
  }

  isOverflowHidden(): boolean {
    return this.#overflowHidden;
  }

  /**
   * The font shrinks until the text fits the text width: for good, or with hidden overflow until the
   * next text.
   */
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

  /** Without a width: on one line, unless a size measured at the label's width is still known. */
  __getTextSize(context: Context | undefined, width?: number): Size | undefined {
    if (this.#text.measured) return this.#text.measured;
    if (!context || !this.#text.style) return undefined;
    const size = context.getCanvas().measureText(this.#text.style, this.getText(), width);
    if (width !== undefined) this.#text.measured = size;
    return size;
  }

  __getCroppedText(context: Context | undefined, width: number): MeasuredText | undefined {
    const style = this.#text.style;
    if (this.#croppedText || !context || !style) return this.#croppedText;
    const canvas = context.getCanvas();
    // The first space does not break, so that "5 minutes" is not cut to its number.
    const text = this.getText().replace(" ", "\u00a0");
    const lines = canvas.getSplitedText(style, text, width);
    const [first] = lines;
    if (first && lines.length > 1) {
      const end = letterStart(text, Math.max(first.begin, first.end - 3));
      const cut = `${text.slice(first.begin, end)}...`;
      this.#croppedText = { text: cut, size: canvas.measureText(style, cut, width) };
    } else {
      this.#croppedText = { text, size: { width, height: canvas.getFontLineHeight(style) } };
    }
    return this.#croppedText;
  }

  override __sizeChanged(newSize: Size, oldSize: Size): void {
    this.#text.measured = undefined;
    if (this.#wordWrap && newSize.width !== oldSize.width) {
      this.getCurrentContext()?.rewrappedTexts.add(this);
    }
  }

  override __minimumSize(): Size {
    const context = this.getCurrentContext();
    const size = this.#overflowHidden
      ? undefined
      : this.__getTextSize(context, this.#wordWrap ? this.getWidth() : undefined);
    if (!size || !context) return { width: 0, height: 0 };
    return { width: Math.ceil(size.width), height: size.height };
  }

  override __renderSelf(canvas: Canvas): void {
    const style = this.#text.style;
    const context = this.getCurrentContext();
    if (!style || !context || !this.getText()) return;
    this.#shrinkToTextWidth(style, context);
    const width = this.getWidth();
    const cropped = this.#overflowHidden ? this.__getCroppedText(context, width) : undefined;
    const size = cropped?.size ?? this.__getTextSize(context, width);
    const below = this.getHeight() - (size?.height ?? 0);
    const { x, y } = this.getOrigin();
    const at = { x, y: y + (below * this.#verticalAlignment) / 2 };
    canvas.drawText(style, cropped?.text ?? this.getText(), at, width, this.#horizontalAlignment);
  }

  #shrinkToTextWidth(style: TextStyle, context: Context): void {
    // A text that is cut already was fitted before.
    if (this.#croppedText) return;
    const measureWidth = () =>
      this.#overflowHidden
        ? context.getCanvas().measureText(style, this.getText()).width
        : (this.__getTextSize(context, this.getWidth())?.width ?? 0);
    if (this.#text.shrinkToWidth(measureWidth)) this.getParent()?.__markLayoutDirty(true);
  }
}
