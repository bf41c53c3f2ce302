import type { Dictionary } from "../../fight/dictionary";
import type { ValueArray } from "../../fight/value_array";

export type VisualValue = number | string | boolean | Dictionary | ValueArray;

/** Visual settings by name; what the names mean belongs to the units' visual configuration. */
export type VisualMap = Map<string, VisualValue>;
