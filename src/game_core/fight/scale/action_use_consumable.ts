import type { Calculator } from "../calculator";
import type { ConsumableSlot } from "../consumable_slot";
import { classNamed } from "../fight_classes";
import { PartyLeft, PlayerObjectID } from "../fight_constants";
import type { Unit } from "../unit";
import type { IEventAction } from "./i_event_action";

/** Spends one use of a slot. Whether the slot may still be used is the caller's to decide. */
export class ActionUseConsumable implements IEventAction {
  constructor(
    private readonly targets: Unit[],
    private readonly slot: ConsumableSlot,
    private readonly partyId: number,
  ) {}

  run(calc: Calculator): void {
    const { targets, slot } = this;
    const { consumable, index } = slot;
    if (!consumable) return;
    slot.remove();
    slot.setUsed(true);
    calc.cmd.push(PlayerObjectID, "play_heal_sound", {
      sound_resource_id: consumable.getSoundResourceId() ?? "",
    });
    const isHeroes = this.partyId === PartyLeft;
    if (isHeroes) {
      calc.cmd.push(PlayerObjectID, "on_consumable_used", { index, number: slot.number });
    }
    calc.logger?.log(
      `Consumable ${consumable.id} used by ${isHeroes ? "heroes" : "enemies"} party `,
    );
    const { consumables } = calc.classes;
    const make = classNamed(consumables, consumable.getConsumableClassName(), "consumable");
    make().use(targets, calc, consumable);
    calc.statistics.handleConsumableUsed(consumable, targets);
  }
}
