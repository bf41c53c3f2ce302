// The marks of all possible targets. A tap that begins and ends on the same one chooses it.
import { Event } from "#engine/events/event";
import { PartyLeft } from "#game_core/fight/fight_constants";
import type { Point, Size } from "#platform/geometry";
import type { InputTouch, TouchListener } from "#platform/input/input";
import { SceneNode } from "#platform/nodes/scene_node";
import { platform } from "#platform/platform";
import { Utils } from "../../../client/fight/utils";
import type { TargetIndicators as TargetMarks } from "../../../player/select_target_workflow";
import type { Target } from "../../../player/target";
import { AimIndicator } from "./aim_indicator";

const MARK_SCALE = 0.6;

interface Mark {
  target: Target;
  indicator: AimIndicator;
}

export class TargetIndicators extends SceneNode implements TargetMarks {
  readonly onTargetSelected = new Event<[target: Target]>("target_indicators.target_selected");
  private marks: Mark[] = [];
  /** px around each mark, also a hidden one. */
  private hitZone: Size = { width: 100, height: 100 };
  /** What each finger came down on. */
  private readonly pressed = new Map<InputTouch["id"], Mark | undefined>();
  /**
   * Kept in a field because onExit has to remove the very same object that onEnter added.
   */
  private readonly listener: TouchListener = {
    kind: "touch",
    onTouchBegan: (touch) => {
      if (touch.isTaken) return false;
      // A touch beside the marks is stored as undefined, so sliding onto a mark afterwards chooses
      // nothing.
      this.pressed.set(touch.id, this.findMark(touch.getLocation()));
      return true;
    },
    onTouchEnded: (touch) => {
      const mark = this.pressed.get(touch.id);
      // Forgotten before the listeners are told, whatever the outcome, so the finger's next touch
      // starts afresh.
      this.pressed.delete(touch.id);
      // Compares the mark objects, not their targets. markTargets makes new ones, so a finger that
      // came down before a renewal chooses nothing when it lifts.
      if (mark && this.findMark(touch.getLocation()) === mark) {
        this.onTargetSelected.notify(mark.target);
      }
    },
  };

  override onEnter(): void {
    super.onEnter();
    platform.input.addListener(this.listener, this);
  }

  override onExit(): void {
    platform.input.removeListener(this.listener);
    super.onExit();
  }

  override cleanup(): void {
    super.cleanup();
    this.onTargetSelected.disconnectAll();
  }

  /** Without a zone the last one stays. */
  markTargets(targets: readonly (Target | undefined)[], isAimVisible: boolean, zone?: Size): void {
    // Also clears away indicators that unmarkTargets has sent off but that are still children.
    this.removeAllChildren();
    this.marks = [];
    if (zone) this.hitZone = zone;
    for (const target of targets) {
      if (!target) continue;
      const color = target.getPartyId() === PartyLeft ? "green" : "red";
      const indicator = new AimIndicator(
        `fight:abilities_using/aim_center_${color}.png`,
        `fight:abilities_using/aim_side_${color}.png`,
      );
      indicator.setPosition(target.getPosition());
      // Scales the picture only; the hit zone keeps its size in px.
      indicator.setScale(MARK_SCALE * Utils.getScaleFactor() * Utils.getCrowdFactor());
      // A hidden indicator still gets a mark, so its target can be tapped all the same.
      indicator.visible = isAimVisible;
      indicator.born();
      this.addChild(indicator);
      this.marks.push({ target, indicator });
    }
  }

  unmarkTargets(): void {
    for (const { indicator } of this.marks) indicator.die();
    // Emptied at once, so indicators that are still vanishing take no more taps.
    this.marks = [];
  }

  /** Where zones overlap, the nearest mark wins: a unit that runs past may stand close to another. */
  private findMark({ x, y }: Point): Mark | undefined {
    // The zone is centred on the mark: a width of 100 accepts up to 50 px to either side, edge
    // included. With equal distances the earlier mark wins, as sorting is stable, and with none in
    // reach the result is undefined.
    const { width, height } = this.hitZone;
    return this.marks
      .map((mark) => ({ mark, dx: x - mark.indicator.x, dy: y - mark.indicator.y }))
      .filter(({ dx, dy }) => Math.abs(dx) <= width / 2 && Math.abs(dy) <= height / 2)
      .sort((one, other) => Math.hypot(one.dx, one.dy) - Math.hypot(other.dx, other.dy))[0]?.mark;
  }
}
