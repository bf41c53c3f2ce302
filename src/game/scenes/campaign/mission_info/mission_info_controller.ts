// The two looks at a mission: its preview over the map, and the panel between its fights. It keeps the preview
// up with the team and checks a start; what each button leads to is its owner's matter.
import { Event } from "#engine/events/event";
import type { Button } from "#engine/ui/button";
import type { Widget } from "#engine/ui/widget";
import type { Mission } from "#game_core/campaign/mission";
import { AutofightCheckResult, HeroStatus } from "#game_core/model/enums";
import type { Item } from "#game_core/model/items/item";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { describeError } from "#platform/describe_error";
import { platform } from "#platform/platform";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import type { HeroStateReason } from "../../../client/ui/heroes/hero_state_banner";
import type { InfoPopup } from "../../../client/ui/popups/info_popup";
import { fillEmptyRuneSlots, type RuneSlotTag } from "../../../client/ui/runes/rune_slots";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { runningScene } from "../../../core/navigation/running_scene";
import { game } from "../../../globals";
import type { TextKey } from "../../../l10n/strings";
import { CharacterDescriptionModal } from "../../../modals/heroes/character_description_modal";
import { LootDescriptionModal } from "../../../modals/rewards/loot_description_modal";
import { announcedEnemies } from "./announced_enemies";
import { HeroEditPopup } from "./hero_edit_popup";
import { MissionInfoView } from "./mission_info_view";
import { MissionProgressView } from "./mission_progress_view";
import { type EnemyTag, makeItemTile } from "./preview_tiles";
import { QuorFinalFightHeroStateDataSource } from "./quor_final_fight_hero_state_data_source";
import { ReplaceAnimations } from "./replace_animations";

const TUTORIAL = "consumable_equip";
const TUTORIAL_DELAY_MS = 100;
const AVATAR = {
  indicators: true,
  synergy: true,
  btnEdit: true,
  size: { width: "0.172vw", height: 100 },
} as const;

/** Of the hero in the team. */
type Place = number;

/**
 * Serves one mission. Its owner listens to the events and answers by calling back, for example
 * with `handleHeroReplaced` after a hero was swapped. The preview path is `announce`, then
 * `update` as a component of the view's root, then `hideAnnouncement` or `cleanup`; `showProgress`
 * is the other path, and switches `__preview` off for good.
 */
export class MissionInfoController {
  /** The one whose preview or panel was shown last, until it goes. */
  static instance: MissionInfoController | undefined;

  /**
   * The events carry the controller, so that a listener can call back the one that raised them.
   * Places count from 0 in the order of the team.
   */
  readonly onReplaceHero = new Event<[Place, controller: this, disabledHeroIds: string[]]>();
  readonly onInventoryPressed = new Event<[Place, controller: this]>();
  readonly onSkipTrainingPressed = new Event<[Place, hardCost: number, controller: this]>();
  readonly onTrainPressed = new Event<[Place, controller: this]>();
  readonly onBack = new Event<[controller: this]>();
  readonly onFight = new Event<[controller: this]>("mission_info.fight");
  readonly onAutofight = new Event<[controller: this]>("mission_info.auto_fight");
  readonly onConsumableSelectPressed = new Event<[slot: number, controller: this]>();
  readonly onConsumableShopPressed = new Event<[controller: this]>();

  readonly __mission: Mission;
  /** The view sets these three: the popups' host, the enemies' power, the open popup of a rune slot. */
  __parent: Widget | undefined;
  /**
   * Set while the preview is being built, before the team is first shown, since both powers are
   * written together.
   */
  __enemyPower = 0;
  __consumablePopup: InfoPopup | undefined;
  private __team: PlayerHero[];
  private __preview = true;
  private __editHeroPopup: HeroEditPopup | undefined;
  private __notificationReason: HeroStateReason | undefined;
  private __disabledHerouesUid: string[] = [];
  /**
   * The team's power at the last refresh. It starts at 0, which makes the first number appear at
   * once instead of counting up.
   */
  private __teamPower = 0;
  private avatars: AvatarTile[] = [];
  /** What the preview was last filled from. */
  private shownProgress = "";
  /** Places and slots whose tiles are shrinking. */
  private changesHero: Place[] = [];
  /**
   * Also keeps a slot from being shrunk twice when several profile changes come during one
   * animation.
   */
  private changesConsumable: number[] = [];
  /**
   * It is handed tiles to shrink, and calls `refillReplaced` to get the new ones in their place.
   */
  private readonly replacements = new ReplaceAnimations(() => this.refillReplaced());
  private readonly heroStates: QuorFinalFightHeroStateDataSource;
  /**
   * Field values are made before the constructor's body runs, so `__mission` is still unset here.
   * The view may keep the reference but must not read the mission before `show`.
   */
  private readonly __previewView = new MissionInfoView(this);
  private readonly __progressView = new MissionProgressView();

