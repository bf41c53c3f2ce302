// The heroes screen with an orb in stock: the player gives it to a hero. The screen itself ends the last two steps.

import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { HeroStatus } from "#game_core/model/enums";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { game } from "../../../globals";
import type { HeroesCollectionScene } from "../../../scenes/team/heroes_collection/heroes_collection_scene";
import { InfoPopup } from "../../ui/popups/info_popup";
import { BESIDE_THE_HERO, FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { spheresInStock } from "../stock";
import { Tutorial } from "./tutorial";
import { makeTooltip, TutorialStep } from "./tutorial_step";

const WIDTH = "0.3vw";

/**
 * The steps take the player from the guide's words to the orb's button and then to the button that
 * applies it. Each step asserts the heroes screen anew, since each has its own start.
 */
export class ApplyExpSphereTutorial extends Tutorial {
  readonly id = "exp_sphere_apply";
  protected override readonly steps = [
    ApplyExpSphereTutorialStep01,
    ApplyExpSphereTutorialStep02,
    ApplyExpSphereTutorialStep03,
  ];

  /**
   * An orb without a hero who can use it is not enough, nor is the reverse.
   */
  static canStart(): boolean {
    const hero = ApplyExpSphereTutorial.__heroForApplySphereTutorial();
    return spheresInStock() > 0 && hero !== undefined;
  }

  /** The first who has a use for experience. */
  static __heroForApplySphereTutorial(): PlayerHero | undefined {
    // A hero must be available, not yet ready for training and below the cap. With a cap of 10,
    // one at level 9 may be chosen, while one at level 10 is passed over, as further experience
    // could not raise him.
    const levelCap = game.UnlockFeatureInfoService.getHeroesMaxLevel();
    return game.Profile.getHeroes()
      .getAll()
      .find(
        (hero) =>
          hero.status === HeroStatus.Available &&
          !game.TrainingService.isHeroReadyForTraining(hero) &&
          hero.levelId < levelCap,
      );
  }
}

class ApplyExpSphereTutorialStep01 extends TutorialStep<HeroesCollectionScene> {
  protected override readonly name = "fibbet_talk_about_training";

  override start(): void {
    this.stayOn(game.classes.HeroesCollectionScene);
    // The hero is looked up again rather than kept from `canStart`, which is static and returns
    // only a yes or no. If none fits any more, the screen keeps the hero it already shows.
    const hero = ApplyExpSphereTutorial.__heroForApplySphereTutorial();
    if (hero) this.scene.setActiveHero(hero.heroId);
    this.darken();
    const guide = new FibbetModal({
      title: "tutorial_exp_sphere_header",
      text: "tutorial_exp_sphere_text",
      width: WIDTH,
      ...BESIDE_THE_HERO,
    });
    // A touch on the guide's window is what ends this step.
    this.speak(guide, () => this.__handleModalTouched());
  }

  private __handleModalTouched(): void {
    this.complete();
  }
}

class ApplyExpSphereTutorialStep02 extends TutorialStep<HeroesCollectionScene> {
  protected override readonly name = "apply_exp_sphere_btn_highlighted";

  override start(): void {
    this.stayOn(game.classes.HeroesCollectionScene);
    const button = this.root.requireChild("exp_sphere_block", Button);
    // The undoing is registered before the button is selected, so the selection goes away however
    // the step ends, whether completed or broken off.
    this.lifetime.onEnd(() => this.scene.unselectExpSphereButton());
    this.scene.selectExpSphereButton();
    this.needsControl(button);
    // The tip is fastened to the button found in the layout; `requireChild` is asked for a
    // `Button` of that name, so a renamed widget in the layout must be renamed here too.
    this.point(makeTooltip("tutorial_exp_sphere_tip", WIDTH), button, InfoPopup.TailBottom);
  }
}

class ApplyExpSphereTutorialStep03 extends TutorialStep<HeroesCollectionScene> {
  protected override readonly name = "apply_exp_sphere_btn_highlighted";

  override start(): void {
    this.stayOn(game.classes.HeroesCollectionScene);
    const { root } = this;
    const button = root.requireChild("btn_apply", Button);
    const touches = DefaultTouchesInterceptionStrategy.getInstance();
    // When the step ends, the root gets the default strategy back, whichever handler it had until
    // then. Without this, a handler set for the step could outlive it on a screen that stays open.
    this.lifetime.onEnd(() => root.setTouchesHandler(touches));
    this.scene.selectApplySphereButton();
    this.needsControl(button);
    this.point(makeTooltip("tutorial_exp_sphere_text_apply", WIDTH), button, InfoPopup.TailTop);
  }
}
