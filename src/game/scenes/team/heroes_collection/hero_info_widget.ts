// What there is to know of the chosen hero: name, level and experience in the screen's state block, and a
// column of its own with his ability, his synergies and his story.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import type { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { AbilityDescription } from "#game_core/model/units/ability_description";
import type { AttributeMap } from "#game_core/model/units/attribute";
import type { Hero } from "#game_core/model/units/hero";
import {
  attributesAt,
  bigClassIconOf,
  characterOf,
  describeAbility,
  experienceShare,
  experienceText,
  heroRecord,
} from "../../../client/ui/heroes/hero_records";
import { SkillAbilityWidget } from "../../../client/ui/heroes/skill_ability_widget";
import { SynergyWidget } from "../../../client/ui/heroes/synergy_widget";
import { ScrollArea } from "../../../client/ui/lists/scroll_area";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { afterDelay, type UiAnimation } from "../../../client/ui/ui_animation";
import { Utils } from "../../../client/ui/utils";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { LocalizedVariableString } from "../../../core/l10n/localized_variable_string";
import { game } from "../../../globals";

/**
 * Fills the state block and the column from one `fillInfo` call and keeps the hero's level and
 * attributes for the popups. The ability and synergy buttons are rebuilt for another hero, or when
 * they have been cleared. A tap on an ability reaches `showInfoPopup` through `abilityClicked`,
 * and `__updateSelf` moves the experience bar. `setMainBlock` has to come before `fillInfo`, which
 * otherwise skips the state block.
 */
const BAR_WAITS_S = 0.1;
const BAR_CLIMBS_S = 0.6;
/** Px beyond the column on each side. */
const POPUP_OVERHANG = 24;
/**
 * Used for parent and child alike: the child's left edge lies on the parent's, centred in height.
 */
const LEFT = { x: 0, y: 0.5 };

export class HeroInfoWidget extends Widget {
  /** Whoever listens sees to its closing. */
  readonly infoPopupOpened = new Event<[popup: InfoPopup]>("HeroInfo.popupOpened");
  private readonly abilityClicked = new Event<[button: Button]>("HeroInfo.abilityClicked");
  private readonly __scroll = new ScrollArea();
  private readonly __scrollWidget = loadLayout("ui:team/heroes_collection/hero_info.json");
  private readonly __skillAbilityBlock = new SkillAbilityWidget();
  private readonly __separator = this.__scrollWidget.requireChild("separator", Widget);
  private readonly __heroDescriptionLbl = this.__scrollWidget.requireChild("story", Label);
  private readonly synergyPlace = this.__scrollWidget.requireChild("synergy_place", Widget);
  private __mainBlock: ChildrenMap | undefined;
  private __hero: Hero | undefined;
  private __lvl = 0;
  /** At that level, without what he wears. */
  private __stats: AttributeMap | undefined;
  private __barAnimation: UiAnimation | undefined;

  constructor() {
    super();
    this.__init();
  }

  private __init(): void {
    this.setSizePolicy(SizePolicy.Expanding);
    this.addChild(this.__scroll);
    this.__scroll.content.addChild(this.__scrollWidget);
    this.__skillAbilityBlock.setAnchor(LEFT, LEFT);
    this.requireChild("ability_place", Widget).addChild(this.__skillAbilityBlock);
    this.abilityClicked.connect(this, this.showInfoPopup);
  }

  setMainBlock(stateBlock: Widget): void {
    this.__mainBlock = Widget.buildChildrenMap(stateBlock);
  }

  fillInfo(playerHero: PlayerHero): void {
    const { heroId, levelId } = playerHero;
    const hero = heroRecord(heroId);
    // Compared before `__hero` is overwritten below. It goes by identity, so a hero who has gained
    // a level still counts as the same as long as `heroRecord` returns the same object for his id.
    const isSameHero = hero === this.__hero;
    if (this.__mainBlock) {
      this.showExperience(this.__mainBlock, playerHero, isSameHero);
      showNameAndLevel(this.__mainBlock, playerHero);
    }
    this.__hero = hero;
    this.__lvl = levelId;
    // Level and attributes are stored before the early return, so buttons that stay open popups
    // with the new values.
    this.__stats = attributesAt(playerHero, levelId);
    this.__heroDescriptionLbl.setText(new LocalizedString(hero.getHistory()));

    // His buttons stay: one of them may be under a finger.
    if (isSameHero && this.__skillAbilityBlock.hasChildren()) return;
    this.__scroll.scrollTo(0);
    // The old buttons must go before new ones are added, as `clearInfo` takes only one child out
    // of the synergy place.
    this.clearInfo();
    this.__skillAbilityBlock.fillInfo(heroId, levelId, this.abilityClicked);
    const synergies = characterOf(playerHero).getClazz()?.getSynergies() ?? [];
    // The separator stays hidden, as `clearInfo` left it, when there is nothing to put below it.
    if (synergies.length === 0) return;
    const buttons = new SynergyWidget();
    buttons.setSynergy(synergies);
    buttons.getRootWidget().setAnchor(LEFT, LEFT);
    this.synergyPlace.addChild(buttons.getRootWidget());
    this.__separator.setHidden(false);
  }

