// Fetches bundle manifests and mounts their bundles. A manifest counts as loaded once its bundle is
// mounted; one that failed is asked for again the next time.
import { platform } from "#platform/platform";
import type { Assets } from "./resources/assets";
import { Bundle, isBundleManifest } from "./resources/bundle";

export class BundleDownloads {
  /** Manifests under way, with those who wait for them. */
  private readonly waiting = new Map<string, (() => void)[]>();

  constructor(
    private readonly assets: Assets,
    private readonly versionString: string,
  ) {}

  /** Calls back when each manifest is mounted or given up, also those that somebody else asked for. */
  fetch(manifestNames: readonly string[], onEnd: () => void): void {
    let open = manifestNames.length;
    const close = () => {
      open -= 1;
      if (open === 0) onEnd();
    };
    const fresh = manifestNames.filter((name) => !this.waiting.has(name));
    for (const name of manifestNames) {
      this.waiting.set(name, [...(this.waiting.get(name) ?? []), close]);
    }
    for (const name of fresh) {
      platform.loader.load(
        name,
        (content) => this.mount(name, content),
        () => this.finish(name),
      );
    }
  }

  private mount(name: string, content: unknown): void {
    if (!isBundleManifest(content)) {
      platform.log.error(`Bundle manifest "${name}" lacks its id or its list of assets`);
      platform.loader.forget(name);
      return;
    }
    const bundle = new Bundle(content, this.versionString);
    if (this.assets.isBundleLoaded(name)) this.assets.remount(bundle);
    else this.assets.mount(bundle);
    this.assets.registerLoadedBundle(name);
    // The pack lays an archive of the bundle beside its manifest.
    if (content.base_path !== undefined) {
      platform.loader.addArchive(name.replace(/\.json$/, ".bin"), bundle.getArchivedUrls());
    }
  }

  private finish(name: string): void {
    const waiting = this.waiting.get(name) ?? [];
    this.waiting.delete(name);
    for (const done of waiting) done();
  }
}
