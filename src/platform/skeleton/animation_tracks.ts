// Which animations play, how far they are, and which of their events a step passes.

import type { SkeletonAnimation, SkeletonEvent } from "./skeleton_data";

export interface TrackEntry {
  loop: boolean;
  /** Time at which it was last applied, in seconds since its start; -1 before the first time. */
  lastTime: number;
  endTime: number;
  animation: SkeletonAnimation;
}

export type EventListener = (track: number, event: SkeletonEvent) => void;

class PlayedEntry implements TrackEntry {
  lastTime = -1;
  /** Events up to here have been told. */
  toldTime = -1;

  constructor(
    readonly animation: SkeletonAnimation,
    readonly loop: boolean,
  ) {}

  get endTime(): number {
    return this.animation.duration;
  }
}

export class AnimationTracks {
  private readonly entries: (PlayedEntry | undefined)[] = [];

  constructor(private readonly animations: ReadonlyMap<string, SkeletonAnimation>) {}

  /** From its start, in place of what the track played. An unknown name leaves the track empty. */
  set(track: number, name: string, loop: boolean): TrackEntry | undefined {
    const animation = this.animations.get(name);
    const entry = animation && new PlayedEntry(animation, loop);
    this.entries[track] = entry;
    return entry;
  }

  get(track: number): TrackEntry | undefined {
    return this.entries[track];
  }

  isAnimating(track: number): boolean {
    const entry = this.entries[track];
    return entry !== undefined && (entry.loop || entry.lastTime < entry.endTime);
  }

  /** Moves all tracks on; `apply` gets each animation with the time to show, higher tracks last. */
  advance(seconds: number, apply: (animation: SkeletonAnimation, time: number) => void): void {
    for (const entry of this.entries) {
      if (!entry) continue;
      const time = Math.max(0, entry.lastTime) + seconds;
      entry.lastTime = time;
      const { duration } = entry.animation;
      const isLooping = entry.loop && duration > 0;
      apply(entry.animation, isLooping ? time % duration : Math.min(time, duration));
    }
  }

  /** Tells every event that the last steps passed, in order; those of an animation replaced meanwhile are dropped. */
  tellEvents(listener: EventListener): void {
    for (let track = 0; track < this.entries.length; track++) {
      const entry = this.entries[track];
      // One that a listener has just started is shown, and heard, from the next step on.
      if (!entry || entry.lastTime < 0) continue;
      const from = entry.toldTime;
      entry.toldTime = entry.lastTime;
      const { events } = entry.animation;
      if (events.length > 0) this.tellTrack(track, entry, from, listener);
    }
  }

  private tellTrack(
    track: number,
    entry: PlayedEntry,
    from: number,
    listener: EventListener,
  ): void {
    const { events, duration } = entry.animation;
    const isLooping = entry.loop && duration > 0;
    const to = entry.lastTime;
    const firstRound = isLooping ? Math.max(0, Math.floor(from / duration)) : 0;
    const lastRound = isLooping ? Math.floor(to / duration) : 0;
    for (let round = firstRound; round <= lastRound; round++) {
      for (const { time, event } of events) {
        const at = round * duration + time;
        if (at <= from || at > to) continue;
        listener(track, event);
        if (this.entries[track] !== entry) return;
      }
    }
  }
}
