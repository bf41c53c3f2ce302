// A region of a texture, as the canvas draws it. Several bitmaps may share one texture.
import type { CanvasBitmap } from "#platform/drawing/canvas";
import type { Texture } from "#platform/drawing/texture";
import type { Point, Rect, Size } from "#platform/geometry";
import { Assets } from "../resources/assets";

/** An asset id (ending optional), a texture or another bitmap; nothing gives an empty bitmap. */
export type BitmapSource = string | Texture | Bitmap | null | undefined;

export class Bitmap {
  private id = "";
  texture: Texture | undefined;
  // The region in texture pixels, y down.
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  private valid = false;
  /** Of the last valid region, as shares of its texture. */
  private edges = { left: 0, top: 0, right: 0, bottom: 0 };

  /** The region counts from the source's own; throws when no mounted bundle holds the asset id. */
  constructor(source?: BitmapSource, region?: Rect) {
    if (source instanceof Bitmap) this.initWithBitmap(source, region);
    else if (typeof source === "string") {
      this.id = source;
      this.initWithTexture(source ? Assets.loadTexture(source) : undefined, region);
    } else this.initWithTexture(source ?? undefined, region);
  }

  /** Whether the region has a size and ends within the texture. */
  static validate(texture: Texture | undefined, region: Rect | undefined): boolean {
    if (!texture || !region) return false;
    const fits = (start: number, length: number, whole: number) =>
      length > 0 && Math.max(start, 0) + length <= whole;
    return (
      fits(region.x, region.width, texture.width) && fits(region.y, region.height, texture.height)
    );
  }

  /** Without a region: the whole texture. */
  initWithTexture(texture: Texture | undefined, region?: Rect): void {
    this.texture = texture;
    this.x = region?.x ?? 0;
    this.y = region?.y ?? 0;
    this.width = region?.width ?? texture?.width ?? 0;
    this.height = region?.height ?? texture?.height ?? 0;
    this.valid = Bitmap.validate(texture, this);
    if (!texture || !this.valid) return;
    this.edges = {
      left: this.x / texture.width,
      top: this.y / texture.height,
      right: (this.x + this.width) / texture.width,
      bottom: (this.y + this.height) / texture.height,
    };
  }

  initWithBitmap(source: Bitmap, region: Rect = { x: 0, y: 0, ...source.getSize() }): void {
    this.id = source.id;
    const { x, y, width, height } = region;
    this.initWithTexture(source.texture, { x: source.x + x, y: source.y + y, width, height });
  }

  /** Keeps only that part of the present region. */
  crop(region: Rect): void {
    this.initWithBitmap(this, region);
  }

  /** The same as a new bitmap. */
  croped(region: Rect): Bitmap {
    return new Bitmap(this, region);
  }

  /** An invalid bitmap is not drawn: it has no texture, no size, or reaches beyond the texture. */
  isValid(): this is this & CanvasBitmap {
    return this.valid;
  }

  /** The asset id it was made from; "" when made from a texture. */
  getId(): string {
    return this.id;
  }

  getTexture(): Texture | undefined {
    return this.texture;
  }

  getWidth(): number {
    return this.width;
  }

  getHeight(): number {
    return this.height;
  }

  getSize(): Size {
    return { width: this.width, height: this.height };
  }

  setTexParameters(parameters: Parameters<Texture["setTexParameters"]>[0]): void {
    this.texture?.setTexParameters(parameters);
  }

  /** The region's corners as shares of the texture, from the upper left one downwards. */
  getTexCoords(): Point[] {
    const { left, top, right, bottom } = this.edges;
    return [
      { x: left, y: top },
      { x: left, y: bottom },
      { x: right, y: bottom },
      { x: right, y: top },
    ];
  }
}
