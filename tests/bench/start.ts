// How long `npm start` takes with nothing to build, and what a browser has to fetch from that server.
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import type { BrowserContext } from "playwright-core";
import { openBrowser, watchErrors } from "../browser/browser";

const LONGEST_START_S = 3;
const MOST_MB_TO_LOGIN = 6;
const MOST_MB_TO_FIGHT = MOST_MB_TO_LOGIN + 10;
const MOST_MB_AGAIN = 0.1;

const MBIT_A_SECOND = 20;
const LATENCY_MS = 20;
/** Asked for in the moment in which the login screen stands. */
const FIRST_LATER_FILE = /\/textures_768\.bin$/;
/** A new guest who skips the story lands in a fight, which asks for its music as it opens. */
const FIGHT_MUSIC = /\/music_mp3\/.*\.mp3$/;
const SCREEN = { width: 1366, height: 768 };
const SKIP_BUTTON = { x: SCREEN.width - 43, y: 43 };

interface Mark {
  mb: number;
  seconds: number;
}

/** Prints the figures; true when all are within their bounds. */
export async function benchStart(): Promise<boolean> {
  // The first one builds what has changed.
  await (await startServer()).stop();
  const server = await startServer();
  const browser = await openBrowser();
  try {
    const context = await browser.newContext({ viewport: SCREEN });
    await context.addInitScript(() => localStorage.setItem("login.type", "3"));
    const { login, fight, errors } = await visit(context, server.address);
    const again = await visit(context, server.address);
    const told = ({ mb, seconds }: Mark, most: number) =>
      `${mb.toFixed(2)} MB, at most ${most}; ${seconds.toFixed(1)} s at ${MBIT_A_SECOND} Mbit/s`;
    const lines = [
      `npm start, nothing changed  ${server.seconds.toFixed(1)} s, at most ${LONGEST_START_S}`,
      `to the login screen         ${told(login, MOST_MB_TO_LOGIN)}`,
      `in all to the first fight   ${told(fight, MOST_MB_TO_FIGHT)}`,
      `the same on a second visit  ${told(again.fight, MOST_MB_AGAIN)}`,
    ];
    console.log([...lines, ...errors, ...again.errors].join("\n"));
    return (
      server.seconds <= LONGEST_START_S &&
      login.mb <= MOST_MB_TO_LOGIN &&
      fight.mb <= MOST_MB_TO_FIGHT &&
      again.fight.mb <= MOST_MB_AGAIN &&
      errors.length + again.errors.length === 0
    );
  } finally {
    await browser.close();
    await server.stop();
  }
}

async function startServer() {
  const data = mkdtempSync(join(tmpdir(), "norvale-data-"));
  const startMs = performance.now();
  // In a group of its own: npm, its script and the server end together.
  const npm = spawn("npm", ["start"], {
    env: { ...process.env, NORVALE_PORT: "0", NORVALE_DATA: data },
    stdio: ["ignore", "pipe", "inherit"],
    detached: true,
  });
  const stop = async () => {
    process.kill(-npm.pid!, "SIGTERM");
    await once(npm, "close");
    rmSync(data, { recursive: true });
  };
  for await (const line of createInterface(npm.stdout)) {
    const address = /ready: open (\S+)/.exec(line)?.[1];
    if (!address) continue;
    npm.stdout.resume();
    return { address, seconds: (performance.now() - startMs) / 1000, stop };
  }
  throw new Error("npm start has ended before it was ready");
}

/** Counts what came over the wire, heads included. */
async function visit(context: BrowserContext, address: string) {
  const page = await context.newPage();
  const errors = watchErrors(page);
  const wire = await context.newCDPSession(page);
  await wire.send("Network.enable");
  await wire.send("Network.emulateNetworkConditions", {
    offline: false,
    latency: LATENCY_MS,
    downloadThroughput: (MBIT_A_SECOND * 1e6) / 8,
    uploadThroughput: -1,
  });
  let bytes = 0;
  wire.on("Network.loadingFinished", ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  const startMs = performance.now();
  const mark = (): Mark => ({ mb: bytes / 1e6, seconds: (performance.now() - startMs) / 1000 });
  const patience = { timeout: 90_000 };
  const skip = () => page.mouse.click(SKIP_BUTTON.x, SKIP_BUTTON.y).catch(() => {});
  const skipping = setInterval(skip, 500);
  const [login, fight] = await Promise.all([
    page.waitForRequest(FIRST_LATER_FILE, patience).then(mark),
    page.waitForRequest(FIGHT_MUSIC, patience).then(mark),
    page.goto(address, { waitUntil: "commit" }),
  ]).finally(() => clearInterval(skipping));
  await page.close();
  return { login, fight, errors };
}
