// The tiles of rewards, wherever loot is listed. A tap opens the loot's card; the tag is the entry.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import type { Item } from "#game_core/model/items/item";
import type { Size } from "#platform/geometry";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { LootDescriptionModal } from "../../../modals/rewards/loot_description_modal";
import { rarityPlate, showItemIcon } from "../items/item_looks";
import { NumberFormatter } from "../numbers/number_formatter";
import { Utils } from "../utils";
import { CURRENCY_HEAPS, type LootEntry } from "./loot_entry";

/** Of every tile with its caption. One that is made narrower, down to 120, breaks its caption earlier. */
export const REWARD_TILE_SIZE: Size = { width: 170, height: 206 };

/** Without its caption a tile is only as large as its picture; currency keeps its sum. */
export function createRewardTile(entry: LootEntry, { hasCaption = true } = {}): Button {
  const tile = buildTile(entry);
  const caption = tile.findChildByName("name_lbl");
  if (caption && !hasCaption) {
    caption.setHidden(true);
    tile.setSize(tile.requireChild("slot", Image).getSize());
  }
  tile.setTag(entry);
  tile.onClicked.connect(() => Navigator.showModal(new LootDescriptionModal(entry)));
  return tile;
}

function buildTile(entry: LootEntry): Button {
  switch (entry.type) {
    case "item":
      return buildItemTile(entry.item);
    case "exp_sphere":
    case "consumable": {
      const tile = loadLayout("ui:shared/consumable_block.json", Button);
      tile.requireChild("consumable_icon", Image).setBitmap(entry.item.bigIconResourceId);
      tile.requireChild("name_lbl", Label).setText(new LocalizedString(entry.item.consumableName));
      tile.requireChild("amount_lbl", Label).setText(String(entry.amount ?? 1));
      return tile;
    }
    default: {
      const tile = loadLayout("ui:shared/currency_block.json", Button);
      const sum = NumberFormatter.numberToStringWithSpace(entry.item);
      tile.requireChild("icon", Image).setBitmap(CURRENCY_HEAPS[entry.type]);
      tile.requireChild("currency_amount_lbl", Label).setText(sum);
      return tile;
    }
  }
}

function buildItemTile(item: Item): Button {
  const tile = loadLayout("ui:shared/item_block.json", Button);
  tile.requireChild("slot", Image).setBitmap(rarityPlate(item));
  showItemIcon(tile.requireChild("icon", Image), item);
  tile.requireChild("level_lbl", Label).setText(String(item.description.requiredLevel ?? ""));
  tile.requireChild("name_lbl", Label).setText(Utils.getItemName(item.description));
  return tile;
}
