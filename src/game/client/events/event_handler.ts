import type { Event } from "#game_core/events/event";

export interface EventHandler {
  /** false: not now. The event is offered again in the next frame. */
  handle(event: Event): boolean;
}
