/*
 * Checks that the right edge of a tile runs on into its left one, and that a cut-out gives back
 * the colour and transparency that were painted.
 */
import { expect, test } from "vitest";
import { Painting } from "../places/kit/painting";
import { cutOut, OVERLAP, seamless } from "./tiles";

test("a tile goes on at its left edge where its right edge ends", () => {
  const painting = new Painting(400 + OVERLAP, 2);
  painting.each(painting.whole, (x, _y, i) => painting.mix(i, x / 3, 0, 0, 1));
  const { width, colours } = seamless(painting);
  const red = (x: number) => colours[x * 3]!;
  expect(width).toBe(400);
  // Column 0 is taken wholly from column 400 of the painting, and column 399 is unblended, so they
  // differ by one step: 400/3 - 399/3.
  expect(red(0) - red(width - 1)).toBeCloseTo(1 / 3);
  const steps = Array.from({ length: width - 1 }, (_, x) => Math.abs(red(x + 1) - red(x)));
  expect(Math.max(...steps)).toBeLessThan(2);
});

test("a cut-out keeps colours and transparency of what was painted", () => {
  const { data } = cutOut(3, 1, (painting) => {
    // The pattern repeats every 3 columns, as wide as the tile, so the fade over the overlap mixes
    // equal values.
    painting.cover("#ff8000", (x) => (x % 3) / 2);
  });
  expect([...data.subarray(0, 4)]).toEqual([0, 0, 0, 0]);
  // Half cover leaves green at 64 on black and 191.5 on white: alpha is 1 - 127.5/255 = 0.5, and
  // 64/0.5 gives 128 again.
  expect([...data.subarray(4, 8)]).toEqual([255, 128, 0, 128]);
  expect([...data.subarray(8, 12)]).toEqual([255, 128, 0, 255]);
});
