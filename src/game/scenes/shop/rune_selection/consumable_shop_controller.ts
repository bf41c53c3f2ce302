// Decides what the player may do with the selected rune: take it into the slot, take it out, or go and buy it.
// The server hears of the slots only when a fight starts.
import type { Player } from "#game_core/model/player/player";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { ShopController } from "../goods/shop_controller";
import type { ConsumableShopWidget } from "./consumable_shop_widget";
import type { ConsumableSlot } from "./consumable_slot";
import type { ConsumableShopItem, ConsumableWidget } from "./consumable_widget";

/**
 * Holds one record per rune on offer plus the chosen one, and drives the list, the stats and the
 * action controls from them. The constructor fills the list before it selects, because `entryOf`
 * searches the filled records. Selections go through `select`, which ends in `showAction`. A tap
 * on the use button asks the equipment service to equip or unequip, leaves the screen and then
 * notifies the profile's consumables.
 */
export class ConsumableShopController {
  private readonly consumables = game.Profile.getConsumables();
  /** The player's own records of his open slots. */
  private readonly fightSlots = this.consumables.getEquippedConsumablesSlots();
  private entries: ConsumableShopItem[] = [];
  private current: ConsumableShopItem | undefined;

  constructor(
    private readonly shopWidget: ConsumableShopWidget,
    private readonly slotIndex: number,
    private readonly player: Player,
  ) {
    shopWidget.__btnUse.onClicked.connect(this, this.onUseClicked);
    shopWidget.__btnBuy.onClicked.connect(() => Navigator.showShop(ShopController.TAB_RUNES));
    this.fillList();
    // An empty slot falls back to the first listed rune. If nothing is listed, `undefined` goes in
    // and `showAction` hides both buttons and the label.
    this.select(this.entryOf(this.editedId) ?? this.entries[0]);
    shopWidget.list.onSlotCliked.connect(this, this.onSlotClicked);
  }

  onSlotClicked(slot: ConsumableSlot | undefined): void {
    if (slot?.itemWidget) this.select(slot.itemWidget.consumableItem);
  }

  selectItemByUid(uid: string | undefined): void {
    this.select(this.entryOf(uid));
  }

  getItemWidgetByUid(uid: string): ConsumableWidget | undefined {
    const entry = this.entryOf(uid);
    return entry && this.shopWidget.list.__getItemWidgetByConsumableItem(entry);
  }

  /** After the stock or the rank has changed; the selection stays. */
  updateList(): void {
    // `fillList` makes new records, so the old `current` would keep a stale amount and mark. Its
    // id is used to find the new record instead.
    this.shopWidget.list.clearAll();
    this.fillList();
    this.selectItemByUid(this.current?.item.id);
  }

  /** Of the rune in the slot that is being edited. */
  private get editedId(): string | undefined {
    return this.fightSlots[this.slotIndex]?.id ?? undefined;
  }

  private entryOf(uid: string | undefined): ConsumableShopItem | undefined {
    return this.entries.find(({ item }) => item.id === uid);
  }

  private stockOf(uid: string): number {
    return this.player.getConsumableInventory().getItemAmount(uid);
  }

  private fillList(): void {
    const { list } = this.shopWidget;
    const rank = game.Profile.getAccountLvl();
    // A rune is listed from its required level on: one that needs level 5 is there at level 5 and
    // missing at 4.
    this.entries = game.ConsumablesDatabase.getConsumables()
      .filter((item) => item.consumableClassName !== "SphereExp" && item.requiredAccLvl <= rank)
      .map((item) => ({
        item,
        equipped: this.fightSlots.some(({ id }) => id === item.id),
        amount: this.stockOf(item.id),
      }));
    list.setItems(this.entries);
    for (const entry of this.entries) if (entry.equipped) list.equipItem(entry);
  }

  private select(entry: ConsumableShopItem | undefined): void {
    const { list, stats } = this.shopWidget;
    // With `undefined` the list and the stats are left as they are; only the action changes.
    this.current = entry;
    if (entry) {
      list.selectItemWidgetByItem(entry);
      // The stock is asked for again here, as the record's `amount` dates from when the list was
      // built.
      stats.showItemStats(entry.item, this.stockOf(entry.item.id));
    }
    this.showAction();
  }

  /** One at most. A rune in another slot can't be moved here. */
  private showAction(): void {
    const { __btnUse, __btnBuy, __txtUsed } = this.shopWidget;
    const { equipped = false, amount = 0, item } = this.current ?? {};
    const isHere = equipped && item?.id === this.editedId;
    // Equipped in this slot: the use button, with the caption for taking out. Equipped in another:
    // only the label. Not equipped with 3 held: the use button. Not equipped with 0 held: the buy
    // button.
    __btnUse.setVisible(equipped ? isHere : amount > 0);
    __btnBuy.setVisible(item !== undefined && !equipped && amount === 0);
    __txtUsed.setVisible(equipped && !isHere);
    const caption = isHere ? "shop_consumables_btn_use_not" : "shop_consumables_btn_use";
    __btnUse.setText(new LocalizedString(caption));
  }

  private onUseClicked(): void {
    if (this.current) this.toggle(this.current);
    Navigator.navigateBack();
    // Sent after the navigation has been asked for, and also when the service has refused the
    // change.
    this.consumables.stateChangedNotify();
  }

  private toggle(entry: ConsumableShopItem): void {
    const { player, shopWidget } = this;
    const equipment = game.EquipmentService;
    const isDone = entry.equipped
      ? equipment.unequipConsumable(player, entry.item.id)
      : equipment.equipConsumableById(player, entry.item.id, this.slotIndex);
    // A refusal leaves the record, the tile and the buttons as they were, so the three stay in
    // agreement.
    if (!isDone) return;
    entry.equipped = !entry.equipped;
    if (entry.equipped) shopWidget.list.equipItem(entry);
    else shopWidget.list.unequipItem(entry);
    this.showAction();
  }
}
