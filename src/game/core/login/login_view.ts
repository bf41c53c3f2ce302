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

export class LoginDialogs {
  /** `retry` is called by the button of those dialogs that have one for it. */
  constructor(private readonly retry: () => void) {}

  showServerConnectionError(): void {
    this.offerRetry("service_no_server_text", "service_no_server_btn");
  }

  showUnknownError(): void {
    this.offerRetry("service_server_error_text", "service_server_error_btn");
  }

  /** The dialog stays: this client gets no further. */
  showOutdatedVersionError(): void {
    const update = () => platform.host.openUrl(Platform.getUpdateUrl());
    Navigator.showModal(
      new ReloginModal("login_unsupported_version_text", "login_unsupported_version_btn", update),
    );
  }

  showMaintenanceNotification(): void {
    Navigator.showModal(new ReloginModal("service_server_maintenance_text"));
  }

  private offerRetry(text: TextKey, caption: TextKey): void {
    const again = (dialog: ReloginModal) => {
      dialog.close();
      this.retry();
    };
    Navigator.showModal(new ReloginModal(text, caption, again));
  }
}
