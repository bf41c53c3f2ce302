// Records that the client sends as texts of the core's own format.

import { TutorialStatus } from "#game_core/model/enums";
import type { ConsumableInventory } from "#game_core/model/items/consumable_inventory";
import { SerializationService } from "#game_core/serialization/serialization_service";
import { BadRequest, int, list, nullable, object, type Shape, text, uid } from "./shape";

/** No honest text comes near it. */
const MAX_LENGTH = 50_000;

/** A text that holds what the shape asks for. */
function tagged<T>(shape: Shape<T>): Shape<T> {
  return (value, path) => {
    const content = text(MAX_LENGTH)(value, path);
    let held: unknown;
    try {
      held = SerializationService.deserializeUntrusted(content);
    } catch {
      throw new BadRequest(`${path} is not readable`);
    }
    return shape(held, path);
  };
}

/** A map, or a plain record with the same keys. */
function mapOf<T>(item: Shape<T>): Shape<Map<string, T>> {
  return (value, path) => {
    if (typeof value !== "object" || value === null) throw new BadRequest(`${path} must be a map`);
    const entries = value instanceof Map ? [...value] : Object.entries(value);
    return new Map(
      entries.map(([key, held]) => {
        if (typeof key === "object") throw new BadRequest(`${path} must have plain keys`);
        return [String(key), item(held, `${path}.${key}`)];
      }),
    );
  };
}

/** What a fight is to start with: slot and consumable. How many are held the server knows itself. */
export const consumableSlots = tagged(list(object({ index: int(0, 2), id: nullable(uid) }), 3));

/** Amounts by consumable id. */
export const consumableStock: Shape<ConsumableInventory["items"]> = (value, path) =>
  tagged(object({ items: mapOf(int(0)) }))(value, path).items;

export const consumablePack = tagged(object({ uid, amount: int(1) }));

const health: Shape<number> = (value, path) => {
  if (typeof value !== "number" || Number.isNaN(value)) {
    throw new BadRequest(`${path} must be a number`);
  }
  return value;
};

/** Hit points left, by "health_0" and on. */
export const heroesHealth = tagged(mapOf(object({ storage: health })));

const tutorialStatus: Shape<string> = (value, path) => {
  const status = TutorialStatus.values.find((known) => known === value);
  if (!status) throw new BadRequest(`${path} must be a tutorial's status`);
  return status.name;
};

export const tutorialState = tagged(
  object({ passedSteps: list(uid, 200), status: tutorialStatus }),
);
