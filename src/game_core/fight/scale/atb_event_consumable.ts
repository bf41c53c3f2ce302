/*
 * Schedules the use of a consumable with the party as owner; the action gets only the party's id,
 * to tell the two sides apart.
 */
import type { ConsumableSlot } from "../consumable_slot";
import type { Party } from "../party";
import type { Unit } from "../unit";
import { ActionUseConsumable } from "./action_use_consumable";
import { ATBEvent } from "./atb_event";

export class ATBEventConsumable extends ATBEvent {
  constructor(caster: Party, targets: Unit[], slot: ConsumableSlot, position: number) {
    super(caster, position, new ActionUseConsumable(targets, slot, caster.id));
  }
}
