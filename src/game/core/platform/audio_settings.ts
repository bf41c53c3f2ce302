// Effects and music, each on or off. The player's choice acts at once and is kept for his next visit.
import { platform } from "#platform/platform";

export type AudioChannel = "effects" | "music";

/** Of a channel that is on. */
const VOLUME = 0.7;

export function isMuted(channel: AudioChannel): boolean {
  return platform.audio[`${channel}Volume`] <= 0;
}

export function toggleChannel(channel: AudioChannel): void {
  const volume = isMuted(channel) ? VOLUME : 0;
  platform.audio[`${channel}Volume`] = volume;
  platform.storage.setItem(`cfg.${channel}.muted`, String(volume === 0));
  platform.storage.setItem(`cfg.${channel}.volume`, String(volume));
}

/** Before the first sound. */
export function restoreVolumes(): void {
  for (const channel of ["effects", "music"] as const) {
    const volume = Number.parseFloat(platform.storage.getItem(`cfg.${channel}.volume`) ?? "");
    if (volume >= 0) platform.audio[`${channel}Volume`] = volume;
  }
}
