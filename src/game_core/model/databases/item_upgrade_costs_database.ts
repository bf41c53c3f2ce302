/*
 * Finds the price of an upgrade in three steps: the rarity picks a table, the level picks an
 * entry, and the entry knows the price by rank.
 */
import type { UpgradeCostTableEntry } from "../../items/upgrade_cost_table_entry";
import { IntMap } from "../../serialization/int_map";
import { Rarity } from "../enums";

/** Upgrade prices by rarity and the item's required level. */
export class ItemUpgradeCostsDatabase {
  commonTable = new IntMap<UpgradeCostTableEntry>();
  rareTable = new IntMap<UpgradeCostTableEntry>();
  epicTable = new IntMap<UpgradeCostTableEntry>();

  addEntry(rarity: Rarity, level: number, entry: UpgradeCostTableEntry): void {
    this.tableOf(rarity).set(level, entry);
  }

  /** -1 for a rank without a price. */
  getCostGold(rarity: Rarity, level: number, rank: number): number {
    return this.entryOf(rarity, level).getCostGold(rank);
  }

  getCostPoints(rarity: Rarity, level: number, rank: number): number {
    return this.entryOf(rarity, level).getCostPoints(rank);
  }

  /**
   * A missing level throws, while a missing rank is left to the entry, which answers -1. Callers
   * must therefore handle both.
   */
  private entryOf(rarity: Rarity, level: number): UpgradeCostTableEntry {
    const entry = this.tableOf(rarity).get(level);
    if (!entry) throw new Error(`No upgrade prices for ${rarity} items of level ${level}`);
    return entry;
  }

  private tableOf(rarity: Rarity): IntMap<UpgradeCostTableEntry> {
    if (rarity === Rarity.Common) return this.commonTable;
    // Epic is what remains of the three rarities; a fourth would land in its table unless it got a
    // branch here.
    return rarity === Rarity.Rare ? this.rareTable : this.epicTable;
  }
}
