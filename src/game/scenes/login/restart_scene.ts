// Stands between the login that replaced a lost session and the game's first screen.
import { Navigator } from "../../core/navigation/navigator";
import { giveRoot } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";

export class RestartScene extends Scene {
  constructor() {
    super();
    Scene.attachBackground(this, "textures_ui:loader_start");
    giveRoot(this);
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
