// Plays one sound effect, as often as asked. The variant is chosen once, when the player is made.
import { platform } from "#platform/platform";
import { engine } from "../globals";
import { pickAssetId, type SoundSource } from "./sound_source";

const EXTENSIONS = ["wav", "caff", "ogg", "mp3"];

export class AudioPlayer {
  private readonly url: string | undefined;
  private isLooping = false;
  private lastEffect: number | undefined;

  constructor(source?: SoundSource) {
    const assetId = pickAssetId(source);
    this.url = assetId ? engine.assets.getUrl(assetId, EXTENSIONS) : undefined;
  }

  /** Nothing sounds when no mounted bundle holds the file. */
  play(): void {
    if (this.url) this.lastEffect = platform.audio.playEffect(this.url, this.isLooping);
  }

  /** Stops the effect of the last play; earlier ones go on. */
  stop(): void {
    if (this.lastEffect !== undefined) platform.audio.stopEffect(this.lastEffect);
  }

  /** From the next play on. */
  setLoop(loop: boolean): void {
    this.isLooping = loop;
  }
}
