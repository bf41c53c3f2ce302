// A fight as a player's browser draws it. `npm run walk` plays the whole campaign, which takes hours.
import { expect, test } from "vitest";
import { openForTests } from "./open_for_tests";
import { walkCampaign } from "./walk_campaign";

const FIRST = "arc00_step001_point002_fight01";

const opened = openForTests();

test("a fight runs to its end under restless hands", async () => {
  const walk = { only: FIRST, speed: 8, timeoutMs: 280_000 };
  const { lines, problems } = await walkCampaign(opened.browser, opened.project.address, walk);
  expect(problems).toEqual([]);
  expect(lines).toHaveLength(1);
}, 300_000);
