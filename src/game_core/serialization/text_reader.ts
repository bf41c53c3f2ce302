// Reads values in the tagged text format. The text comes from outside: whatever it holds, reading
// takes time in proportion to its length and ends with a value or an error.
import type { EnumValue } from "../model/enumeration";
import { textToBytes } from "./byte_text";
import { LinkedList, ObjectMap } from "./collections";
import { IntMap } from "./int_map";
import { MAX_DEPTH } from "./max_depth";
import type { RecordClass, RegisteredEnumeration, TypeRegistry } from "./type_registry";

/** A few characters can ask for any number of nulls: one text gets no more than this. */
const MAX_COUNTED_NULLS = 100000;

/**
 * Anchored at both ends, so it must be given exactly the 19 characters of a date and time.
 */
const DATE_TIME = /^(\d{4})-(\d\d)-(\d\d) (\d\d):(\d\d):(\d\d)$/;
/**
 * Sticky: it matches only at lastIndex, which spares copying the rest of the text. The object is
 * shared by all readers, so lastIndex has to be set before each use.
 */
const REAL_CHARACTERS = /[0-9+,\-./eE]*/y;

/**
 * Reads by recursion: one character picks the method, and that method calls read() again for what
 * lies inside. A reader serves one text, since "R" and "r" count from its beginning.
 */
export class TextReader {
  private position = 0;
  private depth = 0;
  private countedNulls = 0;
  /**
   * Decoded texts in the order read, class and field names included; "R0" is the first of them.
   */
  private readonly texts: string[] = [];
  /** What "r" may refer to, in the order begun. */
  private readonly values: unknown[] = [];

  constructor(
    private readonly registry: TypeRegistry,
    private readonly text: string,
    /** Without references a value is a tree: walking it ends, and writing it grows no larger. */
    private readonly allowsReferences = true,
  ) {}

  /**
   * Reads one value and leaves the position right behind it. Simple values return at once; what
   * can hold others goes through the depth count below.
   */
  read(): unknown {
    const start = this.position;
    const tag = this.text[this.position++] ?? "";
    switch (tag) {
      case "n":
        return null;
      case "t":
        return true;
      case "f":
        return false;
      case "z":
        return 0;
      case "k":
        return Number.NaN;
      case "p":
        return Number.POSITIVE_INFINITY;
      case "m":
        return Number.NEGATIVE_INFINITY;
      case "i":
        return this.readInt();
      case "d":
        return this.readReal();
      case "y":
        return this.readText();
      case "R":
        return this.readListed(this.texts, "Invalid string reference");
      case "r":
        // An empty list makes every index fail, so a forbidden reference gives the same error as a
        // wrong one.
        return this.readListed(this.allowsReferences ? this.values : [], "Invalid reference");
    }
    // Counted before going deeper: 500 structures may lie in each other, and the 501st fails at
    // its own tag.
    if (++this.depth > MAX_DEPTH) throw this.invalidChar(start);
    const value = this.readStructure(tag, start);
    this.depth--;
    return value;
  }

  private readStructure(tag: string, start: number): unknown {
    switch (tag) {
      case "a":
        return this.readList();
      case "o":
        return this.readFields(this.begin({}));
      case "c":
        return this.readFields(this.readInstance());
      case "w":
        return this.readEnumValue();
      case "j":
        return this.readEnumValueByIndex();
      case "b":
        return this.readTextMap();
      case "q":
        return this.readIntMap();
      case "M":
        return this.readObjectMap();
      case "l":
        return this.readLinkedList();
      case "v":
        return this.readDate();
      case "s":
        return this.readBytes();
      case "A":
        return this.readClass();
      case "B":
        return this.readEnumeration();
      case "C":
        // No class writes its own content, so none can be read.
        this.readInstance();
        throw new Error("Invalid custom data");
      case "x":
        throw this.sentError(this.read());
      default:
        throw this.invalidChar(start);
    }
  }

  /**
   * Gives the value the next number for "r". Containers must be passed here before their contents
   * are read, because the writer numbers them in that order and the contents may refer back to
   * them.
   */
  private begin<T>(value: T): T {
    this.values.push(value);
    return value;
  }

