// A column of text about one hero: his ability with his own figures, his class's synergies, his story.
import { loadLayout } from "#engine/reflect/load_layout";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import type { WheelScroll } from "#engine/ui/touch";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import type { Hero } from "#game_core/model/units/hero";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { game } from "../../../globals";
import { ScrollArea } from "../lists/scroll_area";
import { attributesAt, characterOf, describeAbility, primaryAbilityOf } from "./hero_records";
import { SynergyWidget } from "./synergy_widget";

/** It stands on a panel of its own, takes any size that its owner gives it, and keeps its own scroll range. */
export class HeroAbilityWidget extends Widget {
  /**
   * Both fields are filled as soon as `super()` returns, so the rest of the constructor can
   * already use them.
   */
  readonly __scroll = new ScrollArea();
  /** The column in the scroll area. */
  readonly __widget = loadLayout("ui:team/hero_ability_column.json");

  /**
   * Ability and synergies are read from the player's hero, the story from the balance's record, so
   * both arguments must mean the same hero.
   */
  constructor(
    private readonly __playerHero: PlayerHero,
    private readonly __hero: Hero,
  ) {
    super();
    this.setSizePolicy(SizePolicy.Fixed, SizePolicy.Fixed);
    this.setSize("0.443vw", "0.78vh");
    // The order matters from here on: "scroll_box" comes with this layout, and the column has to
    // hang in the scroll area before the methods below look up their children from this widget.
    this.addChild(loadLayout("ui:team/hero_ability.json"));
    this.requireChild("scroll_box", Widget).addChild(this.__scroll);
    this.__scroll.content.addChild(this.__widget);
    this.describeAbility();
    this.showSynergies();
    this.requireChild("story", Label).setText(new LocalizedString(this.__hero.getHistory()));
  }

  /**
   * Runs once, from the constructor, for what does not change: icon, name and type. The figures
   * are left to `refresh`, which can be called again without adding another block.
   */
  private describeAbility(): void {
    const ability = primaryAbilityOf(this.__playerHero);
    const block = loadLayout("ui:team/inventory/description_block.json");
    block.setSizeFromParent(1, 0);
    block.setHorizontalSizePolicy(SizePolicy.FromParent);
    // Attached before anything is filled in, because the lookups that follow search from this
    // widget downwards.
    this.requireChild("ability_block", Widget).addChild(block);
    this.requireChild("icon", Image).setBitmap(ability.getIconResourceId());
    this.requireChild("name", Label).setText(new LocalizedString(ability.getNameKey()));
    this.requireChild("type", Label).setText(new LocalizedString("hero_ability"));
    this.refresh();
  }

  /** The ability's figures follow his level and what he wears. */
  refresh(): void {
    const hero = this.__playerHero;
    // Begins with the attributes of his level alone. Each worn item then changes this same map, so
    // the text may only be made after the loop. An id for which the database gives no item is
    // passed over.
    const attributes = attributesAt(hero, hero.levelId);
    const items = game.PlayerEntity.getItemDatabase();
    for (const id of hero.getEquippedItemsIds()) items.getItem(id)?.applyModifiers(attributes);
    const text = describeAbility(primaryAbilityOf(hero), { levelId: hero.levelId, attributes });
    this.requireChild("description", Label).setText(text);
  }

  /**
   * A hero without a class, or whose class has no synergies, leaves the block as the layout made
   * it; only a list with entries unhides it.
   */
  private showSynergies(): void {
    const synergies = characterOf(this.__playerHero).getClazz()?.getSynergies() ?? [];
    if (synergies.length === 0) return;
    const buttons = new SynergyWidget();
    buttons.setSynergy(synergies);
    const block = this.requireChild("synergy_block", Widget);
    block.addChild(buttons.getRootWidget());
    block.setHidden(false);
  }

  override __handleMouseScroll({ scrollY }: WheelScroll): boolean {
    // A positive `scrollY` lowers the offset: from 100, a turn of 30 asks for 70. From 10 it asks
    // for -20, as nothing is clamped here; the limits are the scroll area's business.
    this.__scroll.scrollTo(this.__scroll.scrolled - scrollY);
    return true;
  }
}
