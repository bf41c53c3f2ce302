// How much script a frame and the opening of a screen take, by the clock on the wall. Each part has a fresh browser,
// in which nothing is compiled, decoded or uploaded yet.
import { mkdirSync, writeFileSync } from "node:fs";
import type { Page } from "playwright-core";
import { openPage } from "../../play/tour/open_page";
import type { BenchPage } from "./in_page";

/**
 * Exists only in the page's window. The functions given to `evaluate` run there and can't see this
 * module's variables, so the part is passed as an argument.
 */
declare const bench: BenchPage;

const MIDDLE_FRAME_MS = 2;
/** Half of a frame's time at 60 a second; the browser draws in the other half. */
const SLOW_FRAME_MS = 8;
/** Fewer say little of one in a hundred. */
const FEWEST_FRAMES = 500;
/**
 * Holds for the slowest opening of a screen, not for the average.
 */
const OPENING_MS = 100;

const PROFILES = "build/bench";
const TITLES = {
  map: "the moving map",
  list: "a flung list of 500 items",
  fight: "a fight of six units",
};

export async function benchMotion(part: keyof typeof TITLES, profiles: boolean): Promise<boolean> {
  const times = await inPage(part, profiles, (page) => page.evaluate((it) => bench.move(it), part));
  // Without the comparison numbers would be sorted as text, 10 before 9.
  times.sort((one, other) => one - other);
  // Of 501 sorted times 0.5 gives index 250 and 1 the last, 500. Without any times the index is -1
  // and the result NaN, which is within no bound.
  const at = (share: number) => times[Math.floor((times.length - 1) * share)] ?? Number.NaN;
  const isGood =
    at(0.5) <= MIDDLE_FRAME_MS && at(0.99) <= SLOW_FRAME_MS && times.length >= FEWEST_FRAMES;
  const figures = [
    `${at(0.5).toFixed(1)} ms of script a frame, at most ${MIDDLE_FRAME_MS}`,
    `one of a hundred ${at(0.99).toFixed(1)}, at most ${SLOW_FRAME_MS}`,
    `the slowest of ${times.length} frames ${at(1).toFixed(1)}`,
  ];
  printRow(TITLES[part], figures.join("; "), isGood);
  return isGood;
}

export async function benchScreens(profiles: boolean): Promise<boolean> {
  const openings = await inPage("screens", profiles, (page) =>
    page.evaluate(() => bench.openScreens()),
  );
  const columns = (...cells: string[]) => cells.map((cell) => cell.padStart(7)).join("");
  printRow("ms of script to open", `${columns("first", "later")}  at most ${OPENING_MS}`, true);
  // All rows are printed before the verdicts are joined, so one slow screen doesn't hide those
  // after it.
  const verdicts = Object.entries(openings).map(([name, times]) => {
    // The length is checked because the maximum of no times is -Infinity, which would pass.
    const isGood = times.length > 0 && Math.max(...times) <= OPENING_MS;
    // Times of 80, 60 and 70 are shown as 80 first and 70 later. A single time fills one column,
    // and none leaves an empty text, hence "never opened".
    const shown = times.length > 1 ? [times[0]!, Math.max(...times.slice(1))] : times;
    printRow(`  ${name}`, columns(...shown.map((ms) => ms.toFixed(0))) || "never opened", isGood);
    return isGood;
  });
  return verdicts.every(Boolean);
}

function printRow(title: string, figures: string, isGood: boolean): void {
  console.log(`${title.padEnd(27)} ${figures}${isGood ? "" : "  FAILS"}`);
}

async function inPage<Result>(
  part: string,
  profiles: boolean,
  measure: (page: Page) => Promise<Result>,
): Promise<Result> {
  const script = 'import { offerBench } from "./tests/bench/quick/in_page"; offerBench();';
  const { page, errors, close } = await openPage({ script, offers: "bench", keepNames: false });
  try {
    // Starts after the page has opened, so the profile holds the measured part and not the loading
    // before it.
    const profiler = profiles ? await page.context().newCDPSession(page) : undefined;
    await profiler?.send("Profiler.enable");
    await profiler?.send("Profiler.start");
    const result = await measure(page);
    if (profiler) {
      const { profile } = await profiler.send("Profiler.stop");
      mkdirSync(PROFILES, { recursive: true });
      writeFileSync(`${PROFILES}/${part}.cpuprofile`, JSON.stringify(profile));
    }
    // Checked after the profile is written, so a run with page errors still leaves one. Good
    // figures don't count if the page had errors.
    if (errors.length > 0) throw new Error(errors.join("\n"));
    return result;
  } finally {
    // Runs also when the measuring throws, so no browser is left for the next part.
    await close();
  }
}
