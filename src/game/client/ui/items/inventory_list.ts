// A scrolling grid of item tiles in staggered rows, or of heroes with what they wear. It neither sorts nor
// filters. Only the rows in sight are on the screen, so a long list costs no more than a short one.
import { Event } from "#engine/events/event";
import { Image } from "#engine/ui/image";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import type { RangedItemDatabase } from "#game_core/model/databases/ranged_item_database";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { Navigator } from "../../../core/navigation/navigator";
import { CreateAvatarWidget } from "../heroes/avatar_widget";
import { ScrollList } from "../lists/scroll_list";
import type { InventoryItem } from "./inventory_item";
import { InventorySlot } from "./inventory_slot";
import type { ItemWidget } from "./item_widget";
import { SlotRow, spacer } from "./slot_row";

const SLOTS_IN_HERO_ROW = 3;
const CENTRE = { x: 0.5, y: 0.5 };

export class InventoryList {
  static readonly ItemsPerRowEven = 5;
  static readonly ItemsPerRowOdd = 4;
  /** So many rows are there even without items. */
  static readonly RowsPerPage = 3;

  /** The grid has gained rows. Its range of scrolling follows by itself. */
  readonly onRowsCountChanged = new Event("inventoryList.rowsCountChanged");
  /** Also for empty slots. */
  readonly onSlotCliked = new Event<[slot: InventorySlot]>("inventoryList.slotClicked");
  /** It fills the parent that its owner gives it. */
  readonly scroll: ScrollList<SlotRow | Widget>;
  __rows: SlotRow[] = [];
  selectedItemWidget: ItemWidget | undefined;
  private lastWidget: Widget | undefined;
  private readonly slotSize = new InventorySlot().getSize();
  private readonly gap = units.map("0.005vw");

  constructor(private readonly withHeroes = false) {
    const { width, height } = this.slotSize;
    const rowWidth = InventoryList.ItemsPerRowEven * (width + this.gap) - this.gap;
    this.scroll = new ScrollList<SlotRow | Widget>({
      cellSize: (line) => ({
        width: rowWidth,
        height: line instanceof SlotRow ? height : line.getHeight(),
      }),
      makeCell: (line) => new LendingCell(line instanceof SlotRow ? line.layout : line),
      spacing: this.gap,
      padding: 10,
    });
    this.clearAll();
  }

  /** Adds their tiles after those that are there. */
  setItems(records: readonly InventoryItem[]): void {
    const rowsBefore = this.__rows.length;
    let row = this.__rows.find(({ isFull }) => !isFull);
    for (const record of records) {
      if (row?.isFull) row = this.__rows[this.__rows.indexOf(row) + 1];
      row ??= this.addItemRow();
      row.add(record);
    }
    this.showRows();
    if (this.__rows.length > rowsBefore) this.onRowsCountChanged.notify();
  }

  /** In place of all tiles. The last widget stays, and the grid where it was scrolled to, as far as it reaches. */
  replaceItems(records: readonly InventoryItem[]): void {
    this.startRows();
    this.setItems(records);
  }

  /** Adds two rows: the hero's tile, which leads to his equipment, and what he wears. */
  setHeroItems(playerHero: PlayerHero, inFight: boolean, items: RangedItemDatabase): void {
    const { width, height } = this.slotSize;
    const upper = this.addRow(SLOTS_IN_HERO_ROW, () => this.makeAvatar(playerHero, inFight));
    const lower = this.addRow(SLOTS_IN_HERO_ROW, () => spacer(1.5 * width + this.gap / 2, height));
    for (const item of items.getItems(playerHero.getEquippedItemsIds())) {
      if (item) (upper.isFull ? lower : upper).add({ item, playerHero, locked: inFight });
    }
    this.showRows();
    this.onRowsCountChanged.notify();
  }

  /** The last widget goes too. */
  clearAll(): void {
    this.lastWidget = undefined;
    this.startRows();
    this.showRows();
  }

