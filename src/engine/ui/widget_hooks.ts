// What subclasses, screens and single instances replace to give a widget its own behaviour. All hooks
// are called by the framework; here they do nothing.
import type { Canvas } from "#platform/drawing/canvas";
import type { Size } from "#platform/geometry";
import type { Context } from "./context";
import type { Touch, WheelScroll } from "./touch";
import { WidgetGeometry } from "./widget_geometry";

export abstract class WidgetHooks extends WidgetGeometry {
  /** Not called on the widget whose context is set directly, only on those below it. */
  __onContextChanged(_context: Context | undefined): void {}

  /** The widget's own minimum size, without margins. */
  __minimumSize(): Size | undefined {
    return undefined;
  }

  /** First in every update; dt in seconds. */
  __updateSelf(_dt: number): void {}

  /** True clips the children to the content size. */
  __clipChildren(): boolean {
    return false;
  }

  /** Draws the widget's own rectangle, at its origin with its size, under its children. */
  __renderSelf(_canvas: Canvas): void {}

  __handleTouchBegan(_touch: Touch): boolean {
    return false;
  }

  __handleTouchMoved(_touch: Touch): boolean {
    return false;
  }

  __handleTouchEnded(_touch: Touch): boolean {
    return false;
  }

  __handleTouchCanceled(_touch: Touch): boolean {
    return false;
  }

  __handleMouseScroll(_scroll: WheelScroll): boolean {
    return false;
  }

  __handleTouchesBegan(_touches: Touch[]): boolean {
    return false;
  }

  __handleTouchesMoved(_touches: Touch[]): boolean {
    return false;
  }

  __handleTouchesEnded(_touches: Touch[]): boolean {
    return false;
  }
}
