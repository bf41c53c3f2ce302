// The game's tooltip: a framed title, text and further widgets in a column, with a tail on one side. It lays
// itself out; its opener shows it on a parent and places it, by hand or with `pointAt`.

import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import type { HorizontalAlignment } from "#engine/ui/alignment";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import type { Point } from "#platform/geometry";
import { screenOriginOf } from "../screen_origin";

const TailSide = { Top: 0, Right: 1, Bottom: 2, Left: 3 } as const;
export type TailSide = (typeof TailSide)[keyof typeof TailSide];

/** Px by which the body overhangs the popup on each side: the frame's shadow, and room for the tail. */
const OVERHANG = 20;
/** Px that `pointAt` leaves between the popup and the edge of the screen. */
const SCREEN_MARGIN = 8;
/** Px from the popup's corner within which the tail would hang beside the frame. */
const CORNER = 36;
const NOT_STACKED: readonly string[] = ["background", "button", "tail"];
const CENTRE: Point = { x: 0.5, y: 0.5 };

export class InfoPopup extends Widget {
  static readonly TailTop = TailSide.Top;
  static readonly TailRight = TailSide.Right;
  static readonly TailBottom = TailSide.Bottom;
  static readonly TailLeft = TailSide.Left;

  readonly onClicked = new Event<[popup: InfoPopup]>("InfoPopup.clicked");
  readonly ui = Widget.buildChildrenMap(loadLayout("ui:shared/info_popup.json"));
  readonly body = this.ui.require("info_popup", Widget);
  readonly tail = this.ui.require("tail", Image);
  readonly text = this.ui.require("text", Label);
  /** In px; `space` lies between two stacked widgets. */
  readonly margin = {
    // On a narrow screen the tail would reach into the first line.
    top: Math.max(units.map("0.027vw"), this.tail.getHeight() + 4),
    bottom: units.map("0.035vw"),
    space: units.map("0.011vw"),
    left: units.map("0.037vw"),
    right: units.map("0.037vw"),
  };
  /** Set to false, the catcher's first click is swallowed. */
  secondClick = true;
  private readonly title = this.ui.require("title", Label);
  private readonly background = this.ui.require("background", ProgressBar);
  private catcher: Button | undefined;

  constructor(greyBg = false, hAlignment?: HorizontalAlignment) {
    super();
    if (greyBg) {
      this.background.setBackgroundBitmap("textures:ui/frames/fr_popup_grey");
      this.tail.setBitmap("textures:ui/frames/fr_popup_tail_grey");
    }
    if (hAlignment !== undefined) {
      for (const label of [this.title, this.text]) label.setHorizontalAlignment(hAlignment);
    }
    this.ui.require("button", Button).onClicked.connect(() => this.onClicked.notify(this));
    this.setSizePolicy(SizePolicy.Fixed);
    this.body.removeFromParent();
    this.body.setAnchor(CENTRE, CENTRE);
    this.addChild(this.body);
    this.updateOrigin();
  }

  /** Texts can be measured only from now on. */
  show(parent: Widget): void {
    parent.addChild(this);
    this.updateOrigin();
  }

  setTitle(text: TextValue): void {
    this.title.setText(text);
    this.updateOrigin();
  }

  setText(text: TextValue): void {
    this.text.setText(text);
    this.updateOrigin();
  }

  setFontSize(size: number): void {
    this.text.setFontSize(size);
    this.updateOrigin();
  }

  override setWidth(width: Length): void {
    this.body.setWidth(units.map(width) + 2 * OVERHANG);
    this.updateOrigin();
  }

  /** After `show`: no wider than its text, so that it covers no more than it must. */
  hugText(): void {
    const { left, right } = this.margin;
    const text = this.text.getMinimumSize()?.width ?? 0;
    // A pixel more, or rounding might break the line.
    this.setWidth(text + 1 + left + right - 2 * OVERHANG);
  }

  addButton(widget: Widget): void {
    this.body.addChild(widget);
    this.updateOrigin();
  }

  removeButton(widget: Widget): void {
    this.body.removeChild(widget);
    this.updateOrigin();
  }

