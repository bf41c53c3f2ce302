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
  return endOf(spawn(process.execPath, command, { cwd: root, stdio: "inherit" }));
}

function endOf(child) {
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
  // Something else may have taken packages away since.
  const areToolsThere = Object.keys(TOOLS).every((name) => existsSync(toolPath(name)));
  return areToolsThere && existsSync(stamp) && readFileSync(stamp, "utf8") === lockHash();
}

/** Ctrl-C ends npm at once: left alone, it would install the rest and then remove it, from under a new start. */
async function installPackages() {
  // Where NODE_ENV is "production", npm would leave out what draws the pack and builds the page.
  const args = ["ci", "--include=dev", "--no-audit", "--no-fund", "--loglevel=error"];
  const options = { cwd: root, stdio: "inherit" };
  // Nothing may stand between it and us, or that would be ended alone: neither a shell nor the npm.cmd of Windows.
  const program = process.env.npm_execpath;
  const command = process.platform === "win32" ? "npm" : "exec npm";
  const npm = program?.endsWith("npm-cli.js")
    ? spawn(process.execPath, [program, ...args], options)
    : spawn([command, ...args].join(" "), { ...options, shell: true });
  const signals = ["SIGINT", "SIGTERM", "SIGHUP"];
  const breakOff = () => {
    npm.kill("SIGKILL");
    process.exit(130);
  };
  for (const signal of signals) process.on(signal, breakOff);
  const status = await endOf(npm);
  for (const signal of signals) process.off(signal, breakOff);
  return status === 0;
}

export async function ensurePackages() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(
      `Node 20.19 or later is needed, this is ${process.version}: see https://nodejs.org`,
    );
    process.exit(1);
  }
  if (arePackagesInstalled()) return;
  console.log("Installing packages ...");
  if (!(await installPackages())) {
    console.error("The packages could not be installed: is the npm registry reachable?");
    process.exit(1);
  }
  writeFileSync(stamp, lockHash());
}
