// The tile of one rune: its picture, how many are held, and whether it is selected or taken along.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { stockColor } from "../../../client/ui/runes/rune_slots";

/**
 * Defines the record of a listed rune and the button that draws it. The private setters change a
 * flag and its mark in the layout together; writing a public flag directly would leave the picture
 * behind. The tile does not read `equipped` or `amount` from its record, so its owner has to pass
 * them on through `equip` and `setAmount`.
 */
const MOST_SHOWN = 99;

export interface ConsumableShopItem {
  item: ConsumableDescription;
  /** One of the player's fight slots holds it. */
  equipped: boolean;
  /** Held when the list was built. */
  amount: number;
}

export class ConsumableWidget extends Button {
  isAvailable = false;
  isSelected = false;
  isEquipped = false;
  private readonly look = loadLayout("ui:shop/rune_tile.json");

  constructor(readonly consumableItem: ConsumableShopItem) {
    super();
    this.setSizePolicy(SizePolicy.Fixed);
    this.setSize(this.look.getSize());
    this.addChild(this.look);
    this.look.requireChild("icon", Image).setBitmap(consumableItem.item.getBigIconResourceId());
    // The tile starts at 0 and unavailable whatever the record says, which is why
    // `getConsumableWidget` sets the amount on its twin.
    this.setAmount(0);
  }

  select(): void {
    this.setSelected(true);
  }

  unselect(): void {
    this.setSelected(false);
  }

  equip(): void {
    this.setEquipped(true);
  }

  unequip(): void {
    this.setEquipped(false);
  }

  setAmount(amount: number): void {
    this.isAvailable = amount > 0;
    const label = this.look.requireChild("amount", Label);
    // 99 reads "99" and 100 reads "99+". The colour still comes from the real amount.
    label.setText(amount > MOST_SHOWN ? `${MOST_SHOWN}+` : `${amount}`);
    label.setFontColor(stockColor(amount));
  }

  private setSelected(isSelected: boolean): void {
    this.isSelected = isSelected;
    this.look.requireChild("selection", Image).setVisible(isSelected);
  }

  private setEquipped(isEquipped: boolean): void {
    this.isEquipped = isEquipped;
    this.look.requireChild("equipped_mark", Image).setVisible(isEquipped);
  }
}
