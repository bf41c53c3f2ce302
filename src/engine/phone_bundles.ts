// A phone's build loads its bundles behind the client's loader, which then looks for an update. What that update has
// changed is read anew before the game goes on.
import type { Phone } from "#platform/phone/phone";
import { platform } from "#platform/platform";
import type { BundleDownloads } from "./bundle_downloads";
import { engine } from "./globals";

export function loadOnPhone(phone: Phone, downloads: BundleDownloads, done: () => void): void {
  const { assets, application, client } = engine;
  const before = phone.getUpdatedFiles();
  client.showLoader(assets.getPreloadList(), () => {
    const after = phone.getUpdatedFiles();
    const urls = new Set([...before.keys(), ...after.keys()]);
    const changed = [...urls].filter((url) => before.get(url) !== after.get(url));
    if (changed.length === 0) {
      done();
      return;
    }
    for (const url of changed) application.resources.forget(url);
    const loadFiles = () => platform.loader.load(assets.getPreloadList(), undefined, () => done());
    const manifests = changed.filter((url) => assets.isBundleLoaded(url));
    if (manifests.length > 0) downloads.fetch(manifests, loadFiles);
    else loadFiles();
  });
}
