// Plays the one track of background music. The application makes the only instance.
import { platform } from "#platform/platform";
import { engine } from "../globals";
import { pickAssetId, type SoundSource } from "./sound_source";

export class MusicPlayer {
  /** Replaces the track on the air, unless that is the same loop; of variants one is chosen anew at each call. */
  play(source: SoundSource, loop = false): void {
    const assetId = pickAssetId(source);
    const url = assetId ? engine.assets.getUrl(assetId, ["mp3", "ogg"]) : undefined;
    platform.log.log(`MusicPlayer path=${url}`);
    if (!url) return;
    platform.log.log(`MusicPlayer patth2=${url}`);
    platform.audio.playMusic(url, loop);
  }

  /** 0 to 1. */
  setVolume(volume: number): void {
    platform.audio.musicVolume = volume;
  }
}
