// The large card of one item. In the collection it tells who wears the item and offers to sell or upgrade it;
// on the upgrade screen it shows what the next grade adds. It changes nothing of the player's.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { Hero } from "#game_core/model/units/hero";
import type { Modifier } from "#game_core/model/units/modifier";
import { ContextAwareString } from "../../../core/l10n/context_aware_string";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { game } from "../../../globals";
import type { CostButton } from "../buttons/buttons_factory";
import type { InventoryItem } from "./inventory_item";
import { gradedName, levelText, rarityGlow, showOnPlate } from "./item_looks";
import { formatBonus } from "./item_stats";
import { makeStatRow } from "./stat_row";
import { keepUpgradeButton, mayUpgrade } from "./upgrade_gate";

const LAYOUTS = {
  itemsCollection: "ui:items/collection_card.json",
  itemsUpgrade: "ui:items/upgrade_card.json",
} as const;

type Environment = keyof typeof LAYOUTS;

/** Set anew with each text: a long one before has made the letters smaller. */
const NAME_SIZE = 24;
const USED_BY_SIZE = 20;

const collectionParts = (card: Widget) => ({
  __description: card.requireChild("description", Label),
  __middleBar: card.requireChild("used_by", ProgressBar),
  __heroIcon: card.requireChild("hero_icon", Image),
  __equipLabel: card.requireChild("used_by_lbl", Label),
  __lockedLabel: card.requireChild("locked_lbl", Label),
});

const gradeParts = (card: Widget) => ({
  __rankPast: card.requireChild("rank_past", Label),
  __rankNext: card.requireChild("rank_next", Label),
  __rankMax: card.requireChild("rank_max", Label),
});

/** It fills its parent. */
export class ItemStatsWidget<Where extends Environment = Environment> extends Widget {
  /** In the collection, and only for an item that can be upgraded now. */
  readonly onItemUpgradeClicked = new Event<[record: InventoryItem]>("itemStats.upgrade");
  /** The screen connects it. */
  readonly __btnSell: CostButton | undefined;
  /** On the upgrade screen it shows the price, and the screen connects it. */
  readonly __btnImprove: Where extends "itemsUpgrade" ? CostButton : TextButton;
  readonly __upgradeProgress: ProgressBar | undefined;
  /** In soft currency. */
  __upgradeCost = 0;
  private readonly __itemName: Label;
  private readonly __itemLvl: Label;
  /** On the plate of its rarity. */
  private readonly __itemIcon: Image;
  /** The light behind the plate. */
  private readonly __topBg: Image;
  private readonly __stats: Widget;
  private __newModifiers: readonly Modifier[] = [];
  private shown: InventoryItem | undefined;

  /**
   * The darkenings are overlays of the screen, hidden whenever the card is cleared. The pane gets the popup that
   * tells from which rank on items can be upgraded.
   */
  constructor(
    private readonly __environment: Where,
    private readonly __darkening?: Widget,
    private readonly __darkeningRight?: Widget,
    private readonly __pane?: Widget,
  ) {
    super();
    this.setSizeFromParent(1, 1);
    this.setSizePolicy(SizePolicy.FromParent);
    this.addChild(loadLayout(LAYOUTS[__environment]));
    this.__itemName = this.requireChild("item_name", Label);
    this.__itemLvl = this.requireChild("item_level", Label);
    this.__itemIcon = this.requireChild("shown_item", Image);
    this.__topBg = this.requireChild("rarity_glow", Image);
    this.__stats = this.requireChild("stats", Widget);
    let upgrade = this.requireChild("btn_upgrade", TextButton);
    if (__environment === "itemsUpgrade") {
      this.__upgradeProgress = this.requireChild("upgrade_progress", ProgressBar);
    } else {
      this.__btnSell = this.requireChild("btn_sell", TextButton) as CostButton;
      upgrade = keepUpgradeButton(this);
      upgrade.onClicked.connect(() => this.askForUpgrade());
    }
    this.__btnImprove = upgrade as typeof this.__btnImprove;
  }

  showItemStats(record: InventoryItem): void {
    const { item, playerHero } = record;
    this.shown = record;
    this.setHidden(false);
    this.setEnabled(true);
    this.clearItemStats();
    this.fillNameAndLvl(item);
    this.fillStatsAndIcon(item);
    if (this.__environment === "itemsUpgrade") {
      this.fillInfoWidget(item);
      return;
    }
    this.fillDescription(item);
    this.fillMiddleBar(playerHero && game.CharactersDatabase.getHero(playerHero.getHeroId()));
    this.fillButtons(record);
  }

