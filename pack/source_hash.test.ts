/*
 * Builds a temporary area whose only file imports a colours file by a `#pack/` name, then rewrites
 * that colours file between calls of sourceHash. Equal text must give equal hashes and changed
 * text different ones.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, relative } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { PROJECT } from "./imported_file";
import { sourceHash } from "./source_hash";

test("an area is made anew when a file changes that it imports by the name of a layer", () => {
  const area = mkdtempSync(join(tmpdir(), "area-"));
  // Lies beside the area's folder, not in it, so that only following the import can find it.
  const shared = `${area}-colours`;
  onTestFinished(() => {
    for (const path of [area, `${shared}.ts`]) rmSync(path, { recursive: true });
  });
  const name = `#pack/${relative(join(PROJECT, "pack"), shared).replaceAll("\\", "/")}`;
  writeFileSync(join(area, "files.ts"), `import { gold } from "${name}";`);
  const hashWith = (gold: string) => {
    writeFileSync(`${shared}.ts`, `export const gold = "${gold}";`);
    return sourceHash(area);
  };
  expect(hashWith("#fc0")).toBe(hashWith("#fc0"));
  expect(hashWith("#fc0")).not.toBe(hashWith("#fa0"));
});
