/*
 * Checks the canvas by the vertices it writes, without looking at pixels. Before each test the
 * headless platform starts and a fresh canvas replaces the shared one, which the helpers `drawn`
 * and `pass` also use. A test pushes a transform, draws, and reads the quads back from
 * `canvas.drawn` as boxes, corners or colours. Because the first push on an empty stack clears the
 * picture, tests that compare several drawings keep them inside one pass or copy out what they
 * need.
 */
import { beforeEach, expect, test } from "vitest";
import { IDENTITY } from "../geometry";
import { startHeadlessPlatform } from "../platform";
import { Canvas, type CanvasBitmap, type TextStyle } from "./canvas";
import { FLOATS_PER_VERTEX } from "./quad_batch";
import { Texture } from "./texture";

const texture = new Texture("frame", 40, 40);
/**
 * Covers the whole texture, so u and v run from 0 to 1 across whatever rectangle it is drawn into.
 */
const bitmap: CanvasBitmap = { texture, x: 0, y: 0, width: 40, height: 40 };
const style: TextStyle = {
  font_id: "fonts:Arimo-BoldItalic.ttf",
  font_size: 25.6,
  text_color: { r: 255, g: 255, b: 255 },
};
let canvas: Canvas;

beforeEach(() => {
  startHeadlessPlatform();
  canvas = new Canvas({ width: 1024, height: 768 });
});

