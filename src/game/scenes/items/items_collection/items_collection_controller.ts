// Fills the tabs of the collection, keeps the card on the selected item, and sells it.
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { sellItem } from "../../../client/meta/items/item_requests";
import { isOnMission } from "../../../client/ui/heroes/hero_state";
import {
  type InventoryItem,
  knownItems,
  unwornItems,
} from "../../../client/ui/items/inventory_item";
import type { InventoryList } from "../../../client/ui/items/inventory_list";
import type { InventorySlot } from "../../../client/ui/items/inventory_slot";
import type { InventoryWidget } from "../../../client/ui/items/inventory_widget";
import { byLevelAndRarity } from "../../../client/ui/items/item_order";
import type { ItemStatsWidget } from "../../../client/ui/items/item_stats_widget";
import { currencyIcon } from "../../../client/ui/money/currency";
import { Utils } from "../../../client/ui/utils";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { Profile } from "../../../core/profile/profile";
import { game } from "../../../globals";
import { NotEnoughResourceModal } from "../../../modals/money/not_enough_resource_modal";

const SCREEN = "ItemsCollection";

interface CollectionWidgets {
  inventoryWidget: InventoryWidget;
  itemStatsWidget: ItemStatsWidget<"itemsCollection">;
  /** Ends the grid. */
  transferWidget: Widget;
  /** Stands in the card's place while there is no item to show. */
  noItems: Widget;
  /** Gets the dialogs about a sale that went wrong. */
  root: Widget;
}

/**
 * Two lists serve three kinds of view: "heroes" has its own, while "all" and "unequipped" share
 * the other. Whatever changes the contents goes through `fillActiveTab`, which makes new records,
 * and then has to settle the selection, either from the top or on the item chosen before.
 */
export class ItemsCollectionController {
  /** Of the tab "all" or "unequipped", whichever was filled last, in the order shown. */
  __inventoryItems: InventoryItem[] = [];
  /**
   * Its record may come from an earlier fill, so it is compared with listed ones by item id and
   * not by identity. It is undefined while there is no item to show.
   */
  __selectedItem: InventoryItem | undefined;

  /** Nothing is listed before the first `refreshActiveTab`. */
  constructor(
    private readonly __widgets: CollectionWidgets,
    private readonly __player: Player,
  ) {
    const { inventoryWidget, itemStatsWidget, transferWidget } = __widgets;
    inventoryWidget.__list.addLastWidget(transferWidget);
    // Both lists report to the same handler, so a click means the same in every tab.
    for (const list of [inventoryWidget.__list, inventoryWidget.__withHeroeslist]) {
      list.onSlotCliked.connect(this, this.onSlotClicked);
    }
    // Changing the tab starts from the top, unlike `followPlayer`, which keeps the place.
    inventoryWidget.tabs.selected.connect(() => this.refreshActiveTab());
    itemStatsWidget.__btnSell?.onClicked.connect(() => this.confirmSale());
  }

  /**
   * Asked of the tabs each time, so there is no second record of the active tab that could fall
   * behind.
   */
  get __heroesActive(): boolean {
    return this.__widgets.inventoryWidget.tabs.getActive() === "heroes";
  }

  private get shownList(): InventoryList {
    const { __list, __withHeroeslist } = this.__widgets.inventoryWidget;
    return this.__heroesActive ? __withHeroeslist : __list;
  }

  /** Lists the player's items anew, from the top, and selects the first. */
  refreshActiveTab(): void {
    this.fillActiveTab();
    this.selectFirst();
  }

  /** The item that he has chosen stays, and the list where it stands. */
  followPlayer(): void {
    // Read before the fill, which replaces the rows. It is set again as the last step, after the
    // selection, so that neither of them decides where the list ends up.
    const { scrolled } = this.shownList.scroll;
    this.fillActiveTab();
    const listed = this.shownList.__rows.flatMap(({ records }) => records);
    // The fill has made new records, so the old one is found again by its id. If it is gone, for
    // instance because it was sold, the selection starts over at the top.
    const chosen = listed.find(({ item }) => item.id === this.__selectedItem?.item.id);
    if (!chosen) {
      this.selectFirst();
      return;
    }
    this.__selectItem(chosen);
    this.shownList.scroll.scrollTo(scrolled);
  }

  private fillActiveTab(): void {
    const { __inventoryScroll, __withHeroesScroll, tabs } = this.__widgets.inventoryWidget;
    // Undoes the disabling after a sale that left the player without items.
    tabs.root.setEnabled(true);
    __inventoryScroll.setHidden(this.__heroesActive);
    __withHeroesScroll.setHidden(!this.__heroesActive);
    // The heroes' tab is filled straight from the heroes and leaves `__inventoryItems` as it was.
    if (this.__heroesActive) this.listHeroes();
    else this.__setInventoryItems(this.ownedItems(), tabs.getActive() === "all");
    // The marks are set after the filling, on the tiles that are there now.
    this.notifyItems(game.Profile.getNotifications().getNotificationList(Profile.sectionInventory));
  }

  private selectFirst(): void {
    this.shownList.scroll.scrollTo(0);
    const owned = this.ownedItems();
    // Rows without records are passed over, so a first row that is empty does not make the whole
    // tab count as empty.
    const first = this.shownList.__rows.find(({ records }) => records.length > 0)?.items[0];
    // Beside a tab without items the card stays on its item, if the player still has it.
    const kept = owned.find(({ item }) => item.id === this.__selectedItem?.item.id);
    // Treated like a click, so the first item also loses its mark as new. The kept item has no
    // slot in this tab and is only put on the card. Without either, the text depends on whether
    // the player owns anything at all: with three items elsewhere it speaks of the tab, with none
    // of the collection.
    if (first) this.onSlotClicked(first);
    else if (kept) this.__selectItem(kept);
    else this.showNoItems(owned.length > 0 ? "item_tab_empty" : "upgrade_item_empty_collection");
  }

