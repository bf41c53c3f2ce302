// The card after a training: the hero at his next level. Either button confirms the level to the server.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { AttributeMap } from "#game_core/model/units/attribute";
import { LevelUpConfirmation } from "../../client/meta/training/level_up_confirmation";
import { PLAIN_PODIUM } from "../../client/ui/heroes/character_node";
import { HeroFigure } from "../../client/ui/heroes/hero_figure";
import {
  attributesAt,
  describeAbility,
  heroRecord,
  powerAt,
  primaryAbilityOf,
} from "../../client/ui/heroes/hero_records";
import { SkillAbilityWidget } from "../../client/ui/heroes/skill_ability_widget";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { InfoPopup } from "../../client/ui/popups/info_popup";
import { LocalizedString } from "../../core/l10n/localized_string";
import { TransitionLog } from "../../core/log/transition_log";
import { Modal } from "../../core/navigation/modal";
import { Navigator } from "../../core/navigation/navigator";
import { game } from "../../globals";
import { FURTHER_STATS, MAIN_STATS, makeStatEntry } from "./level_up_stats";

/**
 * The hero's record still holds the old level while the card is built, so the new one is worked
 * out here and kept beside it. Both buttons send the same confirmation and differ only in what
 * follows the answer.
 */
export class HeroesLevelUpModal extends Modal {
  protected override readonly rootWidget = loadLayout(
    "ui:team/hero_levelup/hero_levelup_modal.json",
  );
  private readonly ui = Widget.buildChildrenMap(this.rootWidget);
  /**
   * This field and the three below are set by `__initHeroData`, not in the constructor itself,
   * hence the `!`. Nothing may read them before that call.
   */
  private __playerHero!: PlayerHero;
  private __newLevelId!: number;
  private __heroStats!: AttributeMap;
  private __heroPrevState!: AttributeMap;
  private readonly __abilityWidget = new SkillAbilityWidget();
  private readonly __onAbilityPressed = new Event<[button: Button]>("hero_levelup.ability_pressed");
  private readonly confirmation: LevelUpConfirmation;

  constructor(heroId: string) {
    super();
    // The order matters: the confirmation needs the hero found here, and the interface needs his
    // levels and attributes.
    this.__initHeroData(heroId);
    this.confirmation = new LevelUpConfirmation(this.__playerHero);
    this.__buildUi();
  }

  private __initHeroData(heroId: string): void {
    const hero = game.PlayerEntity.getPlayerHeroById(heroId);
    if (!hero) throw new Error(`The player has no hero "${heroId}" to level up`);
    this.__playerHero = hero;
    // A hero at level 7 is shown at 8. One already at the highest level stays there, so no level
    // beyond the table is asked for.
    this.__newLevelId = Math.min(hero.levelId + 1, game.HeroLevelProgression.getMaxLevelId());
    this.__heroStats = attributesAt(hero, this.__newLevelId);
    // The same hero at his present level. The stat entries receive both sets, so the new values
    // can be set against the old.
    this.__heroPrevState = attributesAt(hero, hero.levelId);
  }

  /**
   * These effects wait for the card to be really entered: a log entry, the game event, and the
   * removal of the hero's notification, which has done its work once the card is open.
   */
  override onEnter(): void {
    const { heroId } = this.__playerHero;
    game.LogService.addEntry(TransitionLog.HeroLevelUp, heroId);
    game.services.gameEvents.newHeroAnnounced(heroId);
    game.Profile.getNotifications().removeNotification("heroes", heroId);
  }

  /**
   * Runs on every way out, not only after a button. The confirmation is told first, and the
   * listeners of `heroHasLeveledUp` hear of the hero after it.
   */
  override onExit(): void {
    this.confirmation.leave();
    game.TrainingService.heroHasLeveledUp.notify(this.__playerHero.heroId);
  }

