// Stands between the login that replaced a lost session and the game's first screen.
import { Context } from "../../../engine/ui/context";
import { Widget } from "../../../engine/ui/widget";
import { Navigator } from "../../core/navigator";
import { Scene } from "../../core/scene";

export class RestartScene extends Scene {
  constructor() {
    super();
    Scene.attachBackground(this, "textures_ui:loader_start");
    const context = new Context();
    this.addChild(context);
    const root = new Widget();
    context.show(root);
    this.setRootWidget(root);
  }

  override onEnter(): void {
    super.onEnter();
    // The first screen lay on top of this one, and the player has gone back.
    if (this.__initialized) {
      Navigator.showDashboard(true);
      return;
    }
    this.__initialized = true;
    this.showLoader();
    Navigator.startGame();
  }
}
