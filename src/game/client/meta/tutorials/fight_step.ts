// What the steps of the two tutorials in a fight share. They end with their fight.
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { type Length, units } from "#engine/units";
import { DamageCalculator, type DamageRule } from "#game_core/fight/damage_calculator";
import type { Unit } from "#game_core/fight/unit";
import { overlap } from "#platform/geometry";
import { Scene } from "../../../core/navigation/scene";
import type { TextKey } from "../../../l10n/strings";
import type { UnitObject } from "../../../player/objects/unit_object";
import type { Target } from "../../../player/target";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import { InfoPopup, type TailSide } from "../../ui/popups/info_popup";
import { screenBoxOf } from "../../ui/screen_origin";
import { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { Utils } from "../../ui/utils";
import { makeTooltip, TutorialStep } from "./tutorial_step";

const ABOVE_THE_UNITS = 10;
const SPEECH_WIDTH: Length = "0.75vh";
/** Px of a fighter's width, and from the bone that carries his bar to the bar's upper edge. */
const FIGHTER = { width: 110, bar: 16 };
/** Where a tip may stand, the best first. */
const SIDES = [
  InfoPopup.TailBottom,
  InfoPopup.TailTop,
  InfoPopup.TailLeft,
  InfoPopup.TailRight,
] as const;

/** Over the heads of the fighters; the guide hovers between the parties. */
export function makeFightSpeech(text: TextKey): FibbetModal {
  const anchor = { parent: { x: 0.5, y: 0.08 }, self: { x: 0.5, y: 0 } };
  return new FibbetModal({
    text,
    width: SPEECH_WIDTH,
    anchor,
    tailSide: FibbetModal.TailBottom,
  });
}

/** A fighter is no widget: this stands in for him and his bar, for a tip to point at. */
function standInFor(fighter: UnitObject): Widget {
  const { x } = fighter.getTargetIndicatorPosition();
  const top = fighter.getHealthIndicatorPosition().y + FIGHTER.bar;
  const place = new Widget();
  place.setSizePolicy(SizePolicy.Fixed);
  place.setSize(FIGHTER.width, top - fighter.getPosition().y);
  place.setOrigin(x - FIGHTER.width / 2, Utils.invrtYAxis(top));
  return place;
}

export abstract class FightStep extends TutorialStep<FightScene> {
  override start(): void {
    this.on(this.scene.fightIsFinished, () => this.giveUp("the fight is over"));
    this.on(this.scene.leaveScene, () => this.giveUp("the fight was left"));
    this.giveUpWhen("the fight has broken off", () => this.scene.hasBrokenOff());
    this.play();
  }

  protected abstract play(): void;

  protected pause(): void {
    this.scene.setPause(true);
    this.lifetime.onEnd(() => this.scene.setPause(false));
  }

  /** The controls stay bright. */
  protected dimField(picture: string): void {
    const layer = this.scene.getGameObjectsLayer();
    const darkening = Scene.attachBackground(layer, picture);
    darkening.order = ABOVE_THE_UNITS;
    this.lifetime.onEnd(() => darkening.removeFromParent());
  }

  protected hidePauseButton(): void {
    this.scene.setPauseButtonVisibility(false);
    this.wholeRun.onEnd(() => this.scene.setPauseButtonVisibility(true));
  }

  /**
   * Holds the fight while the guide speaks. He waits for a fighter who would stand behind him, and for a story or a
   * notice to end; an open choice he closes.
   */
  protected interrupt(guide: FibbetModal, prepare?: () => void): void {
    const speakIfFree = () => {
      if (this.isSomebodyOut()) return;
      // It holds the fight, too, but never together with a story or a notice.
      this.scene.cancelChoice();
      if (this.scene.isPaused()) return;
      stopWaiting();
      this.pause();
      prepare?.();
      this.speak(guide);
    };
    const stopWaiting = this.everyFrame(speakIfFree);
    speakIfFree();
  }

  /** On his way to a blow or back. */
  private isSomebodyOut(): boolean {
    const out = this.scene.player.selectCharacters((unit) => unit?.isOut() === true);
    return out.length > 0;
  }

  /** Each tip hides neither a fighter nor another tip, if there is such a place beside its target. */
  protected pointAtTargets(targets: readonly Target[], text: TextKey, width: Length): void {
    const { player } = this.scene;
    const fighters = player.selectCharacters((unit) => unit?.hasModel() === true);
    const taken = fighters.flatMap((unit) => (unit ? screenBoxOf(standInFor(unit)) : []));
    const screenWidth = units.map("1vw");
    for (const unit of player.extractUnitsFromTargets(targets)) {
      if (!unit) continue;
      const place = standInFor(unit);
      const tooltip = makeTooltip(text, width);
      this.point(tooltip, place, SIDES[0]);
      const isFree = (side: TailSide) => {
        tooltip.pointAt(place, side);
        const tip = screenBoxOf(tooltip);
        const isWhole = tip.x >= 0 && tip.x + tip.width <= screenWidth;
        return isWhole && !taken.some((box) => overlap(box, tip));
      };
      if (!SIDES.some(isFree)) tooltip.pointAt(place, SIDES[0]);
      taken.push(screenBoxOf(tooltip));
    }
  }

  protected setDamageRule(rule: DamageRule): void {
    DamageCalculator.setImplementation(rule);
    this.lifetime.onEnd(() => DamageCalculator.setImplementation(undefined));
  }

  /** Once, when the blow that is being computed is seen to land. */
  protected whenBlowLands(attacker: Unit, act: () => void): void {
    const stop = this.on(this.scene.player.getUnit(attacker.objectId).dealDamage, () => {
      stop();
      act();
    });
  }
}
