/*
 * Checks that a painting comes back as the right RGBA bytes. A small grid whose colours name their
 * own column and row is exported whole, cut, shrunk and mirrored, so the first pixel alone tells
 * which place was read. A separate case lays a picture across the left edge to check clipping and
 * opacity.
 */
import { expect, test } from "vitest";
import { Painting } from "./painting";

/** Red tells the column, green the row. */
function grid(): Painting {
  const painting = new Painting(8, 4);
  painting.each(painting.whole, (x, y, i) => painting.mix(i, x * 10, y * 10, 0, 1));
  return painting;
}

test.each([
  {
    name: "whole",
    part: undefined,
    width: undefined,
    isMirrored: false,
    first: [0, 0],
    size: [8, 4],
  },
  {
    name: "a part",
    part: { left: 4, top: 2, right: 8, bottom: 4 },
    width: undefined,
    isMirrored: false,
    first: [40, 20],
    size: [4, 2],
  },
  {
    name: "half as large",
    part: undefined,
    width: 4,
    isMirrored: false,
    first: [5, 5],
    size: [4, 2],
  },
  {
    name: "turned round",
    part: undefined,
    width: undefined,
    isMirrored: true,
    first: [70, 0],
    size: [8, 4],
  },
])("shows $name", ({ part, width, isMirrored, first, size }) => {
  // An undefined argument selects the default. At half size the first pixel averages columns 0 and
  // 1 and rows 0 and 1, hence 5 and 5.
  const pixels = grid().toPixels(part, width, isMirrored);
  expect([pixels.width, pixels.height]).toEqual(size);
  expect([...pixels.data.subarray(0, 4)]).toEqual([...first, 0, 255]);
});

test("lays a drawing over its edge", () => {
  // At -1 the first pixel falls outside, the half-opaque one lands in column 0 and the transparent
  // one leaves column 1 black. Over black, 200 × 128 / 255 rounds to 100.
  const painting = new Painting(2, 1);
  const half = [200, 100, 50, 128];
  painting.lay(
    { width: 3, height: 1, data: new Uint8Array([9, 9, 9, 255, ...half, 9, 9, 9, 0]) },
    -1,
    0,
  );
  expect([...painting.toPixels().data]).toEqual([100, 50, 25, 255, 0, 0, 0, 255]);
});
