/** A formula that cannot be read or worked out. */
export class FormulaError extends Error {
  constructor(
    message: string,
    /** Parse errors only. */
    readonly formula?: string,
    /** Characters before the place of the error. */
    readonly position?: number,
  ) {
    super(message);
  }

  override toString(): string {
    const formula = this.formula === undefined ? "" : ` in expression: "${this.formula}"`;
    const position = this.position === undefined ? "" : ` at position: ${this.position}`;
    return `${this.message}${formula}${position}`;
  }
}
