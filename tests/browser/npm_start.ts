// The whole game as a player starts it: by npm, built, with a data folder of its own.
import { spawn } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { onTestFinished } from "vitest";
import { arePackagesInstalled } from "../../scripts/install.mjs";

export async function npmStart() {
  // It would install them anew under the running test.
  if (!arePackagesInstalled()) throw new Error('Run "npm start" or "npm test" once before');
  const dataFolder = mkdtempSync(join(tmpdir(), "norvale-data-"));
  onTestFinished(() => rmSync(dataFolder, { recursive: true, maxRetries: 3 }));
  // The test's own NODE_ENV would leave the client as talkative as in development.
  const settings = { NORVALE_PORT: "0", NORVALE_DATA: dataFolder, NODE_ENV: undefined };
  const npm = spawn("npm", ["start"], {
    env: { ...process.env, ...settings },
    stdio: ["ignore", "pipe", "inherit"],
    // A process group of its own, as in a terminal.
    detached: true,
  });
  const signalAll = (signal: NodeJS.Signals) => process.kill(-npm.pid!, signal);
  onTestFinished(() => {
    try {
      signalAll("SIGKILL");
    } catch {
      // All have ended.
    }
  });
  for await (const line of createInterface(npm.stdout)) {
    const [address] = /http:\S+/.exec(line) ?? [];
    if (address) return { npm, signalAll, address, dataFolder };
  }
  throw new Error("npm start has ended without an address");
}
