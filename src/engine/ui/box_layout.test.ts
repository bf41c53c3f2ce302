/*
 * Checks how rows and columns share their room, on real widgets laid out by a headless stage.
 * Helpers build square items with a given policy and limits and put them into a row 300 px wide
 * and 100 px high. Sizes and positions are read after the tree is shown, since they come from the
 * layout pass. The later tests cover hidden items, the cross axis, nested layouts and the change
 * of a layout.
 */
import { beforeEach, expect, test } from "vitest";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { HorizontalLayout } from "./horizontal_layout";
import { SizePolicy } from "./size_policy";
import { VerticalLayout } from "./vertical_layout";
import { Widget } from "./widget";

const { Expanding, Fixed, Maximum, Minimum } = SizePolicy;
let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

interface Item {
  policy: SizePolicy;
  min: number;
  max?: number;
  isHidden?: boolean;
}

/**
 * The minimum serves as size and as lower constraint on both axes, so a Fixed item, measured by
 * its size, and the other policies start from the same number. The default maximum is far beyond
 * the row and never limits an item here.
 */
function item({ policy, min, max = 10000, isHidden = false }: Item): Widget {
  const widget = new Widget();
  widget.setSizePolicy(policy);
  widget.setSize(min, min);
  widget.setSizeConstraints({ min: { width: min, height: min }, max: { width: max, height: max } });
  widget.setHidden(isHidden);
  return widget;
}

/**
 * The widgets become children first; setLayout then takes them over as items, so no call adds them
 * to the layout.
 */
function rowOf(items: readonly Widget[], spacing = 0): Widget {
  const row = new Widget();
  row.setSize(300, 100);
  for (const widget of items) row.addChild(widget);
  const layout = new HorizontalLayout();
  layout.setItemSpacing(spacing);
  row.setLayout(layout);
  return row;
}

// In the first case 150 exceeds an equal share of 100 and stays, and the other two get 75 each. In
// the second the item limited to 50 leaves 100 of the remaining 150 to the last. In the third the
// first Maximum item gets 300 - 30 - 20 = 250. In the fourth the free room is -100, so nothing is
// shared out.
test.each([
  {
    rule: "the widest keeps its minimum, the others share the rest",
    items: [10, 150, 40].map((min) => ({ policy: Expanding, min })),
    widths: [75, 150, 75],
  },
  {
    rule: "what a maximum leaves over goes to the others",
    items: [
      { policy: Expanding, min: 10 },
      { policy: Expanding, min: 150 },
      { policy: Expanding, min: 40, max: 50 },
    ],
    widths: [100, 150, 50],
  },
  {
    rule: "only the first Maximum item grows, past all expanding ones",
    items: [
      { policy: Maximum, min: 50 },
      { policy: Expanding, min: 30 },
      { policy: Maximum, min: 20 },
    ],
    widths: [250, 30, 20],
  },
  {
    rule: "too many items overflow, none shrinks",
    items: [
      { policy: Minimum, min: 200 },
      { policy: Fixed, min: 200 },
    ],
    widths: [200, 200],
  },
])("$rule", ({ items, widths }) => {
  const widgets = items.map(item);
  stage.show(rowOf(widgets));
  expect(widgets.map((widget) => widget.getWidth())).toEqual(widths);
});

// Two shown items of 50 and one gap of 10 make 110; the hidden one in between adds no second gap.
test("hidden items take neither room nor spacing", () => {
  const widgets = [false, true, false].map((isHidden) =>
    item({ policy: Fixed, min: 50, isHidden }),
  );
  const row = stage.show(rowOf(widgets, 10));
  expect(widgets[2]?.getPositionX()).toBe(60);
  expect(row.getMinimumSize()).toEqual({ width: 110, height: 50 });
});

// Both items have a minimum of 150 and only 100 px across: the row sets the height to 100, while
// the column leaves the width at 150 and lets it stick out.
test("a row squeezes items that grow across it, a column does not", () => {
  const [inRow, inColumn] = [
    item({ policy: Expanding, min: 150 }),
    item({ policy: Expanding, min: 150 }),
  ];
  stage.show(rowOf([inRow]));
  expect(inRow.getHeight()).toBe(100);
  const column = new Widget();
  column.setSize(100, 300);
  column.addChild(inColumn);
  column.setLayout(new VerticalLayout());
  stage.show(column);
  expect(inColumn.getWidth()).toBe(150);
});

// The second row starts at 45, the first row's height of 40 plus the spacing of 5. The rows are
// layouts and not widgets, so the cells hang directly on the grid.
test("a grid: the widgets of nested rows are children of the column's widget", () => {
  const grid = new Widget();
  grid.setSize(300, 300);
  const column = new VerticalLayout();
  column.setItemSpacing(5);
  const cells = [0, 1, 2, 3].map(() => item({ policy: Fixed, min: 40 }));
  for (const pair of [cells.slice(0, 2), cells.slice(2)]) {
    const row = new HorizontalLayout();
    for (const cell of pair) row.addWidget(cell);
    column.addItem(row);
  }
  grid.setLayout(column);
  stage.show(grid);
  expect(grid.getChildren()).toEqual(cells);
  expect(cells.map((cell) => cell.getPosition())).toEqual([
    { x: 0, y: 0 },
    { x: 40, y: 0 },
    { x: 0, y: 45 },
    { x: 40, y: 45 },
  ]);
  // The cell sits in a nested row, yet it is removed through the grid, which is its parent.
  grid.removeChild(cells[0]);
  expect(cells[0]?.hasParent()).toBe(false);
});

test("another layout takes the place of the first and all its children", () => {
  const widgets = [item({ policy: Fixed, min: 40 }), item({ policy: Fixed, min: 40 })];
  const row = stage.show(rowOf(widgets));
  row.setLayout(new VerticalLayout());
  row.setSize(300, 200);
  // Positions change only with the next layout pass. The old row would have left the second item
  // at x 40, y 0.
  stage.platform.step();
  expect(widgets[1]?.getPosition()).toEqual({ x: 0, y: 40 });
});
