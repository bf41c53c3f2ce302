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
import { Platform } from "../platform/platform";
import { Initializer } from "./initializer";
import { LoginServer, makeLoginBody } from "./login_server";
import { type LoginProblem, type LoginView, showLoginProblem } from "./login_view";
import { SecuritySession } from "./security_session";

const PROBLEMS_BY_CODE: ReadonlyMap<number | undefined, LoginProblem> = new Map([
  [4, "outdated version"],
  [42, "outdated version"],
  [7, "maintenance"],
]);

export class LoginWorkflow {
  private body: LoginBody | undefined;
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
      this.fail("refused");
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
    game.drop("PlayerEntity");
    game.drop("Profile");
    LoginServer.login(
      body,
      this.attempt,
      (answer, attempt) => this.inAttempt(attempt, () => this.takeAnswer(answer)),
      (attempt) =>
        this.inAttempt(attempt, () => {
          error("LoginWorkflow: login failed", "login");
          this.fail("no connection");
        }),
    );
  }

  private takeAnswer(answer: LoginAnswer): void {
    if (!answer.success) {
      error("LoginWorkflow: login success = false", "login");
      this.fail(PROBLEMS_BY_CODE.get(answer.error?.code) ?? "refused");
      return;
    }
    log("LoginWorkflow: login success");
    this.view.showMessage("login_loading_profile");
    Platform.storeClientId(answer.clientId);
    if (game.has("session")) game.session.retire();
    game.session = new SecuritySession(answer.sessionId);
    if (Initializer.deserializeBalance()) this.loadProfile();
    else this.fail("refused");
  }

  private loadProfile(): void {
    log("LoginWorkflow: loadProfile request");
    Server.loadProfile(
      Platform.getStoredClientId(),
      this.attempt,
      (answer, attempt) => this.inAttempt(attempt, () => this.takeProfile(answer)),
      (attempt) => this.inAttempt(attempt, () => this.fail("refused")),
    );
  }

  private takeProfile(answer: LoadProfileAnswer): void {
    const isLoaded =
      answer.success &&
      Initializer.loadPlayerProfile(answer) &&
      Initializer.loadCampaignState(answer.campaignState);
    if (!isLoaded) {
      this.fail("refused");
      return;
    }
    game.session.start();
    log("LoginWorkflow: finished");
    if (this.view.startGame) this.view.startGame();
    else Navigator.startGame();
  }

  private fail(problem: LoginProblem): void {
    showLoginProblem(problem, () => this.retry());
  }

  /** An exception here would leave the player without a word. */
  private inAttempt(attempt: number, step: () => void): void {
    if (attempt !== this.attempt) return;
    try {
      step();
    } catch (problem) {
      error(problem, "login");
      this.fail("refused");
    }
  }
}
