// The heroes screen: all of them in a list, the chosen one on his podium beside his panel. Two tutorials
// play on it.

import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { DefaultTouchesInterceptionStrategy } from "#engine/ui/default_touches_interception_strategy";
import { HorizontalLayout } from "#engine/ui/horizontal_layout";
import { Widget } from "#engine/ui/widget";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { HeroFigure } from "../../../client/ui/heroes/hero_figure";
import { levelCapText } from "../../../client/ui/heroes/hero_state";
import { ScrollArea } from "../../../client/ui/lists/scroll_area";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { highlight, spotlight } from "../../../client/ui/tutorial/highlight";
import { TutorialTouches } from "../../../client/ui/tutorial/tutorial_touches";
import { LocalizedString } from "../../../core/l10n/localized_string";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { LargeHeroScene } from "../large_hero_scene";
import { HeroInfoWidget } from "./hero_info_widget";
import { HeroesCollectionController } from "./heroes_collection_controller";

/**
 * Used when the caller names no hero. If the player does not have this one, the controller falls
 * back to the first tile.
 */
const FIRST_HERO = "korvald_base";
const SPHERE_TUTORIAL = "exp_sphere_apply";

/**
 * Ties the controller to the life of the screen. The widgets are built at the first entry and
 * kept, so the choice is still there on return; each entry then refreshes the chosen hero, puts
 * notifications on the tiles and listens for changes while the screen is shown. The select and
 * unselect methods narrow the touches to one button and let its click move the tutorial on.
 */
export class HeroesCollectionScene extends LargeHeroScene {
  /** One for all these screens; also when another screen covers one. */
  static readonly leaveScene = new Event("heroesCollection.leave");

  /**
   * The same event as the static one: a listener on one scene also hears when another scene of
   * this class is left.
   */
  readonly leaveScene = HeroesCollectionScene.leaveScene;
  /** Called by the back button in place of going back. */
  btnBackFunc: (() => void) | undefined;
  /** From the first entry on. */
  __controller: HeroesCollectionController | undefined;
  private readonly __infoWidget = new HeroInfoWidget();
  private readonly root = new Widget();
  /**
   * What spotlight returned, to be called when the selection ends; undefined while there is none.
   */
  private putLayerBack: (() => void) | undefined;

  constructor(private readonly __data: { activeHeroId?: string } = {}) {
    super();
    Scene.attachBackground(this, "textures_ui:bg_left_light");
  }

  override getRequiredBundles(): string[] {
    const opened = game.CampaignProgressService.getOpenedArcsUids();
    // The number is the arc's position in the list, not its id: with two opened arcs the names
    // contain arc00 and arc01.
    return opened.map((_, index) => `res/arcs_arc0${index}_ui_768.json`);
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.HeroesCollection);
    this.__controller ??= this.__buildUi();
    this.__initialized = true;
    // Needed on return: the listeners below belong to the time the screen is shown, so what
    // changed under another screen is caught up here.
    this.__controller.refreshActiveHero();

    const notifications = game.Profile.getNotifications();
    this.__controller.notifyHeroes(notifications.getNotificationList("heroes"));
    this.whileShown.listen(game.Profile.changed, () => this.__controller?.refreshActiveHero());
    this.whileShown.listen(game.TrainingService.heroHasLeveledUp, (heroId) =>
      this.__handleHeroHasLeveledUp(heroId),
    );
    // Cleared when the stay ends, not at the entry that shows them. The list is read above first,
    // so the marks appear on the tiles.
    this.whileShown.onEnd(() => notifications.clear("heroes"));

