// Photographs the layouts of the built pack on a wide and on a narrow screen, into build/layout_pictures/:
// `npm run photograph` for all, `npm run photograph -- shop` for those whose names contain a text,
// `npm run photograph -- shared/a,btn shared/a+shared/b` with a hidden widget shown, two together,
// `npm run photograph -- shop @ru` for another language.
import { mkdirSync } from "node:fs";
import { dirname, join } from "node:path";
import type { Page } from "playwright-core";
import { openBrowser, serveProject, watchErrors } from "./browser";

const WIDTHS = [1366, 1024];
const HEIGHT = 768;
/** The playground's list stands left of the game. */
const LIST_WIDTH = 260;
const OUTPUT = "build/layout_pictures";

async function photograph(page: Page, width: number, wanted: readonly string[]): Promise<void> {
  await page.setViewportSize({ width: width + LIST_WIDTH, height: HEIGHT });
  await page.reload();
  // On a busy machine the pictures of all bundles take a while.
  await page.waitForSelector('body[data-state="open"]', { timeout: 180_000 });
  const all = await page
    .locator("#scenes section:first-child a")
    .evaluateAll((links) => links.map((link) => link.textContent ?? ""));
  const shown = wanted.flatMap((text) =>
    /[,+]/.test(text) ? [text] : all.filter((name) => name.includes(text)),
  );
  for (const name of shown) {
    await page.evaluate((hash) => {
      window.location.hash = hash;
    }, name + language);
    await page.waitForTimeout(350);
    const path = join(OUTPUT, String(width), `${name.replaceAll("/", "__")}${language}.png`);
    mkdirSync(dirname(path), { recursive: true });
    await page.screenshot({ path, clip: { x: LIST_WIDTH, y: 0, width, height: HEIGHT } });
  }
}

const options = process.argv.slice(2);
const wanted = options.filter((text) => !text.startsWith("@"));
const language = options.find((text) => text.startsWith("@")) ?? "";
const [browser, project] = await Promise.all([openBrowser(), serveProject()]);
const page = await browser.newPage();
const errors = watchErrors(page);
await page.goto(
  `${project.address}src/tools/playground/index.html?scene=tools/layout_gallery/layouts`,
);
for (const width of WIDTHS) await photograph(page, width, wanted.length > 0 ? wanted : [""]);
await browser.close();
await project.close();
for (const error of new Set(errors)) console.error(error);