  /**
   * `__hero` is kept. The check for children in `fillInfo` is what lets the same hero get his
   * buttons back after this.
   */
  clearInfo(): void {
    this.__skillAbilityBlock.clearInfo();
    this.__separator.setHidden(true);
    this.synergyPlace.removeChildAt(0);
  }

  /** The button's tag is the ability. */
  showInfoPopup(button: Button): void {
    const ability = button.getTag() as AbilityDescription;
    // An ability without a name opens nothing, nor does a tap before the first `fillInfo` has
    // stored attributes.
    if (!ability.getNameKey() || !this.__stats) return;
    const popup = new InfoPopup(true);
    // A column 300 wide gives a popup of 348.
    popup.setWidth(this.getWidth() + 2 * POPUP_OVERHANG);
    popup.setTitle(new LocalizedString(ability.getNameKey()));
    popup.setText(describeAbility(ability, { levelId: this.__lvl, attributes: this.__stats }));
    // It reaches over the buttons below the column.
    popup.show(this.getTopmostAncestor());
    popup.pointAt(button, InfoPopup.TailTop);
    // Over the column rather than over the hero; the tail stays at the button.
    const { x, y } = popup.getOrigin();
    // `pointAt` has chosen an origin by the button; only its x is replaced, by the column's left
    // edge less the overhang.
    const left = Utils.getWidgetScreenCoord(this).x - POPUP_OVERHANG;
    popup.setOrigin(left, y);
    // The tail moves against the popup. If the popup goes from x 200 to 100, the tail gets 100
    // added within it and stays where it was on the screen.
    popup.tail.getOrigin().x -= left - x;
    this.infoPopupOpened.notify(popup);
  }

  override __updateSelf(dt: number): void {
    // A finished animation returns false and is dropped; with none running this changes nothing.
    if (!this.__barAnimation?.update(dt)) this.__barAnimation = undefined;
  }

  private showExperience(block: ChildrenMap, hero: PlayerHero, isSameHero: boolean): void {
    const bar = block.require("exp_progress_bar", ProgressBar);
    const value = experienceShare(hero.levelId, hero.exp);
    block.require("exp_lbl", Label).setText(experienceText(hero));
    // A share of 1 or more is full: the mark shows and the bar is green. Below that the mark is
    // hidden and the bar blue.
    block.require("full_exp", Widget).setHidden(value < 1);
    bar.setBarBitmap(`textures_ui:bars/bar_${value < 1 ? "blue" : "green"}`);
    // Dropped first, or a climb still running would write its old target over the new value.
    this.__barAnimation = undefined;
    // Only a rise of the same hero is animated. Another hero, or a fall such as 0.8 to 0.1, is set
    // at once. A climb that was interrupted goes on from the value the bar shows.
    if (isSameHero && bar.getValue() < value) {
      this.__barAnimation = this.__buildBarAnimation(bar, bar.getValue(), value, BAR_WAITS_S);
    } else bar.setValue(value);
  }

  private __buildBarAnimation(bar: ProgressBar, from: number, to: number, delay: number) {
    bar.setValue(from);
    return afterDelay(delay, (elapsed) => {
      const isClimbing = elapsed < BAR_CLIMBS_S;
      // From 0.2 to 0.8, an elapsed time of 0.3 gives 0.2 + 0.6 * 0.3 / 0.6 = 0.5. From 0.6 on the
      // bar gets exactly `to`, so no rounding is left over, and the animation ends.
      bar.setValue(isClimbing ? from + ((to - from) * elapsed) / BAR_CLIMBS_S : to);
      return isClimbing;
    });
  }
}

function showNameAndLevel(block: ChildrenMap, { heroId, levelId }: PlayerHero): void {
  // The shorthand below makes this name the key handed to the localized string, so renaming it
  // would change that key.
  const max_lvl = game.UnlockFeatureInfoService.getHeroesMaxLevel();
  const cap = new LocalizedVariableString("hero_collect_max_lvl", { max_lvl });
  block.require("class_icon", Image).setBitmap(bigClassIconOf(heroId));
  block.require("name_lbl", Label).setText(new LocalizedString(heroRecord(heroId).getNameKey()));
  block.require("level_lbl", Label).setText(String(levelId));
  block.require("max_lvl_lbl", Label).setText(cap);
}
