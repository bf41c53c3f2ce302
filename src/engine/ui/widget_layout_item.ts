// A widget as a layout sees it.
import { assert } from "#platform/assert";
import type { Point, Size } from "#platform/geometry";
import type { Layout } from "./layout";
import { LayoutItem } from "./layout_item";
import type { SizePolicy } from "./size_policy";
import type { Widget } from "./widget";

/**
 * Holds no geometry of its own: reads and writes go straight to the widget. Widget.layoutItem
 * makes a new item at each call, so two items may stand for one widget.
 */
export class WidgetLayoutItem extends LayoutItem {
  constructor(readonly __widget: Widget) {
    super();
  }

  override addedToLayout(layout: Layout): void {
    const parent = layout.getParentWidget();
    // addChild ignores a widget this parent already has and throws for one that belongs to
    // another.
    if (parent) parent.addChild(this.__widget);
    else assert(!this.__widget.hasParent(), `'${this.__widget.getName()}' has a parent already`);
  }

  override removedFromLayout(layout: Layout): void {
    // If this runs while takeChildAt is removing the widget, the widget is already out of the
    // child list, so its index is -1 and the nested removal ends there.
    if (layout.getParentWidget()) this.__widget.removeFromParent();
  }

  override getMinimumSize(): Size | undefined {
    return this.__widget.getMinimumSize();
  }

  override getMaximumSize(): Size | undefined {
    return this.__widget.getMaximumSize();
  }

  override getOrigin(): Point {
    return this.__widget.getOrigin();
  }

  override setOrigin(origin: Point): void {
    this.__widget.setOrigin(origin);
  }

  override getSize(): Size {
    return this.__widget.getSize();
  }

  /**
   * A changed size marks the widget dirty, so the __updateLayout call after the layout's
   * evaluation reaches its children as well.
   */
  override setSize(size: Size): void {
    this.__widget.setSize(size);
  }

  override getHorizontalSizePolicy(): SizePolicy {
    return this.__widget.getHorizontalSizePolicy();
  }

  override getVerticalSizePolicy(): SizePolicy {
    return this.__widget.getVerticalSizePolicy();
  }

  override getAsWidget(): Widget {
    return this.__widget;
  }

  override isHidden(): boolean {
    return this.__widget.isHidden();
  }
}
