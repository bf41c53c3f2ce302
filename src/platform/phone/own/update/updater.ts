// Our phone's manager of hot updates. It gathers and checks all that a newer pack brings before it stores any of it.
import { platform } from "../../../globals";
import type { FileAccess } from "../../../loading/files";
import type { LocalManifest, UpdateEvent, UpdateManager } from "../../hot_update";
import {
  PROJECT_MANIFEST,
  type ProjectManifest,
  readProjectManifest,
} from "../../project_manifest";
import { openParcel, type Parcel, parcelsFor, sizeOf } from "./parcels";
import { isAsListed, type UpdateFolder } from "./update_folder";

const MOST_UNDER_WAY = 4;

/** The way to one newer version. */
interface Download {
  /**
   * The files wait in memory until `conclude` stores them together with this version's manifest.
   */
  version: ProjectManifest;
  into: UpdateFolder;
  parcels: readonly Parcel[];
  /**
   * Only parcels that were checked and opened; a retry skips them.
   */
  arrived: Set<Parcel>;
  files: Map<string, Uint8Array>;
}

/**
 * `update` leads through `compare` and `fetchMissing` to `conclude`. The current `Download` object
 * also serves as a token: a callback that finds another one, or none, in its place drops out, so
 * late replies change nothing.
 */
export class Updater implements UpdateManager {
  private listener: ((event: UpdateEvent) => void) | undefined;
  private download: Download | undefined;
  private isReleased = false;

  /** Without a `folder` the package's manifest could not be read. */
  constructor(
    private readonly network: Pick<FileAccess, "fetch">,
    private readonly folder: UpdateFolder | undefined,
  ) {}

  getLocalManifest(): LocalManifest | undefined {
    if (!this.folder) return undefined;
    const { manifest, packaged, path } = this.folder;
    return { version: (manifest ?? packaged).version, searchPaths: manifest ? [path] : [] };
  }

  /**
   * Known only once `compare` has found a newer version.
   */
  getRemoteVersion(): number | undefined {
    return this.download?.version.version;
  }

  setListener(listener: (event: UpdateEvent) => void): void {
    this.listener = listener;
  }

  update(): void {
    const { folder } = this;
    if (!folder) {
      // Through a timer, so that the listener hears of it after this call has returned.
      platform.timers.setTimeout(() => this.tell({ code: "no_local_manifest" }), 0);
      return;
    }
    const take = (bytes: Uint8Array | undefined, message: string) => {
      if (bytes) this.compare(readProjectManifest(bytes), folder);
      else this.tell({ code: "manifest_download_failed", message });
    };
    this.network.fetch(PROJECT_MANIFEST, take);
  }

  /**
   * Takes up the same download with what has not arrived. After a parcel that would not open there
   * is no download left, and this does nothing.
   */
  downloadFailedAssets(): void {
    const { download } = this;
    if (download) platform.timers.setTimeout(() => this.fetchMissing(download), 0);
  }

  /**
   * Drops both the download under way and the update already stored.
   */
  discardDownloaded(): void {
    this.download = undefined;
    this.folder?.discard();
  }

  release(): void {
    this.isReleased = true;
    this.download = undefined;
  }

  private tell(event: UpdateEvent): void {
    if (!this.isReleased) this.listener?.(event);
  }

  private compare(version: ProjectManifest | undefined, into: UpdateFolder): void {
    if (this.isReleased) return;
    if (!version) {
      // Measured against the stored update if there is one, else against the package.
      this.tell({
        code: "manifest_parse_failed",
        message: "it is damaged, or names foreign paths",
      });
    } else if (version.version <= (into.manifest ?? into.packaged).version) {
      this.tell({ code: "up_to_date" });
    } else {
      const parcels = parcelsFor(into.lacking(version), version);
      const download: Download = { version, into, parcels, arrived: new Set(), files: new Map() };
      this.download = download;
      this.tell({ code: "new_version" });
      this.tellProgress(download);
      this.fetchMissing(download);
    }
  }

  /**
   * Up to four lanes each take the next parcel when their last one is done. With six parcels, four
   * start and two follow as lanes come free. A lane that finds none left ends, and the last to end
   * concludes. With no parcels at all, that happens within this call.
   */
  private fetchMissing(download: Download): void {
    const waiting = download.parcels.filter((parcel) => !download.arrived.has(parcel));
    let lanes = MOST_UNDER_WAY;
    const next = () => {
      if (this.download !== download) return;
      const parcel = waiting.shift();
      if (parcel) this.fetch(parcel, download, next);
      else if (--lanes === 0) this.conclude(download);
    };
    for (let lane = 0; lane < MOST_UNDER_WAY; lane++) next();
  }

  private fetch(parcel: Parcel, download: Download, done: () => void): void {
    const take = (bytes: Uint8Array | undefined, problem: string) => {
      if (this.download !== download) return;
      const message = bytes ? "it is not the file that the manifest names" : problem;
      if (isAsListed(bytes, parcel)) this.open(parcel, bytes, download);
      else this.tell({ code: "asset_failed", assetId: parcel.path, message });
      // Also after a failed parcel, so that the lane goes on to the others.
      done();
    };
    this.network.fetch(parcel.path, take, { fresh: true });
  }

  private open(parcel: Parcel, bytes: Uint8Array, download: Download): void {
    const assetId = parcel.path;
    try {
      // `openParcel` checks a whole archive before it returns, so a bad one adds no files.
      for (const [path, content] of openParcel(parcel, bytes)) download.files.set(path, content);
    } catch (problem) {
      // Stops all lanes before the listener hears of it; `conclude` is not reached, and only a new
      // `update` starts again.
      this.download = undefined;
      this.tell({ code: "decompress_failed", assetId, message: String(problem) });
      return;
    }
    download.arrived.add(parcel);
    this.tell({ code: "asset_updated", assetId });
    this.tellProgress(download);
  }

  private tellProgress({ parcels, arrived }: Download): void {
    // With parcels of 300 and 100 bytes and the first one in, this gives 75 percent, and 50 by
    // file. `|| 1` avoids a division by zero.
    const percent = (100 * sizeOf([...arrived])) / (sizeOf(parcels) || 1);
    const percentByFile = (100 * arrived.size) / (parcels.length || 1);
    this.tell({ code: "progress", percent, percentByFile });
  }

  private conclude({ version, into, parcels, arrived, files }: Download): void {
    const missing = parcels.length - arrived.size;
    // The download is kept, so `downloadFailedAssets` can fetch the rest.
    if (missing > 0) {
      this.tell({ code: "failed", message: `${missing} of ${parcels.length} files are missing` });
      return;
    }
    into.replace(version, files, (isKept) => {
      this.tell({ code: isKept ? "finished" : "not_stored" });
    });
  }
}
