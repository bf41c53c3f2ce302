// Whole fights on the field, with a restless player. `npm run fight:shown` does the same for longer.
import { expect, test } from "vitest";
import { openArena } from "./open_arena";
import { showMany } from "./show_many";

test("no fight hangs, fails or leaves anything behind, whatever is shown and pressed", async () => {
  const report = await showMany(openArena(), 1, { count: 90, most: 500 });
  expect(report).toEqual({ failures: [], unused: [] });
}, 120_000);
