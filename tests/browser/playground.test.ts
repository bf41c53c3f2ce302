// Opens every page of the playground and keeps a picture of each in build/screenshots/.
import { mkdirSync, readdirSync } from "node:fs";
import type { BrowserContext } from "playwright-core";
import { beforeAll, expect, test } from "vitest";
import { watchErrors } from "./browser";
import { openForTests } from "./open_for_tests";

const SCENES = readdirSync("src", { recursive: true, encoding: "utf8" })
  .filter((path) => path.endsWith(".scene.ts"))
  .map((path) => path.replaceAll("\\", "/").replace(/\.scene\.ts$/, ""))
  .sort();
const PICTURES = "build/screenshots/";
/** Time for animations to be somewhere in their middle. */
const SETTLE_MS = 700;

const opened = openForTests();
/** One for all pages: what they share is fetched once. */
let context: BrowserContext;

beforeAll(async () => {
  mkdirSync(PICTURES, { recursive: true });
  context = await opened.browser.newContext({ viewport: { width: 1625, height: 768 } });
});

test.concurrent.each(SCENES)("%s opens without an error", async (name) => {
  const page = await context.newPage();
  const errors = watchErrors(page);
  const address = `${opened.project.address}src/tools/playground/index.html?scene=${name}`;
  await page.goto(address, { waitUntil: "commit" });
  await page.waitForSelector("body[data-state=open]", { timeout: 100_000 });
  await page.waitForTimeout(SETTLE_MS);
  await page
    .locator("#gameCanvas")
    .screenshot({ path: `${PICTURES}${name.replaceAll("/", "_")}.png` });
  await page.close();
  expect(errors).toEqual([]);
});
