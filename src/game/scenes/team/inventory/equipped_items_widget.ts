// The six slots around a hero: locked, open, or holding an item's tile.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import { InventorySlot, SLOT_BACKGROUND } from "../../../client/ui/items/inventory_slot";
import { ItemWidget } from "../../../client/ui/items/item_widget";

export class EquippedItemsWidget extends Widget {
  static readonly ItemsOnSide = 3;

  /** By index, like the backgrounds that hold them. */
  readonly slots: InventorySlot[] = [];
  readonly shadows: Image[] = [];
  selectedItemWidget: ItemWidget | undefined;

  constructor() {
    super();
    this.setSizePolicy(SizePolicy.Expanding);
    this.addChild(loadLayout("ui:team/inventory/slots.json"));
    for (let index = 0; index < 2 * EquippedItemsWidget.ItemsOnSide; index++) {
      const shadow = this.requireChild(`slot_${index}`, Image);
      const slot = new InventorySlot(index);
      shadow.addChild(slot);
      this.shadows.push(shadow);
      this.slots.push(slot);
    }
  }

  get itemsWidgets(): (ItemWidget | undefined)[] {
    return this.slots.map((slot) => slot.itemWidget);
  }

  /** Locks the slots from that index up. Those below are open, also one that a new level has just opened. */
  setAvailableSlots(count: number): void {
    this.slots.forEach((slot, index) => {
      if (slot.isLocked !== index >= count) slot.setLocked(index >= count);
    });
  }

  equipItem(record: InventoryItem, index: number): void {
    const slot = this.slots[index];
    if (!slot) return;
    slot.removeItemWidget();
    const tile = new ItemWidget(record, slot);
    tile.markNotAvailable(false);
    slot.addItemWidget(tile);
    this.shadows[index]?.setBitmap(SLOT_BACKGROUND.covered);
  }

  unequipItemBySlotNumber(index: number): void {
    const slot = this.slots[index];
    if (!slot?.itemWidget) return;
    slot.removeItemWidget();
    if (!slot.isLocked) this.shadows[index]?.setBitmap(SLOT_BACKGROUND.open);
  }

  /** Without such a tile the selection stays. */
  selectItemWidgetByItemId(itemId: number): InventoryItem | undefined {
    const tile = this.itemsWidgets.find((one) => one?.inventoryItem.item.id === itemId);
    if (tile) this.__selectItemWidget(tile);
    return tile?.inventoryItem;
  }

  unselectItemWidget(): void {
    this.__selectItemWidget(undefined);
  }

  __selectItemWidget(tile: ItemWidget | undefined): void {
    this.selectedItemWidget?.unselect();
    this.selectedItemWidget = tile;
    tile?.select();
  }

  /** Points out every slot that can take an item. */
  __glowOn(isOn: boolean): void {
    this.slots.forEach(({ itemWidget: tile, isLocked }, index) => {
      tile?.__glow.setVisible(isOn);
      tile?.__marker.setVisible(isOn);
      for (const name of ["glow", "marker"]) {
        this.shadows[index]?.findChildByName(name)?.setVisible(isOn && !tile && !isLocked);
      }
    });
  }
}
