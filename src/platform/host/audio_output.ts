// Sound: effects beside each other, and one piece of music. What cannot be played is silence, never an error.
import { platform } from "../globals";

export interface AudioOutput {
  /** Always a new handle, also for the same file. */
  playEffect(url: string | undefined, loop?: boolean): number;
  stopEffect(handle: number): void;
  preloadEffect(url: string): void;
  /** Takes the place of the music before; a loop that is on already goes on. */
  playMusic(url: string | undefined, loop?: boolean): void;
  stopMusic(): void;
  /** 0 to 1, at once, for the whole program. */
  effectsVolume: number;
  musicVolume: number;
}

const START_VOLUME = 0.7;
/** Seconds within which one blow lands on all whom it hits. */
const SAME_MOMENT = 0.02;

/** No sound card: remembers what would play. */
export class SilentAudio implements AudioOutput {
  effectsVolume = START_VOLUME;
  musicVolume = START_VOLUME;
  music: string | undefined;
  readonly effects = new Map<number, string>();
  private lastHandle = 0;

  playEffect(url: string | undefined): number {
    this.lastHandle += 1;
    if (url) this.effects.set(this.lastHandle, url);
    return this.lastHandle;
  }

  stopEffect(handle: number): void {
    this.effects.delete(handle);
  }

  preloadEffect(): void {}

  playMusic(url: string | undefined): void {
    this.music = url;
  }

  stopMusic(): void {
    this.music = undefined;
  }

  unlock(): void {}

  pause(): void {}

  resume(): void {}
}

/** Silence where the browser has no sound to offer, or its settings keep it from the page. */
export function openAudio(): WebAudio | SilentAudio {
  try {
    return new WebAudio();
  } catch {
    return new SilentAudio();
  }
}

interface Music {
  url: string;
  loop: boolean;
  source?: AudioBufferSourceNode;
}

class WebAudio implements AudioOutput {
  private readonly context = new AudioContext();
  private readonly effectsGain = this.makeGain();
  private readonly musicGain = this.makeGain();
  private readonly decoded = new Map<string, Promise<AudioBuffer | undefined>>();
  /** Effects that play, or that were asked for and are still being decoded. */
  private readonly effects = new Map<number, AudioBufferSourceNode | undefined>();
  /** When each file was last heard as an effect, by the context's clock. */
  private readonly heardAt = new Map<string, number>();
  private lastHandle = 0;
  private music: Music | undefined;

  /** Browsers keep still until the player's first touch: call `unlock` within one. */
  unlock(): void {
    // Phones also interrupt it for a call.
    if (this.context.state !== "running" && !document.hidden) this.resume();
  }

  pause(): void {
    this.context.suspend().catch(() => {});
  }

  resume(): void {
    this.context.resume().catch(() => {});
  }

  get effectsVolume(): number {
    return this.effectsGain.volume;
  }

  set effectsVolume(volume: number) {
    this.effectsGain.setVolume(volume);
  }

  get musicVolume(): number {
    return this.musicGain.volume;
  }

  set musicVolume(volume: number) {
    this.musicGain.setVolume(volume);
  }

  playEffect(url: string | undefined, loop = false): number {
    this.lastHandle += 1;
    const handle = this.lastHandle;
    // Before the first touch effects are dropped: they would all sound at once with it.
    if (!url || this.context.state !== "running") return handle;
    this.effects.set(handle, undefined);
    this.decode(url).then((buffer) => {
      const now = this.context.currentTime;
      // The same waves upon each other are no richer, only too loud, and cut off.
      const isDouble = !loop && now - (this.heardAt.get(url) ?? -1) < SAME_MOMENT;
      if (!buffer || isDouble || !this.effects.has(handle)) {
        this.effects.delete(handle);
        return;
      }
      this.heardAt.set(url, now);
      const source = this.startSource(buffer, loop, this.effectsGain.node);
      source.onended = () => this.effects.delete(handle);
      this.effects.set(handle, source);
    });
    return handle;
  }

  stopEffect(handle: number): void {
    this.effects.get(handle)?.stop();
    this.effects.delete(handle);
  }

  preloadEffect(url: string): void {
    this.decode(url);
  }

  playMusic(url: string | undefined, loop = false): void {
    // Each screen asks for its music when it is come back to.
    if (loop && this.music?.loop && this.music.url === url) return;
    this.stopMusic();
    if (!url) return;
    // Started while the context still waits for the first touch, it sounds from its beginning with that.
    const music: Music = { url, loop };
    this.music = music;
    this.decode(url).then((buffer) => {
      if (this.music === music) {
        if (buffer) music.source = this.startSource(buffer, loop, this.musicGain.node);
        else this.music = undefined;
      }
      // Minutes of decoded sound are large: only what plays is kept.
      this.decoded.delete(url);
    });
  }

  stopMusic(): void {
    this.music?.source?.stop();
    this.music = undefined;
  }

  private makeGain() {
    const node = this.context.createGain();
    node.connect(this.context.destination);
    const gain = {
      node,
      volume: START_VOLUME,
      setVolume(volume: number): void {
        gain.volume = Math.min(1, Math.max(0, Number.isFinite(volume) ? volume : 0));
        node.gain.value = gain.volume;
      },
    };
    gain.setVolume(START_VOLUME);
    return gain;
  }

  private startSource(
    buffer: AudioBuffer,
    loop: boolean,
    output: AudioNode,
  ): AudioBufferSourceNode {
    const source = this.context.createBufferSource();
    source.buffer = buffer;
    source.loop = loop;
    source.connect(output);
    source.start();
    return source;
  }

  private decode(url: string): Promise<AudioBuffer | undefined> {
    const known = this.decoded.get(url);
    if (known) return known;
    const buffer = loadBytes(url)
      .then((bytes) => bytes && this.context.decodeAudioData(bytes.slice().buffer as ArrayBuffer))
      .catch(() => undefined);
    this.decoded.set(url, buffer);
    // A failure may be the connection's: the next play tries again.
    buffer.then((result) => {
      if (!result) this.decoded.delete(url);
    });
    return buffer;
  }
}

function loadBytes(url: string): Promise<Uint8Array | undefined> {
  return new Promise((resolve) => {
    const take = () => {
      const content = platform.loader.getContent(url);
      resolve(content instanceof Uint8Array ? content : undefined);
    };
    platform.loader.load(url, undefined, take, { isBackground: true });
  });
}
