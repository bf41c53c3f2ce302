// All pictures of one figure on one page: where each lies, and the page as one drawing.

import { Resvg } from "@resvg/resvg-js";
import { type Frame, Ink } from "../../art/ink";

export interface Picture {
  name: string;
  draw(ink: Ink): string;
  /** Share of the page's pixels for each art unit. */
  sharpness: number;
}

export interface Region {
  picture: Picture;
  /** Pixels on the page. */
  left: number;
  top: number;
  width: number;
  height: number;
  /** The same area around the bone, in art units. */
  frame: Frame;
}

export interface Page {
  width: number;
  height: number;
  /** Pixels for each art unit. */
  scale: number;
  regions: Region[];
}

/** Clear pixels around each picture, so that neighbours never bleed into it. */
const GAP = 2;
/** Art units around the measured box: soft edges reach a little further. */
const MARGIN = 1.5;

/** Pictures that show nothing are left out. */
export function layOutPage(pictures: readonly Picture[], scale: number, maxSide: number): Page {
  const measured = pictures.flatMap((picture) => {
    const box = boxOf((ink) => picture.draw(ink));
    return box ? [{ picture, box }] : [];
  });
  for (let pageScale = scale; ; pageScale *= 0.96) {
    const regions = measured.map(({ picture, box }) => regionOf(picture, box, pageScale));
    const page = pack(regions, maxSide);
    if (page) return { ...page, scale: pageScale, regions };
    if (pageScale < 0.05) throw new Error(`Pictures do not fit a page of ${maxSide} px`);
  }
}

/** The box around a drawing; none when it shows nothing. */
export function boxOf(draw: (ink: Ink) => string): Frame | undefined {
  const ink = new Ink("m", true);
  const drawing = draw(ink);
  const document = ink.document({ x: 0, y: 0, width: 10, height: 10 }, drawing);
  // Looking through the machine's fonts would take longer than all the rest.
  const box = new Resvg(document, { font: { loadSystemFonts: false } }).getBBox();
  return box && { x: box.x, y: box.y, width: box.width, height: box.height };
}

function regionOf(picture: Picture, box: Frame, pageScale: number): Region {
  const scale = pageScale * picture.sharpness;
  const x = Math.floor((box.x - MARGIN) * scale);
  const y = Math.floor((box.y - MARGIN) * scale);
  const width = Math.ceil((box.x + box.width + MARGIN) * scale) - x;
  const height = Math.ceil((box.y + box.height + MARGIN) * scale) - y;
  const frame = { x: x / scale, y: y / scale, width: width / scale, height: height / scale };
  return { picture, left: 0, top: 0, width, height, frame };
}

/** Tries several widths and places each picture, highest first, where it ends highest on the page. */
function pack(regions: Region[], maxSide: number): { width: number; height: number } | undefined {
  const area = regions.reduce((sum, r) => sum + (r.width + GAP) * (r.height + GAP), 0);
  const widest = Math.max(...regions.map((region) => region.width)) + GAP;
  const sorted = [...regions].sort((a, b) => b.height - a.height || b.width - a.width);
  let best: { width: number; height: number } | undefined;
  const from = Math.max(widest, Math.ceil(Math.sqrt(area) * 0.8));
  for (let width = from; width <= Math.min(maxSide, from * 1.7); width += Math.ceil(from / 24)) {
    const height = place(sorted, width);
    if (height <= maxSide && (!best || width * height < best.width * best.height))
      best = { width, height };
  }
  if (best) place(sorted, best.width);
  return best;
}

/** Sets `left` and `top` of the regions and returns the height they need. */
function place(sorted: readonly Region[], pageWidth: number): number {
  const skyline = new Uint16Array(pageWidth);
  let bottom = 0;
  for (const region of sorted) {
    const width = region.width + GAP;
    let [left, top] = [0, Number.POSITIVE_INFINITY];
    for (let x = 0; x + width <= pageWidth; x += 2) {
      let highest = 0;
      for (let i = x; i < x + width && highest < top; i++) highest = Math.max(highest, skyline[i]!);
      if (highest < top) [left, top] = [x, highest];
    }
    skyline.fill(top + region.height + GAP, left, left + width);
    region.left = left + 1;
    region.top = top + 1;
    bottom = Math.max(bottom, top + region.height + GAP);
  }
  return bottom;
}

/** The page as SVG text, one unit for each pixel. */
export function drawPage(page: Page): string {
  const ink = new Ink();
  const drawing = page.regions
    .map(({ picture, left, top, frame }) => {
      const scale = page.scale * picture.sharpness;
      const move = `translate(${left - frame.x * scale} ${top - frame.y * scale}) scale(${scale})`;
      return `<g transform="${move}">${picture.draw(ink)}</g>`;
    })
    .join("");
  return ink.document({ x: 0, y: 0, width: page.width, height: page.height }, drawing);
}

/** Text that names the page and says where its pictures lie. */
export function atlasText(page: Page, pageFile: string): string {
  const head = [
    pageFile,
    `size: ${page.width},${page.height}`,
    "format: RGBA8888",
    "filter: Linear,Linear",
    "repeat: none",
  ];
  const regions = page.regions.flatMap(({ picture, left, top, width, height }) => [
    picture.name,
    "  rotate: false",
    `  xy: ${left}, ${top}`,
    `  size: ${width}, ${height}`,
    `  orig: ${width}, ${height}`,
    "  offset: 0, 0",
    "  index: -1",
  ]);
  return `${[...head, ...regions].join("\n")}\n`;
}
