// Rewarded videos. Only phones have them; Config.VIDEO_ENABLED keeps pages from offering any.
import { platform } from "#platform/platform";

export class VideoAds {
  static isAvailableForAutofight(): boolean {
    return platform.phone.isRewardedVideoAvailable();
  }

  static isAvailableForArena(): boolean {
    return false;
  }

  static isAvailableForDailyTasks(): boolean {
    return false;
  }

  /** Calls back when the player has earned the reward: never on a page. */
  static showForDailyTasks(_callback: (result: { success: true }) => void): void {}
}
