import { ObjectSerializer } from "./object_serializer";

/** Reads layouts that come as JSON text or as a parsed record, such as those in a server's answer. */
export const SerializationService = {
  deserialize(data: unknown): unknown {
    if (typeof data === "string") return new ObjectSerializer().deserialize(JSON.parse(data));
    if (typeof data === "object" && data !== null) return new ObjectSerializer().deserialize(data);
    throw new Error(`Invalid data type (${data === null ? "null" : typeof data})`);
  },
};
