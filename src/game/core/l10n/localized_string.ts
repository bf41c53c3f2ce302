import { textOf } from "./get_string";
import type { KnownKey } from "./known_key";

/** The text of a key, in the language of the moment in which it is shown. */
export class LocalizedString<Key extends string = string> {
  key: string;

  constructor(key?: KnownKey<Key>) {
    this.key = key ?? "";
  }

  getKey(): string {
    return this.key;
  }

  toString(): string {
    return textOf(this.key);
  }
}
