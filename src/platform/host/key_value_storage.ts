// Small texts that outlast the program.

export interface KeyValueStorage {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/**
 * Answers from memory, since some keys are read at every drawn text. Portals may forbid the page's storage
 * inside their frames: then memory is all there is, without an error.
 */
export class RememberedStorage implements KeyValueStorage {
  private readonly memory = new Map<string, string | null>();

  /** `openStorage` may throw, and so may each call to what it returns. */
  constructor(private readonly openStorage?: () => KeyValueStorage) {}

  getItem(key: string): string | null {
    const known = this.memory.get(key);
    if (known !== undefined) return known;
    const stored = this.attempt((storage) => storage.getItem(key)) ?? null;
    this.memory.set(key, stored);
    return stored;
  }

  setItem(key: string, value: string): void {
    this.memory.set(key, String(value));
    this.attempt((storage) => storage.setItem(key, String(value)));
  }

  removeItem(key: string): void {
    this.memory.set(key, null);
    this.attempt((storage) => storage.removeItem(key));
  }

  private attempt<Result>(use: (storage: KeyValueStorage) => Result): Result | undefined {
    try {
      return this.openStorage && use(this.openStorage());
    } catch {
      return undefined;
    }
  }
}