interface Drawn {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Boxes of all quads on the canvas, in drawing order. */
function drawn(): Drawn[] {
  // Only the first `batchCount` batches belong to the current picture.
  const { batches, batchCount } = canvas.drawn;
  return batches.slice(0, batchCount).flatMap((batch) =>
    Array.from({ length: batch.quadCount }, (_, quad) => {
      // A quad is four vertices in a row, and fields 0 and 1 of a vertex are its x and y.
      const corner = (index: number, field: number) =>
        batch.floats[(quad * 4 + index) * FLOATS_PER_VERTEX + field]!;
      const [xs, ys] = [0, 1].map((field) => [0, 1, 2, 3].map((index) => corner(index, field)));
      const x = Math.min(...xs!);
      const y = Math.min(...ys!);
      return { x, y, width: Math.max(...xs!) - x, height: Math.max(...ys!) - y };
    }),
  );
}

/** One pass of a context: a push, a picture at this place, a pop, and the end. */
function pass(x: number): void {
  canvas.pushTransform(IDENTITY);
  canvas.drawBitmap(bitmap, { x, y: 0, width: 40, height: 40 });
  canvas.popTransform();
  // After a push this only closes the pass and keeps the picture; without one it clears the
  // picture, which the case "one without a push" relies on.
  canvas.__setBlendFunc("one", "one minus source alpha");
}

test.each([
  { frame: "one pass", act: () => pass(1), shows: [1] },
  { frame: "two passes", act: () => [pass(1), pass(2)], shows: [2] },
  { frame: "none", act: () => {}, shows: [7] },
  { frame: "one without a push", act: () => canvas.__setBlendFunc("one", "zero"), shows: [] },
  { frame: "newFrame()", act: () => canvas.newFrame(), shows: [] },
  {
    frame: "a pass after one that broke off",
    // The push is never popped. __setBlendFunc sets the depth back to 0, so the push in pass(1) is
    // again the first one and begins a new picture.
    act: () => {
      canvas.pushTransform(IDENTITY);
      canvas.__setBlendFunc("one", "zero");
      pass(1);
    },
    shows: [1],
  },
])("after $frame the picture is what it drew", ({ act, shows }) => {
  // Leaves a quad at 7, so a case that fails to clear the old picture shows it in the result.
  pass(7);
  act();
  expect(drawn().map(({ x }) => x)).toEqual(shows);
});

// The first clip is set under a shift of 100 and spans x 110 to 200, even though the next push
// moves the drawing to 100 - 30 = 70. The second clip is set under that shift and spans 70 to 90.
// The small picture at 300 + 70 = 370 lies outside it and leaves no quad, hence three boxes for
// four drawings.
test("a clip holds where it was set, is replaced by the next and ends for good", () => {
  const wide = { x: -500, y: 0, width: 1500, height: 100 };
  canvas.pushTransform({ ...IDENTITY, tx: 100 });
  canvas.setClipRegion(10, 10, 90, 50);
  canvas.pushTransform({ ...IDENTITY, tx: -30 });
  canvas.drawBitmap(bitmap, wide);
  canvas.setClipRegion(0, 0, 20, 20);
  canvas.drawBitmap(bitmap, wide);
  canvas.drawBitmap(bitmap, { x: 300, y: 0, width: 10, height: 10 });
  canvas.disableClipRegion();
  canvas.drawBitmap(bitmap, wide);
  expect(drawn()).toEqual([
    { x: 110, y: 10, width: 90, height: 50 },
    { x: 70, y: 0, width: 20, height: 20 },
    { x: -430, y: 0, width: 1500, height: 100 },
  ]);
});

test("a clipped picture keeps its scale: what is left shows the same part of the texture", () => {
  canvas.pushTransform(IDENTITY);
  // Cuts x to 50 to 75 of 100, so u must run from 0.5 to 0.75; squeezing the whole picture into
  // the clip would give 0 to 1.
  canvas.setClipRegion(50, 0, 25, 100);
  canvas.drawBitmap(bitmap, { x: 0, y: 0, width: 100, height: 100 });
  const { floats } = canvas.drawn.batches[0]!;
  const corners = [0, 1, 2, 3].map((corner) => floats.slice(corner * FLOATS_PER_VERTEX));
  for (const [x, y, u, v] of corners) expect([u, v]).toEqual([x! / 100, y! / 100]);
});

// The caps are (40 - 2) / 2 = 19 px on each side. 100 × 60 has room for them and a middle both
// ways, 3 × 3 parts. A width of 4 leaves no middle column, so 2 × 3, and 0.4 × 20 has no middle
// either way, so 2 × 2.
test.each([
  { width: 100, height: 60, parts: 9 },
  { width: 4, height: 200, parts: 6 },
  { width: 0.4, height: 20, parts: 4 },
])("a frame of $width × $height covers its rectangle without gaps", ({ width, height, parts }) => {
  canvas.pushTransform(IDENTITY);
  canvas.drawFrame(bitmap, { x: 10, y: 20, width, height });
  const boxes = drawn();
  expect(boxes).toHaveLength(parts);
  // Together with the right edge below, the sum of the areas shows a gap or an overlap between the
  // parts.
  const area = boxes.reduce((sum, box) => sum + box.width * box.height, 0);
  expect(area).toBeCloseTo(width * height, 3);
  expect(Math.max(...boxes.map((box) => box.x + box.width))).toBeCloseTo(10 + width, 4);
});

test("a smaller size measures narrower, down to nothing", () => {
  let last = Number.POSITIVE_INFINITY;
  for (let size = 40; size >= 1; size--) {
    const { width } = canvas.measureText({ ...style, font_size: size }, "Применить на группу");
    expect(width).toBeLessThan(last);
    last = width;
  }
  // Sizes of zero and below measure 0, not a negative width.
  for (const size of [0, -1]) {
    expect(canvas.measureText({ ...style, font_size: size }, "Any").width).toBe(0);
  }
});

const SENTENCE = "The ferryman waits until the last lamp is out, then counts his oars twice.";

test.each([
  { name: "line feeds", text: "a\n\nb", width: undefined, lines: ["a", "", "b"] },
  { name: "an empty text", text: "", width: 200, lines: [""] },
  {
    name: "a long text",
    text: SENTENCE,
    width: 300,
    lines: ["The ferryman waits until", "the last lamp is out,", "then counts his oars", "twice."],
  },
  {
    name: "joined words",
    text: "one two\u00a0three",
    width: 130,
    lines: ["one", "two\u00a0three"],
  },
  { name: "a long word", text: "WWWWWWWWWW", width: 100, lines: ["WWWW", "WWWW", "WW"] },
  { name: "no room at all", text: "ab", width: 1, lines: ["a", "b"] },
])("$name: split, measured and drawn alike", ({ text, width, lines }) => {
  const split = canvas.getSplitedText(style, text, width ?? 0);
  // `begin` and `end` are offsets into the text. The line feed or space at a break belongs to
  // neither line.
  expect(split.map(({ begin, end }) => text.slice(begin, end))).toEqual(lines);
  const size = canvas.measureText(style, text, width);
  expect(size.height).toBeCloseTo(lines.length * canvas.getFontLineHeight(style));
  // A line holds at least one letter however narrow the room, so the width of 1 is exceeded and
  // left out here.
  if (width && width > 1) expect(size.width).toBeLessThanOrEqual(width);
  canvas.pushTransform(IDENTITY);
  canvas.drawText(style, text, { x: 0, y: 0 }, width);
  // Each line is one quad, and an empty line draws none.
  expect(drawn()).toHaveLength(lines.filter((line) => line !== "").length);
});

test("colour and alpha of a text cost no new drawing of its letters", () => {
  const show = (alpha: number) => {
    // Begins a new picture with the bitmap as quad 0, so the text that follows is quad 1.
    pass(0);
    canvas.drawText({ ...style, text_color: { r: 9, g: 9, b: 9, a: alpha } }, "-40", {
      x: 0,
      y: 0,
    });
    const batch = canvas.drawn.batches[0]!;
    // Quad 1 starts at 4 × 6 = 24: the slice holds x, y, u and v of its first corner, and 28 is
    // its colour. The slice is a copy, which matters because the next call draws into the same
    // batch. Equal u and v mean that the same picture of the letters was used.
    return { place: batch.floats.slice(24, 28), color: batch.colors[28] };
  };
  const [full, faint] = [show(255), show(40)];
  expect(faint.place).toEqual(full.place);
  expect(faint.color).not.toBe(full.color);
});

test("a text's colour is not laid over its emoji, only its shadow's", () => {
  const text_color = { r: 9, g: 9, b: 9 };
  const shadow = { shadow: true, shadow_color: text_color };
  canvas.pushTransform(IDENTITY);
  for (const text of ["Hi", "Hi 🎉"]) {
    canvas.drawText({ ...style, text_color, ...shadow }, text, { x: 0, y: 0 });
  }
  // Takes the colour of each quad's first corner. The order is shadow then letters for "Hi", then
  // the same for the text with the emoji.
  const quadColours = canvas.drawn.batches
    .slice(0, canvas.drawn.batchCount)
    .flatMap(({ colors, quadCount }) =>
      Array.from({ length: quadCount }, (_, quad) => colors[quad * 4 * FLOATS_PER_VERTEX + 4]),
    );
  // The top byte is the alpha. White leaves a picture that brings its own colours as it is.
  const [dark, white] = [0xff090909, 0xffffffff];
  expect(quadColours).toEqual([dark, dark, dark, white]);
});
