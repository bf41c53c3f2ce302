/** The text format knows every database, so a database is handed its reader: `SerializationService`. */
interface Reader {
  deserialize(text: string): unknown;
}

/** A database that can be read whole from a text. */
export abstract class LoadableDatabase {
  static load<Database>(this: new () => Database, text: string, reader: Reader): Database {
    const read = reader.deserialize(text);
    if (read instanceof this) return read;
    throw new Error(`The text holds no ${this.name}`);
  }
}
