// The screen on which one item is raised to its next grade. Its workflow takes the upgraded item back.
import { loadLayout } from "#engine/reflect/load_layout";
import { Widget } from "#engine/ui/widget";
import { Caldron } from "#game_core/items/caldron";
import type { Item } from "#game_core/model/items/item";
import type { ItemUpgradeWorkflow } from "../../../client/meta/items/item_upgrade_workflow";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import { InventoryWidget } from "../../../client/ui/items/inventory_widget";
import { ItemStatsWidget } from "../../../client/ui/items/item_stats_widget";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { ItemUpgradeController } from "./item_upgrade_controller";
import { ShortInfoPopup } from "./short_info_popup";

export class ItemUpgradeScene extends Scene {
  __controller: ItemUpgradeController | undefined;
  private readonly caldron: Caldron;

  /** Throws when the balance lacks the next grade or its price, so the screen does not open. */
  constructor(
    private readonly __inventoryItem: InventoryItem,
    private readonly __workflow: ItemUpgradeWorkflow,
  ) {
    super();
    const { item } = __inventoryItem;
    const { ItemStatsDatabase, ItemUpgradeCostsDatabase, PlayerEntity } = game;
    this.caldron = new Caldron(ItemStatsDatabase, ItemUpgradeCostsDatabase, item, PlayerEntity);
    if (this.caldron.upgradeCostGold < 0) {
      throw new Error(`Item "${item.description.uid}" has no price for rank ${item.rank + 1}`);
    }
  }

  override onEnter(): void {
    super.onEnter();
    const { id, description } = this.__inventoryItem.item;
    game.LogService.addEntry(TransitionLog.ItemsUpgrade, `${id} ${description.uid}`);
    if (!this.__initialized) {
      Scene.attachBackground(this, "textures_ui:items/bg_itemcollection");
      this.__buildUi();
      this.__initialized = true;
    }
    // A screen on top of this one may have brought or taken material.
    this.listMaterial();
    // Not at every change of the player: a new list closes the card of the item that he looks at.
    this.whileShown.onEnd(game.Profile.getItems().addListener(this, this.listMaterial));
  }

  private listMaterial(): void {
    this.__controller?.__setInventoryItems();
  }

  private __buildUi(): void {
    const root = giveRoot(this);
    const pane = new Widget(root);
    pane.setName("pane");
    pane.addChild(loadLayout("ui:items/upgrade_screen.json"));
    const panel = new InventoryWidget("itemsUpgrade");
    pane.requireChild("panel_place", Widget).addChild(panel);
    const itemStatsWidget = new ItemStatsWidget("itemsUpgrade");
    pane.requireChild("card_place", Widget).addChild(itemStatsWidget);
    new PlayerPanelController(pane);
    addBackButton(pane, () => Navigator.navigateBack());

    const infoPopup = new ShortInfoPopup(panel);
    const widgets = { inventoryList: panel.__list, itemStatsWidget, infoPopup, root };
    this.__controller = new ItemUpgradeController(widgets, this.caldron, game.PlayerEntity);
    this.__controller.produceFinished.connect(this, this.__handleProduceFinished);
    this.__controller.itemLost.connect(() => Navigator.navigateBack());
    itemStatsWidget.showItemStats(this.__inventoryItem);
  }

  private __handleProduceFinished(item: Item): void {
    this.__workflow.return(item);
  }
}