  /** Moves past the character when it is the next one. */
  private skip(character: string): boolean {
    // Behind the end of the text this compares with undefined and gives false, so the loops that
    // wait for a closing character go on to read(), which throws.
    if (this.text[this.position] !== character) return false;
    this.position++;
    return true;
  }

  private invalidChar(position: number): Error {
    return new Error(`Invalid char ${this.text[position] ?? ""} at position ${position}`);
  }

  private sentError(value: unknown): Error {
    // Objects are not turned into text, since a record may hold a "toString" field that is no
    // function. The cause keeps the value itself.
    return new Error(typeof value === "object" ? "Error sent" : String(value), { cause: value });
  }

  /** Digits after an optional "-"; none mean 0. */
  private readInt(): number {
    const isNegative = this.skip("-");
    let value = 0;
    for (;;) {
      const digit = this.text.charCodeAt(this.position) - 48;
      // Written as a negation so that NaN, which charCodeAt gives at the end of the text, ends the
      // loop too.
      if (!(digit >= 0 && digit <= 9)) break;
      // Nothing stops a large number: beyond 2^53 it loses digits, and a very long one becomes
      // Infinity. Callers check the range themselves.
      value = value * 10 + digit;
      this.position++;
    }
    // Subtracting from 0 keeps "-0" from becoming negative zero.
    return isNegative ? 0 - value : value;
  }

  private readReal(): number {
    REAL_CHARACTERS.lastIndex = this.position;
    // The whole run is passed over even if parseFloat uses only its start: "1,5" moves three
    // characters and gives 1. An empty run gives NaN.
    const characters = REAL_CHARACTERS.exec(this.text)?.[0] ?? "";
    this.position += characters.length;
    return Number.parseFloat(characters);
  }

  private readText(): string {
    const encoded = this.readCounted("Invalid string length");
    // "+" must become a space before decoding, or the plus sign that "%2B" stands for would be
    // lost as well. A broken "%" sequence makes decodeURIComponent throw.
    const text = /[%+]/.test(encoded) ? decodeURIComponent(encoded.replaceAll("+", " ")) : encoded;
    this.texts.push(text);
    return text;
  }

  /** A length, ":" and so many characters. */
  private readCounted(error: string): string {
    const length = this.readInt();
    const start = this.position + 1;
    // slice() would quietly return less than asked for, so the length is compared first. In
    // "y9:abc" 9 characters are wanted and 3 are left.
    if (!this.skip(":") || length < 0 || length > this.text.length - start) throw new Error(error);
    this.position = start + length;
    return this.text.slice(start, this.position);
  }

  private readListed<T>(list: readonly T[], error: string): T {
    const index = this.readInt();
    // Only what has been read already can be named, so an index equal to the list's length fails.
    if (!(index >= 0 && index < list.length)) throw new Error(error);
    return list[index]!;
  }

  private readList(): unknown[] {
    const list = this.begin<unknown[]>([]);
    while (!this.skip("h")) {
      const start = this.position;
      if (!this.skip("u")) {
        list.push(this.read());
        continue;
      }
      const count = this.readInt();
      // Added up over the whole text, so many short runs are limited like one long run. A negative
      // count must not win back allowance.
      this.countedNulls += Math.max(count, 0);
      if (this.countedNulls > MAX_COUNTED_NULLS) throw this.invalidChar(start);
      for (let added = 0; added < count; added++) list.push(null);
    }
    return list;
  }

  private readFields(record: object): object {
    while (!this.skip("g")) {
      // Gives the end of the text an error of its own; read() would report an invalid character.
      if (this.position >= this.text.length) throw new Error("Invalid object");
      const name = this.readKey();
      const value = this.read();
      // Never through a setter, and never to the prototype: a field is the record's own.
      if (name in record) {
        // Names that the record inherits, such as "toString", come here, and so does a name that
        // is repeated: the later value replaces the earlier.
        Object.defineProperty(record, name, {
          value,
          writable: true,
          enumerable: true,
          configurable: true,
        });
      } else (record as Record<string, unknown>)[name] = value;
    }
    return record;
  }

  private readKey(): string {
    const key = this.read();
    if (typeof key !== "string") throw new Error("Invalid object key");
    return key;
  }

  /** Without its constructor: a record has the fields of its text and no others. */
  private readInstance(): object {
    return this.begin(Object.create(this.readClass().prototype) as object);
  }

