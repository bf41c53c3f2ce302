import { engine } from "#engine/globals";
import { platform } from "#platform/platform";

/** "downloaded": the preload screen came up meanwhile and still covers the running one; "failed" too. */
export type BundlesResult = "ready" | "downloaded" | "failed";

/** Sees to it that the bundles of a screen are mounted before it is shown. */
export class AssetsService {
  /** `manifests` such as "res/fight_768.json". Calls back at once when nothing has to be fetched. */
  loadBundles(manifests: readonly string[], callback: (result: BundlesResult) => void): void {
    // A phone has mounted them all at its start.
    if (platform.isNative || manifests.length === 0) {
      callback("ready");
      return;
    }
    engine.application.downloadAssets(manifests, (downloaded) => {
      const { assets } = engine;
      if (downloaded === false) callback("ready");
      else if (manifests.every((name) => assets.isBundleLoaded(name))) callback("downloaded");
      else callback("failed");
    });
  }
}
