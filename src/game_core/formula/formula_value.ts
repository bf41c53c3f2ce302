// The values that formulas work with and how they turn into one another.
import { FormulaError } from "./formula_error";

/** Not available: no value. */
export const NA = Symbol("NA");
/** Not meaningful. */
export const NM = Symbol("NM");

export type FormulaValue = number | boolean | string | typeof NA | typeof NM;

/** Texts that stand for a value, in any letter case. */
export const WORDS: ReadonlyMap<string, FormulaValue> = new Map<string, FormulaValue>([
  ["null", NA],
  ["na", NA],
  ["nm", NM],
  ["true", true],
  ["false", false],
]);

/** Every part may be missing, so that "-" is a number too, though none that counts. */
const NUMBER = /^[+-]?\d*(\.\d*)?([eE][+-]?\d*)?$/;

/** What a text stands for that was given as a variable or stands in quotes. */
export function valueFromText(text: string): FormulaValue {
  if (text === "") return NA;
  const word = WORDS.get(text.toLowerCase());
  if (word !== undefined) return word;
  return NUMBER.test(text) ? Number.parseFloat(text) : text;
}

export function valueToText(value: FormulaValue): string {
  if (value === NA) return "na";
  if (value === NM) return "nm";
  return String(value);
}

export function toReal(value: FormulaValue): number {
  return typeof value === "number" ? value : cannotConvert(value, "Float");
}

/** 32 bits with sign. */
export function toInt(value: FormulaValue): number {
  return typeof value === "number" ? value | 0 : cannotConvert(value, "Int");
}

export function toBoolean(value: FormulaValue): boolean {
  if (typeof value === "boolean") return value;
  if (typeof value === "number") return value !== 0;
  return typeof value === "string" ? value.toLowerCase() === "true" : cannotConvert(value, "Bool");
}

function cannotConvert(value: FormulaValue, kind: string): never {
  let from = value === NA ? "NA" : "NM";
  if (typeof value === "boolean") from = "Bool";
  if (typeof value === "string") from = "String";
  throw new FormulaError(`cannot convert ${from} to ${kind}`);
}
