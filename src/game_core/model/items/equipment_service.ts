import type { RangedItemDatabase } from "../databases/ranged_item_database";
import type { Player } from "../player/player";
import type { PlayerHero } from "../player/player_hero";
import type { ConsumableInventory } from "./consumable_inventory";
import type { Inventory } from "./inventory";

/**
 * Moves items and consumables between the inventories and the slots. Equipping overwrites the slot:
 * callers take off first what it held.
 */
export class EquipmentService {
  constructor(
    private inventory: Inventory,
    public consumableInventory: ConsumableInventory,
    public realInventory?: RangedItemDatabase,
  ) {}

  setInventory(inventory: Inventory): void {
    this.inventory = inventory;
  }

  setRealInventory(items: RangedItemDatabase): void {
    this.realInventory = items;
  }

  /** `index`: the item's place in the inventory. */
  equipItemByIndex(hero: PlayerHero, index: number, slotIndex: number): boolean {
    const itemId = this.inventory.getItemId(index);
    return itemId !== undefined && this.equipItemById(hero, itemId, slotIndex);
  }

  equipItemById(hero: PlayerHero, itemId: number, slotIndex: number): boolean {
    if (!this.inventory.itemIds.includes(itemId) || !hero.addItem(itemId, slotIndex)) return false;
    this.inventory.removeItem(itemId);
    return true;
  }

  /** A full inventory leaves the item on the hero. */
  unequipItem(hero: PlayerHero, itemId: number): boolean {
    const hasRoom = this.inventory.itemIds.length < this.inventory.size;
    if (!hasRoom || !hero.removeItem(itemId)) return false;
    this.inventory.addItemId(itemId);
    return true;
  }

  /** Takes all that is held; a consumable that is used up stays equipped with number 0. */
  equipConsumableById(player: Player, id: string, slotIndex: number): boolean {
    const amount = player.consumableInventory.getItemAmount(id);
    return player.equipConsumableItem(id, amount, slotIndex);
  }

  unequipConsumable(player: Player, id: string): boolean {
    return player.unequipConsumableItem(id);
  }

  /** Moves what is equipped to the front slots, each with the number now held. */
  updateEquipmentConsumable(player: Player): void {
    for (const [slotIndex, id] of player.getEquippedConsumablesIds().entries()) {
      this.equipConsumableById(player, id, slotIndex);
    }
  }
}
