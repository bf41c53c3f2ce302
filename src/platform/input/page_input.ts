// Turns the browser's events into the game's, within the event itself: full screen, sound and links need
// the player's gesture.

import { frameToDesign, type View } from "../drawing/view";
import type { Point } from "../geometry";
import { type Input, ScreenTouch, type TouchPhase } from "./input";

/** So far down ends a touch that the browser has taken away: nothing is pressed by it, and it is no swipe. */
const FAR_BELOW = -100_000;

const NOTCH = 30;

/** Up is positive; one notch is 30, touch pads in proportion. */
export function wheelAmounts(event: Pick<WheelEvent, "deltaX" | "deltaY" | "deltaMode">): Point {
  // The mode first: Firefox would turn its lines into fewer pixels than others report.
  const { deltaMode, deltaX, deltaY } = event;
  // What browsers report for one notch: pixels (120 on Linux), lines or pages.
  const pixels = deltaY !== 0 && deltaY % 120 === 0 ? 120 : 100;
  const notch = [pixels, 3, 1][deltaMode] ?? pixels;
  // Adding 0 keeps a negative zero away from those who compare.
  return { x: (-deltaX / notch) * NOTCH + 0, y: (-deltaY / notch) * NOTCH + 0 };
}

interface Finger {
  id: number;
  location: Point;
}

export function listenToPage(holder: HTMLElement, input: Input, view: View): void {
  const fingers = new Map<number, Finger>();

  const locate = (event: PointerEvent): Point => {
    const box = holder.getBoundingClientRect();
    const perPixel = window.devicePixelRatio;
    return frameToDesign(
      view.getFit(),
      (event.clientX - box.left) * perPixel,
      (event.clientY - box.top) * perPixel,
    );
  };
  const tell = (phase: TouchPhase, finger: Finger, location: Point, { timeStamp }: Event) => {
    const time = performance.timeOrigin + timeStamp;
    const touch = new ScreenTouch(finger.id, location, finger.location, time);
    finger.location = location;
    input.dispatchTouch(phase, [touch]);
  };
  const end = (pointerId: number, event: Event, location?: Point) => {
    const finger = fingers.get(pointerId);
    fingers.delete(pointerId);
    if (finger) tell("ended", finger, location ?? { ...finger.location, y: FAR_BELOW }, event);
  };
  const cancelAll = (event: Event) => {
    for (const pointerId of [...fingers.keys()]) end(pointerId, event);
  };

  holder.addEventListener("pointerdown", (event) => {
    if (isPagesOwn(event.target) || event.button !== 0 || fingers.has(event.pointerId)) return;
    event.preventDefault();
    // The holder then hears of moves and the end also outside of it.
    holder.setPointerCapture(event.pointerId);
    const finger = { id: lowestFreeId([...fingers.values()]), location: locate(event) };
    fingers.set(event.pointerId, finger);
    tell("began", finger, finger.location, event);
  });
  holder.addEventListener("pointermove", (event) => {
    const finger = fingers.get(event.pointerId);
    if (finger) tell("moved", finger, locate(event), event);
  });
  holder.addEventListener("pointerup", (event) => {
    // A tap beside a text box ends the typing, as everywhere else on the web. Only its end: as the screen's keyboard
    // goes, the picture moves, and a button would slip away from under the finger.
    const { activeElement } = document;
    if (fingers.has(event.pointerId) && isTextBox(activeElement)) activeElement.blur();
    end(event.pointerId, event, locate(event));
  });
  holder.addEventListener("pointercancel", (event) => end(event.pointerId, event));
  // Comes after every up and cancel too; then the finger is gone already.
  holder.addEventListener("lostpointercapture", (event) => end(event.pointerId, event));
  // Or the browser would add a click, on whatever the tap has just laid over the game.
  holder.addEventListener("touchend", (event) => {
    if (event.cancelable && !isPagesOwn(event.target)) event.preventDefault();
  });
  holder.addEventListener("contextmenu", (event) => {
    if (!isTextBox(event.target)) event.preventDefault();
  });
  // Control and wheel together would zoom the page.
  const onWheel = (event: WheelEvent) => {
    event.preventDefault();
    const { x, y } = wheelAmounts(event);
    input.dispatchWheel(x, y);
  };
  holder.addEventListener("wheel", onWheel, { passive: false });
  listenToControl(input);
  window.addEventListener("blur", cancelAll);
}

/** The one key that the game knows. */
function listenToControl(input: Input): void {
  let isPressed = false;
  const change = (pressed: boolean) => {
    if (pressed === isPressed) return;
    isPressed = pressed;
    input.dispatchKey(pressed ? "pressed" : "released", "Control");
  };
  window.addEventListener("keydown", (event) => event.key === "Control" && change(true));
  window.addEventListener("keyup", (event) => event.key === "Control" && change(false));
  // Released in another window, it would stay pressed here.
  window.addEventListener("blur", () => change(false));
}

function isTextBox(target: EventTarget | null): target is HTMLInputElement {
  return target instanceof HTMLInputElement;
}

/** Text boxes, and boxes that the page lays over the game: with the pointer captured they would get no click. */
function isPagesOwn(target: EventTarget | null): boolean {
  return isTextBox(target) || (target instanceof Element && target.closest("dialog") !== null);
}

function lowestFreeId(fingers: readonly Finger[]): number {
  let id = 0;
  while (fingers.some((finger) => finger.id === id)) id += 1;
  return id;
}
