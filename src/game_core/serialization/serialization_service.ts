import { coreTypes } from "./core_types";
import { TextReader } from "./text_reader";
import { TextWriter } from "./text_writer";

/** The text format in which records travel between client and server and lie in the data files. */
export class SerializationService {
  static serialize(value: unknown): string {
    return new TextWriter(coreTypes).write(value);
  }

  /** For data files: records that name each other are written once and referred to after. */
  static serializeLinked(value: unknown): string {
    return new TextWriter(coreTypes, { references: true }).write(value);
  }

  /**
   * Reads the first value of a text; throws on a malformed one. The caller names the type that it
   * expects and answers for it: the text itself promises nothing.
   */
  static deserialize<T = unknown>(text: string): T {
    return new TextReader(coreTypes, text).read() as T;
  }

  /** For texts that players send: the same, without references, which nobody's client writes. */
  static deserializeUntrusted(text: string): unknown {
    return new TextReader(coreTypes, text, false).read();
  }
}
