// SVG text to pixels.

import { Resvg } from "@resvg/resvg-js";
import { encodePalettePng, type Pixels } from "./png";

/**
 * Fonts are named by file: the result must not depend on the machine's own. A filtered shape wholly
 * outside the picture ends the process, so keep drawings inside their frame.
 */
export function renderSvg(svg: string, scale = 1, fontFiles: string[] = []): Pixels {
  const image = new Resvg(svg, {
    fitTo: scale === 1 ? { mode: "original" } : { mode: "zoom", value: scale },
    font: { fontFiles, loadSystemFonts: false },
    shapeRendering: 2,
    imageRendering: 0,
  }).render();
  return { width: image.width, height: image.height, data: withoutPremultiply(image.pixels) };
}

/** The usual way to a file of the pack. */
export function renderPng(svg: string, scale = 1, fontFiles: string[] = []): Uint8Array {
  return encodePalettePng(renderSvg(svg, scale, fontFiles));
}

function withoutPremultiply(source: Uint8Array): Uint8Array {
  const data = Uint8Array.from(source);
  for (let p = 0; p < data.length; p += 4) {
    const alpha = data[p + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = 0; c < 3; c++)
      data[p + c] = Math.min(255, Math.round((data[p + c]! * 255) / alpha));
  }
  return data;
}
