// The bridge between the scene graph and one widget tree: draws the tree every frame and turns the
// platform's input (y up) into the tree's (y down). A scene adds a context to itself and shows a widget.
import { Canvas } from "#platform/drawing/canvas";
import type { Point, Size } from "#platform/geometry";
import type { InputListener, InputTouch } from "#platform/input/input";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { engine } from "../globals";
import { TimeModifierFactory } from "../time_modifier_factory";
import type { Touch } from "./touch";
import type { Widget } from "./widget";

/** What a context has made of a beginning; those beneath it take it over. */
const begunTouches = new WeakMap<InputTouch, Touch>();
/** Beginnings that a context has kept from those beneath it. */
const keptTouches = new WeakSet<InputTouch>();

interface ContextOptions {
  /** A touch that one of its widgets takes doesn't reach the contexts beneath. */
  keepsTouches?: boolean;
}

export class Context extends SceneNode {
  /** Wrapped texts that got another width after their height had been asked for. */
  readonly rewrappedTexts = new Set<Widget>();
  private root: Widget | undefined;
  private readonly displaySize: Size = engine.application.getDisplaySize();
  private readonly canvas = new Canvas(this.displaySize);
  private readonly listeners: readonly InputListener[] = this.createListeners();

  constructor(private readonly options: ContextOptions = {}) {
    super();
    this.addChild(this.canvas, 0);
    const timeModifier = TimeModifierFactory.create(engine.client.runningPlatform());
    if (timeModifier) this.addChild(timeModifier, 1);
  }

  /** Draws the widget at once; without one the picture is cleared. */
  show(widget: Widget | null | undefined): void {
    this.root?.setCurrentContext(undefined);
    this.root = widget ?? undefined;
    if (!this.root) {
      this.canvas.newFrame();
      return;
    }
    this.root.setCurrentContext(this);
    this.draw(this.root);
  }

  getRoot(): Widget | undefined {
    return this.root;
  }

  getCanvas(): Canvas {
    return this.canvas;
  }

  /** Whether the point hits the rectangle, enlarged about its centre to the client's touch zone; edges count. */
  touch(origin: Point, size: Size, point: Point): boolean {
    const zone = engine.client.touchZone;
    const extraX = Math.max(zone.width - size.width, 0) / 2;
    const extraY = Math.max(zone.height - size.height, 0) / 2;
    return (
      point.x >= origin.x - extraX &&
      point.x <= origin.x + size.width + extraX &&
      point.y >= origin.y - extraY &&
      point.y <= origin.y + size.height + extraY
    );
  }

  override onEnter(): void {
    if (this.isRunning()) return;
    super.onEnter();
    platform.log.log("Context: onEnter() and scheduleUpdate");
    this.scheduleUpdate();
    for (const listener of this.listeners) platform.input.addListener(listener, this);
    platform.log.log("Context: exiting onEnter()");
  }

  override onExit(): void {
    if (!this.isRunning()) return;
    platform.log.log("Context: onExit() and unscheduleUpdate");
    this.unscheduleUpdate();
    for (const listener of this.listeners) platform.input.removeListener(listener);
    // Fingers that are still down are lifted on another screen.
    if (this.root) for (const touch of engine.touches.values()) letGo(this.root, touch);
    super.onExit();
  }

  override update(dt: number): void {
    if (!this.root) return;
    this.root.update(dt);
    // The update may have shown another widget.
    if (this.root) this.draw(this.root);
  }

  override cleanup(): void {
    if (this.root) {
      platform.log.log("Disposing ui context.");
      this.root.cleanup(true);
      platform.log.log("Ui context dispose finished.");
    }
    super.cleanup();
  }

  private draw(root: Widget): void {
    root.__updateLayout();
    for (const text of this.rewrappedTexts) text.__markLayoutDirty();
    this.rewrappedTexts.clear();
    root.render(this.canvas, this);
    // Ends the drawing pass, also of a root that drew nothing.
    this.canvas.__setBlendFunc("one", "one_minus_src_alpha");
  }

  private createListeners(): InputListener[] {
    return [
      {
        kind: "touch",
        onTouchBegan: (input) => {
          if (keptTouches.has(input) || platform.director.isChanging()) return false;
          const touch = begunTouches.get(input) ?? this.beginTouch(input);
          if (this.root?.onTouchBegan(touch)) {
            input.isTaken = true;
            if (this.options.keepsTouches) keptTouches.add(input);
          }
          // Claimed also when nobody took it, so that moves and the end arrive.
          return true;
        },
        onTouchMoved: (input) =>
          this.continueTouch(input, (root, touch) => root.onTouchMoved(touch)),
        onTouchEnded: (input) =>
          this.continueTouch(input, (root, touch) => {
            // A screen that is being left must not lead somewhere a second time.
            if (!platform.director.isChanging()) root.onTouchEnded(touch);
            letGo(root, touch);
          }),
      },
      {
        kind: "touches",
        onTouchesBegan: (inputs) => this.passOnTouches(inputs, (root, t) => root.onTouchesBegan(t)),
        onTouchesMoved: (inputs) => this.passOnTouches(inputs, (root, t) => root.onTouchesMoved(t)),
        onTouchesEnded: (inputs) => this.passOnTouches(inputs, (root, t) => root.onTouchesEnded(t)),
      },
      {
        kind: "wheel",
        onMouseScroll: ({ scrollX, scrollY }) => {
          this.root?.onMouseScroll({ scrollX, scrollY });
        },
      },
    ];
  }

  private beginTouch(input: InputTouch): Touch {
    const touch = this.touchFrom(input);
    begunTouches.set(input, touch);
    engine.touches.set(touch.id, touch);
    return touch;
  }

  private touchFrom(input: InputTouch): Touch {
    const position = this.fromPlatform(input.getLocation());
    const delta = input.getDelta();
    return {
      begin: position,
      position: { ...position },
      id: input.id,
      timestamp: input.time,
      latest: input.time,
      delta: { x: delta.x, y: -delta.y },
    };
  }

  private fromPlatform(point: Point): Point {
    return { x: point.x, y: this.displaySize.height - point.y };
  }

  private continueTouch(input: InputTouch, handOn: (root: Widget, touch: Touch) => void): void {
    const touch = engine.touches.get(input.id);
    if (!touch) return;
    const { position, delta, latest } = this.touchFrom(input);
    Object.assign(touch, { position, delta, latest });
    if (this.root) handOn(this.root, touch);
  }

  /** A single finger travels by the touch listener alone. */
  private passOnTouches(
    inputs: readonly InputTouch[],
    handOn: (root: Widget, touches: Touch[]) => void,
  ): void {
    if (inputs.length < 2 || !this.root) return;
    handOn(
      this.root,
      inputs.map((input) => this.touchFrom(input)),
    );
  }
}

/** The end reaches neither what has been hidden or disabled under the finger, nor what a dialog has come over. */
function letGo(widget: Widget, touch: Touch): void {
  widget.__handleTouchCanceled(touch);
  for (const child of widget.getChildren()) letGo(child, touch);
}
