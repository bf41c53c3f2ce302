/*
 * Keeps one event private and offers subscribing, unsubscribing and notifying around it; nothing
 * here watches for changes, so listeners hear of one only through `stateChangedNotify`.
 */
import { Event } from "#engine/events/event";
import type { Stop } from "../navigation/lifetime";

/** A part of the profile that tells its listeners when it has changed. */
export class ProfileView<Args extends unknown[] = []> {
  private readonly stateChanged: Event<Args>;

  constructor(name: string) {
    this.stateChanged = new Event<Args>(name);
  }

  addListener<T extends object>(target: T, method: (this: T, ...args: Args) => unknown): Stop {
    this.stateChanged.connect(target, method);
    // Holds the same target and method, so a caller can stop listening without keeping either.
    return () => this.removeListener(target, method);
  }

  removeListener<T extends object>(target: T, method: (this: T, ...args: Args) => unknown): void {
    this.stateChanged.disconnect(target, method);
  }

  stateChangedNotify(...args: Args): void {
    this.stateChanged.notify(...args);
  }
}
