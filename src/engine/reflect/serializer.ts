// Between objects and the records of layout and animation-controller files; each reading gives new objects.
import { platform } from "#platform/platform";
import type { Class } from "./class";
import { reflect } from "./reflect";
import { setSource, sourceOf } from "./source";

/**
 * Readonly because a layout's record is shared: `Assets.load` gives the same object at every call,
 * so a change made while reading would show in the next load.
 */
type PlainRecord = Readonly<Record<string, unknown>>;

/**
 * The format is left to the two functions, so that `read` and `write` deal with parsed records
 * alone; `ObjectSerializer` passes functions that change nothing.
 */
export class Serializer<Written> {
  constructor(
    /** Applied to what was written. */
    private readonly deflate: (record: unknown) => Written,
    /** Applied before reading. */
    private readonly inflate: (data: Written) => unknown,
  ) {}

  serialize(object: unknown): Written {
    return this.deflate(write(object));
  }

  /** With a type, the result is checked to be one: `deserialize(record, Widget)`. */
  deserialize(data: Written): unknown;
  deserialize<T extends object>(data: Written, type: abstract new (...args: never[]) => T): T;
  deserialize(data: Written, type?: abstract new (...args: never[]) => object): unknown {
    const result = read(this.inflate(data));
    // The id is looked up for `data`, not for what `inflate` made of it; text has none. Only the
    // root is marked here.
    setSource(result, sourceOf(data));
    // A root of an unregistered class was read as undefined, so it fails here when a type is asked
    // for.
    if (type && !(result instanceof type)) {
      const kind = result instanceof Object ? result.constructor.name : typeof result;
      throw new Error(`${sourceOf(data) ?? "The record"} describes ${kind}, not ${type.name}`);
    }
    return result;
  }
}

function read(value: unknown): unknown {
  if (typeof value !== "object") return value;
  // A key set to null thus reads like an absent one.
  if (value === null) return undefined;
  if (Array.isArray(value)) return value.map(read);
  if (!isPlainRecord(value)) return value;
  // `__class` wins when a record has both special keys.
  if ("__class" in value) return readInstance(value);
  if ("__factory" in value) return callFactory(value);
  // The members are replaced in a copy, which leaves the shared record as it was.
  const copy: Record<string, unknown> = { ...value };
  for (const key of Object.keys(copy)) copy[key] = read(copy[key]);
  return copy;
}

function readInstance(record: PlainRecord): object | undefined {
  const type = classNamed(record.__class);
  const instance = type?.create();
  // A key is read when the class asks for it; below an unregistered class nothing is read.
  if (instance) type?.setProperties(instance, (key) => read(record[key]));
  return instance;
}

/** An operation of a new factory gets the other keys of the record, each read. */
function callFactory({ __factory, __method, ...parameters }: PlainRecord): unknown {
  const factory = classNamed(__factory)?.create();
  if (!factory) return undefined;
  const method: unknown = Reflect.get(factory, String(__method));
  if (typeof method !== "function") {
    throw new Error(`Factory ${__factory} has no operation "${__method}"`);
  }
  // Both special keys are gone from `parameters`, so `read` treats it as a plain record and does
  // not come back here.
  return method.call(factory, read(parameters));
}

function write(value: unknown): unknown {
  if (typeof value === "function") throw new Error("Serializer: cannot serialize function");
  if (typeof value !== "object" || value === null) return value ?? undefined;
  if (Array.isArray(value)) return value.map(write);
  // The constructor must match exactly: an instance of an unregistered subclass is not written as
  // its base but handed on unchanged.
  const type = reflect.FindClass(value.constructor);
  if (!type) return isPlainRecord(value) ? writeMembers(Object.entries(value)) : value;
  // Properties of the base and read-only ones are included.
  const members = type
    .getAllProperties()
    .map(([key, property]) => [key, property.get(value)] as const);
  return { __class: type.getScopedName(), ...writeMembers(members) };
}

function writeMembers(members: readonly (readonly [string, unknown])[]): PlainRecord {
  return Object.fromEntries(members.map(([key, member]) => [key, write(member)]));
}

function classNamed(name: unknown): Class | undefined {
  const found = reflect.GetClass(String(name));
  // Logged and not thrown, so that one unknown name costs its own part of the tree and not the
  // whole layout.
  if (!found) {
    platform.log.error(`Class name ${name} is not registered in the reflection database.`);
  }
  return found;
}

/** Instances that a factory's caller put into a record pass through unread. */
function isPlainRecord(value: unknown): value is PlainRecord {
  if (typeof value !== "object" || value === null) return false;
  const prototype: unknown = Object.getPrototypeOf(value);
  // Parsed JSON objects have `Object.prototype`, while an instance of a class has the prototype of
  // that class.
  return prototype === Object.prototype || prototype === null;
}
