// Opens a page for visits in Chromium, and serves it: its script, the pack, the server's doors and a camera.
import { mkdirSync } from "node:fs";
import { createServer, type IncomingMessage } from "node:http";
import type { AddressInfo } from "node:net";
import { json } from "node:stream/consumers";
import { build } from "esbuild";
import type { Size } from "#platform/geometry";
import { openBrowser, watchErrors } from "../../browser/browser";
import { Backstage } from "../server/backstage";

const PICTURES = "build/tour";
const PAGE = `<!doctype html><meta charset="utf-8"><link rel="icon" href="data:,">
<link rel="stylesheet" href="/tour.css"><div id="gameCanvas"></div><script type="module" src="/tour.js"></script>`;
const TYPES: Readonly<Record<string, string>> = {
  "/": "text/html",
  "/tour.js": "text/javascript",
  "/tour.css": "text/css",
};

interface PageOptions {
  /** Its imports count from the project's root. */
  script: string;
  /** The variable of the window that the script sets when it is ready. */
  offers: string;
  /** Messages name classes as the sources do, and each function takes longer to make. */
  keepNames: boolean;
  onPicture?(path: string): void;
}

export async function openPage({ script, offers, keepNames, onPicture }: PageOptions) {
  const [own, browser] = await Promise.all([bundle(script, keepNames), openBrowser()]);
  const page = await browser.newPage({ viewport: { width: 1366, height: 768 } });
  const errors = watchErrors(page);
  mkdirSync(PICTURES, { recursive: true });
  const driver = Object.assign(new Backstage(), {
    async photograph(name: string, size: Size): Promise<void> {
      const path = `${PICTURES}/${name}.png`;
      await page.screenshot({ path, clip: { x: 0, y: 0, ...size }, timeout: 0 });
      onPicture?.(path);
    },
  });
  const answer = async (request: IncomingMessage, url: string) => {
    if (!url.startsWith("/driver/")) return own.get(url) ?? driver.file(url);
    const method = Reflect.get(driver, url.slice("/driver/".length));
    return JSON.stringify({ value: await method.apply(driver, await json(request)) });
  };
  const server = createServer((request, response) => {
    const { url = "/" } = request;
    const headers = { "Content-Type": TYPES[url] ?? "application/octet-stream" };
    answer(request, url).then(
      (body) => response.writeHead(body ? 200 : 404, headers).end(body),
      (problem: Error) => response.writeHead(500).end(problem.stack),
    );
  });
  await new Promise<void>((listening) => server.listen(0, "127.0.0.1", listening));
  const close = () => browser.close().finally(() => server.close());
  try {
    await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`);
    await page.waitForFunction((name) => name in window, offers, { polling: 50 });
  } catch (problem) {
    await close();
    throw new Error(`The page of the ${offers} does not start:\n${errors.join("\n")}`, {
      cause: problem,
    });
  }
  return { page, errors, close };
}

/** The page's files by address. Vite would take ten times as long. */
async function bundle(script: string, keepNames: boolean): Promise<Map<string, string>> {
  const contents = `import "./src/page.css";\n${script}`;
  const { outputFiles } = await build({
    stdin: { contents, resolveDir: "." },
    bundle: true,
    format: "esm",
    target: "es2022",
    keepNames,
    outfile: "tour.js",
    write: false,
  });
  const files = outputFiles.map(
    ({ path, text }) => [`/tour.${path.split(".").at(-1)}`, text] as const,
  );
  return new Map([["/", PAGE], ...files]);
}
