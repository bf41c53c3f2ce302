// Font, size and colours of labels and text buttons. They hold the record itself: its owner may change it
// in place and sees the change in the next frame.
import type { Color, Point } from "#platform/geometry";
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
  /** The shadow is a line of this width around the letters, in shares of the font size. */
  outline?: number;
}

/** What a label or button shows: a text, or an object such as a localized string by its text form. */
export type TextValue = string | number | { toString(): string } | null | undefined;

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
