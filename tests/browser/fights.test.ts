// A fight as a player's browser draws it. `npm run walk` plays the whole campaign, which takes hours.
import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { openBrowser, type ServedProject, serveProject } from "./browser";
import { walkCampaign } from "./walk_campaign";

const FIRST = "arc00_step001_point002_fight01";

let browser: Browser;
let project: ServedProject;

beforeAll(async () => {
  [browser, project] = await Promise.all([openBrowser(), serveProject()]);
});

afterAll(async () => {
  await browser?.close();
  await project?.close();
});

test("a fight runs to its end under restless hands", async () => {
  const walk = { only: FIRST, speed: 8, timeoutMs: 280_000 };
  const { lines, problems } = await walkCampaign(browser, project.address, walk);
  expect(problems).toEqual([]);
  expect(lines).toHaveLength(1);
}, 300_000);
