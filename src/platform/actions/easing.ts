// The four easings in use. Each wraps an action and bends its progress.
import { Action, type ActionTarget } from "./action";

/** How far the "back" curves swing beyond the way: about a tenth. */
const SWING = 1.70158;

const backIn = (progress: number) => progress * progress * ((SWING + 1) * progress - SWING);

export function easeSineInOut(action: Action): Action {
  return new Eased(action, (progress) => (1 - Math.cos(Math.PI * progress)) / 2);
}

export function easeCubicIn(action: Action): Action {
  return new Eased(action, (progress) => progress ** 3);
}

export function easeBackIn(action: Action): Action {
  return new Eased(action, backIn);
}

export function easeBackOut(action: Action): Action {
  return new Eased(action, (progress) => 1 - backIn(1 - progress));
}

class Eased extends Action {
  constructor(
    private readonly inner: Action,
    private readonly curve: (progress: number) => number,
  ) {
    super(inner.duration);
  }

  override start(target: ActionTarget): void {
    super.start(target);
    this.inner.start(target);
  }

  override update(progress: number): void {
    // The curves miss 1 by a rounding error, but the end must be exact.
    this.inner.update(progress === 1 ? 1 : this.curve(progress));
  }

  override stop(): void {
    super.stop();
    this.inner.stop();
  }

  override clone(): Action {
    return new Eased(this.inner.clone(), this.curve);
  }
}
