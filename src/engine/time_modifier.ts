// Control and the mouse wheel slow the whole game down or speed it up; large digits show the scale.
// The scale lives in the scheduler, so it outlasts the screen on which it was chosen.
import type { InputListener, WheelListener } from "#platform/input/input";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";

const WHITE = { r: 255, g: 255, b: 255, a: 255 };
const BLACK = { r: 0, g: 0, b: 0, a: 255 };
const HIDE_AFTER_S = 1;

export class TimeModifier extends SceneNode {
  private readonly label = new LabelNode("1.0", "Arial", 128, WHITE);
  private currentScale = 1;
  private scalingAllowed = false;
  private readonly listeners: readonly InputListener[] = [
    { kind: "wheel", onMouseScroll: (event) => this.onMouseScroll(event) },
    {
      kind: "keys",
      onKeyPressed: (key) => this.onKey(key, true),
      onKeyReleased: (key) => this.onKey(key, false),
    },
  ];

  constructor() {
    super();
    const view = platform.view.getDesignSize();
    this.label.visible = false;
    this.label.enableOutline(BLACK, 4);
    this.label.setDimensions(view, "center");
    this.label.setPosition(view.width / 2, view.height / 4);
    this.addChild(this.label);
    this.onTimeScaleChanged(platform.scheduler.timeScale);
  }

  onTimeScaleChanged(scale: number): void {
    if (scale === this.currentScale) return;
    this.currentScale = scale;
    platform.scheduler.timeScale = scale;
    this.unschedule("hide_scale");
    this.label.visible = true;
    // Not toFixed: that rounds 0.25 down.
    this.label.text = `x${(Math.round(scale * 10) / 10).toFixed(1)}`;
    if (scale === 1) {
      this.scheduleOnce(
        () => {
          this.label.visible = false;
        },
        HIDE_AFTER_S,
        "hide_scale",
      );
    }
  }

  override onEnter(): void {
    if (this.isRunning()) return;
    super.onEnter();
    platform.log.log("TimeModifier: onEnter()");
    this.scalingAllowed = false;
    this.scheduleUpdate();
    for (const listener of this.listeners) platform.input.addListener(listener, this);
  }

  override onExit(): void {
    if (!this.isRunning()) return;
    platform.log.log("TimeModifier: onExit()");
    for (const listener of this.listeners) platform.input.removeListener(listener);
    super.onExit();
  }

  /** Another overlay may have changed it: on this screen, or on the one that covered it. */
  override update(): void {
    this.onTimeScaleChanged(platform.scheduler.timeScale);
  }

  private onKey(key: string, pressed: boolean): void {
    if (key === "Control") this.scalingAllowed = pressed;
  }

  private onMouseScroll(event: Parameters<WheelListener["onMouseScroll"]>[0]): void {
    if (!this.scalingAllowed) return;
    const next = event.scrollY > 0 ? this.currentScale * 2 : this.currentScale / 2;
    if (next < 20 && next > 0.1) this.onTimeScaleChanged(next);
    event.stopPropagation();
  }
}
