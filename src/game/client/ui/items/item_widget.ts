// The tile of one item, with the marks that screens switch on and off. Taps go to its slot.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { type InventoryItem, requiredLevelOf } from "./inventory_item";
import type { InventorySlot } from "./inventory_slot";
import { rarityPlate, showItemIcon } from "./item_looks";

/**
 * The constructor draws what follows from the item itself: plate, icon and level texts. The other
 * methods keep a flag, switch named children of the layout, or both; they neither read nor change
 * the flags of the record, so whoever changes a record must also call the matching method here.
 */
export class ItemWidget extends Button {
  isSelected = false;
  /**
   * True for a wearer of either kind, the current hero or another; markNotAvailable depends on it.
   */
  isEquipped = false;
  isLocked = false;
  forUpgrade = false;
  /** Both point out a slot of the hero. */
  readonly __glow: Image;
  readonly __marker: Image;
  private readonly parts: ChildrenMap;

  constructor(
    readonly inventoryItem: InventoryItem,
    private readonly slot: InventorySlot,
  ) {
    super();
    this.setSize(slot.getSize());
    this.setSizePolicy(SizePolicy.Fixed);
    this.setEnabled(false);
    this.addChild(loadLayout("ui:items/item_tile.json"));
    // Built once the layout is a child, so that the map holds its named parts for every later
    // switch.
    const parts = Widget.buildChildrenMap(this);
    this.parts = parts;
    this.__glow = parts.require("glow", Image);
    this.__marker = parts.require("marker", Image);

    const { item } = inventoryItem;
    const level = String(requiredLevelOf(item));
    parts.require("substrate", Image).setBitmap(rarityPlate(item));
    showItemIcon(parts.require("icon", Image), item);
    // Level 12 with rank 2 reads "12+2", with rank 0 just "12".
    parts.require("level_lbl", Label).setText(item.rank > 0 ? `${level}+${item.rank}` : level);
    parts.require("level_needed_lbl", Label).setText(level);
  }

  select(): void {
    this.setSelected(true);
  }

  unselect(): void {
    this.setSelected(false);
  }

  equip(): void {
    this.isEquipped = true;
    this.show("other_hero", false);
    this.show("equipped", true);
  }

  equipOnAnotherHero(): void {
    this.isEquipped = true;
    this.show("other_hero", true);
  }

  unequip(): void {
    this.isEquipped = false;
    this.show("other_hero", false);
    this.show("equipped", false);
  }

  /** What somebody wears keeps its plain level. */
  markNotAvailable(isTooHigh: boolean | undefined): void {
    // Wearing has to be marked before this call to have an effect on it. Undefined leaves both
    // level marks as they are; only false brings the plain one back.
    if (this.isEquipped || isTooHigh === undefined) return;
    this.show("level_needed", isTooHigh);
    this.show("level", !isTooHigh);
  }

  markLocked(isLocked: boolean): void {
    this.isLocked = isLocked;
    this.show("locked", isLocked);
  }

  markForUpgrade(isChosen: boolean): void {
    this.forUpgrade = isChosen;
    this.show("for_upgrade", isChosen);
  }

  setNotificationVisible(isNew: boolean): void {
    this.show("new_item", isNew);
  }

  private setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    // Compared with undefined because a slot of index 0 would also be a hero's.
    const marks = this.slot.index === undefined ? ["selection"] : ["glow", "marker"];
    for (const mark of marks) this.show(mark, isSelected);
  }

  private show(mark: string, isShown: boolean): void {
    this.parts.require(mark, Widget).setVisible(isShown);
  }
}