  /** It stays below all rows. */
  addLastWidget(widget: Widget): void {
    this.lastWidget = widget;
    this.showRows();
  }

  setNotificationByItemId(id: number | string): void {
    this.tileOfId(id)?.setNotificationVisible(true);
  }

  /** Scrolls to the tile. Without one the selection stays. */
  selectItemWidgetByItemId(id: number | string): InventoryItem | undefined {
    const tile = this.tileOfId(id);
    if (!tile) return undefined;
    this.select(tile);
    this.scroll.reveal(this.__rows.findIndex((row) => row.records.includes(tile.inventoryItem)));
    return tile.inventoryItem;
  }

  selectItemWidgetByItem(record: InventoryItem): void {
    this.select(this.tileOf(record));
  }

  unselectItemWidget(): void {
    this.select(undefined);
  }

  equipItem(record: InventoryItem): void {
    this.tileOf(record)?.equip();
  }

  unequipItem(record: InventoryItem): void {
    this.tileOf(record)?.unequip();
  }

  /** As its record says. */
  markForUpgrade(record: InventoryItem): void {
    this.tileOf(record)?.markForUpgrade(record.forUpgrade ?? false);
  }

  private select(tile: ItemWidget | undefined): void {
    this.selectedItemWidget?.unselect();
    this.selectedItemWidget = tile;
    tile?.select();
  }

  private tileOfId(id: number | string): ItemWidget | undefined {
    return this.findTile(({ item }) => item.id === Number(id));
  }

  private tileOf(record: InventoryItem): ItemWidget | undefined {
    return this.findTile(({ item }) => item === record.item);
  }

  private findTile(isWanted: (record: InventoryItem) => boolean): ItemWidget | undefined {
    const row = this.__rows.find(({ records }) => records.some(isWanted));
    return row?.items[row.records.findIndex(isWanted)]?.itemWidget;
  }

  private startRows(): void {
    this.selectedItemWidget = undefined;
    this.__rows = [];
    while (!this.withHeroes && this.__rows.length < InventoryList.RowsPerPage) this.addItemRow();
  }

  private addItemRow(): SlotRow {
    if (this.__rows.length % 2 === 0) return this.addRow(InventoryList.ItemsPerRowEven);
    const { width, height } = this.slotSize;
    return this.addRow(InventoryList.ItemsPerRowOdd, () => spacer((width - this.gap) / 2, height));
  }

  private addRow(capacity: number, makeLead?: () => Widget): SlotRow {
    const onSlotClicked = (slot: InventorySlot) => this.onSlotCliked.notify(slot);
    const row = new SlotRow({ capacity, gap: this.gap, makeLead, onSlotClicked });
    this.__rows.push(row);
    return row;
  }

  private showRows(): void {
    this.scroll.setItems(this.lastWidget ? [...this.__rows, this.lastWidget] : this.__rows);
  }

  private makeAvatar(currentPlayerHero: PlayerHero, inFight: boolean): Widget {
    const host = spacer(2 * this.slotSize.width + this.gap, this.slotSize.height);
    const avatar = CreateAvatarWidget(currentPlayerHero, {
      indicators: true,
      size: host.getSize(),
    });
    const decal = avatar.parts.require("in_team_decal", Image);
    decal.setBitmap("textures:ui/inventory/ico_indicator_locked");
    decal.setVisible(inFight);
    avatar.setAnchor(CENTRE, CENTRE);
    avatar.onClicked.connect(() => Navigator.showHeroInventory({ currentPlayerHero }));
    host.addChild(avatar);
    return host;
  }
}

/** The scrolling list cleans up a cell that goes out of sight; this one gives its content back before that. */
class LendingCell extends Widget {
  constructor(content: Widget) {
    super();
    content.setSizePolicy(SizePolicy.Expanding);
    this.addChild(content);
  }

  override cleanup(recursive = false): void {
    this.removeChildAt(0);
    super.cleanup(recursive);
  }
}
