// The last build of the pack, read the way the client reads it: by manifests.
import { readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import type { BundleManifest } from "#engine/resources/bundle";
import { addressOf, archiveOf, BUNDLES, type Bundle } from "./bundles";
import { isWritten } from "./write_whole";

export class BuiltPack {
  readonly manifests = new Map<string, BundleManifest>();

  constructor(private readonly folder: string) {
    for (const { id, manifest } of BUNDLES) {
      const path = join(folder, manifest);
      if (isWritten(path))
        this.manifests.set(id, JSON.parse(readFileSync(path, "utf8")) as BundleManifest);
    }
  }

  assetsOf(bundleId: string): readonly string[] {
    return this.manifests.get(bundleId)?.assets ?? [];
  }

  /** The registry finds an asset by its path, with or without ending, and by its bare file name. */
  has(id: string): boolean {
    const colon = id.indexOf(":");
    const wanted = id.slice(colon + 1);
    return this.assetsOf(id.slice(0, colon)).some((asset) => {
      const bareName = asset.slice(asset.lastIndexOf("/") + 1);
      return [asset, withoutEnding(asset), bareName, withoutEnding(bareName)].includes(wanted);
    });
  }

  /** Models and numbered frames are asked for by the folder that holds them. */
  hasFolder(id: string): boolean {
    const colon = id.indexOf(":");
    const folder = id.slice(colon + 1).replace(/\/?$/, "/");
    return this.assetsOf(id.slice(0, colon)).some((asset) => asset.startsWith(folder));
  }

  /** 0 when the file isn't there. */
  sizeOf(bundleId: string, asset: string): number {
    return (
      statSync(join(this.folder, addressOf(bundleId, asset)), { throwIfNoEntry: false })?.size ?? 0
    );
  }

  read(bundleId: string, asset: string): Buffer {
    return readFileSync(join(this.folder, addressOf(bundleId, asset)));
  }

  /** Bytes of these bundles' archives as they travel. */
  weightOf(bundles: readonly Bundle[]): number {
    return bundles
      .map((bundle) => statSync(join(this.folder, `${archiveOf(bundle)}.gz`)).size)
      .reduce((sum, size) => sum + size, 0);
  }
}

function withoutEnding(name: string): string {
  const dot = name.lastIndexOf(".");
  return dot < 0 ? name : name.slice(0, dot);
}