  clearItemStats(): void {
    while (this.__stats.hasChildren()) this.__stats.removeChildAt(0);
    this.__darkening?.setHidden(true);
    this.__darkeningRight?.setHidden(true);
  }

  // ───────── on the upgrade screen ─────────

  /** Those of the next grade, in the order of the item's own; before the item is shown. */
  __setNewModifiers(modifiers: readonly Modifier[]): void {
    this.__newModifiers = modifiers;
  }

  __setUpgradeCost(this: ItemStatsWidget<"itemsUpgrade">, cost: number): void {
    this.__upgradeCost = cost;
    this.__btnImprove.setCost(cost);
  }

  /** The bar stays within 0 and 1. */
  addUpgradeProgress(delta: number): void {
    this.__upgradeProgress?.setValue(this.getUpgradeProgress() + delta);
  }

  getUpgradeProgress(): number {
    return this.__upgradeProgress?.getValue() ?? 0;
  }

  // ───────── filling ─────────

  private fillNameAndLvl(item: Item): void {
    this.__itemName.setText(gradedName(item));
    this.__itemName.setFontSize(NAME_SIZE);
    this.__itemLvl.setText(levelText(item));
  }

  private fillStatsAndIcon(item: Item): void {
    this.__topBg.setBitmap(rarityGlow(item));
    showOnPlate(this.__itemIcon, item);
    item.modifiers.forEach((modifier, index) => {
      const [statId, value] = [modifier.getAttributeId(), modifier.getValue()];
      const row = makeStatRow("ui:items/card_stat.json", statId, value);
      const gain = (this.__newModifiers[index]?.getValue() ?? value) - value;
      if (gain > 0) row.requireChild("stat_gain", Label).setText(formatBonus(statId, gain));
      this.__stats.addChild(row);
    });
  }

  private fillDescription({ description }: Item): void {
    collectionParts(this).__description.setText(new LocalizedString(description.descriptionKey));
  }

  private fillMiddleBar(hero: Hero | undefined): void {
    const { __middleBar, __heroIcon: icon, __equipLabel: label } = collectionParts(this);
    const frame = `textures:ui/inventory/item_info/fr_iteminfo_${hero ? "usedby" : "unused"}`;
    __middleBar.setBackgroundBitmap(frame);
    icon.setHidden(!hero);
    if (hero) icon.setBitmap(`${hero.getIconResourceId()}_border`);
    const text = hero
      ? new ContextAwareString(`\${item_used_by} \${${hero.getNameKey()}}`)
      : new LocalizedString("item_unused");
    label.setText(text);
    label.setFontSize(USED_BY_SIZE);
    // In the middle of the room that the picture leaves.
    const shift = hero ? icon.getWidth() / 2 / label.getWidth() : 0;
    label.setAnchor({ x: 0.5, y: 0.5 }, { x: 0.5 - shift, y: 0.5 });
  }

  private fillButtons({ item: { sellCost }, locked = false }: InventoryItem): void {
    const hasPrice = typeof sellCost === "number";
    collectionParts(this).__lockedLabel.setHidden(!locked);
    for (const button of [this.__btnSell, this.__btnImprove]) {
      button?.setHidden(locked);
      button?.setEnabled(hasPrice);
    }
    this.__btnSell?.setCost(hasPrice ? sellCost : "");
  }

  private fillInfoWidget(item: Item): void {
    const grade = (key: string, rank: number) => new ContextAwareString(`\${${key}}${rank}`);
    const { __rankPast, __rankNext, __rankMax } = gradeParts(this);
    __rankPast.setText(grade("upgrade_item_quality", item.rank));
    __rankNext.setText(grade("upgrade_item_quality", item.rank + 1));
    __rankMax.setText(grade("upgrade_item_max_quality", item.getMaxRank()));
  }

  private askForUpgrade(): void {
    const { shown } = this;
    if (shown && mayUpgrade(shown.item, this.__btnImprove, this.__pane ?? this)) {
      this.onItemUpgradeClicked.notify(shown);
    }
  }
}
