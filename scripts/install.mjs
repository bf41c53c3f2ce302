// Installs the packages when they are missing or the lock file has changed since. Uses nothing but Node itself.
import { spawn, spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { fileURLToPath } from "node:url";

export const root = fileURLToPath(new URL("..", import.meta.url));

export function run(command, args, options = {}) {
  return spawnSync(command, args, { cwd: root, stdio: "inherit", ...options }).status ?? 1;
}

/** Programs of the installed packages. Node runs them itself: a shell of Windows would stumble over their paths. */
const TOOLS = {
  biome: "@biomejs/biome/bin/biome",
  tsc: "typescript/bin/tsc",
  tsx: "tsx/dist/cli.mjs",
  vite: "vite/bin/vite.js",
  vitest: "vitest/vitest.mjs",
};
const toolPath = (name) => `${root}node_modules/${TOOLS[name]}`;

export function runTool(name, args, options) {
  return run(process.execPath, [toolPath(name), ...args], options);
}

/** The same beside others: a promise of its exit status. */
export function startTool(name, args) {
  const command = [toolPath(name), ...args];
  const child = spawn(process.execPath, command, { cwd: root, stdio: "inherit" });
  return new Promise((resolve, reject) => {
    child.on("error", reject).on("exit", (status) => resolve(status ?? 1));
  });
}

const stamp = `${root}node_modules/.installed`;

function lockHash() {
  const lock = readFileSync(`${root}package-lock.json`);
  return createHash("sha256").update(lock).digest("hex");
}

export function arePackagesInstalled() {
  return existsSync(stamp) && readFileSync(stamp, "utf8") === lockHash();
}

export function ensurePackages() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(
      `Node 20.19 or later is needed, this is ${process.version}: see https://nodejs.org`,
    );
    process.exit(1);
  }
  if (arePackagesInstalled()) return;
  console.log("Installing packages ...");
  // Where NODE_ENV is "production", npm would leave out what draws the pack and builds the page.
  const install = "npm ci --include=dev --no-audit --no-fund --loglevel=error";
  if (run(install, [], { shell: true }) !== 0) {
    console.error("The packages could not be installed: is the npm registry reachable?");
    process.exit(1);
  }
  writeFileSync(stamp, lockHash());
}
