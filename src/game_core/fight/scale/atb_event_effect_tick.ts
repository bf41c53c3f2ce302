/*
 * Schedules a single tick of an effect; the owner is given separately and need not be the effect.
 */
import type { Effect } from "../effects/effect";
import { ActionEffectTick } from "./action_effect_tick";
import { ATBEvent } from "./atb_event";
import type { ATBEventOwner } from "./atb_event_owner";

export class ATBEventEffectTick extends ATBEvent {
  constructor(owner: ATBEventOwner, effect: Effect, position: number) {
    super(owner, position, new ActionEffectTick(effect));
  }
}
