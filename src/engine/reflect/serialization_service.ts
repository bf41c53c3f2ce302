import { JsonSerializer } from "./json_serializer";
import { ObjectSerializer } from "./object_serializer";

/** Reads layouts that come as JSON text or as a parsed record, such as those in a server's answer. */
export const SerializationService = {
  serialize(object: object): string {
    return new JsonSerializer().serialize(object);
  },

  deserialize(data: unknown): unknown {
    if (typeof data === "string") return new JsonSerializer().deserialize(data);
    if (typeof data === "object" && data !== null) return new ObjectSerializer().deserialize(data);
    throw new Error(`Invalid data type (${data === null ? "null" : typeof data})`);
  },
};
