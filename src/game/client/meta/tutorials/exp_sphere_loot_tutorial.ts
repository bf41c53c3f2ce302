// The first orb of experience in a container: the guide offers to lead to the heroes, where it can be used.
import { Navigator } from "../../../core/navigation/navigator";
import type { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { suspendDialogs } from "../../ui/tutorial/tutorial_touches";
import { CampaignMissionWorkflow } from "../campaign/campaign_mission_workflow";
import { Tutorial } from "./tutorial";
import type { TutorialContext } from "./tutorial_context";

/** It has no steps: one speech with two buttons. */
export class ExpSphereLootTutorial extends Tutorial {
  readonly id = "exp_sphere_loot";
  protected override readonly isSkippable = true;

  static canStart({ lootConsumables = [] }: TutorialContext): boolean {
    if (game.Profile.getCompletedTutorials().includes("exp_sphere_apply")) return false;
    return lootConsumables.some(({ consumable }) => consumable.consumableClassName === "SphereExp");
  }

  override start(context: TutorialContext): void {
    this.state.passedSteps.push("apply_exp_sphere_btn_highlighted");
    super.start(context);
  }

  protected override begin(scene: Scene): void {
    const { lifetime } = this;
    const guide = new FibbetModal({
      title: "tutorial_exp_sphere_header",
      text: "tutorial_exp_sphere_text",
      width: "0.35vw",
      withBtns: true,
      // Above the middle: the guide stands beneath it.
      anchor: { parent: { x: 0.02, y: 0.4 }, self: { x: 0, y: 0.5 } },
      tailSide: FibbetModal.TailBottom,
      disableNewTouchHandler: true,
    });
    lifetime.listen(guide.leftBtnClicked, () => this.skip());
    lifetime.listen(guide.rightBtnClicked, () => this.nextStep());
    if (scene instanceof game.classes.OpenContainersScene) {
      lifetime.listen(scene.finished, () => this.__handleSceneFinished());
    }
    lifetime.onEnd(scene.whileShown.onEnd(() => this.__handleSceneFinished()));
    lifetime.onEnd(suspendDialogs());
    lifetime.onEnd(() => guide.close());
    guide.show(scene);
  }

  override nextStep(): void {
    this.state.passedSteps.push("apply_exp_sphere_btn_clicked");
    this.finish();
  }

  /** The way back from the heroes is the one that the container's end would have taken. */
  override finish(): void {
    super.finish();
    const mission = CampaignMissionWorkflow.current;
    Navigator.showHeroesCollection(
      undefined,
      (heroes) => {
        heroes.btnBackFunc = mission && (() => mission.handleResultViewed());
      },
      { inPlace: true },
    );
  }

  __handleSceneFinished(): void {
    this.skip();
  }
}
