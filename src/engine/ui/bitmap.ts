// A region of a texture, as the canvas draws it. Several bitmaps may share one texture.
import type { CanvasBitmap } from "#platform/drawing/canvas";
import type { Texture } from "#platform/drawing/texture";
import type { Rect, Size } from "#platform/geometry";
import { Assets } from "../resources/assets";

/** An asset id (ending optional), a texture or another bitmap; nothing gives an empty bitmap. */
export type BitmapSource = string | Texture | Bitmap | null | undefined;

export class Bitmap {
  private readonly id: string = "";
  readonly texture: Texture | undefined;
  // The region in texture pixels, y down.
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  private readonly valid: boolean;

  /** The region counts from the source's own; throws when no mounted bundle holds the asset id. */
  constructor(source?: BitmapSource, region?: Rect) {
    let base = { x: 0, y: 0 };
    if (source instanceof Bitmap) {
      this.id = source.id;
      this.texture = source.texture;
      base = source;
      region ??= { x: 0, y: 0, width: source.width, height: source.height };
    } else if (typeof source === "string") {
      this.id = source;
      this.texture = source ? Assets.loadTexture(source) : undefined;
    } else {
      this.texture = source ?? undefined;
    }
    this.x = base.x + (region?.x ?? 0);
    this.y = base.y + (region?.y ?? 0);
    this.width = region?.width ?? this.texture?.width ?? 0;
    this.height = region?.height ?? this.texture?.height ?? 0;
    this.valid = this.liesInTexture();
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

  private liesInTexture(): boolean {
    const { texture, x, y, width, height } = this;
    if (!texture || width <= 0 || height <= 0) return false;
    return x + width <= texture.width && y + height <= texture.height;
  }
}
