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
    this.measured = undefined;
  }

  setWidth(width: Length): void {
    this.width = units.map(width);
  }

  getWidth(): number | undefined {
    return this.width;
  }

  /**
   * Takes the font down, 1 px at a time and for good, until the text fits its fixed width. Answers
   * whether it got smaller.
   */
  shrinkToWidth(measureWidth: () => number): boolean {
    const { style, width } = this;
    if (!style || !width || !this.isWidthFixed) return false;
    const before = style.font_size;
    while (measureWidth() > width && style.font_size - 1 >= SMALLEST_FONT_PX) {
      style.font_size -= 1;
      this.measured = undefined;
    }
    return style.font_size < before;
  }
}
