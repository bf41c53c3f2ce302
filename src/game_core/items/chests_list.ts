/** How many containers of each kind somebody holds. */
export class ChestsList {
  /** Counts by container id. */
  chests = new Map<string, number>();

  addChest(id: string): void {
    this.chests.set(id, (this.chests.get(id) ?? 0) + 1);
  }

  getChestsNumber(): number {
    return [...this.chests.values()].reduce((sum, count) => sum + count, 0);
  }
}
