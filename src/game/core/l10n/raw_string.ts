/** A text that is the same in every language. */
export class RawString {
  constructor(public text = "") {}

  toString(): string {
    return this.text;
  }
}
