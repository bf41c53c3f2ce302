// From no session to a running game: login, balance, profile, session, first screen. Whatever fails on the way
// ends in a dialog; its button starts again from the login.
import { engine } from "#engine/globals";
import type { LoadProfileAnswer } from "#game_core/proto/api";
import type { LoginAnswer, LoginBody } from "#game_core/proto/login";
import { platform } from "#platform/platform";
import { game } from "../../globals";
import { error, log } from "../log/client_log";
import { Navigator } from "../navigation/navigator";
import { Server } from "../network/server";
import { tellUnheard } from "../network/unheard_messages";
import { Platform } from "../platform/platform";
import type { Profile } from "../profile/profile";
import { Initializer } from "./initializer";
import { LoginServer, makeLoginBody } from "./login_server";
import { LoginDialogs, type LoginView } from "./login_view";
import { SecuritySession } from "./security_session";

/** Codes of a refused login. */
const OUTDATED_VERSION: readonly unknown[] = [4, 42];
const MAINTENANCE = 7;

export class LoginWorkflow {
  private readonly dialogs = new LoginDialogs(() => this.retry());
  private body: LoginBody | undefined;
  /** Of the session that this login replaces. */
  private profileBefore: Profile | undefined;
  /** Answers to an earlier attempt are not heard any more. */
  private attempt = 0;

  constructor(private readonly view: LoginView) {}

  run(): void {
    this.view.showMessage("login_authenticating");
    try {
      this.body = makeLoginBody(engine.application.getVersionString());
    } catch (problem) {
      // The page has not said yet who the player is.
      error(problem, "login");
      this.dialogs.showUnknownError();
      return;
    }
    log("LoginWorkflow: login request");
    this.login(this.body);
  }

  /** Sends the same login again. */
  retry(): void {
    const { body } = this;
    if (!body) {
      this.run();
      return;
    }
    this.view.showMessage("login_retrying");
    // Its files may not have arrived at the start: they are asked for once more.
    if (game.has("Balance")) this.login(body);
    else platform.loader.load(engine.assets.getPreloadList(), undefined, () => this.login(body));
  }

  private login(body: LoginBody): void {
    this.attempt += 1;
    if (game.services.has("tutorialService")) game.services.tutorialService.abandonTutorial();
    if (game.has("Profile")) this.profileBefore = game.Profile;
    game.drop("PlayerEntity");
    game.drop("Profile");
    game.drop("isBehindServer");
    LoginServer.login(
      body,
      this.attempt,
      (answer, attempt) => this.inAttempt(attempt, () => this.takeAnswer(answer)),
      (attempt) =>
        this.inAttempt(attempt, () => {
          error("LoginWorkflow: login failed", "login");
          this.dialogs.showServerConnectionError();
        }),
    );
  }

  private takeAnswer(answer: LoginAnswer): void {
    if (!answer.success) {
      error("LoginWorkflow: login success = false", "login");
      this.tellRefusal(answer.error?.code);
      return;
    }
    log("LoginWorkflow: login success");
    this.view.showMessage("login_loading_profile");
    Platform.storeClientId(answer.clientId);
    if (game.has("session")) game.session.retire();
    game.session = new SecuritySession(answer.sessionId);
    this.__setBalance(() => tellUnheard(() => this.loadProfile()));
  }

  private tellRefusal(code: number | undefined): void {
    if (OUTDATED_VERSION.includes(code)) this.dialogs.showOutdatedVersionError();
    else if (code === MAINTENANCE) this.dialogs.showMaintenanceNotification();
    else this.dialogs.showUnknownError();
  }

  private __setBalance(onLoaded: () => void): void {
    if (!Initializer.deserializeBalance()) {
      this.dialogs.showUnknownError();
      return;
    }
    platform.log.log("Balance: loaded");
    onLoaded();
  }

  private loadProfile(): void {
    log("LoginWorkflow: loadProfile request");
    Server.loadProfile(
      Platform.getStoredClientId(),
      this.attempt,
      (answer, attempt) => this.inAttempt(attempt, () => this.takeProfile(answer)),
      (attempt) => this.inAttempt(attempt, () => this.dialogs.showUnknownError()),
    );
  }

  private takeProfile(answer: LoadProfileAnswer): void {
    const isLoaded =
      answer.success &&
      Initializer.loadPlayerProfile(answer, this.profileBefore) &&
      Initializer.loadCampaignState(answer.campaignState);
    if (!isLoaded) {
      this.dialogs.showUnknownError();
      return;
    }
    game.session.start();
    log("LoginWorkflow: finished");
    if (this.view.startGame) this.view.startGame();
    else Navigator.startGame();
  }

  /** An exception here would leave the player without a word. */
  private inAttempt(attempt: number, step: () => void): void {
    if (attempt !== this.attempt) return;
    try {
      step();
    } catch (problem) {
      error(problem, "login");
      this.dialogs.showUnknownError();
    }
  }
}
