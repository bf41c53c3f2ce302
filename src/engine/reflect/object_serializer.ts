import { Serializer } from "./serializer";

/** Reads and writes parsed records. */
export class ObjectSerializer extends Serializer<unknown> {
  constructor() {
    super(
      (record) => record,
      (record) => record,
    );
  }
}
