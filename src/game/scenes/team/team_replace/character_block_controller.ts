// The chosen hero on the replacement screen: his figure, his progress, and what the team gives him.
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { ProgressBar } from "#engine/ui/progress_bar";
import { Widget } from "#engine/ui/widget";
import type { ChildrenMap } from "#engine/ui/widget_lookup";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { PLAIN_PODIUM } from "../../../client/ui/heroes/character_node";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import {
  bigClassIconOf,
  characterOf,
  experienceShare,
  experienceText,
  heroRecord,
} from "../../../client/ui/heroes/hero_records";
import { bonusText, partnerIconOf } from "../../../client/ui/heroes/synergy_widget";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { textOf } from "../../../core/l10n/get_string";
import { game } from "../../../globals";

/**
 * Fills one block of widgets with a hero and keeps him for later updates. setHero() sets what
 * belongs to the hero himself, then calls refresh() for the values that change as he grows, and at
 * last writes the synergy list. The team list is held by reference and read anew at each
 * setHero(), so the synergies follow its contents at that moment; refresh() alone leaves them as
 * they were.
 */
export class CharacterBlockController {
  readonly figure: HeroFigure;
  private readonly ui: ChildrenMap;
  private hero: PlayerHero | undefined;

  constructor(
    block: Widget,
    private readonly team: readonly (PlayerHero | undefined)[],
  ) {
    this.ui = Widget.buildChildrenMap(block);
    this.figure = new HeroFigure(this.ui.require("hero_box", Widget));
  }

  setHero(hero: PlayerHero): void {
    this.hero = hero;
    this.figure.show(hero, { podium: PLAIN_PODIUM });
    this.ui.require("name_lbl", Label).setText(textOf(heroRecord(hero.heroId).getNameKey()));
    this.ui.require("class_icon", Image).setBitmap(bigClassIconOf(hero.heroId));
    this.refresh();
    this.__setSynergy(hero);
  }

  /** What a level-up or new equipment changes. */
  refresh(): void {
    const { hero, ui } = this;
    // Before the first setHero() there is nobody to show, so an early refresh leaves the widgets
    // alone.
    if (!hero) return;
    ui.require("level_lbl", Label).setText(hero.levelId);
    ui.require("power_lbl", Label).setText(NumberFormatter.numberToStringWithSpace(hero.power));
    ui.require("exp_progress_bar", ProgressBar).setValue(experienceShare(hero.levelId, hero.exp));
    ui.require("exp_lbl", Label).setText(experienceText(hero));
  }

  /** The active ones first. */
  private __setSynergy(hero: PlayerHero): void {
    // Empty places stay in the list as undefined, so an id keeps the index of its hero's place.
    const ids = this.team.map((member) => member?.heroId);
    const active = game.services.synergy.querySynergyOfTeamMember(hero, ids);
    const all = characterOf(hero).getClazz()?.getSynergies() ?? [];
    // The set keeps the first occurrence, so an active synergy moves to the front and is not
    // repeated: active [B] and all [A, B, C] give [B, A, C]. This compares objects, not contents,
    // as does includes() below.
    const ordered = [...new Set([...active, ...all])];
    this.ui
      .require("synergy_list", Widget)
      .getChildren()
      .forEach((item, index) => {
        // The layout sets how many rows there are. Rows past the end of the list are hidden, and
        // synergies past the last row are not shown.
        const synergy = ordered[index];
        item.setVisible(synergy !== undefined);
        if (!synergy) return;
        const { modifier } = synergy;
        const text = `${textOf(`hero_${modifier.statId}`)} ${bonusText(modifier)}`;
        item.requireChild("lbl_description", Label).setText(text);
        item.requireChild("bg_on", Widget).setVisible(active.includes(synergy));
        item.requireChild("bg_locked", Widget).setHidden(active.includes(synergy));
        item.requireChild("hero_lock", Widget).setHidden(true);
        item.requireChild("hero_icon", Image).setBitmap(partnerIconOf(synergy));
      });
  }
}
