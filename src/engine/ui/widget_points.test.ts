/*
 * Checks three geometry rules of the toolkit on bare widgets: point mapping between frames,
 * placement in a row, and bitmap cropping. Each test starts a test stage before it makes its
 * widgets or bitmaps. The expected values are worked out by hand from small sizes and offsets, so
 * a changed number points to the term that went wrong.
 */
import { expect, test } from "vitest";
import { startTestStage } from "../testing/test_stage";
import { Bitmap } from "./bitmap";
import { HorizontalLayout } from "./horizontal_layout";
import { SizePolicy } from "./size_policy";
import { Widget } from "./widget";

/**
 * Fixed sizing on both axes holds a box at 50 by 50 inside a layout, and the hit positions in the
 * row test count on that.
 */
function box(name: string, parent?: Widget): Widget {
  const widget = new Widget(parent);
  widget.setName(name);
  widget.setSize(50, 50);
  widget.setSizePolicy(SizePolicy.Fixed);
  return widget;
}

test("a point goes to the root's frame and back, through margins and offsets", () => {
  startTestStage();
  const outer = box("outer");
  const inner = box("inner", outer);
  outer.setOrigin(100, 200);
  outer.setLeftMargin(10);
  outer.setChildrenOffset(0, -30);
  inner.setOrigin(1, 2);
  // Each axis sums the point, the inner origin, the outer origin and the shift of the children: x
  // is 5 + 1 + 100 + 10 = 116, y is 5 + 2 + 200 - 30 = 177. Mapping back must undo all four terms.
  const onScreen = inner.mapToRoot({ x: 5, y: 5 });
  expect([onScreen, inner.mapToLocal(onScreen)]).toEqual([
    { x: 116, y: 177 },
    { x: 5, y: 5 },
  ]);
});

test("a row takes a widget in and out, finds it by a point, and leaves its children when detached", () => {
  const stage = startTestStage();
  const root = new Widget();
  const row = new HorizontalLayout();
  root.setLayout(row);
  // Only `a` is bound, but both boxes are made, in this order, and join the root through their
  // parent argument.
  const [a] = [box("a", root), box("b", root)];
  // Index 1 puts `c` between the other two; once `a` is gone the row reads c, b.
  row.insertWidget(box("c"), 1);
  row.removeWidget(a);
  stage.show(root);
  // Asks the row and the root for the same point, since both lookups must agree on the widget.
  const at = (x: number) =>
    [row.getItemAtPoint({ x, y: 9 })?.getAsWidget(), root.getChildAtPoint({ x, y: 9 })].map(
      (found) => found?.getName(),
    );
  // With `c` over x 0 to 50 and `b` over 50 to 100, 9 and 59 fall inside a box and 109 lies past
  // the end of the row.
  expect([at(9), at(59), at(109)]).toEqual([
    ["c", "c"],
    ["b", "b"],
    [undefined, undefined],
  ]);
  root.detachLayout();
  // Removing `a` from the row also took it from its parent. `c` became a child of the root by
  // being inserted, so `b` and `c` remain as its 2 children without the layout.
  expect([a.hasParent(), root.hasLayout(), root.getChildrenCount()]).toEqual([false, false, 2]);
});

test("a bitmap is cropped within its own region", () => {
  startTestStage().mount("ui", { "sheet.png": { width: 100, height: 100 } });
  const sheet = new Bitmap("ui:sheet", { x: 5, y: 10, width: 90, height: 90 });
  // The crop is relative to the sheet's region, not to the texture: x starts at 5 + 5 = 10 and y
  // at 10 + 10 = 20. Over 100 px that gives 0.1 to 0.4 across and 0.2 to 0.6 down, with the
  // corners listed from the top left by way of the bottom left.
  const part = sheet.croped({ x: 5, y: 10, width: 30, height: 40 });
  expect(part.getTexCoords().flatMap(({ x, y }) => [x, y])).toEqual([
    0.1, 0.2, 0.1, 0.6, 0.4, 0.6, 0.4, 0.2,
  ]);
  // `croped` returned another bitmap and left the sheet as it was, whereas `crop` below changes
  // the sheet itself.
  expect(sheet.getWidth()).toBe(90);
  // 75 + 30 = 105 reaches beyond the region's width of 90, which makes the bitmap invalid and does
  // not throw.
  sheet.crop({ x: 75, y: 0, width: 30, height: 10 });
  expect(sheet.isValid()).toBe(false);
});
