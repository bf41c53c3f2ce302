// Ordered list of values: target lists, frame lists.
import { type Value, ValueContainer } from "./value";

export class ValueArray extends ValueContainer {
  impl: Value[] = [];

  get containerKind() {
    return "array" as const;
  }

  push(value: Value): void {
    this.impl.push(value);
  }

  /** Drops the last value; readers use `at`. */
  pop(): void {
    this.impl.pop();
  }

  set(index: number, value: Value): void {
    this.checkRange(index);
    this.impl[index] = value;
  }

  at(index: number): Value {
    this.checkRange(index);
    return this.impl[index]!;
  }

  length(): number {
    return this.impl.length;
  }

  private checkRange(index: number): void {
    if (!(index >= 0 && index < this.impl.length)) throw new Error("Out of range");
  }
}
