import type { Item } from "#game_core/model/items/item";
import type { ItemState } from "./player_state";
import type { Turn } from "./turn";

/** New items with ids of their own, into the inventory. A kind that the data lack is left out. */
export function giveItems(
  { player, store, world, records }: Turn,
  kinds: readonly ItemState[],
): Item[] {
  return kinds.flatMap(({ uid, rank }) => {
    if (!world.makeItem(0, uid, rank)) return [];
    const id = store.nextId("item");
    player.items[id] = { uid, rank };
    player.inventory.push(id);
    return records.item(id) ?? [];
  });
}
