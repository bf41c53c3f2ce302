/*
 * Shows scroll areas and lists in a small window, moves them by touch, wheel or calls, and
 * compares offsets, places and the cells that exist. `showList` fills a list and passes it to
 * `showInWindow`, which puts it on the stage and adds `run` to the stage's helpers. Flings and
 * glides advance with the frames that `run` steps through.
 */
import { expect, test } from "vitest";
import { startTestStage } from "#engine/testing/test_stage";
import { Button } from "#engine/ui/button";
import { SizePolicy } from "#engine/ui/size_policy";
import { VerticalLayout } from "#engine/ui/vertical_layout";
import { Widget } from "#engine/ui/widget";
import { ScrollArea } from "./scroll_area";
import { type ListOptions, ScrollList } from "./scroll_list";

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

function box(width: number, height: number): Widget {
  const widget = new Widget();
  widget.setSizePolicy(SizePolicy.Fixed);
  widget.setSize(width, height);
  return widget;
}

/** In a window of 408 by 300 in the screen's corner: 400 are left beside the bar. */
function showInWindow(area: ScrollArea) {
  const stage = startTestStage();
  const bar = { width: 8, height: 8 };
  stage.mount("textures_ui", { "frames/scroll_track.png": bar, "frames/scroll_thumb.png": bar });
  const window = box(408, 300);
  window.addChild(area);
  stage.show(window);
  const run = (frames: number) => {
    // A frame lasts 0.02 s, so ten of them make 0.2 s.
    for (let i = 0; i < frames; i++) stage.platform.step(0.02);
  };
  return { ...stage, run };
}

function showList(
  count: number,
  options: Partial<ListOptions<number>> = {},
  prepare?: (list: ScrollList<number>) => void,
) {
  // Widgets need a running application.
  startTestStage();
  const chosen: number[] = [];
  const list = new ScrollList<number>({
    cellSize: { height: 100 },
    makeCell(item) {
      const cell = new Button();
      cell.setSound(undefined);
      cell.onClicked.connect(() => chosen.push(item));
      return cell;
    },
    ...options,
  });
  list.setItems(numbers(count));
  // Runs before the list is on the stage, so a scroll asked for here has to wait for the first
  // layout.
  prepare?.(list);
  // Sorted, because the map keeps the order in which cells were made, and scrolling back makes
  // lower indexes last.
  const inSight = () => [...list.getCells().keys()].sort((a, b) => a - b);
  return { ...showInWindow(list), list, chosen, inSight };
}

test("only the cells in sight exist, and a tap reaches the one under the finger", () => {
  const { list, inSight, drag, tap, run, chosen } = showList(500);
  expect(inSight()).toEqual([0, 1, 2]);
  // Dragged by 250 px, the window covers 250 to 550 and cuts cells 2 and 5. The tap at 60 then
  // lands at 310, in cell 3.
  drag({ x: 50, y: 280 }, { x: 50, y: 30 });
  run(1);
  tap(50, 60);
  expect([inSight(), list.content.getChildrenCount(), chosen]).toEqual([[2, 3, 4, 5], 4, [3]]);
});

const SQUARE = { width: 100, height: 100 };

// In the grid, three cells and two gaps take 320 of the 400 px, so lines begin at 40; a fourth
// would end at 430. In the short row, 4 × 52 = 208 leaves 200 of 408, half of it in front.
test.each<{ rule: string; options: Partial<ListOptions<number>>; places: string }>([
  {
    rule: "a grid takes as many as fit and stands in the middle",
    options: { cellSize: SQUARE, perLine: Infinity, spacing: 10 },
    places: "40,0 150,0 260,0 40,110",
  },
  {
    rule: "lines of different lengths are staggered",
    options: { cellSize: SQUARE, perLine: (line) => (line % 2 ? 1 : 2), centresLines: true },
    places: "100,0 200,0 150,100 150,200",
  },
  {
    rule: "a cell as wide as the list has a line to itself",
    options: { cellSize: (item) => (item === 1 ? { height: 30 } : SQUARE), perLine: 4, padding: 5 },
    places: "0,5 0,105 0,135 100,135",
  },
  {
    rule: "a short row stands in the middle",
    options: { direction: "horizontal", cellSize: { width: 52 }, centresShortContent: true },
    places: "100,0 152,0 204,0 256,0",
  },
])("$rule", ({ options, places }) => {
  const origins = [...showList(4, options).list.getCells().values()].map((c) => c.getOrigin());
  expect(origins.map(({ x, y }) => `${x},${y}`).join(" ")).toBe(places);
});

