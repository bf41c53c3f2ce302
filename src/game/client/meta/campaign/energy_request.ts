// A request that costs energy. The server may learn of a refill later than the client, so for a while after
// one a refusal is answered with another try.
import type { Envelope } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { Config } from "../../../core/config";
import { Navigator } from "../../../core/navigation/navigator";
import { rootOf } from "../../../core/navigation/root_of";
import { runningScene } from "../../../core/navigation/running_scene";
import type { Scene } from "../../../core/navigation/scene";
import type { Endpoint } from "../../../core/network/server";
import { game } from "../../../globals";
import { NotEnoughEnergyModal } from "../../../modals/money/not_enough_energy_modal";
import { MissionInfoController } from "../../../scenes/campaign/mission_info/mission_info_controller";
import { ServerRequestWithModal } from "../../ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../../ui/dialogs/show_success_false_modal";
import { rereadPlayer } from "../reread_player";
import type { CampaignMissionWorkflow } from "./campaign_mission_workflow";

const PAUSE_MS = 1000;

interface Errand<Data, Answer> {
  name: string;
  endpoint: Endpoint<Data, Answer>;
  /** Where the end of this request's tries is noted. */
  deadline: "__repeatAutoFightFail" | "__repeatFightStartFail";
  body(): Data;
  /** Of a refusal, too. */
  onAnswer?(answer: Answer): void;
  onGranted(answer: Answer & { success: true }): void;
}

export function hasEnergy(cost: number): boolean {
  return game.Profile.getResources().pveEnergy >= cost;
}

export class EnergyRequest<Data, Answer extends Envelope> {
  constructor(private readonly errand: Errand<Data, Answer>) {}

  /** Offers a refill, and sends the request once there was one. */
  sendAfterRefill(workflow: CampaignMissionWorkflow): void {
    const modal = new NotEnoughEnergyModal(workflow);
    const [scene, preview] = [runningScene(), MissionInfoController.instance];
    modal.energyRestored.connect(() => {
      // A video's reward comes after the dialog has gone: the player may have turned to something else.
      if (runningScene() !== scene || MissionInfoController.instance !== preview) return;
      NotEnoughEnergyModal[this.errand.deadline] = platform.now() + Config.AFTER_ADS_REQUEST_RETRY;
      this.send();
    });
    modal.restoreFailed.connect(() => this.__onAnyResponseFailed());
    Navigator.showModal(modal);
  }

  send(): void {
    const scene = runningScene();
    if (!scene) return;
    const { name, endpoint, body } = this.errand;
    const onAnswer = (answer: Answer) => this.handleAnswer(answer, scene);
    // Without an answer nobody knows whether it was paid for: only the player may ask again.
    const onFailure = () => rereadPlayer(() => this.__onAnyResponseFailed());
    ServerRequestWithModal(name, endpoint, body(), undefined, onAnswer, onFailure, rootOf(scene));
  }

  private handleAnswer(answer: Answer, scene: Scene): void {
    const { deadline, onAnswer, onGranted } = this.errand;
    onAnswer?.(answer);
    if (answer.success) {
      NotEnoughEnergyModal[deadline] = undefined;
      onGranted({ ...answer, success: true });
    } else if (platform.now() < (NotEnoughEnergyModal[deadline] ?? 0)) {
      // The connecting dialog stays between the tries, so that nothing else is begun meanwhile.
      Navigator.showLoader();
      scene.whileShown.after(PAUSE_MS, () => this.send());
    } else {
      this.__onAnyResponseFailed();
      ShowSuccessFalseModal(rootOf(scene));
    }
  }

  private __onAnyResponseFailed(): void {
    NotEnoughEnergyModal.__repeatAutoFightFail = undefined;
    NotEnoughEnergyModal.__repeatFightStartFail = undefined;
  }
}
