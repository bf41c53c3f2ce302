// What moves in the fight's interface: the rage bars and the popup texts. It goes on while the fight is paused.
import { loadLayout } from "../../../../engine/reflect/load_layout";
import { Image } from "../../../../engine/ui/image";
import { Label } from "../../../../engine/ui/label";
import { ProgressBar } from "../../../../engine/ui/progress_bar";
import { SizePolicy } from "../../../../engine/ui/size_policy";
import type { TextValue } from "../../../../engine/ui/text_style";
import type { Widget } from "../../../../engine/ui/widget";
import { units } from "../../../../engine/units";
import { PartyLeft, PartyRight } from "../../../../game_core/fight/fight_constants";
import type { Action } from "../../../../platform/actions/action";
import type { Point } from "../../../../platform/geometry";
import type { UiAnimation } from "../../../client/ui/ui_animation";
import { Utils } from "../../../client/ui/utils";
import { FightPopupText } from "./fight_popup_text";

interface RageBar {
  hl: Image;
  rage: ProgressBar;
  widget: Widget;
  /** Moves the bar to its last value. */
  animation?: UiAnimation;
}

const RAGE_SECONDS = 0.2;
const POPUP_SECONDS = 1;

export class FightUIController {
  private readonly animations: UiAnimation[] = [];
  private readonly popupText = new FightPopupText();
  /** By party id. */
  private readonly rageBars: readonly [RageBar, RageBar];

  constructor(pane: Widget) {
    // As far from the upper edge as from the sides' margins: a share of the width.
    const top = (units.map("1vw") * 0.015) / units.map("1vh");
    this.rageBars = [
      addRageBar(pane, { x: 0.032, highlightX: 0.182, top, isMirrored: false }),
      addRageBar(pane, { x: 0.968, highlightX: 0.818, top, isMirrored: true }),
    ];
  }

  /** Every frame, with the real time. */
  update(dt: number): void {
    for (const animation of [...this.animations].reverse()) {
      if (!animation.update(dt)) this.stop(animation);
    }
  }

  private stop(animation: UiAnimation): void {
    const index = this.animations.indexOf(animation);
    if (index >= 0) this.animations.splice(index, 1);
  }

  // ── Rage ──

  /** Ends a preview and moves the bar to value / max. */
  setRage(value: number, max: number, partyId: number): void {
    this.removeRageTargetValue(partyId);
    const setter = (fraction: number) => this.setRageValue(fraction, partyId);
    const from = this.getRageValue(partyId);
    const bar = this.barOf(partyId);
    // Of two that run side by side the older one would have the last word.
    if (bar.animation) this.stop(bar.animation);
    bar.animation = this.buildRageBarAnimation(from, value / max, RAGE_SECONDS, setter, partyId);
    this.animations.push(bar.animation);
  }

  /** `setter` gets the values on the way and the party id. */
  buildRageBarAnimation(
    from: number,
    to: number,
    duration: number,
    setter: (value: number, partyId: number) => void,
    partyId: number,
  ): UiAnimation {
    let elapsed = 0;
    return {
      update(dt) {
        elapsed = Math.min(duration, elapsed + dt);
        setter(from + ((to - from) * elapsed) / duration, partyId);
        return elapsed < duration;
      },
    };
  }

  /** Shows what would be left; the difference stays visible behind it. */
  setRageTargetValue(value: number, partyId: number): void {
    const { rage } = this.barOf(partyId);
    const before = rage.getValue();
    rage.setValue(value);
    rage.setAdditionalValue(before - rage.getValue());
  }

  removeRageTargetValue(partyId: number): void {
    const { rage } = this.barOf(partyId);
    rage.setValue(rage.getValue() + rage.getAdditionalValue());
    rage.setAdditionalValue(0);
  }

  /** 0 to 1, as all values of the bars. */
  getRageValue(partyId: number): number {
    return this.barOf(partyId).rage.getValue();
  }

  setRageValue(value: number, partyId: number): void {
    this.barOf(partyId).rage.setValue(value);
  }

  setRageBarVisibility(partyId: number, isVisible: boolean): void {
    this.barOf(partyId).widget.setHidden(!isVisible);
  }

  setRageBarAnimation(partyId: number, action: Action | undefined): void {
    if (action) this.barOf(partyId).widget.runAction(action);
  }

  highlightRageBar(isOn: boolean): void {
    for (const { hl } of this.rageBars) {
      hl.setHidden(!isOn);
      if (isOn) Utils.setTutorialScaleAnimation(hl);
    }
  }

  private barOf(partyId: number): RageBar {
    return this.rageBars[partyId === PartyLeft ? PartyLeft : PartyRight];
  }

  // ── Popups; points are fractions of the parent's size, y down ──

  showDamage(parent: Widget, { x, y }: Point, text: TextValue, styleKey: string): void {
    this.popUp(parent, text, styleKey, { x, y: y - 0.05 }, { x, y: y - 0.1 });
  }

  showAbilityName(parent: Widget, name: TextValue): void {
    this.popUp(parent, name, FightPopupText.AbilityUsed, { x: 0.5, y: 0.15 }, { x: 0.5, y: 0.1 });
  }

  private popUp(parent: Widget, text: TextValue, key: string, from: Point, to: Point): void {
    this.animations.push(
      this.popupText.buildLabelAnimation(parent, text, key, from, to, POPUP_SECONDS),
    );
  }
}

interface RageBarPlace {
  /** Fractions of the pane. */
  x: number;
  highlightX: number;
  top: number;
  /** Fills from the right. */
  isMirrored: boolean;
}

function addRageBar(pane: Widget, { x, highlightX, top, isMirrored }: RageBarPlace): RageBar {
  const hl = new Image();
  hl.setBitmap("textures_ui:hl_tutorial");
  hl.setHidden(true);
  hl.setStyle(Image.StyleFill);
  hl.setHorizontalSizePolicy(SizePolicy.Fixed);
  hl.setVerticalSizePolicy(SizePolicy.Fixed);
  hl.setSize("0.45vw", "0.1vh");
  hl.setAnchor({ self: { x: 0.5, y: 0.55 }, parent: { x: highlightX, y: top + 0.02 } });
  pane.addChild(hl);

  const widget = loadLayout("ui:fight/fight_scene/rage_bar.json");
  widget.setAnchor({ self: { x: isMirrored ? 1 : 0, y: 0 }, parent: { x, y: top } });
  if (isMirrored) {
    widget.setScale(-1, 1);
    // Turned back, so that it can be read.
    widget.requireChild("lbl_rage", Label).setScale(-1, 1);
  }
  pane.addChild(widget);
  return { hl, widget, rage: widget.requireChild("rage_bar", ProgressBar) };
}
