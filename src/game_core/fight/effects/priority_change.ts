import { Effect } from "./effect";

/** Makes auto-attacks choose its target with a fixed chance, or leave it alone. */
export class PriorityChange extends Effect {
  private value = 0;

  override init(): void {
    this.value = this.calcValue("value");
  }

  /** From 0 to 1. */
  getValue(): number {
    return this.value;
  }
}
