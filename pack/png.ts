// Turns drawings (SVG text) into the small picture files of the pack.
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import encodeJpg, { init as initJpg } from "@jsquash/jpeg/encode.js";
import { Resvg } from "@resvg/resvg-js";
import UPNG from "upng-js";

const require = createRequire(import.meta.url);

/** Fonts that texts inside drawings may name; there are no others, so that all machines draw the same. */
const FONT_FILES = [
  "@expo-google-fonts/open-sans/800ExtraBold/OpenSans_800ExtraBold.ttf",
  "@expo-google-fonts/open-sans/800ExtraBold_Italic/OpenSans_800ExtraBold_Italic.ttf",
  "@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf",
].map((name) => require.resolve(name));

export interface Pixels {
  width: number;
  height: number;
  /** Red, green, blue, alpha; colours not multiplied by alpha. */
  data: Uint8Array;
}

/**
 * `scale` enlarges the drawing. A shape with a filter must not lie wholly outside the picture: the
 * renderer then ends the whole process.
 */
export function drawSvg(svg: string, scale = 1): Pixels {
  const image = new Resvg(svg, {
    fitTo: scale === 1 ? { mode: "original" } : { mode: "zoom", value: scale },
    font: { fontFiles: FONT_FILES, loadSystemFonts: false, defaultFontFamily: "Open Sans" },
  }).render();
  return { width: image.width, height: image.height, data: straightAlpha(image.pixels) };
}

/** The renderer hands out colours already multiplied by alpha; files hold them plain. */
function straightAlpha(pixels: Uint8Array): Uint8Array {
  const data = new Uint8Array(pixels);
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) data[c] = Math.min(255, Math.round((data[c]! * 255) / alpha));
  }
  return data;
}

/** PNG with a palette of at most `colours` (2 to 256; 0 keeps every colour, for wide soft gradients). */
export function pngOf({ width, height, data }: Pixels, colours = 256): Uint8Array {
  const buffer = data.slice().buffer as ArrayBuffer;
  return new Uint8Array(UPNG.encode([buffer], width, height, colours));
}

export function svgToPng(svg: string, { scale = 1, colours = 256 } = {}): Uint8Array {
  return pngOf(drawSvg(svg, scale), colours);
}

let jpgReady: Promise<void> | undefined;

/** For opaque pictures as large as the screen. */
export async function jpgOf({ width, height, data }: Pixels, quality = 75): Promise<Uint8Array> {
  const codec = require.resolve("@jsquash/jpeg/codec/enc/mozjpeg_enc.wasm");
  jpgReady ??= initJpg(new WebAssembly.Module(readFileSync(codec)));
  await jpgReady;
  const image = { width, height, data: new Uint8ClampedArray(data), colorSpace: "srgb" } as const;
  return new Uint8Array(await encodeJpg(image, { quality }));
}

export function svgToJpg(svg: string, { scale = 1, quality = 75 } = {}): Promise<Uint8Array> {
  return jpgOf(drawSvg(svg, scale), quality);
}
