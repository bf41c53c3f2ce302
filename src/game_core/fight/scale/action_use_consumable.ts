/*
 * Looks at the slot and the targets afresh when a queued consumable falls due, then either reports
 * the stock as unchanged or spends one and lets the consumable's class act. The slot object is
 * shared with whoever queued the event, so an earlier event may have used it up meanwhile.
 */
import type { Calculator } from "../calculator";
import type { ConsumableSlot } from "../consumable_slot";
import { classNamed } from "../fight_classes";
import { PartyLeft, PlayerObjectID } from "../fight_constants";
import type { Unit } from "../unit";
import type { IEventAction } from "./i_event_action";

/** Each slot is used once in a fight, and kept as long as nobody is left whom it was for. */
export class ActionUseConsumable implements IEventAction {
  constructor(
    private readonly targets: Unit[],
    private readonly slot: ConsumableSlot,
    private readonly partyId: number,
  ) {}

  run(calc: Calculator): void {
    const { slot } = this;
    const { consumable, index, number } = slot;
    if (!consumable || slot.isUsed || number <= 0) return;
    const isHeroes = this.partyId === PartyLeft;
    const targets = this.targets.filter((unit) => unit.isInParty());
    if (targets.length === 0 || calc.finished) {
      const kept = { index, id: consumable.id, number };
      if (isHeroes) calc.cmd.push(PlayerObjectID, "set_consumable", kept);
      return;
    }
    // Spent before the consumable acts, so another event queued for the same slot stops at the
    // check at the top.
    slot.remove();
    slot.setUsed(true);
    calc.cmd.push(PlayerObjectID, "play_heal_sound", {
      sound_resource_id: consumable.getSoundResourceId() ?? "",
    });
    if (isHeroes) {
      // Read from the slot again, because the number taken out at the top dates from before
      // remove(): with 3 in stock, 2 is sent.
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
