// A small phone of our own, on which the phone's build plays in a page and in tests. It talks to our server only.

import { platform } from "../../globals";
import type { KeyValueStorage } from "../../host/key_value_storage";
import type { UpdateManager } from "../hot_update";
import type { Phone, PhoneSystem } from "../phone";
import type { Device } from "./device";
import { WRITABLE_PATH } from "./folder";
import { LoginClasses } from "./login_classes";
import { OwnStore } from "./own_store";
import { OwnVideos } from "./own_videos";
import { PhoneFiles } from "./phone_files";
import { UpdateFolder } from "./update/update_folder";
import { Updater } from "./update/updater";

const REVIEW_TEXTS = {
  en: {
    title: "Rate Norvale",
    text: "This phone is a stand-in: no store hears of it.",
    agree: "★★★★★",
  },
  ru: {
    title: "Оцените Norvale",
    text: "Это ненастоящий телефон: магазин ничего не узнает.",
    agree: "★★★★★",
  },
};

export class OwnPhone implements Phone {
  readonly system: PhoneSystem;
  readonly store: OwnStore;
  readonly videos: OwnVideos;
  readonly storage: KeyValueStorage;
  readonly files: PhoneFiles;
  readonly writablePath = WRITABLE_PATH;
  /**
   * By path. Search paths and update managers share these objects, so both work on the same state
   * of a folder.
   */
  private readonly updateFolders = new Map<string, UpdateFolder>();
  private readonly logins: LoginClasses;

  constructor(private readonly device: Device) {
    this.system = device.system;
    this.store = new OwnStore(device);
    this.videos = new OwnVideos(device);
    this.storage = device.storage;
    this.files = new PhoneFiles(device.packaged.files);
    this.logins = new LoginClasses(device);
  }

  /**
   * The answer is dropped, so the caller learns nothing of what was chosen.
   */
  requestReview(): void {
    const { sheets, language } = this.device;
    sheets.show({ kind: "review", ...REVIEW_TEXTS[language] }, () => {});
  }

  /** A browser chooses the moment itself. */
  collectGarbage(): void {}

  callStaticMethod(className: string, method: string, signature?: string): string {
    return this.logins.call(className, method, signature);
  }

  /**
   * Replaces the whole list and keeps the order given. Without the package's manifest
   * `updateFolder` gives undefined, which becomes an empty list here, so the path simply drops
   * out.
   */
  setSearchPaths(folders: readonly string[]): void {
    this.files.updates = folders.flatMap((path) => this.updateFolder(path) ?? []);
  }

  /**
   * A Map keeps the last value set for a key, so the reversal lets earlier folders win. If folders
   * A and B both list the same file, B's entry goes in first and A's then replaces it.
   */
  getUpdatedFiles(): ReadonlyMap<string, string> {
    return new Map(this.files.updates.flatMap(({ hashes }) => [...hashes]).reverse());
  }

  /**
   * Discards just the folders now on the search list, then empties the list so that files are no
   * longer looked for there. The objects stay in `updateFolders` and are handed out again for the
   * same path.
   */
  discardUpdates(): void {
    for (const update of this.files.updates) update.discard();
    this.files.updates = [];
  }

  /**
   * A URL named twice counts once in the total: three URLs with one repeated give a total of 2.
   * The loaded count grows by one before each report, so the first report says 1.
   */
  loadFromServer(...[urls, onProgress, onEnd]: Parameters<Phone["loadFromServer"]>): void {
    const total = new Set(urls).size;
    let loaded = 0;
    platform.loader.load(urls, (content) => onProgress(content, total, ++loaded), onEnd);
  }

  createUpdateManager(localManifest: string, folder: string): UpdateManager {
    const isKnown = localManifest === "project.manifest";
    // The updater gets no folder if the local manifest has another name, or if the package's own
    // manifest could not be read.
    return new Updater(this.device.network, isKnown ? this.updateFolder(folder) : undefined);
  }

  /** Each is checked once in a run. Without the package's manifest no update can be judged. */
  private updateFolder(path: string): UpdateFolder | undefined {
    const { folder, packaged } = this.device;
    // Nothing is stored while the manifest is missing, so the lookup below then gives undefined.
    if (packaged.manifest && !this.updateFolders.has(path)) {
      this.updateFolders.set(path, new UpdateFolder(folder, path, packaged.manifest));
    }
    return this.updateFolders.get(path);
  }
}
