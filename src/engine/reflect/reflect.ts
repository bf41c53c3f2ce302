// The classes that layout files may name. The framework's own are entered by the application, those of
// the client by its start code.
import { assert } from "#platform/assert";
import { Class, type Constructor, type PropertySetters } from "./class";

class Registry {
  private readonly classes = new Map<string, Class>();

  /** `base` is the scoped name of a class registered before. */
  AddClass<T extends object>(
    scopedName: string,
    type: Constructor<T>,
    { base, properties = {} }: { base?: string; properties?: PropertySetters<T> } = {},
  ): Class {
    assert(!this.classes.has(scopedName), `Reflect: ${scopedName} class is already added to DB.`);
    const baseClass = base === undefined ? undefined : this.classes.get(base);
    assert(base === undefined || baseClass, `Reflect: ${scopedName} has the unknown base ${base}.`);
    const added = new Class(scopedName, type, baseClass, properties);
    this.classes.set(scopedName, added);
    return added;
  }

  GetClass(scopedName: string): Class | undefined {
    return this.classes.get(scopedName);
  }
}

export const reflect = new Registry();
