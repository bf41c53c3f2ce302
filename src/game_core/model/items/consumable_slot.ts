/** One of the places in which a player takes consumables into a fight. */
export class ConsumableSlot {
  /** 0 to 2. */
  index: number;
  id: string | null = null;
  /** How many of it the slot takes along. */
  number = 0;

  constructor(index: number) {
    this.index = index;
  }

  setConsumables(id: string | null, number: number): void {
    this.id = id;
    this.number = number;
  }

  setEmpty(): void {
    this.setConsumables(null, 0);
  }

  isEmpty(): boolean {
    return this.id === null || this.id === undefined;
  }

  getConsumableId(): string | null {
    return this.id;
  }

  getNumber(): number {
    return this.number;
  }
}
