// One row of an item grid. Its widgets are made when somebody first asks for them, and then keep their marks.
import { HorizontalLayout } from "#engine/ui/horizontal_layout";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { InventoryItem } from "./inventory_item";
import { InventorySlot } from "./inventory_slot";
import { ItemWidget } from "./item_widget";

export interface RowPlan {
  /**
   * Both the number of slots made and the limit for `isFull`.
   */
  capacity: number;
  /** Px between two slots. */
  gap: number;
  /** What stands before the slots. */
  makeLead?: () => Widget;
  onSlotClicked: (slot: InventorySlot) => void;
}

/**
 * `records` holds the truth and can be filled before any widget exists. The first read of `layout`
 * or `items` then builds the slots from it.
 */
export class SlotRow {
  readonly records: InventoryItem[] = [];
  private built: { layout: Widget; slots: InventorySlot[] } | undefined;

  constructor(private readonly plan: RowPlan) {}

  get layout(): Widget {
    return this.build().layout;
  }

  /** The slots from the left. */
  get items(): readonly InventorySlot[] {
    return this.build().slots;
  }

  get emptySlotIndex(): number {
    return this.records.length;
  }

  get isFull(): boolean {
    return this.emptySlotIndex >= this.plan.capacity;
  }

  add(record: InventoryItem): void {
    // Looked up before the push, because `emptySlotIndex` is the number of records: with two
    // records it gives 2, the third slot, but after the push it would give 3. While nothing is
    // built there is no slot, and `build` makes the tile later. A record beyond the capacity is
    // kept but finds no slot either.
    const slot = this.built?.slots[this.emptySlotIndex];
    if (slot) putTile(slot, record);
    this.records.push(record);
  }

  private build() {
    if (this.built) return this.built;
    const { capacity, gap, makeLead, onSlotClicked } = this.plan;
    const layout = new Widget();
    const row = new HorizontalLayout();
    row.setItemSpacing(gap);
    layout.setLayout(row);
    // The lead is a child of the layout but not one of `slots`, so slot and record indexes still
    // match.
    if (makeLead) layout.addChild(makeLead());
    const slots = Array.from({ length: capacity }, (_, index) => {
      const slot = new InventorySlot();
      // Undefined past the last record, which leaves the slot empty for a later `add`.
      const record = this.records[index];
      if (record) putTile(slot, record);
      slot.onClicked.connect(() => onSlotClicked(slot));
      layout.addChild(slot);
      return slot;
    });
    this.built = { layout, slots };
    return this.built;
  }
}

/** Room of that size in a row. */
export function spacer(width: number, height: number): Widget {
  const widget = new Widget();
  widget.setSize(width, height);
  widget.setSizePolicy(SizePolicy.Fixed);
  return widget;
}

function putTile(slot: InventorySlot, record: InventoryItem): void {
  const tile = new ItemWidget(record, slot);
  if (record.equippedOnAnotherHero) tile.equipOnAnotherHero();
  if (record.equippedOnCurrentHero) tile.equip();
  // A record may leave these three flags out, which counts as false.
  tile.markNotAvailable(record.notAvailable ?? false);
  tile.markForUpgrade(record.forUpgrade ?? false);
  tile.markLocked(record.locked ?? false);
  slot.addItemWidget(tile);
}
