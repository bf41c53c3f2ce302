/** Something that runs for a target: an update, a timer, an action. It runs while nothing at all holds it. */
export interface TargetEntry {
  paused: boolean;
  /** How many hold it by `freezeTarget`: each lifts its own hold only. */
  frozen: number;
  removed: boolean;
}

/** Halts and resumes what runs for a target; the scheduler and the actions do it alike. */
export abstract class TargetEntries<Entry extends TargetEntry> {
  /** A copy: entries may go while it is walked. */
  protected abstract entriesOf(target: object): Entry[];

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
