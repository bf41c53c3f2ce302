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
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";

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
    if (this.__initialized) return;
    this.__initialized = true;
    Scene.attachBackground(this, "textures:ui/new_hero/bg_new_hero");
    this.__buildUi();
    game.services.gameEvents.newHeroAnnounced(this.hero.heroId);
  }

  override onExit(): void {
    super.onExit();
    this.finished.disconnectAll();
  }

  private __buildUi(): void {
    const { hero } = this;
    const record = heroRecord(hero.heroId);
    const pane = loadLayout("ui:team/hero_unlock.json");
    const ui = Widget.buildChildrenMap(pane);
    new HeroFigure(ui.require("hero_box", Widget)).show(hero, { podium: PODIUM });
    ui.require("class_icon", Image).setBitmap(bigClassIconOf(hero.heroId));
    ui.require("name_lbl", Label).setText(new LocalizedString(record.getNameKey()));
    ui.require("btn_ok", Button).onClicked.connect((button) => this.finished.notify(button));

    const ability = new HeroAbilityWidget(hero, record);
    ability.setSizeFromParent(1, 1);
    ability.setSizePolicy(SizePolicy.FromParent);
    ui.require("ability_box", Widget).addChild(ability);

    const root = new Widget();
    root.addChild(pane);
    giveRoot(this, 0, root);
  }
}
