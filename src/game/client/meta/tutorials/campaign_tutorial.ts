// The map after the first mission: the guide urges the player on, and a tip stands over the next point.
import { Widget } from "#engine/ui/widget";
import { game } from "../../../globals";
import type { CampaignMapScene } from "../../../scenes/campaign/map/campaign_map_scene";
import { InfoPopup } from "../../ui/popups/info_popup";
import { FibbetModal } from "../../ui/tutorial/fibbet_modal";
import { Tutorial } from "./tutorial";
import type { TutorialContext } from "./tutorial_context";
import { makeTooltip, TutorialStep } from "./tutorial_step";

/** The second tap of a double tap must not choose a point. */
const MAP_WAKES_MS = 100;

const firstArcId = () => game.ArcDatabase.getArcs()[0]?.id ?? "";

export class CampaignTutorial extends Tutorial {
  readonly id = "campaign";
  protected override readonly isSkippable = true;
  protected override readonly steps = [CampaignTutorialStep00, CampaignTutorialStep01];

  /**
   * Exactly one entry of progress is needed in the first arc: with two the player has already
   * moved on, and with no progress record the length is `undefined`, which does not match either.
   */
  static canStart({ arcUid }: TutorialContext): boolean {
    if (arcUid !== firstArcId()) return false;
    return game.CampaignProgressService.getArcProgress(arcUid)?.length === 1;
  }
}

class CampaignTutorialStep00 extends TutorialStep<CampaignMapScene> {
  protected override readonly name = "fibbet_calls to move on";

  override start(): void {
    // This `lifetime` is the scene's, not the step's own; both are used below.
    const { __widget1: mapLayer, lifetime } = this.scene;
    this.on(this.scene.leaveScene, () => this.giveUp("the map was left"));
    this.reveal(this.root.requireChild("darkening", Widget));
    this.speak(new FibbetModal({ text: "tutorial_campaign_fibbet_text", width: "0.4vw" }));
    mapLayer.setEnabled(false);
    // The map wakes 100 ms after the step ends. The timer hangs on the scene's lifetime because
    // the step's own is just ending, and it must not outlast the scene.
    this.lifetime.onEnd(() => lifetime.after(MAP_WAKES_MS, () => mapLayer.setEnabled(true)));
  }
}

class CampaignTutorialStep01 extends TutorialStep<CampaignMapScene> {
  protected override readonly name = "tip";

  override start(): void {
    const { scene } = this;
    // Index 1 is the second point of the first arc, the one after the mission already played.
    const uid = game.PointsDatabase.getPoints(firstArcId())[1]?.uid ?? "";
    const picture = scene.findPointByUid(uid)?.bitmap;
    // Without a picture there is nothing to fasten the tip to, so the step stops here before
    // anything is shown.
    if (!picture) throw new Error("The map has no second point");
    const tooltip = makeTooltip("tutorial_campaign_tip", "0.3vw");
    this.point(tooltip, picture, InfoPopup.TailBottom, scene.__mapWidget);
    // The map is dragged and tapped through it.
    tooltip.setEnabled(false);
    scene.setPointAnimation(uid);
    // The animation is stopped on every way out, whether a point was chosen or the map was left.
    this.lifetime.onEnd(() => scene.stopPointAnimation(uid));
    // Choosing a point completes the step, while leaving the map gives the tutorial up.
    this.on(scene.pointIsSelected, this.complete);
    this.on(scene.leaveScene, () => this.giveUp("the map was left"));
  }
}
