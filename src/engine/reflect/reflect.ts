// The classes that layout files may name. The framework's own are entered by the application, those of
// the client by its start code.
import { assert } from "#platform/assert";
import { Class, type ClassOptions } from "./class";

class Registry {
  private readonly classes = new Map<string, Class>();

  AddClass<T extends object>(
    scopedName: string,
    type: abstract new () => T,
    options: NoInfer<ClassOptions<T>> = {},
  ): Class<T> {
    assert(!this.classes.has(scopedName), `Reflect: ${scopedName} class is already added to DB.`);
    const added = new Class(scopedName, type, options, this);
    this.classes.set(scopedName, added);
    return added;
  }

  AddAbstractClass<T extends object>(
    scopedName: string,
    type: abstract new () => T,
    options: NoInfer<ClassOptions<T>> = {},
  ): Class<T> {
    return this.AddClass(scopedName, type, { ...options, isAbstract: true });
  }

  GetClass(scopedName: string): Class | undefined {
    return this.classes.get(scopedName);
  }

  FindClass(type: unknown): Class | undefined {
    return [...this.classes.values()].find((known) => known.getConstructor() === type);
  }
}

export const reflect = new Registry();
