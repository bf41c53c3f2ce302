// One mounted bundle: the names of its files and where they lie.
import { engine } from "../globals";

export interface BundleManifest {
  id: string;
  /** Paths below the base path, with extension. */
  assets: readonly string[];
  /** Ends in "/"; absent when the bundle service hands the files out. */
  base_path?: string;
  version: number;
  /** Of the assets, those that the first screen waits for. They lie outside the bundle's archive. */
  early?: readonly string[];
  /** Of the assets, those that nobody waits for: they are fetched when used. Outside the archive too. */
  on_demand?: readonly string[];
}

/** What a server sent may be anything: it is checked once, here. */
export function isBundleManifest(content: unknown): content is BundleManifest {
  if (typeof content !== "object" || content === null) return false;
  const { id, assets } = content as Partial<BundleManifest>;
  return typeof id === "string" && Array.isArray(assets);
}

export class Bundle {
  private readonly assets: ReadonlySet<string>;
  /** For lookups without a folder: the first file of each name. */
  private readonly byFileName = new Map<string, string>();

  constructor(
    private readonly manifest: BundleManifest,
    private readonly versionString: string,
  ) {
    this.assets = new Set(manifest.assets);
    for (const asset of this.assets) {
      const fileName = asset.slice(asset.lastIndexOf("/") + 1);
      if (!this.byFileName.has(fileName)) this.byFileName.set(fileName, asset);
    }
  }

  getId(): string {
    return this.manifest.id;
  }

  getVersion(): number {
    return this.manifest.version;
  }

  /** The asset id of each file, such as "ui:shared/btn_back.json". */
  getIDList(): string[] {
    return [...this.assets].map((asset) => `${this.getId()}:${asset}`);
  }

  /** The exact name first, then with each extension; a name without folder is found in any folder. */
  getUrl(name: string, extensions: readonly string[] = []): string | undefined {
    if (this.assets.has(name)) return this.urlOf(name);
    for (const extension of extensions) {
      const candidate = `${name}.${extension}`;
      const asset = candidate.includes("/") ? candidate : this.byFileName.get(candidate);
      if (asset && this.assets.has(asset)) return this.urlOf(asset);
    }
    return undefined;
  }

  /** Path in the bundle → URL, of the files that its archive holds. */
  getArchivedUrls(): Map<string, string> {
    const { early = [], on_demand: onDemand = [] } = this.manifest;
    const archived = this.assetsBut([...early, ...onDemand]);
    return new Map(archived.map((asset) => [asset, this.urlOf(asset)]));
  }

  getAssetsList(): string[] {
    return [...this.assets].map((asset) => this.urlOf(asset));
  }

  getPreloadList(): string[] {
    return this.assetsBut(this.manifest.on_demand ?? []).map((asset) => this.urlOf(asset));
  }

  getEarlyList(): string[] {
    return (this.manifest.early ?? []).map((asset) => this.urlOf(asset));
  }

  private assetsBut(others: readonly string[]): string[] {
    return [...this.assets].filter((asset) => !others.includes(asset));
  }

  private urlOf(asset: string): string {
    if (this.manifest.base_path !== undefined) return this.manifest.base_path + asset;
    return `${engine.client.bundlesUrl}get/${asset}?v=${this.versionString}`;
  }
}
