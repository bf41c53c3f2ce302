// Turns a URL into a resource once, through the loader of its file type, and keeps it.
import { platform } from "#platform/platform";
import type { Resource } from "./resource";
import { DefaultResourceLoader, type IResourceLoader, Texture2DLoader } from "./resource_loaders";

export class ResourceManager {
  private readonly cache = new Map<string, Resource>();
  private readonly loaders = new Map<string, IResourceLoader>();
  private readonly defaultLoader = new DefaultResourceLoader();

  constructor() {
    this.registerLoader(new Texture2DLoader());
  }

  /** On a phone the first reference of a new resource belongs to the current pool. */
  get(url: string): Resource {
    const held = this.cache.get(url);
    if (held) return held;
    const resource = this.matchResourceLoader(url).load(url, this);
    // Asked for before its content is there, it must not stay empty.
    if (resource.getData() !== undefined) this.cache.set(url, resource);
    return platform.isNative ? resource.autorelease() : resource;
  }

  remove(url: string): void {
    this.matchResourceLoader(url).unload(url);
    this.cache.delete(url);
  }

  /** The file has changed: nothing that was read of it is handed out again. */
  forget(url: string): void {
    this.cache.delete(url);
    platform.loader.forget(url);
  }

  /** Takes over the file types that another loader served. */
  registerLoader(loader: IResourceLoader): void {
    for (const type of loader.getTypesList()) this.loaders.set(type, loader);
  }

  matchResourceLoader(url: string): IResourceLoader {
    const type = /\.(\w+)(?:[?#]|$)/.exec(url)?.[1]?.toLowerCase() ?? "";
    return this.loaders.get(type) ?? this.defaultLoader;
  }
}
