// A screen with one large hero and the player's panel: both rest while a dialog is open.
import type { HeroFigure } from "../../client/ui/heroes/hero_figure";
import type { PlayerPanelController } from "../../client/ui/menu/player_panel_controller";
import { Scene } from "../../core/navigation/scene";

export abstract class LargeHeroScene extends Scene {
  // Both once the screen is built.
  protected figure: HeroFigure | undefined;
  protected playerPanel: PlayerPanelController | undefined;

  override onPause(): void {
    this.figure?.setPause(true);
    this.playerPanel?.onPause();
  }

  override onResume(): void {
    this.figure?.setPause(false);
    this.playerPanel?.onResume();
  }
}
