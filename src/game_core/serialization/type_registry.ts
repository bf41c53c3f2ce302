// Which class or enumeration a name in a text means, and back.
import type { EnumValue } from "../model/enumeration";

export type RecordClass = abstract new (...args: never[]) => object;

/** An enumeration as the text format sees it. */
export interface RegisteredEnumeration {
  readonly registeredName: string;
  readonly values: readonly EnumValue[];
  byName(name: string): EnumValue | undefined;
}

export class TypeRegistry {
  private readonly classes = new Map<string, RecordClass>();
  private readonly classNames = new Map<object, string>();
  private readonly enumerations = new Map<string, RegisteredEnumeration>();

  constructor(
    classes: Readonly<Record<string, RecordClass>>,
    enumerations: readonly RegisteredEnumeration[],
  ) {
    for (const [name, type] of Object.entries(classes)) {
      this.classes.set(name, type);
      this.classNames.set(type.prototype, name);
    }
    for (const type of enumerations) this.enumerations.set(type.registeredName, type);
  }

  classNamed(name: unknown): RecordClass | undefined {
    return typeof name === "string" ? this.classes.get(name) : undefined;
  }

  /** Name of the class itself, or of the class that a record belongs to when its prototype is given. */
  nameOf(classOrPrototype: object): string | undefined {
    const prototype =
      typeof classOrPrototype === "function"
        ? (classOrPrototype as RecordClass).prototype
        : classOrPrototype;
    return this.classNames.get(prototype);
  }

  enumerationNamed(name: unknown): RegisteredEnumeration | undefined {
    return typeof name === "string" ? this.enumerations.get(name) : undefined;
  }

  isEnumeration(value: object): value is RegisteredEnumeration {
    const name = (value as Partial<RegisteredEnumeration>).registeredName;
    return name !== undefined && this.enumerations.get(name) === value;
  }
}
