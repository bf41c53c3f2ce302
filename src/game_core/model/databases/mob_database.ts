/*
 * Stores mobs by id for lookup in a fight; addEntry guards the ids, and the inherited load reads
 * the whole database from a text.
 */
import type { IMobProvider } from "../providers";
import type { Mob } from "../units/mob";
import { addEntry } from "./add_entry";
import { LoadableDatabase } from "./loadable_database";

export class MobDatabase extends LoadableDatabase implements IMobProvider {
  /** In the order stored. */
  map = new Map<string, Mob>();

  add(mob: Mob): void {
    addEntry(this.map, mob.id, mob, "MobDatabase", "mob");
  }

  getMob(id: string): Mob | undefined {
    return this.map.get(id);
  }
}