  constructor({ team, mission }: { team: PlayerHero[]; mission: Mission }) {
    this.__team = team;
    this.__mission = mission;
    this.heroStates = new QuorFinalFightHeroStateDataSource(mission);
    // Comes before `announce` can build the rune slots, so they are drawn from the filled state.
    fillEmptyRuneSlots();
  }

  // ── Showing and hiding ──

  announce(): void {
    MissionInfoController.instance = this;
    const view = this.__previewView;
    view.show();
    // A `Map` keeps a key where it was first set. Enemies met as A at 3, B at 4, A at 5 give A at
    // 5 and then B at 4, and the tiles stand in that order.
    const levels = announcedEnemies(this.__mission);
    view.initEnemiesPreview(levels, [...levels.keys()]);
    game.LogService.addEntry(TransitionLog.MissionAnnounce, this.__mission.uid);
    // `show` replaces `whileShown`, so it must be read after that call. Tied to it, the tutorial
    // does not start over a preview that was hidden within the delay.
    view.whileShown.after(TUTORIAL_DELAY_MS, () => this.checkForTutorial());
  }

  checkForTutorial(): void {
    const { services } = game;
    if (services.tutorialService.isTutorialNeeded(TUTORIAL)) {
      services.tutorialService.startTutorial(TUTORIAL, { view: this.__previewView });
    }
  }

  hideAnnouncement(): void {
    MissionInfoController.instance = undefined;
    this.__previewView.hide();
  }

  /** The panel between fights stays: it goes with its screen. */
  cleanup(): void {
    MissionInfoController.instance = undefined;
    try {
      // An error while hiding is logged and goes no further, so the caller's own clearing up can
      // carry on.
      if (this.__preview) this.__previewView.hide();
    } catch (error) {
      platform.log.error(describeError(error));
    }
  }

  showProgress(parent: Widget, lastFightIndex: number, hasTitle: boolean, hasStar: boolean): void {
    MissionInfoController.instance = this;
    this.__parent = parent;
    // From here on a start that is refused is explained on the panel, as there are no hero tiles
    // to point at.
    this.__preview = false;
    const view = this.__progressView;
    // A panel still open from an earlier call is taken away first, so that two do not lie over
    // each other.
    if (view.isActive()) {
      platform.log.warn("Trying to open new mission progress view but dont hide last one");
      view.hide();
    }
    const scene = runningScene();
    if (scene) view.show(scene, lastFightIndex, this.__mission.fights.length, hasTitle, hasStar);
    view.onGoBackPressed.connect(() => this.__onBackButtonPressed());
    view.onGoOnNextFight.connect(() => this.__onFightPressed());
    game.LogService.addEntry(TransitionLog.MissionProgress, this.__mission.uid);
  }

  /** The next fight cannot be had: the panel says why, and its buttons can be pressed again. */
  showProgressFailure(reason: TextKey): void {
    this.__progressView.showFailure(reason);
  }

  /** A component of the preview's root. */
  update(dt: number): void {
    this.replacements.update(dt);
    this.__editHeroPopup?.update();
    // A dialog over the preview may bring a level or a rank.
    if (this.changesHero.length === 0 && this.describeProgress() !== this.shownProgress) {
      this.refreshHeroesInfo();
      this.handleConsumableReplaced();
    }
    this.refreshBanner();
  }

  // ── Heroes ──

