// The real client on the real server: builds the page once, serves it with players of its own, and steers it the
// way a player does, by clicks.
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { FastifyInstance } from "fastify";
import type { Page } from "playwright-core";
import { build } from "vite";
import { vi } from "vitest";
import type { ScreenName } from "#game/core/client_classes";
import { createServer } from "#server/create_server";
import type { Settings } from "#server/settings";
import type { ClientProbe } from "./client_probe";

declare const probe: ClientProbe;

const PICTURES = "build/screenshots/login/";
/** Under software drawing on a busy machine. */
const LONGEST_WAIT_MS = 60_000;

/** Returns the folder of the built page, which holds the probe besides the client. */
export async function buildClient(): Promise<string> {
  const outDir = mkdtempSync(join(tmpdir(), "norvale-client-"));
  // The test's own would leave the client as talkative as in development.
  vi.stubEnv("NODE_ENV", "production");
  await build({
    logLevel: "error",
    // Readable names, also in the errors that a test reports.
    build: { outDir, emptyOutDir: true, minify: false, reportCompressedSize: false },
    plugins: [
      {
        name: "client-probe",
        transformIndexHtml: {
          order: "pre",
          handler: () => [
            { tag: "script", attrs: { type: "module", src: "/tests/browser/client_probe.ts" } },
          ],
        },
      },
    ],
  });
  vi.unstubAllEnvs();
  return outDir;
}

/** A server that can be stopped and started again with the same players at the same address. */
export class GameServer {
  readonly settings: Partial<Settings> = {};
  app!: FastifyInstance;
  address = "";
  private readonly dataFolder = mkdtempSync(join(tmpdir(), "norvale-data-"));
  private aheadMs = 0;

  constructor(private readonly clientFolder: string) {}

  async start(): Promise<void> {
    const port = Number(this.address && new URL(this.address).port);
    this.app = createServer({
      packFolder: "build",
      clientFolder: this.clientFolder,
      dataFolder: this.dataFolder,
      settings: this.settings,
      now: () => Date.now() + this.aheadMs,
      log: () => {},
    });
    this.address = await this.app.listen({ host: "127.0.0.1", port });
  }

  async stop(): Promise<void> {
    await this.app.close();
  }

  passTime(ms: number): void {
    this.aheadMs += ms;
  }

  async remove(): Promise<void> {
    await this.stop();
    for (const folder of [this.dataFolder, this.clientFolder]) rmSync(folder, { recursive: true });
  }
}

/** What a player sees and does. */
export class Visitor {
  constructor(readonly page: Page) {}

  async isOn(screen: ScreenName): Promise<void> {
    const look = () => this.page.evaluate((screen) => probe.isOn(screen), screen);
    await this.waitFor(look, screen);
  }

  /** What is done leads to a new screen, be it of the same kind. */
  async getsNewScreen(action: () => Promise<void>): Promise<void> {
    await this.page.evaluate(() => probe.markScreen());
    await action();
    await this.waitFor(() => this.page.evaluate(() => !probe.isMarked()), "new screen");
  }

  async reads(text: string): Promise<void> {
    await this.waitFor(
      async () => (await this.texts()).some((shown) => shown.includes(text)),
      `text "${text}"`,
    );
  }

  /** Clicks the widget of that name as soon as it is on show. */
  async clicks(name: string): Promise<void> {
    let place: { x: number; y: number } | undefined;
    await this.waitFor(async () => {
      place = await this.page.evaluate((name) => probe.placeOf(name), name);
      return place !== undefined;
    }, `widget ${name}`);
    await this.page.mouse.click(place!.x, place!.y);
  }

  async doesNotRead(text: string): Promise<void> {
    await this.waitFor(
      async () => !(await this.texts()).some((shown) => shown.includes(text)),
      `end of the text "${text}"`,
    );
  }

  playerId(): Promise<string | undefined> {
    return this.page.evaluate(() => probe.playerId());
  }

  async photograph(name: string): Promise<void> {
    mkdirSync(PICTURES, { recursive: true });
    await this.page.locator("#gameCanvas").screenshot({ path: `${PICTURES}${name}.png` });
  }

  private texts(): Promise<string[]> {
    return this.page.evaluate(() => probe.texts());
  }

  private async waitFor(condition: () => Promise<boolean>, what: string): Promise<void> {
    try {
      await vi.waitUntil(() => condition().catch(() => false), {
        timeout: LONGEST_WAIT_MS,
        interval: 100,
      });
    } catch {
      await this.photograph("missed").catch(() => {});
      const screen = await this.page.evaluate(() => probe.screen()).catch(String);
      const shown = await this.texts().catch(() => []);
      throw new Error(`No ${what}, but ${screen}: ${shown.join(" | ")}`);
    }
  }
}
