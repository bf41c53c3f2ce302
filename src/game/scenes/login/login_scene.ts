// The loading screen: stands from the choice of a way to log in to the game's first screen, and says how far the
// game's files are, then the login.
import { platform } from "#platform/platform";
import { LabelNode } from "#platform/text/label_node";
import { Config } from "../../core/config";
import { LocalizedString } from "../../core/l10n/localized_string";
import { clientLog, log } from "../../core/log/client_log";
import { LogFailedStartupCommand } from "../../core/log/log_failed_startup_command";
import { TransitionLog } from "../../core/log/transition_log";
import { LoginWorkflow } from "../../core/login/login_workflow";
import { Navigator } from "../../core/navigation/navigator";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { inapps } from "../../core/platform/inapps";
import { VideoAds } from "../../core/platform/video_ads";
import { game } from "../../globals";
import { LoginErrorModal } from "../../modals/login_error_modal";
import { addStartPicture, TEXT_INSET } from "./start_picture";

export class LoginScene extends Scene {
  private readonly status = new LabelNode("0%", "fonts:Arimo-BoldItalic.ttf", 24);
  /** A bare timer: one of a lifetime would hold still while a new login is under way, and miss that it hangs. */
  private watchdog: number | undefined;
  private delayReport: LoginErrorModal | undefined;

  /** `laterFiles` are still under way: the login begins when they are there. */
  constructor(private readonly laterFiles: readonly string[] = []) {
    super();
  }

  override onEnter(): void {
    super.onEnter();
    log("LoginScene: onEnter()");
    // The game's first screen lay on top of this one, and the player has gone back.
    if (this.__initialized) {
      Navigator.showDashboard(true);
      return;
    }
    log("LoginScene: IAP.init()");
    inapps.init();
    VideoAds.init();
    this.showLoader();
    // With an interface it is back from the offer to try missing files again.
    if (this.getRootWidget()) this.logIn();
    else {
      game.LogService.addEntry(TransitionLog.LoginScene);
      this.buildInterface();
      this.awaitFiles();
    }
    log("LoginScene: exited onEnter()");
  }

  override update(): void {
    this.status.text = `${Math.floor(100 * platform.loader.getProgress(this.laterFiles))}%`;
  }

  override onExit(): void {
    platform.timers.clearTimeout(this.watchdog);
    super.onExit();
  }

  /** A dialog comes that says what went wrong, and its button leads on: nothing may lie on top of it. */
  override onPause(): void {
    this.delayReport?.hide();
    this.hideLoader();
    this.status.visible = false;
  }

  override onResume(): void {
    this.showLoader();
    this.status.visible = true;
  }

  private awaitFiles(): void {
    const { loader, director } = platform;
    if (loader.getProgress(this.laterFiles) === 1) {
      this.logIn();
      return;
    }
    this.scheduleUpdate();
    loader.load(this.laterFiles, undefined, (failed) => {
      if (failed.length === 0) this.logIn();
      else loader.preload(failed, () => director.popScene());
    });
  }

  private logIn(): void {
    this.__initialized = true;
    this.unscheduleUpdate();
    log("LoginScene.onEnter: start timer for errorModal");
    this.watchdog = platform.timers.setTimeout(() => this.reportDelay(), Config.LOGINSCENE_TIMEOUT);
    log("LoginScene: starting login workflow");
    new LoginWorkflow({
      showMessage: (key) => {
        this.status.text = String(new LocalizedString(key));
      },
    }).run();
  }

  private buildInterface(): void {
    this.status.setPosition(this.width / 2, TEXT_INSET);
    addStartPicture(this).addChild(this.status);
    giveRoot(this);
  }

  /** The start takes too long: the player learns whom to write to, the server where it got stuck. */
  private reportDelay(): void {
    log("LoginScene: finish timer for errorModal");
    if (Navigator.currentModals.length === 0) {
      this.delayReport = new LoginErrorModal();
      this.delayReport.show();
    }
    new LogFailedStartupCommand().execute("loading", clientLog().getUnsentLog());
  }
}
