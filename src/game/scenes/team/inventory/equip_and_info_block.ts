// The hero on his podium: name and experience above, the slots at his sides, his figures below.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Hero } from "#game_core/model/units/hero";
import { PLAIN_PODIUM } from "../../../client/ui/heroes/character_node";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import { experienceShare, experienceText } from "../../../client/ui/heroes/hero_records";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { EquippedItemsWidget } from "./equipped_items_widget";
import { HeroStatsWidget } from "./hero_stats_widget";

/**
 * Built for one hero and kept to him: figure and name are set once in the constructor, while
 * showLevel can be called again. Another hero needs a new block.
 */
export class EquipAndInfoBlock extends Widget {
  readonly __equippedItemsWidget = new EquippedItemsWidget();
  readonly __heroStatsWidget = new HeroStatsWidget();
  /**
   * Looked up in the figures' own widget, because that is not yet a child of this block when the
   * fields are set. It must stay below the field it reads from.
   */
  readonly __btnAbil = this.__heroStatsWidget.requireChild("btn_abilities", Button);
  readonly figure: HeroFigure;

  constructor(
    private readonly __playerHero: PlayerHero,
    private readonly __hero: Hero,
  ) {
    super();
    this.setSizePolicy(SizePolicy.Expanding);
    this.addChild(loadLayout("ui:team/inventory/stage.json"));
    this.addChild(loadLayout("ui:team/inventory/name_exp_block.json"));
    this.addChild(this.__equippedItemsWidget);
    this.requireChild("stats_place", Widget).addChild(this.__heroStatsWidget);
    // Only after the layouts have been added can "hero_place" be found in this block.
    this.figure = new HeroFigure(this.requireChild("hero_place", Widget));
    this.figure.show(this.__playerHero, { podium: PLAIN_PODIUM });
    this.requireChild("name_lbl", Label).setText(new LocalizedString(this.__hero.getNameKey()));
    this.showLevel();
  }

  /**
   * Reads level and experience afresh from the hero given at construction. A change to them does
   * not show by itself; whoever makes it has to call this again.
   */
  showLevel(): void {
    const { levelId, exp } = this.__playerHero;
    this.requireChild("lvl_lbl", Label).setText(String(levelId));
    this.requireChild("exp_progress_bar", ProgressBar).setValue(experienceShare(levelId, exp));
    this.requireChild("exp_lbl", Label).setText(experienceText(this.__playerHero));
  }
}
