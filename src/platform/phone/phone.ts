// All that the game asks of a phone. A real phone's shell would fill this; own/ does it within a page.
import type { KeyValueStorage } from "../host/key_value_storage";
import type { FileAccess } from "../loading/files";
import type { UpdateManager } from "./hot_update";
import type { Store } from "./store";
import type { Videos } from "./videos";

export type PhoneSystem = "android" | "ios";

export interface Phone {
  readonly system: PhoneSystem;
  readonly store: Store;
  readonly videos: Videos;
  readonly storage: KeyValueStorage;
  /** The files of the package, and in their place those that an update has brought. */
  readonly files: FileAccess;
  /** A folder that lasts; ends in "/". */
  readonly writablePath: string;
  /** Folders whose files come before the package's. Those without a sound update are passed over. */
  setSearchPaths(folders: readonly string[]): void;
  /** The hashes of the files that the search paths lead to, by URL. */
  getUpdatedFiles(): ReadonlyMap<string, string>;
  /** Forgets what the search paths lead to: all files are the package's again. */
  discardUpdates(): void;
  /** `onEnd` comes once, whatever has arrived. */
  loadFromServer(
    urls: readonly string[],
    onProgress: (result: unknown, total: number, loaded: number) => void,
    onEnd: () => void,
  ): void;
  /** For the package's manifest of that name; what it downloads goes into `folder`. */
  createUpdateManager(localManifest: string, folder: string): UpdateManager;
  /** Android wants the method's signature. Throws when there is no such class or method. */
  callStaticMethod(className: string, method: string, signature?: string): string;
  /** Opens the store's own prompt for a rating. Nobody learns what came of it. */
  requestReview(): void;
  /** A good moment for the script engine to free its memory. */
  collectGarbage(): void;
}
