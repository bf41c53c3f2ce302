// What the player takes into fights: as many slots as his account level opens.
import type { ConsumableSlot } from "#game_core/model/items/consumable_slot";
import { game } from "../../globals";
import { ProfileView } from "./profile_view";

export class ProfileConsumables extends ProfileView {
  constructor() {
    super("profile.consumablesStateChanged");
  }

  /** The open slots, empty ones included; on the way the player loses what no slot may hold. */
  getEquippedConsumablesSlots(): ConsumableSlot[] {
    const player = game.PlayerEntity;
    const open = game.UnlockFeatureInfoService.getConsumablesSlotsNumber();
    const slots = player.getEquippedConsumablesSlots();
    slots.forEach((slot, place) => {
      const isKnown = slot.id && game.ConsumablesDatabase.getConsumable(slot.id);
      if (slot.id && (place >= open || !isKnown)) {
        game.EquipmentService.unequipConsumable(player, slot.id);
      }
    });
    return slots.slice(0, open);
  }

  /** Puts into each empty slot the first consumable that the player holds and may use. */
  tryFillEmptySlots(): void {
    const player = game.PlayerEntity;
    const level = game.Profile.getAccountLvl();
    let isChanged = false;
    for (const slot of this.getEquippedConsumablesSlots()) {
      if (!slot.isEmpty()) continue;
      const next = game.ConsumablesDatabase.getConsumables().find(
        ({ id, requiredAccLvl, consumableClassName }) =>
          player.getConsumableInventory().getItemAmount(id) > 0 &&
          (requiredAccLvl ?? 0) <= level &&
          consumableClassName !== "SphereExp" &&
          !player.isConsumableItemEquipped(id),
      );
      if (next && game.EquipmentService.equipConsumableById(player, next.id, slot.index)) {
        isChanged = true;
      }
    }
    if (isChanged) this.stateChangedNotify();
  }

  /** Each filled slot takes along all that is held now. */
  matchSlotsToStock(): void {
    for (const { id, index } of this.getEquippedConsumablesSlots()) {
      if (id) game.EquipmentService.equipConsumableById(game.PlayerEntity, id, index);
    }
  }

  /** A slot that has none left becomes empty. */
  removeConsumable(id: string, amount: number): void {
    const player = game.PlayerEntity;
    player.getConsumableInventory().removeItem(id, amount);
    for (const slot of this.getEquippedConsumablesSlots()) {
      if (slot.id !== id) continue;
      slot.number -= amount;
      if (slot.number <= 0) game.EquipmentService.unequipConsumable(player, id);
    }
  }
}
