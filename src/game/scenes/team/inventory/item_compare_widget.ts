// The card of one item, or of a worn item beside the one that may take its place. Its buttons only tell.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { HorizontalAlignment } from "#engine/ui/alignment";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import type { Item } from "#game_core/model/items/item";
import type { Color } from "#platform/geometry";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import {
  gradedName,
  levelText,
  rarityColour,
  rarityGlow,
  showOnPlate,
} from "../../../client/ui/items/item_looks";
import { type ModifierMap, modifiersOf } from "../../../client/ui/items/item_stats";
import { newStatsColumn, StatsTableWidget } from "../../../client/ui/items/stats_table_widget";
import { keepUpgradeButton, mayUpgrade } from "../../../client/ui/items/upgrade_gate";
import { LOSS } from "../../../client/ui/tones";
import { LocalizedString } from "../../../core/l10n/localized_string";

/**
 * Also the colour that write falls back on, so a line tinted by an earlier item turns white again.
 */
const WHITE: Color = { r: 255, g: 255, b: 255, a: 255 };
const DIM: Color = { r: 164, g: 174, b: 216, a: 255 };
const NAME_SIZE = 20;
const REMARK_SIZE = 16;

/**
 * The arrows' colour is appended to this path, as in arrow_compare_green.
 */
const PICTURES = "textures:ui/inventory/item_compare";
/**
 * The first two places belong to the single card, the other four to the comparison. placeColumns
 * empties all six, whichever mode comes next.
 */
const COLUMN_PLACES = [
  "single_names",
  "single_values",
  "compared_names",
  "before_values",
  "after_values",
  "arrows",
] as const;
/**
 * Derived from the list, so a place that is not in it is refused by the type checker.
 */
type Columns = { [Place in (typeof COLUMN_PLACES)[number]]?: Widget | undefined };

/**
 * One layout serves both modes. Each show method writes every text, picture, column and button
 * that the other may have altered, so the modes can follow one another in any order. The card
 * changes no item; its owner connects to the events and acts.
 */
export class ItemCompareWidget extends Widget {
  readonly onCancelClicked = new Event("itemCompare.cancel");
  readonly onReplaceClicked = new Event("itemCompare.replace");
  readonly onUnequipClicked = new Event("itemCompare.unequip");
  readonly onItemUpgradeClicked = new Event<[item: InventoryItem]>("itemCompare.upgrade");
  private readonly parts: ChildrenMap;
  /**
   * Shared by both modes: showStats fills it, and its columns are then hung into the layout.
   */
  private readonly table = new StatsTableWidget();
  private readonly upgrade: Button;
  /**
   * The item that an upgrade would concern. The comparison does not set it, and there the upgrade
   * button is taken off the card.
   */
  private shown: InventoryItem | undefined;

  /** `pane` gets the popup that tells from which rank on items can be upgraded. */
  constructor(private readonly pane: Widget) {
    super();
    this.setSizePolicy(SizePolicy.Expanding);
    this.addChild(loadLayout("ui:team/inventory/item_card.json"));
    // Built after the layout is added, since the parts are looked up among the children by name.
    this.parts = Widget.buildChildrenMap(this);
    this.button("btn_cancel").onClicked.connect(() => this.onCancelClicked.notify());
    this.button("btn_replace").onClicked.connect(() => this.onReplaceClicked.notify());
    this.button("btn_unequip").onClicked.connect(() => this.onUnequipClicked.notify());
    // Taking off has a sound of its own.
    this.button("btn_unequip").setSound(undefined);

    // Kept in a field because placeUpgrade takes the button out of its parent, and in a comparison
    // it has none.
    this.upgrade = keepUpgradeButton(this);
    this.upgrade.onClicked.connect(() => this.askForUpgrade());
  }

  showSingleMode(record: InventoryItem): void {
    const { item, notAvailable, equippedOnCurrentHero = false } = record;
    const rarity = new LocalizedString(`item_rarity_${item.description.rarity}`);
    this.shown = record;
    this.write("line_1", gradedName(item), NAME_SIZE);
    this.write("line_2", rarity, REMARK_SIZE, rarityColour(item));
    // The level is written in the tone for losses when the hero may not use the item.
    this.write("line_3", levelText(item), REMARK_SIZE, notAvailable ? LOSS : WHITE);
    this.showPictures(item);

    // The table is filled before its columns are asked for, here as in the comparison.
    this.table.showStats(modifiersOf(item));
    this.placeColumns(HorizontalAlignment.Left, {
      single_names: this.table.getNamesWidget(),
      single_values: this.table.getValuesWidget(0),
    });

    this.button("btn_replace").setHidden(true);
    this.button("btn_unequip").setVisible(equippedOnCurrentHero);
    // A worn item has the button for taking off in the first row, so upgrading moves to the
    // second; otherwise it takes the first row itself.
    this.placeUpgrade(equippedOnCurrentHero ? "second_row" : "first_row");
  }

