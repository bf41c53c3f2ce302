/*
 * Checks the widget tree by building small trees and reading back lookups, errors, sizes, origins
 * and spy counts. Where drawing, updates or a context matter, the root is first shown on the
 * stage, which draws it at once; later steps update and draw it again. Spies that must catch that
 * first drawing are therefore set before the show call. The stage is replaced before each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { moveTo } from "#platform/actions/actions";
import { startTestStage, type TestStage } from "../testing/test_stage";
import { Label } from "./label";
import { SizePolicy } from "./size_policy";
import { Widget } from "./widget";

let stage: TestStage;

beforeEach(() => {
  stage = startTestStage();
});

function named(name: string, ...children: Widget[]): Widget {
  const widget = new Widget();
  widget.setName(name);
  for (const child of children) widget.addChild(child);
  return widget;
}

test("lookups: the first match in depth, the last one in the map", () => {
  const inner = named("ok");
  const outer = named("ok");
  const root = named("root", named("box", inner), outer);
  // The recursive search enters the first child, box, before it looks at the later sibling, so
  // order among the children decides between equal names.
  expect(root.findChildByName("ok", true)).toBe(inner);
  expect(root.findChildByName("ok")).toBe(outer);
  const map = Widget.buildChildrenMap(root);
  // The map holds one widget for a name, and outer is met after inner. The starting widget is
  // entered too, unlike in the searches below a widget.
  expect(map.get("ok")).toBe(outer);
  expect(map.get("root")).toBe(root);
});

test("a missing or wrong part is named in the error", () => {
  const root = named("hub", named("title"));
  expect(() => root.requireChild("gold", Label)).toThrow("Widget 'hub' has no child 'gold'");
  // The name is found, but a plain Widget is not a Label, so the class check throws instead of
  // handing out the wrong type.
  expect(() => root.requireChild("title", Label)).toThrow("'title' of Widget 'hub' is a Widget");
  expect(Widget.buildChildrenMap(root).require("title", Widget)).toBe(root.getChildAt(0));
});

// Sizes are taken from the full 300 by 200, positions from the content size of 280 by 180.
// FromParent gives 300 * 0.5 = 150 wide, so x = 280 * 0.5 - 150 * 0.5 = 65. Expanding passes over
// the maximum of 70 and yields -10.
test.each([
  { policy: SizePolicy.Expanding, size: { width: 300, height: 200 }, origin: { x: -10, y: -10 } },
  { policy: SizePolicy.Fixed, size: { width: 40, height: 20 }, origin: { x: 120, y: 80 } },
  { policy: SizePolicy.FromParent, size: { width: 150, height: 50 }, origin: { x: 65, y: 65 } },
  { policy: SizePolicy.Minimum, size: { width: 60, height: 60 }, origin: { x: 110, y: 60 } },
])("policy $policy in a parent without a layout", ({ policy, size, origin }) => {
  const child = new Widget();
  child.setSize(40, 20);
  child.setSizeFromParent(0.5, 0.25);
  child.setSizeConstraints({ min: { width: 60, height: 60 }, max: { width: 70, height: 70 } });
  child.setSizePolicy(policy);
  child.setAnchor({ parent: { x: 0.5, y: 0.5 }, self: { x: 0.5, y: 0.5 } });
  const parent = named("parent", child);
  parent.setSize(300, 200);
  parent.setMargins(10, 10, 10, 10);
  stage.show(parent);
  expect(child.getSize()).toEqual(size);
  expect(child.getOrigin()).toEqual(origin);
});

test("scale and rotation turn about the pivot", () => {
  const widget = new Widget();
  widget.setOrigin(100, 50);
  widget.setSize(40, 20);
  widget.setScale(2);
  const push = vi.spyOn(stage.canvas, "pushTransform");
  stage.show(widget);
  // The pivot is the middle, (120, 60), so tx = 120 - 2 * 120 = -120 and ty = 60 - 2 * 60 = -60.
  // The matcher tells -0 from 0, and c is the negated product with a sine of 0.
  expect(push.mock.calls[0]?.[0]).toMatchObject({ a: 2, b: 0, c: -0, d: 2, tx: -120, ty: -60 });
});

test("hidden widgets are updated but not drawn, paused ones the other way round", () => {
  const hidden = new Widget();
  const paused = new Widget();
  const spies = [hidden, paused].map((widget) => ({
    update: vi.spyOn(widget, "__updateSelf"),
    draw: vi.spyOn(widget, "__renderSelf"),
  }));
  hidden.setHidden(true);
  paused.setPause(true);
  stage.show(named("root", hidden, paused));
  stage.platform.step();
  // Each pair is updates, then drawings. The paused widget is drawn twice, by show and by the
  // step, while only the step updates.
  expect(
    spies.map(({ update, draw }) => [update.mock.calls.length, draw.mock.calls.length]),
  ).toEqual([
    [1, 0],
    [0, 2],
  ]);
});

test("a timed action moves the widget until it is cleaned up", () => {
  const widget = stage.show(new Widget());
  widget.runAction(moveTo(1, 100, 40));
  stage.platform.step(0.25);
  stage.platform.step(0.25);
  // Copied because getPosition hands out the widget's own record, not a snapshot. The check above
  // zero keeps the last comparison from passing on a widget that never moved.
  const halfway = { ...widget.getPosition() };
  expect(halfway.x).toBeGreaterThan(0);
  widget.cleanup();
  stage.platform.step(0.25);
  expect(widget.getPosition()).toEqual(halfway);
});

test("taking a child out ends its context, and that of its own children with a notice", () => {
  const leaf = new Widget();
  const child = named("child", leaf);
  const root = stage.show(named("root", child));
  const notices = [child, leaf].map((widget) => vi.spyOn(widget, "__onContextChanged"));
  root.removeChild(child);
  expect(leaf.getCurrentContext()).toBeUndefined();
  // The child taken out gets no notice itself, since setCurrentContext only calls the hook on the
  // children below; the leaf hears once, with undefined.
  expect(notices.map((notice) => notice.mock.calls)).toEqual([[], [[undefined]]]);
});
