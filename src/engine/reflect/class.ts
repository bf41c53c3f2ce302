// What the registry knows of one class of layout files: how to make it, and how to read and set its keys.
import { assert } from "#platform/assert";

type Constructor<T extends object = object> = new () => T;

type Operation<T, Signature> = {
  [Name in keyof T]: T[Name] extends Signature ? Name : never;
}[keyof T];

/** The reader and the writer of a key: each an operation of the class by its name, or a function. */
export type Accessors<T> = readonly [
  get: Operation<T, () => unknown> | ((target: T) => unknown),
  set?: Operation<T, (value: never) => unknown> | ((target: T, value: never) => void),
];

/** The keys of a class, in the order in which they are applied. */
export type Properties<T> = Readonly<Record<string, Accessors<T>>>;

type Holder<Name extends string> = { [Key in Name]?: unknown };

/** For a key that is a plain field. */
export function field<Name extends string>(
  name: Name,
): readonly [
  get: (target: Holder<Name>) => unknown,
  set: (target: Holder<Name>, value: never) => void,
] {
  return [
    (target) => target[name],
    (target, value) => {
      target[name] = value;
    },
  ];
}

export class Property {
  constructor(
    private readonly reader: unknown,
    private readonly writer?: unknown,
  ) {}

  get(target: object): unknown {
    return invoke(this.reader, target);
  }

  /** Nothing happens to one that is read-only. */
  set(target: object, value: unknown): void {
    if (!this.isReadonly()) invoke(this.writer, target, value);
  }

  isReadonly(): boolean {
    return this.writer === undefined;
  }
}

function invoke(accessor: unknown, target: object, ...value: unknown[]): unknown {
  if (typeof accessor === "function") return accessor(target, ...value);
  return Reflect.apply(Reflect.get(target, String(accessor)), target, value);
}

export interface ClassOptions<T> {
  /** The scoped name of a class registered before. */
  base?: string;
  properties?: Properties<T>;
  /** Only its subclasses can be made. */
  isAbstract?: boolean;
}

export class Class<T extends object = object> {
  private readonly properties = new Map<string, Property>();
  private readonly isAbstract: boolean;
  private base: Class | undefined;

  constructor(
    readonly scopedName: string,
    private readonly type: abstract new () => T,
    { base, properties = {}, isAbstract = false }: ClassOptions<T>,
    private readonly registry: { GetClass(scopedName: string): Class | undefined },
  ) {
    this.isAbstract = isAbstract;
    if (base !== undefined) this.setBase(base);
    for (const [key, [reader, writer]] of Object.entries(properties)) {
      this.properties.set(key, new Property(reader, writer));
    }
  }

  getScopedName(): string {
    return this.scopedName;
  }

  getConstructor(): abstract new () => T {
    return this.type;
  }

  setBase(scopedName: string): void {
    this.base = this.registry.GetClass(scopedName);
    assert(this.base, `Reflect: ${this.scopedName} has the unknown base ${scopedName}.`);
  }

  getBaseClass(): Class | undefined {
    return this.base;
  }

  /** Without those of the base classes. */
  getProperties(): ReadonlyMap<string, Property> {
    return this.properties;
  }

  /** Base classes first, each class in its own order; a key that two of them declare comes twice. */
  getAllProperties(): [key: string, property: Property][] {
    return [...(this.base?.getAllProperties() ?? []), ...this.properties];
  }

  /** `read` gives the value of a key afresh for each property; nothing leaves the property alone. */
  setProperties(target: object, read: (key: string) => unknown): void {
    this.base?.setProperties(target, read);
    this.properties.forEach((property, key) => {
      const value = read(key);
      if (value !== undefined && value !== null) property.set(target, value);
    });
  }

  findProperty(name: string, searchBase = false): Property | undefined {
    const own = this.properties.get(name);
    return own ?? (searchBase ? this.base?.findProperty(name, true) : undefined);
  }

  create(): T {
    assert(
      !this.isAbstract,
      `Reflect: attempt to instantiate object of abstract class (${this.scopedName}).`,
    );
    return new (this.type as Constructor<T>)();
  }
}
