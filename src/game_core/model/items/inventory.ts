/** The items that no hero wears, by id, in the order added. */
export class Inventory {
  size = 9999;
  itemIds: number[] = [];

  /** A full inventory ignores the id. */
  addItemId(id: number): void {
    if (this.itemIds.length < this.size) this.itemIds.push(id);
  }

  /** All or, when they do not fit, none. */
  addItemIds(ids: readonly number[]): void {
    if (this.itemIds.length + ids.length <= this.size) this.itemIds.push(...ids);
  }

  getItemId(index: number): number | undefined {
    return this.itemIds[index];
  }

  getAll(): number[] {
    return this.itemIds;
  }

  /** Takes out the first occurrence. */
  removeItem(id: number): void {
    const index = this.itemIds.indexOf(id);
    if (index >= 0) this.itemIds.splice(index, 1);
  }
}
