// Reads the catalogue's records of how shots, blows and abilities look.
import type { Dictionary } from "#game_core/fight/dictionary";
import { toValueArray } from "#game_core/fight/player_utils";
import type { Value } from "#game_core/fight/value";
import type { ValueArray } from "#game_core/fight/value_array";
import type { Point } from "#platform/geometry";
import type { SpriteAnimationRecord } from "../client/effects/sprite_animation";

export function need(record: Dictionary, key: string): Value {
  const value = record.get(key);
  if (!value) throw new Error(`The visual record lacks "${key}"`);
  return value;
}

export function needText(record: Dictionary, key: string): string {
  return need(record, key).asString();
}

/** A record within the record. */
export function partOf(record: Dictionary, key: string): Dictionary | undefined {
  const value = record.get(key);
  return value && !value.isNull() ? value.asDictionary() : undefined;
}

/** One picture or several. */
export function framesOf(record: Dictionary, key = "resource_id"): ValueArray {
  const value = need(record, key);
  return typeof value.storage === "string" ? toValueArray([value.storage]) : value.asArray();
}

type Numbers = Partial<Pick<SpriteAnimationRecord, "scale" | "delta" | "iterations">>;

/** What has no default must be in the record. */
export function animationOf(record: Dictionary, defaults: Numbers = {}): SpriteAnimationRecord {
  const read = (key: keyof Numbers) =>
    record.getNumber(key) ?? defaults[key] ?? need(record, key).asNumber();
  return {
    resId: framesOf(record),
    scale: read("scale"),
    angle: record.getNumber("angle") ?? 0,
    delta: read("delta"),
    iterations: read("iterations"),
  };
}

/** From 0 to 1, counted from the lower left corner. */
export function anchorOf(record: Dictionary, fallback?: number): Point {
  const read = (key: string) => record.getNumber(key) ?? fallback ?? need(record, key).asNumber();
  return { x: read("anchor_x"), y: read("anchor_y") };
}
