// Tells whether the sources of one area of the pack have changed since the last build.
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync } from "node:fs";
import { join, relative } from "node:path";
import { importedFile, isPackage, PROJECT } from "./imported_file";

/**
 * The first group holds the name in a static import or export, the second that in a dynamic
 * import. Statements starting with `import type` or `export type` are passed over, as they leave
 * nothing at run time. `[^;]*?` also crosses line breaks, for imports spread over several lines.
 */
const IMPORT =
  /^(?:import|export)\s(?!type\b)[^;]*?["']([^"']+)["']|\bimport\(\s*["']([^"']+)["']/gm;

/** Covers all files of the area's folder, everything they import, and the versions of packages used. */
export function sourceHash(areaFolder: string): string {
  const seen = new Set<string>();
  const packages = new Set<string>();
  const waiting = filesBelow(areaFolder);
  for (let file = waiting.pop(); file !== undefined; file = waiting.pop()) {
    // Files may import each other in a circle; without this check the loop would not end.
    if (seen.has(file)) continue;
    seen.add(file);
    // Other files, such as pictures, still count in the hash but are not searched for imports.
    if (!/\.(ts|mjs|js)$/.test(file)) continue;
    for (const match of readFileSync(file, "utf8").matchAll(IMPORT)) {
      const name = match[1] ?? match[2] ?? "";
      const imported = importedFile(name, file);
      if (imported) waiting.push(imported);
      else if (isPackage(name)) packages.add(packageOf(name));
    }
  }
  const hash = createHash("sha256");
  // Sorting keeps the order of discovery out of the hash, and relative paths keep out where the
  // project lies.
  for (const file of [...seen].sort())
    hash.update(relative(PROJECT, file)).update(readFileSync(file));
  for (const name of [...packages].sort()) hash.update(`${name} ${installedVersion(name)}`);
  return hash.digest("hex");
}

function filesBelow(folder: string): string[] {
  // Leaves out tests and files named exactly `check.ts`; one that a source imports still enters
  // through the import.
  return readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((name) => !/(\.test|(^|[\\/])check)\.ts$/.test(name))
    .map((name) => join(folder, name))
    .filter((path) => statSync(path).isFile());
}

function packageOf(specifier: string): string {
  return specifier.split("/", specifier.startsWith("@") ? 2 : 1).join("/");
}

function installedVersion(name: string): string {
  const description = join(PROJECT, "node_modules", name, "package.json");
  if (!existsSync(description)) return "";
  return (JSON.parse(readFileSync(description, "utf8")) as { version: string }).version;
}
