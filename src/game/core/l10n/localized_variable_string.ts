import { fillPlaceholders, getString } from "./get_string";
import type { KnownKey } from "./known_key";

/** Numbers, texts, or text objects that are read in the same language. */
export type TextParameters = Record<string, string | number | { toString(): string }>;

/** The text of a key in which "${name}" stands for the parameter of that name. */
export class LocalizedVariableString<Key extends string = string> {
  key: string;

  constructor(
    key?: KnownKey<Key>,
    public parameters: TextParameters = {},
  ) {
    this.key = key ?? "";
  }

  getKey(): string {
    return this.key;
  }

  toString(): string {
    const text = getString(this.key);
    if (text === undefined) return `l ${this.key}`;
    return fillPlaceholders(text, (name) => String(this.parameters[name] ?? ""));
  }
}
