// The screen with all items of the player. It builds the widgets and leads to the upgrade of an item.
import { loadLayout } from "#engine/reflect/load_layout";
import { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import { ItemUpgradeWorkflow } from "../../../client/meta/items/item_upgrade_workflow";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import { InventoryWidget, makeShopLink } from "../../../client/ui/items/inventory_widget";
import { ItemStatsWidget } from "../../../client/ui/items/item_stats_widget";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { ItemsCollectionController } from "./items_collection_controller";

/**
 * Shows the player's items next to a card with the stats of one of them. The widgets are built
 * once, at the first entry, and later entries only refresh them through the controller. What must
 * stop or be tidied up after a showing is registered with `whileShown` at each entry. An item that
 * has been upgraded is handed in beforehand, selected at the next entry and then forgotten.
 */
export class ItemsCollectionScene extends Scene {
  __controller: ItemsCollectionController | undefined;
  private upgradedItem: Item | undefined;

  /**
   * The arc bundles are numbered by place in the list, not by uid: three opened arcs give `arc00`,
   * `arc01` and `arc02`. With no opened arc only the item textures remain.
   */
  override getRequiredBundles(): string[] {
    const arcs = game.CampaignProgressService.getOpenedArcsUids();
    return [
      "res/textures_ui_items_768.json",
      ...arcs.map((_, index) => `res/arcs_arc0${index}_ui_768.json`),
    ];
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.ItemsCollection);
    // The flag keeps later entries from attaching a second background and pane.
    if (!this.__initialized) this.init();
    this.__initialized = true;
    this.__controller?.refreshActiveTab();
    // Selected after the refresh, so the choice is made on the refreshed tab. Clearing the field
    // afterwards keeps the next entry from jumping back to the same item.
    if (this.upgradedItem) this.__controller?.selectById(this.upgradedItem.id);
    this.upgradedItem = undefined;
    // Not at every change of the player: a new list takes no notice of a finger on the old one.
    this.whileShown.onEnd(
      game.Profile.getItems().addListener(this, () => this.__controller?.followPlayer()),
    );
    const notifications = game.Profile.getNotifications();
    // Cleared when the showing ends, so the inventory notifications stay in place while the player
    // is still looking.
    this.whileShown.onEnd(() => notifications.clear("inventory"));
  }

  /** It is selected at the next entry. */
  setUpgradedItem(item: Item): void {
    // Only the last item set before an entry counts.
    this.upgradedItem = item;
  }

  private init(): void {
    Scene.attachBackground(this, "textures_ui:items/bg_itemcollection");
    this.__buildUi();
  }

  private __buildUi(): void {
    const root = giveRoot(this);
    const pane = new Widget(root);
    pane.setName("pane");
    // The layout has to be in the pane before `requireChild` looks for `panel_place`, `card_place`
    // and `no_items`.
    pane.addChild(loadLayout("ui:items/collection_screen.json"));
    const inventoryWidget = new InventoryWidget("itemsCollection");
    pane.requireChild("panel_place", Widget).addChild(inventoryWidget);
    const itemStatsWidget = new ItemStatsWidget("itemsCollection", undefined, undefined, pane);
    itemStatsWidget.onItemUpgradeClicked.connect(this, this.__onItemUpgradeClicked);
    pane.requireChild("card_place", Widget).addChild(itemStatsWidget);
    new PlayerPanelController(pane);
    addBackButton(pane, () => Navigator.navigateBack());
    const noItems = pane.requireChild("no_items", Widget);
    // Comes last because it takes the finished widgets. Until then the field is undefined, hence
    // the `?.` in `onEnter`.
    this.__controller = new ItemsCollectionController(
      { inventoryWidget, itemStatsWidget, transferWidget: makeShopLink(), noItems, root },
      game.PlayerEntity,
    );
  }

  private __onItemUpgradeClicked(record: InventoryItem): void {
    new ItemUpgradeWorkflow(this).run(record);
  }
}
