// Every picture by its URL, one texture each. The loader puts preloaded ones in; others are fetched on demand.

import { graphics } from "../drawing/graphics";
import { pictureSource } from "../drawing/picture_source";
import { Texture } from "../drawing/texture";
import { platform } from "../globals";

/** A decoded picture; `image` is missing where there is no page. */
export interface PictureFile {
  width: number;
  height: number;
  image?: HTMLImageElement | ImageBitmap | HTMLCanvasElement;
}

/** Answers exactly once and never inside the call; undefined when the picture cannot be had. */
type FetchPicture = (url: string, done: (picture: PictureFile | undefined) => void) => void;

export class TextureCache {
  private readonly textures = new Map<string, Texture>();
  /** Callers that wait for a picture under way. */
  private readonly waiting = new Map<string, ((texture: Texture | undefined) => void)[]>();

  constructor(
    private readonly fetchPicture: FetchPicture,
    private readonly reportError: (text: string) => void,
  ) {}

  /** The loader hands over a picture that has arrived; a texture given out earlier fills itself. */
  put(url: string, picture: PictureFile): Texture {
    const pixi = graphics()?.pixi;
    const source = pixi && picture.image && pictureSource(pixi, picture.image);
    const known = this.textures.get(url);
    if (known) {
      if (known.width === 0) known.fill(picture.width, picture.height, source);
      return known;
    }
    const texture = new Texture(url, picture.width, picture.height, source);
    this.textures.set(url, texture);
    return texture;
  }

  addImage(url: string): Texture {
    const held = this.textures.get(url);
    if (held) return held;
    this.reportError(`Picture "${url}" was not preloaded: it shows up as soon as it is there`);
    const texture = new Texture(url, 0, 0);
    this.textures.set(url, texture);
    this.loadImage(url, () => {});
    return texture;
  }

  loadImage(url: string | undefined, callback: (texture: Texture | undefined) => void): void {
    if (!url) {
      platform.timers.setTimeout(() => callback(undefined), 0);
      return;
    }
    const held = this.textures.get(url);
    if (held && held.width > 0) {
      platform.timers.setTimeout(() => callback(held), 0);
      return;
    }
    const waiting = this.waiting.get(url);
    if (waiting) {
      waiting.push(callback);
      return;
    }
    this.waiting.set(url, [callback]);
    this.fetchPicture(url, (picture) => {
      const callbacks = this.waiting.get(url) ?? [];
      this.waiting.delete(url);
      const texture = picture && this.put(url, picture);
      for (const answer of callbacks) {
        // A caller that throws costs the others nothing.
        try {
          answer(texture);
        } catch (error) {
          this.reportError(`Picture "${url}": ${(error as Error).stack ?? error}`);
        }
      }
    });
  }

  getTextureForKey(url: string): Texture | undefined {
    return this.textures.get(url);
  }

  /** Some held picture of this name, in whatever folder. */
  findByFileName(name: string): Texture | undefined {
    for (const [url, texture] of this.textures) if (url.endsWith(`/${name}`)) return texture;
    return undefined;
  }

  /** On a phone it leaves only the graphics card, to which drawing brings it back: it must be there again at once. */
  removeTextureForKey(url: string): void {
    if (platform.isNative) this.textures.get(url)?.source?.unload();
    else this.forget(url);
  }

  forget(url: string): void {
    this.textures.delete(url);
  }
}
