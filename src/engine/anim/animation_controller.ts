// The state machine that decides which animation a model plays. Made afresh from its file for every
// model; time passes in the model, which calls update once a frame after advancing its animation.
import type { AnimationObject, AnimationState } from "./animation_state";

export interface StateListener {
  onStateChanged(state: AnimationState): void;
  cleanup(): void;
}

type VariableValue = string | number | boolean;

export class AnimationController {
  private readonly states = new Map<string, AnimationState>();
  private readonly pendingTriggers = new Set<string>();
  private readonly variables = new Map<string, VariableValue>();
  private readonly listeners: StateListener[] = [];
  private defaultState = "";
  private currentState: string | undefined;
  private object: AnimationObject | undefined;

  getStates(): AnimationState[] {
    return [...this.states.values()];
  }

  getDefaultState(): string {
    return this.defaultState;
  }

  setObject(object: AnimationObject | null | undefined): void {
    this.object = object ?? undefined;
  }

  getObject(): AnimationObject | undefined {
    return this.object;
  }

  addStateListener(listener: StateListener): void {
    this.listeners.push(listener);
  }

  removeStateListener(listener: StateListener): void {
    const index = this.listeners.indexOf(listener);
    if (index >= 0) this.listeners.splice(index, 1);
  }

  /** For a controller that its model replaces: drops the model and everybody who waits for a state. */
  cleanup(): void {
    for (const listener of this.listeners.splice(0)) listener.cleanup();
    this.object = undefined;
  }

  reset(): void {
    this.setCurrentState(this.defaultState);
  }

  /** Pending until a transition that waits for it is tested, in whatever state. */
  trigger(name: string): void {
    this.pendingTriggers.add(name);
  }

  /** Answers whether the trigger was pending. */
  resetTrigger(name: string): boolean {
    return this.pendingTriggers.delete(name);
  }

  setValue(name: string, value: VariableValue): void {
    this.variables.set(name, value);
  }

  getValue(name: string): VariableValue | undefined {
    return this.variables.get(name);
  }

  addState(state: AnimationState, isDefault = false): void {
    this.states.set(state.name, state);
    if (isDefault) this.setDefaultState(state.name);
  }

  getState(name: string): AnimationState | undefined {
    return this.states.get(name);
  }

  setDefaultState(name: string): void {
    this.defaultState = name;
  }

  getCurrentState(): string | undefined {
    return this.currentState;
  }

  /** Also starts the present state anew. A name without a state changes nothing. */
  setCurrentState(name: string): void {
    const state = this.states.get(name);
    if (!state) return;
    if (!this.object) throw new Error(`State "${name}" needs an animated object: call setObject`);
    this.currentState = name;
    state.enter(this.object);
    for (const listener of [...this.listeners]) listener.onStateChanged(state);
  }

  /** At most one change of state a call. */
  update(): void {
    if (!this.object || this.currentState === undefined) return;
    const next = this.states.get(this.currentState)?.check(this);
    if (next !== undefined) this.setCurrentState(next);
  }
}
