/*
 * Looks up an item kind's numbers at one rank; undefined means none.
 */
import type { ItemRankTableEntry } from "./item_rank_table_entry";

export interface IItemStatsProvider {
  get(itemUid: string, rank: number): ItemRankTableEntry | undefined;
}
