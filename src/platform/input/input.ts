// Brings touches, wheel and keys to those who listen. Points are design pixels, y up.
import type { Point } from "../geometry";
import { platform } from "../globals";
import type { SceneNode } from "../nodes/scene_node";
import { runAll } from "../run_all";

export interface InputTouch {
  /** Missing in some synthetic touches. */
  id: number | undefined;
  /** When the finger did it, in ms: a busy page hears of it later. Only for comparing touches. */
  time: number;
  /** Somebody has taken its beginning for himself: nodes beneath him leave it alone. */
  isTaken: boolean;
  getLocation(): Point;
  getPreviousLocation(): Point;
  getDelta(): Point;
}

/** Who claims a touch at its beginning hears of its moves and its end. Nobody keeps it from the others. */
export interface TouchListener {
  kind: "touch";
  onTouchBegan(touch: InputTouch): boolean;
  onTouchMoved?(touch: InputTouch): void;
  onTouchEnded?(touch: InputTouch): void;
}

/** Gets all fingers on the screen at each call, also the one just lifted. */
interface AllTouchesListener {
  kind: "touches";
  onTouchesBegan?(touches: InputTouch[]): void;
  onTouchesMoved?(touches: InputTouch[]): void;
  onTouchesEnded?(touches: InputTouch[]): void;
}

interface WheelEventInfo {
  scrollX: number;
  /** Up is positive; one notch is 30. */
  scrollY: number;
  /** Keeps it from the listeners below. */
  stopPropagation(): void;
}

export interface WheelListener {
  kind: "wheel";
  onMouseScroll(event: WheelEventInfo): void;
}

interface KeyListener {
  kind: "keys";
  onKeyPressed?(key: string): void;
  onKeyReleased?(key: string): void;
}

export type InputListener = TouchListener | AllTouchesListener | WheelListener | KeyListener;
export type TouchPhase = "began" | "moved" | "ended";

export interface Input {
  /** It listens while its node is in the running scene, also while that is paused. Nodes drawn later are asked first. */
  addListener(listener: InputListener, node: SceneNode): void;
  removeListener(listener: InputListener): void;
  removeListenersOf(node: SceneNode): void;
  /** Everybody is told before the call returns. Also for synthetic touches. */
  dispatchTouch(phase: TouchPhase, touches: InputTouch[]): void;
  dispatchWheel(scrollX: number, scrollY: number): void;
  dispatchKey(phase: "pressed" | "released", key: string): void;
}

export class ScreenTouch implements InputTouch {
  isTaken = false;

  constructor(
    readonly id: number | undefined,
    private readonly location: Point,
    private readonly previous: Point = location,
    readonly time = platform.now(),
  ) {}

  getLocation(): Point {
    return { ...this.location };
  }

  getPreviousLocation(): Point {
    return { ...this.previous };
  }

  getDelta(): Point {
    return { x: this.location.x - this.previous.x, y: this.location.y - this.previous.y };
  }
}

interface Registration<Listener extends InputListener = InputListener> {
  listener: Listener;
  node: SceneNode;
}

export class InputRouter implements Input {
  private readonly registrations = new Map<InputListener, Registration>();
  /** Who claimed the touch, by its id. */
  private readonly claims = new Map<number | undefined, Registration<TouchListener>[]>();
  private readonly fingers = new Map<number | undefined, InputTouch>();

  addListener(listener: InputListener, node: SceneNode): void {
    this.registrations.set(listener, { listener, node });
  }

  removeListener(listener: InputListener): void {
    this.registrations.delete(listener);
  }

  removeListenersOf(node: SceneNode): void {
    for (const { listener, node: owner } of this.registrations.values()) {
      if (owner === node) this.removeListener(listener);
    }
  }

  dispatchTouch(phase: TouchPhase, touches: InputTouch[]): void {
    // Moves and ends go to those who claimed the touch: only its beginning asks for an order.
    const single = phase === "began" ? this.listenersOf("touch") : [];
    const all = this.listenersOf("touches");
    for (const touch of touches) this.fingers.set(touch.id, touch);
    const fingers = [...this.fingers.values()];
    for (const touch of touches) {
      if (phase === "ended") this.fingers.delete(touch.id);
      // Until it moves again this finger rests: later lists must not repeat its last step.
      else this.fingers.set(touch.id, new ScreenTouch(touch.id, touch.getLocation()));
    }
    runAll(touches, (touch) => {
      if (phase === "began") this.begin(touch, single);
      else this.follow(phase, touch);
    });
    this.tell(all, (listener) => {
      if (phase === "began") listener.onTouchesBegan?.(fingers);
      else if (phase === "moved") listener.onTouchesMoved?.(fingers);
      else listener.onTouchesEnded?.(fingers);
    });
  }

  dispatchWheel(scrollX: number, scrollY: number): void {
    let isStopped = false;
    const stopPropagation = () => {
      isStopped = true;
    };
    this.tell(this.listenersOf("wheel"), (listener) => {
      if (!isStopped) listener.onMouseScroll({ scrollX, scrollY, stopPropagation });
    });
  }

  dispatchKey(phase: "pressed" | "released", key: string): void {
    this.tell(this.listenersOf("keys"), (listener) => {
      if (phase === "pressed") listener.onKeyPressed?.(key);
      else listener.onKeyReleased?.(key);
    });
  }

  private begin(touch: InputTouch, listeners: readonly Registration<TouchListener>[]): void {
    const claimants: Registration<TouchListener>[] = [];
    this.claims.set(touch.id, claimants);
    this.tell(listeners, (listener, registration) => {
      if (listener.onTouchBegan(touch)) claimants.push(registration);
    });
  }

  private follow(phase: "moved" | "ended", touch: InputTouch): void {
    const claimants = this.claims.get(touch.id) ?? [];
    if (phase === "ended") this.claims.delete(touch.id);
    this.tell([...claimants], (listener) => {
      if (phase === "moved") listener.onTouchMoved?.(touch);
      else listener.onTouchEnded?.(touch);
    });
  }

  /** Passes by those that were removed meanwhile. */
  private tell<Listener extends InputListener>(
    registrations: readonly Registration<Listener>[],
    call: (listener: Listener, registration: Registration<Listener>) => void,
  ): void {
    runAll(registrations, (registration) => {
      const { listener } = registration;
      if (this.registrations.get(listener) === registration) call(listener, registration);
    });
  }

  /** Those on stage, the topmost first. */
  private listenersOf<Kind extends InputListener["kind"]>(
    kind: Kind,
  ): Registration<Extract<InputListener, { kind: Kind }>>[] {
    return [...this.registrations.values()]
      .filter(
        (registration): registration is Registration<Extract<InputListener, { kind: Kind }>> =>
          registration.listener.kind === kind && registration.node.isRunning(),
      )
      .map((registration) => ({ registration, path: drawingPath(registration.node) }))
      .sort((one, other) => comparePaths(other.path, one.path))
      .map(({ registration }) => registration);
  }
}

/** Places in the drawing order, from the root down; the last one is that of the node's own picture. */
function drawingPath(node: SceneNode): number[] {
  const path = [node.getChildren().filter((child) => child.order < 0).length];
  for (let child = node; child.parent; child = child.parent) {
    const index = child.parent.getChildren().indexOf(child);
    path.unshift(child.order < 0 ? index : index + 1);
  }
  return path;
}

function comparePaths(one: readonly number[], other: readonly number[]): number {
  const shared = Math.min(one.length, other.length);
  for (let depth = 0; depth < shared; depth += 1) {
    if (one[depth] !== other[depth]) return one[depth]! - other[depth]!;
  }
  return one.length - other.length;
}
