/*
 * Shows one error or waiting dialog at a time over an empty screen, chosen by the hash of the
 * page's address. `open` starts the game and then calls `show`, which stores the language and
 * replaces all screens with a new `Stage`. The stage looks up its name in the table of dialogs
 * when it is entered. Entries that need a widget to hang on get the stage's root; the others open
 * by their own means.
 */
import type { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import type { PlayScene } from "#tools/playground/play_scene";
import { ServerRequestWithModal } from "../client/ui/dialogs/server_request_with_modal";
import { ShowSuccessFalseModal } from "../client/ui/dialogs/show_success_false_modal";
import { LoginDialogs } from "../core/login/login_view";
import { Navigator } from "../core/navigation/navigator";
import { giveRoot } from "../core/navigation/root_of";
import { Scene } from "../core/navigation/scene";
import { openGame } from "../scenes/fight/testing/open_fight";
import { FightErrorModal } from "./fight_error_modal";
import { LoadingModal } from "./loading_modal";
import { LoginErrorModal } from "./login_error_modal";
import { PurchaseWaitingModal } from "./purchase_waiting_modal";

/**
 * One instance serves all the login entries; its callback does nothing, as no login follows here.
 */
const login = new LoginDialogs(() => {});

const DIALOGS: Readonly<Record<string, (host: Widget) => void>> = {
  no_connection: () => login.showServerConnectionError(),
  refused: () => login.showUnknownError(),
  outdated_version: () => login.showOutdatedVersionError(),
  maintenance: () => login.showMaintenanceNotification(),
  late_start: () => new LoginErrorModal().show(),
  connecting: () => Navigator.showLoader(),
  lost_session: () =>
    Navigator.showModal(
      new LoadingModal({
        title: "service_session_timeout_text",
        text: "login_loading_profile",
        withLoadIco: true,
      }),
    ),
  paying: () => void PurchaseWaitingModal.showSoon(),
  broken_screen: () => Navigator.showBuildingSceneErrorModal(),
  fight_error: () => Navigator.showModal(new FightErrorModal(1)),
  request_refused: (host) => ShowSuccessFalseModal(host),
  // The request given here calls its failure handler at once, so the failing path runs without
  // asking a server.
  request_failed: (host) =>
    ServerRequestWithModal(
      "request",
      (_data, context, _onAnswer, onFailure) => onFailure?.(context),
      {},
      undefined,
      undefined,
      undefined,
      host,
    ),
};

/** An empty screen that opens the dialog once it can hold one. */
class Stage extends Scene {
  private readonly root: Widget;

  constructor(private readonly dialog: string) {
    super();
    Scene.attachBackground(this, "textures_ui:loader_start");
    this.root = giveRoot(this);
  }

  override onEnter(): void {
    super.onEnter();
    // A name that is not in the table opens nothing and leaves the empty screen.
    DIALOGS[this.dialog]?.(this.root);
  }
}

export const scene: PlayScene = {
  title: `What can go wrong: #${Object.keys(DIALOGS).join(", #")}; in Russian with @ru behind it`,
  async open() {
    await openGame();
    const show = () => {
      // `#paying@ru` gives the dialog `paying` in `ru`, and `#paying` alone falls back to `en`. An
      // empty hash gives an empty name, not an undefined one, which is why the default below uses
      // `||`.
      const [dialog, language = "en"] = window.location.hash.slice(1).split("@");
      // Stored before the stage is built, so that the dialog opened by it can already find the new
      // language.
      platform.storage.setItem("cfg.locale", language);
      Navigator.leaveAll(new Stage(dialog || "no_connection"));
    };
    // Editing the hash swaps the dialog without a reload of the page.
    window.addEventListener("hashchange", show);
    show();
  },
};
