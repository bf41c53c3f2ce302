/*
 * Stores loot tables by id; addEntry refuses an empty or repeated id, and an unknown one gives
 * undefined.
 */
import type { LootTable } from "../../items/loot_table";
import { addEntry } from "./add_entry";

export class LootTableDatabase {
  map = new Map<string, LootTable>();

  add(table: LootTable): void {
    addEntry(this.map, table.id, table, "LootTableDatabase", "LootTable");
  }

  getLootTable(id: string): LootTable | undefined {
    return this.map.get(id);
  }
}
