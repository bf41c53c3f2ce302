// How touches and wheel steps travel through the widget tree: a widget is asked before its children, the
// topmost child first, until one takes the input. A current modal widget captures everything.
import { overlap, type Rect } from "#platform/geometry";
import type { Touch, WheelScroll } from "./touch";
import type { Widget } from "./widget";

let shared: DefaultTouchesInterceptionStrategy | undefined;

export class DefaultTouchesInterceptionStrategy {
  /** Newest last. When one leaves the screen, the one before it has the touches again. */
  private modals: Widget[] = [];

  /** The strategy of every widget that was given no other; its modal widget is one for all of them. */
  static getInstance(): DefaultTouchesInterceptionStrategy {
    shared ??= new DefaultTouchesInterceptionStrategy();
    return shared;
  }

  setCurrentModal(widget: Widget | null | undefined): void {
    const context = widget?.getCurrentContext();
    const isBeneath = (other: Widget) =>
      other !== widget &&
      (isOnScreen(other) || (!!context && other.getCurrentContext() === context));
    this.modals = widget ? [...this.modals.filter(isBeneath), widget] : [];
  }

  getCurrentModal(): Widget | undefined {
    return this.modals.findLast(isOnScreen);
  }

  /** Those on the screen, the current one last. */
  getModals(): Widget[] {
    return this.modals.filter(isOnScreen);
  }

  /** Those beneath it go, too. */
  removeCurrentModal(): void {
    this.modals = [];
  }

  /** Only a begin is hit-tested: later events go to the widget that took the begin. */
  onTouchBegan(widget: Widget, touch: Touch): boolean {
    if (!isHit(widget, touch)) return false;
    return this.route(
      widget,
      (modal) => modal.onTouchBegan(touch),
      () => widget.__handleTouchBegan(touch),
      () => offerBeginToChildren(widget, touch),
    );
  }

  onTouchMoved(widget: Widget, touch: Touch): boolean {
    return this.route(
      widget,
      (other) => other.onTouchMoved(touch),
      () => widget.__handleTouchMoved(touch),
    );
  }

  onTouchEnded(widget: Widget, touch: Touch): boolean {
    return this.route(
      widget,
      (other) => other.onTouchEnded(touch),
      () => widget.__handleTouchEnded(touch),
    );
  }

  onTouchCanceled(widget: Widget, touch: Touch): boolean {
    return this.route(
      widget,
      (other) => other.onTouchCanceled(touch),
      () => widget.__handleTouchCanceled(touch),
    );
  }

  onMouseScroll(widget: Widget, scroll: WheelScroll): boolean {
    return this.route(
      widget,
      (other) => other.onMouseScroll(scroll),
      () => widget.__handleMouseScroll(scroll),
    );
  }

  private route(
    widget: Widget,
    offer: (other: Widget) => boolean,
    own: () => boolean,
    children = () => offerToChildren(widget, offer),
  ): boolean {
    if (widget.isHidden() || widget.isDisabled()) return false;
    const modal = this.getCurrentModal();
    if (modal && !isInside(widget, modal)) return offer(modal);
    return own() || children();
  }
}

/** From the topmost child down, until one takes the input. */
export function offerToChildren(widget: Widget, offer: (child: Widget) => boolean): boolean {
  return topmostFirst(widget).some((child) => offer(child));
}

export function offerBeginToChildren(widget: Widget, touch: Touch): boolean {
  return childrenInReach(widget, touch).some((child) => child.onTouchBegan(touch));
}

/** A touch on any part of the panel stays there, also where it has no button: what lies beneath is not meant. */
export function keepTouches(panel: Widget): Widget {
  panel.__handleTouchBegan = (touch) =>
    offerBeginToChildren(panel, touch) ||
    panel.getChildren().some((part) => !part.isHidden() && isHit(part, touch));
  return panel;
}

/** A copy, since a handler may change the tree. */
function topmostFirst(widget: Widget): Widget[] {
  return widget.getChildren().toReversed();
}

/** Topmost first; but a child that only its touch zone makes hit waits for a neighbour that is under the finger. */
function childrenInReach(widget: Widget, touch: Touch): Widget[] {
  const children = topmostFirst(widget);
  const finger = { ...widget.mapToLocal(touch.position), width: 0, height: 0 };
  const underFinger = children.filter((child) => overlap(boxOf(child), finger));
  const order = children.flatMap((child) => {
    if (underFinger.includes(child) || !isHit(child, touch)) return [child];
    return [...underFinger.filter((other) => !overlap(boxOf(other), boxOf(child))), child];
  });
  return [...new Set(order)];
}

function boxOf(widget: Widget): Rect {
  return { ...widget.getOrigin(), ...widget.getSize() };
}

/** Whether the touch lies in the widget's rectangle, enlarged to the client's touch zone. */
export function isHit(widget: Widget, touch: Touch): boolean {
  const point = widget.getParent()?.mapToLocal(touch.position) ?? touch.position;
  return widget.getCurrentContext()?.touch(widget.getOrigin(), widget.getSize(), point) ?? false;
}

export function isInside(widget: Widget, root: Widget): boolean {
  for (let at: Widget | undefined = widget; at; at = at.getParent()) if (at === root) return true;
  return false;
}

function isOnScreen(widget: Widget): boolean {
  return widget.getCurrentContext()?.isRunning() ?? false;
}
