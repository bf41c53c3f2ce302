// Follows one hot update: what the player reads of it, when it is tried again and when it is given up.
import type { UpdateEvent, UpdateManager } from "#platform/phone/hot_update";
import { platform } from "#platform/platform";
import { textOf } from "../../../core/l10n/get_string";

/** Holds UPDATING from an update's first file to its end. */
const STATUS = "assets.status";
const UPDATING = "updating";
/** For a phone's shell, which reads files before the game does. The game asks its manager instead. */
const SEARCH_PATHS = "Scene3SearchPaths";
/**
 * The first try counts as one of them, so there are at most four retries.
 */
const MOST_ATTEMPTS = 5;

export interface UpdateView {
  show(text: string, fraction?: number): void;
  /** The game goes on with the files that it has now. */
  finish(): void;
  offerRetry(): void;
}

/**
 * Has to be asked before a new update starts, since the first file of that update sets the same
 * mark.
 */
export function wasUpdateInterrupted(): boolean {
  return platform.storage.getItem(STATUS) === UPDATING;
}

export class UpdateListener {
  private failures = 0;

  constructor(
    private readonly manager: UpdateManager,
    private readonly view: UpdateView,
  ) {}

  /**
   * An update ends in view.finish() or in giveUp(), which offers a retry. The other events only
   * report, or, as "failed" does, may set off another attempt.
   */
  hear(event: UpdateEvent): void {
    const { log, storage } = platform;
    const { view } = this;
    switch (event.code) {
      case "up_to_date":
        log.log("Assets: no update available");
        view.finish();
        break;
      case "new_version":
        view.show(`${textOf("loading")}...`);
        log.log("Assets: update needed!");
        log.log(`Assets: new version is ${this.manager.getRemoteVersion()}`);
        break;
      case "progress":
        // The text is rounded but the bar is not: 42.6 shows as 43% and fills 0.426 of the bar.
        view.show(`${textOf("loading")} ${Math.round(event.percent)}%`, event.percent / 100);
        if (event.message) log.log(event.message);
        log.log(`${event.percent}%`);
        break;
      case "asset_updated":
        view.show(`${textOf("unzipping")}...`);
        storage.setItem(STATUS, UPDATING);
        log.log(`Assets: updated asset ${event.assetId}`);
        break;
      case "finished":
        this.takeVersion();
        break;
      case "no_local_manifest":
        log.log("No local manifest file found, skip assets update.");
        view.finish();
        break;
      case "manifest_download_failed":
      case "manifest_parse_failed":
        log.log(`${event.code}: ${event.message}`);
        log.log("Fail to download manifest file, update skipped.");
        view.finish();
        break;
      case "not_stored":
        log.warn("Assets: no room for the update, skipped.");
        // With the mark gone, the next start does not take this update for an interrupted one.
        storage.removeItem(STATUS);
        view.finish();
        break;
      case "asset_failed":
        // Only logged. Attempts are counted on "failed", so several broken files do not use up
        // several attempts.
        log.error(`Assets: received ERROR_UPDATING for ${event.assetId}: ${event.message}`);
        break;
      case "failed":
        this.countFailure(event.message);
        break;
      case "decompress_failed":
        view.show("Failed to unpack resources :/");
        log.error(`Assets: failed to decompress ${event.assetId}: ${event.message}`);
        // Unlike a failed download this is not tried again by itself. The mark stays if a file had
        // been updated, so the player's retry starts by discarding.
        this.giveUp();
        break;
      default:
        log.error("Assets: unknown event code!");
    }
  }

  private takeVersion(): void {
    const local = this.manager.getLocalManifest();
    this.view.show(`${textOf("updated")}!`);
    platform.log.log(`Assets: updated to version ${local?.version}`);
    // The paths are stored before the mark is removed. If the game stops between the two, the next
    // start still sees an interrupted update. finish() comes last because it runs the order's
    // callback and may start the next order.
    platform.storage.setItem(SEARCH_PATHS, JSON.stringify(local?.searchPaths ?? []));
    platform.storage.removeItem(STATUS);
    this.view.finish();
  }

  private countFailure(message: string): void {
    const { log } = platform;
    this.view.show(textOf("loading_error"));
    log.error(`Assets: update failed: ${message}`);
    this.failures += 1;
    // Failures 1 to 4 ask for the failed files again, the first of them logging "Attempt 2 of 5".
    // The fifth gives up.
    if (this.failures < MOST_ATTEMPTS) {
      log.log(`Assets: retrying. Attempt ${this.failures + 1} of ${MOST_ATTEMPTS}`);
      this.manager.downloadFailedAssets();
      return;
    }
    log.error("Assets: reached maximum attempts count. Failed");
    this.failures = 0;
    this.giveUp();
  }

  private giveUp(): void {
    // Discarding comes before the offer, so a retry never begins with the files of the failed
    // attempt.
    this.manager.discardDownloaded();
    this.view.offerRetry();
  }
}
