// One drawing of a widget and its subtree.
import type { Canvas } from "#platform/drawing/canvas";
import type { Context } from "./context";
import type { Widget } from "./widget";

/** One for all parents in all frames: the canvas keeps no transform that it is given. */
const shift = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

export function drawWidget(widget: Widget, canvas: Canvas, context: Context): void {
  if (!widget.isDoRender() || widget.isHidden()) return;
  widget.__updateLayout();
  widget.__updateTransform();
  canvas.pushTransform(widget.__transform);
  widget.__renderSelf(canvas);
  if (widget.hasChildren()) drawChildren(widget, canvas, context);
  canvas.popTransform();
}

function drawChildren(widget: Widget, canvas: Canvas, context: Context): void {
  const origin = widget.getOrigin();
  const offset = widget.getChildrenOffset();
  const margins = widget.getMargins();
  const clips = widget.__clipsByPolygon || widget.__clipChildren();
  if (widget.__clipsByPolygon) {
    canvas.setClipRegionByVertices(
      widget.__clipPolygon.map(({ x, y }) => ({ x: origin.x + x, y: origin.y + y })),
    );
  } else if (clips) {
    const { width, height } = widget.getContentSize();
    canvas.setClipRegion(origin.x, origin.y, width, height);
  }
  shift.tx = origin.x + margins.left + offset.x;
  shift.ty = origin.y + margins.top + offset.y;
  canvas.pushTransform(shift);
  const children = widget.getChildren();
  for (let i = 0, count = children.length; i < count; i++) children[i]?.render(canvas, context);
  // Regions do not nest: this ends the clipping of every widget around this one too.
  if (clips) canvas.disableClipRegion();
  canvas.popTransform();
}
