// The part of the state block that follows a hero's training: which button is offered, and at what price.
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { skipCostOf } from "../../../client/meta/training/skip_cost";
import type { CostButton } from "../../../client/ui/buttons/buttons_factory";
import { isAtLevelCap } from "../../../client/ui/heroes/hero_state";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { serverNow } from "../../../core/profile/server_time";
import { game } from "../../../globals";

/** What is shown of a training that the tutorial has not sent to the server yet. */
const UNSENT = { ms: 20_000, skipCost: 2 };

/**
 * The blocks visible at each stage; those not named are hidden. The keys are also the type
 * TrainingStage, so a new stage begins here and then needs its case in trainingStageOf.
 */
const BLOCKS = {
  gaining: ["exp_block", "exp_sphere_block"],
  ready: ["exp_block", "train_available_block"],
  training: ["train_process_block"],
  /** For the moment until the card of the new level comes. */
  trained: ["exp_block"],
  capped: ["exp_block", "lvl_cap_block"],
};
/**
 * A set, because "exp_block" stands in four of the lists and needs to be visited only once.
 */
const ALL_BLOCKS = new Set(Object.values(BLOCKS).flat());

export type TrainingStage = keyof typeof BLOCKS;

/** The tag of "btn_complete". */
export interface SkipOffer {
  playerHero: PlayerHero;
  skipCost: number;
}

/**
 * The order decides. A completed training is asked for first, so a hero whose status is still
 * Training already counts as "trained". The cap comes before readiness, so a hero at the cap gets
 * its notice and not the button to train.
 */
export function trainingStageOf(hero: PlayerHero): TrainingStage {
  if (game.TrainingService.isTrainingCompleted(hero)) return "trained";
  if (hero.status === HeroStatus.Training) return "training";
  if (isAtLevelCap(hero)) return "capped";
  return game.TrainingService.isHeroReadyForTraining(hero) ? "ready" : "gaining";
}

/**
 * Keeps no hero of its own: hero and price live in the tags of the buttons, where the controller's
 * click handlers read them. show() must therefore have run for a stage before its button is of
 * use.
 */
export class TrainingBlock {
  /** Its tag is the hero. */
  readonly btnTrain: CostButton;
  readonly btnComplete: CostButton;
  private readonly ui: ChildrenMap;

  constructor(stateBlock: Widget) {
    this.ui = Widget.buildChildrenMap(stateBlock);
    this.btnTrain = this.ui.require("btn_train", TextButton) as CostButton;
    this.btnComplete = this.ui.require("btn_complete", TextButton) as CostButton;
  }

  /** Cheap enough for every frame. */
  show(hero: PlayerHero, stage: TrainingStage): void {
    for (const name of ALL_BLOCKS) {
      // At "ready", for instance, the experience and the training button are shown and the other
      // three blocks hidden.
      this.ui.require(name, Widget).setVisible(BLOCKS[stage].includes(name));
    }
    if (stage === "ready") this.offerTraining(hero);
    if (stage !== "training") return;
    this.offerSkipping(hero);
    this.__fillTrainingBar(hero);
  }

  private offerTraining(hero: PlayerHero): void {
    const cost = game.TrainingService.getTrainCost(hero.levelId);
    this.btnTrain.setTag(hero);
    this.btnTrain.setCost(NumberFormatter.numberToString(cost));
  }

  private offerSkipping(playerHero: PlayerHero): void {
    // Without a trainingState there are no times to reckon a price from, so the fixed 2 stands in.
    const skipCost = playerHero.trainingState ? skipCostOf(playerHero) : UNSENT.skipCost;
    this.btnComplete.setTag({ playerHero, skipCost } satisfies SkipOffer);
    this.btnComplete.setCost(skipCost);
  }

  private __fillTrainingBar({ trainingState: state }: PlayerHero): void {
    const totalMs = state ? state.completionTime.getTime() - state.startTime.getTime() : UNSENT.ms;
    // Held at 0 once the completion time has passed, so neither the text nor the bar runs beyond
    // the end.
    const leftMs = state ? Math.max(0, state.completionTime.getTime() - serverNow()) : UNSENT.ms;
    // With 15,000 of 60,000 ms left the bar is at 1 - 0.25 = 0.75. A training of no length counts
    // as full, which avoids dividing by zero. An unsent one has 20,000 of 20,000 left and stays at
    // 0.
    this.ui.require("train_progress", ProgressBar).setValue(totalMs > 0 ? 1 - leftMs / totalMs : 1);
    this.ui.require("timeToFinish", Label).setText(NumberFormatter.millisecondsToString(leftMs));
  }
}
