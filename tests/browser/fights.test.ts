// A few fights on their real screen. `npm run walk` plays the whole campaign, which takes hours.
import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { openBrowser, type ServedProject, serveProject } from "./browser";
import { walkCampaign } from "./walk_campaign";

/** The first of all, and one with a boss of several parts. */
const SAMPLE = ["arc00_step001_point002_fight01", "arc02_step009_point001_fight02"];

let browser: Browser;
let project: ServedProject;

beforeAll(async () => {
  [browser, project] = await Promise.all([openBrowser(), serveProject()]);
});

afterAll(async () => {
  await browser?.close();
  await project?.close();
});

test("fights run to their end under restless hands", async () => {
  const walk = { only: SAMPLE.join(","), speed: 8, timeoutMs: 110_000 };
  const { lines, problems } = await walkCampaign(browser, project.address, walk);
  expect(problems).toEqual([]);
  expect(lines.length).toBeGreaterThanOrEqual(SAMPLE.length);
});
