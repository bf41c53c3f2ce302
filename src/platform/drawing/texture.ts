// A picture on the graphics card, or only its size where there is none.

import type { Texture as PixiTexture, TextureSource } from "pixi.js";
import type { Rect } from "../geometry";
import { graphics } from "./graphics";

interface TexParameters {
  minFilter?: string;
  magFilter?: string;
  wrapS?: string;
  wrapT?: string;
}

export class Texture {
  /** What PixiJS samples; undefined in Node and until the picture has arrived. */
  source: TextureSource | undefined;
  /** Place among the textures of the quad batch that named it last; see QuadBatch. */
  batchId = 0;
  batchSlot = 0;

  private parameters: TexParameters = {};
  private waiting: (() => void)[] = [];
  private whole: PixiTexture | undefined;
  private ownWidth: number;
  private ownHeight: number;

  constructor(
    readonly url: string,
    width: number,
    height: number,
    source?: TextureSource,
  ) {
    this.ownWidth = width;
    this.ownHeight = height;
    this.source = source;
  }

  /** Real pixels. */
  get width(): number {
    return this.ownWidth;
  }

  get height(): number {
    return this.ownHeight;
  }

  /** The picture has arrived after the texture was handed out. */
  fill(width: number, height: number, source: TextureSource | undefined): void {
    this.ownWidth = width;
    this.ownHeight = height;
    this.source = source;
    this.setTexParameters(this.parameters);
    const waiting = this.waiting;
    this.waiting = [];
    for (const show of waiting) show();
  }

  /** Calls back when a texture that was handed out empty gets its picture; at once never. */
  whenFilled(callback: () => void): void {
    if (this.ownWidth === 0) this.waiting.push(callback);
  }

  /** For PixiJS' own sprites: a region of this texture, y down. Empty until the picture is there. */
  makeRegion(rect: Rect): PixiTexture | undefined {
    const pixi = graphics()?.pixi;
    if (!pixi) return undefined;
    if (!this.source) return pixi.Texture.EMPTY;
    const isWhole = rect.width === this.width && rect.height === this.height;
    if (isWhole && this.whole?.source === this.source) return this.whole;
    const frame = new pixi.Rectangle(rect.x, rect.y, rect.width, rect.height);
    const region = new pixi.Texture({ source: this.source, frame });
    // Sources never change their size here; the subscription would keep every region ever made.
    this.source.off("resize", region.update, region);
    if (isWhole) this.whole = region;
    return region;
  }

  /** Render textures and frames of an animation answer to the same call. */
  getTexture(): Texture {
    return this;
  }

  setTexParameters(parameters: TexParameters): void {
    this.parameters = parameters;
    const style = this.source?.style;
    if (!style) return;
    style.minFilter = filterMode(parameters.minFilter);
    style.magFilter = filterMode(parameters.magFilter);
    style.addressModeU = addressMode(parameters.wrapS);
    style.addressModeV = addressMode(parameters.wrapT);
    style.update();
  }

  /** Pictures stay for the whole run: counting references does nothing. */
  retain(): void {}

  release(): void {}
}

function filterMode(name: string | undefined): "nearest" | "linear" {
  return name?.toLowerCase() === "nearest" ? "nearest" : "linear";
}

function addressMode(name: string | undefined): "repeat" | "clamp-to-edge" {
  return name?.toLowerCase() === "repeat" ? "repeat" : "clamp-to-edge";
}