test("a list that shrinks keeps its end in sight", () => {
  const { list, inSight } = showList(50, {}, (early) => early.scrollTo(Infinity));
  expect(inSight()).toEqual([47, 48, 49]);
  // Five items are 500 px long, so the old offset of 4700 is cut to 500 - 300 = 200.
  list.setItems(numbers(5));
  expect([inSight(), list.scrolled]).toEqual([[2, 3, 4], 200]);
});

test("an item is revealed by the shortest way, or in the middle", () => {
  const { list, run } = showList(50, {}, (early) => early.reveal(10));
  const places = [list.scrolled];
  // Item 9 is wholly in sight at 800, so nothing moves; item 4 lies above and is brought to the
  // top edge, at 400.
  for (const index of [9, 4]) {
    list.reveal(index);
    places.push(list.scrolled);
  }
  list.reveal(20, { isAnimated: true, isCentred: true });
  // 0.6 s, longer than the glide's 0.5 s. Centred, item 20 lies halfway between 2000 and 1800.
  run(30);
  expect([...places, list.scrolled]).toEqual([800, 800, 400, 1900]);
});

test.each(["vertical", "horizontal"] as const)("the wheel moves a %s list", (direction) => {
  const { list, platform } = showList(50, { direction, cellSize: SQUARE });
  // The first turn pushes against the beginning and is lost; the other two add up to 60. The
  // sideways list obeys the same upright wheel, as `scrollX` is 0.
  for (const amount of [30, -30, -30]) platform.input.dispatchWheel(0, amount);
  expect(list.scrolled).toBe(60);
});

/**
 * Five moves of 40 px, one a frame, make 200 px at 2000 px a second. Resting frames pass before
 * the finger lifts.
 */
function swipe({ touch, run }: ReturnType<typeof showList>, restingFrames: number): void {
  touch("began", 50, 280);
  for (let y = 240; y >= 80; y -= 40) {
    touch("moved", 50, y, { x: 50, y: y + 40 });
    run(1);
  }
  run(restingFrames);
  touch("ended", 50, 80);
}

test("a flung list flies on until a finger stops it, which chooses nothing", () => {
  const shown = showList(500);
  const { list, run, tap, chosen } = shown;
  swipe(shown, 0);
  run(10);
  // The list is still too fast to aim at, so this tap only stops it; the same tap on the resting
  // list below chooses a cell.
  tap(50, 50);
  const stoppedAt = list.scrolled;
  run(10);
  expect(stoppedAt).toBeGreaterThan(400);
  expect([list.scrolled, chosen]).toEqual([stoppedAt, []]);
  tap(50, 50);
  expect(chosen).toHaveLength(1);
});

test("a finger that rests before it lifts flings nothing", () => {
  const shown = showList(500);
  // Ten frames of rest outlast the 0.1 s that a fling looks back on, so no speed is left.
  swipe(shown, 10);
  shown.run(10);
  expect(shown.list.scrolled).toBe(200);
});

test("an area's range follows the layout of its content", () => {
  startTestStage();
  const area = new ScrollArea();
  area.content.setLayout(new VerticalLayout());
  const rows = [box(100, 250), box(100, 250)];
  for (const row of rows) area.content.addChild(row);
  const { run } = showInWindow(area);
  area.scrollTo(Infinity);
  const atEnd = area.scrolled;
  // The content shrinks from 500 to 350 px, and the next frame pulls the offset back from 200 to
  // 50.
  rows[1]?.setHeight(100);
  run(1);
  expect([atEnd, area.scrolled]).toEqual([200, 50]);
});
