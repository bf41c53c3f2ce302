// Whole fights on the field, with a restless player. `npm run fight:shown` does the same for longer.
import { expect, test } from "vitest";
import { openArena } from "./open_arena";
import { showMany } from "./show_many";

/** Ninety fights from here on use everything; from 1 on the rarest command takes more than 400. */
const FIRST_SEED = 364;

test("no fight hangs, fails or leaves anything behind, whatever is shown and pressed", async () => {
  const report = await showMany(openArena(), FIRST_SEED, { count: 90, most: 500 });
  expect(report).toEqual({ failures: [], unused: [] });
}, 120_000);
