/**
 * Map from whole number. It travels under another tag than a map from text, and is always walked
 * in ascending key order: levels, items and cost tables rely on it.
 */
export class IntMap<V> extends Map<number, V> {
  #isSorted = true;
  #lastKey = Number.NEGATIVE_INFINITY;

  constructor(entries: Iterable<readonly [number, V]> = []) {
    super();
    for (const [key, value] of entries) this.set(key, value);
  }

  override set(key: number, value: V): this {
    if (!this.has(key)) {
      if (key < this.#lastKey) this.#isSorted = false;
      this.#lastKey = key;
    }
    return super.set(key, value);
  }

  override clear(): void {
    super.clear();
    this.#isSorted = true;
    this.#lastKey = Number.NEGATIVE_INFINITY;
  }

  override entries(): MapIterator<[number, V]> {
    this.#sort();
    return super.entries();
  }

  override keys(): MapIterator<number> {
    this.#sort();
    return super.keys();
  }

  override values(): MapIterator<V> {
    this.#sort();
    return super.values();
  }

  override forEach(visit: (value: V, key: number, map: Map<number, V>) => void): void {
    this.#sort();
    super.forEach(visit);
  }

  override [Symbol.iterator](): MapIterator<[number, V]> {
    return this.entries();
  }

  #sort(): void {
    if (this.#isSorted) return;
    const entries = [...super.entries()].sort(([a], [b]) => a - b);
    this.clear();
    for (const [key, value] of entries) this.set(key, value);
  }
}