    const tutorials = game.services.tutorialService;
    // Comes after the widgets are built, because the tutorial is given this scene and its steps
    // look widgets up under the root.
    if (tutorials.isTutorialNeeded(SPHERE_TUTORIAL)) {
      tutorials.startTutorial(SPHERE_TUTORIAL, { scene: this });
    }
    tutorials.newSceneAppeared(this);
  }

  override onExit(): void {
    super.onExit();
    this.leaveScene.notify();
  }

  /**
   * Without effect before the first entry, when there is no controller yet; until then the hero is
   * named through the constructor's data.
   */
  setActiveHero(heroId: string): void {
    this.__controller?.setActiveHero(heroId);
  }

  private __buildUi(): HeroesCollectionController {
    const pane = new Widget(giveRoot(this, 0, this.root));
    pane.setName("pane");
    const screen = loadLayout("ui:team/heroes_collection/screen.json");
    const stateBlock = loadLayout("ui:team/heroes_collection/hero_btns_block.json");
    pane.addChild(screen);
    this.playerPanel = new PlayerPanelController(pane);
    // The function is looked up at the click, so btnBackFunc can be set or taken away after the
    // button has been made.
    addBackButton(pane, () => (this.btnBackFunc ? this.btnBackFunc() : Navigator.navigateBack()));
    pane.addChild(stateBlock);
    stateBlock.requireChild("lvl_cap_block", Button).onClicked.connect(this, this.explainLevelCap);

    const info = this.__infoWidget;
    info.setMainBlock(stateBlock);
    info.infoPopupOpened.connect((popup) => popup.setBigButton());
    screen.requireChild("info_place", Widget).addChild(info);
    const list = new ScrollArea("horizontal");
    const row = new HorizontalLayout();
    row.setItemSpacing(0);
    list.content.setName("list");
    list.content.setLayout(row);
    screen.requireChild("list_place", Widget).addChild(list);
    this.figure = new HeroFigure(screen.requireChild("hero_place", Widget));

    const controller = new HeroesCollectionController(this.figure, pane, list, info, stateBlock);
    pane.addComponent(controller);
    // Tiles first: setActiveHero looks for the hero among them, and with an empty row it would
    // choose nobody.
    controller.setHeroes();
    controller.setActiveHero(this.__data.activeHeroId ?? FIRST_HERO);
    // A tutorial that starts with the screen asks where its widgets are.
    this.root.__updateLayout();
    return controller;
  }

  private explainLevelCap(notice: Widget): void {
    const popup = new InfoPopup(true);
    popup.setWidth("0.3vw");
    popup.setText(new LocalizedString(levelCapText()));
    popup.show(this.root);
    popup.pointAt(notice, InfoPopup.TailBottom);
    popup.setBigButton();
  }

  private __handleHeroHasLeveledUp(heroId: string): void {
    const hero = this.__controller?.getActiveHero();
    // Only the chosen hero's details are on the panel. Another hero's new level appears when he is
    // chosen, as setHero fills them then.
    if (hero?.heroId === heroId) this.__infoWidget.fillInfo(hero);
  }

  // ───────── for the tutorial of the orbs ─────────

  selectExpSphereButton(): void {
    const layer = this.root.requireChild("tutorial_selection", Widget);
    const button = this.root.requireChild("exp_sphere_block", Button);
    this.putLayerBack = spotlight(layer, button);
    this.allowOnly(button);
  }

  /**
   * Undoes each part of the selection: touches, layer and click. If the click stayed connected,
   * later ordinary use of the button would also move a tutorial on.
   */
  unselectExpSphereButton(): void {
    this.root.setTouchesHandler(DefaultTouchesInterceptionStrategy.getInstance());
    this.putLayerBack?.();
    this.putLayerBack = undefined;
    const { onClicked } = this.root.requireChild("exp_sphere_block", Button);
    onClicked.disconnect(this, this.__tutorialNextStep);
  }

  selectApplySphereButton(): void {
    // The dialog's block must already be under the root when this step begins, since it is looked
    // up by name there.
    const dialog = this.root.requireChild("apply_exp_sphere_block", Widget);
    const button = dialog.requireChild("btn_apply", Button);
    highlight(dialog.requireChild("tutorial_hl", Widget), button);
    this.allowOnly(button).setUseDisabledAreaFunction(true);
  }

  /** Its click takes the tutorial a step on. */
  private allowOnly(button: Button): TutorialTouches {
    const touches = new TutorialTouches(button);
    this.root.setTouchesHandler(touches);
    button.onClicked.connect(this, this.__tutorialNextStep);
    return touches;
  }

  /**
   * A method and not an arrow made on the spot, because disconnect has to be given the same
   * function that was connected.
   */
  private __tutorialNextStep(): void {
    game.services.tutorialService.nextStep();
  }
}