  /**
   * The worn item comes first, the one that may replace it second. The level and rarity lines give
   * way to the two names.
   */
  showCompareMode(
    { item: before }: InventoryItem,
    { item: after, notAvailable }: InventoryItem,
  ): void {
    this.write("line_1", gradedName(before), NAME_SIZE);
    this.write("line_2", new LocalizedString("item_replace"), REMARK_SIZE, DIM);
    this.write("line_3", gradedName(after), NAME_SIZE);
    this.showPictures(after, before);

    this.table.showStats(modifiersOf(before), modifiersOf(after));
    this.placeColumns(HorizontalAlignment.Center, {
      compared_names: this.table.getNamesWidget(),
      before_values: this.table.getValuesWidget(0),
      after_values: this.table.getValuesWidget(1),
      arrows: this.buildArrows(modifiersOf(before), modifiersOf(after)),
    });

    // The comparison stays readable for an item the hero may not wear, but it offers no exchange.
    // The flag may be undefined, which counts as available.
    this.button("btn_replace").setHidden(notAvailable === true);
    this.button("btn_unequip").setHidden(true);
    this.placeUpgrade(undefined);
  }

  /** One cell for each row of the table; it is blank where neither item gives anything. */
  private buildArrows(before: ModifierMap, after: ModifierMap): Widget {
    const column = newStatsColumn();
    // Runs over the table's own visible rows, in their order, so that each arrow stands beside its
    // stat.
    for (const statId of this.table.getVisibleStats()) {
      // A stat that an item lacks counts as 0: 5 before and nothing after gives a red arrow,
      // nothing before and 5 after a green one, 5 and 5 a gray one.
      const [old, next] = [before.get(statId) ?? 0, after.get(statId) ?? 0];
      const cell = loadLayout("ui:team/inventory/stat_arrow.json");
      const colour = next > old ? "green" : next < old ? "red" : "gray";
      if (old !== 0 || next !== 0) {
        cell.requireChild("arrow", Image).setBitmap(`${PICTURES}/arrow_compare_${colour}`);
      }
      // Added even when blank, otherwise the arrows below would slip up a row.
      column.addChild(cell);
    }
    return column;
  }

  /** The size is set each time: a line holds now a name, now a remark. */
  private write(line: string, text: TextValue, size: number, colour = WHITE): void {
    const label = this.parts.require(line, Label);
    label.setText(text);
    label.setFontSize(size);
    label.setFontColor(colour);
  }

  private showPictures(item: Item, replaced?: Item): void {
    // In a comparison the glow is that of the new item, not of the worn one.
    this.parts.require("rarity_glow", Image).setBitmap(rarityGlow(item));
    // One picture or a pair: the presence of a replaced item decides, and the two groups are
    // switched in opposite directions.
    this.parts.require("shown_item", Widget).setVisible(!replaced);
    this.parts.require("compared_items", Widget).setHidden(!replaced);
    this.showPicture(replaced ? "item_after" : "shown_item", item);
    if (replaced) this.showPicture("item_before", replaced);
  }

  private showPicture(name: string, item: Item): void {
    showOnPlate(this.parts.require(name, Image), item);
  }

  private placeColumns(namesAlignment: HorizontalAlignment, columns: Columns): void {
    // Clearing comes first, as the columns of the previous item or mode would otherwise remain
    // beside the new ones.
    for (const place of COLUMN_PLACES) this.parts.require(place, Widget).removeChildAt(0);
    for (const [place, column] of Object.entries(columns)) {
      if (column) this.parts.require(place, Widget).addChild(column);
    }
    // The names column is the same widget in both modes, so its alignment is set each time: left
    // on the single card, centred in a comparison.
    for (const name of this.table.getNamesWidget().getChildren()) {
      if (name instanceof Label) name.setHorizontalAlignment(namesAlignment);
    }
  }

  private placeUpgrade(row: "first_row" | "second_row" | undefined): void {
    // Taken out first in every case; without a row it stays out, which is how the comparison does
    // without it.
    this.upgrade.removeFromParent();
    if (row) this.parts.require(row, Widget).requireChild("buttons", Widget).addChild(this.upgrade);
    const isAlone = row === "second_row";
    // Alone in the second row the button fills the width; in the first it goes by its parent. The
    // second row is visible just while it holds the button.
    this.upgrade.setHorizontalSizePolicy(isAlone ? SizePolicy.Expanding : SizePolicy.FromParent);
    this.parts.require("second_row", Widget).setVisible(isAlone);
  }

  private askForUpgrade(): void {
    const { shown } = this;
    // mayUpgrade decides at each click and is given the button and the pane for its popup; the
    // event goes out when it agrees.
    if (shown && mayUpgrade(shown.item, this.upgrade, this.pane)) {
      this.onItemUpgradeClicked.notify(shown);
    }
  }

  /**
   * Looks the button up by its name in the layout and has its type checked along the way.
   */
  private button(name: string): Button {
    return this.parts.require(name, Button);
  }
}
