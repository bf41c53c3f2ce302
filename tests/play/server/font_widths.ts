// Measures text without a browser, by the letters' own widths in the pack's fonts. Kerning is left out.
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { fontFamily } from "#platform/text/text_measure";

/** As wide as Arial, which a page takes for a font that it lacks. */
const FALLBACK = "Arimo-Regular";
const MISSING_LETTER = 0.6;

/** Returns the width of a line at font size 1. */
export function readFontWidths(folder: string): (fontId: string, text: string) => number {
  const fonts = new Map(
    readdirSync(folder).map((name) => [
      fontFamily(name),
      letterWidths(readFileSync(join(folder, name))),
    ]),
  );
  return (fontId, text) => {
    const widths = fonts.get(fontFamily(fontId)) ?? fonts.get(FALLBACK);
    let width = 0;
    for (const letter of text) width += widths?.get(letter.codePointAt(0)!) ?? MISSING_LETTER;
    return width;
  };
}

/** By code point, from a TrueType file with a character map of format 4. */
function letterWidths(font: Buffer): Map<number, number> {
  const word = (at: number) => font.readUInt16BE(at);
  const table = (tag: string) => font.readUInt32BE(font.indexOf(tag, 12, "latin1") + 8);
  const [cmap, metrics] = [table("cmap"), table("hmtx")];
  const unitsPerEm = word(table("head") + 18);
  const lastMetric = word(table("hhea") + 34) - 1;
  const map = Array.from(
    { length: word(cmap + 2) },
    (_, index) => cmap + font.readUInt32BE(cmap + 8 + index * 8),
  ).find((at) => word(at) === 4);
  if (map === undefined) throw new Error("The font has no character map of format 4");

  const widths = new Map<number, number>();
  const columnBytes = word(map + 6);
  for (let end = map + 14; end < map + 14 + columnBytes - 2; end += 2) {
    const first = word(end + 2 + columnBytes);
    const delta = word(end + 2 + 2 * columnBytes);
    const range = end + 2 + 3 * columnBytes;
    for (let code = first; code <= word(end); code++) {
      const base = word(range) === 0 ? code : word(range + word(range) + (code - first) * 2);
      const glyph = Math.min((base + delta) & 0xffff, lastMetric);
      widths.set(code, word(metrics + glyph * 4) / unitsPerEm);
    }
  }
  return widths;
}
