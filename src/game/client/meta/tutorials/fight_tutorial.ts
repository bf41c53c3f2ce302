// The first fight: it begins without controls, the guide explains rage, and the player uses his first ability.
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { DamageCalculator, type DamageValue } from "#game_core/fight/damage_calculator";
import { PartyLeft, PartyRight, PlayerObjectID } from "#game_core/fight/fight_constants";
import type { Unit } from "#game_core/fight/unit";
import { PointType } from "#game_core/model/enums";
import type { Random } from "#game_core/random";
import { delayTime, scaleBy, sequence } from "#platform/actions/actions";
import { game } from "../../../globals";
import { InfoPopup } from "../../ui/popups/info_popup";
import { pulse } from "../../ui/tutorial/highlight";
import { FightStep, makeFightSpeech } from "./fight_step";
import { Tutorial } from "./tutorial";
import { makeTooltip } from "./tutorial_step";

/**
 * Runs the first fight with its controls hidden and gives them back as they are explained: rage
 * bars in `Step03`, abilities in `Step06`, consumables when `Step07` ends. In between, the steps
 * wait for the fight itself: for its command queue, for three landed blows, for the first ability
 * to become ready. Speeches go through `interrupt`, which holds the fight once nobody is on his
 * way to a blow. An undo on `wholeRun` shows all the controls again, however early the tutorial
 * ends.
 */
const DARKENING = "textures:ui/frames/frame_darkening_50";
const PARTIES = [PartyLeft, PartyRight];
const BLOWS_TO_WATCH = 3;

export class FightTutorial extends Tutorial {
  readonly id = "fight";
  protected override readonly steps = [
    FightTutorialStep00,
    FightTutorialStep01,
    FightTutorialStep02,
    FightTutorialStep03,
    FightTutorialStep04,
    FightTutorialStep05,
    FightTutorialStep06,
    FightTutorialStep07,
    FightTutorialStep08,
  ];

  /**
   * A map without missions lets the tutorial start; a missing progress service does not. Otherwise
   * the player's current point has to be the first mission in the map's own order.
   */
  static canStart(): boolean {
    const points = [...game.PointsDatabase.map.values()];
    const first = points.find(({ type }) => type === PointType.Mission);
    if (!first) return true;
    if (!game.has("CampaignProgressService")) return false;
    return game.CampaignProgressService.getCurrentPoint()?.pointUid === first.uid;
  }
}

/** The fight's own queue ends it, once both parties have arrived. */
class FightTutorialStep00 extends FightStep {
  protected override readonly name = "wait_parties_spawn";

  protected play(): void {
    this.showControls(false);
    // On `wholeRun`, since the controls must stay hidden past this step. Tied to `lifetime`, they
    // would be back before the guide has explained them.
    this.wholeRun.onEnd(() => this.showControls(true));
    this.hidePauseButton();
    const { cmd } = this.scene.calculator;
    // The order matters: the wait stands between the delay and `tutorial_step`, so that command
    // has its turn after the 1.8 have passed.
    cmd.push(PlayerObjectID, "time_delay", { delay: 1.8 });
    cmd.wait(PlayerObjectID, "time_delay");
    cmd.push(PlayerObjectID, "tutorial_step");
  }

  private showControls(areShown: boolean): void {
    this.scene.setAbilitiesBlockVisibility(areShown);
    this.scene.setConsumablesBlockVisibility(areShown);
    for (const party of PARTIES) this.scene.setRageBarVisibility(party, areShown);
  }
}

class FightTutorialStep01 extends FightStep {
  protected override readonly name = "ololo";

  protected play(): void {
    this.interrupt(makeFightSpeech("tutorial_fight_tip_01"), () => this.dimField(DARKENING));
  }
}

/** It is the fight's damage rule only to count the blows. */
class FightTutorialStep02 extends FightStep {
  protected override readonly name = "wait_3_attacks";
  private landed = 0;

  protected play(): void {
    this.setDamageRule(this);
  }

