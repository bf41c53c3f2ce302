import type { Dictionary } from "../fight/dictionary";
import type { ValueArray } from "../fight/value_array";

export type PropertyValue = number | string | boolean | Dictionary | ValueArray | null;

/** Tuning values of an ability, skill, effect or consumable by name. Wraps the given map itself. */
export class PropertyMap {
  map: Map<string, PropertyValue>;

  constructor(map: Map<string, PropertyValue> = new Map()) {
    this.map = map;
  }

  put(key: string, value: PropertyValue): void {
    this.map.set(key, value);
  }

  get(key: string): PropertyValue | undefined {
    return this.map.get(key);
  }

  exists(key: string): boolean {
    return this.map.has(key);
  }

  keys(): Iterable<string> {
    return this.map.keys();
  }

  getMap(): Map<string, PropertyValue> {
    return this.map;
  }
}
