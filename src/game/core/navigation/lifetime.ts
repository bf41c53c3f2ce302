// Timers and connections that end with their owner, so that nothing acts on a screen or dialog that has gone.
import type { Event } from "#engine/events/event";
import { platform } from "#platform/platform";
import { game } from "../../globals";

const LOGIN_GLANCE_MS = 500;

/** Ends one thing ahead of its owner; harmless when it has ended already. */
export type Stop = () => void;

/** Once it is over it starts nothing any more. */
export class Lifetime {
  private endings: Set<Stop> | undefined = new Set();

  get isOver(): boolean {
    return this.endings === undefined;
  }

  /** Once, in real time; but not while a new login is under way, when there is no player. */
  after(ms: number, callback: () => void): Stop {
    const fire = () => {
      if (game.has("isReloggingIn")) {
        timer = platform.timers.setTimeout(fire, LOGIN_GLANCE_MS);
        return;
      }
      stop();
      callback();
    };
    let timer = platform.timers.setTimeout(fire, ms);
    const stop = this.onEnd(() => platform.timers.clearTimeout(timer));
    return stop;
  }

  /** Again and again, in the game's time; 0 seconds is every frame. A key replaces the repeat that had it. */
  every(seconds: number, callback: (dt: number) => void, key?: string): Stop {
    const target = key === undefined ? {} : this;
    platform.scheduler.schedule(target, key ?? "repeat", callback, seconds);
    return this.onEnd(() => platform.scheduler.unschedule(target, key ?? "repeat"));
  }

  listen<Args extends unknown[]>(signal: Event<Args>, handler: (...args: Args) => unknown): Stop {
    signal.connect(handler);
    return this.onEnd(() => signal.disconnect(handler));
  }

  /** For answers that may come late: the callback, but silent once the lifetime is over. */
  guard<Args extends unknown[]>(callback: (...args: Args) => void): (...args: Args) => void {
    return (...args) => {
      if (!this.isOver) callback(...args);
    };
  }

  /** Runs `ending` exactly once: at the end, when it is stopped before, or at once when the end is past. */
  onEnd(ending: () => void): Stop {
    const { endings } = this;
    const stop = () => {
      if (endings?.delete(stop)) ending();
    };
    if (endings) endings.add(stop);
    else ending();
    return stop;
  }

  end(): void {
    const { endings = [] } = this;
    this.endings = undefined;
    for (const stop of [...endings].reverse()) stop();
  }
}
