// Notes beside the built pack which sources it was made of.
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { areaNames } from "./areas";
import { sourceHash } from "./source_hash";
import { isWritten, writeWhole } from "./write_whole";

/** By area. */
type Hashes = Readonly<Record<string, string>>;

const noteIn = (output: string) => join(output, "sources.json");

export function noteSources(output: string, built: Hashes): void {
  writeWhole(noteIn(output), JSON.stringify({ ...readNote(output), ...built }));
}

/** Reads all sources: about a second. */
export function isOutdated(output: string): boolean {
  const built = readNote(output);
  return areaNames().some((area) => built[area] !== sourceHash(join(import.meta.dirname, area)));
}

function readNote(output: string): Hashes {
  const note = noteIn(output);
  return isWritten(note) ? JSON.parse(readFileSync(note, "utf8")) : {};
}
