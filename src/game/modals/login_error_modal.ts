// Comes when the start has not finished in time. It stays until the screen goes.
import { loadLayout } from "../../engine/reflect/load_layout";
import { Button } from "../../engine/ui/button";
import { Context } from "../../engine/ui/context";
import { Label } from "../../engine/ui/label";
import { platform } from "../../platform/platform";
import { Modal } from "../core/modal";
import { Navigator } from "../core/navigator";
import { Platform } from "../core/platform";
import { openSupportMail } from "./support_mail";

export class LoginErrorModal extends Modal {
  constructor() {
    super();
    const root = loadLayout("ui:menu/login/login_error.json");
    this.rootWidget = root;
    root.requireChild("client_id", Label).setText(`deviceId: ${Platform.getDeviceId()}`);
    root
      .requireChild("btn_send", Button)
      .onClicked.connect(() => openSupportMail("mailTitle", "mailText"));
  }

  /** Not over a dialog: that one says what went wrong, and its button leads on. */
  show(): void {
    if (Navigator.currentModals.length > 0) return;
    const context = new Context();
    platform.director.getRunningScene()?.addChild(context, 1);
    context.show(this.rootWidget);
  }
}
