/*
 * Checks how lengths turn into pixels: the value of each unit, the texts that give 0, those that
 * throw, and the two argument forms of sizes and points.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Length, units } from "./units";

// Width and height differ, so a unit that reads the wrong side fails.
beforeAll(() => units.setDesignResolution({ width: 1365, height: 768 }));
// `units` is one shared object, so the size it starts with, 800 by 480, is put back.
afterAll(() => units.setDesignResolution({ width: 800, height: 480 }));

// The number is the first run without lower-case letters, the unit the first run of letters or %.
// So "1.5 vw" keeps its space harmlessly and gives 1.5 × 1365 = 2047.5, while "1e3px" is read as 1
// with the unit "e", which is unknown and gives 0, as "em" and a lone "%" do.
test.each([
  ["1vw", 1365],
  ["-0.004vh", -3.072],
  ["50%w", 682.5],
  ["25%h", 192],
  ["12px", 12],
  ["1.5 vw", 2047.5],
  ["5em", 0],
  ["5%", 0],
  ["1e3px", 0],
  [12, 12],
])("%s is %d px", (text, px) => {
  expect(units.map(text as Length)).toBeCloseTo(px, 9);
});

// "10" has no unit, "px" no number, and the capitals of "0.5VW" don't match the unit pattern. The
// error must quote the text.
test.each(["10", "0.5VW", "px"])("%s is refused: it lacks a number or a unit", (text) => {
  expect(() => units.map(text as Length)).toThrow(text);
});

test("sizes and points come as a record or as two values", () => {
  expect(units.size("1vw", 5)).toEqual({ width: 1365, height: 5 });
  expect(units.point({ x: 1, y: "1vh" })).toEqual({ x: 1, y: 768 });
});
