/*
 * Ties event types to the handlers that EventsDispatcher looks up. A handler that returns true
 * ends its event, one that returns false gets it queued again, and one that throws loses it. An
 * event whose type has no entry is logged and dropped.
 */
import { EventType } from "#game_core/model/enums";
import { ReloginWorkflow } from "../../core/login/relogin_workflow";
import {
  AccountLvlUpHandler,
  ContainerShowModalHandler,
  HeroLvlUpShowModalHandler,
  RateUsHandler,
} from "./dialog_handlers";
import type { EventHandler } from "./event_handler";
import {
  DailyMissionCompleteHandler,
  HeroLvlUpHandler,
  HeroLvlUpNotifyHandler,
  IncomingMessageHandler,
  NewItemHandler,
} from "./notice_handlers";

/**
 * The result of start() decides whether the event is finished or offered again. The dispatcher
 * lets this type through even without a player, so nothing here may rely on game.PlayerEntity.
 */
export const SessionTimeoutHandler: EventHandler = {
  handle: () => ReloginWorkflow.start(),
};

/** Who answers to which event; nobody to a lost connection, which the next request tells of. */
export const HANDLERS: ReadonlyMap<EventType, EventHandler> = new Map<EventType, EventHandler>([
  [EventType.NewItem, NewItemHandler],
  [EventType.HeroTrainingCompleted, HeroLvlUpHandler],
  [EventType.HeroLvlUpNotify, HeroLvlUpNotifyHandler],
  [EventType.HeroLvlUpModal, HeroLvlUpShowModalHandler],
  [EventType.AccountLvlUp, AccountLvlUpHandler],
  [EventType.OpenContainer, ContainerShowModalHandler],
  [EventType.SessionTimeout, SessionTimeoutHandler],
  [EventType.IncomingMessage, IncomingMessageHandler],
  [EventType.DailyMissionComplete, DailyMissionCompleteHandler],
  [EventType.RateUs, RateUsHandler],
]);
