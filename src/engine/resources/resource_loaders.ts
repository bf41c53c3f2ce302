// How files become resources. The platform's loader has preloaded them with their bundle; what it does not
// hold yet it fetches for the next time.
import { platform } from "#platform/platform";
import { Resource } from "./resource";
import type { ResourceManager } from "./resource_manager";

/** Endings of pictures, in the order in which they are looked for. */
export const PICTURE_TYPES = ["png", "jpg", "jpeg"] as const;

export interface IResourceLoader {
  /** File endings that it serves, without the dot. */
  getTypesList(): readonly string[];
  load(url: string, owner: ResourceManager): Resource;
  /** Gives the platform's copy back. */
  unload(url: string): void;
}

/** Parsed records, texts and bytes: every type that nobody else serves. */
export class DefaultResourceLoader implements IResourceLoader {
  getTypesList(): readonly string[] {
    return [];
  }

  load(url: string, owner: ResourceManager): Resource {
    const data = platform.loader.getContent(url);
    if (data === undefined) {
      platform.log.error(`File "${url}" was not preloaded: it is fetched for the next time`);
      platform.loader.load(url);
    }
    return new Resource(url, owner, data);
  }

  unload(url: string): void {
    platform.loader.release(url);
  }
}

/** Pictures, as textures. */
export class Texture2DLoader implements IResourceLoader {
  getTypesList(): readonly string[] {
    return PICTURE_TYPES;
  }

  load(url: string, owner: ResourceManager): Resource {
    return new Resource(url, owner, platform.textures.addImage(url));
  }

  unload(url: string): void {
    platform.textures.removeTextureForKey(url);
    platform.loader.release(url);
  }
}
