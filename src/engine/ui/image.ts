// Shows one picture.
import type { Canvas } from "#platform/drawing/canvas";
import type { Texture } from "#platform/drawing/texture";
import type { Color, Size } from "#platform/geometry";
import { type SizeArguments, units } from "../units";
import { Bitmap, type BitmapSource } from "./bitmap";
import { drawImage, fittedSize, ImageStyle, minimumImageSize } from "./image_style";
import { Widget } from "./widget";

export class Image extends Widget {
  static readonly StyleCenter = ImageStyle.Center;
  static readonly StyleFill = ImageStyle.Fill;
  static readonly StyleFit = ImageStyle.Fit;
  static readonly StyleStretch = ImageStyle.Stretch;
  static readonly StyleTiled = ImageStyle.Tiled;

  #bitmap: Bitmap | undefined;
  #style: ImageStyle = ImageStyle.Center;
  #color: Color = { r: 255, g: 255, b: 255, a: 255 };

  /** Throws for an asset id that no mounted bundle holds, and keeps the old picture then. */
  setBitmap(source: BitmapSource): void {
    this.#bitmap = new Bitmap(source);
  }

  getBitmap(): Bitmap | undefined {
    return this.#bitmap;
  }

  /** In px; 0 by 0 without a picture. */
  getBitmapSize(): Size {
    return this.#bitmap?.getSize() ?? { width: 0, height: 0 };
  }

  /** Takes a render texture or a frame of an animation; timed actions call it too. */
  setSpriteFrame(frame: { getTexture(): Texture }): void {
    this.setBitmap(frame.getTexture());
  }

  setStyle(style: ImageStyle): void {
    this.#style = style;
  }

  getStyle(): ImageStyle {
    return this.#style;
  }

  /** Tints the style Center only. */
  setColor(...color: [Color] | [r: number, g: number, b: number, a?: number]): void {
    const [first, g = 0, b = 0, a = 255] = color;
    this.#color = typeof first === "object" ? first : { r: first, g, b, a };
  }

  getColor(): Color {
    return this.#color;
  }

  /** Unlike other widgets' sizes it does not mark the layout dirty. */
  override setSize(...size: SizeArguments): void {
    const wanted = units.size(...size);
    this.__storeSize(fittedSize(this, wanted, this.#bitmap, this.#style));
  }

  override cleanup(recursive = false): void {
    super.cleanup(recursive);
    this.#bitmap = undefined;
  }

  override __minimumSize(): Size {
    return minimumImageSize(this, this.#bitmap, this.#style);
  }

  override __renderSelf(canvas: Canvas): void {
    if (this.#bitmap?.isValid()) drawImage(canvas, this, this.#bitmap, this.#style, this.#color);
  }
}
