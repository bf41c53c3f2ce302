/*
 * Holds the entries of one loot table and draws one of them by weight. `pick` adds up the weights
 * anew at each call, so entries added later change the chances of the next draw.
 */
import type { Random } from "../random";
import type { LootTableEntry } from "./loot_table_entry";

export class LootTable {
  static readonly TYPE_ITEMS = "items";
  static readonly TYPE_CONSUMABLES = "consumables";
  static readonly TYPE_CRYSTALS = "crystals";
  static readonly TYPE_CHESTS = "chests";
  static readonly TYPE_CURRENCY = "currency";
  static readonly TYPE_BASE = "base";

  id: string;
  entries: LootTableEntry[] = [];
  declare type: string;

  constructor(id: string) {
    this.id = id;
  }

  addEntry(entry: LootTableEntry): void {
    this.entries.push(entry);
  }

  /** One entry by chance, each as likely as its weight; nothing when no entry weighs anything. */
  pick(random: Random): LootTableEntry | undefined {
    const total = this.entries.reduce((sum, entry) => sum + entry.weight, 0);
    let drawn = Math.floor(random() * total);
    // The draw is used up weight by weight: with weights 1 and 3, a 2 becomes 1 and then -2, which
    // picks the second entry.
    return this.entries.find((entry) => {
      drawn -= entry.weight;
      return drawn < 0;
    });
  }
}
