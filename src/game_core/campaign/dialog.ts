/*
 * Gathers a dialogue's phrases in the order they are added; getPhrases returns the live list, so
 * changes to it change the dialogue.
 */
import type { DialogPhrase } from "./dialog_phrase";

/** A story dialogue. */
export class Dialog {
  id: string;
  phrases: DialogPhrase[] = [];

  constructor(id: string) {
    this.id = id;
  }

  addPhrase(phrase: DialogPhrase): void {
    this.phrases.push(phrase);
  }

  getPhrases(): DialogPhrase[] {
    return this.phrases;
  }
}
