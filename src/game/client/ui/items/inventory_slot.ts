// A place for one item's tile, in a grid or on a hero. It raises its click whether full, empty or locked.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { LocalizedString } from "../../../core/l10n/localized_string";
import type { InventoryItem } from "./inventory_item";
import type { ItemWidget } from "./item_widget";

const CENTRE = { x: 0.5, y: 0.5 };

/** What lies behind a slot of a hero: an outline while it waits for an item, else nothing. */
export const SLOT_BACKGROUND = {
  open: "textures:ui/inventory/slot_inventory_empty_left",
  covered: "textures:ui/inventory/space",
} as const;

export class InventorySlot extends Button {
  itemWidget: ItemWidget | undefined;
  isLocked = false;
  private readonly emptyPicture: Image;

  /** Only the slots of a hero have an index, and only they can be locked. */
  constructor(readonly index?: number) {
    super();
    const face = loadLayout(
      index === undefined ? "ui:items/grid_slot.json" : "ui:items/equipment_slot.json",
    );
    this.setSize(face.getSize());
    this.setSizePolicy(SizePolicy.Fixed);
    this.addChild(face);
    this.emptyPicture = face.requireChild("img_slot", Image);
  }

  getInventoryItem(): InventoryItem | undefined {
    return this.itemWidget?.inventoryItem;
  }

  addItemWidget(tile: ItemWidget): void {
    this.itemWidget = tile;
    tile.setAnchor(CENTRE, CENTRE);
    this.emptyPicture.setHidden(true);
    this.addChild(tile);
  }

  removeItemWidget(): void {
    this.removeChild(this.itemWidget);
    this.itemWidget = undefined;
    this.emptyPicture.setHidden(false);
  }

  /** The lock tells the level that opens it. */
  setLocked(isLocked: boolean): void {
    if (this.index === undefined) return;
    this.isLocked = isLocked;
    this.requireChild("lock", Widget).setVisible(isLocked);
    this.requireChild("lock_lbl", Label).setText(new LocalizedString(`slot_${this.index}`));
    const background = this.getParent();
    if (background instanceof Image) {
      background.setBitmap(isLocked ? SLOT_BACKGROUND.covered : SLOT_BACKGROUND.open);
    }
  }
}
