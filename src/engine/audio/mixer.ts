// One gain and one mute switch for several sources of sound.

export interface ISoundSource {
  /** 0 to 1. */
  setGain(gain: number): void;
}

/** A mixer is a source itself, so mixers nest. */
export class Mixer implements ISoundSource {
  private readonly sources = new Set<ISoundSource>();
  private gain = 1;
  private muted = false;

  addSource(source: ISoundSource): void {
    this.sources.add(source);
    this.handOn();
  }

  /** It keeps the gain that it has. */
  removeSource(source: ISoundSource): void {
    this.sources.delete(source);
  }

  setGain(gain: number): void {
    this.gain = Math.min(1, Math.max(0, gain));
    this.handOn();
  }

  /** As it was set, also while muted. */
  getGain(): number {
    return this.gain;
  }

  setMuted(muted: boolean): void {
    this.muted = muted;
    this.handOn();
  }

  isMuted(): boolean {
    return this.muted;
  }

  private handOn(): void {
    for (const source of this.sources) source.setGain(this.muted ? 0 : this.gain);
  }
}
