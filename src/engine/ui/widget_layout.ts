// The layout pass below one widget: by its layout, or else by each child's own policies and anchor.
import type { Size } from "#platform/geometry";
import { SizePolicy } from "./size_policy";
import type { Widget } from "./widget";

export function layOutChildren(widget: Widget): void {
  const layout = widget.getLayout();
  if (layout) {
    layout.setSize(widget.getContentSize());
    layout.evaluate();
  }
  for (const child of [...widget.getChildren()]) {
    if (!layout) placeChild(widget, child);
    child.__updateLayout();
  }
}

/** Sizes come from the parent's full size, positions from its content size. */
function placeChild(parent: Widget, child: Widget): void {
  const size = child.getSize();
  const minimum = child.getMinimumSize();
  child.setSize(
    extent("width", child.getHorizontalSizePolicy(), parent, child, minimum) ?? size.width,
    extent("height", child.getVerticalSizePolicy(), parent, child, minimum) ?? size.height,
  );
  const anchor = child.getAnchor();
  if (!anchor) return;
  const content = parent.getContentSize();
  // Read back: a picture keeps its own proportions.
  const { width, height } = child.getSize();
  child.setOrigin(
    content.width * anchor.parent.x - width * anchor.self.x,
    content.height * anchor.parent.y - height * anchor.self.y,
  );
}

/** undefined: the child keeps its present extent. */
function extent(
  axis: keyof Size,
  policy: SizePolicy,
  parent: Widget,
  child: Widget,
  minimum: Size | undefined,
): number | undefined {
  switch (policy) {
    case SizePolicy.Minimum:
      return minimum?.[axis];
    case SizePolicy.Maximum:
    case SizePolicy.Expanding:
      return parent.getSize()[axis];
    case SizePolicy.FromParent: {
      const fraction = child.getSizeFromParent()?.[axis];
      return fraction === undefined ? undefined : parent.getSize()[axis] * fraction;
    }
    default:
      return undefined;
  }
}
