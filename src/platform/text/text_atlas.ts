// Pictures of text lines, white, side by side on a few large textures: colour and alpha come with the quad,
// and texts of all sorts are drawn together. Only lines with emoji are painted in their colour. A full page is
// followed by a new one; the oldest is let go.

import type { TextureCorners } from "../drawing/quad_batch";
import { Texture } from "../drawing/texture";
import type { Color } from "../geometry";
import { forgetTextLayouts, type TextLine } from "./text_layout";
import { BASELINE, cssFont, LINE_HEIGHT, REFERENCE_SIZE } from "./text_measure";
import { addPatch, makeTextPageSource, type TextPageSource } from "./text_page";

/** A line's picture. It is larger than the line: slanted and accented letters reach out of it. */
export interface TextImage extends TextureCorners {
  texture: Texture;
  /** Device pixels for a design pixel. */
  scale: number;
  outline: number;
  /** In which it is painted, as CSS has it. Without one it is white and takes the quad's colour. */
  paint: string | undefined;
  /** How far the picture reaches beyond the line's left and upper edge, and its size; design px. */
  overhangX: number;
  overhangY: number;
  width: number;
  height: number;
  /** Its page has been let go: the line is drawn anew. */
  isDropped: boolean;
}

interface Page {
  texture: Texture;
  source: TextPageSource | undefined;
  images: Map<string, TextImage>;
  /** Rows of pictures of like height. */
  shelves: { y: number; height: number; nextX: number }[];
  nextY: number;
}

const PAGE_WIDTH = 2048;
const PAGE_HEIGHT = 1024;
const MAX_PAGES = 4;
/** Times the font size. */
const OVERHANG = 0.22;
/** Keeps neighbours from bleeding into each other. */
const GAP = 1;

const NO_TEXTURE = new Texture("", 0, 0);

const pages: Page[] = [];

/** A font has arrived: whatever was measured and drawn with its stand-in is done again. */
export function forgetTexts(): void {
  forgetTextLayouts();
  for (const page of pages.splice(0)) drop(page);
}

/**
 * The picture of a line; `outline` is the width of a line drawn around its letters, 0 for the letters. `color`
 * is that of the letters; shadows go without, so that emoji cast dark ones.
 */
export function textImage(
  line: TextLine,
  fontId: string,
  fontSize: number,
  screenScale: number,
  outline = 0,
  color?: Color,
): TextImage {
  const held = outline === 0 ? line.image : line.outlined;
  const paint = line.hasEmoji && color ? `rgb(${color.r} ${color.g} ${color.b})` : undefined;
  if (
    held &&
    !held.isDropped &&
    held.scale === screenScale &&
    held.outline === outline &&
    held.paint === paint
  ) {
    return held;
  }
  const key = `${fontId}|${fontSize}|${screenScale}|${outline}|${paint}|${line.text}`;
  const image =
    findImage(key) ?? drawImage(key, line, fontId, fontSize, screenScale, outline, paint);
  if (outline === 0) line.image = image;
  else line.outlined = image;
  return image;
}

function findImage(key: string): TextImage | undefined {
  for (const page of pages) {
    const image = page.images.get(key);
    if (image) return image;
  }
  return undefined;
}

function drawImage(
  key: string,
  line: TextLine,
  fontId: string,
  fontSize: number,
  screenScale: number,
  outline: number,
  paint: string | undefined,
): TextImage {
  const overhang = fontSize * OVERHANG + outline;
  const fullWidth = line.width + 2 * overhang;
  const fullHeight = fontSize * LINE_HEIGHT + 2 * overhang;
  // What is too large for a page is drawn coarser.
  const fitting = Math.min((PAGE_WIDTH - 2) / fullWidth, (PAGE_HEIGHT - 2) / fullHeight);
  const scale = Math.min(screenScale, fitting);
  const width = Math.max(1, Math.ceil(fullWidth * scale));
  const height = Math.max(1, Math.ceil(fullHeight * scale));
  const { page, x, y } = claimPlace(width + GAP, height + GAP);
  const { text } = line;
  const draw = (surface: CanvasRenderingContext2D) => {
    const zoom = (fontSize * scale) / REFERENCE_SIZE;
    const baseline = overhang + fontSize * BASELINE;
    surface.setTransform(zoom, 0, 0, zoom, overhang * scale, baseline * scale);
    surface.font = cssFont(fontId);
    if (outline > 0) {
      surface.lineWidth = (outline * 2 * REFERENCE_SIZE) / fontSize;
      surface.strokeText(text, 0, 0);
    } else {
      if (paint) surface.fillStyle = paint;
      surface.fillText(text, 0, 0);
    }
  };
  if (page.source) addPatch(page.source, { x, y, width, height, paint: draw });
  const image: TextImage = {
    texture: page.texture,
    isDropped: false,
    scale: screenScale,
    outline,
    paint,
    overhangX: overhang,
    overhangY: overhang,
    width: width / scale,
    height: height / scale,
    left: x / PAGE_WIDTH,
    top: y / PAGE_HEIGHT,
    right: (x + width) / PAGE_WIDTH,
    bottom: (y + height) / PAGE_HEIGHT,
  };
  page.images.set(key, image);
  return image;
}

/** What still shows the page keeps it; remembered lines must not, for a page takes megabytes. */
function drop(page: Page): void {
  for (const image of page.images.values()) {
    image.isDropped = true;
    image.texture = NO_TEXTURE;
  }
}

function claimPlace(width: number, height: number): { page: Page; x: number; y: number } {
  const rowHeight = Math.min(PAGE_HEIGHT, Math.ceil(height / 8) * 8);
  const last = pages.at(-1);
  const place = last && placeOn(last, width, rowHeight);
  if (last && place) return { page: last, ...place };
  if (pages.length === MAX_PAGES) {
    const oldest = pages.shift();
    if (oldest) drop(oldest);
  }
  const page = newPage();
  pages.push(page);
  return { page, ...placeOn(page, width, rowHeight)! };
}

function placeOn(page: Page, width: number, height: number): { x: number; y: number } | undefined {
  let shelf = page.shelves.find(
    (candidate) => candidate.height === height && candidate.nextX + width <= PAGE_WIDTH,
  );
  if (!shelf) {
    if (page.nextY + height > PAGE_HEIGHT) return undefined;
    shelf = { y: page.nextY, height, nextX: 0 };
    page.shelves.push(shelf);
    page.nextY += height;
  }
  const x = shelf.nextX;
  shelf.nextX += width;
  return { x, y: shelf.y };
}

function newPage(): Page {
  const source = makeTextPageSource(PAGE_WIDTH, PAGE_HEIGHT);
  const texture = new Texture("text", PAGE_WIDTH, PAGE_HEIGHT, source);
  return { texture, source, images: new Map(), shelves: [], nextY: 0 };
}
