// A typed set of parts that come and go while the program runs. Reading one that is not there says so
// instead of handing out nothing.

interface Operations<Parts> {
  /** For the few who run while a part may be missing. */
  has(name: keyof Parts): boolean;
  drop(name: keyof Parts): void;
  clear(): void;
}

export type Registry<Parts extends object> = Parts & Operations<Parts>;

/** `label` is how the code reaches the registry, for the error texts. */
export function createRegistry<Parts extends object>(label: string): Registry<Parts> {
  const parts = new Map<PropertyKey, unknown>();
  const operations: Operations<Parts> = {
    has: (name) => parts.get(name) !== undefined,
    drop: (name) => void parts.delete(name),
    clear: () => parts.clear(),
  };
  return new Proxy(operations, {
    get(_, name) {
      if (Object.hasOwn(operations, name)) return Reflect.get(operations, name);
      const part = parts.get(name);
      if (part === undefined && typeof name === "string") {
        throw new Error(`${label}.${name} is not there yet, or not any more`);
      }
      return part;
    },
    set(_, name, part) {
      parts.set(name, part);
      return true;
    },
  }) as Registry<Parts>;
}
