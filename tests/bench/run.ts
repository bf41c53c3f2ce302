// `npm run bench`: what the start and a fight cost, and a frame of widgets against the same picture in plain PixiJS.
// `npm run bench -- start` measures the start alone.
import { mkdirSync, writeFileSync } from "node:fs";
import { openBrowser, serveProject, watchErrors } from "../browser/browser";
import type { BenchResult } from "./bench_page";
import type { FightFrames } from "./fight_page";
import { benchFights } from "./fights";
import { benchStart } from "./start";

const HIGHEST_RATIO = 1.5;
/** The engine's own bookkeeping moves by some bytes; a leak of one object a frame is more. */
const MOST_BYTES_KEPT = 40;

const FEWEST_FIGHTS = 1000;
/** Half of a frame's time at 60 a second; the browser draws in the other half. */
const LONGEST_FRAME_MS = 8;
/** Log lines and records of what was done; a screen that stays would be a megabyte. */
const MOST_BYTES_A_FIGHT = 300_000;

const startsQuickly = await benchStart();
if (process.argv[2] === "start") process.exit(startsQuickly ? 0 : 1);

// Before the browser starts, which would take part of the machine.
const { fightsPerSecond, fightSeconds } = benchFights();
console.log(
  `fights of 3 against 3       ${fightsPerSecond.toFixed(0)} a second on one core, at least ${FEWEST_FIGHTS}; ${fightSeconds.toFixed(0)} s each on their own line`,
);

const [browser, project] = await Promise.all([
  openBrowser(["--js-flags=--expose-gc", "--enable-precise-memory-info"]),
  serveProject(),
]);
const errors: string[] = [];

/** What the page leaves in a variable of its window. */
async function measure<Result>(file: string, variable: string): Promise<Result> {
  const page = await browser.newPage({ viewport: { width: 1365, height: 768 } });
  const pageErrors = watchErrors(page);
  await page.goto(`${project.address}tests/bench/${file}`, { waitUntil: "commit" });
  await page
    .waitForFunction(`window.${variable}`, undefined, { timeout: 600_000, polling: 500 })
    .catch(() => {
      throw new Error(`${file} did not finish:\n${pageErrors.join("\n")}`);
    });
  const result = (await page.evaluate(`window.${variable}`)) as Result;
  await page.close();
  errors.push(...pageErrors.filter((error) => !error.includes("No bundle holds")));
  return result;
}

const result = await measure<BenchResult>("bench_page.html", "result");
const fight = await measure<FightFrames>("fight_page.html", "fightFrames");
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
console.log(
  `a fight on its screen       ${fight.frameMs.toFixed(2)} ms of script a frame, at most ${LONGEST_FRAME_MS}; one of a hundred takes ${fight.slowFrameMs.toFixed(1)}`,
);
console.log(
  `kept after a fight          ${(fight.bytesKept / 1000).toFixed(0)} kB, at most ${MOST_BYTES_A_FIGHT / 1000}`,
);
const isGood =
  startsQuickly &&
  fightsPerSecond >= FEWEST_FIGHTS &&
  ratio <= HIGHEST_RATIO &&
  result.bytesKept <= MOST_BYTES_KEPT &&
  fight.frameMs <= LONGEST_FRAME_MS &&
  fight.bytesKept <= MOST_BYTES_A_FIGHT &&
  !errors.length;
if (errors.length) console.log(errors.join("\n"));
process.exit(isGood ? 0 : 1);
