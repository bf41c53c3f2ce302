// A phone's build loads its bundles behind the client's loader, which then looks for an update. What that update has
// changed is read anew before the game goes on. The loader itself comes from the package at every start: whatever an
// update has broken, a better one is still asked for.
import type { Phone } from "#platform/phone/phone";
import { platform } from "#platform/platform";
import type { BundleDownloads } from "./bundle_downloads";
import { engine } from "./globals";

export function loadOnPhone(phone: Phone, downloads: BundleDownloads, done: () => void): void {
  const { assets, client } = engine;
  const before = phone.getUpdatedFiles();
  const known = new Set(assets.getPreloadList());
  client.showLoader([...known], () => {
    const after = phone.getUpdatedFiles();
    const urls = new Set([...before.keys(), ...after.keys()]);
    const changed = [...urls].filter((url) => before.get(url) !== after.get(url));
    if (changed.length === 0) {
      done();
      return;
    }
    readAnew(changed, downloads, (missing) => {
      // Not those that the package has failed to give before.
      const broken = missing.filter((url) => after.has(url) || !known.has(url));
      if (broken.length > 0) platform.log.error(`The update cannot be loaded: ${broken}`);
      if (broken.length === 0 || !dropUpdate(phone, downloads, done)) done();
    });
  });
}

/** Back to the package, for good. False when there is no update, and then `done` is never called. */
export function dropUpdate(phone: Phone, downloads: BundleDownloads, done: () => void): boolean {
  const updated = [...phone.getUpdatedFiles().keys()];
  if (updated.length === 0) return false;
  phone.discardUpdates();
  readAnew(updated, downloads, () => done());
  return true;
}

/** Tells which of all files that the game waits for are missing then. */
function readAnew(
  changed: readonly string[],
  downloads: BundleDownloads,
  done: (missing: string[]) => void,
): void {
  const { assets, application } = engine;
  const { loader } = platform;
  for (const url of changed) application.resources.forget(url);
  const manifests = changed.filter((url) => assets.isBundleLoaded(url));
  const loadFiles = () => {
    const refused = manifests.filter((name) => !loader.getContent(name));
    loader.load(assets.getPreloadList(), undefined, (failed) => done([...refused, ...failed]));
  };
  if (manifests.length > 0) downloads.fetch(manifests, loadFiles);
  else loadFiles();
}
