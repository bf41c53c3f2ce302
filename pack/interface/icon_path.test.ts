/*
 * Runs outlinesOf on short paths and compares the full list of outlines, their order and spelling
 * included.
 */
import { expect, test } from "vitest";
import { outlinesOf } from "./icon_path";

// In the first case closing returns to 10,10, so "m2 2" gives 12,12; measured from the last corner
// it would give 12,20.
test.each([
  {
    rule: "a hole is measured from where the outer line began",
    path: "M10 10h8v8h-8zm2 2h4v4h-4z",
    outlines: ["M10 10h8v8h-8z", "M12 12h4v4h-4z"],
  },
  {
    rule: "the flags of an arc may stand without gaps",
    path: "M0 0a5 5 0 014 6l1 1zm1 1h1z",
    outlines: ["M0 0a5 5 0 0 1 4 6l1 1z", "M1 1h1z"],
  },
  {
    rule: "a line after a closed one begins at the same point",
    path: "M3 4l1 0 0 1zl2 2",
    outlines: ["M3 4l1 0l0 1z", "M3 4l2 2"],
  },
])("$rule", ({ path, outlines }) => {
  expect(outlinesOf(path)).toEqual(outlines);
});