  refreshHeroesInfo(): void {
    // Rebuilds the hero tiles from the profile and renews what depends on the team: powers, banner
    // and both start buttons. Tiles got before this call are dropped, so look them up again
    // through `avatarsAt` afterwards.
    const view = this.__previewView;
    const team = game.Profile.getTeam();
    this.__team = team;
    // Taken after `__team` is replaced, because the description reads it. With the old team
    // `update` would see a difference and rebuild once more.
    this.shownProgress = this.describeProgress();
    this.__disabledHerouesUid = team
      .filter((hero) => this.heroStates.query(hero) === "disabled")
      .map(({ heroId }) => heroId);
    this.avatars = team.map((hero, place) => this.makeAvatar(hero, place));
    view.showTeam(this.avatars);
    const power = game.Profile.getTeamPower();
    // The former power has to be passed before it is overwritten below, or the number would have
    // nothing to count from.
    view.showPowers(power, this.__enemyPower, this.__teamPower);
    this.__teamPower = power;
    this.refreshBanner();
    // One disabled hero is enough to switch the fight button to its locked twin. Training is
    // handled apart, by the look that `refreshBanner` sets.
    view.setFightButtonEnabled(this.__disabledHerouesUid.length === 0);
    this.__refreshAutofightStatus();
  }

  /** Handed to the training service, which calls it without a receiver. */
  __handleTrainingAction(this: void, { controller }: { controller?: unknown }): void {
    // What arrives is of unknown type, so another owner's controller, or none, is passed over.
    if (controller instanceof MissionInfoController) controller.refreshHeroesInfo();
  }

  /**
   * Starts the change but shows no new hero yet: that happens in `refillReplaced`. Until then the
   * noted places stop `update` from rebuilding the team, which would drop the tiles in the middle
   * of shrinking.
   */
  handleHeroReplaced(places: readonly Place[]): void {
    this.changesHero.push(...places);
    for (const avatar of this.avatarsAt(places)) this.replacements.shrink(avatar);
  }

  /**
   * A text to compare instead of keeping copies of the heroes. Account level 7 with heroes of
   * level 5 and 6 gives, for instance, "7 5,120,false,6,130,true". What should cause a refresh
   * while the preview is open has to be part of it.
   */
  private describeProgress(): string {
    const heroes = this.__team.map((hero) => [hero.levelId, hero.power, isTraining(hero)]);
    return `${game.Profile.getAccountLvl()} ${heroes}`;
  }

  private makeAvatar(hero: PlayerHero, place: Place): AvatarTile {
    const avatar = CreateAvatarWidget(hero, AVATAR, this.heroStates);
    if (isTraining(hero)) avatar.parts.get("indicator_red")?.setHidden(false);
    avatar.setName(`avatar${place}`);
    // The tap handler reads the place back from here, as does `editHeroAt` by way of it.
    avatar.getTag().index = place;
    avatar.onClicked.connect(() => this.__onEditHeroPressed(avatar));
    avatar.update(0);
    return avatar;
  }

  private avatarsAt(places: readonly Place[]): AvatarTile[] {
    // A place without a tile is left out rather than failing: places 1 and 5 in a team of three
    // give just the tile at 1.
    return places.flatMap((place) => this.avatars[place] ?? []);
  }

  private refreshBanner(): void {
    const view = this.__previewView;
    const reason = view.showHeroStates(this.__team.map((hero) => this.heroStates.query(hero)));
    // This runs with each update, so the button is restyled just when the reason has changed.
    if (reason !== this.__notificationReason) view.setFightButtonLocked(reason === "Training");
    this.__notificationReason = reason;
  }

  /** As if the player had tapped the hero's tile. */
  editHeroAt(place: Place): void {
    for (const avatar of this.avatarsAt([place])) avatar.onClicked.notify(avatar);
  }

  private __onEditHeroPressed(avatar: AvatarTile): void {
    this.__hidePopups();
    if (!this.__parent) return;
    const place = avatar.getTag().index ?? 0;
    // The popups close before the listener runs, so that whatever it opens does not share the
    // screen with them.
    const choose = <Args extends unknown[]>(signal: Event<Args>, ...args: Args) => {
      this.__hidePopups();
      signal.notify(...args);
    };
    this.__editHeroPopup = new HeroEditPopup(avatar, this.__parent, {
      replace: () => choose(this.onReplaceHero, place, this, this.__disabledHerouesUid),
      equip: () => choose(this.onInventoryPressed, place, this),
      skipTraining: (cost) => choose(this.onSkipTrainingPressed, place, cost, this),
    });
  }

  // ── Runes ──

  refreshConsumablesUi(): void {
    this.__previewView.runeSlots?.refresh();
  }

