import { IntMap } from "../../serialization/int_map";
import type { Inventory } from "../items/inventory";
import type { Item } from "../items/item";
import type { IItemProvider } from "../providers";

/** Every item that the player owns, worn or not. */
export class RangedItemDatabase implements IItemProvider {
  map = new IntMap<Item>();

  add(item: Item): void {
    if (this.map.has(item.id)) {
      throw new Error(`RangeItemDatabase : item with id=${item.id} already exist`);
    }
    this.map.set(item.id, item);
  }

  getItem(id: number): Item | undefined {
    return this.map.get(id);
  }

  /** One entry an id, in the given order. */
  getItems(ids: readonly number[]): (Item | undefined)[] {
    return ids.map((id) => this.map.get(id));
  }

  /** In ascending id order. */
  getAll(): Item[] {
    return [...this.map.values()];
  }

  removeItem(item: Item): void {
    this.map.delete(item.id);
  }

  sellItem(item: Item, inventory: Inventory): void {
    inventory.removeItem(item.id);
    this.removeItem(item);
  }
}
