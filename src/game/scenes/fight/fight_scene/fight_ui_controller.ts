// What moves in the fight's interface: the rage bars and the popup texts. It goes on while the fight is paused.

import { loadLayout } from "#engine/reflect/load_layout";
import { Frame } from "#engine/ui/frame";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import type { TextValue } from "#engine/ui/text_style";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { PartyLeft, PartyRight } from "#game_core/fight/fight_constants";
import type { Action } from "#platform/actions/action";
import type { Point } from "#platform/geometry";
import { highlight } from "../../../client/ui/tutorial/highlight";
import type { UiAnimation } from "../../../client/ui/ui_animation";
import { FightPopupText } from "./fight_popup_text";

interface RageBar {
  hl: Frame;
  rage: ProgressBar;
  widget: Widget;
  /** Moves the bar to its last value. */
  animation?: UiAnimation;
}

const RAGE_SECONDS = 0.2;
/** The tutorial has shrunk the bars a little before it draws its rings around them. */
const RAGE_RING_SHARE = 0.91;
const POPUP_SECONDS = 1;
/** From a unit's bar up to the top of a number, which leaves the bar free: fractions of the pane's height. */
const RISE = { from: 0.08, to: 0.13 };
/** Popups that come sooner after one another, and nearer, would cover each other: fractions of the pane. */
const CROWD = { seconds: 0.5, width: 0.05, height: 0.05 };

export class FightUIController {
  private readonly animations: UiAnimation[] = [];
  private readonly popupText = new FightPopupText();
  private abilityName: UiAnimation | undefined;
  /** Where numbers have just begun to rise. */
  private crowd: { x: number; y: number; age: number }[] = [];
  /** By party id. */
  private readonly rageBars: readonly [RageBar, RageBar];

  constructor(pane: Widget) {
    // As far from the upper edge as from the sides' margins: a share of the width.
    const top = (units.map("1vw") * 0.015) / units.map("1vh");
    this.rageBars = [
      addRageBar(pane, { x: 0.032, top, isMirrored: false }),
      addRageBar(pane, { x: 0.968, top, isMirrored: true }),
    ];
  }

  /** Every frame, with the real time. */
  update(dt: number): void {
    for (const popup of this.crowd) popup.age += dt;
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

  /** What would be left of all there is, also of what the bar has yet to show. */
  showPrice(price: number, partyId: number): void {
    const { animation } = this.barOf(partyId);
    if (animation && this.animations.includes(animation)) {
      animation.update(RAGE_SECONDS);
      this.stop(animation);
    }
    this.setRageTargetValue(this.getRageValue(partyId) - price, partyId);
  }

  /** Shows what would be left; the difference stays visible behind it. */
  setRageTargetValue(value: number, partyId: number): void {
    const { rage } = this.barOf(partyId);
    // With an earlier order on its way part of it is shown as spent already.
    const whole = rage.getValue() + rage.getAdditionalValue();
    rage.setValue(value);
    rage.setAdditionalValue(whole - rage.getValue());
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
    for (const { hl, widget } of this.rageBars) {
      if (isOn) highlight(hl, widget, RAGE_RING_SHARE);
      else hl.setHidden(true);
    }
  }

  private barOf(partyId: number): RageBar {
    return this.rageBars[partyId === PartyLeft ? PartyLeft : PartyRight];
  }

  // ── Popups; points are fractions of the parent's size, y down ──

  /** Numbers that a unit gets at once stand one above the other. */
  showDamage(parent: Widget, { x, y }: Point, text: TextValue, styleKey: string): void {
    this.crowd = this.crowd.filter(({ age }) => age < CROWD.seconds);
    let free = y;
    // From the lowest one up.
    for (const popup of [...this.crowd].sort((one, other) => other.y - one.y)) {
      const isNear = Math.abs(popup.x - x) < CROWD.width && Math.abs(popup.y - free) < CROWD.height;
      if (isNear) free = popup.y - CROWD.height;
    }
    this.crowd.push({ x, y: free, age: 0 });
    this.popUp(parent, text, styleKey, { x, y: free - RISE.from }, { x, y: free - RISE.to });
  }

  /** A new name takes the place of the last one. */
  showAbilityName(parent: Widget, name: TextValue): void {
    if (this.abilityName && this.animations.includes(this.abilityName)) {
      this.abilityName.update(POPUP_SECONDS);
      this.stop(this.abilityName);
    }
    const [from, to] = [0.11, 0.08].map((y) => ({ x: 0.5, y })) as [Point, Point];
    this.abilityName = this.popUp(parent, name, FightPopupText.AbilityUsed, from, to);
  }

  private popUp(parent: Widget, text: TextValue, key: string, from: Point, to: Point): UiAnimation {
    const popup = this.popupText.buildLabelAnimation(parent, text, key, from, to, POPUP_SECONDS);
    this.animations.push(popup);
    return popup;
  }
}

interface RageBarPlace {
  /** Fractions of the pane. */
  x: number;
  top: number;
  /** Fills from the right. */
  isMirrored: boolean;
}

function addRageBar(pane: Widget, { x, top, isMirrored }: RageBarPlace): RageBar {
  const hl = new Frame();
  hl.setBitmap("textures_ui:hl_tutorial");
  hl.setHidden(true);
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
