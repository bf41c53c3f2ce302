import type { ConsumableDescription } from "../model/items/consumable_description";

/** One consumable slot of a fight party. */
export class ConsumableSlot {
  readonly index: number;
  consumable: ConsumableDescription | undefined;
  /** Uses left. */
  number = 0;
  /** Set by the first use in this fight and never cleared. */
  isUsed = false;

  constructor(index: number) {
    this.index = index;
  }

  setConsumable(consumable: ConsumableDescription, number: number): void {
    this.consumable = consumable;
    this.number = number;
  }

  remove(): void {
    this.number--;
  }

  setUsed(value: boolean): void {
    this.isUsed = value;
  }
}