  /**
   * Called when the profile changes and after a refresh caused by progress. If no slot holds
   * another rune, the slots are simply redrawn; otherwise the changed ones shrink first and are
   * redrawn in `refillReplaced`.
   */
  handleConsumableReplaced(): void {
    const slots = this.__previewView.runeSlots;
    if (!slots) return;
    const changed = slots.findChanged();
    if (changed.length === 0) this.refreshConsumablesUi();
    // With slots 0 and 2 changed and 0 already shrinking, just 2 is started.
    for (const index of changed.filter((index) => !this.changesConsumable.includes(index))) {
      this.changesConsumable.push(index);
      this.replacements.shrink(slots.getButton(index));
    }
  }

  onConsumableSlotPressed(index: number, { locked }: RuneSlotTag): void {
    this.__hidePopups();
    if (locked) this.__previewView.showLockedConsumablePopup(index);
    else this.__previewView.showShopPopup(index);
  }

  private refillReplaced(): Widget[] {
    // `splice(0)` empties both lists while handing over their content. This ends the pause that
    // `update` keeps for changing heroes.
    const [places, slots] = [this.changesHero.splice(0), this.changesConsumable.splice(0)];
    if (places.length > 0) this.refreshHeroesInfo();
    if (slots.length > 0) this.refreshConsumablesUi();
    const buttons = slots.flatMap((index) => this.__previewView.runeSlots?.getButton(index) ?? []);
    // Looked up after the refresh, so these are the new tiles and not the ones that shrank.
    return [...this.avatarsAt(places), ...buttons];
  }

  // ── Buttons and cards ──

  __hidePopups(): void {
    this.__editHeroPopup?.close();
    this.__consumablePopup?.removePopup();
    // Forgetting them also stops `update` from working on a closed popup.
    this.__editHeroPopup = this.__consumablePopup = undefined;
  }

  /**
   * Serves the preview's fight button and the panel's button for the next fight alike.
   */
  __onFightPressed(): void {
    this.__hidePopups();
    if (this.checkFightStart()) this.onFight.notify(this);
  }

  __onAutofightPressed(): void {
    this.__hidePopups();
    const isAllowed = checkAutofight() === AutofightCheckResult.Ok;
    // The team is checked first, so a hero in training is pointed out even when autofight is not
    // allowed. Other reasons end here without a word; the locked twin of the button explains them.
    if (this.checkFightStart() && isAllowed) this.onAutofight.notify(this);
  }

  __onBackButtonPressed(): void {
    this.__hidePopups();
    this.onBack.notify(this);
  }

  __onCharacterPressed(avatar: Widget): void {
    this.__hidePopups();
    const { character, lvl } = avatar.getTag() as EnemyTag;
    Navigator.showModal(new CharacterDescriptionModal(character, lvl));
  }

  __buildItemWidget(item: Item): Button {
    const tile = makeItemTile(item);
    tile.onClicked.connect(() => {
      this.__hidePopups();
      Navigator.showModal(new LootDescriptionModal({ item, type: "item" }));
    });
    return tile;
  }

  /** A hero in training holds the team back, and the player is shown who. */
  private checkFightStart(): boolean {
    // The first hero in training is the one shown; -1 means that there is none and the fight may
    // start.
    const place = this.__team.findIndex(isTraining);
    if (place < 0) return true;
    if (this.__preview) this.editHeroAt(place);
    else this.showProgressFailure("hero_training_info_process");
    return false;
  }

  private __refreshAutofightStatus(): void {
    const view = this.__previewView;
    // With a disabled hero the check is not made at all, and the locked button does not answer
    // taps: its reasons are about stars, weakness and earlier missions.
    if (this.__disabledHerouesUid.length > 0) view.setAutoFightButtonEnabled(false, false);
    else
      view.changeAutofightStatus({
        status: checkAutofight(),
        energyCost: this.__mission.energyCost,
      });
  }
}

function isTraining(hero: PlayerHero): boolean {
  return hero.status === HeroStatus.Training;
}

/** For the campaign's current point, which is the one on show. */
function checkAutofight(): AutofightCheckResult {
  const { autofightPrecondition, powerCalculator } = game.services;
  return autofightPrecondition.check(
    game.Profile.getTeam(),
    game.MissionsDatabase,
    powerCalculator,
    game.MobDatabase,
    game.CampaignProgressService,
  );
}
