import type { Event } from "#engine/events/event";

/** Runs the handler at the next notification only. */
export function onNext<Args extends unknown[]>(
  event: Event<Args>,
  handler: (...args: Args) => void,
): void {
  const once = (...args: Args) => {
    event.disconnect(once);
    handler(...args);
  };
  event.connect(once);
}
