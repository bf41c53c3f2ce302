// One value of the fight's command protocol and of the catalogue's visual records.
import type { Dictionary } from "./dictionary";
import type { ValueArray } from "./value_array";

export type ValueItem =
  string | number | boolean | Dictionary | ValueArray | ValueContainer | null | undefined;

/** Base of the two nested kinds, so that `Value` can tell them from plain objects without importing them. */
export abstract class ValueContainer {
  abstract get containerKind(): "dictionary" | "array";
}

/**
 * Plain objects, functions, symbols and bigints throw. Any number passes, NaN included.
 */
export function assertValueItem(item: unknown): asserts item is ValueItem {
  switch (typeof item) {
    case "string":
    case "number":
    case "boolean":
    case "undefined":
      return;
    default:
      // `typeof null` is "object", so null arrives here and has to be let through by name.
      if (item !== null && !(item instanceof ValueContainer)) throw new Error("Bad value type");
  }
}

/** `storage` travels to the server under this name. */
export class Value {
  storage: ValueItem;

  constructor(item?: ValueItem) {
    // Goes through `set` so that the first value is checked like later ones; without an argument
    // the value counts as null.
    this.set(item);
  }

  set(item: ValueItem): void {
    assertValueItem(item);
    this.storage = item;
  }

  isNull(): boolean {
    return this.storage === undefined || this.storage === null;
  }

  asBoolean(): boolean {
    // The readers never convert: 0, "" or null throws here instead of reading as false.
    if (typeof this.storage !== "boolean") throw this.notA("boolean");
    return this.storage;
  }

  asNumber(): number {
    if (typeof this.storage !== "number") throw this.notA("number");
    return this.storage;
  }

  asString(): string {
    if (typeof this.storage !== "string") throw this.notA("text");
    return this.storage;
  }

  asArray(): ValueArray {
    const item = this.storage;
    // The `instanceof` test must come first, since reading `containerKind` from null or undefined
    // would throw a TypeError instead of the error below.
    if (!(item instanceof ValueContainer) || item.containerKind !== "array")
      throw this.notA("list");
    return item as ValueArray;
  }

  asDictionary(): Dictionary {
    const item = this.storage;
    if (!(item instanceof ValueContainer) || item.containerKind !== "dictionary") {
      throw this.notA("dictionary");
    }
    return item as Dictionary;
  }

  /**
   * Returns the error for the caller to throw, so that the compiler sees the branch end and
   * narrows `storage` after it. Text "5" read as a number gives "Value is not a number: 5"; a
   * container is named by its kind.
   */
  private notA(kind: string): Error {
    const item = this.storage;
    const held = item instanceof ValueContainer ? item.containerKind : String(item);
    return new Error(`Value is not a ${kind}: ${held}`);
  }
}
