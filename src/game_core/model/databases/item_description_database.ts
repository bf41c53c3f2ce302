/*
 * Stores item descriptions by uid, for one, several or all at once.
 */
import type { ItemDescription } from "../../items/item_description";
import { addEntry } from "./add_entry";

export class ItemDescriptionDatabase {
  /** In the order stored. */
  map = new Map<string, ItemDescription>();

  add(item: ItemDescription): void {
    addEntry(this.map, item.uid, item, "ItemDescriptionDatabase", "item");
  }

  get(uid: string): ItemDescription | undefined {
    return this.map.get(uid);
  }

  getMany(uids: readonly string[]): (ItemDescription | undefined)[] {
    // The result has the length and order of the uids given, with undefined in the place of an
    // unknown one.
    return uids.map((uid) => this.get(uid));
  }

  getAll(): ItemDescription[] {
    return [...this.map.values()];
  }
}