  private readClass(): RecordClass {
    const name = this.read();
    const type = this.registry.classNamed(name);
    if (!type) throw new Error(`Class not found ${nameText(name)}`);
    return type;
  }

  private readEnumeration(): RegisteredEnumeration {
    const name = this.read();
    const enumeration = this.registry.enumerationNamed(name);
    if (!enumeration) throw new Error(`Enum not found ${nameText(name)}`);
    return enumeration;
  }

  private readEnumValue(): EnumValue {
    const enumeration = this.readEnumeration();
    const name = nameText(this.read());
    // Parameters are read before the name is looked up, so a missing ":" is reported ahead of an
    // unknown name.
    const parameterCount = this.readParameters();
    const value = enumeration.byName(name);
    if (!value) throw new Error(`No such constructor ${name}`);
    return this.sharedValue(value, parameterCount);
  }

  private readEnumValueByIndex(): EnumValue {
    const enumeration = this.readEnumeration();
    this.position++;
    const index = this.readInt();
    // An index outside the list, negative ones included, gives undefined and ends in the error
    // below.
    const value = enumeration.values[index];
    if (!value) throw new Error(`Unknown enum index ${enumeration.registeredName}@${index}`);
    return this.sharedValue(value, this.readParameters());
  }

  /** Moves past the parameters and counts them. */
  private readParameters(): number {
    if (!this.skip(":")) throw new Error("Invalid enum format");
    const count = this.readInt();
    // The count may be far larger than the text, but read() throws at the end of the text, which
    // bounds the loop.
    for (let read = 0; read < count; read++) this.read();
    return count;
  }

  private sharedValue(value: EnumValue, parameterCount: number): EnumValue {
    if (parameterCount > 0) throw new Error(`Constructor ${value.name} does not need parameters`);
    // Returns the enumeration's own object, not a copy. It takes a number for "r" even when it was
    // met before, just as the writer counts it.
    return this.begin(value);
  }

  private readTextMap(): Map<string, unknown> {
    const map = this.begin(new Map<string, unknown>());
    // Arguments are evaluated from left to right, so the key is read before its value.
    while (!this.skip("h")) map.set(this.readKey(), this.read());
    return map;
  }

  private readIntMap(): IntMap<unknown> {
    const map = this.begin(new IntMap<unknown>());
    // Keys are bare digits after a ":", without a tag: "q:3y1:xh" holds "x" under 3.
    while (this.skip(":")) map.set(this.readInt(), this.read());
    if (!this.skip("h")) throw new Error("Invalid IntMap format");
    return map;
  }

  private readObjectMap(): ObjectMap<object, unknown> {
    const map = this.begin(new ObjectMap<object, unknown>());
    while (!this.skip("h")) map.set(this.read() as object, this.read());
    return map;
  }

  private readLinkedList(): LinkedList<unknown> {
    const list = this.begin(new LinkedList<unknown>());
    while (!this.skip("h")) list.items.push(this.read());
    return list;
  }

  /** Milliseconds since 1970, or a date and time in UTC. */
  private readDate(): Date {
    const start = this.position;
    // Four digits and a "-" mark the written form; a plain count of milliseconds has no "-" there.
    const isWritten = /^\d{4}-/.test(this.text.slice(start, start + 5));
    const date = new Date(isWritten ? this.readDateTime() : this.readReal());
    // Catches an empty or unreadable number as well as one beyond the range of Date.
    if (Number.isNaN(date.getTime())) throw this.invalidChar(start);
    return this.begin(date);
  }

  private readDateTime(): number {
    const parts = DATE_TIME.exec(this.text.slice(this.position, this.position + 19));
    if (!parts) return Number.NaN;
    this.position += 19;
    const [year, month, day, hour, minute, second] = parts.slice(1).map(Number);
    // Date.UTC counts months from 0, so July, written 07, is passed as 6.
    return Date.UTC(year!, month! - 1, day, hour, minute, second);
  }

  private readBytes(): Uint8Array {
    const start = this.position;
    const bytes = textToBytes(this.readCounted("Invalid bytes length"));
    if (!bytes) throw this.invalidChar(start);
    return this.begin(bytes);
  }
}

/** A name as errors show it. */
function nameText(name: unknown): string {
  return typeof name === "string" ? name : `(${typeof name})`;
}
