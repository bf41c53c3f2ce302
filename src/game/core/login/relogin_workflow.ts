// Replaces a lost session: freezes the screen under a dialog, logs in again and starts the game afresh.
import { platform } from "#platform/platform";
import { game } from "../../globals";
import type { TextKey } from "../../l10n/strings";
import { LoadingModal } from "../../modals/loading_modal";
import { RestartScene } from "../../scenes/login/restart_scene";
import { Navigator } from "../navigation/navigator";
import { giveRoot } from "../navigation/root_of";
import { runningScene } from "../navigation/running_scene";
import type { Scene } from "../navigation/scene";
import type { LoginView } from "./login_view";
import { LoginWorkflow } from "./login_workflow";

/** A story or a figure may lie over the screen's own interface, and would hide the dialogs there. */
const ABOVE_EVERYTHING = 100_000;

export class ReloginWorkflow implements LoginView {
  private readonly dialog = new LoadingModal({
    title: "service_session_timeout_text",
    text: "service_session_timeout_btn",
    withLoadIco: true,
    withShade: true,
  });

  /** false while no screen is there to show it. One that is under way, or done meanwhile, is enough. */
  static start(): boolean {
    if (game.has("isReloggingIn") || !game.session.isOver()) return true;
    const scene = runningScene();
    // A screen on its way also needs the player, whom the login takes away.
    if (!scene || !Navigator.canShowModal()) return false;
    new ReloginWorkflow().run(scene);
    return true;
  }

  showMessage(key: TextKey): void {
    this.dialog.setText(key);
  }

  /** The screens of before show the player as he was, and a fight among them would go on. */
  startGame(): void {
    game.drop("isReloggingIn");
    Navigator.leaveAll(new RestartScene());
  }

  private run(scene: Scene): void {
    game.isReloggingIn = true;
    Navigator.freeLoader();
    // The screen may have come, and started its own, since the session has ended.
    game.session.holdTimers();
    const frozen = scene.getRootWidget();
    giveRoot(scene, ABOVE_EVERYTHING);
    Navigator.showModal(this.dialog);
    frozen?.setPause(true);
    platform.scheduler.freezeTarget(scene);
    new LoginWorkflow(this).run();
  }
}
