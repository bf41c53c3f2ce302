import { EventType } from "#game_core/model/enums";
import { game } from "../../globals";
import { newLocalEvent } from "./new_local_event";

/** For a level that an answer names: the player hears of it when it is a new one. Call it before the profile takes it over. */
export function tellAccountLevel(level: number): void {
  if (level <= game.Profile.getAccountLvl()) return;
  game.eventsQueue.enqueueEvent(newLocalEvent(EventType.AccountLvlUp, { objectId: level }));
}
