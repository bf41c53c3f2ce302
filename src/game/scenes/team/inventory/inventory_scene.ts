// The screen on which one hero is dressed. It builds the widgets, has every change saved, and follows what
// other screens and dialogs do to the hero and the items.
import { Event } from "#engine/events/event";
import { loadLayout } from "#engine/reflect/load_layout";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { Item } from "#game_core/model/items/item";
import type { PlayerHero } from "#game_core/model/player/player_hero";
import { EquipmentSaver } from "../../../client/meta/items/equipment_saver";
import { addBackButton } from "../../../client/ui/buttons/back_button";
import { HeroAbilityWidget } from "../../../client/ui/heroes/hero_ability_widget";
import { heroRecord } from "../../../client/ui/heroes/hero_records";
import type { InventoryItem } from "../../../client/ui/items/inventory_item";
import { InventoryWidget, makeShopLink } from "../../../client/ui/items/inventory_widget";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { error } from "../../../core/log/client_log";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { LoadingModal } from "../../../modals/loading_modal";
import { LargeHeroScene } from "../large_hero_scene";
import { EquipAndInfoBlock } from "./equip_and_info_block";
import { InventoryController, type InventoryWidgets } from "./inventory_controller";
import { ItemCompareWidget } from "./item_compare_widget";
import { SLOT_OPENING_BUNDLE } from "./slot_opening";

/**
 * What the opener hands over. The hero serves as a starting point; refresh later looks him up
 * again by his id.
 */
export interface InventorySceneData {
  /** The player's own record of the hero. */
  currentPlayerHero: PlayerHero;
  /** Called by the back button in place of going back. */
  backCallback?: () => void;
}

/**
 * The controller changes what is worn and reports it by events; this scene answers by saving or by
 * leaving. In the other direction news from the profile reaches the controller through refresh or
 * the listener for the hero's state. Each call to the controller allows for its absence, because
 * the scene stays open with a failure dialog when building fails.
 */
export class InventoryScene extends LargeHeroScene {
  /** One for all these screens: that of the one that was opened last. */
  static __backCallback: (() => void) | undefined;

  /** At every exit, also when another screen covers this one. */
  readonly onFinished = new Event("inventory.finished");
  /** Missing when it could not be built. */
  __controller: InventoryController | undefined;
  /**
   * Replaced by refresh when the profile holds another object for the same hero, so it should be
   * read at the time of use and not kept elsewhere.
   */
  private playerHero: PlayerHero;
  /** That for which slots and grid were filled. */
  private shownLevel = 0;
  private upgradedItem: Item | undefined;
  private readonly profile = game.Profile;
  /**
   * One saver serves the scene for its whole life: refresh lets it take stock, __saveEquipment
   * hands it the hero.
   */
  private readonly saver = EquipmentSaver.of(game.PlayerEntity);

  constructor(private readonly data: InventorySceneData) {
    super();
    this.playerHero = data.currentPlayerHero;
  }

  override getRequiredBundles(): string[] {
    return ["res/textures_ui_items_768.json", SLOT_OPENING_BUNDLE];
  }

  override onEnter(): void {
    super.onEnter();
    // Entering can happen many times, for instance on the way back from another screen; the
    // widgets are built on the first occasion and afterwards just refreshed.
    if (!this.__initialized) this.init();
    this.__initialized = true;
    game.LogService.addEntry(TransitionLog.Inventory, this.playerHero.heroId);
    // Slots and grid are refilled before the new slot is animated and the upgraded item selected,
    // as both work on what is then on show.
    this.refresh();
    this.showNewSlot();
    if (this.upgradedItem) this.__controller?.itemUpdated(this.upgradedItem);
    const { profile } = this;
    // Tied to the time on show, because onEnter runs at each entry and would otherwise add one
    // more listener every time.
    this.whileShown.listen(profile.changed, () => this.__heroStateChangedListener());
    this.whileShown.onEnd(profile.getItems().addListener(this, this.refresh));
    this.whileShown.onEnd(() => profile.getNotifications().clear("inventory"));
  }

  override onExit(): void {
    // Told before the base class does its own part of leaving.
    this.onFinished.notify();
    super.onExit();
  }

  /** The dialog may have been the one that gives the hero his new level. */
  override onResume(): void {
    super.onResume();
    // May follow an onEnter that has already shown the slot; showNewSlot removes the entry it
    // reads, so the opening is not played twice.
    this.showNewSlot();
  }

  /** It is selected at every entry from now on. */
  setUpgradedItem(item: Item): void {
    this.upgradedItem = item;
  }

