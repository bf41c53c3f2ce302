/*
 * Checks where pictures and bars are drawn, by spying on the stage's canvas, and how bitmaps treat
 * regions and unknown ids. The tests share one mounted picture, 200 by 100, which is asked for as
 * art:wide, without its folder or extension.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Bitmap } from "./bitmap";
import { Image } from "./image";
import { ProgressBar } from "./progress_bar";
import { SizePolicy } from "./size_policy";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
  stage.mount("art", { "hills/wide.png": { width: 200, height: 100 } });
});

// The widget is a square of 100 at 10, 10. Center keeps the picture's size, so x is 10 + (100 -
// 200) / 2 = -40. Fit halves it to 100 by 50 and centres it: y is 10 + (100 - 50) / 2 = 35.
test.each([
  { style: Image.StyleCenter, drawn: { x: -40, y: 10, width: 200, height: 100 } },
  { style: Image.StyleFill, drawn: { x: 10, y: 10, width: 100, height: 100 } },
  { style: Image.StyleFit, drawn: { x: 10, y: 35, width: 100, height: 50 } },
  { style: Image.StyleTiled, drawn: undefined },
])("style $style", ({ style, drawn }) => {
  const draw = vi.spyOn(stage.canvas, "drawBitmap");
  const image = new Image();
  image.setSizePolicy(SizePolicy.Fixed);
  image.setBitmap("art:wide");
  image.setStyle(style);
  image.setOrigin(10, 10);
  image.setSize(100, 100);
  stage.show(image);
  expect(draw.mock.lastCall?.[1]).toEqual(drawn);
});

test("a fitted picture keeps its proportions where the policy is Minimum", () => {
  const image = new Image();
  image.setBitmap("art:wide");
  image.setStyle(Image.StyleFit);
  // Must come after the bitmap and the style, because the size is fitted when it is set: 300 / 200
  // = 1.5 gives a height of 150.
  image.setSize(300, 300);
  expect(image.getSize()).toEqual({ width: 300, height: 150 });
});

// 150 + 50 just reaches the edge at 200; 180 + 30 passes it, which makes the bitmap invalid but
// does not throw.
test.each([
  { region: { x: 150, y: 0, width: 50, height: 100 }, isValid: true },
  { region: { x: 180, y: 0, width: 30, height: 10 }, isValid: false },
])("a region at $region.x of a picture 200 wide", ({ region, isValid }) => {
  expect(new Bitmap("art:wide", region).isValid()).toBe(isValid);
});

test("regions of a bitmap count from its own; a missing picture is an error", () => {
  const part = new Bitmap(new Bitmap("art:wide", { x: 50, y: 20, width: 80, height: 80 }), {
    x: 5,
    y: 5,
    width: 10,
    height: 10,
  });
  expect([part.x, part.y, part.getId()]).toEqual([55, 25, "art:wide"]);
  expect(() => new Bitmap("art:narrow")).toThrow("Asset with id 'art:narrow' not found.");
});

test("the second bar of a progress bar ends with the widget", () => {
  const draw = vi.spyOn(stage.canvas, "drawProgressBar");
  const bar = new ProgressBar();
  bar.setSizePolicy(SizePolicy.Fixed);
  bar.setSize(100, 10);
  bar.setBarBitmap("art:wide");
  bar.setAdditionalBarBitmap("art:wide");
  bar.setValue(0.6);
  bar.setAdditionalValue(0.7);
  stage.show(bar);
  // 0.6 leaves room for 0.4, so the 0.7 is cut to that. The wider bar, 100 for both values
  // together, is drawn first and the 60 after it.
  expect(draw.mock.calls.map(([, rect]) => rect.width)).toEqual([100, 60]);
  expect(bar.getAdditionalValue()).toBeCloseTo(0.4);
});
