// The signal that carries every notification between objects. Its owner creates and notifies it,
// others connect to it. Handlers run inside the notifying call, in the order of their connection.
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";

/** Signals also work where no platform runs, as in tests of plain logic. */
function log(text: string): void {
  platform.log?.log(text);
}

type Handler<Args extends unknown[]> = (...args: Args) => unknown;

interface Slot<Args extends unknown[]> {
  handler: Handler<Args>;
  target: object | null | undefined;
  kind: "object" | "function";
}

let unnamedCount = 0;

/** `new Event<[hero: Hero, level: number]>("hero.levelled")`: the type lists what notify passes on. */
export class Event<Args extends unknown[] = []> {
  readonly name: string;
  /** Disconnected slots stay as holes, so that a slot's place is its connection id for good. */
  private subscribers: (Slot<Args> | undefined)[] = [];

  constructor(name?: string) {
    this.name = name || String(++unnamedCount);
    log(`Events: new event name=${this.name}`);
  }

  /** Gives the connection id that disconnect takes. Without a target the function has no `this`. */
  connect(handler: Handler<Args>): number;
  connect<T extends object>(target: T | null, method: (this: T, ...args: Args) => unknown): number;
  connect(first: object | null | Handler<Args>, method?: Handler<Args>): number {
    if (typeof first === "function" && method === undefined) {
      return this.add({ handler: first as Handler<Args>, target: undefined, kind: "function" });
    }
    if (typeof first !== "object" && typeof first !== "function") return -1;
    return this.add({ handler: method as Handler<Args>, target: first, kind: "object" });
  }

  /** Clears the first slot that matches; nothing when none does. */
  disconnect(idOrHandler: number | Handler<Args>): void;
  disconnect<T extends object>(target: T, method: (this: T, ...args: Args) => unknown): void;
  disconnect(first: number | object | Handler<Args>, method?: Handler<Args>): void {
    const index =
      typeof first === "number"
        ? first
        : this.subscribers.findIndex((slot) =>
            method
              ? slot?.kind === "object" && slot.target === first && slot.handler === method
              : slot?.kind === "function" && slot.handler === first,
          );
    if (this.subscribers[index]) this.subscribers[index] = undefined;
  }

  disconnectAll(): void {
    this.subscribers = [];
  }

  /** A handler that throws is reported in the log; the others still run. */
  notify(...args: Args): void {
    log(`Events [${this.name}]: notifying`);
    // The live list, not a copy: who is disconnected during the pass is not called any more.
    const count = this.subscribers.length;
    for (let index = 0; index < count; index++) {
      const slot = this.subscribers[index];
      if (!slot) continue;
      log(`Events [${this.name}]: executing handler #${index} (${slot.kind})`);
      try {
        slot.handler.apply(slot.target, args);
      } catch (error) {
        platform.log?.error(
          `Events [${this.name}]: failed to execute handler #${index}: ${describeError(error)}`,
        );
      }
    }
  }

  private add(slot: Slot<Args>): number {
    return this.subscribers.push(slot) - 1;
  }
}
