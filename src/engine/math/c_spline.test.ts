/*
 * Holds the values of CSpline between its nodes, on a node and beyond both ends, and the behaviour
 * of a curve that has no nodes.
 */
import { expect, test } from "vitest";
import { CSpline } from "./c_spline";

const nodes = (...points: [number, number][]) => points.map(([x, y]) => ({ x, y }));
const JUMP = nodes([0, 0], [0.5, 1], [1, 0]);

// At x 0.25 JUMP uses the piece ending at 0.5: a 1, b 0.4, c -9.6, d -19.2, and dx -0.25 gives
// 0.65.
test.each([
  { curve: JUMP, x: 0.25, value: 0.65 },
  { curve: JUMP, x: 0.5, value: 1 },
  { curve: JUMP, x: 0.9, value: 0.392 },
  { curve: JUMP, x: -0.5, value: -1 }, // the first piece goes on
  { curve: JUMP, x: 1.5, value: -3.4 }, // and so does the last
  { curve: nodes([0, 1], [0.5, 0.96], [1, 0.95]), x: 0.25, value: 0.97775 },
  { curve: nodes([0, 0], [0.2, 0.1], [1, 1]), x: 0.5, value: 0.329468 },
  { curve: nodes([0, 0], [0.25, 0.8], [0.5, 1], [0.75, 0.8], [1, 0]), x: 0.9, value: 0.404011 },
])("value at $x is $value", ({ curve, x, value }) => {
  expect(new CSpline(curve).getValue(x)).toBeCloseTo(value, 5);
});

test("a curve without nodes gives its argument back", () => {
  expect(new CSpline().getValue(0.3)).toBe(0.3);
});
