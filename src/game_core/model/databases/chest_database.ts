/*
 * Stores chests by uid; addEntry refuses an empty or repeated uid with an error.
 */
import type { Chest } from "../../items/chest";
import { addEntry } from "./add_entry";

export class ChestDatabase {
  map = new Map<string, Chest>();

  add(chest: Chest): void {
    addEntry(this.map, chest.uid, chest, "ChestDatabase", "chest");
  }

  getChest(uid: string): Chest | undefined {
    return this.map.get(uid);
  }
}
