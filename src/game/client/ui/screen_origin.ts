import type { Widget } from "#engine/ui/widget";
import type { Point, Rect } from "#platform/geometry";

/** Of the upper left corner. Unlike a sum of origins it heeds margins and scrolled lists. */
export function screenOriginOf(widget: Widget): Point {
  const zero = widget.getParent()?.mapToLocal({ x: 0, y: 0 }) ?? { x: 0, y: 0 };
  const { x, y } = widget.getOrigin();
  return { x: x - zero.x, y: y - zero.y };
}

export function screenBoxOf(widget: Widget): Rect {
  return { ...screenOriginOf(widget), ...widget.getSize() };
}
