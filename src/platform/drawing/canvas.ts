// The surface all widgets draw on, anew in every frame. Coordinates are y-down from the upper left corner.
// Drawing only writes vertices into arrays that are kept, so a frame allocates nothing and takes few draw calls.

import {
  type AffineTransform,
  type Color,
  IDENTITY,
  joinTransforms,
  type Point,
  type Rect,
  type Size,
} from "../geometry";
import { SceneNode } from "../nodes/scene_node";
import { textImage } from "../text/text_atlas";
import { layoutText, type TextLayout } from "../text/text_layout";
import { LINE_HEIGHT } from "../text/text_measure";
import { ClipRegion } from "./clip_region";
import { makeSlices, slice } from "./nine_slice";
import { packColor, QuadPicture, type TextureCorners } from "./quad_batch";
import { QuadView } from "./quad_view";
import { screenScale } from "./screen_scale";
import type { Texture } from "./texture";

/** Read afresh at each draw: owners change it in place. */
export interface TextStyle {
  /** Asset id or family name. */
  font_id: string;
  font_size: number;
  text_color: Color;
  shadow?: boolean;
  shadow_color?: Color;
  /** To the right and down, as a share of the font size. */
  shadow_offset?: number | Point;
  /** The shadow is a line of this width around the letters, as a share of the font size. */
  outline?: number;
}

/** A region of a texture in its pixels, y down. */
export interface CanvasBitmap {
  texture: Texture;
  x: number;
  y: number;
  width: number;
  height: number;
}

const WHITE = 0xffffffff;
/** Middle part of frames and bars that is stretched, px. */
const STRETCHED = 2;

export class Canvas extends SceneNode {
  /** What the next frame shows. */
  readonly drawn = new QuadPicture();

  /** While it is set, all that is drawn is darker: the look of what cannot be used. */
  isDimmed = false;

  /** Each holds its own transform joined with all before it; only the first `depth` are in force. */
  private readonly transforms: AffineTransform[] = [{ ...IDENTITY }];
  private depth = 0;
  private hasPushed = false;
  private readonly clip = new ClipRegion();
  private isClipping = false;
  private textScale = 1;
  private readonly corners: TextureCorners = { left: 0, top: 0, right: 0, bottom: 0 };
  private readonly columns = makeSlices();
  private readonly rows = makeSlices();

  constructor(size: Size) {
    super();
    this.setContentSize(size);
    this.setPicture(QuadView.for(this.drawn)?.container);
  }

  // ── Passes ──

  newFrame(): void {
    this.drawn.clear();
    this.isDimmed = false;
    this.isClipping = false;
    this.textScale = screenScale();
  }

  /** Ends a drawing pass; the factors are always those of colours that carry their alpha. */
  __setBlendFunc(_src: string, _dst: string): void {
    if (!this.hasPushed) this.newFrame();
    this.hasPushed = false;
    // A widget that threw while it drew has left its transforms behind.
    this.depth = 0;
  }

  // ── Transforms and clipping ──

  /** The first one on an empty stack begins a new picture: nobody else says when a frame starts. */
  pushTransform(transform: AffineTransform): void {
    if (this.depth === 0) this.newFrame();
    this.hasPushed = true;
    const outer = this.transforms[this.depth]!;
    this.depth += 1;
    let joined = this.transforms[this.depth];
    if (!joined) {
      joined = { ...IDENTITY };
      this.transforms.push(joined);
    }
    joinTransforms(outer, transform, joined);
  }

  popTransform(): void {
    if (this.depth === 0) throw new Error("popTransform() without a pushTransform() before it");
    this.depth -= 1;
  }

  setClipRegion(x: number, y: number, width: number, height: number): void {
    this.clip.begin();
    this.addClipCorner(x, y);
    this.addClipCorner(x + width, y);
    this.addClipCorner(x + width, y + height);
    this.addClipCorner(x, y + height);
    this.clip.end();
    this.isClipping = true;
  }

  /** A convex polygon. */
  setClipRegionByVertices(points: readonly Point[]): void {
    this.clip.begin();
    for (const point of points) this.addClipCorner(point.x, point.y);
    this.clip.end();
    this.isClipping = true;
  }

  disableClipRegion(): void {
    this.isClipping = false;
  }

  private addClipCorner(x: number, y: number): void {
    const t = this.transforms[this.depth]!;
    this.clip.addCorner(t.a * x + t.c * y + t.tx, t.b * x + t.d * y + t.ty);
  }

  // ── Pictures ──

  drawBitmap(bitmap: CanvasBitmap, rect: Rect, color?: Color): void {
    const { texture, x, y, width, height } = bitmap;
    const tint = color ? packColor(color.r, color.g, color.b, color.a ?? 255) : WHITE;
    this.setCorners(texture, x, y, x + width, y + height);
    this.addQuad(texture, rect.x, rect.y, rect.width, rect.height, tint);
  }

  drawFrame(bitmap: CanvasBitmap, rect: Rect): void {
    this.drawStretched(bitmap, rect);
  }

  drawProgressBar(bitmap: CanvasBitmap, rect: Rect): void {
    this.drawStretched(bitmap, rect);
  }

