// The speech of the guide, who flutters beside it. It is none of the navigator's dialogs: its owner shows and closes
// it, and while it is shown a tap anywhere is for it.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import type { Point, Size } from "#platform/geometry";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Lifetime } from "../../../core/navigation/lifetime";
import { rootOf } from "../../../core/navigation/root_of";
import type { Scene } from "../../../core/navigation/scene";
import type { TextKey } from "../../../l10n/strings";
import { Skeleton } from "../../../player/skeleton";
import { InfoPopup, type TailSide } from "../popups/info_popup";
import { TutorialTouches } from "./tutorial_touches";

export interface Speech {
  title?: TextKey | undefined;
  text?: TextKey;
  width?: Length;
  withBtns?: boolean;
  /** Without it and without an origin the speech stands in the middle of the screen. */
  anchor?: { parent: Point; self: Point };
  origin?: Point;
  /** The screen keeps its touches, so that the buttons can be pressed. */
  disableNewTouchHandler?: boolean;
  /** Where the guide is; never on top. */
  tailSide?: TailSide;
  tailPosition?: 0 | 1;
}

const GUIDE_MODEL = "textures_ui:content/models/fibbet_base_hd";
const GUIDE_SCALE = 0.25;
const ABOVE_THE_INTERFACE = 10;
/** Px from the corner to the tail. */
const TAIL_INSET = 40;
/** From the popup's side to the middle of the guide, in his widths: his ears reach beyond them. */
const CLEARANCE = 0.62;

/** For a screen whose large hero the speech is about: he stands on the left or in the middle. */
export const BESIDE_THE_HERO = {
  anchor: { parent: { x: 0.995, y: 0.05 }, self: { x: 1, y: 0 } },
  tailSide: InfoPopup.TailBottom,
} as const;

export class FibbetModal {
  static readonly TailTop = InfoPopup.TailTop;
  static readonly TailRight = InfoPopup.TailRight;
  static readonly TailBottom = InfoPopup.TailBottom;
  static readonly TailLeft = InfoPopup.TailLeft;
  static readonly TailPositionFirstPart = 0;
  static readonly TailPositionLastPart = 1;

  readonly bodyClicked = new Event("FibbetModal.body_clicked");
  /** The lower button. */
  readonly leftBtnClicked = new Event("FibbetModal.left_clicked");
  /** The upper button. */
  readonly rightBtnClicked = new Event("FibbetModal.right_clicked");
  private readonly popup = loadLayout("ui:shared/general_popup.json");
  private readonly title = this.popup.requireChild("title", Label);
  private readonly text = this.popup.requireChild("text", Label);
  private readonly buttons = this.popup.requireChild("vertical_btns_block", Widget);
  private readonly instruction = loadLayout("ui:shared/tap_instruction.json");
  private readonly margin = {
    top: units.map("0.027vw"),
    bottom: units.map("0.035vw"),
    space: units.map("0.011vw"),
    side: units.map("0.037vw"),
  };
  private readonly side: TailSide;
  private readonly whileShown = new Lifetime();

  constructor(private readonly speech: Speech = {}) {
    const { title, text, width = "0.548vh", withBtns = false } = speech;
    this.side = speech.tailSide || FibbetModal.TailLeft;
    this.popup.setWidth(width);
    for (const [label, key] of [
      [this.title, title],
      [this.text, text],
    ] as const) {
      label.setWidth(this.popup.getWidth() - 2 * this.margin.side);
      label.setHidden(!key);
      if (key) label.setText(new LocalizedString(key));
    }
    this.buttons.setVisible(withBtns);
    this.instruction.setHidden(speech.disableNewTouchHandler === true);
    this.popup.addChild(this.instruction);
    const clicksOf = (name: string) => this.buttons.requireChild(name, Button).onClicked;
    clicksOf("btn_bottom").connect(() => this.leftBtnClicked.notify());
    clicksOf("btn_top").connect(() => this.rightBtnClicked.notify());
  }

  getRootWidget(): Widget {
    return this.popup;
  }

