// The small card over the grid of material: what an item is, and a button to use it or leave it.

import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import { levelText, rarityColour } from "../../../client/ui/items/item_looks";
import { modifiersOf } from "../../../client/ui/items/item_stats";
import { makeStatRow } from "../../../client/ui/items/stat_row";
import { screenOriginOf } from "../../../client/ui/screen_origin";
import { Utils } from "../../../client/ui/utils";
import { LocalizedString } from "../../../core/l10n/localized_string";

/** Share of the panel's height; the card of a slot that ends below it stands above the slot. */
const LOWEST_TOP = 0.6;

export class ShortInfoPopup {
  /** The card has closed by then. */
  readonly useClicked = new Event<[record: InventoryItem]>("shortInfo.use");
  private card: Widget | undefined;

  constructor(private readonly panel: Widget) {}

  /** `mayChange`: whether the item can be taken into the material, or out of it if it is chosen. */
  show(record: InventoryItem, slot: Widget, mayChange: boolean): void {
    this.hide();
    const card = loadLayout("ui:items/shortInfoPopup.json");
    card.setName("short_info");
    card.requireChild("btn_close", Button).onClicked.connect(() => this.hide());
    __fillInfo(card, record.item);

    const button = card.requireChild("btn_ok", TextButton);
    const [text, colour] = record.forUpgrade ? ["use_not", "grey"] : ["use", "yellow"];
    button.setText(new LocalizedString(`item_upgrade_btn_${text}`));
    button.setStates({ normal: `textures_ui:btn_normal_${colour}` });
    button.onClicked.connect(() => {
      this.hide();
      this.useClicked.notify(record);
    });
    button.setHidden(!mayChange);
    if (!mayChange) card.setHeight(card.getHeight() - button.getHeight());

    this.place(card, slot);
    this.panel.addChild(card);
    this.card = card;
  }

  hide(): void {
    this.card?.removeFromParent();
    this.card = undefined;
  }

  private place(card: Widget, slot: Widget): void {
    const height = this.panel.getHeight();
    const top = (screenOriginOf(slot).y - screenOriginOf(this.panel).y) / height;
    const bottom = top + slot.getHeight() / height;
    if (bottom > LOWEST_TOP) card.setAnchor({ x: 0.5, y: top }, { x: 0.5, y: 1 });
    else card.setAnchor({ x: 0.5, y: bottom }, { x: 0.5, y: 0 });
  }
}

function __fillInfo(card: Widget, item: Item): void {
  card.requireChild("header", Label).setText(Utils.getItemName(item.description));
  card.requireChild("level", Label).setText(levelText(item));
  const rarity = card.requireChild("rarity", Label);
  rarity.setText(new LocalizedString(`item_rarity_${item.description.rarity}`));
  rarity.setFontColor(rarityColour(item));
  for (const [statId, value] of modifiersOf(item)) {
    const row = makeStatRow("ui:items/short_stat.json", statId, value);
    card.setHeight(card.getHeight() + row.getHeight());
    card.requireChild("stats", Widget).addChild(row);
  }
}
