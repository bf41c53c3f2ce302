// Base of the layouts that arrange a widget's children: keeps its items and the widget's children the
// same. Layouts nest; the children then belong to the widget of the outermost one.

import { assert } from "#platform/assert";
import type { Point, Size } from "#platform/geometry";
import { LayoutItem } from "./layout_item";
import type { Widget } from "./widget";
import { liesIn } from "./widget_geometry";

export abstract class Layout extends LayoutItem {
  __parentWidget: Widget | undefined = undefined;
  /** In the content frame of the parent widget. */
  __origin: Point = { x: 0, y: 0 };
  __size: Size = { width: 1, height: 1 };

  abstract addItem(item: LayoutItem): void;
  /** Before the item at `index`, which must exist. */
  abstract insertItem(item: LayoutItem, index: number): void;
  abstract getItemAt(index: number): LayoutItem | undefined;
  abstract takeItemAt(index: number): LayoutItem | undefined;
  /** By identity; -1 when absent. */
  abstract getItemIndex(item: LayoutItem): number;
  abstract getItems(): readonly LayoutItem[];
  /** Gives every shown item its place and size inside the layout's own. */
  abstract evaluate(): void;

  addWidget(widget: Widget): void {
    if (!this.containsWidget(widget)) this.addItem(widget.layoutItem());
  }

  /** Before the item at `index`, which must exist. */
  insertWidget(widget: Widget, index: number): void {
    if (!this.containsWidget(widget)) this.insertItem(widget.layoutItem(), index);
  }

  /** It leaves the parent widget, too. Nested layouts are not searched. */
  removeWidget(widget: Widget): void {
    this.takeItemAt(this.getWidgetIndex(widget));
  }

  /** Of those that are shown; the point is in the content frame of the parent widget. */
  getItemAtPoint(point: Point): LayoutItem | undefined {
    return this.getItems().find(
      (item) => !item.isHidden() && liesIn(point, item.getOrigin(), item.getSize()),
    );
  }

  /** In this layout or in a nested one. */
  containsWidget(widget: Widget): boolean {
    return this.getItems().some(
      (item) => item.getAsWidget() === widget || item.getAsLayout()?.containsWidget(widget),
    );
  }

  /** Nested layouts are not searched. */
  getWidgetIndex(widget: Widget): number {
    return this.getItems().findIndex((item) => item.getAsWidget() === widget);
  }

  removeItemAt(index: number): void {
    assert(this.getItemAt(index), `The layout has no item ${index} to remove`);
    this.takeItemAt(index);
  }

  setParentWidget(parent: Widget): void {
    assert(
      !this.__parentWidget || this.__parentWidget === parent,
      "The layout belongs to another widget",
    );
    this.__parentWidget = parent;
    for (const item of [...this.getItems()]) {
      const widget = item.getAsWidget();
      if (widget) parent.addChild(widget);
      item.getAsLayout()?.setParentWidget(parent);
    }
  }

  getParentWidget(): Widget | undefined {
    return this.__parentWidget;
  }

  /** Takes the items' widgets out of the parent widget and forgets it. */
  removeFromParentWidget(): void {
    const parent = this.__parentWidget;
    if (!parent) return;
    for (const item of [...this.getItems()]) {
      const widget = item.getAsWidget();
      if (widget) parent.removeChild(widget);
      item.getAsLayout()?.removeFromParentWidget();
    }
    this.__parentWidget = undefined;
  }

  /** The widgets stay children of the parent widget, which takes another layout. */
  forgetParentWidget(): void {
    this.__parentWidget = undefined;
    for (const item of this.getItems()) item.getAsLayout()?.forgetParentWidget();
  }

  override addedToLayout(outer: Layout): void {
    assert(!this.__parentWidget, "The layout belongs to a widget already");
    const parent = outer.getParentWidget();
    if (parent) this.setParentWidget(parent);
  }

  override removedFromLayout(_outer: Layout): void {
    this.removeFromParentWidget();
  }

  override getOrigin(): Point {
    return this.__origin;
  }

  override setOrigin(origin: Point): void {
    this.__origin = { x: origin.x, y: origin.y };
  }

  override getSize(): Size {
    return this.__size;
  }

  override setSize(size: Size): void {
    this.__size = { width: size.width, height: size.height };
  }

  override getAsLayout(): Layout {
    return this;
  }

  /** Also when all its items are hidden. */
  override isHidden(): boolean {
    return false;
  }
}
