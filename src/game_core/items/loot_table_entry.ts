/** One possible result of a loot table. */
export class LootTableEntry {
  /** How many it gives. */
  count = 1;

  constructor(
    /** What it gives. */
    public id: string,
    /** Its share among the table's weights. */
    public weight: number,
  ) {}
}
