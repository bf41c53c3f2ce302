// The first training: from a mission's result over the map to the heroes screen, where Korvald is trained and the
// wait is cut short, and back.
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import { HeroStatus } from "#game_core/model/enums";
import type { Stop } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { runningScene } from "../../../core/navigation/running_scene";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import type { CampaignMapScene } from "../../../scenes/campaign/map/campaign_map_scene";
import type { FightResultScene } from "../../../scenes/fight/fight_result/fight_result_scene";
import type { HeroesCollectionController } from "../../../scenes/team/heroes_collection/heroes_collection_controller";
import type { HeroesCollectionScene } from "../../../scenes/team/heroes_collection/heroes_collection_scene";
import { InfoPopup } from "../../ui/popups/info_popup";
import { BESIDE_THE_HERO, FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { highlight } from "../../ui/tutorial/highlight";
import { Tutorial } from "./tutorial";
import { makeTooltip, TutorialStep } from "./tutorial_step";

/**
 * Takes the player through three screens: the fight's result, the campaign map, and the heroes
 * screen, where most steps play. The steps there extend `HeroesScreenStep`, which checks the
 * screen and hands its controller to `play`; the last one does not, because it is meant to leave.
 * The controller's `__trainingTutorial` flag is shared state: `Step05` raises it to show a
 * training that has not been started, and `Step07` lowers it and starts the real one. `wholeRun`
 * lowers it too, should the tutorial end in between.
 */
const PUPIL = "korvald_base";
/** Longer than the request and the training together. */
const LONGEST_WAIT_MS = 60_000;

const findPupil = () => game.PlayerEntity.getPlayerHeroById(PUPIL);

export class HeroTrainingTutorial extends Tutorial {
  readonly id = "hero_training";
  protected override readonly steps = [
    HeroTrainingTutorialStep01,
    HeroTrainingTutorialStep02,
    HeroTrainingTutorialStep03,
    HeroTrainingTutorialStep04,
    HeroTrainingTutorialStep05,
    HeroTrainingTutorialStep06,
    HeroTrainingTutorialStep07,
    HeroTrainingTutorialStep08,
    HeroTrainingTutorialStep09,
    HeroTrainingTutorialStep10,
    HeroTrainingTutorialStep11,
  ];

  /**
   * A pupil who is missing, at level 2 or above, or already in training rules the tutorial out at
   * once; for the rest the training service decides.
   */
  static canStart(): boolean {
    const hero = findPupil();
    if (!hero || hero.levelId >= 2 || hero.status === HeroStatus.Training) return false;
    return game.TrainingService.isHeroReadyForTraining(hero);
  }

  /**
   * `this: void` allows the method to be taken off the class and called as a plain function, as
   * `makeSpeech` does.
   */
  static __makeFibbetModal(this: void, text: TextKey, title?: TextKey): FibbetModal {
    return new FibbetModal({ title, text, width: "0.37vw", ...BESIDE_THE_HERO });
  }
}

const makeSpeech = HeroTrainingTutorial.__makeFibbetModal;

// ───────── on the way to the heroes ─────────

class HeroTrainingTutorialStep01 extends TutorialStep<FightResultScene> {
  protected override readonly name = "korvald_is_ready_for_training";

  override start(): void {
    // The result screen is released when the run ends, however it ends. `Step02` releases it as
    // well on a click, so `releaseFromTutorial` has to bear repeated calls.
    this.wholeRun.onEnd(() => this.scene.releaseFromTutorial());
    this.stayOn(game.classes.FightResultScene);
    this.speak(makeSpeech("tutorial_hero_training_01_text", "tutorial_hero_training_01_header"));
  }
}

/** The container and a new hero may come before the map. */
class HeroTrainingTutorialStep02 extends TutorialStep<FightResultScene> {
  protected override readonly name = "go_to_campaign_map";

  override start(): void {
    const { classes, services } = game;
    // This step sets no bound to the result screen with `stayOn`, as other scenes may come before
    // the one it waits for.
    const next = this.scene.selectBtnNext();
    const tooltip = makeTooltip("tutorial_hero_training_01_tooltip", "0.36vw");
    const removeTooltip = this.point(tooltip, next, InfoPopup.TailBottom);
    // What it leads to may fail, and say so on this screen.
    this.on(next.onClicked, () => {
      removeTooltip();
      this.scene.releaseFromTutorial();
    });
    // Scenes other than the map are let pass: a container that appears first changes nothing, and
    // the map after it completes the step.
    this.on(services.tutorialService.onNewSceneAppeared, (scene) => {
      if (scene instanceof classes.CampaignMapScene) this.complete();
    });
    // With the dashboard running, the player has gone another way, and waiting for the map would
    // have no end.
    this.giveUpWhen("the map did not come", () => runningScene() instanceof classes.DashboardScene);
  }
}

class HeroTrainingTutorialStep03 extends TutorialStep<CampaignMapScene> {
  protected override readonly name = "way_to_HeroesCollection";

  override start(): void {
    const { classes, services } = game;
    this.beginOn(classes.CampaignMapScene);
    const { root } = this;
    const mapLayer = this.scene.__widget1;
    const avatars = mapLayer.requireChild("avatars_block", Widget);
    // The block may hold other children than buttons. The buttons all lead on, though the
    // selection and the tip mark just the first.
    const tiles = avatars.getChildren().filter((tile) => tile instanceof Button);
    const [first] = tiles;
    if (!first) throw new Error("The map shows no team");
    this.select(mapLayer.requireChild("tutorial_selection", Widget), first);
    this.allowOnly(avatars, mapLayer);
    // The avatars are found through `mapLayer`, not through `root`. The undo below is needed, or
    // `root` would stay disabled after the step.
    root.setEnabled(false);
    this.lifetime.onEnd(() => root.setEnabled(true));
    this.point(makeTooltip("tutorial_hero_training_02_text", "0.3vw"), first, InfoPopup.TailLeft);
    this.leadTo(classes.HeroesCollectionScene, tiles, services.tutorialService.onNewSceneAppeared);
  }
}

// ───────── on the heroes screen ─────────

abstract class HeroesScreenStep extends TutorialStep<HeroesCollectionScene> {
  /**
   * The shared opening of these steps. The controller is checked on each start, so `play` can rely
   * on having one.
   */
  override start(): void {
    this.stayOn(game.classes.HeroesCollectionScene);
    const controller = this.scene.__controller;
    if (!controller) throw new Error("The heroes screen has not been built");
    this.play(controller);
  }

  protected abstract play(controller: HeroesCollectionController): void;

  /**
   * Without `onTap` the speech is left to what `speak` does by itself. `Step07` passes one because
   * a tap there can end in success or in giving up.
   */
  protected explain(text: TextKey, title?: TextKey, onTap?: () => void): void {
    this.darken();
    this.speak(makeSpeech(text, title), onTap);
  }

  /**
   * Finds the button, marks it through the given layer and limits touches to it. The caller
   * connects the click, if it needs one.
   */
  protected selectButton(name: string, layerName: string): Button {
    const button = this.root.requireChild(name, Button);
    this.select(this.root.requireChild(layerName, Widget), button);
    this.allowOnly(button);
    return button;
  }
}

class HeroTrainingTutorialStep04 extends HeroesScreenStep {
  protected override readonly name = "fibbet_shows_training_btn";

  protected play(controller: HeroesCollectionController): void {
    // Comes before the speech, so that the screen shows the pupil and the training button of the
    // next step is his.
    controller.setActiveHero(PUPIL);
    this.explain("tutorial_hero_training_03_text", "tutorial_hero_training_03_header");
  }
}

/** The training is only shown yet: its time must not run while the guide speaks. */
class HeroTrainingTutorialStep05 extends HeroesScreenStep {
  protected override readonly name = "train_btn_selected";

  protected play(controller: HeroesCollectionController): void {
    const button = this.selectButton("btn_train", "btn_training_hl");
    this.needsControl(button);
    const tooltip = makeTooltip("tutorial_hero_training_05_text", "0.3vw");
    this.point(tooltip, button, InfoPopup.TailBottom);
    const { onClicked } = button;
    // The controller's own handler would start the training on this click. It is taken off for the
    // length of the step and connected again at its end, also when the step is given up.
    onClicked.disconnect(controller, controller.__handleOnTrainClicked);
    this.lifetime.onEnd(() => onClicked.connect(controller, controller.__handleOnTrainClicked));
    this.on(onClicked, () => {
      controller.__trainingTutorial = true;
      // Tied to the whole run because the flag must outlive this step: `Step06` still speaks over
      // the shown training, and `Step07` is the one to lower it.
      this.wholeRun.onEnd(() => {
        controller.__trainingTutorial = false;
      });
      // After the flag is set, so that the redrawn screen already takes it into account.
      controller.update();
      this.complete();
    });
  }
}

class HeroTrainingTutorialStep06 extends HeroesScreenStep {
  protected override readonly name = "fibbet_told_about_skip";

  protected play(): void {
    this.explain("tutorial_hero_training_06_text", "tutorial_hero_training_06_header");
  }
}

class HeroTrainingTutorialStep07 extends HeroesScreenStep {
  protected override readonly name = "fibbet_told_about_skip2";

  protected play(controller: HeroesCollectionController): void {
    const button = this.root.requireChild("btn_train", Button);
    this.explain("tutorial_hero_training_07_text", "tutorial_hero_training_07_header", () => {
      // Lowered before the handler is called, so that the handler meets the controller in its
      // normal state.
      controller.__trainingTutorial = false;
      // Called directly, with the button as its argument, since the player taps the speech and not
      // the button. The check below looks at the open modals right after this call, so it notices
      // a dialog that is opened before the handler returns.
      controller.__handleOnTrainClicked(button);
      // The dialog of the missing gold.
      if (Navigator.currentModals.length > 0) this.giveUp("the training cannot be paid");
      else this.complete();
    });
  }
}

/** The card of the new level ends it, also when the training has simply run its time. */
class HeroTrainingTutorialStep08 extends HeroesScreenStep {
  protected override readonly name = "training_in_progress";

  protected play(controller: HeroesCollectionController): void {
    this.selectButton("btn_complete", "btn_complete_hl");
    // A refused request brings no card, so without this the player would sit before the marked
    // button until the time limit.
    this.on(controller.requestFailed, () => this.giveUp("the server did not agree"));
    // The last resort, 60 seconds after the step began. Ending the step cancels nothing on the
    // controller; it just stops the guide's waiting.
    this.after(LONGEST_WAIT_MS, () => this.giveUp("the card did not come"));
  }
}

/** The card ends it when it closes. */
class HeroTrainingTutorialStep09 extends HeroesScreenStep {
  protected override readonly name = "hero_lvl_up_modal";
  /**
   * The undo calls of the darkening and the speech, kept so that a tap can remove both ahead of
   * the step's end.
   */
  private shown: Stop[] = [];

  protected play(): void {
    const guide = makeSpeech("tutorial_hero_training_09_text", "tutorial_hero_training_09_header");
    this.shown = [this.darken(), this.speak(guide, () => this.__handleBodyClicked())];
  }

  /**
   * The tap clears the view but does not complete the step: the player can now read the card and
   * close it himself.
   */
  private __handleBodyClicked(): void {
    for (const remove of this.shown) remove();
  }
}

class HeroTrainingTutorialStep10 extends HeroesScreenStep {
  protected override readonly name = "fibbet_told_about_skip";

  protected play(): void {
    this.explain("tutorial_hero_training_10_text");
  }
}

/** Any way off the screen will do. */
class HeroTrainingTutorialStep11 extends TutorialStep<HeroesCollectionScene> {
  protected override readonly name = "way_to_HeroesCollection";

  override start(): void {
    // `beginOn` and not the `stayOn` of `HeroesScreenStep`, because going away from this screen is
    // what the step asks for.
    this.beginOn(game.classes.HeroesCollectionScene);
    const back = this.root.requireChild("btn_back", Button);
    const ring = this.root.requireChild("hl_btn_back", Widget);
    this.reveal(ring);
    highlight(ring, back);
    // Narrow: the first hero of the list stands beside it.
    this.point(makeTooltip("tutorial_hero_training_11_tip", 108), back, InfoPopup.TailBottom);
    // The click completes the step before the scene has gone; `leaveScene` below covers an exit
    // without this button.
    this.on(back.onClicked, this.complete);
    this.on(this.scene.leaveScene, this.complete);
  }
}
