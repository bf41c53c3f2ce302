/*
 * Stores heroes by id, refusing empty and repeated ids, and can be loaded whole from a text.
 */
import type { IHeroProvider } from "../providers";
import type { Hero } from "../units/hero";
import { addEntry } from "./add_entry";
import { LoadableDatabase } from "./loadable_database";

export class HeroDatabase extends LoadableDatabase implements IHeroProvider {
  /** In the order stored. */
  map = new Map<string, Hero>();

  add(hero: Hero): void {
    addEntry(this.map, hero.id, hero, "HeroDatabase", "hero");
  }

  getHero(id: string): Hero | undefined {
    return this.map.get(id);
  }

  getAll(): Hero[] {
    // The array is new at each call, but the heroes are the stored ones.
    return [...this.map.values()];
  }
}
