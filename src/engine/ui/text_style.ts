// Font, size and colours of labels and text buttons, and what both do with them. A style record is held,
// not copied: its owner may change it in place and sees the change in the next frame.
import type { Color, Point } from "../../platform/geometry";
import { units } from "../units";

export interface TextStyle {
  /** Asset id of the font, such as "fonts:Arimo-BoldItalic.ttf". */
  font_id: string;
  /** As written: in 1/750 of the design height. Once handed to a label or button: in px. */
  font_size: number;
  text_color: Color;
  shadow?: boolean;
  shadow_color?: Color;
  /** In shares of the font size, to the right and down. */
  shadow_offset?: Point;
}

/** What a label or button shows: a text, or an object such as a localized string by its text form. */
export type TextValue = string | number | { toString(): string } | null | undefined;

/** Where a text shrinks to fit, it stays readable: the rest of a longer text is then cut off or overflows. */
const SMALLEST_FONT_PX = 6;

export function defaultTextStyle(): TextStyle {
  return {
    font_id: "fonts:Arimo-BoldItalic.ttf",
    font_size: 20,
    text_color: { r: 255, g: 255, b: 255, a: 255 },
  };
}

/** px for one unit of font size. */
export function fontFactor(): number {
  return units.map("1vh") / 750;
}

/** Converts the size in place, so a record handed over twice grows twice: make one for each widget. */
export function adoptTextStyle(style: TextStyle): TextStyle {
  style.font_size *= fontFactor();
  return style;
}

/** Takes 1 px off the font; false when the text may not get smaller. */
export function shrinkFont(style: TextStyle): boolean {
  if (style.font_size - 1 < SMALLEST_FONT_PX) return false;
  style.font_size -= 1;
  return true;
}

/** Empty values, 0 and false show nothing. */
export function textOf(value: TextValue): string {
  return value ? String(value) : "";
}
