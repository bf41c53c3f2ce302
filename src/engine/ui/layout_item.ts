// What a layout holds: a widget or another layout.
import type { Point, Size } from "#platform/geometry";
import type { Layout } from "./layout";
import { SizePolicy } from "./size_policy";
import type { Widget } from "./widget";

export abstract class LayoutItem {
  /** Called by a layout right after the item joined it. */
  addedToLayout(_layout: Layout): void {}

  /** Called by a layout right after the item left it. */
  removedFromLayout(_layout: Layout): void {}

  getMinimumSize(): Size | undefined {
    return undefined;
  }

  getMaximumSize(): Size | undefined {
    return undefined;
  }

  getOrigin(): Point {
    return { x: 0, y: 0 };
  }

  setOrigin(_origin: Point): void {}

  getSize(): Size {
    return { width: 1, height: 1 };
  }

  setSize(_size: Size): void {}

  getHorizontalSizePolicy(): SizePolicy {
    return SizePolicy.Fixed;
  }

  getVerticalSizePolicy(): SizePolicy {
    return SizePolicy.Fixed;
  }

  getAsLayout(): Layout | undefined {
    return undefined;
  }

  getAsWidget(): Widget | undefined {
    return undefined;
  }

  isHidden(): boolean {
    return true;
  }
}
