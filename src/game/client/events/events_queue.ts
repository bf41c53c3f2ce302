// What happened to the player and waits for a moment in which it can be shown.

import type { Event } from "#game_core/events/event";
import type { EventType } from "#game_core/model/enums";

export class EventsQueue {
  private normal: Event[] = [];
  private readonly urgent: Event[] = [];

  /** A priority above 0 goes before all others. */
  enqueueEvent(event: Event, priority = 0): void {
    (priority > 0 ? this.urgent : this.normal).push(event);
  }

  dequeueEvent(): Event | undefined {
    return this.urgent.shift() ?? this.normal.shift();
  }

  /** Of those that are not urgent. */
  dropEvents(...types: EventType[]): void {
    this.normal = this.normal.filter(({ type }) => !types.includes(type));
  }

  getCount(): number {
    return this.urgent.length + this.normal.length;
  }
}
