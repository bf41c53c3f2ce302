// Lets the player choose the material of an upgrade, and has it paid and made once that is enough.
import { Event } from "#engine/events/event";
import { HorizontalAlignment } from "#engine/ui/alignment";
import type { Widget } from "#engine/ui/widget";
import type { Caldron } from "#game_core/items/caldron";
import type { Item } from "#game_core/model/items/item";
import type { Player } from "#game_core/model/player/player";
import type { Price } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { upgradeItem } from "../../../client/meta/items/item_requests";
import { SpendMoneyCommand } from "../../../client/meta/money/spend_money_command";
import { type InventoryItem, unwornItems } from "../../../client/ui/items/inventory_item";
import type { InventoryList } from "../../../client/ui/items/inventory_list";
import type { InventorySlot } from "../../../client/ui/items/inventory_slot";
import { byLevelAndKind } from "../../../client/ui/items/item_order";
import type { ItemStatsWidget } from "../../../client/ui/items/item_stats_widget";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { game } from "../../../globals";
import type { ShortInfoPopup } from "./short_info_popup";

interface UpgradeWidgets {
  inventoryList: InventoryList;
  itemStatsWidget: ItemStatsWidget<"itemsUpgrade">;
  infoPopup: ShortInfoPopup;
  /** Gets popups and dialogs. */
  root: Widget;
}

/**
 * The `forUpgrade` flags on the records are all that is stored about the choice. Material, points
 * and whether they suffice are worked out from them at every use, so a change of a flag needs only
 * `showProgress` to bring the card up to date.
 */
export class ItemUpgradeController {
  readonly produceFinished = new Event<[upgraded: Item]>("itemUpgrade.produceFinished");
  /** A request failed, and the server has the item no more: mostly it was upgraded and the answer lost. */
  readonly itemLost = new Event("itemUpgrade.itemLost");
  /** What may serve as material, in the order shown. */
  __inventoryItems: InventoryItem[] = [];

  constructor(
    private readonly __widgets: UpgradeWidgets,
    private readonly __caldron: Caldron,
    private readonly __player: Player,
  ) {
    const { inventoryList, itemStatsWidget, infoPopup } = __widgets;
    itemStatsWidget.__setNewModifiers(__caldron.getNewModifiers());
    itemStatsWidget.__setUpgradeCost(__caldron.upgradeCostGold);
    // The upgrade has a sound of its own.
    itemStatsWidget.__btnImprove.setSound(undefined);
    // One handler for both looks of the button. "locked" is a style, and the button still takes
    // clicks, so the choice between paying and explaining is made at the click, from the material
    // as it is then.
    itemStatsWidget.__btnImprove.onClicked.connect(() => {
      if (this.isFull) this.__handleBtnImproveClicked();
      else this.__handleLockedBtnClicked();
    });
    inventoryList.onSlotCliked.connect(this, this.onSlotClicked);
    infoPopup.useClicked.connect(this, this.toggleMaterial);
  }

  /**
   * Filters and unwraps in one pass, and gives a new array each time.
   */
  private get material(): Item[] {
    return this.__inventoryItems.flatMap(({ item, forUpgrade }) => (forUpgrade ? [item] : []));
  }

  /**
   * Zero when nothing is chosen.
   */
  private get points(): number {
    return this.material.reduce((sum, item) => sum + item.fusionPoints, 0);
  }

  /**
   * More than enough counts as enough. With a cost of 100, items of 30 and 50 points fall short at
   * 80, and another of 40 fills it at 120.
   */
  private get isFull(): boolean {
    return this.points >= this.__caldron.upgradeCostPoints;
  }

  /** Lists the inventory anew. What was chosen stays so, if it still lies there. */
  __setInventoryItems(): void {
    // Has to be read before the list is emptied, because `material` is computed from that list.
    // Ids carry the choice over, since the records themselves are made anew.
    const chosen = new Set(this.material.map(({ id }) => id));
    this.__inventoryItems = [];
    this.__addInventoryItems(unwornItems(this.__player, "ItemUpgrade"), chosen);
    this.__sortInventoryItems();
    // An open card holds a record of the old list. Its button would flip a flag that no longer
    // counts.
    this.__widgets.infoPopup.hide();
    this.__widgets.inventoryList.replaceItems(this.__inventoryItems);
    // Chosen items may have gone from the inventory, so progress can fall here as well as stay.
    this.showProgress();
  }

