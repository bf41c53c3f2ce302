import { fillPlaceholders, getString } from "./get_string";

/** Numbers, texts, or text objects that are read in the same language. */
export type TextParameters = Record<string, string | number | { toString(): string }>;

/** The text of a key in which "${name}" stands for the parameter of that name. */
export class LocalizedVariableString {
  constructor(
    public key = "",
    public parameters: TextParameters = {},
  ) {}

  getKey(): string {
    return this.key;
  }

  toString(): string {
    const text = getString(this.key);
    if (text === undefined) return `l ${this.key}`;
    return fillPlaceholders(text, (name) => String(this.parameters[name] ?? ""));
  }
}
