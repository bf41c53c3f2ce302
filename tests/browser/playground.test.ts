// Opens every page of the playground and keeps a picture of each in build/screenshots/.
import { mkdirSync, readdirSync } from "node:fs";
import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { openBrowser, type ServedProject, serveProject, watchErrors } from "./browser";

const SCENES = readdirSync("src", { recursive: true, encoding: "utf8" })
  .filter((path) => path.endsWith(".scene.ts"))
  .map((path) => path.replaceAll("\\", "/").replace(/\.scene\.ts$/, ""))
  .sort();
const PICTURES = "build/screenshots/";
/** Time for animations to be somewhere in their middle. */
const SETTLE_MS = 700;

let browser: Browser;
let project: ServedProject;

beforeAll(async () => {
  mkdirSync(PICTURES, { recursive: true });
  [browser, project] = await Promise.all([openBrowser(), serveProject()]);
});

afterAll(async () => {
  await browser?.close();
  await project?.close();
});

test.each(SCENES)("%s opens without an error", async (name) => {
  const page = await browser.newPage({ viewport: { width: 1625, height: 768 } });
  const errors = watchErrors(page);
  await page.goto(`${project.address}src/tools/playground/index.html?scene=${name}`);
  await page.waitForSelector("body[data-state=open]", { timeout: 60_000 });
  await page.waitForTimeout(SETTLE_MS);
  await page
    .locator("#gameCanvas")
    .screenshot({ path: `${PICTURES}${name.replaceAll("/", "_")}.png` });
  await page.close();
  expect(errors).toEqual([]);
});
