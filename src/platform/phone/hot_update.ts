// The phone's manager of hot updates, which brings newer files than those of the package.

export type UpdateEvent =
  | { code: "up_to_date" | "new_version" | "finished" | "no_local_manifest" }
  /** Both from 0 to 100: by bytes, and by files. */
  | { code: "progress"; percent: number; percentByFile: number; message?: string }
  | { code: "asset_updated"; assetId: string }
  | { code: "manifest_download_failed" | "manifest_parse_failed" | "failed"; message: string }
  /** All of it came, but the phone has no room for it. What was stored before is as it was. */
  | { code: "not_stored" }
  /** After "asset_failed" the others go on; "decompress_failed" ends the update. */
  | { code: "asset_failed" | "decompress_failed"; assetId: string; message: string };

export interface LocalManifest {
  version: number;
  /** Folders that hold what updates have brought. */
  searchPaths: string[];
}

export interface UpdateManager {
  /** Of the last finished update, or else of the package; undefined when it cannot be read. */
  getLocalManifest(): LocalManifest | undefined;
  /** From "new_version" on. */
  getRemoteVersion(): number | undefined;
  setListener(listener: (event: UpdateEvent) => void): void;
  /** Reports by events, never inside the call. */
  update(): void;
  /** After "failed". */
  downloadFailedAssets(): void;
  /** Back to the package. */
  discardDownloaded(): void;
  /** It does and tells nothing any more. */
  release(): void;
}
