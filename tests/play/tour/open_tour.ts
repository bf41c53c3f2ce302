// Opens the tour's page in Chromium, and serves it: its script, the pack, the server's doors and a camera.
import { mkdirSync } from "node:fs";
import { createServer, type IncomingMessage } from "node:http";
import type { AddressInfo } from "node:net";
import { json } from "node:stream/consumers";
import { build } from "esbuild";
import type { Size } from "#platform/geometry";
import { openBrowser, watchErrors } from "../../browser/browser";
import { Backstage } from "../server/backstage";
import type { TourPage } from "./in_page";
import type { Look } from "./looks";
import { TOUR_FOLDER } from "./subjects";

declare const tour: TourPage;

const PICTURES = "build/tour";
const PAGE = `<!doctype html><meta charset="utf-8"><link rel="icon" href="data:,">
<link rel="stylesheet" href="/tour.css"><div id="gameCanvas"></div><script type="module" src="/tour.js"></script>`;
const TYPES: Readonly<Record<string, string>> = {
  "/": "text/html",
  "/tour.js": "text/javascript",
  "/tour.css": "text/css",
};

export async function openTour(
  subjects: readonly string[],
  onPicture: (path: string) => void = () => {},
) {
  const [own, browser] = await Promise.all([bundle(subjects), openBrowser()]);
  const page = await browser.newPage({ viewport: { width: 1366, height: 768 } });
  const errors = watchErrors(page);
  mkdirSync(PICTURES, { recursive: true });
  const driver = Object.assign(new Backstage(), {
    async photograph(name: string, size: Size): Promise<void> {
      const path = `${PICTURES}/${name}.png`;
      await page.screenshot({ path, clip: { x: 0, y: 0, ...size }, timeout: 0 });
      onPicture(path);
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
    await page.waitForFunction(() => "tour" in window, undefined, { polling: 50 });
  } catch (problem) {
    await close();
    throw new Error(`The tour's page does not start:\n${errors.join("\n")}`, { cause: problem });
  }
  return {
    routes: await page.evaluate(() => tour.list()),
    /** Returns the route's flaws. */
    async walk(...route: [subject: string, name: string, look: Look]): Promise<string[]> {
      const flaws = await page.evaluate((route) => tour.walk(...route), route);
      return [...flaws, ...errors.splice(0).map((text) => `page: ${text}`)];
    },
    close,
  };
}

/** The page's files by address. Vite would take ten times as long. */
async function bundle(subjects: readonly string[]): Promise<Map<string, string>> {
  const contents = [
    'import "./src/page.css";',
    'import { offerTour } from "./tests/play/tour/in_page";',
    ...subjects.map(
      (name, at) => `import { routes as r${at} } from "./${TOUR_FOLDER}/${name}.tour";`,
    ),
    `offerTour({ ${subjects.map((name, at) => `"${name}": r${at}`).join(", ")} });`,
  ].join("\n");
  const { outputFiles } = await build({
    stdin: { contents, resolveDir: "." },
    bundle: true,
    format: "esm",
    target: "es2022",
    keepNames: true,
    outfile: "tour.js",
    write: false,
  });
  const files = outputFiles.map(
    ({ path, text }) => [`/tour.${path.split(".").at(-1)}`, text] as const,
  );
  return new Map([["/", PAGE], ...files]);
}