  /** Marks them as new. */
  notifyItems(itemIds: readonly (number | string)[]): void {
    for (const id of itemIds) this.__widgets.inventoryWidget.__list.setNotificationByItemId(id);
  }

  /** The selection stays when the tab has no such item. */
  selectById(itemId: number): void {
    // Looks in the list on show only; an item of another tab is not found.
    const record = this.shownList.selectItemWidgetByItemId(itemId);
    if (record) this.__selectItem(record);
  }

  onSlotClicked({ itemWidget: tile }: InventorySlot): void {
    // An empty slot has no tile, and a click on it leaves the selection alone.
    if (!tile) return;
    const record = tile.inventoryItem;
    tile.setNotificationVisible(false);
    // Taking the mark off the tile is not enough: the next fill reads the profile's list and would
    // set it again.
    game.Profile.getNotifications().removeNotification(Profile.sectionInventory, record.item.id);
    this.__selectItem(record);
  }

  // ───────── what is on show ─────────

  private ownedItems(): InventoryItem[] {
    // The unworn items come first, then those of each hero in turn. The order matters little, as
    // the tabs that use the records sort them.
    const { __player: player } = this;
    const owned = unwornItems(player, SCREEN);
    for (const hero of player.getPlayerHeroes()) this.__addInventoryItems(owned, hero);
    return owned;
  }

  /** Those that the hero wears. */
  private __addInventoryItems(records: InventoryItem[], playerHero: PlayerHero): void {
    // The same marks go on every item of this hero. `playerHero` is also what tells worn from
    // unworn when the "unequipped" tab is filled, so unworn records must come without it.
    const marks = { playerHero, equippedOnAnotherHero: true, locked: isOnMission(playerHero) };
    const worn = knownItems(this.__player, playerHero.getEquippedItemsIds(), SCREEN);
    records.push(...worn.map(({ item }) => ({ item, ...marks })));
  }

  private __setInventoryItems(owned: readonly InventoryItem[], all: boolean): void {
    // With five items unworn and three worn, "all" lists eight and "unequipped" five. The filter
    // gives a new array, so sorting in place does not touch the caller's.
    this.__inventoryItems = owned.filter(({ playerHero }) => all || !playerHero);
    this.__sortInventoryItems();
    this.shownList.replaceItems(this.__inventoryItems);
  }

  private __sortInventoryItems(): void {
    this.__inventoryItems.sort(byLevelAndRarity);
  }

  private listHeroes(): void {
    // The heroes are added one by one below, so the rows of the last fill have to go first.
    this.shownList.clearAll();
    for (const hero of this.__player.getPlayerHeroes()) {
      this.shownList.setHeroItems(hero, isOnMission(hero), this.__player.getItemDatabase());
    }
  }

  /**
   * Keeps the record, the highlighted tile and the card on the same item. Code that changes the
   * selection should come through here rather than set the field.
   */
  private __selectItem(record: InventoryItem): void {
    this.__selectedItem = record;
    this.shownList.selectItemWidgetByItem(record);
    this.__widgets.noItems.setHidden(true);
    this.__widgets.itemStatsWidget.showItemStats(record);
  }

  private __unselectItem(): void {
    this.__selectedItem = undefined;
    this.shownList.unselectItemWidget();
  }

  private showNoItems(text: "item_tab_empty" | "upgrade_item_empty_collection"): void {
    const { itemStatsWidget, noItems } = this.__widgets;
    // With the selection cleared, `confirmSale` returns early even if it is still called.
    this.__unselectItem();
    itemStatsWidget.setHidden(true);
    itemStatsWidget.__btnSell?.setEnabled(false);
    noItems.requireChild("no_items_lbl", Label).setText(new LocalizedString(text));
    noItems.setHidden(false);
  }

  // ───────── selling ─────────

  private confirmSale(): void {
    // Held from the click on: the item sold is the one named in the dialog, even if the selection
    // moves while it is open.
    const item = this.__selectedItem?.item;
    if (!item) return;
    // Here the modal serves as the question before a sale. Nothing is sold until `okClicked`, and
    // an item without a `sellCost` is shown with an amount of 0.
    const modal = new NotEnoughResourceModal({
      title: "item_sell_header",
      text: Utils.getItemName(item.description),
      amount: item.sellCost ?? 0,
      icon: currencyIcon("soft"),
      btnLeftKey: "item_sell_btn_left",
      btnRightKey: "item_sell_btn_right",
    });
    modal.okClicked.connect(() => this.__sellItem(item));
    Navigator.showModal(modal);
  }

  private __sellItem(item: Item): void {
    game.services.gameEvents.itemSold(item.id);
    sellItem(item, this.__widgets.root, () => this.__handleSuccessfulSell());
  }

  /** The tab is filled anew by now: the screen follows the player. */
  private __handleSuccessfulSell(): void {
    // Worn items count too, so the tabs stay usable as long as a hero wears something. They are
    // switched on again by the next `fillActiveTab`.
    if (this.ownedItems().length === 0) this.__widgets.inventoryWidget.tabs.root.setEnabled(false);
  }
}
