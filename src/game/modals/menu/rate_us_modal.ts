// The guide asks for a rating in the phone's store. Whatever the answer, he never asks again.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { SkeletonNode } from "#platform/skeleton/skeleton_node";
import { Modal } from "../../core/navigation/modal";
import { game } from "../../globals";
import { Skeleton } from "../../player/skeleton";

/**
 * Asks for a rating through three buttons and sets an animated figure beside the box as the
 * speaker. The buttons are wired in the constructor; the figure and the speech tail are placed in
 * onEnter, because their places need the scene. The figure is a child of the scene and not of the
 * dialog, so onExit has to take it away. Each answer goes to the rateUs service first, then the
 * dialog closes.
 */
const GUIDE_MODEL = "textures_ui:content/models/fibbet_base_hd";
const GUIDE_SCALE = 0.25;
/** Above the screen's widgets. */
const GUIDE_Z = 10;
/** Px by which the tail stands out of the box. */
const TAIL_LENGTH = 11;
/** At the height of his mouth. */
const TAIL_Y = 92;

export class RateUsModal extends Modal {
  protected override rootWidget = loadLayout("ui:shared/rate_us_modal.json");
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  private guide: SkeletonNode | undefined;

  constructor() {
    super();
    this.__buildUi();
  }

  override onEnter(): void {
    const scene = this.getScene();
    if (!scene) return;
    const tail = this.ui.require("tail", Widget);
    tail.setRotation(1.5 * Math.PI);
    // The first term makes up for the quarter turn, which swaps the tail's width and height about
    // its centre. For a tail 20 wide and 40 high it is 10, so x becomes 10 + 1 - 11 = 0.
    tail.setOrigin((tail.getHeight() - tail.getWidth()) / 2 + 1 - TAIL_LENGTH, TAIL_Y);

    const guide = Skeleton.load(GUIDE_MODEL, GUIDE_SCALE);
    const { width, height } = this.rootWidget.getSize();
    // The dialog stands in the middle of the scene, so its right edge is at half the sum of both
    // widths; going back by the background's width gives the box's left edge. With 1000, 600 and
    // 400 that is 800 - 400 = 400.
    const left = (scene.width + width) / 2 - this.ui.require("background", Widget).getWidth();
    const top = (scene.height + height) / 2;
    guide.setPosition(
      left - 0.6 * GUIDE_SCALE * guide.width,
      top - 0.5 * GUIDE_SCALE * guide.height,
    );
    guide.setAnimation(0, "ch_fibbet_idle", true);
    scene.addChild(guide, GUIDE_Z);
    this.guide = guide;
  }

  override onExit(): void {
    // There is no figure if onEnter found no scene, hence the optional call.
    this.guide?.removeFromParent();
    this.guide = undefined;
    super.onExit();
  }

  close(): void {
    this.closed.notify(this);
  }

  private __buildUi(): void {
    const { ui } = this;
    ui.require("btn_left", Button).onClicked.connect(this, this.__handleNoClicked);
    ui.require("btn_middle", Button).onClicked.connect(this, this.__handleLaterClicked);
    ui.require("btn_right", Button).onClicked.connect(this, this.__handleRateClicked);
  }

  private __handleNoClicked(): void {
    game.services.rateUs.cancel();
    this.close();
  }

  private __handleLaterClicked(): void {
    game.services.rateUs.later();
    this.close();
  }

  private __handleRateClicked(): void {
    game.services.rateUs.rate();
    this.close();
  }
}
