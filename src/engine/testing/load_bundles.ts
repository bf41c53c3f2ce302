import { engine } from "../globals";

/** Done when the files of these manifests, such as "/res/ui.json", are there. */
export function loadBundles(manifests: readonly string[]): Promise<void> {
  return new Promise((resolve) => engine.application.downloadAssets(manifests, () => resolve()));
}
