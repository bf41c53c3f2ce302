// Events that only leave a mark: a badge, a hero who is free again. They are never refused.
import { EventType, HeroStatus } from "#game_core/model/enums";
import type { NotificationSection } from "../../core/profile/profile_notifications";
import { game } from "../../globals";
import type { EventHandler } from "./event_handler";
import { newLocalEvent } from "./new_local_event";

function notifies(section: NotificationSection): EventHandler {
  return {
    handle({ objectId }) {
      if (objectId) game.Profile.getNotifications().addNotification(section, objectId);
      return true;
    },
  };
}

export const NewItemHandler = notifies("inventory");
export const HeroLvlUpNotifyHandler = notifies("heroes");
export const DailyMissionCompleteHandler = notifies("dailyMission");
const chatHandler = notifies("chat");

/** Messages of another clan than the player's own leave no mark. */
export const IncomingMessageHandler: EventHandler = {
  handle(event) {
    return event.objectId !== game.PlayerEntity.clanId || chatHandler.handle(event);
  },
};

/** The training is over: the hero is free, and the player is told in the next frames. */
export const HeroLvlUpHandler: EventHandler = {
  handle({ objectId }) {
    const hero = game.PlayerEntity.getPlayerHeroById(String(objectId));
    if (!hero) return true;
    hero.status = HeroStatus.Available;
    hero.trainingState = null;
    hero.exp = 0;
    game.Profile.levelUpsToSee.add(hero.heroId);
    for (const type of [EventType.HeroLvlUpNotify, EventType.HeroLvlUpModal]) {
      game.eventsQueue.enqueueEvent(newLocalEvent(type, { objectId }));
    }
    return true;
  },
};
