// Turns core records into the containers that travel in fight commands and visual records.
import type { AbilityVisualConfiguration } from "../model/units/ability_visual_configuration";
import { Dictionary } from "./dictionary";
import type { Unit } from "./unit";
import { Value, type ValueItem } from "./value";
import { ValueArray } from "./value_array";

export function convertAbilityVisuals(visuals: AbilityVisualConfiguration): Dictionary {
  const result = new Dictionary();
  const parts = {
    target: visuals.target,
    self: visuals.unit,
    projectiles: visuals.projectiles,
    muzzle: visuals.muzzle,
    flare: visuals.flare,
  };
  for (const [key, map] of Object.entries(parts)) {
    if (map) result.put(key, new Value(Dictionary.fromMap(map)));
  }
  return result;
}

/** The form of every `targets` argument: one {objectId, uid} per unit. */
export function convertAbilityTargets(units: readonly Unit[]): ValueArray {
  return toValueArray(
    units.map((unit) => Dictionary.fromMap({ objectId: unit.objectId, uid: unit.getId() })),
  );
}

export function toValueArray(items: readonly ValueItem[]): ValueArray {
  const array = new ValueArray();
  for (const item of items) array.push(new Value(item));
  return array;
}

export function getSoundFullPath(name: string): string {
  return `audio:${name}`;
}
