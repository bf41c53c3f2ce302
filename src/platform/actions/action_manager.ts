// Runs the timed actions of all targets, in the order in which they were added.
import { runAll } from "../run_all";
import { TargetEntries, type TargetEntry } from "../time/target_entries";
import type { Action, ActionTarget } from "./action";

export interface ActionManager {
  addAction(action: Action, target: ActionTarget, paused?: boolean): void;
  removeAction(action: Action): void;
  removeAllActionsFromTarget(target: ActionTarget): void;
  getNumberOfRunningActionsInTarget(target: ActionTarget): number;
  pauseTarget(target: object): void;
  resumeTarget(target: object): void;
  /** Freezes what the target has running now, not what it starts later. Returns the way to thaw it. */
  freezeTarget(target: object): () => void;
}

interface Entry extends TargetEntry {
  action: Action;
  target: ActionTarget;
}

export class SteppedActionManager extends TargetEntries<Entry> implements ActionManager {
  private readonly entries: Entry[] = [];

  addAction(action: Action, target: ActionTarget, paused = false): void {
    this.removeAction(action);
    const entry = { action, target, paused, frozen: 0, removed: false };
    this.entries.push(entry);
    this.remember(entry);
    action.start(target);
  }

  removeAction(action: Action): void {
    const entry = this.entries.find((candidate) => candidate.action === action);
    if (entry) this.remove(entry);
  }

  removeAllActionsFromTarget(target: ActionTarget): void {
    for (const entry of this.entriesOf(target)) this.remove(entry);
  }

  getNumberOfRunningActionsInTarget(target: ActionTarget): number {
    return this.entriesOf(target).length;
  }

  /** One frame. Actions added meanwhile start to move in the next one. */
  step(dt: number): void {
    runAll([...this.entries], (entry) => {
      if (entry.removed || entry.paused || entry.frozen > 0) return;
      let isOver = true;
      try {
        entry.action.step(dt);
        isOver = entry.action.isDone();
      } finally {
        // One that fails is over, too: it would fail again in each frame.
        if (isOver && !entry.removed) this.remove(entry);
      }
    });
  }

  protected override keyOf(target: object): number | undefined {
    return (target as Partial<ActionTarget>).__instanceId;
  }

  private remove(entry: Entry): void {
    entry.action.stop();
    this.entries.splice(this.entries.indexOf(entry), 1);
    this.forget(entry);
  }
}
