// What happened to the player and waits for a moment in which it can be shown.
import type { Event } from "#game_core/events/event";

export class EventsQueue {
  private readonly normal: Event[] = [];
  private readonly urgent: Event[] = [];

  /** A priority above 0 goes before all others. */
  enqueueEvent(event: Event, priority = 0): void {
    (priority > 0 ? this.urgent : this.normal).push(event);
  }

  dequeueEvent(): Event | undefined {
    return this.urgent.shift() ?? this.normal.shift();
  }

  getCount(): number {
    return this.urgent.length + this.normal.length;
  }
}
