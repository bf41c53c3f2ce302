// Looks are written as plain values in the tables of heroes, mobs and abilities and become the
// containers that fight commands carry. Each call makes new containers: no two records share one.
import { Dictionary } from "../fight/dictionary";
import { toValueArray } from "../fight/player_utils";
import type { VisualMap, VisualValue } from "../model/units/visual_map";

export type LookValue = string | number | boolean | readonly LookValue[] | Look;
export interface Look {
  readonly [key: string]: LookValue;
}

export function toLookMap(look: Look): VisualMap {
  return new Map(Object.entries(look).map(([key, value]) => [key, toVisualValue(value)]));
}

function toVisualValue(value: LookValue): VisualValue {
  if (typeof value !== "object") return value;
  if (isList(value)) return toValueArray(value.map(toVisualValue));
  return Dictionary.fromMap(toLookMap(value));
}

function isList(value: LookValue): value is readonly LookValue[] {
  return Array.isArray(value);
}

/** Ids of an animation's frames: the first one, then counting up, written with as many digits. */
export function frames(first: string, lastNumber: number): string[] {
  const digits = /\d+$/.exec(first)?.[0];
  if (!digits) throw new Error(`Frame id "${first}" does not end in a number`);
  const stem = first.slice(0, -digits.length);
  const ids: string[] = [];
  for (let number = Number(digits); number <= lastNumber; number++) {
    ids.push(stem + `${number}`.padStart(digits.length, "0"));
  }
  return ids;
}
