// Taps its way through fights: abilities, runes and their targets, the pause, and whatever a dialog offers.
import { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import { Utils } from "#game/client/ui/utils";
import { FightScene } from "#game/scenes/fight/fight_scene/fight_scene";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import { MockedInputService } from "../mocked_input_service";

const TAP_EVERY_MS = 60;
/** Of the taps on the pause button, so many are made. */
const PAUSES = 0.05;

export class RestlessHand {
  private readonly input = new MockedInputService();

  /** Until the page goes. */
  start(): void {
    window.setInterval(() => this.tap(), TAP_EVERY_MS);
  }

  private tap(): void {
    const scene = platform.director.getRunningScene();
    if (!(scene instanceof FightScene)) return;
    const root = scene.getRootWidget();
    const { width, height } = scene;
    const buttons = (root ? buttonsOf(root) : []).filter((button) =>
      this.isTempting(scene, button),
    );
    const places = [
      ...buttons.map((button) => middleOf(button, height)),
      ...(scene.getSelectTargetWorkflow()?.getTargets() ?? []).map((target) =>
        target.getPosition(),
      ),
      { x: platform.random() * width, y: platform.random() * height },
    ];
    const { x, y } = places[Math.floor(platform.random() * places.length)]!;
    this.input.touch(x, y);
  }

  /** A pause is short. */
  private isTempting(scene: FightScene, button: Widget): boolean {
    if (scene.isPauseMenuActive()) return button.getName() === "btn_back";
    return button.getName() !== "btn_pause" || platform.random() < PAUSES;
  }
}

function buttonsOf(widget: Widget): Widget[] {
  if (widget.isHidden() || widget.isDisabled()) return [];
  const below = widget.getChildren().flatMap(buttonsOf);
  return widget instanceof Button ? [widget, ...below] : below;
}

/** In points of the view, y up. */
function middleOf(widget: Widget, viewHeight: number): Point {
  const { x, y } = Utils.getWidgetScreenCoord(widget);
  return { x: x + widget.getWidth() / 2, y: viewHeight - y - widget.getHeight() / 2 };
}