  onSlotClicked(slot: InventorySlot): void {
    const record = slot.getInventoryItem();
    if (record) {
      // A chosen item can be taken out at any time, but a new one goes in only while points are
      // lacking. So at most the last item added overshoots the cost.
      this.__widgets.infoPopup.show(record, slot, record.forUpgrade === true || !this.isFull);
      this.__selectItem(record);
    } else this.__unselectItem();
  }

  /** All but the item that is being upgraded. */
  private __addInventoryItems(records: readonly InventoryItem[], chosenIds: Set<number>): void {
    for (const { item } of records) {
      // The item must not be used up as material for itself.
      if (item.id === this.__caldron.itemForUpgrade.id) continue;
      this.__inventoryItems.push({ item, forUpgrade: chosenIds.has(item.id) });
    }
  }

  private __sortInventoryItems(): void {
    this.__inventoryItems.sort(byLevelAndKind);
  }

  private __selectItem(record: InventoryItem): void {
    this.__widgets.inventoryList.selectItemWidgetByItem(record);
  }

  private __unselectItem(): void {
    this.__widgets.inventoryList.unselectItemWidget();
  }

  private toggleMaterial(record: InventoryItem): void {
    // The popup hands back the record that it was shown with. This works only because that is the
    // same object as in `__inventoryItems`; a copy would change its mark and leave the material as
    // it was.
    record.forUpgrade = !record.forUpgrade;
    this.__widgets.inventoryList.markForUpgrade(record);
    this.showProgress();
  }

  private showProgress(): void {
    const card = this.__widgets.itemStatsWidget;
    // Caps the bar at 1 when there are points to spare. It also keeps a cost of zero out of the
    // division, as zero points are then already enough.
    const share = this.isFull ? 1 : this.points / this.__caldron.upgradeCostPoints;
    // The card takes a difference, not a target. Going from 0.25 to 0.6 adds 0.35, and taking
    // material out adds a negative amount.
    card.addUpgradeProgress(share - card.getUpgradeProgress());
    card.__btnImprove.setStyle(this.isFull ? "positive" : "locked");
  }

  private __handleLockedBtnClicked(): void {
    const button = this.__widgets.itemStatsWidget.__btnImprove;
    const popup = new InfoPopup(true, HorizontalAlignment.Center);
    popup.show(this.__widgets.root);
    popup.setWidth(button.getWidth());
    popup.setText(new LocalizedString("upgrade_item_locked_popup"));
    popup.pointAt(button, InfoPopup.TailBottom);
    popup.setBigButton();
  }

  private __handleBtnImproveClicked(): void {
    const price = { soft: this.__widgets.itemStatsWidget.__upgradeCost, hard: 0 };
    // The upgrade starts from the command's callback, and with the cost that the callback passes
    // on rather than with `price` itself.
    new SpendMoneyCommand(price, (cost) => this.__improveItem(cost), undefined).execute();
  }

  private __improveItem(price: Price): void {
    const item = this.__caldron.itemForUpgrade;
    game.services.gameEvents.beforeItemUpgraded();
    // The material is collected only now, into an array of its own, so marking items later does
    // not alter what was handed over.
    upgradeItem({ item, price, material: this.material }, this.__widgets.root, {
      onUpgraded: (upgraded) => this.__handleProductionFinished(upgraded),
      onFailed: () => {
        // If the player still has the item, the inventory is listed anew and the choice survives
        // where it can. Otherwise there is nothing left to upgrade here, and the listener of
        // `itemLost` decides what follows.
        if (this.__player.getItemDatabase().getItem(item.id)) this.__setInventoryItems();
        else this.itemLost.notify();
      },
    });
  }

  private __handleProductionFinished(upgraded: Item): void {
    platform.log.log(`upgraded item id = ${upgraded.id}`);
    this.produceFinished.notify(upgraded);
  }
}
