// The fonts, cut down to the letters and signs that our texts use.
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import subsetFont from "subset-font";
import type { PackFile } from "../pack_file";

/** File names are fixed: widgets and text boxes ask for the fonts by them. */
const FONTS: Record<string, string> = {
  "Arimo-BoldItalic.ttf": "arimo/700Bold_Italic/Arimo_700Bold_Italic.ttf",
  "Arimo-Regular.ttf": "arimo/400Regular/Arimo_400Regular.ttf",
  "OpenSans-ExtraBoldItalic.ttf": "open-sans/800ExtraBold_Italic/OpenSans_800ExtraBold_Italic.ttf",
  "OpenSans-SemiboldItalic.ttf": "open-sans/600SemiBold_Italic/OpenSans_600SemiBold_Italic.ttf",
  "OpenSans-Regular.ttf": "open-sans/400Regular/OpenSans_400Regular.ttf",
  "pt_sans_caption_regular.ttf": "pt-sans-caption/PTSansCaption_400Regular.ttf",
};

/** First and last code point: Latin with its accents, Cyrillic with the letters of its neighbours. */
const RANGES = [
  [0x20, 0x7e],
  [0xa0, 0x17f],
  [0x400, 0x45f],
  [0x490, 0x491],
] as const;

const SIGNS = "‐‑–—‘’‚“”„†•…‰′″‹›€₽№™−×÷≈≠≤≥←↑→↓";

export const FONT_LETTERS =
  RANGES.map(([first, last]) =>
    String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, i) => first + i)),
  ).join("") + SIGNS;

/** Copyright and licence stay inside the font, as its licence asks. */
const KEPT_NAMES = [0, 13, 14];

export const fonts: readonly PackFile[] = Object.entries(FONTS).map(([path, source]) => ({
  bundle: "fonts",
  path,
  key: "",
  make: async () => {
    const font = createRequire(import.meta.url).resolve(`@expo-google-fonts/${source}`);
    return subsetFont(await readFile(font), FONT_LETTERS, {
      targetFormat: "sfnt",
      preserveNameIds: KEPT_NAMES,
      noHinting: true,
    });
  },
}));
