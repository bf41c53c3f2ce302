// What the registry knows of one class of layout files: how to make it and how to set its keys.

export type Constructor<T extends object = object> = new () => T;

/**
 * The keys of a class, in the order in which they are applied. Each setter names the type it expects in
 * its own second parameter; layout_file.ts tells the authors of layout files the same.
 */
export type PropertySetters<T extends object> = Readonly<
  Record<string, (target: T, value: never) => void>
>;

export class Property {
  constructor(private readonly setter: (target: object, value: unknown) => void) {}

  set(target: object, value: unknown): void {
    this.setter(target, value);
  }
}

export class Class {
  private readonly properties: ReadonlyMap<string, Property>;

  constructor(
    readonly scopedName: string,
    private readonly type: Constructor,
    private readonly base: Class | undefined,
    properties: Readonly<Record<string, unknown>>,
  ) {
    this.properties = new Map(
      Object.entries(properties).map(([key, setter]) => [
        key,
        new Property(setter as (target: object, value: unknown) => void),
      ]),
    );
  }

  getScopedName(): string {
    return this.scopedName;
  }

  getBaseClass(): Class | undefined {
    return this.base;
  }

  /** Without those of the base classes. */
  getProperties(): ReadonlyMap<string, Property> {
    return this.properties;
  }

  create(): object {
    return new this.type();
  }

  /**
   * Base classes first, each class in its own order, whatever the order of the record. `read` gives the
   * value of a key afresh for each property; undefined leaves the property alone.
   */
  setProperties(target: object, read: (key: string) => unknown): void {
    this.base?.setProperties(target, read);
    for (const [key, property] of this.properties) {
      const value = read(key);
      if (value !== undefined && value !== null) property.set(target, value);
    }
  }
}
