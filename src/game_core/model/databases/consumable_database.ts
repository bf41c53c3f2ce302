/*
 * Stores consumable descriptions by id, refusing empty and repeated ids through addEntry.
 */
import type { ConsumableDescription } from "../items/consumable_description";
import type { IConsumableProvider } from "../providers";
import { addEntry } from "./add_entry";

export class ConsumableDatabase implements IConsumableProvider {
  /** In the order stored. */
  map = new Map<string, ConsumableDescription>();

  add(consumable: ConsumableDescription): void {
    addEntry(this.map, consumable.id, consumable, "ConsumableDatabase", "consumable");
  }

  getConsumable(id: string): ConsumableDescription | undefined {
    return this.map.get(id);
  }

  getConsumables(): ConsumableDescription[] {
    // A new array, so callers may sort or cut it without touching the map; the descriptions in it
    // are shared.
    return [...this.map.values()];
  }
}
