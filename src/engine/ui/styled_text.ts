// What labels and text buttons share: a text with its style, its measured size, and the shrinking of the
// font to a given width.
import type { Size } from "#platform/geometry";
import { type Length, units } from "../units";
import { defaultTextStyle, fontFactor, type TextStyle, type TextValue } from "./text_style";

/** Where a text shrinks to fit, it stays readable: a longer one overflows or is cut. */
const SMALLEST_FONT_PX = 6;

export class StyledText {
  style: TextStyle | undefined;
  /** Undefined until it is measured, and again when the text or its font changes. */
  measured: Size | undefined;
  isWidthFixed = false;
  value: TextValue = "";
  private text: string | undefined;
  private width: number | undefined;
  /** The font's size before it shrank. */
  private fullSize: number | undefined;

  setText(value: TextValue): void {
    this.value = value;
    this.text = undefined;
    this.measured = undefined;
  }

  /** Made on first need: a localized text is read in the language of that moment. */
  getText(): string {
    // Empty values, 0 and false show nothing.
    this.text ??= this.value ? String(this.value) : "";
    return this.text;
  }

  /**
   * Holds the record itself and converts its font size in place, so a record handed over twice grows
   * twice: make one for each widget.
   */
  adoptStyle(style: TextStyle): void {
    style.font_size *= fontFactor();
    this.style = style;
    this.fullSize = undefined;
    this.measured = undefined;
  }

  /** For changes to a text that was given no style yet. */
  styleToChange(): TextStyle {
    this.style ??= defaultTextStyle();
    return this.style;
  }

  /** In 1/750 of the design height. */
  setFontSize(size: number): void {
    this.styleToChange().font_size = size * fontFactor();
    this.fullSize = undefined;
    this.measured = undefined;
  }

  setWidth(width: Length): void {
    this.width = units.map(width);
  }

  getWidth(): number | undefined {
    return this.width;
  }

  /**
   * Takes the font down, 1 px at a time, until the text fits its fixed width. Answers whether it got
   * smaller.
   */
  shrinkToWidth(measureWidth: () => number): boolean {
    const { style, width } = this;
    if (!style || !width || !this.isWidthFixed) return false;
    const before = style.font_size;
    while (measureWidth() > width && style.font_size - 1 >= SMALLEST_FONT_PX) {
      style.font_size -= 1;
      this.measured = undefined;
    }
    if (style.font_size === before) return false;
    this.fullSize ??= before;
    return true;
  }

  /** Undoes the shrinking, for a text that may fit without. */
  growBack(): void {
    if (!this.style || this.fullSize === undefined) return;
    this.style.font_size = this.fullSize;
    this.fullSize = undefined;
    this.measured = undefined;
  }
}
