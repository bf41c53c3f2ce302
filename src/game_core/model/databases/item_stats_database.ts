/*
 * Keeps one row for each item and rank in a plain list, searched from the start at every lookup.
 */
import type { ItemRankTableEntry } from "../../items/item_rank_table_entry";

export class ItemStatsDatabase {
  entries: ItemRankTableEntry[] = [];

  add(entry: ItemRankTableEntry): void {
    this.entries.push(entry);
  }

  get(itemUid: string, rank: number): ItemRankTableEntry | undefined {
    return this.entries.find((entry) => entry.itemUid === itemUid && entry.rank === rank);
  }
}
