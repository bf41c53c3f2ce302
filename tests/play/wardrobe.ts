// For visits to the screens with items: known items on known heroes, and the way to their tiles.
import { InventorySlot } from "#game/client/ui/items/inventory_slot";
import { Navigator } from "#game/core/navigation/navigator";
import { game } from "#game/globals";
import type { PlayerState } from "#server/player/player_state";
import type { Query } from "./sight/target";
import type { Visitor } from "./visitor";

/** Ids of the items that `giveWardrobe` makes. */
export const ITEM = {
  worn: 9001,
  wornBest: 9002,
  onSecondHero: 9003,
  spare: 9004,
  spareEpic: 9005,
  tooHigh: 9006,
} as const;

/** The first hero wears two items and the second one; three lie in the inventory before what is there. */
export function giveWardrobe(player: PlayerState): void {
  Object.assign(player.items, {
    [ITEM.worn]: { uid: "common_hp_dDemons_05", rank: 0 },
    [ITEM.wornBest]: { uid: "common_at_crit_05", rank: 3 },
    [ITEM.onSecondHero]: { uid: "common_hp_at_10", rank: 2 },
    [ITEM.spare]: { uid: "common_ap_10", rank: 0 },
    [ITEM.spareEpic]: { uid: "epic_at_ap_dCrystals_10", rank: 4 },
    [ITEM.tooHigh]: { uid: "common_at_40", rank: 0 },
  });
  player.inventory.unshift(ITEM.spare, ITEM.spareEpic, ITEM.tooHigh);
  const [first, second] = player.heroes;
  first?.slots.splice(0, 2, ITEM.worn, ITEM.wornBest);
  second?.slots.splice(0, 1, ITEM.onSecondHero);
}

/** The slot of a grid that holds the item. */
export const inGrid = (itemId: number): Query => ({
  where: (slot) =>
    slot instanceof InventorySlot &&
    slot.index === undefined &&
    slot.getInventoryItem()?.item.id === itemId,
});

export const heroSlot = (index: number): Query => ({
  where: (slot) => slot instanceof InventorySlot && slot.index === index,
});

/** By the hero's place among the player's, or by his id. */
export async function openEquipment(visitor: Visitor, hero: number | string = 0): Promise<void> {
  const heroes = game.Profile.getHeroes();
  const currentPlayerHero =
    typeof hero === "number" ? heroes.getByIndex(hero) : heroes.getByUid(hero);
  if (!currentPlayerHero) throw new Error(`The player has no hero ${hero}`);
  Navigator.showHeroInventory({ currentPlayerHero });
  await visitor.settle();
  await visitor.isOn("InventoryScene");
}

export async function openCollection(visitor: Visitor): Promise<void> {
  Navigator.showEquip();
  await visitor.settle();
  await visitor.isOn("ItemsCollectionScene");
}

/** On the upgrade screen: takes the items into the material, or out of it. */
export async function toggleMaterial(visitor: Visitor, ...itemIds: number[]): Promise<void> {
  for (const itemId of itemIds) {
    await visitor.tap(inGrid(itemId));
    await visitor.tap("btn_ok");
  }
}
