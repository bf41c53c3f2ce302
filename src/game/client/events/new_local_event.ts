import { Event } from "#game_core/events/event";
import type { EventType } from "#game_core/model/enums";
import { platform } from "#platform/platform";
import { game } from "../../globals";

/** An event of the client's own; the caller puts it into game.eventsQueue. */
export function newLocalEvent(
  type: EventType,
  { objectId, data }: { objectId?: string | number | null; data?: unknown } = {},
): Event {
  const id = `client_${game.EventNumber.nextNumber()}`;
  const event = new Event(id, type, new Date(platform.now()));
  if (objectId) event.objectId = objectId;
  if (data) event.data = data;
  return event;
}
