// Installing the packages, with a program of the test's in npm's place.
import { spawn } from "node:child_process";
import { createHash } from "node:crypto";
import { once } from "node:events";
import { cpSync, mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";

const INSTALL = 'import("./scripts/install.mjs").then(({ ensurePackages }) => ensurePackages())';
/** Like npm, it goes on after Ctrl-C. */
const NPM = `#!/usr/bin/env node
process.on("SIGINT", () => {});
setInterval(() => console.log("installing"), 50);`;

test.each([
  { startedBy: "npm", npm_execpath: "npm-cli.js" },
  { startedBy: "hand", npm_execpath: undefined },
])(
  "started by $startedBy, packages that were taken away are installed again, and Ctrl-C ends npm too",
  async ({ npm_execpath }) => {
    const folder = mkdtempSync(join(tmpdir(), "norvale-install-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const write = (name: string, text: string) =>
      writeFileSync(join(folder, name), text, { mode: 0o755 });
    cpSync("scripts/install.mjs", join(folder, "scripts/install.mjs"));
    write("package-lock.json", "{}");
    mkdirSync(join(folder, "node_modules"));
    write("node_modules/.installed", createHash("sha256").update("{}").digest("hex"));
    write("npm-cli.js", NPM);
    symlinkSync("npm-cli.js", join(folder, "npm"));

    const program = spawn(process.execPath, ["-e", INSTALL], {
      cwd: folder,
      env: { ...process.env, PATH: folder + delimiter + process.env.PATH, npm_execpath },
      stdio: ["ignore", "pipe", "inherit"],
      // A process group of its own, as in a terminal.
      detached: true,
    });
    let said = "";
    program.stdout.on("data", (text) => {
      said += text;
    });
    await vi.waitUntil(() => said.endsWith("installing\n"), { timeout: 10_000 });
    process.kill(-program.pid!, "SIGINT");
    // Only when npm has ended as well, since it holds the same output.
    const [status] = await once(program, "close");
    expect(status).toBe(130);
  },
);
