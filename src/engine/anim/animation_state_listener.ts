// Lets others wait for a model to enter a state, such as the moment an attack begins.
import type { StateListener } from "./animation_controller";
import type { AnimationState } from "./animation_state";

export class AnimationStateListener implements StateListener {
  private readonly waiting = new Map<string, (() => void)[]>();

  /** The handler runs once, at the next entry of the state. */
  wait(stateName: string, handler: () => void): void {
    const handlers = this.waiting.get(stateName);
    if (handlers) handlers.push(handler);
    else this.waiting.set(stateName, [handler]);
  }

  onStateChanged(state: AnimationState): void {
    const handlers = this.waiting.get(state.name) ?? [];
    // Forgotten first: a handler may wait for the same state again.
    this.waiting.delete(state.name);
    for (const handler of handlers) handler();
  }

  cleanup(): void {
    this.waiting.clear();
  }
}
