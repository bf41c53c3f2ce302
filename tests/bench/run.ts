// `npm run bench`: what a frame of widgets costs against the same picture in plain PixiJS, in one run.
import { mkdirSync, writeFileSync } from "node:fs";
import { openBrowser, serveProject, watchErrors } from "../browser/browser";
import type { BenchResult } from "./bench_page";
import { benchFights } from "./fights";

const HIGHEST_RATIO = 1.5;
/** The engine's own bookkeeping moves by some bytes; a leak of one object a frame is more. */
const MOST_BYTES_KEPT = 40;

const FEWEST_FIGHTS = 1000;

// Before the browser starts, which would take part of the machine.
const { fightsPerSecond, fightSeconds } = benchFights();
console.log(
  `fights of 3 against 3       ${fightsPerSecond.toFixed(0)} a second on one core, at least ${FEWEST_FIGHTS}; ${fightSeconds.toFixed(0)} s each on their own line`,
);

const [browser, project] = await Promise.all([
  openBrowser(["--js-flags=--expose-gc", "--enable-precise-memory-info"]),
  serveProject(),
]);
const page = await browser.newPage({ viewport: { width: 1365, height: 768 } });
const errors = watchErrors(page);
await page.goto(`${project.address}tests/bench/bench_page.html`);
await page.waitForFunction("window.result", undefined, { timeout: 120_000 }).catch(() => {
  throw new Error(`The page did not finish:\n${errors.join("\n")}`);
});
const result = (await page.evaluate("window.result")) as BenchResult;
mkdirSync("build/screenshots", { recursive: true });
result.pictures.forEach((picture, index) => {
  const name = index === 0 ? "widgets" : "plain";
  const bytes = Buffer.from(picture.slice(picture.indexOf(",") + 1), "base64");
  writeFileSync(`build/screenshots/bench_${name}.png`, bytes);
});
await browser.close();
await project.close();

const ratio = result.widgetsMs / result.plainMs;
console.log(`400 widgets through Canvas  ${result.widgetsMs.toFixed(3)} ms of script a frame`);
console.log(`the same in plain PixiJS    ${result.plainMs.toFixed(3)} ms`);
console.log(`ratio                       ${ratio.toFixed(2)}, at most ${HIGHEST_RATIO}`);
console.log(`kept after a frame          ${result.bytesKept.toFixed(0)} bytes`);
const isGood =
  fightsPerSecond >= FEWEST_FIGHTS &&
  ratio <= HIGHEST_RATIO &&
  result.bytesKept <= MOST_BYTES_KEPT &&
  !errors.length;
if (errors.length) console.log(errors.join("\n"));
process.exit(isGood ? 0 : 1);
