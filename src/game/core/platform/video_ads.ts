// Rewarded videos. Only phones have them; Config.VIDEO_ENABLED keeps pages from offering any.

export class VideoAds {
  static isAvailableForAutofight(): boolean {
    return false;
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
