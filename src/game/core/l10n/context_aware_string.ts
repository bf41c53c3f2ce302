import { fillPlaceholders, textOf } from "./get_string";

/** Free text in which "${key}" stands for the key's text. */
export class ContextAwareString {
  constructor(public text = "") {}

  toString(): string {
    return fillPlaceholders(this.text, textOf);
  }
}
