// Runs the heroes screen: which hero is chosen, and what the player does for him with gold, crystals and orbs.

import { AudioPlayer } from "#engine/audio/audio_player";
import { Event } from "#engine/events/event";
import { Button } from "#engine/ui/button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import { ConsumablePack } from "#game_core/model/items/consumable_pack";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { EXP_SPHERE, spheresInStock } from "../../../client/meta/stock";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { PLAIN_PODIUM } from "../../../client/ui/heroes/character_node";
import type { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import type { ScrollArea } from "../../../client/ui/lists/scroll_area";
import { NumberFormatter } from "../../../client/ui/numbers/number_formatter";
import { textOf } from "../../../core/l10n/get_string";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { Navigator } from "../../../core/navigation/navigator";
import type { TrainingRequestContext } from "../../../core/network/training_service_server_impl";
import { game } from "../../../globals";
import { ApplyExpSphereModal } from "../../../modals/heroes/apply_exp_sphere_modal";
import { HeroLockedModal } from "../../../modals/heroes/hero_locked_modal";
import { NotEnoughResourceModal } from "../../../modals/money/not_enough_resource_modal";
import type { HeroInfoWidget } from "./hero_info_widget";
import { addAvatar, addLockTile, markChosen, unmarkChosen } from "./hero_tiles";
import {
  type SkipOffer,
  TrainingBlock,
  type TrainingStage,
  trainingStageOf,
} from "./training_block";

/** So many tiles stay in sight to the left of the hero with whom the screen opens. */
const TILES_BEFORE_CHOSEN = 2;

/**
 * Holds the choice as an index into the row of tiles. Within this class a new choice goes through
 * openHeroSelected, which moves the marks between tiles and then has setHero change the figure,
 * the power and the details. Later calls of update() redraw the training part, but refill the
 * details only when stage or level has changed. setHeroes must come before setActiveHero, which
 * searches the tiles that it builds.
 */
export class HeroesCollectionController {
  /** Of a training or of orbs, once the player has read so. */
  readonly requestFailed = new Event("heroesCollection.request_failed");
  /** Set by the tutorial while it shows a training that the server does not know of. */
  __trainingTutorial = false;
  /**
   * Taken once, when the controller is made. setHeroes gives each of these a tile, so a hero won
   * after that has none in this list.
   */
  private readonly __openHeroes = game.Profile.getHeroes().getAll();
  private readonly __heroesAct = this.findHeroesAct();
  private readonly __changeHeroSound = new AudioPlayer(Sound.ButtonClick);
  /** In the order of `__openHeroes`. */
  private readonly __buttons: AvatarTile[] = [];
  private readonly __powerLabel: Label;
  private readonly __btnInventory: Button;
  private readonly training: TrainingBlock;
  /**
   * Undefined until the first choice; chosenAvatar then looks at position -1, where there is no
   * tile.
   */
  private __selectedHeroIndex: number | undefined;
  /** What the hero's details were last filled for. */
  private shown: { stage: TrainingStage; level: number } | undefined;

  constructor(
    private readonly __characterNode: HeroFigure,
    private readonly __pane: Widget,
    private readonly __scrollWidget: ScrollArea,
    private readonly __infoWidget: HeroInfoWidget,
    stateBlock: Widget,
  ) {
    this.__powerLabel = stateBlock.requireChild("power_lbl", Label);
    this.training = new TrainingBlock(stateBlock);
    // Connected once for all heroes. Whom a click is for is read from the button's tag, which
    // TrainingBlock.show renews.
    this.training.btnTrain.onClicked.connect(this, this.__handleOnTrainClicked);
    this.training.btnComplete.onClicked.connect(this, this.__handleOnSkipClicked);
    const spheres = stateBlock.requireChild("exp_sphere_block", Button);
    spheres.onClicked.connect(this, this.__handleOnExpSphereClicked);
    this.__btnInventory = stateBlock.requireChild("btn_inventory", Button);
    this.__btnInventory.onClicked.connect(this, this.openInventory);
    __scrollWidget.__handleMouseScroll = ({ scrollY }) => {
      // Half of the wheel's movement, against its sign: at 300 a scrollY of 100 leads to 250, one
      // of -100 to 350.
      __scrollWidget.scrollTo(__scrollWidget.scrolled - scrollY / 2);
      return true;
    };
  }

  // ───────── the list ─────────

  /** Once. A hero who is only lent gets no tile at all. */
  setHeroes(): void {
    const list = this.__scrollWidget.content;
    this.__openHeroes.forEach((hero, index) => {
      const avatar = addAvatar(list, hero, index);
      avatar.onClicked.connect(() => this.openHeroSelected(avatar));
      // Pushed in the same order as the index in the tag, because chosenAvatar later uses that
      // index to find the tile here.
      this.__buttons.push(avatar);
    });
    for (const { id } of game.CharactersDatabase.getAll()) {
      if (game.Profile.getHeroes().getByUid(id)) continue;
      addLockTile(list, id).onClicked.connect(this, this.lockedHeroSelected);
    }
  }

  /** The first hero, if the player has none of that id. */
  setActiveHero(heroId: string | undefined): void {
    const avatar = this.avatarOf(heroId) ?? this.__buttons[0];
    if (!avatar) return;
    this.openHeroSelected(avatar);
    // The sixth tile has index 5, so 5 - 2 = 3 tiles are scrolled past; at a width of 100 that is
    // 300, and tiles 3 and 4 stay in sight before it. The width is that of the place around the
    // avatar, since the places are what the row is made of. For index 0 or 1 the offset is
    // negative and is handed on as it is.
    const tilesPassed = this.__buttons.indexOf(avatar) - TILES_BEFORE_CHOSEN;
    this.__scrollWidget.scrollTo(tilesPassed * (avatar.getParent()?.getWidth() ?? 0));
  }

  /**
   * A click on the tile already chosen changes nothing. The former tile has to be found before the
   * index is overwritten, or its marks would stay on.
   */
  openHeroSelected(avatar: AvatarTile): void {
    const before = this.chosenAvatar();
    if (avatar === before) return;
    // There is no former tile when the screen opens, so the first choice makes no sound.
    if (before) {
      this.__changeHeroSound.play();
      unmarkChosen(before);
    }
    const { playerHero, index } = avatar.getTag();
    markChosen(avatar);
    game.Profile.getNotifications().removeNotification("heroes", playerHero.heroId);
    this.__selectedHeroIndex = index;
    this.setHero(playerHero);
  }

  lockedHeroSelected(tile: Button): void {
    const hero_id = String(tile.getTag());
    // The tag is the id that addLockTile put there. The act's name is undefined for a hero whom no
    // campaign point unlocks.
    Navigator.showModal(new HeroLockedModal({ act_name: this.__heroesAct.get(hero_id), hero_id }));
  }

  notifyHeroes(heroIds: readonly (string | number)[]): void {
    // The ids may be numbers, while avatarOf compares strictly with a string. An id without a tile
    // is passed over.
    for (const heroId of heroIds) this.avatarOf(String(heroId))?.setNotificationVisible(true);
  }

  /** The name of the act that brings a hero, by his id. */
  private findHeroesAct(): Map<string, string> {
    const acts = new Map<string, string>();
    for (const arc of game.ArcDatabase.getArcs()) {
      for (const point of game.PointsDatabase.getPoints(arc.id)) {
        const hero = point.rewards?.account?.unlockedHero;
        // If several points unlock the same hero, the last one visited gives the name, since set
        // overwrites.
        if (hero) acts.set(hero.uid, textOf(arc.arcNameKey));
      }
    }
    return acts;
  }

  private avatarOf(heroId: string | undefined): AvatarTile | undefined {
    return this.__buttons.find((avatar) => avatar.getTag().playerHero.heroId === heroId);
  }

  private chosenAvatar(): AvatarTile | undefined {
    return this.__buttons[this.__selectedHeroIndex ?? -1];
  }

  // ───────── the chosen hero ─────────

  setHero(hero: PlayerHero): void {
    this.__characterNode.show(hero, { podium: PLAIN_PODIUM });
    this.refreshPower(hero.power);
    // Forgotten on purpose: two heroes may both be "gaining" at level 5, and showState would then
    // leave the former hero's details on the panel.
    this.shown = undefined;
    this.showState(hero);
  }

  getActiveHero(): PlayerHero | undefined {
    return this.chosenAvatar()?.getTag().playerHero;
  }

  refreshActiveHero(): void {
    const tag = this.chosenAvatar()?.getTag();
    if (!tag) return;
    // The profile may by now hold another object for this hero. The tag takes it over, so that
    // getActiveHero and later clicks work with it; if the profile has none, the old one stays.
    tag.playerHero = game.Profile.getHeroes().getByUid(tag.playerHero.heroId) ?? tag.playerHero;
    this.refreshPower(tag.playerHero.power);
    this.__infoWidget.fillInfo(tag.playerHero);
  }

  refreshPower(power: number): void {
    this.__powerLabel.setText(NumberFormatter.numberToStringWithSpace(power));
  }

  /**
   * Repeated calls keep the bar and the remaining time of a training moving. Nothing happens
   * before a hero is chosen or while there is no profile.
   */
  update(): void {
    const hero = this.getActiveHero();
    if (hero && game.has("Profile")) this.showState(hero);
  }

  private showState(hero: PlayerHero, stage = this.stageOf(hero)): void {
    this.training.show(hero, stage);
    // A training that merely runs on at level 4 stops here; its change to "trained", or a rise to
    // level 5, fills the details anew.
    if (stage === this.shown?.stage && hero.levelId === this.shown.level) return;
    this.shown = { stage, level: hero.levelId };
    this.__infoWidget.fillInfo(hero);
  }

  private stageOf(hero: PlayerHero): TrainingStage {
    // The tutorial's flag outweighs the hero's real state, and TrainingBlock uses fixed figures if
    // he has no trainingState.
    return this.__trainingTutorial ? "training" : trainingStageOf(hero);
  }

  private openInventory(): void {
    // The inventory is opened with the object in the tag, so that has to be brought up to date
    // first.
    this.refreshActiveHero();
    const currentPlayerHero = this.getActiveHero();
    const backCallback = () => Navigator.navigateBack();
    if (currentPlayerHero) Navigator.showHeroInventory({ currentPlayerHero, backCallback });
  }

  // ───────── training and orbs ─────────

  __handleOnTrainClicked(button: Button): void {
    const hero = button.getTag() as PlayerHero;
    const startTrainingHandler = this.__handleStartTraining;
    game.TrainingService.startTraining(hero, { ...this.contextOf(hero), startTrainingHandler });
  }

  /** At the price that the button shows. */
  __handleOnSkipClicked(button: Button): void {
    const { playerHero, skipCost } = button.getTag() as SkipOffer;
    const finishTrainingHandler = this.__handleFinishTraining;
    const context = { ...this.contextOf(playerHero), finishTrainingHandler };
    game.TrainingService.skipTraining(playerHero, skipCost, context);
  }

  __handleOnExpSphereClicked(): void {
    const hero = this.getActiveHero();
    // The stock is counted at the click: with one orb or more the player is asked how many to use,
    // with none he is shown the way to the shop.
    if (hero) Navigator.showModal(spheresInStock() > 0 ? this.offerSpheres(hero) : offerShop());
  }

  private offerSpheres(hero: PlayerHero): ApplyExpSphereModal {
    const modal = new ApplyExpSphereModal(hero);
    const applyExpSphereHandler = this.__handleApplySphereSuccess;
    const context = { ...this.contextOf(hero), applyExpSphereHandler };
    // The hero is settled when the dialog is made, the amount only at its click. An amount of 3
    // goes out as one pack of 3, not as three packs.
    modal.applyClicked.connect((amount) =>
      game.TrainingService.applyExpSphere(hero, [new ConsumablePack(EXP_SPHERE, amount)], context),
    );
    return modal;
  }

  /**
   * The hero in the context is the very object that the request is made for, and the answer
   * handlers below compare it with the chosen one. A failure is announced without naming him.
   */
  private contextOf(playerHero: PlayerHero): TrainingRequestContext {
    const failureHandler = () => this.requestFailed.notify();
    return {
      widget: this.__pane.getTopmostAncestor(),
      playerHero,
      controller: this,
      failureHandler,
    };
  }

  // An answer may come when the player has chosen another hero.

  readonly __handleStartTraining = ({ playerHero }: TrainingRequestContext): void => {
    // The stage is given outright, so the bar appears without first asking trainingStageOf. The
    // next update() works it out again. Being arrow fields, these handlers keep their `this` when
    // handed over in a context.
    if (playerHero === this.getActiveHero()) this.showState(playerHero, "training");
  };

  readonly __handleFinishTraining = ({ playerHero }: TrainingRequestContext): void => {
    if (playerHero === this.getActiveHero()) this.showState(playerHero);
  };

  readonly __handleApplySphereSuccess = ({ playerHero }: TrainingRequestContext): void => {
    // Filled directly, because orbs can add experience while stage and level stay the same, and
    // showState would then skip the details.
    if (playerHero === this.getActiveHero()) this.__infoWidget.fillInfo(playerHero);
  };
}

function offerShop(): NotEnoughResourceModal {
  const text = new LocalizedString("no_spheres");
  const modal = new NotEnoughResourceModal({ icon: " ", amount: "", text });
  modal.okClicked.connect(() => Navigator.showShop("xpSpheres"));
  return modal;
}