  /** Once. */
  show(scene: Scene): void {
    const root = rootOf(scene);
    this.add(this.popup, root);
    if (!this.speech.disableNewTouchHandler) this.captureTaps(root);
    this.updateOrigin();

    const guide = Skeleton.load(GUIDE_MODEL, GUIDE_SCALE);
    const size = { width: GUIDE_SCALE * guide.width, height: GUIDE_SCALE * guide.height };
    const corner = this.findCorner(size.width);
    this.popup.setOrigin(corner);
    const offset = this.findGuideOffset(size);
    this.placeTail(offset);
    guide.setPosition(corner.x + offset.x, units.map("1vh") - (corner.y + offset.y));
    if (this.side === FibbetModal.TailRight) guide.setScale(-1, 1);
    guide.startAnimation(0, "ch_fibbet_idle", true);
    scene.addChild(guide, ABOVE_THE_INTERFACE);
    this.whileShown.onEnd(() => guide.removeFromParent());
  }

  /** Its signals stay connected. Harmless when it is closed already. */
  close(): void {
    this.whileShown.end();
  }

  /** Stacks what it says; texts can be measured only on a screen. */
  updateOrigin(): void {
    const { popup, title, text, buttons, instruction, margin } = this;
    let y = margin.top;
    for (const block of [title, text, buttons, instruction].filter((one) => !one.isHidden())) {
      if (block !== title) y += margin.space;
      if (block instanceof Label) block.setHeight(block.getMinimumSize()?.height ?? 0);
      block.setOrigin((popup.getWidth() - block.getWidth()) / 2, y);
      y += block.getHeight();
    }
    popup.setHeight(y + margin.bottom);
  }

  private add(widget: Widget, root: Widget): void {
    root.addChild(widget);
    this.whileShown.onEnd(() => widget.removeFromParent());
  }

  private captureTaps(root: Widget): void {
    const touches = new TutorialTouches();
    touches.coverDialog();
    touches.setUseDisabledAreaFunction(true);
    touches.setDisabledAreaFunction(() => this.bodyClicked.notify());
    this.whileShown.onEnd(touches.installOn(root));
  }

  private findCorner(guideWidth: number): Point {
    const { anchor, origin } = this.speech;
    if (origin && !anchor) return origin;
    const middle = { x: 0.5, y: 0.5 };
    const { parent, self } = anchor ?? { parent: middle, self: middle };
    const shift = !anchor && this.side === FibbetModal.TailLeft ? guideWidth / 2 : 0;
    return {
      x: units.map("1vw") * parent.x - this.popup.getWidth() * self.x + shift,
      y: units.map("1vh") * parent.y - this.popup.getHeight() * self.y,
    };
  }

  private placeTail(guide: Point): void {
    const { popup, side, speech } = this;
    const tail = popup.requireChild("tail", Widget);
    const { width, height } = tail.getSize();
    // The tail turns about its centre, and is not square.
    const turned = (height - width) / 2 + 1;
    if (side === FibbetModal.TailBottom) {
      tail.setOrigin(guide.x - width / 2, popup.getHeight() - height - 2);
    } else {
      const x = side === FibbetModal.TailRight ? popup.getWidth() - width - turned - 1 : turned;
      const last = popup.getHeight() - TAIL_INSET - width;
      tail.setOrigin(x, speech.tailPosition ? last : TAIL_INSET);
    }
    tail.setRotation((side * Math.PI) / 2);
  }

  /** From the popup's upper left corner to the middle of the guide. */
  private findGuideOffset({ width, height }: Size): Point {
    const { popup, side, speech } = this;
    if (side === FibbetModal.TailBottom) {
      const x = CLEARANCE * width;
      const last = popup.getWidth() - x;
      return { x: speech.tailPosition ? last : x, y: popup.getHeight() + 0.55 * height };
    }
    const x =
      side === FibbetModal.TailRight ? popup.getWidth() + CLEARANCE * width : -CLEARANCE * width;
    return { x, y: 0.5 * height };
  }
}
