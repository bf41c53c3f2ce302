/** What a modifier's value does to a stat; travels as a number. */
export const ModifierType = { Flat: 1, Increase: 2, Decrease: 3 } as const;
export type ModifierType = (typeof ModifierType)[keyof typeof ModifierType];

/**
 * One change to one stat, shared by all attributes that it affects.
 * The value is an amount for flat ones, else a fraction: 0.05 is five per cent.
 */
export class Modifier {
  constructor(
    public type: ModifierType,
    public statId: string,
    public value: number,
  ) {}

  getType(): ModifierType {
    return this.type;
  }

  getAttributeId(): string {
    return this.statId;
  }

  getValue(): number {
    return this.value;
  }
}
