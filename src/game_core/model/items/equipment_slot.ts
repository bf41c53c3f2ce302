/** One of the places in which a hero wears an item. */
export class EquipmentSlot {
  constructor(
    public index: number,
    public itemId: number | null,
  ) {}

  getIndex(): number {
    return this.index;
  }

  getItemId(): number | null {
    return this.itemId;
  }

  isEmpty(): boolean {
    return this.itemId === null || this.itemId === undefined;
  }

  removeItemId(): void {
    this.itemId = null;
  }
}
