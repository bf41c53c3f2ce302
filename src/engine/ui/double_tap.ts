// One tap is one tap: what a click has brought up beneath the finger takes no touch until people have seen it.
import type { Point } from "#platform/geometry";
import { engine } from "../globals";
import type { Touch } from "./touch";

/** Longer would stop those who tap fast, from button to button. */
const REST = { ms: 300, px: 50 };
/** Who taps through a story keeps his beat for a moment after its last line. */
const REST_AFTER_STORY_MS = 1000;

export interface Click {
  control: object | undefined;
  at: Point;
  timestamp: number;
  restsUntil: number;
}

/** Every control tells of its clicks before it acts on them. */
export function noteClick(control: object, { position, latest }: Touch): void {
  const restsUntil = latest + REST.ms;
  engine.lastClick = { control, at: { ...position }, timestamp: latest, restsUntil };
}

/** The latest click has ended a story. */
export function restAfterStory(): void {
  const { lastClick } = engine;
  if (lastClick) lastClick.restsUntil = lastClick.timestamp + REST_AFTER_STORY_MS;
}

/** For a control that will do something else from now on: it waits like the others. */
export function renewClickedControl(): void {
  if (engine.lastClick) engine.lastClick.control = undefined;
}

/** Whether the touch belongs to a double tap that began on another control. */
export function isSecondTap(control: object, { begin, timestamp }: Touch): boolean {
  const { lastClick } = engine;
  if (!lastClick || lastClick.control === control) return false;
  const { at, restsUntil } = lastClick;
  const isWithinRest = timestamp >= lastClick.timestamp && timestamp <= restsUntil;
  return isWithinRest && Math.hypot(begin.x - at.x, begin.y - at.y) <= REST.px;
}

/** For a control to ask about each new touch. One that is ignored starts the time again: some tap eight times. */
export function ignoresTouch(control: object, touch: Touch): boolean {
  const { lastClick } = engine;
  if (!lastClick || !isSecondTap(control, touch)) return false;
  lastClick.restsUntil = Math.max(lastClick.restsUntil, touch.timestamp + REST.ms);
  return true;
}
