// Rewarded videos. Only phones have them; Config.VIDEO_ENABLED keeps pages from offering any.
import type { VideoListener } from "#platform/phone/videos";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { log } from "../log/client_log";
import { Server } from "../network/server";

export class VideoAds {
  static readonly LOCATION_CAMPAIGN = "Default";
  static readonly LOCATION_AUTOFIGHT = "Default";
  static readonly LOCATION_DAILY_TASKS = "Default";
  static readonly LOCATION_ARENA = "Default";

  /** At the start of a login and after it, so that a video is ready when it is wanted. */
  static init(): void {
    if (VideoAds.isAvailableForAutofight()) return;
    platform.phone?.videos.cache(VideoAds.LOCATION_AUTOFIGHT);
  }

  static isAvailableForCampaign(): boolean {
    return platform.phone?.videos.isAvailable(VideoAds.LOCATION_CAMPAIGN) ?? false;
  }

  static isAvailableForAutofight(): boolean {
    return platform.phone?.videos.isAvailable(VideoAds.LOCATION_AUTOFIGHT) ?? false;
  }

  static isAvailableForArena(): boolean {
    return false;
  }

  static isAvailableForDailyTasks(): boolean {
    return false;
  }

  /** Calls back once, when the player has earned the reward. */
  static showForDailyTasks(callback: (result: { success: true }) => void): void {
    let isRewarded = false;
    show(VideoAds.LOCATION_DAILY_TASKS, {
      rewarded() {
        if (isRewarded) return;
        isRewarded = true;
        callback({ success: true });
      },
    });
  }

  /** `onWatched` runs once, when the video has both brought its reward and gone. */
  static showForReward(
    location: string,
    customId: string | undefined,
    onWatched: () => void,
  ): void {
    if (customId !== undefined) {
      platform.log.log(`VideoAds: custom id ${customId}`);
      platform.phone?.videos.setCustomId(customId);
    }
    const awaited = new Set(["rewarded", "closed"]);
    const hear = (report: string) => () => {
      // The server gives the reward, also to a player who has turned to something else or whom no report reaches.
      if (game.has("Profile")) Server.loadResources(undefined);
      if (awaited.delete(report) && awaited.size === 0) onWatched();
    };
    show(location, { rewarded: hear("rewarded"), closed: hear("closed") });
  }
}

const REPORTS = [
  "cached",
  "shouldDisplay",
  "displayed",
  "dismissed",
  "closed",
  "clicked",
  "rewarded",
  "failedToLoad",
  "failedToRecordClick",
  "confirmation",
  "storeCompleted",
] as const satisfies (keyof VideoListener)[];

/** Every report goes into the log, and then to its handler. */
function show(location: string, handlers: { [Report in keyof VideoListener]?: () => void }): void {
  const videos = platform.phone?.videos;
  if (!videos) return;
  const listener: VideoListener = {};
  for (const report of REPORTS) {
    listener[report] = (...details: unknown[]) => {
      log(`VideoAds: ${report} ${details.join(" ")}`);
      handlers[report]?.();
    };
  }
  videos.setListener(listener);
  videos.show(location);
}
