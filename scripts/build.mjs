// Builds the pack and the page, unless neither they nor any source was touched since the last time.
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root, startTool } from "./install.mjs";

const SOURCES = [
  "pack",
  "src",
  "index.html",
  "CREDITS.md",
  "package.json",
  "package-lock.json",
  "tsconfig.json",
  "vite.config.ts",
];
const RESULTS = ["build/res", "build/server_bundles", "dist"];
const STAMP = join(root, "build", ".built");

/** Ends the program when one of the two fails. */
export async function buildWhatChanged() {
  // Taken before the build: what is edited meanwhile is built the next time.
  const sources = fingerprint(SOURCES);
  const stamp = () => `${sources} ${fingerprint(RESULTS)}`;
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === stamp()) return;
  console.log("Building the page, its pictures and sounds ...");
  const statuses = await Promise.all([
    startTool("tsx", ["pack/build.ts"]),
    startTool("vite", ["build", "--logLevel", "warn"]),
  ]);
  const failed = statuses.find((status) => status !== 0);
  if (failed !== undefined) process.exit(failed);
  writeFileSync(STAMP, stamp());
}

/** Of the names, sizes and times of these files and of all in these folders. */
function fingerprint(paths) {
  const hash = createHash("sha256");
  const add = (path) => {
    const found = statSync(path, { throwIfNoEntry: false });
    if (!found?.isDirectory()) hash.update(`${path} ${found?.size} ${found?.mtimeMs}\n`);
    else for (const name of readdirSync(path).sort()) add(join(path, name));
  };
  for (const path of paths) add(join(root, path));
  return hash.digest("hex");
}
