// Lays the runes' tiles out in staggered rows of three and two, and passes the taps on.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { ConsumableSlot } from "./consumable_slot";
import { type ConsumableShopItem, ConsumableWidget } from "./consumable_widget";

const GAP = "0.012vw";

export class ConsumableList {
  static readonly ItemsPerRowEven = 3;
  static readonly ItemsPerRowOdd = 2;
  /** So many rows are there even without runes. */
  static readonly RowsPerPage = 1;

  readonly onRowsCountChanged = new Event("consumableList.rowsCountChanged");
  /** Also for empty slots. */
  readonly onSlotCliked = new Event<[slot: ConsumableSlot]>("consumableList.slotClicked");
  selectedItemWidget: ConsumableWidget | undefined;
  private rows: ConsumableSlot[][] = [];

  /** The widget has its width; its height follows the rows. Empty rows fill `room`, a height in px. */
  constructor(
    private readonly widget: Widget,
    private readonly room: number,
  ) {
    this.clearAll();
  }

  /** Row by row. */
  get slots(): ConsumableSlot[] {
    return this.rows.flat();
  }

  /** Adds their tiles after those that are there. */
  setItems(entries: readonly ConsumableShopItem[]): void {
    const rowsBefore = this.rows.length;
    for (const entry of entries) {
      if (this.slots.every(({ itemWidget }) => itemWidget)) this.addRow();
      const tile = new ConsumableWidget(entry);
      tile.setAmount(entry.amount);
      this.slots.find(({ itemWidget }) => !itemWidget)?.addItemWidget(tile);
    }
    if (this.rows.length > rowsBefore) this.onRowsCountChanged.notify();
  }

  clearAll(): void {
    for (const slot of this.slots) {
      slot.removeFromParent();
      slot.cleanup(true);
    }
    this.rows = [];
    this.selectedItemWidget = undefined;
    while (this.rows.length < ConsumableList.RowsPerPage || this.hasRoomForRow()) this.addRow();
  }

  selectItemWidgetByItem(entry: ConsumableShopItem): void {
    this.unselectItemWidget();
    this.selectedItemWidget = this.__getItemWidgetByConsumableItem(entry);
    this.selectedItemWidget?.select();
  }

  unselectItemWidget(): void {
    this.selectedItemWidget?.unselect();
    this.selectedItemWidget = undefined;
  }

  equipItem(entry: ConsumableShopItem): void {
    this.__getItemWidgetByConsumableItem(entry)?.equip();
  }

  unequipItem(entry: ConsumableShopItem): void {
    this.__getItemWidgetByConsumableItem(entry)?.unequip();
  }

  __getItemWidgetByConsumableItem(entry: ConsumableShopItem): ConsumableWidget | undefined {
    return this.slots.find(({ itemWidget }) => itemWidget?.consumableItem === entry)?.itemWidget;
  }

  private hasRoomForRow(): boolean {
    const rowHeight = this.slots[0]?.getHeight() ?? 0;
    return this.widget.getHeight() + units.map(GAP) + rowHeight <= this.room;
  }

  /** Each row stands in the middle, which staggers them. */
  private addRow(): void {
    const { ItemsPerRowEven, ItemsPerRowOdd } = ConsumableList;
    const index = this.rows.length;
    const length = index % 2 === 0 ? ItemsPerRowEven : ItemsPerRowOdd;
    const gap = units.map(GAP);
    const row = Array.from({ length }, (_, place) => {
      const slot = new ConsumableSlot();
      const { width, height } = slot.getSize();
      const left = (this.widget.getWidth() + gap - length * (width + gap)) / 2;
      slot.setOrigin(left + place * (width + gap), index * (height + gap));
      slot.onClicked.connect(() => this.onSlotCliked.notify(slot));
      this.widget.addChild(slot);
      this.widget.setHeight(slot.getOrigin().y + height);
      return slot;
    });
    this.rows.push(row);
  }
}
