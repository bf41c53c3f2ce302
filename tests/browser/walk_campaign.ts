// Plays fights of the campaign in a real browser, on their own screen and with a restless hand.
import type { Browser } from "playwright-core";
import { watchErrors } from "./browser";

/** Small pictures: without a graphics card most of the time goes into them. */
const VIEWPORT = { width: 455, height: 256 };

export interface Walk {
  /** Beginnings of the fights' uids; all fights without one. */
  only?: string | undefined;
  /** How many times faster than the clock. */
  speed: number;
  timeoutMs: number;
}

export interface WalkResult {
  /** One a fight: uid, heroes, "victory" or "defeat", and what broke it off. */
  lines: string[];
  /** Fights that broke off, and errors of the page. */
  problems: string[];
}

export async function walkCampaign(
  browser: Browser,
  address: string,
  { only, speed, timeoutMs }: Walk,
): Promise<WalkResult> {
  const page = await browser.newPage({ viewport: VIEWPORT });
  const errors = watchErrors(page);
  const query = new URLSearchParams({ speed: String(speed), ...(only && { only }) });
  await page.goto(`${address}src/tools/walkthrough/index.html?${query}`, { waitUntil: "commit" });
  // In the end the page shows the file with the results.
  await page.waitForURL(/^blob:/, { timeout: timeoutMs }).catch(() => {
    throw new Error(`The fights did not end in time:\n${errors.join("\n")}`);
  });
  const text = (await page.textContent("body")) ?? "";
  await page.close();
  const lines = text.trim().split("\n");
  const broken = lines.filter((line) => !/;(victory|defeat);$/.test(line));
  return {
    lines,
    problems: [...broken, ...errors.filter((error) => !/No bundle holds/.test(error))],
  };
}
