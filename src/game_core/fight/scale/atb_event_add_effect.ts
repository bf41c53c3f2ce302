/*
 * Schedules the adding of an effect or behaviour, which owns the event itself, so removeEvents()
 * with it cancels the adding too.
 */
import type { Effect } from "../effects/effect";
import type { IFightBehavior } from "../runtime/i_fight_behavior";
import { ActionAddEffect } from "./action_add_effect";
import { ATBEvent } from "./atb_event";

export class ATBEventAddEffect extends ATBEvent {
  constructor(effect: Effect | IFightBehavior, position: number) {
    super(effect, position, new ActionAddEffect(effect));
  }
}
