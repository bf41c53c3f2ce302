// Actions made of other actions. They work on the time since their start, so no left-over time is lost
// between their parts.
import { Action, type ActionTarget } from "./action";

/**
 * Runs its parts one after another on a single clock: `seek` takes the time of the whole, and a
 * part sees it less `partStart`. With parts of 1 s and 2 s, seek(1.5) ends the first and moves the
 * second to 0.5.
 */
export class Sequence extends Action {
  private index = 0;
  private hasStartedPart = false;
  /** Seconds from the start of the sequence to that of the current part. */
  private partStart = 0;

  constructor(private readonly parts: readonly Action[]) {
    super(parts.reduce((sum, part) => sum + part.duration, 0));
  }

  override start(target: ActionTarget): void {
    super.start(target);
    this.index = 0;
    this.partStart = 0;
    this.hasStartedPart = false;
  }

  override seek(seconds: number): void {
    // One call may finish several parts. The look at `isStopped` ends the loop when a part stops
    // the sequence while it runs.
    while (this.index < this.parts.length && !this.isStopped) {
      const part = this.parts[this.index]!;
      // A part is started only when its turn comes, so its `start` meets the target as the parts
      // before it left it.
      if (!this.hasStartedPart) part.start(this.target);
      this.hasStartedPart = true;
      part.seek(seconds - this.partStart);
      if (!part.isDone()) return;
      this.partStart += part.duration;
      this.index += 1;
      this.hasStartedPart = false;
    }
  }

  override update(progress: number): void {
    this.seek(progress * this.duration);
  }

  override isDone(): boolean {
    return this.index >= this.parts.length;
  }

  override stop(): void {
    super.stop();
    // Once the last part is done, `index` lies past the end and there is nothing to stop.
    this.parts[this.index]?.stop();
  }

  override clone(): Action {
    return new Sequence(this.parts.map((part) => part.clone()));
  }
}

export class Spawn extends Action {
  constructor(private readonly parts: readonly Action[]) {
    // The 0 gives an empty spawn a duration of 0, where Math.max() of nothing would be -Infinity.
    super(Math.max(0, ...parts.map((part) => part.duration)));
  }

  override start(target: ActionTarget): void {
    super.start(target);
    for (const part of this.parts) part.start(target);
  }

  override seek(seconds: number): void {
    for (const part of this.parts) if (!part.isDone() && !this.isStopped) part.seek(seconds);
  }

  override update(progress: number): void {
    this.seek(progress * this.duration);
  }

  override isDone(): boolean {
    return this.parts.every((part) => part.isDone());
  }

  override stop(): void {
    super.stop();
    for (const part of this.parts) part.stop();
  }

  override clone(): Action {
    return new Spawn(this.parts.map((part) => part.clone()));
  }
}

export class RepeatForever extends Action {
  private roundStart = 0;

  constructor(private readonly round: Action) {
    super(Number.POSITIVE_INFINITY);
  }

  override start(target: ActionTarget): void {
    super.start(target);
    this.roundStart = 0;
    this.round.start(target);
  }

  /**
   * Time left over when a round ends goes into the next. With a round of 2 s, seek(5) hands it 5,
   * then 3, then 1, and `roundStart` rests at 4.
   */
  override seek(seconds: number): void {
    this.round.seek(seconds - this.roundStart);
    while (this.round.isDone() && !this.isStopped) {
      this.round.start(this.target);
      // A round without duration happens once a step.
      if (this.round.duration === 0) return;
      this.roundStart += this.round.duration;
      this.round.seek(seconds - this.roundStart);
    }
  }

  override update(): void {}

  override isDone(): boolean {
    // So a Sequence never gets past this action, and a Spawn that holds it is never done.
    return false;
  }

  override stop(): void {
    super.stop();
    this.round.stop();
  }

  override clone(): Action {
    return new RepeatForever(this.round.clone());
  }
}
