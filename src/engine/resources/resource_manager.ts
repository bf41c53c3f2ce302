// Turns a URL into a resource once, through the loader of its file type, and keeps it.
import type { Resource } from "./resource";
import { DefaultResourceLoader, type IResourceLoader, Texture2DLoader } from "./resource_loaders";

export class ResourceManager {
  private readonly cache = new Map<string, Resource>();
  private readonly loaders = new Map<string, IResourceLoader>();
  private readonly defaultLoader = new DefaultResourceLoader();

  constructor() {
    this.registerLoader(new Texture2DLoader());
  }

  get(url: string): Resource {
    const held = this.cache.get(url);
    if (held) return held;
    const resource = this.matchResourceLoader(url).load(url, this);
    // Asked for before its content is there, it must not stay empty.
    if (resource.getData() !== undefined) this.cache.set(url, resource);
    return resource;
  }

  remove(url: string): void {
    this.matchResourceLoader(url).unload(url);
    this.cache.delete(url);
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
