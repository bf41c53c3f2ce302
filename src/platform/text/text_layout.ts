// Texts broken into lines, each worked out once and kept while it is in use.

import type { TextImage } from "./text_atlas";
import { LINE_HEIGHT, unitWidth } from "./text_measure";
import { letterEnd, letterStart } from "./whole_letters";

export interface TextLine {
  /** Place in the text, `end` exclusive; the blank or line feed that ends the line is left out. */
  begin: number;
  end: number;
  text: string;
  width: number;
  /** Emoji have colours of their own, which a colour laid over them would spoil. */
  hasEmoji: boolean;
  /** Its picture as drawn last; see `text_atlas.ts`. */
  image: TextImage | undefined;
  /** The line around its letters, as drawn last. */
  outlined?: TextImage | undefined;
}

export interface TextLayout {
  fontId: string;
  fontSize: number;
  /** Lines are broken at this width; undefined: at line feeds only. */
  wrapWidth: number | undefined;
  lines: TextLine[];
  width: number;
  height: number;
}

/** So many texts a font are kept at least; twice as many at most. */
const KEPT_TEXTS = 1500;
/** A text that just fits must also fit after its width went through a sum or two. */
const TOLERANCE = 0.01;
const EMOJI = /\p{Extended_Pictographic}|\p{Regional_Indicator}|\u20e3/u;

type LayoutsByText = Map<string, TextLayout[]>;

interface FontTexts {
  recent: LayoutsByText;
  older: LayoutsByText;
}

const fonts = new Map<string, FontTexts>();

export function forgetTextLayouts(): void {
  fonts.clear();
}

export function layoutText(
  fontId: string,
  fontSize: number,
  text: string,
  wrapWidth?: number,
): TextLayout {
  const size = Number.isFinite(fontSize) ? Math.max(fontSize, 0) : 0;
  const layouts = layoutsOf(fontId, text);
  const whole = find(layouts, size, undefined) ?? add(layouts, fontId, size, text, undefined);
  // A width of 0 belongs to a widget that has not been laid out yet.
  if (!wrapWidth || wrapWidth <= 0 || whole.width <= wrapWidth + TOLERANCE) return whole;
  return find(layouts, size, wrapWidth) ?? add(layouts, fontId, size, text, wrapWidth);
}

function layoutsOf(fontId: string, text: string): TextLayout[] {
  let font = fonts.get(fontId);
  if (!font) {
    font = { recent: new Map(), older: new Map() };
    fonts.set(fontId, font);
  }
  let layouts = font.recent.get(text);
  if (layouts) return layouts;
  if (font.recent.size >= KEPT_TEXTS) {
    font.older = font.recent;
    font.recent = new Map();
  }
  layouts = font.older.get(text) ?? [];
  font.recent.set(text, layouts);
  return layouts;
}

function find(layouts: TextLayout[], fontSize: number, wrapWidth: number | undefined) {
  for (const layout of layouts) {
    if (layout.fontSize === fontSize && layout.wrapWidth === wrapWidth) return layout;
  }
  return undefined;
}

/** A text that shrinks or grows step by step must not collect layouts without end. */
const KEPT_LAYOUTS = 64;

function add(
  layouts: TextLayout[],
  fontId: string,
  fontSize: number,
  text: string,
  wrapWidth: number | undefined,
): TextLayout {
  const measure = (begin: number, end: number) =>
    unitWidth(fontId, text.slice(begin, end)) * fontSize;
  const lines = breakText(text, wrapWidth, measure).map(({ begin, end }) => ({
    begin,
    end,
    text: text.slice(begin, end),
    width: measure(begin, end),
    hasEmoji: EMOJI.test(text.slice(begin, end)),
    image: undefined,
  }));
  const layout: TextLayout = {
    fontId,
    fontSize,
    wrapWidth,
    lines,
    width: Math.max(...lines.map((line) => line.width)),
    height: lines.length * LINE_HEIGHT * fontSize,
  };
  if (layouts.length >= KEPT_LAYOUTS) layouts.length = 0;
  layouts.push(layout);
  return layout;
}

type Measure = (begin: number, end: number) => number;
interface Span {
  begin: number;
  end: number;
}

function breakText(text: string, wrapWidth: number | undefined, measure: Measure): Span[] {
  const lines: Span[] = [];
  let begin = 0;
  while (begin <= text.length) {
    const feed = text.indexOf("\n", begin);
    const end = feed < 0 ? text.length : feed;
    if (wrapWidth === undefined) lines.push({ begin, end });
    else breakParagraph(text, begin, end, (from, to) => measure(from, to) <= wrapWidth, lines);
    begin = end + 1;
  }
  return lines;
}

function breakParagraph(
  text: string,
  begin: number,
  end: number,
  fits: (begin: number, end: number) => boolean,
  lines: Span[],
): void {
  let from = begin;
  while (from < end && !fits(from, end)) {
    const blank = lastFittingBlank(text, from, end, fits);
    if (blank > from) {
      lines.push({ begin: from, end: blank });
      from = blank;
      while (from < end && text[from] === " ") from += 1;
    } else {
      const cut = lastFittingLetter(text, from, end, fits);
      lines.push({ begin: from, end: cut });
      from = cut;
    }
    if (from === end) return;
  }
  lines.push({ begin: from, end });
}

/** U+00A0 is no blank: words that it joins stay together. */
function lastFittingBlank(
  text: string,
  from: number,
  end: number,
  fits: (begin: number, end: number) => boolean,
): number {
  let found = from;
  for (let at = text.indexOf(" ", from + 1); at >= 0 && at < end; at = text.indexOf(" ", at + 1)) {
    if (text[at - 1] === " ") continue;
    if (!fits(from, at)) break;
    found = at;
  }
  return found;
}

/** For a word longer than the line. At least one letter goes onto each line, however narrow. */
function lastFittingLetter(
  text: string,
  from: number,
  end: number,
  fits: (begin: number, end: number) => boolean,
): number {
  let good = from + 1;
  let bad = end;
  while (bad - good > 1) {
    const middle = (good + bad) >> 1;
    if (fits(from, middle)) good = middle;
    else bad = middle;
  }
  const cut = letterStart(text, good);
  return cut > from ? cut : Math.min(letterEnd(text, from), end);
}
