// Decides what a tap on a slot, a tile or a button of the equipment screen does, and keeps slots, grid, card and
// figures in line with what the hero wears. Saving is the screen's matter.
import { Event } from "#engine/events/event";
import type { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { Player } from "#game_core/model/player/player";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { HeroAbilityWidget } from "../../../client/ui/heroes/hero_ability_widget";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import type { InventoryList } from "../../../client/ui/items/inventory_list";
import type { InventorySlot } from "../../../client/ui/items/inventory_slot";
import type { InventoryWidget } from "../../../client/ui/items/inventory_widget";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { Profile } from "../../../core/profile/profile";
import { game } from "../../../globals";
import { TakeItemModal } from "../../../modals/items/item_notices";
import type { EquipAndInfoBlock } from "./equip_and_info_block";
import type { EquippedItemsWidget } from "./equipped_items_widget";
import { figuresOf, reckonPowerAnew } from "./hero_figures";
import type { HeroStatsWidget } from "./hero_stats_widget";
import type { ItemCompareWidget } from "./item_compare_widget";
import { listedItems, ownItems } from "./listed_items";
import { SlotOpening } from "./slot_opening";

/**
 * Stands in when the hero's availableSlotsNumber is 0 or absent, and until showItems has run for
 * the first time.
 */
const SLOTS_AT_FIRST = 2;

/**
 * The scene builds these and hands them over. The controller reaches slots and figures through
 * equipAndInfoBlock and the grid through inventoryWidget.
 */
export interface InventoryWidgets {
  inventoryWidget: InventoryWidget;
  equipAndInfoBlock: EquipAndInfoBlock;
  /** The card stands in the place of the hero's figure. */
  itemStatsWidget: ItemCompareWidget;
  heroAbilityWidget: HeroAbilityWidget;
  /** Ends the grid. */
  transferWidget: Widget;
  /** Gets the popups. */
  parent: Widget;
}

/**
 * Two selections steer the taps: one item from the grid and one from the slots. Two different
 * items are compared on the card, a single one is shown alone. A change goes to EquipmentService
 * first; slots, grid and record follow when the service has agreed. Outside the tab "all"
 * showItems then refills everything and drops both selections, so a method that goes on after a
 * change must work with the record it holds and not read the fields again.
 */
export class InventoryController {
  readonly onBackClicked = new Event("inventory.back");
  /** After each item that the hero has put on or taken off. */
  readonly onEquipChanged = new Event("inventory.equipChanged");
  __availableSlotsNumber = SLOTS_AT_FIRST;
  __inventoryItems: InventoryItem[] = [];
  /** Selected in the grid. */
  __selectedRightItem: InventoryItem | undefined;
  /** Selected in a slot of the hero. */
  __selectedLeftItem: InventoryItem | undefined;
  /**
   * Starts false to match the tab "unequipped" that the constructor makes active.
   */
  __tabAllActive = false;
  __newSlotAnimation: SlotOpening | undefined;
  private readonly inventoryList: InventoryList;
  private readonly equippedItemsWidget: EquippedItemsWidget;
  private readonly heroStatsWidget: HeroStatsWidget;
  /**
   * Held so that showItems can close it: its answer would act on a record from before the refill.
   */
  private equipPopup: TakeItemModal | undefined;

  constructor(
    private readonly __widgets: InventoryWidgets,
    private __player: Player,
    private __playerHero: PlayerHero,
  ) {
    const { inventoryWidget, equipAndInfoBlock, itemStatsWidget } = __widgets;
    this.inventoryList = inventoryWidget.__list;
    this.equippedItemsWidget = equipAndInfoBlock.__equippedItemsWidget;
    this.heroStatsWidget = equipAndInfoBlock.__heroStatsWidget;
    // These handlers look up the selections at the moment of the tap, so connecting them once is
    // enough while items come and go.
    itemStatsWidget.onCancelClicked.connect(() => this.__hideItemInfo());
    itemStatsWidget.onReplaceClicked.connect(() => this.__checkItemIsEquipped());
    itemStatsWidget.onUnequipClicked.connect(() => this.__onUnequipClicked());
    for (const slot of this.equippedItemsWidget.slots) {
      slot.onClicked.connect(() => this.onEquipSlotClicked(slot));
    }
    this.inventoryList.onSlotCliked.connect(this, this.onInventorySlotClicked);
    this.inventoryList.addLastWidget(__widgets.transferWidget);
    equipAndInfoBlock.__btnAbil.onClicked.connect(() => this.showAbilities(true));
    // The tab is set before its handler is connected, which leaves the first fill to the showItems
    // at the end.
    inventoryWidget.tabs.setActive("unequipped");
    inventoryWidget.tabs.selected.connect((tab) => {
      this.__tabAllActive = tab === "all";
      this.showItems();
      // Asked for on a change of tab alone; a refill after a changed item does not send the player
      // back to the start of the grid.
      this.inventoryList.scroll.scrollTo(0);
    });
    this.showItems();
  }

  get __equippedItems(): InventoryItem[] {
    // Empty slots vanish from the result: three slots of which the middle one is empty give two
    // records.
    return this.equippedItemsWidget.slots.flatMap((slot) => slot.getInventoryItem() ?? []);
  }

  // ───────── told by the screen ─────────

  /** Reads player and hero anew. */
  refreshActiveTab(): void {
    this.__player = game.PlayerEntity;
    const { heroId } = this.__playerHero;
    // If the profile has no hero under this id, the one held so far stays.
    this.__playerHero = game.Profile.getHeroes().getByUid(heroId) ?? this.__playerHero;
    this.showItems();
  }

  itemUpdated(item: Item): void {
    // The refresh has to come first, because it ends with nothing selected and the card hidden.
    // Selecting looks the item up in the refilled slots and grid.
    this.refreshActiveTab();
    this.selectItem(item);
    this.__showItemInfo();
    this.pointOutSlots();
  }

  notifyItems(itemIds: readonly (number | string)[]): void {
    for (const id of itemIds) this.inventoryList.setNotificationByItemId(id);
  }

  selectItem({ id }: Item): void {
    this.__selectedLeftItem = this.equippedItemsWidget.selectItemWidgetByItemId(id);
    this.__selectedRightItem = this.inventoryList.selectItemWidgetByItemId(id);
  }

  __updateHeroStats(): void {
    this.heroStatsWidget.setStats(figuresOf(this.__playerHero));
  }

  /** `count`: how many slots are open with the new one. */
  __buildOpenSlotAnimation(count: number): void {
    // The count starts at 1 and the shadows at 0: with three slots open the new one is shadows[2].
    // Without a shadow there no animation is made, though an earlier one is still removed.
    const background = this.equippedItemsWidget.shadows[count - 1];
    this.__newSlotAnimation?.remove();
    this.__newSlotAnimation = background && new SlotOpening(background, count - 1);
  }

  update(dt: number): void {
    // A falsy answer from the animation means that it is over, and it is let go; with none running
    // the line changes nothing.
    if (!this.__newSlotAnimation?.update(dt)) this.__newSlotAnimation = undefined;
  }

  // ───────── taps ─────────

  onInventorySlotClicked({ itemWidget: tile }: InventorySlot): void {
    // Tapping an empty cell of the grid changes neither selection nor card.
    if (!tile) return;
    const record = tile.inventoryItem;
    tile.setNotificationVisible(false);
    // The mark goes from the profile as well as from the tile, since showItems sets the marks
    // again from the profile's list.
    game.Profile.getNotifications().removeNotification(Profile.sectionInventory, record.item.id);
    this.inventoryList.selectItemWidgetByItem(record);
    // The selection among the slots is left alone, so a tap in the grid after one on a worn item
    // leads to the comparison.
    this.__selectedRightItem = record;
    this.__showItemInfo();
    this.pointOutSlots();
  }

  onEquipSlotClicked(slot: InventorySlot): void {
    const { index = 0, itemWidget: tile } = slot;
    // Both are read before anything changes. On an open empty slot the grid's item has precedence;
    // the worn one moves there when nothing is selected in the grid.
    const { __selectedLeftItem: worn, __selectedRightItem: listed } = this;
    if (tile) {
      this.equippedItemsWidget.__glowOn(false);
      this.equippedItemsWidget.__selectItemWidget(tile);
      this.__selectedLeftItem = tile.inventoryItem;
      this.__showItemInfo();
    } else if (slot.isLocked) this.explainLock(slot, index);
    else if (listed) {
      // An item that the hero may not wear leaves the tap without effect.
      if (!listed.notAvailable) this.__checkItemIsEquipped(index);
    } else if (worn) this.putInto(index, worn);
  }

  /** Puts the grid's item into that slot, or without an index in place of the selected worn one. */
  private __checkItemIsEquipped(index?: number): void {
    // Read once and kept by putOn, since the answer to the dialog comes later, when the field may
    // hold something else.
    const record = this.__selectedRightItem;
    if (!record) return;
    const putOn = () =>
      index === undefined ? this.__replaceItem(record) : this.putInto(index, record);
    // Taking an item from another hero needs the player's consent first; an item that is free or
    // on this hero is put on at once.
    if (record.equippedOnAnotherHero && record.playerHero) {
      this.equipPopup = new TakeItemModal(record.playerHero.heroId, putOn);
      Navigator.showModal(this.equipPopup);
    } else putOn();
  }

  private __onUnequipClicked(): void {
    // Under the tab "all" a worn item can be tapped in the grid and is then selected on the right
    // alone, hence the second choice.
    const record = this.__selectedLeftItem ?? this.__selectedRightItem;
    if (record) this.__unequipItem(record);
    this.__hideItemInfo();
  }

  /** From the hero's abilities it leads back to his equipment. */
  onBackPressed(): void {
    if (this.__widgets.heroAbilityWidget.isHidden()) this.onBackClicked.notify();
    else this.showAbilities(false);
  }

  // ───────── changing what is worn ─────────

  private putInto(index: number, record: InventoryItem): void {
    // Moving within the same hero is taking off and putting on. The record loses its old slot
    // here, but the target index is a separate argument.
    if (record.equippedOnCurrentHero) this.__unequipItem(record);
    this.__equipItem(record, index);
    // Needed under the tab "all", where showChange updates the figures and leaves selection and
    // card as they are.
    this.__hideItemInfo();
  }

  private __replaceItem(record: InventoryItem): void {
    const replaced = this.__selectedLeftItem;
    // Taken now, because __unequipItem clears the slot on the record, and the item put on needs
    // that very place.
    const index = replaced?.slot;
    // Whatever is taken off passes through the inventory: without room for all of it nothing moves.
    const { itemIds, size } = this.__player.getInventory();
    // A free item needs room for the replaced one, an item worn by someone needs room for both.
    // With 19 of 20 places filled the free item goes through (20 <= 20) and the worn one does not
    // (21 > 20).
    if (replaced && index !== undefined && itemIds.length + (record.playerHero ? 2 : 1) <= size) {
      // Both items come off before one goes on, so the target slot is empty by the time
      // __equipItem fills it.
      if (record.equippedOnCurrentHero) this.__unequipItem(record);
      this.__unequipItem(replaced);
      this.__equipItem(record, index);
    }
    this.__hideItemInfo();
  }

  private __equipItem(record: InventoryItem, index: number): void {
    const { __playerHero: hero } = this;
    const { id } = record.item;
    const giver = record.equippedOnAnotherHero ? record.playerHero : undefined;
    // The giver's power is reckoned when the service has really taken the item from him.
    if (giver && game.EquipmentService.unequipItem(giver, id)) reckonPowerAnew(giver);
    // On a refusal the record, slots and grid stay untouched, and no listener hears of a change.
    if (!game.EquipmentService.equipItemById(hero, id, index)) return;
    game.services.gameEvents.itemEquipped(hero.heroId, id, index);
    this.onEquipChanged.notify();
    // The record is brought up to date before the widgets get it, so that they can draw it with
    // its new wearer and slot.
    record.slot = index;
    record.playerHero = hero;
    record.equippedOnCurrentHero = true;
    record.equippedOnAnotherHero = false;
    this.equippedItemsWidget.equipItem(record, index);
    this.inventoryList.equipItem(record);
    this.showChange();
  }

  private __unequipItem(record: InventoryItem): void {
    // Hero and slot are copied out here since the record's own fields are cleared further down,
    // while the event and the widgets still need the old values.
    const { playerHero: hero, slot, item } = record;
    // A record without wearer or slot is passed over, which makes the call harmless for an item
    // that nobody wears.
    if (!hero || slot === undefined || !game.EquipmentService.unequipItem(hero, item.id)) return;
    game.services.gameEvents.itemUnequipped(hero.heroId, item.id, slot);
    this.onEquipChanged.notify();
    this.equippedItemsWidget.unequipItemBySlotNumber(slot);
    this.inventoryList.unequipItem(record);
    record.slot = undefined;
    record.playerHero = undefined;
    record.equippedOnCurrentHero = false;
    this.showChange();
  }

  // ───────── what is on show ─────────

  /** Among all items only the marks change. */
  private showChange(): void {
    // Outside the tab "all" putting on or taking off changes which items the grid lists, so it is
    // filled anew.
    if (this.__tabAllActive) this.__updateHeroStats();
    else this.showItems();
  }

  /** Everything anew from the player's records; nothing is selected afterwards. */
  private showItems(): void {
    const { __player: player, __playerHero: hero, equippedItemsWidget: equipment } = this;
    // Selections go first: they refer to tiles that are about to be replaced.
    this.__hideItemInfo();
    this.equipPopup?.close();
    this.equipPopup = undefined;
    this.__widgets.equipAndInfoBlock.showLevel();

    const own = ownItems(player, hero);
    this.__availableSlotsNumber = hero.availableSlotsNumber || SLOTS_AT_FIRST;
    // All slots are emptied before the worn items are laid in, so an item that has moved or gone
    // leaves no tile behind.
    for (const index of equipment.slots.keys()) equipment.unequipItemBySlotNumber(index);
    equipment.setAvailableSlots(this.__availableSlotsNumber);
    for (const record of own) equipment.equipItem(record, record.slot);

    // The records made for the slots are passed on to the list under the tab "all" and withheld
    // under the other.
    this.__inventoryItems = listedItems(player, hero, this.__tabAllActive ? own : undefined);
    this.inventoryList.replaceItems(this.__inventoryItems);
    // Comes after replaceItems, as the marks belong on the new tiles.
    this.notifyItems(game.Profile.getNotifications().getNotificationList(Profile.sectionInventory));
    this.__updateHeroStats();
  }

  private __showItemInfo(): void {
    const { __selectedLeftItem: worn, __selectedRightItem: listed } = this;
    // The worn item leads. With item 7 worn and item 9 from the grid the card compares 7 with 9;
    // if both selections are item 7 it shows that one alone.
    const shown = worn ?? listed;
    if (!shown) return;
    const card = this.__widgets.itemStatsWidget;
    if (listed && listed.item.id !== shown.item.id) card.showCompareMode(shown, listed);
    else card.showSingleMode(shown);
    this.setCardShown(true);
  }

  private __hideItemInfo(): void {
    this.equippedItemsWidget.__glowOn(false);
    this.equippedItemsWidget.unselectItemWidget();
    this.inventoryList.unselectItemWidget();
    this.__selectedLeftItem = undefined;
    this.__selectedRightItem = undefined;
    this.setCardShown(false);
  }

  /**
   * Card on one side, figure and stats on the other: they share the place, so they are switched
   * together in opposite directions.
   */
  private setCardShown(isShown: boolean): void {
    const { itemStatsWidget, equipAndInfoBlock } = this.__widgets;
    itemStatsWidget.setVisible(isShown);
    equipAndInfoBlock.figure.setHidden(isShown);
    this.heroStatsWidget.setHidden(isShown);
  }

  /** The slots shine while they wait for the grid's item. */
  private pointOutSlots(): void {
    const listed = this.__selectedRightItem;
    // With a worn item selected the replace button settles the place, so the slots are not made to
    // shine. A missing notAvailable counts as available.
    if (listed && !this.__selectedLeftItem) this.equippedItemsWidget.__glowOn(!listed.notAvailable);
  }

  private showAbilities(areShown: boolean): void {
    const { inventoryWidget, equipAndInfoBlock, heroAbilityWidget } = this.__widgets;
    // Refreshed on each opening, as the widget is built once and the hero can change in between.
    if (areShown) heroAbilityWidget.refresh();
    heroAbilityWidget.setVisible(areShown);
    for (const widget of [inventoryWidget, this.equippedItemsWidget, equipAndInfoBlock.__btnAbil]) {
      widget.setHidden(areShown);
    }
  }

  private explainLock(slot: InventorySlot, index: number): void {
    const popup = new InfoPopup();
    popup.show(this.__widgets.parent);
    popup.setWidth("0.25vw");
    // The slot's index picks the text: index 2 reads slot_text_2.
    popup.setText(new LocalizedString(`slot_text_${index}`));
    popup.pointAt(slot, InfoPopup.TailLeft);
    popup.setBigButton();
  }
}
