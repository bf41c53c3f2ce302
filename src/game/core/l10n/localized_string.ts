import { textOf } from "./get_string";

/** The text of a key, in the language of the moment in which it is shown. */
export class LocalizedString {
  constructor(public key = "") {}

  getKey(): string {
    return this.key;
  }

  toString(): string {
    return textOf(this.key);
  }
}
