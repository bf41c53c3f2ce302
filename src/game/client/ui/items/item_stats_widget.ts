// The large card of one item. In the collection it tells who wears the item and offers to sell or upgrade it;
// on the upgrade screen it shows what the next grade adds. It changes nothing of the player's.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { TextButton } from "#engine/ui/text_button";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { Feature } from "#game_core/model/enums";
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
import { mayUpgrade } from "./upgrade_gate";

const LAYOUTS = {
  itemsCollection: "ui:items/collection_card.json",
  itemsUpgrade: "ui:items/upgrade_card.json",
} as const;

type Environment = keyof typeof LAYOUTS;

/** Set anew with each text: a long one before has made the letters smaller. */
const NAME_SIZE = 24;
const USED_BY_SIZE = 20;

interface Surroundings {
  /** Overlays of the screen, hidden whenever the card is cleared. */
  darkening?: Widget;
  darkeningRight?: Widget;
  /** Gets the popup that tells from which rank on items can be upgraded. */
  pane?: Widget;
}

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
  private __newModifiers: readonly Modifier[] = [];
  private shown: InventoryItem | undefined;

  constructor(
    private readonly __environment: Where,
    private readonly surroundings: Surroundings = {},
  ) {
    super();
    this.setSizeFromParent(1, 1);
    this.setSizePolicy(SizePolicy.FromParent);
    this.addChild(loadLayout(LAYOUTS[__environment]));
    let upgrade = this.requireChild("btn_upgrade", TextButton);
    if (__environment === "itemsUpgrade") {
      this.__upgradeProgress = this.requireChild("upgrade_progress", ProgressBar);
    } else {
      this.__btnSell = this.requireChild("btn_sell", TextButton) as CostButton;
      const locked = this.requireChild("btn_upgrade_locked", TextButton);
      const isLocked = game.UnlockFeatureInfoService.isFeatureLocked(Feature.ItemUpgrade);
      (isLocked ? upgrade : locked).removeFromParent();
      if (isLocked) upgrade = locked;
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
    this.write("description", new LocalizedString(item.description.descriptionKey));
    this.fillMiddleBar(playerHero && game.CharactersDatabase.getHero(playerHero.getHeroId()));
    this.fillButtons(record);
  }

  clearItemStats(): void {
    const stats = this.requireChild("stats", Widget);
    while (stats.hasChildren()) stats.removeChildAt(0);
    this.surroundings.darkening?.setHidden(true);
    this.surroundings.darkeningRight?.setHidden(true);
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
    this.write("item_name", gradedName(item)).setFontSize(NAME_SIZE);
    this.write("item_level", levelText(item));
  }

  private fillStatsAndIcon(item: Item): void {
    this.requireChild("rarity_glow", Image).setBitmap(rarityGlow(item));
    showOnPlate(this.requireChild("shown_item", Image), item);
    const stats = this.requireChild("stats", Widget);
    item.modifiers.forEach((modifier, index) => {
      const [statId, value] = [modifier.getAttributeId(), modifier.getValue()];
      const row = makeStatRow("ui:items/card_stat.json", statId, value);
      const gain = (this.__newModifiers[index]?.getValue() ?? value) - value;
      if (gain > 0) row.requireChild("stat_gain", Label).setText(formatBonus(statId, gain));
      stats.addChild(row);
    });
  }

  private fillMiddleBar(hero: Hero | undefined): void {
    const frame = `textures:ui/inventory/item_info/fr_iteminfo_${hero ? "usedby" : "unused"}`;
    this.requireChild("used_by", ProgressBar).setBackgroundBitmap(frame);
    const icon = this.requireChild("hero_icon", Image);
    icon.setHidden(!hero);
    if (hero) icon.setBitmap(`${hero.getIconResourceId()}_border`);
    const text = hero
      ? new ContextAwareString(`\${item_used_by} \${${hero.getNameKey()}}`)
      : new LocalizedString("item_unused");
    const label = this.write("used_by_lbl", text);
    label.setFontSize(USED_BY_SIZE);
    // In the middle of the room that the picture leaves.
    const shift = hero ? icon.getWidth() / 2 / label.getWidth() : 0;
    label.setAnchor({ x: 0.5, y: 0.5 }, { x: 0.5 - shift, y: 0.5 });
  }

  private fillButtons({ item: { sellCost }, locked = false }: InventoryItem): void {
    const hasPrice = typeof sellCost === "number";
    this.requireChild("locked_lbl", Label).setHidden(!locked);
    for (const button of [this.__btnSell, this.__btnImprove]) {
      button?.setHidden(locked);
      button?.setEnabled(hasPrice);
    }
    this.__btnSell?.setCost(hasPrice ? sellCost : "");
  }

  private fillInfoWidget(item: Item): void {
    const grade = (key: string, rank: number) => new ContextAwareString(`\${${key}}${rank}`);
    this.write("rank_past", grade("upgrade_item_quality", item.rank));
    this.write("rank_next", grade("upgrade_item_quality", item.rank + 1));
    this.write("rank_max", grade("upgrade_item_max_quality", item.getMaxRank()));
  }

  private write(name: string, text: TextValue): Label {
    const label = this.requireChild(name, Label);
    label.setText(text);
    return label;
  }

  private askForUpgrade(): void {
    const { shown } = this;
    if (shown && mayUpgrade(shown.item, this.__btnImprove, this.surroundings.pane ?? this)) {
      this.onItemUpgradeClicked.notify(shown);
    }
  }
}
