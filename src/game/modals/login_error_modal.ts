// Comes when the start has not finished in time. It lies over the whole screen, outside the navigator's dialogs.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Context } from "#engine/ui/context";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { platform } from "#platform/platform";
import { Modal } from "../core/navigation/modal";
import { Platform } from "../core/platform/platform";
import { openSupportMail } from "./support_mail";

export class LoginErrorModal extends Modal {
  private readonly context = new Context();

  constructor() {
    super();
    this.init();
  }

  private init(): void {
    const root = loadLayout("ui:menu/login/login_error.json");
    this.rootWidget = root;
    root.requireChild("client_id", Label).setText(`deviceId: ${Platform.getDeviceId()}`);
    root
      .requireChild("btn_send", Button)
      .onClicked.connect(() => openSupportMail("mailTitle", "mailText"));
  }

  show(): void {
    platform.director.getRunningScene()?.addChild(this.context, 1);
    // The dialog finds its place in the middle of a parent.
    const screen = new Widget();
    if (this.rootWidget) screen.addChild(this.rootWidget);
    this.context.show(screen);
  }

  hide(): void {
    this.context.removeFromParent();
  }
}