  private __buildUi(): void {
    const { ui, __playerHero: hero } = this;
    const slotsAt = (level: number) => game.HeroLevelProgression.getSlotsCount(level);
    this.rootWidget.setName("HeroLevelUpModal");
    new HeroFigure(ui.require("avatar", Widget)).show(hero, { podium: PLAIN_PODIUM });
    ui.require("name_lbl", Label).setText(new LocalizedString(heroRecord(hero.heroId).nameKey));
    const power = powerAt(hero, this.__newLevelId);
    ui.require("power_lbl", Label).setText(NumberFormatter.numberToStringWithSpace(power));
    ui.require("level_lbl", Label).setText(this.__newLevelId);
    // Announces a new slot only if the new level has more than the old: from 3 to 4 it shows, from
    // 3 to 3 it stays hidden. At the highest level both counts are the same.
    ui.require("new_slot_block", Widget).setVisible(
      slotsAt(this.__newLevelId) > slotsAt(hero.levelId),
    );
    // The two groups go into different blocks of the layout but are built alike. Within a block
    // the entries keep the order of their list.
    for (const [block, stats] of [
      ["main_stats", MAIN_STATS],
      ["further_stats", FURTHER_STATS],
    ] as const) {
      for (const stat of stats) {
        ui.require(block, Widget).addChild(
          makeStatEntry(stat, this.__heroStats, this.__heroPrevState),
        );
      }
    }
    this.addAbility();
    this.connectButtons();
  }

  private addAbility(): void {
    const { ui, __playerHero: hero, __abilityWidget: row } = this;
    const centre = { x: 0.5, y: 0.5 };
    // The row gets the event to report its button through. The listener is connected at the end of
    // this method, before the player can press anything.
    row.fillInfo(hero.heroId, 1, this.__onAbilityPressed);
    row.setAnchor(centre, centre);
    ui.require("ability_box", Widget).addChild(row);
    ui.require("ability_lbl", Label).setText(new LocalizedString(primaryAbilityOf(hero).nameKey));
    // The button is given as the parent, so the arrow lies on it and needs no `addChild`.
    const arrow = new Image(row.requireChild("ability_btn", Button));
    arrow.setBitmap("textures_ui:hero_levelup/arrow");
    arrow.setStyle(Image.StyleFit);
    // Keeps the arrow at the size set below, whatever the size of its bitmap.
    arrow.setSizePolicy(SizePolicy.Fixed);
    arrow.setSize("0.04vh", "0.04vh");
    arrow.setAnchor({ x: 0.97, y: 0.06 }, centre);
    this.__onAbilityPressed.connect((button) => this.__showInfoPopup(button));
  }

  private connectButtons(): void {
    const tutorial = game.services.tutorialService.getRunningTutorialId();
    const inventory = this.ui.require("btn_inventory", Button);
    // During this tutorial only the OK button is left, so the player cannot wander off to the
    // inventory.
    inventory.setHidden(tutorial === "hero_training");
    inventory.onClicked.connect(() => this.__handleInventoryPressed());
    this.ui.require("btn_ok", Button).onClicked.connect(() => this.__handleOkPressed());
  }

  private __showInfoPopup(button: Button): void {
    const ability = primaryAbilityOf(this.__playerHero);
    // An ability without a name has nothing to head the popup with, so the press does nothing.
    if (!ability.nameKey) return;
    const popup = new InfoPopup();
    popup.setWidth("0.414vw");
    popup.setTitle(new LocalizedString(ability.nameKey));
    // Uses the new level and its attributes, so the numbers agree with the stats on the card and
    // not with the hero's old level.
    popup.setText(
      describeAbility(ability, { levelId: this.__newLevelId, attributes: this.__heroStats }),
    );
    popup.show(this.rootWidget);
    popup.setBigButton();
    popup.pointAt(button, InfoPopup.TailBottom);
  }

  private __handleOkPressed(): void {
    // The card closes only when the confirmation calls back. The guard ties that callback to the
    // modal's lifetime, since the answer may come after the card has gone.
    this.confirmation.__handleLevelUpRequest(this.lifetime.guard(() => this.closed.notify(this)));
  }

  /**
   * Confirms the level as OK does, but then opens the inventory at this hero. It sends no `closed`
   * itself and leaves the change of screen to the `Navigator`.
   */
  private __handleInventoryPressed(): void {
    const open = () => Navigator.showHeroInventory({ currentPlayerHero: this.__playerHero });
    this.confirmation.__handleLevelUpRequest(this.lifetime.guard(open));
  }
}
