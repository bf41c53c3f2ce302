// Presents a hero who has just joined the player: his figure, his ability and his story.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Image } from "#engine/ui/image";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { HeroAbilityWidget } from "../../../client/ui/heroes/hero_ability_widget";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import { bigClassIconOf, heroRecord } from "../../../client/ui/heroes/hero_records";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";

/**
 * Shows one hero's figure, ability and name block over a background. The button in the name block
 * notifies finished and hands itself over; where the player goes next is left to the listeners.
 * That event loses its handlers on exit, so a listener lasts for one showing only, and on a return
 * the scene connects one of its own that navigates back.
 */
const PODIUM = {
  podium: "ui/new_hero/hl_slot_podium_new_hero.png",
  frontParticles: "ui/new_hero/hl_slot_front_particles_new_hero.png",
};

export class HeroUnlockScene extends Scene {
  /** Its handlers are dropped when the screen is left. */
  readonly finished = new Event<[button: Button]>("hero_unlock.finished");

  constructor(private readonly hero: PlayerHero) {
    super();
  }

  override onEnter(): void {
    super.onEnter();
    if (this.__initialized) {
      // The next screen could not be had, and nobody listens any more.
      this.finished.connect(() => Navigator.navigateBack());
      return;
    }
    this.__initialized = true;
    Scene.attachBackground(this, "textures:ui/new_hero/bg_new_hero");
    this.__buildUi();
    // Reached on the first entry only, so a return to the screen does not announce the hero a
    // second time.
    game.services.gameEvents.newHeroAnnounced(this.hero.heroId);
  }

  override onExit(): void {
    super.onExit();
    // Without this, each return would add another handler to those still connected, and one click
    // would navigate back several times.
    this.finished.disconnectAll();
  }

  private __buildUi(): void {
    const { hero } = this;
    const pane = loadLayout("ui:team/hero_unlock.json");
    pane.addChild(this.__buildSceneHeader());
    new HeroFigure(pane.requireChild("hero_box", Widget)).show(hero, { podium: PODIUM });
    pane.addChild(this.__buildHeroNameBlock());

    const ability = new HeroAbilityWidget(hero, heroRecord(hero.heroId));
    ability.setSizeFromParent(1, 1);
    ability.setSizePolicy(SizePolicy.FromParent);
    pane.requireChild("ability_box", Widget).addChild(ability);

    const root = new Widget();
    root.addChild(pane);
    giveRoot(this, 0, root);
  }

  private __buildSceneHeader(): Widget {
    return loadLayout("ui:team/hero_unlock_header.json");
  }

  /** His class and name, with the button that leads on. */
  private __buildHeroNameBlock(): Widget {
    const { heroId } = this.hero;
    const block = loadLayout("ui:team/hero_unlock_name.json");
    const name = new LocalizedString(heroRecord(heroId).getNameKey());
    block.requireChild("class_icon", Image).setBitmap(bigClassIconOf(heroId));
    block.requireChild("name_lbl", Label).setText(name);
    // This connection is made once and stays with the button, while finished is emptied on exit. A
    // click therefore reaches whichever handlers finished has at that moment.
    block.requireChild("btn_ok", Button).onClicked.connect((ok) => this.finished.notify(ok));
    return block;
  }
}
