// Timers in real milliseconds: neither paused, scaled nor tied to a scene.

export interface Timers {
  setTimeout(callback: () => void, ms: number): number;
  clearTimeout(id: number | undefined): void;
}

export class PageTimers implements Timers {
  setTimeout(callback: () => void, ms: number): number {
    return window.setTimeout(callback, ms);
  }

  clearTimeout(id: number | undefined): void {
    window.clearTimeout(id);
  }
}

/** Timers and wall clock that stand still until they are moved by hand. */
export class SteppedTimers implements Timers {
  private nowMs: number;
  private lastId = 0;
  private waiting: { id: number; dueMs: number; callback: () => void }[] = [];

  constructor(startMs: number) {
    this.nowMs = startMs;
  }

  now(): number {
    return this.nowMs;
  }

  setTimeout(callback: () => void, ms: number): number {
    this.lastId += 1;
    this.waiting.push({ id: this.lastId, dueMs: this.nowMs + Math.max(0, ms), callback });
    return this.lastId;
  }

  clearTimeout(id: number | undefined): void {
    this.waiting = this.waiting.filter((timer) => timer.id !== id);
  }

  /** Fires what falls due, in the order of time, also what is started on the way. */
  advance(ms: number): void {
    const endMs = this.nowMs + ms;
    for (;;) {
      const next = this.waiting
        .filter((timer) => timer.dueMs <= endMs)
        .reduce<(typeof this.waiting)[number] | undefined>(
          (first, timer) => (first && first.dueMs <= timer.dueMs ? first : timer),
          undefined,
        );
      if (!next) break;
      this.clearTimeout(next.id);
      this.nowMs = Math.max(this.nowMs, next.dueMs);
      next.callback();
    }
    this.nowMs = endMs;
  }
}
