import { platform } from "#platform/platform";
import { game } from "../../globals";
import { EventNumber } from "./event_number";
import { EventsDispatcher } from "./events_dispatcher";
import { EventsQueue } from "./events_queue";
import { GameEvents } from "./game_events";
import { HANDLERS } from "./handler_map";
import { UISounds } from "./ui_sounds";

/** Once a run, before anything can happen. */
export function initEventsQueue(): void {
  game.eventsQueue = new EventsQueue();
  game.EventNumber = new EventNumber();
  // Without a priority, so that the end of a session does not stop what announces it.
  platform.scheduler.scheduleUpdate(new EventsDispatcher(game.eventsQueue, HANDLERS));
  game.services.gameEvents = new GameEvents();
  new UISounds().setUp(game.services.gameEvents);
}
