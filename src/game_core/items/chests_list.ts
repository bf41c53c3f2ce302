import type { ChestDatabase } from "../model/databases/chest_database";
import type { Chest } from "./chest";

/** How many containers of each kind somebody holds. */
export class ChestsList {
  /** Counts by container id. */
  chests = new Map<string, number>();

  addChest(id: string): void {
    this.chests.set(id, (this.chests.get(id) ?? 0) + 1);
  }

  getChests(): Map<string, number> {
    return this.chests;
  }

  /** Each as often as it is held; nothing in the place of one that the provider lacks. */
  getChestsArray(provider: Pick<ChestDatabase, "getChest">): (Chest | undefined)[] {
    return [...this.chests].flatMap(([id, count]) =>
      Array.from({ length: count }, () => provider.getChest(id)),
    );
  }

  getChestsNumber(): number {
    return [...this.chests.values()].reduce((sum, count) => sum + count, 0);
  }
}
