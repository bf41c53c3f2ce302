// Writes values in the tagged text format: one character says what follows.
import { isEnumValue } from "../model/enumeration";
import { bytesToText } from "./byte_text";
import { LinkedList, ObjectMap } from "./collections";
import { IntMap } from "./int_map";
import { MAX_DEPTH } from "./max_depth";
import type { TypeRegistry } from "./type_registry";

/** Larger whole numbers travel as reals. */
const MAX_INT = 2147483647;

/**
 * The reader needs no matching option for full texts; texts with references need a reader that
 * allows them.
 */
export interface WriterOptions {
  /**
   * Writes a record met again as a reference to the first. Data files need it, since a hero's class
   * names itself; what client and server send each other is always written in full.
   */
  readonly references?: boolean;
}

/**
 * Counts texts and values exactly as the reader will, since "R" and "r" carry only those numbers.
 * A writer makes one text: with a second one the numbers would no longer begin at 0.
 */
export class TextWriter {
  private text = "";
  private depth = 0;
  private readonly textNumbers = new Map<string, number>();
  /**
   * Present only when references are wanted; its absence makes writeReference() answer false each
   * time.
   */
  private readonly valueNumbers: Map<object, number> | undefined;
  /** Values that the reader will have counted so far. */
  private valueCount = 0;

  constructor(
    private readonly registry: TypeRegistry,
    { references = false }: WriterOptions = {},
  ) {
    if (references) this.valueNumbers = new Map();
  }

  write(value: unknown): string {
    this.writeValue(value);
    return this.text;
  }

  private writeValue(value: unknown): void {
    switch (typeof value) {
      // Undefined is written as null and comes back as null.
      case "undefined":
        this.text += "n";
        return;
      case "number":
        this.writeNumber(value);
        return;
      case "boolean":
        this.text += value ? "t" : "f";
        return;
      case "string":
        this.writeText(value);
        return;
      case "function":
        this.writeClass(value);
        return;
      case "object":
        if (value === null) this.text += "n";
        else this.writeObject(value);
        return;
      default:
        throw new Error(`Cannot serialize ${String(value)}`);
    }
  }

  private writeNumber(value: number): void {
    // Negative zero equals 0 too and loses its sign here. The order matters: whole numbers beyond
    // the limit, such as 2147483648, fall through to "d".
    if (value === 0) this.text += "z";
    else if (Number.isInteger(value) && Math.abs(value) <= MAX_INT) this.text += `i${value}`;
    else if (Number.isNaN(value)) this.text += "k";
    else if (Number.isFinite(value)) this.text += `d${value}`;
    else this.text += value > 0 ? "p" : "m";
  }

  private writeText(value: string): void {
    const number = this.textNumbers.get(value);
    // Compared with undefined, because the first text has the number 0.
    if (number !== undefined) {
      this.text += `R${number}`;
      return;
    }
    // The size is taken before the text is added, so numbers run from 0 without gaps.
    this.textNumbers.set(value, this.textNumbers.size);
    const encoded = encodeURIComponent(value);
    this.text += `y${encoded.length}:${encoded}`;
  }

  private writeClass(value: object): void {
    const name = this.registry.nameOf(value);
    if (name === undefined) throw new Error("Cannot serialize function");
    this.text += "A";
    this.writeText(name);
  }

  private writeObject(value: object): void {
    if (isEnumValue(value)) {
      this.text += "w";
      this.writeText(value.type);
      this.writeText(value.name);
      this.text += ":0";
      // The reader numbers an enum value each time it reads one. Left out, later references would
      // point one value too early: in a list of an enum value and a record twice, the record is
      // "r2".
      this.valueCount++;
      return;
    }
    // Enumerations and classes take no number in the reader, so they are not counted here either.
    if (this.registry.isEnumeration(value)) {
      this.text += "B";
      this.writeText(value.registeredName);
      return;
    }
    // Must come before the depth check and the contents: a reference is what ends a circle.
    if (this.writeReference(value)) return;
    // Without references a circle is noticed only by its depth.
    if (++this.depth > MAX_DEPTH) {
      throw new Error("Cannot serialize a value that contains itself or lies too deep");
    }
    this.writeContent(value);
    this.depth--;
  }

  private writeReference(value: object): boolean {
    const number = this.valueNumbers?.get(value);
    if (number === undefined) {
      // The number is given before the contents are written, so a record inside itself already
      // finds it. Without the map, the optional call skips the counting as well.
      this.valueNumbers?.set(value, this.valueCount++);
      return false;
    }
    this.text += `r${number}`;
    return true;
  }

  /**
   * Special kinds are tested first; written as a record, a map or a date would lose what it holds.
   */
  private writeContent(value: object): void {
    if (Array.isArray(value)) this.writeList(value);
    else if (value instanceof Map) this.writeMap(value);
    else if (value instanceof Date) this.writeDate(value);
    else if (value instanceof Uint8Array) {
      const encoded = bytesToText(value);
      this.text += `s${encoded.length}:${encoded}`;
    } else if (value instanceof LinkedList) {
      this.text += "l";
      for (const item of value.items) this.writeValue(item);
      this.text += "h";
    } else this.writeRecord(value);
  }

  private writeList(list: readonly unknown[]): void {
    this.text += "a";
    let nulls = 0;
    // Ends a run of nulls: one is "n", more are "u" and their count.
    const writeNulls = () => {
      if (nulls > 0) this.text += nulls === 1 ? "n" : `u${nulls}`;
      nulls = 0;
    };
    for (const item of list) {
      if (item === null || item === undefined) {
        nulls++;
        continue;
      }
      // The run has to be written before the item that follows it, and once more after the loop
      // for nulls at the end.
      writeNulls();
      this.writeValue(item);
    }
    writeNulls();
    this.text += "h";
  }

  private writeMap(map: ReadonlyMap<unknown, unknown>): void {
    const isIntMap = map instanceof IntMap;
    const isObjectMap = map instanceof ObjectMap;
    this.text += isIntMap ? "q" : isObjectMap ? "M" : "b";
    // An IntMap sorts itself when walked, so its text does not depend on the order of insertion.
    for (const [key, value] of map) {
      if (isIntMap) this.text += `:${key}`;
      else if (isObjectMap) this.writeValue(key);
      else if (typeof key === "string") this.writeText(key);
      else throw new Error("Cannot serialize a map of this kind: use IntMap or ObjectMap");
      this.writeValue(value);
    }
    this.text += "h";
  }

  private writeDate(date: Date): void {
    const ms = date.getTime();
    if (Number.isNaN(ms)) throw new Error("Cannot serialize Invalid Date");
    this.text += `v${ms}`;
  }

  private writeRecord(value: object): void {
    const prototype: object | null = Object.getPrototypeOf(value);
    // An object without a prototype is written like a plain one and comes back as a plain one.
    if (prototype === Object.prototype || prototype === null) this.text += "o";
    else {
      // Looks up the exact prototype: a subclass of a registered class needs a name of its own.
      const name = this.registry.nameOf(prototype);
      if (name === undefined) {
        throw new Error(`Cannot serialize ${prototype.constructor.name}: it is not registered`);
      }
      this.text += "c";
      this.writeText(name);
    }
    // Takes own enumerable fields only, so methods and getters of the class stay out of the text.
    for (const [name, field] of Object.entries(value)) {
      this.writeText(name);
      this.writeValue(field);
    }
    this.text += "g";
  }
}
