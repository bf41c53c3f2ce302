import { Item } from "../model/items/item";
import type { IItemStatsProvider } from "./i_item_stats_provider";
import type { ItemDescription } from "./item_description";

/** Shared by all factories. The ids are this program's own: owned items get theirs from the server. */
let nextId = 0;

export class ItemFactory {
  constructor(private readonly stats: IItemStatsProvider) {}

  /** A new item of that kind at a rank that the stats know. */
  fillItem(description: ItemDescription, rank: number): Item {
    const entry = this.stats.get(description.uid, rank);
    if (!entry) throw new Error(`Item "${description.uid}" has no stats of rank ${rank}`);
    const item = new Item(nextId++, rank, description);
    item.maxRank = this.maxRankOf(description.uid);
    item.sellCost = entry.sellCost;
    item.fusionPoints = entry.fusionPoints;
    item.refreshModifiers(entry.modifiers);
    return item;
  }

  /** Ranks count from 1 up to the first gap. */
  private maxRankOf(uid: string): number {
    let rank = 0;
    while (this.stats.get(uid, rank + 1)) rank++;
    return rank;
  }
}
