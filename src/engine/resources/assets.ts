// The registry of mounted bundles: turns asset ids such as "ui:shared/btn_back.json" into URLs and loaded
// data. Every file an id can name was preloaded with its bundle, so loading answers at once.

import { Texture } from "#platform/drawing/texture";
import { platform } from "#platform/platform";
import { engine } from "../globals";
import { setSource } from "../reflect/source";
import type { Bundle } from "./bundle";
import { PICTURE_TYPES } from "./resource_loaders";

export class Assets {
  private readonly loadedManifests = new Set<string>();
  private readonly bundles = new Map<string, Bundle>();

  /** By the manifest's file name, such as "res/ui.json". */
  isBundleLoaded(manifestName: string): boolean {
    return this.loadedManifests.has(manifestName);
  }

  registerLoadedBundle(manifestName: string): void {
    this.loadedManifests.add(manifestName);
  }

  /** Of two bundles with one id the first stays. */
  mount(bundle: Bundle): void {
    const id = bundle.getId();
    if (!this.bundles.has(id)) this.bundles.set(id, bundle);
    else platform.log.warn(`WARN: attempting to mount already mounted bundle id=${id}`);
  }

  /** After an update: in the place of the bundle with its id. */
  remount(bundle: Bundle): void {
    this.bundles.set(bundle.getId(), bundle);
  }

  /** undefined when no mounted bundle holds the asset; extensions are tried in their order. */
  getUrl(assetId: string, extensions?: readonly string[]): string | undefined {
    const parts = /(\w+):(.+)/s.exec(assetId);
    return parts?.[1] && parts[2]
      ? this.bundles.get(parts[1])?.getUrl(parts[2], extensions)
      : undefined;
  }

  /** The same for a picture, whose id may leave out the ending. */
  getPictureUrl(assetId: string): string | undefined {
    return this.getUrl(assetId, PICTURE_TYPES);
  }

  /** The URLs of all files of all mounted bundles, in the order of mounting. */
  getAssetsList(): string[] {
    return [...this.bundles.values()].flatMap((bundle) => bundle.getAssetsList());
  }

  /** Their asset ids, in the same order. */
  getIDList(): string[] {
    return [...this.bundles.values()].flatMap((bundle) => bundle.getIDList());
  }

  /** The URLs without those of the files that are fetched when used. */
  getPreloadList(): string[] {
    return [...this.bundles.values()].flatMap((bundle) => bundle.getPreloadList());
  }

  /** What the first screen waits for: all of the named bundles, and the early files of the others. */
  getEarlyList(wholeBundleIds: readonly string[]): string[] {
    return [...this.bundles].flatMap(([id, bundle]) =>
      wholeBundleIds.includes(id) ? bundle.getPreloadList() : bundle.getEarlyList(),
    );
  }

  /**
   * The asset's data: a texture, the parsed content of a JSON file, a text. Every call gives the same
   * object: do not change it. Throws when no mounted bundle holds the asset.
   */
  static load(assetId: string, extensions?: readonly string[]): unknown {
    const url = engine.assets.getUrl(assetId, extensions);
    if (url === undefined) throw new Error(`Asset with id '${assetId}' not found.`);
    const resource = engine.application.resources.get(url);
    // A phone gives it back when the last screen that has loaded it goes.
    if (platform.isNative) resource.autorelease().retain();
    const data = resource.getData();
    setSource(data, assetId);
    return data;
  }

  /** A picture, whose id may leave out the ending. */
  static loadTexture(assetId: string): Texture {
    const data = Assets.load(assetId, PICTURE_TYPES);
    if (data instanceof Texture) return data;
    throw new Error(`Asset '${assetId}' is no picture`);
  }
}
