// One place in the list of runes. It takes the taps on its tile, too.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import type { ConsumableWidget } from "./consumable_widget";

export class ConsumableSlot extends Button {
  itemWidget: ConsumableWidget | undefined;

  constructor() {
    super();
    const look = loadLayout("ui:shop/rune_slot.json");
    this.setSizePolicy(SizePolicy.Fixed);
    this.setSize(look.getSize());
    this.addChild(look);
  }

  addItemWidget(tile: ConsumableWidget): void {
    this.itemWidget = tile;
    this.requireChild("img_slot", Image).setHidden(true);
    tile.setEnabled(false);
    this.addChild(tile);
  }
}
