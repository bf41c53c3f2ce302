import { existsSync } from "node:fs";
import { join } from "node:path";
import { describe, expect, test } from "vitest";
import { BuiltPack } from "./built_pack";
import { CHECKS } from "./checks";

const BUILD = join(import.meta.dirname, "..", "build");

// `npm test` builds the pack first; a single test run may go without it.
describe.skipIf(!existsSync(join(BUILD, "res/ui.json")))("the built pack", () => {
  const pack = new BuiltPack(BUILD);
  // One of them loads all sources of the pack, which takes its time on a busy machine.
  test.each(Object.entries(CHECKS))(
    "%s",
    async (_name, check) => {
      expect(await check(pack)).toEqual([]);
    },
    60_000,
  );
});
