// How wide text is, at font size 1. Everything that measures or draws text asks here, so both always agree.

import { graphics } from "../drawing/graphics";

/** Height of a line and the place of its base line, for every font, times the font size. */
export const LINE_HEIGHT = 1.15;
export const BASELINE = 0.92;

/** The size at which the browser measures and draws; from there text scales evenly, without hinting. */
export const REFERENCE_SIZE = 100;

/** Widths of Arimo Bold Italic in thousandths of the font size: Node measures every font with them. */
const WIDTHS: Readonly<Record<number, string>> = {
  238: "'",
  278: " \u00a0,./I\\ijl",
  280: "|",
  333: "!()-:;[]`ft",
  389: "*r{}",
  474: '"',
  500: "zк",
  510: "зг",
  556: "#$0123456789J_aceksvxyаесухё«»э",
  584: "+<=>^~чяь",
  611: "?FLTZbdghnopquТийопрвнГКдбл",
  646: "Зц",
  667: "EPSVXYЁЕРХУЛ",
  719: "ИЙПЭъБЧЬ",
  722: "&ABCDHKNRUАВДНСЦЯжм",
  778: "GOQwОФ",
  833: "MМЪы",
  889: "%mтшюф",
  944: "WЖщ",
  975: "@Ш",
  1000: "ЩЫ—…",
  1042: "Ю",
  1146: "№",
};
const OTHER_WIDTH = 0.6;

const widthOf = new Map<string, number>();
for (const [width, letters] of Object.entries(WIDTHS)) {
  for (const letter of letters) widthOf.set(letter, Number(width) / 1000);
}

let context: CanvasRenderingContext2D | undefined;
let contextFont = "";
let pagelessWidth = (_fontId: string, text: string) => tableWidth(text);

/** In place of the table, for who has the fonts' own widths; before any text is laid out. */
export function measureWithoutPage(unitWidthOf: typeof pagelessWidth): void {
  pagelessWidth = unitWidthOf;
}

/** "fonts:Arimo-BoldItalic.ttf", its file's URL and "Arimo-BoldItalic" name the same font. */
export function fontFamily(fontId: string): string {
  return fontId
    .replace(/[?#].*$/, "")
    .replace(/^.*[:/]/, "")
    .replace(/\.(ttf|otf|woff2?)$/i, "");
}

/** For styles of the page; unknown fonts fall back to the system's. */
export function cssFontFamily(fontId: string): string {
  return `"${fontFamily(fontId).replaceAll('"', "")}", Arial, sans-serif`;
}

/** For a 2D context, at the reference size. */
export function cssFont(fontId: string): string {
  return `${REFERENCE_SIZE}px ${cssFontFamily(fontId)}`;
}

/** Width of one line of text at font size 1. */
export function unitWidth(fontId: string, text: string): number {
  if (!graphics()) return pagelessWidth(fontId, text);
  context ??= document.createElement("canvas").getContext("2d") ?? undefined;
  if (!context) return tableWidth(text);
  if (contextFont !== fontId) {
    contextFont = fontId;
    context.font = cssFont(fontId);
  }
  return context.measureText(text).width / REFERENCE_SIZE;
}

function tableWidth(text: string): number {
  let width = 0;
  for (const letter of text) width += widthOf.get(letter) ?? OTHER_WIDTH;
  return width;
}
