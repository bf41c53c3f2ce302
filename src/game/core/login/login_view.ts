// What the player sees of a login: a line that says how far it is, and a dialog for each way it can fail. The
// loading screen and the re-login differ only in where the line stands.
import { platform } from "#platform/platform";
import type { TextKey } from "../../l10n/strings";
import { ReloginModal } from "../../modals/relogin_modal";
import { Navigator } from "../navigation/navigator";
import { Platform } from "../platform/platform";

export interface LoginView {
  /** A localization key. */
  showMessage(key: TextKey): void;
  /** The session has started. Without it the navigator opens the game's first screen at once. */
  startGame?(): void;
}

export type LoginProblem = "no connection" | "refused" | "outdated version" | "maintenance";

/** `retry` is called by the button of those dialogs that have one for it. */
export function showLoginProblem(problem: LoginProblem, retry: () => void): void {
  const again = (dialog: ReloginModal) => {
    dialog.close();
    retry();
  };
  Navigator.showModal(makeDialog(problem, again));
}

function makeDialog(problem: LoginProblem, again: (dialog: ReloginModal) => void): ReloginModal {
  switch (problem) {
    case "no connection":
      return new ReloginModal("service_no_server_text", "service_no_server_btn", again);
    case "refused":
      return new ReloginModal("service_server_error_text", "service_server_error_btn", again);
    case "outdated version":
      // The dialog stays: this client gets no further.
      return new ReloginModal(
        "login_unsupported_version_text",
        "login_unsupported_version_btn",
        () => platform.host.openUrl(Platform.getUpdateUrl()),
      );
    case "maintenance":
      return new ReloginModal("service_server_maintenance_text");
  }
}
