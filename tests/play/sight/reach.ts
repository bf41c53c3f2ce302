// Who would take a touch, found without pressing anything: the way of the touch strategies, walked dry.
import { Button } from "#engine/ui/button";
import {
  DefaultTouchesInterceptionStrategy,
  isHit,
} from "#engine/ui/default_touches_interception_strategy";
import { isSecondTap } from "#engine/ui/double_tap";
import { ScrollWidget } from "#engine/ui/scroll_widget";
import { SelectiveTouchesInterceptionStrategy } from "#engine/ui/selective_touches_interception_strategy";
import type { Touch } from "#engine/ui/touch";
import type { Widget } from "#engine/ui/widget";
import { contains, type Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import {
  centreOf,
  intersection,
  isWithin,
  pathOf,
  type Shown,
  screenBox,
  shownRoots,
} from "./on_show";

/** Share of the screen from which a widget that takes touches is a curtain over all before it. */
const CURTAIN = 0.95;

/** The newest dialog, or what lies on the last curtain, or else everything. */
export function topLayer(all: readonly Shown[]): Shown[] {
  const modal = DefaultTouchesInterceptionStrategy.getInstance().getCurrentModal();
  const layer = all.filter(({ widget }) => !modal || isWithin(widget, modal));
  const curtain = layer.findLastIndex(
    (shown) =>
      fillsScreen(shown) && isEnabled(shown) && takes(shown.widget, touchAt(centreOf(shown.box))),
  );
  return layer.slice(Math.max(curtain, 0));
}

export function fillsScreen({ box }: Shown): boolean {
  const screen = screenBox();
  const { width, height } = intersection(box, screen);
  return width * height >= CURTAIN * screen.width * screen.height;
}

export function isEnabled(shown: Shown | undefined): boolean {
  return !shown || (shown.widget.isEnabled() && isEnabled(shown.parent));
}

/** Whether a tutorial or an announcement lets only other widgets be pressed. */
export function isLockedOut({ widget, parent }: Shown, target = widget): boolean {
  const chosen = chosenBy(widget);
  if (chosen) return !chosen.some((one) => isWithin(target, one));
  return parent !== undefined && isLockedOut(parent, target);
}

/** Whether something else was clicked there a moment ago: what has come up since has not been looked at. */
export function isTooSoon(point: Point, control: object = {}): boolean {
  return isSecondTap(control, touchAt(point));
}

/** Why a tap there would not reach the widget; nothing when it would. */
export function obstacleTo(shown: Shown, point: Point = centreOf(shown.box)): string | undefined {
  const { widget } = shown;
  if (!contains(screenBox(), point)) return "lies off the screen";
  if (!contains(shown.window, point)) return "is scrolled out of sight";
  if (!isEnabled(shown)) return "is disabled";
  const modal = DefaultTouchesInterceptionStrategy.getInstance().getCurrentModal();
  if (modal && !isWithin(widget, modal)) return `lies beneath the dialog ${pathOf(modal)}`;
  const root = modal ?? shownRoots().find((candidate) => isWithin(widget, candidate));
  const taker = root && takerAt(root, touchAt(point), widget);
  if (taker === widget) return isTooSoon(point, widget) ? "has not been looked at yet" : undefined;
  if (taker) return `loses the tap to ${pathOf(taker)}`;
  return "gets no tap: it lies outside an ancestor, or is drawn away from where it is touched";
}

/** Ancestors with a handler of their own, such as lists and maps, are trusted to hand a tap on. */
function takerAt(widget: Widget, touch: Touch, target: Widget): Widget | undefined {
  const chosen = chosenBy(widget);
  if (!chosen) {
    if (widget.isHidden() || widget.isDisabled() || !isHit(widget, touch)) return undefined;
    if (widget === target) return widget;
    const isPlainButton = widget.__handleTouchBegan === Button.prototype.__handleTouchBegan;
    if (isWithin(target, widget) ? isPlainButton : takes(widget, touch)) return widget;
  }
  for (const child of (chosen ?? widget.getChildren()).toReversed()) {
    const taker = takerAt(child, touch, target);
    if (taker) return taker;
  }
  return chosen && widget;
}

function takes(widget: Widget, touch: Touch): boolean {
  if (widget instanceof Button || widget instanceof ScrollWidget) return true;
  const isTaken = widget.__handleTouchBegan(touch);
  if (isTaken) widget.__handleTouchCanceled(touch);
  return isTaken;
}

function chosenBy(widget: Widget): readonly Widget[] | undefined {
  const strategy = widget.getTouchesHandler();
  return strategy instanceof SelectiveTouchesInterceptionStrategy
    ? strategy.receivers()
    : undefined;
}

function touchAt(position: Point): Touch {
  const delta = { x: 0, y: 0 };
  const now = platform.now();
  return { begin: position, position, id: undefined, timestamp: now, latest: now, delta };
}
