// What is on show, and where: px from the screen's upper left corner, as it is drawn.

import { Button } from "#engine/ui/button";
import { Context } from "#engine/ui/context";
import { Label } from "#engine/ui/label";
import { ScrollMode, ScrollWidget } from "#engine/ui/scroll_widget";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import {
  type AffineTransform,
  IDENTITY,
  joinTransforms,
  type Point,
  type Rect,
} from "#platform/geometry";
import type { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";

export interface Shown {
  widget: Widget;
  parent: Shown | undefined;
  /** From the frame of the widget's own origin to the screen. */
  transform: AffineTransform;
  box: Rect;
  /** The part of the screen that its ancestors leave it. */
  window: Rect;
  /** The nearest ancestor that moves with the finger, and along which axes any of them does. */
  scroller: { widget: Widget; x: boolean; y: boolean } | undefined;
}

export function screenBox(): Rect {
  return { x: 0, y: 0, ...platform.view.getFit().shown };
}

/** The visible nodes of the running scene, in drawing order. */
export function shownNodes(
  node: SceneNode | undefined = platform.director.getRunningScene(),
): SceneNode[] {
  return node?.visible ? [node, ...node.getChildren().flatMap((child) => shownNodes(child))] : [];
}

/** Of the screen and of what lies over it, such as a story dialogue: each has a context of its own. */
export function shownRoots(): Widget[] {
  return shownNodes().flatMap((node) => (node instanceof Context && node.getRoot()) || []);
}

/** In drawing order; also those that are scrolled out of sight. */
export function shownWidgets(): Shown[] {
  const all: Shown[] = [];
  const visit = (
    widget: Widget,
    outer: AffineTransform,
    around: Pick<Shown, "parent" | "window" | "scroller">,
  ) => {
    if (widget.isHidden() || !widget.isDoRender()) return;
    const transform = joined(outer, widget.__transform);
    const origin = widget.getOrigin();
    const { width, height } = widget.getSize();
    const box = mapBox(transform, { x: origin.x, y: origin.y, width, height });
    const { parent, window: seen, scroller: moved } = around;
    const shown = { widget, transform, box, parent, window: seen, scroller: moved };
    all.push(shown);
    if (!widget.hasChildren()) return;
    const { left, top } = widget.getMargins();
    const offset = widget.getChildrenOffset();
    const shift = shiftBy(origin.x + left + offset.x, origin.y + top + offset.y);
    const inner = joined(transform, shift);
    const window = widget.__clipChildren() ? intersection(around.window, box) : around.window;
    const scroller = scrollerOf(widget, around.scroller);
    for (const child of widget.getChildren())
      visit(child, inner, { parent: shown, window, scroller });
  };
  const top = { parent: undefined, window: screenBox(), scroller: undefined };
  for (const root of shownRoots()) visit(root, IDENTITY, top);
  return all;
}

function scrollerOf(widget: Widget, outer: Shown["scroller"]): Shown["scroller"] {
  const followsFinger = widget.__handleTouchMoved !== Widget.prototype.__handleTouchMoved;
  if (!followsFinger || widget instanceof Button) return outer;
  const mode = widget instanceof ScrollWidget ? widget.getScrollMode() : ScrollMode.Free;
  const x = mode !== ScrollMode.Vertical || Boolean(outer?.x);
  return { widget, x, y: mode !== ScrollMode.Horizontal || Boolean(outer?.y) };
}

/** "" for a widget that shows none. */
export function textOfWidget(widget: Widget): string {
  if (!(widget instanceof Label || widget instanceof TextButton)) return "";
  return (widget.getTextStyle()?.text_color.a ?? 255) > 0 ? widget.getText() : "";
}

/** Also those beneath a dialog, and those of the scene's own nodes. */
export function shownTexts(): string[] {
  const ofNodes = shownNodes().map((node) => (node instanceof LabelNode ? node.text : ""));
  return [...ofNodes, ...shownWidgets().map(({ widget }) => textOfWidget(widget))].filter(Boolean);
}

/** The names from the nearest named ancestors down, for messages. */
export function pathOf(widget: Widget): string {
  const names = [widget.getName() || widget.constructor.name];
  for (let at = widget.getParent(); at && names.length < 3; at = at.getParent()) {
    if (at.getName()) names.unshift(at.getName());
  }
  return names.join("/");
}

export function isWithin(widget: Widget | undefined, ancestor: Widget): boolean {
  return widget !== undefined && (widget === ancestor || isWithin(widget.getParent(), ancestor));
}

export function centreOf({ x, y, width, height }: Rect): Point {
  return { x: x + width / 2, y: y + height / 2 };
}

/** Without width or height when they don't meet. */
export function intersection(one: Rect, other: Rect): Rect {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const width = Math.max(0, Math.min(one.x + one.width, other.x + other.width) - x);
  const height = Math.max(0, Math.min(one.y + one.height, other.y + other.height) - y);
  return { x, y, width, height };
}

export function mapBox({ a, b, c, d, tx, ty }: AffineTransform, box: Rect): Rect {
  const { x, y } = centreOf(box);
  const width = Math.abs(a * box.width) + Math.abs(c * box.height);
  const height = Math.abs(b * box.width) + Math.abs(d * box.height);
  return { x: a * x + c * y + tx - width / 2, y: b * x + d * y + ty - height / 2, width, height };
}

function joined(outer: AffineTransform, inner: AffineTransform): AffineTransform {
  const result = shiftBy(0, 0);
  joinTransforms(outer, inner, result);
  return result;
}

function shiftBy(tx: number, ty: number): AffineTransform {
  return { a: 1, b: 0, c: 0, d: 1, tx, ty };
}
