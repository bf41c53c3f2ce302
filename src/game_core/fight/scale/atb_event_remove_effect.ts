/*
 * Schedules the end of an effect or behaviour, which owns the event, so removeEvents() with it
 * drops this one too.
 */
import type { Effect } from "../effects/effect";
import type { IFightBehavior } from "../runtime/i_fight_behavior";
import { ActionRemoveEffect } from "./action_remove_effect";
import { ATBEvent } from "./atb_event";

export class ATBEventRemoveEffect extends ATBEvent {
  constructor(effect: Effect | IFightBehavior, position: number) {
    super(effect, position, new ActionRemoveEffect(effect));
  }
}
