// Draws from loot tables by their ids.
import type { LootTableDatabase } from "../model/databases/loot_table_database";
import type { Random } from "../random";
import type { LootTableEntry } from "./loot_table_entry";

export class LootService {
  constructor(
    private readonly tables: Pick<LootTableDatabase, "getLootTable">,
    private readonly random: Random,
  ) {}

  /** Nothing when no entry of the table weighs anything. */
  getLoot(tableId: string): LootTableEntry | undefined {
    const table = this.tables.getLootTable(tableId);
    if (!table) throw new Error(`There is no loot table "${tableId}"`);
    return table.pick(this.random);
  }

  getLootId(tableId: string): string | undefined {
    return this.getLoot(tableId)?.id;
  }
}
