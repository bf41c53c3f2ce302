// A page that names what is no longer there misleads whoever comes new.
import { existsSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { expect, test } from "vitest";

/**
 * Taken from this file's own folder, so the test doesn't depend on where it is started.
 */
const root = resolve(import.meta.dirname, "..");
const read = (path: string) => readFileSync(join(root, path), "utf8");

test.each(["README.md", "ARCHITECTURE.md"])(
  "%s names only paths and commands that exist",
  (page) => {
    const text = read(page);
    // Paths come from lines that begin with one, as in a listing of folders, and from words in
    // backquotes.
    const paths = [
      ...text.matchAll(/^((?:src|server|pack|tests|index)[\w/.]*)\s/gm),
      ...text.matchAll(/`((?:src|server|pack|tests|scripts)\/[\w/.]*)`/g),
    ].map((match) => match[1]!);
    const { scripts } = JSON.parse(read("package.json")) as { scripts: Record<string, string> };
    const commands = [...text.matchAll(/npm (?:run )?([a-z:]+)/g)].map((match) => match[1]!);
    // Comparing lists rather than counts makes a failure print the names that are gone.
    expect(paths.filter((path) => !existsSync(join(root, path)))).toEqual([]);
    expect(commands.filter((command) => !(command in scripts))).toEqual([]);
  },
);
