// What came out of a container or a pack. Several rewards pop in as tiles; a single one shows its card at once.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import type { Anchor } from "#engine/ui/widget_sizing";
import type { Size } from "#platform/geometry";
import { BAR_BREADTH } from "../../client/ui/lists/scroll_area";
import { ScrollList } from "../../client/ui/lists/scroll_list";
import { popIn } from "../../client/ui/pop_in";
import { type Loot, type LootEntry, lootEntriesOf } from "../../client/ui/rewards/loot_entry";
import { createRewardTile, REWARD_TILE_SIZE } from "../../client/ui/rewards/reward_tile";
import { animate } from "../../client/ui/ui_animation";
import { LocalizedString } from "../../core/l10n/localized_string";
import { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { type LootCardData, LootDescriptionModal } from "./loot_description_modal";

/**
 * `__init` takes the three fields below out and passes what remains to `lootEntriesOf`. A further
 * display option has to be taken out there too, or it would travel along as loot.
 */
export interface ContainerData extends Loot {
  withDarkening?: boolean;
  /** A text key. */
  title?: string;
  /** An asset id. */
  containerIcon?: string;
}

/**
 * Also the limit up to which `fitPanel` makes the panel one row high.
 */
const TILES_IN_ROW = 4;
const SPACING = 8;
/** Px from the panel's edge to the block of tiles, and from there to the tiles. */
const PADDING = { panel: 26, block: 12 };
/** Px: room for the title. */
const NARROWEST_BLOCK = 420;
const PANEL_OF_CARD: Size = { width: 620, height: 512 };
/** On the dialog's panel. */
const CARD_PLACE: Anchor = { parent: { x: 0.665, y: 0.547 }, self: { x: 0.5, y: 0.5 } };

export class OpenedContainerModal extends Modal {
  private readonly root = loadLayout("ui:shop/opened_container.json");
  private readonly __lootBlock = this.root.requireChild("loot_block", Widget);
  /**
   * Set when there is exactly one reward; `onEnter` takes it as the sign to open the card.
   */
  private __singleWidgetData: LootCardData | undefined;

  constructor(containerData: ContainerData) {
    super();
    this.rootWidget = this.root;
    this.__init(containerData);
  }

  /**
   * The card waits for this moment because the constructor runs before the dialog is shown.
   * Closing the card closes this dialog as well, whose own button is hidden in that case.
   */
  override onEnter(): void {
    if (!this.__singleWidgetData) return;
    const card = new LootDescriptionModal(this.__singleWidgetData);
    card.closed.connect(() => this.closed.notify(this));
    Navigator.showModal(card);
  }

  private __init({ withDarkening, title, containerIcon, ...loot }: ContainerData): void {
    const { root } = this;
    const ok = root.requireChild("btn_ok", Button);
    ok.onClicked.connect(() => this.closed.notify(this));
    root.requireChild("darkening", Widget).setVisible(withDarkening ?? false);
    if (title) root.requireChild("title", Label).setText(new LocalizedString(title));
    if (containerIcon) root.requireChild("icon", Image).setBitmap(containerIcon);

    const entries = lootEntriesOf(loot);
    const [first, second] = entries;
    // Exactly one entry. An empty list goes to `showTiles` like a long one.
    if (first && !second) {
      // A copy, so the entry itself does not get the card's place and look.
      this.__singleWidgetData = { ...first, anchor: CARD_PLACE, withoutBg: true };
      ok.setHidden(true);
      root.requireChild("loot_block", Widget).setHidden(true);
      root.requireChild("panel", Widget).setSize(PANEL_OF_CARD);
    } else this.showTiles(entries);
  }

  /** Two rows are in sight; more scroll. */
  private showTiles(entries: readonly LootEntry[]): void {
    const block = this.__lootBlock;
    // Goes first, because the width read below is the one this call leaves behind.
    this.fitPanel(block, entries.length);
    const inRow = Math.min(entries.length, TILES_IN_ROW);
    // What one tile may take of the row after the scroll bar and the gaps. With a block of 420, a
    // bar of 10 and four tiles it is (420 - 10 - 8) / 4 - 8 = 92.5, and wider tiles are narrowed
    // to that. With no entries the division gives Infinity, so the tile's normal width stays.
    const room = (block.getWidth() - BAR_BREADTH - SPACING) / inRow - SPACING;
    const list = new ScrollList<LootEntry>({
      makeCell: (entry) => createRewardTile(entry),
      cellSize: { ...REWARD_TILE_SIZE, width: Math.min(REWARD_TILE_SIZE.width, room) },
      perLine: TILES_IN_ROW,
      spacing: SPACING,
      padding: PADDING.block,
      centresLines: true,
      centresShortContent: true,
    });
    list.setItems(entries);
    block.addChild(list);
    animate(block, popIn(list));
  }

  /**
   * Makes the panel narrower for few tiles, and lower when one row will do.
   */
  private fitPanel(block: Widget, tileCount: number): void {
    const panel = this.root.requireChild("panel", Widget);
    const tiles = Math.min(tileCount, TILES_IN_ROW) * (REWARD_TILE_SIZE.width + SPACING);
    // With tiles 100 px wide, three would need 3 * 108 + 24 = 348, so the 420 for the title wins;
    // four need 456.
    const wanted = Math.max(NARROWEST_BLOCK, tiles + 2 * PADDING.block);
    // The layout's width is the upper bound: the block can shrink here but not grow.
    block.setWidth(Math.min(block.getWidth(), wanted));
    panel.setWidth(block.getWidth() + 2 * PADDING.panel);
    if (tileCount > TILES_IN_ROW) return;
    // The layout's heights are meant for two rows. Both widgets lose the same amount, one tile and
    // its gap, so the margin between them stays.
    for (const widget of [block, panel]) {
      widget.setHeight(widget.getHeight() - REWARD_TILE_SIZE.height - SPACING);
    }
  }
}
