// Photographs the layouts of the built pack on a wide and on a narrow screen, into build/layout_pictures/:
// `npm run photograph` for all, `npm run photograph -- shop` for those whose names contain a text,
// `npm run photograph -- shared/a,btn shared/a+shared/b` with a hidden widget shown, two together,
// `npm run photograph -- shop @ru` for another language.
import { mkdirSync } from "node:fs";
import { dirname, join } from "node:path";
import { chromium, type Page } from "playwright-core";
import { createServer } from "vite";

const WIDTHS = [1366, 1024];
const HEIGHT = 768;
/** The playground's list stands left of the game. */
const LIST_WIDTH = 260;
const ROOT = join(import.meta.dirname, "../../..");
const OUTPUT = join(ROOT, "build/layout_pictures");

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
const server = await createServer({
  root: ROOT,
  logLevel: "error",
  // Apart from the servers of those who work here: no shared cache, no reload while files change.
  cacheDir: "node_modules/.vite_photograph",
  server: { port: 0, hmr: false, watch: null },
});
await server.listen();
const browser = await chromium.launch({
  executablePath: "/usr/bin/chromium",
  args: ["--use-gl=angle", "--use-angle=swiftshader", "--enable-unsafe-swiftshader"],
});
const page = await browser.newPage();
page.on("pageerror", (error) => console.error(error.message));
page.on("console", (message) => {
  if (message.type() === "error") console.error(message.text());
});
const base = server.resolvedUrls?.local[0];
await page.goto(`${base}src/tools/playground/index.html?scene=tools/layout_gallery/layouts`);
for (const width of WIDTHS) await photograph(page, width, wanted.length > 0 ? wanted : [""]);
await browser.close();
await server.close();