  /** Stacks the content and takes its size. Given margins other than 0 replace the stored ones. */
  updateOrigin(margins: Partial<InfoPopup["margin"]> = {}): void {
    const { body, margin } = this;
    Object.assign(margin, Object.fromEntries(Object.entries(margins).filter(([, px]) => px)));
    const width = body.getWidth();
    for (const label of [this.title, this.text]) label.setWidth(width - margin.left - margin.right);
    let y = margin.top;
    for (const child of body.getChildren()) {
      if (NOT_STACKED.includes(child.getName())) continue;
      if (child instanceof Label) child.setHeight(textHeightOf(child));
      child.setOrigin((width - child.getWidth()) / 2, y);
      if (child.getHeight() > 0) y += child.getHeight() + margin.space;
    }
    const height = y - margin.space + margin.bottom;
    body.setHeight(height);
    this.background.setSize(width, height);
    this.setSize(width - 2 * OVERHANG, height - 2 * OVERHANG);
  }

  /** Goes by the present size: set the content first. */
  setTailSide(side: TailSide): void {
    const { width, height } = this.body.getSize();
    const tail = this.tail.getSize();
    const x = (width - tail.width) / 2;
    const y = (height - tail.height) / 2;
    // The tail turns about its centre, and is not square.
    const turned = (tail.height - tail.width) / 2 + 1;
    const origin = [
      { x, y: 0 },
      { x: width - tail.width - turned - 1, y },
      { x, y: height - tail.height - 2 },
      { x: turned, y },
    ][side];
    if (!origin) return;
    this.tail.setOrigin(origin);
    this.tail.setRotation((side * Math.PI) / 2);
  }

  /**
   * After `show` and the content: stands so that the tail on that side touches the target. The popup slides
   * along that side to stay on the screen, and the tail keeps pointing.
   */
  pointAt(target: Widget, side: TailSide): void {
    const parent = this.getParent();
    if (!parent) return;
    const isUpright = side === TailSide.Top || side === TailSide.Bottom;
    const [along, length] = isUpright ? (["x", "width"] as const) : (["y", "height"] as const);
    const [away, depth] = isUpright ? (["y", "height"] as const) : (["x", "width"] as const);
    const corner = screenOriginOf(target);
    const size = this.getSize();
    const wanted = corner[along] + (target.getSize()[length] - size[length]) / 2;
    const last = units.size("1vw", "1vh")[length] - size[length] - SCREEN_MARGIN;
    const place = { x: 0, y: 0 };
    place[along] = Math.max(SCREEN_MARGIN, Math.min(wanted, last));
    place[away] =
      side === TailSide.Top || side === TailSide.Left
        ? corner[away] + target.getSize()[depth] + OVERHANG
        : corner[away] - size[depth] - OVERHANG;
    this.setOrigin(parent.mapToLocal(place));
    this.setTailSide(side);
    const reach = Math.max(0, size[length] / 2 - CORNER);
    this.tail.getOrigin()[along] += Math.max(-reach, Math.min(wanted - place[along], reach));
  }

  /** After `show`: lays a catcher over the parent, so that the next tap anywhere closes the popup. */
  setBigButton(): void {
    const parent = this.getParent();
    if (!parent) return;
    this.catcher?.removeFromParent();
    const catcher = new Button();
    catcher.setSizePolicy(SizePolicy.Fixed);
    catcher.setSize(
      Math.max(catcher.getWidth(), parent.getWidth()),
      Math.max(catcher.getHeight(), parent.getHeight()),
    );
    catcher.onClicked.connect(this, this.removePopup);
    parent.addChild(catcher);
    this.catcher = catcher;
  }

  /** Without a button it closes at once, whatever `secondClick` says. */
  removePopup(button?: Widget): void {
    if (!this.hasParent() || (button && !this.secondClick)) {
      this.secondClick = true;
      return;
    }
    this.catcher?.removeFromParent();
    this.catcher = undefined;
    this.removeFromParent();
  }
}

function textHeightOf(label: Label): number {
  return label.getText() ? (label.getMinimumSize()?.height ?? 0) : 0;
}
