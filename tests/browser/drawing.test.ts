// Pixels as the graphics card draws them: which way up pictures are, effects, and frames without gaps.
import type { Page } from "playwright-core";
import { beforeAll, expect, test } from "vitest";
import { watchErrors } from "./browser";
import type { DrawingCase, DrawingProbe } from "./drawing_page";
import { openForTests } from "./open_for_tests";

/**
 * The call registers the hooks that open and close the browser, so it stands before the beforeAll
 * below, which already reads opened.browser.
 */
const opened = openForTests();
let page: Page;
let errors: string[];

declare const probe: DrawingProbe;

beforeAll(async () => {
  page = await opened.browser.newPage({ viewport: { width: 400, height: 300 } });
  errors = watchErrors(page);
  // The wait begins before the navigation, so the message cannot slip by. The page logs "open" as
  // its last step, when the probe is in place.
  const open = page.waitForEvent("console", {
    predicate: (message) => message.text() === "open",
    timeout: 100_000,
  });
  await page.goto(`${opened.project.address}tests/browser/drawing_page.html`, {
    waitUntil: "commit",
  });
  await open;
});

type Point = readonly [x: number, y: number];

const RED = "ff0000";
const BLUE = "0000ff";
const WHITE = "ffffff";
const BLACK = "000000";

/**
 * Compares texts such as "100,130: 0000ff", so that a failure names the point as well as the
 * colour. All cases share one page and one list of errors, which is not emptied between them: an
 * error in one case fails those after it too.
 */
async function expectColors(name: DrawingCase, expected: readonly (readonly [Point, string])[]) {
  const points = expected.map(([point]) => point);
  const colors = await page.evaluate(([drawn, at]) => probe.colors(drawn, at), [
    name,
    points,
  ] as const);
  expect(points.map((point, index) => `${point}: ${colors[index]}`)).toEqual(
    expected.map(([point, color]) => `${point}: ${color}`),
  );
  expect(errors).toEqual([]);
}

// The picture is 80 px high and centred at y 100, so it covers 60 to 140 and changes colour at
// 100. 138 and 61 lie just inside its edges, 142 and 57 just outside.
test.each([
  { name: "own sprite", above: BLUE, below: RED },
  { name: "ordinary picture", above: RED, below: BLUE },
  { name: "turned back", above: BLUE, below: RED },
  { name: "drawn into another", above: BLUE, below: RED },
  { name: "drawn into another, as a picture", above: RED, below: BLUE },
] as const)("a render texture, red below: $name", ({ name, above, below }) =>
  expectColors(name, [
    [[100, 130], above],
    [[100, 70], below],
    [[100, 138], above],
    [[100, 142], WHITE],
    [[100, 61], below],
    [[100, 57], WHITE],
  ]),
);

test("the anchor of a render texture's own sprite counts from the upper edge", () =>
  expectColors("anchor from the top", [
    [[200, 100], RED],
    [[200, 95], WHITE],
    [[200, 105], WHITE],
  ]));

// The opaque square of the dot reaches from y 85 to 115. At 118 an outline of 6 px still shows, at
// 125 it has ended.
test("two outlines keep their colours in one frame; a flat picture is black where it is opaque", () =>
  expectColors("effects", [
    [[60, 100], "ffff00"],
    [[60, 118], "00ff00"],
    [[160, 118], "ff00ff"],
    [[60, 125], WHITE],
    [[260, 100], BLACK],
    [[260, 118], WHITE],
  ]));

// The first frame covers x 10 to 110 and y 230 to 290, the second x 130 to 134 and y 90 to 290.
// The third is only 0.4 px wide: no point is read from it, but it must draw without an error.
test("stretched frames of any size cover their rectangles without gaps", () =>
  expectColors("frames", [
    ...[11, 28, 29, 30, 60, 90, 91, 108].map((x): [Point, string] => [[x, 260], BLACK]),
    ...[231, 250, 288].map((y): [Point, string] => [[60, y], BLACK]),
    [[112, 260], WHITE],
    [[132, 100], BLACK],
    [[132, 288], BLACK],
    [[136, 100], WHITE],
  ]));

test("a large picture reaches the card whole, each row in its place", () =>
  expectColors("large picture", [
    [[200, 291], WHITE],
    [[200, 288], BLUE],
    [[200, 191], BLUE],
    [[200, 188], RED],
    [[200, 11], RED],
    [[200, 8], WHITE],
  ]));

test("texts come back when the card has lost their page, and new ones join them", () =>
  expectColors("letters", [
    [[100, 150], RED],
    [[200, 150], WHITE],
    [[300, 150], RED],
  ]));

test("pictures drawn before and while the browser has taken the card away are there when it is back", () =>
  expectColors("lost card", [
    [[100, 130], BLUE],
    [[100, 70], RED],
    [[200, 100], "e2e2e2"],
    [[300, 100], "e2e2e2"],
  ]));
