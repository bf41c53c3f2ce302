// How the core's closed sets of kinds, states and results are made: one shared, immutable value a
// name, compared by identity. The sets themselves are in enums.ts.

/** One value. `Type` is the registered name of its enumeration and keeps kinds apart in the compiler. */
export interface EnumValue<Type extends string = string, Name extends string = string> {
  readonly name: Name;
  /** Place in the declared order, from 0; orders maps keyed by enumeration values. */
  readonly index: number;
  /** Registered name of the enumeration, as it travels in texts. */
  readonly type: Type;
  toString(): Name;
}

class Value<Type extends string, Name extends string> implements EnumValue<Type, Name> {
  constructor(
    readonly type: Type,
    readonly name: Name,
    readonly index: number,
  ) {
    Object.freeze(this);
  }

  toString(): Name {
    return this.name;
  }
}

export type Enumeration<Type extends string, Name extends string> = {
  readonly [N in Name]: EnumValue<Type, N>;
} & {
  readonly registeredName: Type;
  readonly values: readonly EnumValue<Type, Name>[];
  /** The value of that name, for names that come from data. */
  byName(name: string): EnumValue<Type, Name> | undefined;
};

/** The type of all values of an enumeration: `type Target = ValueOf<typeof Target>`. */
export type ValueOf<E> = E extends { readonly values: readonly (infer V)[] } ? V : never;

export function enumeration<const Type extends string, const Name extends string>(
  registeredName: Type,
  names: readonly Name[],
): Enumeration<Type, Name> {
  const values = names.map((name, index) => new Value(registeredName, name, index));
  const byName = new Map<string, EnumValue<Type, Name>>(values.map((value) => [value.name, value]));
  return Object.freeze({
    ...Object.fromEntries(byName),
    registeredName,
    values: Object.freeze(values),
    byName: (name: string) => byName.get(name),
  }) as Enumeration<Type, Name>;
}

export function isEnumValue(value: unknown): value is EnumValue {
  return value instanceof Value;
}
