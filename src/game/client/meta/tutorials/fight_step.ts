// What the steps of the two tutorials in a fight share. They end with their fight.
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Length } from "#engine/units";
import { DamageCalculator, type DamageRule } from "#game_core/fight/damage_calculator";
import type { Unit } from "#game_core/fight/unit";
import { Scene } from "../../../core/navigation/scene";
import type { TextKey } from "../../../l10n/strings";
import type { Target } from "../../../player/target";
import type { FightScene } from "../../../scenes/fight/fight_scene/fight_scene";
import { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { Utils } from "../../ui/utils";
import { TutorialStep } from "./tutorial_step";

const ABOVE_THE_UNITS = 10;
const SPEECH_WIDTH: Length = "0.75vh";
/** Px from the middle of a target's mark to the tail of a tip. */
const ABOVE_THE_MARK = 30;

export function makeFightSpeech(text: TextKey): FibbetModal {
  return new FibbetModal({ text, width: SPEECH_WIDTH });
}

/** A mark is no widget: this stands in for it, for a tip to point at. */
export function placeAbove(target: Target): Widget {
  const { x, y } = target.getPosition();
  const place = new Widget();
  place.setSizePolicy(SizePolicy.Fixed);
  place.setSize(0, 0);
  place.setOrigin(x, Utils.invrtYAxis(y) - ABOVE_THE_MARK);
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

  /** Holds the fight while the guide speaks. He closes an open choice, and waits for a story or a notice to end. */
  protected interrupt(guide: FibbetModal, prepare?: () => void): void {
    const speakIfFree = () => {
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