  private init(): void {
    // Set even when no callback was given, which clears the one left by an earlier screen.
    InventoryScene.__backCallback = this.data.backCallback;
    Scene.attachBackground(this, "textures_ui:bg_left_light");
    const pane = new Widget(giveRoot(this));
    pane.setName("pane");
    // The controller does not exist yet at this point, so the handler looks it up when the button
    // is pressed.
    addBackButton(pane, () => this.__controller?.onBackPressed());
    this.playerPanel = new PlayerPanelController(pane);
    // A failure while building is logged with the hero's id and answered with a dialog, and
    // __controller stays undefined.
    try {
      const widgets = this.__buildUi(pane);
      const controller = new InventoryController(widgets, game.PlayerEntity, this.playerHero);
      pane.addComponent(controller);
      controller.onEquipChanged.connect(this, this.__saveEquipment);
      controller.onBackClicked.connect(this, this.__handleOnBackClicked);
      // Assigned last, so a controller that is there has been attached to the pane and connected.
      this.__controller = controller;
    } catch (problem) {
      error(problem, `inventory ${this.playerHero.heroId}`);
      showFailure();
    }
  }

  private __buildUi(parent: Widget): InventoryWidgets {
    const { playerHero } = this;
    const hero = heroRecord(playerHero.heroId);
    const screen = loadLayout("ui:team/inventory/screen.json");
    parent.addChild(screen);
    // Fills a named place of the layout and returns the part with its own type, so that it can be
    // placed and handed over in one expression.
    const put = <Part extends Widget>(place: string, part: Part, isHidden = false): Part => {
      part.setSizePolicy(SizePolicy.Expanding);
      part.setHidden(isHidden);
      screen.requireChild(place, Widget).addChild(part);
      return part;
    };
    const block = put("block_place", new EquipAndInfoBlock(playerHero, hero));
    // The base class's figure is the one inside the block, the same that the controller hides
    // behind the card.
    this.figure = block.figure;
    const card = put("card_place", new ItemCompareWidget(parent), true);
    card.onItemUpgradeClicked.connect(this, this.__onItemUpgradeClicked);
    // Grid and abilities share one place. The abilities start hidden, and the controller later
    // shows one or the other.
    return {
      equipAndInfoBlock: block,
      inventoryWidget: put("panel_place", new InventoryWidget()),
      heroAbilityWidget: put("panel_place", new HeroAbilityWidget(playerHero, hero), true),
      itemStatsWidget: card,
      transferWidget: makeShopLink(),
      parent,
    };
  }

  private refresh(): void {
    const { heroId } = this.playerHero;
    // Looked up by id, with the hero at hand as a fallback if the profile has none.
    this.playerHero = this.profile.getHeroes().getByUid(heroId) ?? this.playerHero;
    // Kept as a plain number, so that a level raised on the same hero object can be told from the
    // one on show.
    this.shownLevel = this.playerHero.levelId;
    this.saver.takeStock();
    this.__controller?.refreshActiveTab();
  }

  private showNewSlot(): void {
    const { heroId } = this.playerHero;
    const openSlots = this.profile.__heroNewSlot.get(heroId);
    // Removed as soon as it is read, so each opening is announced once. The entry holds the number
    // of open slots, not an index.
    this.profile.__heroNewSlot.delete(heroId);
    if (openSlots) this.__controller?.__buildOpenSlotAnimation(openSlots);
  }

  /** What is selected stays so, unless a new level changes what the hero may wear. */
  private __heroStateChangedListener(): void {
    // With level 4 on show and the hero still at 4 just the figures are set. At 5 the whole screen
    // is refilled, which drops the selection and makes 5 the level on show.
    if (this.playerHero.levelId === this.shownLevel) this.__controller?.__updateHeroStats();
    else this.refresh();
  }

  private __saveEquipment(): void {
    // Runs after each single change, so a replacement that takes one item off and puts another on
    // calls it twice.
    this.saver.save(this.playerHero);
  }

  private __onItemUpgradeClicked(record: InventoryItem): void {
    new game.classes.ItemUpgradeWorkflow(this).run(record);
  }

  private __handleOnBackClicked(): void {
    // Read at the time of the press, so the callback of the screen opened last is the one that
    // counts.
    if (InventoryScene.__backCallback) InventoryScene.__backCallback();
    else Navigator.navigateBack();
  }
}

/**
 * Offers a way out when there is no controller to answer: the dialog's button leads back.
 */
function showFailure(): void {
  const modal = new LoadingModal({
    title: "client_error_scene_modal_header",
    text: "client_error_scene_modal_text",
    withBtn: true,
    btnText: "client_error_scene_modal_btn",
  });
  modal.btnClicked.connect(() => Navigator.navigateBack());
  Navigator.showModal(modal);
}