  private drawStretched(bitmap: CanvasBitmap, rect: Rect): void {
    const { columns, rows } = this;
    const capX = Math.max(0, (bitmap.width - STRETCHED) / 2);
    const capY = Math.max(0, (bitmap.height - STRETCHED) / 2);
    slice(columns, bitmap.x, bitmap.width, capX, capX, rect.x, rect.width);
    slice(rows, bitmap.y, bitmap.height, capY, capY, rect.y, rect.height);
    for (let row = 0; row < 3; row++) {
      const top = rows.to[row]!;
      const height = rows.to[row + 1]! - top;
      if (height <= 0) continue;
      for (let column = 0; column < 3; column++) {
        const left = columns.to[column]!;
        const width = columns.to[column + 1]! - left;
        if (width <= 0) continue;
        this.setCorners(
          bitmap.texture,
          columns.from[column]!,
          rows.from[row]!,
          columns.from[column + 1]!,
          rows.from[row + 1]!,
        );
        this.addQuad(bitmap.texture, left, top, width, height, WHITE);
      }
    }
  }

  private setCorners(texture: Texture, left: number, top: number, right: number, bottom: number) {
    this.corners.left = left / texture.width;
    this.corners.right = right / texture.width;
    this.corners.top = top / texture.height;
    this.corners.bottom = bottom / texture.height;
  }

  private addQuad(
    texture: Texture,
    x: number,
    y: number,
    width: number,
    height: number,
    color: number,
    corners: TextureCorners = this.corners,
  ): void {
    // A picture that has not arrived yet has no size.
    if (texture.width === 0 || color >>> 24 === 0) return;
    const transform = this.transforms[this.depth]!;
    this.drawn.addQuad(
      texture,
      transform,
      x,
      y,
      width,
      height,
      corners,
      this.isDimmed ? dimmed(color) : color,
    );
    if (this.isClipping) this.clip.cutLastQuad(this.drawn.batches[this.drawn.batchCount - 1]!);
  }

  // ── Text ──

  /** From the upper left corner; `width` breaks it into lines, `halign` sets each left 0, centre 1, right 2. */
  drawText(
    style: TextStyle,
    text: string,
    pos: Point,
    width?: number,
    halign: 0 | 1 | 2 = 0,
  ): void {
    const layout = layoutText(style.font_id, style.font_size, text, width);
    if (layout.fontSize === 0) return;
    if (style.shadow && style.shadow_color) {
      const offset = style.shadow_offset ?? 0;
      const x = typeof offset === "number" ? offset : offset.x;
      const y = typeof offset === "number" ? offset : offset.y;
      const size = layout.fontSize;
      // The shadow fades with its text.
      const fade = (style.text_color.a ?? 255) / 255;
      this.drawLines(
        layout,
        pos.x + x * size,
        pos.y + y * size,
        width,
        halign,
        style.shadow_color,
        fade,
        (style.outline ?? 0) * size,
      );
    }
    this.drawLines(layout, pos.x, pos.y, width, halign, style.text_color);
  }

  /** `outline` is that of a shadow; without one the letters themselves are drawn. */
  private drawLines(
    layout: TextLayout,
    x: number,
    y: number,
    width: number | undefined,
    halign: 0 | 1 | 2,
    color: Color,
    fade = 1,
    outline?: number,
  ): void {
    const { lines, fontId, fontSize } = layout;
    const alpha = (color.a ?? 255) * fade;
    const packed = packColor(color.r, color.g, color.b, alpha);
    const ink = outline === undefined ? color : undefined;
    for (let index = 0; index < lines.length; index++) {
      const line = lines[index]!;
      if (line.begin === line.end) continue;
      const image = textImage(line, fontId, fontSize, this.textScale, outline ?? 0, ink);
      const free = width ? (width - line.width) * halign * 0.5 : 0;
      this.addQuad(
        image.texture,
        this.toPixelX(x + free - image.overhangX),
        this.toPixelY(y + index * LINE_HEIGHT * fontSize - image.overhangY),
        image.width,
        image.height,
        image.paint ? packColor(255, 255, 255, alpha) : packed,
        image,
      );
    }
  }

  /** Letters are sharpest when their picture lies on whole device pixels; turned or scaled ones never do. */
  private toPixelX(x: number): number {
    const t = this.transforms[this.depth]!;
    if (t.a !== 1 || t.b !== 0) return x;
    return Math.round((x + t.tx) * this.textScale) / this.textScale - t.tx;
  }

  private toPixelY(y: number): number {
    const t = this.transforms[this.depth]!;
    if (t.d !== 1 || t.c !== 0) return y;
    return Math.round((y + t.ty) * this.textScale) / this.textScale - t.ty;
  }

  measureText(style: TextStyle, text: string, width?: number): Size {
    const layout = layoutText(style.font_id, style.font_size, text, width);
    return { width: layout.width, height: layout.height };
  }

  getSplitedText(style: TextStyle, text: string, width: number): { begin: number; end: number }[] {
    const { lines } = layoutText(style.font_id, style.font_size, text, width);
    return lines.map(({ begin, end }) => ({ begin, end }));
  }

  getFontLineHeight(style: TextStyle): number {
    return Math.max(0, style.font_size) * LINE_HEIGHT;
  }
}

/** A half and a sixteenth of each colour channel; the alpha stays. */
function dimmed(color: number): number {
  return ((color & 0xff000000) | (((color >>> 1) & 0x7f7f7f) + ((color >>> 4) & 0x0f0f0f))) >>> 0;
}
