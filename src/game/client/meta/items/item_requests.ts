// Selling and upgrading items. Whatever comes of it, the player ends up with the items that the server holds.

import type { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { ItemsAnswer, Price } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { Server } from "../../../core/network/server";
import { game } from "../../../globals";
import { askServer } from "../../ui/dialogs/ask_server";
import { rereadPlayer } from "../reread_player";
import { adoptItems } from "./adopt_items";
import { EquipmentSaver } from "./equipment_saver";

interface Upgrade {
  item: Item;
  /** What the player agreed to pay. */
  price: Price;
  material: readonly Item[];
}

interface UpgradeOutcome {
  onUpgraded(newItem: Item): void;
  /** Once the player has been told, and the server asked what it holds. */
  onFailed(): void;
}

const askAfterSaves: typeof askServer = (...question) =>
  EquipmentSaver.of(game.PlayerEntity).afterSaves(() => askServer(...question));

/** Dialogs are laid on the host. */
export function sellItem({ id, sellCost = 0 }: Item, host: Widget, onSold: () => void): void {
  askAfterSaves(
    Server.sellItem,
    { itemId: id, softCurrency: sellCost },
    {
      name: "sellItem",
      host,
      onGranted(answer) {
        adoptAnswer(answer);
        onSold();
      },
    },
  );
}

export function upgradeItem(
  { item, price, material }: Upgrade,
  host: Widget,
  { onUpgraded, onFailed }: UpgradeOutcome,
): void {
  const request = {
    itemId: item.id,
    itemUid: item.description.uid,
    itemRank: item.rank + 1,
    price,
    sourceItems: material.map(({ id }) => id),
  };
  askAfterSaves(Server.upgradeItem, request, {
    name: "upgradeItem",
    host,
    onGranted(answer) {
      adoptAnswer(answer);
      onUpgraded(SerializationService.deserialize<Item>(answer.newItem));
    },
    onFailed: () => rereadPlayer(onFailed),
  });
}

function adoptAnswer({ inventory, itemsDatabase, playerHeroes }: ItemsAnswer): void {
  adoptItems({
    inventory: SerializationService.deserialize(inventory),
    itemsDatabase: SerializationService.deserialize(itemsDatabase),
    playerHeroes: SerializationService.deserialize(playerHeroes),
  });
}
