/*
 * Checks that a build folder whose sources note and bundle manifests are all empty files yields no
 * manifests and counts as outdated, rather than failing when empty text is parsed as JSON.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { BuiltPack } from "./built_pack";
import { isOutdated } from "./built_sources";
import { BUNDLES } from "./bundles";

test("what a power cut has left empty counts as not built", () => {
  const folder = mkdtempSync(join(tmpdir(), "norvale-pack-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const name of ["sources.json", ...BUNDLES.map(({ manifest }) => manifest)]) {
    // Manifests lie in a subfolder, which must exist before writing.
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), "");
  }
  expect(new BuiltPack(folder).manifests.size).toBe(0);
  expect(isOutdated(folder)).toBe(true);
});
