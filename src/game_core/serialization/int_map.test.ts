/*
 * Keys inserted as 3, 5, 4 are sorted by the outer walk's first call, so the nested walks find
 * them ordered and rebuild nothing.
 */
import { expect, test } from "vitest";
import { IntMap } from "./int_map";

test("a map from whole number is walked by key, also while somebody else walks it", () => {
  const map = new IntMap([3, 5, 4].map((key) => [key, `${key}`]));
  const seen: number[][] = [];
  for (const key of map.keys()) {
    seen.push([key, ...map.keys()]);
    if (seen.length > 3) break; // instead of for ever
  }
  expect(seen).toEqual([
    [3, 3, 4, 5],
    [4, 3, 4, 5],
    [5, 3, 4, 5],
  ]);
});
