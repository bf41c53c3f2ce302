// The parts that have a page of their own: widgets against the same picture in plain PixiJS, and what fights leave
// in memory.
import { mkdirSync, writeFileSync } from "node:fs";
import { openBrowser, serveProject, watchErrors } from "../browser/browser";
import type { BenchResult } from "./bench_page";

const HIGHEST_RATIO = 1.5;
/** The engine's own bookkeeping moves by some bytes; a leak of one object a frame is more. */
const MOST_BYTES_KEPT = 40;
/** Log lines and records of what was done; a screen that stays would be a megabyte. */
const MOST_BYTES_A_FIGHT = 300_000;

export async function benchWidgets(): Promise<boolean> {
  const { result, isClean } = await measure<BenchResult>("bench_page.html", "result");
  mkdirSync("build/screenshots", { recursive: true });
  result.pictures.forEach((picture, index) => {
    const name = index === 0 ? "widgets" : "plain";
    const bytes = Buffer.from(picture.slice(picture.indexOf(",") + 1), "base64");
    writeFileSync(`build/screenshots/bench_${name}.png`, bytes);
  });
  const ratio = result.widgetsMs / result.plainMs;
  console.log(`400 widgets through Canvas  ${result.widgetsMs.toFixed(3)} ms of script a frame`);
  console.log(`the same in plain PixiJS    ${result.plainMs.toFixed(3)} ms`);
  console.log(`ratio                       ${ratio.toFixed(2)}, at most ${HIGHEST_RATIO}`);
  console.log(`kept after a frame          ${result.bytesKept.toFixed(0)} bytes`);
  return isClean && ratio <= HIGHEST_RATIO && result.bytesKept <= MOST_BYTES_KEPT;
}

export async function benchFightMemory(): Promise<boolean> {
  const { result, isClean } = await measure<{ bytesKept: number }>("fight_page.html", "fights");
  console.log(
    `kept after a fight          ${(result.bytesKept / 1000).toFixed(0)} kB, at most ${MOST_BYTES_A_FIGHT / 1000}`,
  );
  return isClean && result.bytesKept <= MOST_BYTES_A_FIGHT;
}

/** What the page leaves in a variable of its window; its errors are printed. */
async function measure<Result>(file: string, variable: string) {
  const [browser, project] = await Promise.all([
    openBrowser(["--js-flags=--expose-gc", "--enable-precise-memory-info"]),
    serveProject(),
  ]);
  try {
    const page = await browser.newPage({ viewport: { width: 1365, height: 768 } });
    const pageErrors = watchErrors(page);
    await page.goto(`${project.address}tests/bench/${file}`, { waitUntil: "commit" });
    await page
      .waitForFunction(`window.${variable}`, undefined, { timeout: 600_000, polling: 500 })
      .catch(() => {
        throw new Error(`${file} did not finish:\n${pageErrors.join("\n")}`);
      });
    const result = (await page.evaluate(`window.${variable}`)) as Result;
    const errors = pageErrors.filter((error) => !error.includes("No bundle holds"));
    for (const error of errors) console.log(error);
    return { result, isClean: errors.length === 0 };
  } finally {
    await browser.close();
    await project.close();
  }
}
