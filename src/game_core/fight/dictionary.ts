// Text-keyed map of values: command arguments and nested visual records.
import { Value, ValueContainer, type ValueItem } from "./value";

export type PlainMap =
  ReadonlyMap<string, ValueItem> | { readonly [key: string]: ValueItem | undefined };

export class Dictionary extends ValueContainer {
  impl = new Map<string, Value>();

  /**
   * Wraps each plain item in a `Value`. Entries are copied into a new map, so keys added to the
   * source later do not appear here.
   */
  static fromMap(map: PlainMap): Dictionary {
    const dictionary = new Dictionary();
    const entries = map instanceof Map ? map : Object.entries(map as { [key: string]: ValueItem });
    for (const [key, item] of entries) dictionary.impl.set(key, new Value(item));
    return dictionary;
  }

  get containerKind() {
    return "dictionary" as const;
  }

  put(key: string, value: Value): void {
    this.impl.set(key, value);
  }

  get(key: string): Value | undefined {
    return this.impl.get(key);
  }

  exists(key: string): boolean {
    return this.impl.has(key);
  }

  /**
   * A live, single-use iterator in order of insertion: keys put in during the walk are visited
   * too.
   */
  keys(): Iterable<string> {
    return this.impl.keys();
  }

  /**
   * Undefined for a missing key; for a present one the conversion is left to `Value`.
   */
  getNumber(key: string): number | undefined {
    return this.impl.get(key)?.asNumber();
  }

  getString(key: string): string | undefined {
    return this.impl.get(key)?.asString();
  }
}
