// Calls per frame and in intervals, for any object. Time comes from the frame loop, already scaled.
import { runAll } from "../run_all";
import { TargetEntries, type TargetEntry } from "./target_entries";

interface Updatable {
  update(dt: number): void;
}

interface ScheduleOptions {
  /** Calls after the first one; without it the timer goes on for ever. */
  repeats?: number;
  /** Seconds before the first call, in place of the interval. */
  delay?: number;
  paused?: boolean;
}

export interface Scheduler {
  /** Speed of the game's time, 1 by default; outlives scenes. */
  timeScale: number;
  scheduleUpdate(target: Updatable, priority?: number, paused?: boolean): void;
  unscheduleUpdate(target: object): void;
  schedule(
    target: object,
    key: string,
    callback: (dt: number) => void,
    interval: number,
    options?: ScheduleOptions,
  ): void;
  unschedule(target: object, key: string): void;
  unscheduleAll(target: object): void;
  pauseTarget(target: object): void;
  resumeTarget(target: object): void;
  /** Holds every interval timer, and updates from this priority on. Give the list back to `resumeTargets`. */
  pauseAllTargetsWithMinPriority(priority: number): object[];
  resumeTargets(targets: readonly object[]): void;
  /** Freezes what the target has running now, not what it starts later. Returns the way to thaw it. */
  freezeTarget(target: object): () => void;
}

/** What updates and timers share. */
interface Entry extends TargetEntry {
  /** Holds by minimum priority, counted apart from the others: each is lifted by its own caller only. */
  heldByPriority: number;
}

interface UpdateEntry extends Entry {
  target: Updatable;
  priority: number;
}

interface TimerEntry extends Entry {
  key: string;
  callback: (dt: number) => void;
  interval: number;
  callsLeft: number;
  /** Seconds until the next call. */
  wait: number;
  /** Seconds since the last call: what the callback is told. */
  elapsed: number;
}

/** Frame times are sums of fractions: a timer of 1 s must not miss its frame by a rounding error. */
const ROUNDING_S = 1e-9;

export class FrameScheduler extends TargetEntries<UpdateEntry | TimerEntry> implements Scheduler {
  timeScale = 1;
  private readonly updates: UpdateEntry[] = [];
  private readonly timers: TimerEntry[] = [];

  scheduleUpdate(target: Updatable, priority = 0, paused = false): void {
    const known = this.entriesOf(target).find((entry) => !("key" in entry)) as
      | UpdateEntry
      | undefined;
    if (known && known.priority === priority && known.frozen === 0) {
      // Asked for again: it keeps its place among its equals.
      known.paused = paused;
      return;
    }
    this.unscheduleUpdate(target);
    const entry: UpdateEntry = { ...newEntry(paused), target, priority };
    const next = this.updates.findIndex((other) => other.priority > priority);
    this.updates.splice(next < 0 ? this.updates.length : next, 0, entry);
    this.remember(entry);
  }

  unscheduleUpdate(target: object): void {
    for (const entry of this.entriesOf(target)) if (!("key" in entry)) this.remove(entry);
  }

  schedule(
    target: object,
    key: string,
    callback: (dt: number) => void,
    interval: number,
    options: ScheduleOptions = {},
  ): void {
    this.unschedule(target, key);
    const entry: TimerEntry = {
      ...newEntry(options.paused ?? false),
      target,
      key,
      callback,
      interval,
      callsLeft: (options.repeats ?? Number.POSITIVE_INFINITY) + 1,
      wait: options.delay || interval,
      elapsed: 0,
    };
    this.timers.push(entry);
    this.remember(entry);
  }

  unschedule(target: object, key: string): void {
    for (const entry of this.entriesOf(target)) {
      if ("key" in entry && entry.key === key) this.remove(entry);
    }
  }

  unscheduleAll(target: object): void {
    for (const entry of this.entriesOf(target)) this.remove(entry);
  }

  pauseAllTargetsWithMinPriority(priority: number): object[] {
    const held = [...this.timers, ...this.updates.filter((entry) => entry.priority >= priority)];
    for (const entry of held) entry.heldByPriority += 1;
    return [...new Set(held.map((entry) => entry.target))];
  }

  resumeTargets(targets: readonly object[]): void {
    for (const target of targets) {
      for (const entry of this.entriesOf(target)) {
        entry.heldByPriority = Math.max(0, entry.heldByPriority - 1);
      }
    }
  }

  /** One frame: updates by rising priority, then interval timers. What is scheduled meanwhile waits a frame. */
  step(dt: number): void {
    runAll([...this.updates, ...this.timers], (entry) => {
      if (!runs(entry)) return;
      if ("key" in entry) this.stepTimer(entry, dt);
      else entry.target.update(dt);
    });
  }

  private stepTimer(timer: TimerEntry, dt: number): void {
    timer.elapsed += dt;
    timer.wait -= dt;
    if (timer.wait > ROUNDING_S) return;
    // The overshoot counts towards the next call, so the timer does not run slow; whole missed rounds are dropped.
    timer.wait = timer.interval > 0 ? timer.interval + (timer.wait % timer.interval) : 0;
    timer.callsLeft -= 1;
    if (timer.callsLeft <= 0) this.remove(timer);
    const elapsed = timer.elapsed;
    timer.elapsed = 0;
    timer.callback(elapsed);
  }

  protected override keyOf(target: object): object {
    return target;
  }

  private remove(entry: UpdateEntry | TimerEntry): void {
    const list: Entry[] = "key" in entry ? this.timers : this.updates;
    list.splice(list.indexOf(entry), 1);
    this.forget(entry);
  }
}

function newEntry(paused: boolean): Omit<Entry, "target"> {
  return { paused, frozen: 0, heldByPriority: 0, removed: false };
}

function runs(entry: Entry): boolean {
  return !entry.removed && !entry.paused && entry.frozen === 0 && entry.heldByPriority === 0;
}
