import { Serializer } from "./serializer";

/** Reads and writes JSON text. */
export class JsonSerializer extends Serializer<string> {
  constructor() {
    super(JSON.stringify, JSON.parse);
  }
}
