// Leads from a screen that lists items to the upgrade of one, and brings the upgraded item back.
import type { Item } from "#game_core/model/items/item";
import { Navigator } from "../../../core/navigation/navigator";
import type { InventoryItem } from "../../ui/items/inventory_item";

export class ItemUpgradeWorkflow {
  constructor(private readonly startScene: { setUpgradedItem(item: Item): void }) {}

  run(inventoryItem: InventoryItem): void {
    Navigator.showItemUpgrade(inventoryItem, this);
  }

  /** The screen has the item before it is entered again. */
  return(upgraded: Item): void {
    this.startScene.setUpgradedItem(upgraded);
    Navigator.navigateBack();
  }
}
