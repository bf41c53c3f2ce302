// One item as the item screens list it, and how such lists are gathered from the player's records.
import type { Item } from "#game_core/model/items/item";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { platform } from "#platform/platform";

/** Each screen fills what it needs, and changes the record in place; an absent flag is false. */
export interface InventoryItem {
  item: Item;
  /** Who wears it. */
  playerHero?: PlayerHero | undefined;
  /** Where no hero is being dressed: worn by anyone. */
  equippedOnAnotherHero?: boolean;
  equippedOnCurrentHero?: boolean;
  /** The level of the hero being dressed is too low for it. */
  notAvailable?: boolean;
  /** Its place on the hero being dressed. */
  slot?: number | undefined;
  /** Its wearer is on a mission. */
  locked?: boolean;
  /** Chosen as material of an upgrade. */
  forUpgrade?: boolean;
}

/** Of these ids. `screen` begins the log's line about an unknown one. */
export function knownItems(
  player: Player,
  ids: readonly number[],
  screen: string,
): InventoryItem[] {
  const items = player.getItemDatabase().getItems(ids);
  return items.flatMap((item) => {
    if (!item) platform.log.log(`${screen}: item was corrupted`);
    return item ? [{ item }] : [];
  });
}

/** What nobody wears, in the inventory's order. */
export function unwornItems(player: Player, screen: string): InventoryItem[] {
  return knownItems(player, player.getInventory().getAll(), screen);
}

/** What the hero wears, in the order of his slots. */
export function wornItems(
  player: Player,
  playerHero: PlayerHero,
  screen: string,
): (InventoryItem & { slot: number })[] {
  return playerHero.getEquipmentSlots().flatMap(({ index, itemId }) => {
    if (typeof itemId !== "number") return [];
    const item = player.getItemDatabase().getItem(itemId);
    if (item) return [{ item, playerHero, slot: index }];
    platform.log.log(`${screen}: item in slot ${index}(${playerHero.heroId}) was corrupted`);
    return [];
  });
}

export function requiredLevelOf({ description }: Item): number {
  return description.requiredLevel ?? 0;
}
