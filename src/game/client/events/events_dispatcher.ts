// Offers the waiting events to their handlers, each once a frame.
import type { Event } from "#game_core/events/event";
import { EventType } from "#game_core/model/enums";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import type { EventHandler } from "./event_handler";
import type { EventsQueue } from "./events_queue";

export class EventsDispatcher {
  constructor(
    private readonly queue: EventsQueue,
    private readonly handlers: ReadonlyMap<EventType, EventHandler>,
  ) {}

  /** What is queued meanwhile waits for the next frame. */
  update(): void {
    for (let left = this.queue.getCount(); left > 0; left--) {
      const event = this.queue.dequeueEvent();
      if (event) this.offer(event);
    }
  }

  private offer(event: Event): void {
    const { type, id } = event;
    const handler = this.handlers.get(type);
    if (!handler) {
      platform.log.log(`Handler for event type '${type}' not found`);
      return;
    }
    try {
      if (isPlayerThere(type) && handler.handle(event)) return;
    } catch (error) {
      const reason = describeError(error);
      platform.log.error(`EventDispatcher: event ${type} id: ${id} is dropped: ${reason}`);
      return;
    }
    platform.log.log(`EventDispatcher: event ${type} id: ${id} is not proceed and was enqueued`);
    this.queue.enqueueEvent(event);
  }
}

/** During a login there is no player whom an event could reach; only the login itself needs none. */
function isPlayerThere(type: EventType): boolean {
  return type === EventType.SessionTimeout || (game.has("PlayerEntity") && game.has("Profile"));
}
