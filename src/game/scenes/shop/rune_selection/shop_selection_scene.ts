// The screen on which the player fills or empties one of the slots whose runes he takes into a fight.
import { Widget } from "#engine/ui/widget";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { ConsumableShopWidget } from "./consumable_shop_widget";

/**
 * Sets up the shop widget for one slot in a pane with the back button and the player panel, then
 * has its list rebuilt whenever the profile changes. The tutorial service is told on entering,
 * when the widget it can ask for already exists.
 */
export class ShopSelectionScene extends Scene {
  private readonly __consumableShopWidget: ConsumableShopWidget;

  /** The index of an open slot. */
  constructor(readonly __consumableSlot: number) {
    super();
    Scene.attachBackground(this, "textures_ui:shop/bg_market");
    const pane = new Widget(giveRoot(this));
    pane.setName("pane");
    const panel = new ConsumableShopWidget(__consumableSlot);
    this.__consumableShopWidget = panel;
    pane.addChild(panel);
    game.LogService.addEntry(TransitionLog.ShopConsumables);
    addBackButton(pane, () => Navigator.navigateBack());
    new PlayerPanelController(pane);
    // Makes the handler from `buildList` set the panel's height again now that the widget hangs in
    // the pane: the rows' height, or the room if that is smaller.
    panel.list.onRowsCountChanged.notify();
    this.lifetime.listen(game.Profile.changed, () => panel.controller.updateList());
  }

  override onEnter(): void {
    super.onEnter();
    game.services.tutorialService.newSceneAppeared(this);
  }

  getConsumableShopWidget(): ConsumableShopWidget {
    return this.__consumableShopWidget;
  }
}
