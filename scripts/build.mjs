// Builds the pack and the page, unless neither they nor any source was touched since the last time.
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root, runTool } from "./install.mjs";

const SOURCES = [
  "pack",
  "src",
  "index.html",
  "package.json",
  "package-lock.json",
  "tsconfig.json",
  "vite.config.ts",
];
const RESULTS = ["build/res", "build/server_bundles", "dist"];
const STAMP = join(root, "build", ".built");
const STEPS = [
  ["Looking through pictures and sounds ...", "tsx", ["pack/build.ts"]],
  ["Building the page ...", "vite", ["build", "--logLevel", "warn"]],
];

/** Ends the program when a step fails. */
export function buildWhatChanged() {
  // Taken before the build: what is edited meanwhile is built the next time.
  const sources = fingerprint(SOURCES);
  const stamp = () => `${sources} ${fingerprint(RESULTS)}`;
  if (existsSync(STAMP) && readFileSync(STAMP, "utf8") === stamp()) return;
  for (const [title, tool, args] of STEPS) {
    console.log(title);
    const status = runTool(tool, args);
    if (status !== 0) process.exit(status);
  }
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
