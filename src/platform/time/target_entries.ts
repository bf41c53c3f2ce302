/** Something that runs for a target: an update, a timer, an action. It runs while nothing at all holds it. */
export interface TargetEntry {
  target: object;
  paused: boolean;
  /** How many hold it by `freezeTarget`: each lifts its own hold only. */
  frozen: number;
  removed: boolean;
}

/** Knows what runs for each target, halts and resumes it; the scheduler and the actions do it alike. */
export abstract class TargetEntries<Entry extends TargetEntry> {
  private readonly entriesByKey = new Map<unknown, Set<Entry>>();

  /** What tells targets apart. */
  protected abstract keyOf(target: object): unknown;

  /** A copy: entries may go while it is walked. */
  protected entriesOf(target: object): Entry[] {
    return [...(this.entriesByKey.get(this.keyOf(target)) ?? [])];
  }

  protected remember(entry: Entry): void {
    const key = this.keyOf(entry.target);
    const entries = this.entriesByKey.get(key);
    if (entries) entries.add(entry);
    else this.entriesByKey.set(key, new Set([entry]));
  }

  protected forget(entry: Entry): void {
    entry.removed = true;
    const key = this.keyOf(entry.target);
    const entries = this.entriesByKey.get(key);
    entries?.delete(entry);
    if (entries?.size === 0) this.entriesByKey.delete(key);
  }

  pauseTarget(target: object): void {
    for (const entry of this.entriesOf(target)) entry.paused = true;
  }

  resumeTarget(target: object): void {
    for (const entry of this.entriesOf(target)) entry.paused = false;
  }

  /** Freezes what the target has running now, not what it starts later. Returns the way to thaw it. */
  freezeTarget(target: object): () => void {
    const entries = this.entriesOf(target);
    for (const entry of entries) entry.frozen += 1;
    return () => {
      for (const entry of entries.splice(0)) entry.frozen -= 1;
    };
  }
}
