// The player's items as they look to the hero who is being dressed.
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import {
  type InventoryItem,
  requiredLevelOf,
  unwornItems,
  wornItems,
} from "../../../client/ui/items/inventory_item";
import { usableFirst } from "../../../client/ui/items/item_order";

const SCREEN = "Inventory";

export function ownItems(player: Player, hero: PlayerHero): (InventoryItem & { slot: number })[] {
  return wornItems(player, hero, SCREEN).map((worn) => ({ ...worn, equippedOnCurrentHero: true }));
}

/** What nobody wears, sorted. With the records of what he wears himself: those and the other heroes' too. */
export function listedItems(
  player: Player,
  hero: PlayerHero,
  own?: readonly InventoryItem[],
): InventoryItem[] {
  const isTooHigh = ({ item }: InventoryItem) => requiredLevelOf(item) > hero.levelId;
  const wornBy = (playerHero: PlayerHero): readonly InventoryItem[] =>
    playerHero.heroId === hero.heroId
      ? (own ?? [])
      : wornItems(player, playerHero, SCREEN).map((worn) => ({
          item: worn.item,
          playerHero,
          equippedOnAnotherHero: true,
          notAvailable: isTooHigh(worn),
        }));
  return [
    ...unwornItems(player, SCREEN).map((free) => ({ ...free, notAvailable: isTooHigh(free) })),
    ...(own ? player.getPlayerHeroes().flatMap(wornBy) : []),
  ].sort(usableFirst(hero.levelId));
}