  /**
   * The damage itself stays the default one, for both parties. A blow is counted when it lands,
   * not when it is computed, so the third is seen before the next step begins.
   */
  calculateDamage(attacker: Unit, target: Unit, random: Random): DamageValue {
    this.whenBlowLands(attacker, () => {
      this.landed += 1;
      // The count rises by one at a time, so equality is met once; a fourth landing could not
      // complete the step again.
      if (this.landed === BLOWS_TO_WATCH) this.complete();
    });
    return DamageCalculator.calculateDamageDefaultImpl(attacker, target, random);
  }
}

class FightTutorialStep03 extends FightStep {
  protected override readonly name = "tip_02_shown";

  protected play(): void {
    const { scene } = this;
    for (const party of PARTIES) {
      scene.setRageBarVisibility(party, true);
      // Made inside the loop, so that each bar runs an action of its own.
      const swelling = sequence(delayTime(0.3), scaleBy(0.5, 1.3), scaleBy(0.5, 0.7));
      scene.setRageBarAnimation(party, swelling);
    }
    // The swelling takes 0.3 + 0.5 + 0.5 = 1.3 seconds; the guide asks for his turn when it is
    // over. The highlight waits inside the callback, as `interrupt` may have to hold back longer.
    this.after(1300, () =>
      this.interrupt(makeFightSpeech("tutorial_fight_tip_02"), () => {
        scene.highlightRageBar(true);
        this.lifetime.onEnd(() => scene.highlightRageBar(false));
        this.dimField(DARKENING);
      }),
    );
  }
}

class FightTutorialStep04 extends FightStep {
  protected override readonly name = "select_ability";

  protected play(): void {
    // Asked on every frame. While there is no first slot or its button is disabled, the step
    // simply goes on waiting.
    this.everyFrame(() => {
      if (this.scene.__abilities[0]?.isEnabled()) this.complete();
    });
  }
}

class FightTutorialStep05 extends FightStep {
  protected override readonly name = "lol";

  protected play(): void {
    const guide = makeFightSpeech("tutorial_fight_ability_select");
    this.after(1000, () => this.interrupt(guide, () => this.dimField(DARKENING)));
  }
}

class FightTutorialStep06 extends FightStep {
  protected override readonly name = "ability_selected";

  protected play(): void {
    const block = this.root.requireChild("ability_block_1", Widget);
    const button = block.requireChild("btn_ability_1", Button);
    const ring = block.requireChild("tutorial_hl", Widget);
    // The block has been hidden since `Step00`; without this the tip would point at something the
    // player cannot see.
    this.scene.setAbilitiesBlockVisibility(true);
    this.reveal(ring);
    pulse(ring);
    // The tip is made as wide as the whole row of abilities.
    const width = this.root.requireChild("ability_widgets_block", Widget).getWidth();
    this.point(makeTooltip("tutorial_fight_ability_tooltip", width), block, InfoPopup.TailBottom);
    this.allowOnly(block);
    this.needsControl(button);
    // Held until the button is clicked: the pause ends with the step, and the next step expects a
    // target selection to be active.
    this.pause();
    this.dimField(DARKENING);
    this.on(button.onClicked, this.complete);
  }
}

class FightTutorialStep07 extends FightStep {
  protected override readonly name = "target_selected";

  protected play(): void {
    const { scene } = this;
    // The slots alone: `TutorialTouches` would keep every touch from the marks.
    const slots = this.root.requireChild("ability_widgets_block", Widget);
    slots.setEnabled(false);
    this.lifetime.onEnd(() => slots.setEnabled(true));
    // Done when the step ends in whatever way, so giving up returns the consumables as well.
    this.lifetime.onEnd(() => scene.setConsumablesBlockVisibility(true));
    this.on(scene.targetSelected, this.complete);
    this.giveUpWhen("no target is being chosen", () => !scene.isSelectionActive());
    // Without a workflow the list is empty: no marks are explained, but the step still waits for a
    // target.
    const targets = scene.getSelectTargetWorkflow()?.getTargets() ?? [];
    this.pointAtTargets(targets, "tutorial_fight_indicator", "0.12vw");
  }
}

class FightTutorialStep08 extends FightStep {
  protected override readonly name = "ready_for_ability";

  protected play(): void {
    // No second argument, so the field is not dimmed this time. `interrupt` also lets a fighter
    // who is out return before the guide speaks.
    this.after(100, () => this.interrupt(makeFightSpeech("tutorial_fight_after_target")));
  }
}
