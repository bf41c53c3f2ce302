// From a phone's start to its first screen: all bundles are mounted and brought up to date behind the loader.
import { engine } from "#engine/globals";
import { platform } from "#platform/platform";
import { ALL_BUNDLES, ALWAYS_MOUNTED, NEEDED_FOR_LOGIN } from "../../core/platform/start_bundles";

export function openOnPhone(showHello: () => void): void {
  readyLoader(() => loadEverything(showHello));
}

/** The loader needs pictures of its own. Only when they stay away does the preload screen come up. */
function readyLoader(done: () => void): void {
  const { application, assets } = engine;
  const { loader } = platform;
  const again = (missing: readonly string[]) => loader.preload(missing, () => readyLoader(done));
  application.mountBundles(ALWAYS_MOUNTED, (areMounted) => {
    if (!areMounted) again(ALWAYS_MOUNTED);
    else {
      loader.load(assets.getEarlyList(NEEDED_FOR_LOGIN), undefined, (failed) => {
        if (failed.length > 0) again(failed);
        else done();
      });
    }
  });
}

/** No screen can ask for a bundle later, so none may be missing. */
function loadEverything(done: () => void): void {
  engine.application.downloadAssets(ALL_BUNDLES, () => {
    const absent = ALL_BUNDLES.filter((name) => !engine.assets.isBundleLoaded(name));
    if (absent.length > 0) platform.loader.preload(absent, () => loadEverything(done));
    else done();
  });
}
