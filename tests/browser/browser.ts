// Gives browser tests a page: the machine's Chromium with software drawing, and the project served on a free port.
import { type Browser, chromium, type Page } from "playwright-core";
import { createServer, type ViteDevServer } from "vite";
import { ensureBrowser } from "../../scripts/browser.mjs";

export async function openBrowser(moreArgs: readonly string[] = []): Promise<Browser> {
  const executablePath = ensureBrowser();
  if (!executablePath) throw new Error("No browser for this test: see the line above");
  return chromium.launch({
    executablePath,
    args: [
      "--use-gl=angle",
      "--use-angle=swiftshader",
      "--enable-unsafe-swiftshader",
      "--no-sandbox",
      ...moreArgs,
    ],
  });
}

export interface ServedProject {
  /** Ends in "/". */
  address: string;
  close(): Promise<void>;
}

/**
 * Every source file as it stands; edits made while a test runs do not reload its page. With the address of a game
 * server the services and the pack come from there.
 */
export async function serveProject(gameServer?: string): Promise<ServedProject> {
  const proxy = gameServer ? { "^/game(-login)?/": gameServer, "^/res/": gameServer } : undefined;
  const server: ViteDevServer = await createServer({
    logLevel: "error",
    server: { host: "127.0.0.1", watch: null, hmr: false, proxy },
  });
  await server.listen();
  const place = server.httpServer?.address();
  if (!place || typeof place === "string") throw new Error("The test server has no port");
  return { address: `http://127.0.0.1:${place.port}/`, close: () => server.close() };
}

/** Collects what goes wrong in a page: errors on the console, and those that nobody caught. */
export function watchErrors(page: Page): string[] {
  const errors: string[] = [];
  page.on("console", (message) => {
    if (message.type() === "error") errors.push(`${message.text()} (${message.location().url})`);
  });
  page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
  return errors;
}
