import type { Item } from "../model/items/item";
import type { Player } from "../model/player/player";
import type { Modifier } from "../model/units/modifier";
import type { IItemStatsProvider } from "./i_item_stats_provider";
import type { IItemUpgradeCostsProvider } from "./i_item_upgrade_costs_provider";
import { ItemFactory } from "./item_factory";

/** Prices, previews and decides the upgrade of one item to its next rank. */
export class Caldron {
  readonly upgradeCostGold: number;
  /** Fusion points that the consumed items must bring. */
  readonly upgradeCostPoints: number;
  /** The item as it will be. */
  readonly newItem: Item;

  constructor(
    stats: IItemStatsProvider,
    costs: IItemUpgradeCostsProvider,
    readonly itemForUpgrade: Item,
    private readonly player: Player,
  ) {
    const { description, rank } = itemForUpgrade;
    const price = [description.rarity, description.requiredLevel ?? 0, rank + 1] as const;
    this.upgradeCostGold = costs.getCostGold(...price);
    this.upgradeCostPoints = costs.getCostPoints(...price);
    this.newItem = new ItemFactory(stats).fillItem(description, rank + 1);
  }

  getNewModifiers(): Modifier[] {
    return this.newItem.modifiers;
  }

  /**
   * Takes the items out of the inventory and gives the upgraded one, or nothing when the upgrade is
   * refused. The caller takes the gold and stores the new item.
   */
  produce(gold: number, itemsToConsume: readonly Item[]): Item | undefined {
    const points = itemsToConsume.reduce((sum, item) => sum + item.fusionPoints, 0);
    const isPaid = gold === this.upgradeCostGold && points >= this.upgradeCostPoints;
    if (!isPaid || !this.isAllowed(gold, itemsToConsume)) return undefined;
    for (const item of [...itemsToConsume, this.itemForUpgrade]) {
      this.player.inventory.removeItem(item.id);
    }
    return this.newItem;
  }

  /** Only what the player holds, each item once; worn items are no material. */
  private isAllowed(gold: number, itemsToConsume: readonly Item[]): boolean {
    const { inventory, localItemDatabase, playerResources } = this.player;
    const isOwned = (item: Item) => localItemDatabase.getItem(item.id) === item;
    const ids = new Set([this.itemForUpgrade, ...itemsToConsume].map((item) => item.id));
    return (
      gold >= 0 &&
      gold <= playerResources.softCurrency &&
      ids.size === itemsToConsume.length + 1 &&
      isOwned(this.itemForUpgrade) &&
      itemsToConsume.every((item) => isOwned(item) && inventory.itemIds.includes(item.id))
    );
  }
}
