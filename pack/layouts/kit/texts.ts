// Looks of the texts and the widgets that show them.

import {
  type LabelRecord,
  localized,
  type TextNode,
  type WidgetKeys,
} from "#engine/reflect/layout_file";
import type { TextStyle } from "#engine/ui/text_style";
import type { Color } from "#platform/geometry";
import type { FixedPlace, Place } from "./placing";

const colour = (r: number, g: number, b: number, a = 255): Color => ({ r, g, b, a });

export const WHITE = colour(255, 255, 255);
const PALE = colour(223, 228, 255);
export const DIM = colour(164, 174, 216);
export const GOLD = colour(255, 211, 90);
export const GAIN = colour(141, 240, 106);
export const LOSS = colour(255, 110, 110);
const BLACK = colour(0, 0, 0);
const INK = colour(23, 13, 43);

function style(font: string, size: number, text_color: Color, shadow = true): TextStyle {
  const base = { font_id: `fonts:${font}.ttf`, font_size: size, text_color };
  if (!shadow) return base;
  const shadow_offset = { x: 0, y: 0.05 };
  return { ...base, shadow: true, shadow_color: INK, shadow_offset, outline: 0.09 };
}

/** Headings, names and captions. */
export const heading = (size: number, color = WHITE) =>
  style("OpenSans-ExtraBoldItalic", size, color);
/** Numbers that matter. */
export const number = (size: number, color = GOLD) =>
  style("OpenSans-ExtraBoldItalic", size, color);
/** Sentences. */
export const body = (size: number, color = PALE) =>
  style("OpenSans-SemiboldItalic", size, color, false);
/** On buttons. */
export const onButton = (size: number, color = BLACK) =>
  style("OpenSans-ExtraBoldItalic", size, color, false);

export interface TextOptions extends Pick<WidgetKeys, "hidden" | "margins"> {
  name?: string;
  /** Key of the text; without it the program sets the text. */
  text?: string | TextNode;
  align?: "left" | "centre" | "right";
}

const ALIGN = { left: 0, centre: 1, right: 2 } as const;

function textKeys({ text, align = "left", ...keys }: TextOptions) {
  return {
    ...keys,
    ...(text === undefined ? {} : { text: typeof text === "string" ? localized(text) : text }),
    h_align: ALIGN[align],
    v_align: 1,
  } as const;
}

/** One line that keeps its size, whatever its place. */
export function label(place: Place, look: TextStyle, options: TextOptions = {}): LabelRecord {
  return { __class: "engine.ui.Label", ...place, ...textKeys(options), text_style: look };
}

/** One line in a fixed place; a text that is too long gets smaller letters. */
export function line(place: FixedPlace, look: TextStyle, options: TextOptions = {}): LabelRecord {
  return {
    ...label(place, look, options),
    overflow_hidden: true,
    text_width_fixed: true,
    text_width: place.size.width,
  };
}

/** One line that keeps its size; a text that is too long ends in "...". For names that players choose. */
export function cutLine(place: Place, look: TextStyle, options: TextOptions = {}): LabelRecord {
  return { ...label(place, look, options), overflow_hidden: true };
}

/** Several lines in a fixed place, broken at its width. */
export function paragraph(
  place: Place,
  look: TextStyle,
  options: TextOptions & { atTop?: true } = {},
): LabelRecord {
  const { atTop, ...others } = options;
  return { ...label(place, look, others), ...(atTop ? { v_align: 0 } : {}), word_wrap: true };
}

/** An item of a column, in a share of its width and as high as its lines. */
export function wrapped(look: TextStyle, width: number, options: TextOptions = {}): LabelRecord {
  const place: Place = {
    sizeFromParent: { width, height: 0 },
    hsize_policy: 5,
    vsize_policy: 1,
  };
  return paragraph(place, look, options);
}

/** As wide as its text: an item of a row, centred across it. */
export function inRow(look: TextStyle, options: TextOptions = {}): LabelRecord {
  return label({ hsize_policy: 1, vsize_policy: 4 }, look, options);
}

/** The text itself, in every language. */
export const raw = (text: string): TextNode => ({ __class: "game.core.l10n.RawString", text });
