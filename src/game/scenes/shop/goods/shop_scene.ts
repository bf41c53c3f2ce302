// The shop: shards, orbs, runes and containers, a tab each. Who comes back finds the tab that he left.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Widget } from "#engine/ui/widget";
import type { ConsumableDescription } from "#game_core/model/items/consumable_description";
import { addBackButton, sideMargin } from "../../../client/ui/buttons/back_button";
import { PlayerPanelController } from "../../../client/ui/menu/player_panel_controller";
import { Utils } from "../../../client/ui/utils";
import { Navigator } from "../../../core/navigation/navigator";
import { giveRoot } from "../../../core/navigation/root_of";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { runeCardFace } from "./goods_cards";
import { ShopController, type ShopTab } from "./shop_controller";
import { ShopScrollWidget } from "./shop_scroll_widget";

/**
 * Puts the shop's screen together and ties its parts to the scene's life. The constructor builds
 * the layouts, the list and the controller, which starts loading at once; the goods of the chosen
 * tab are asked for on the first entry. Later entries leave the tab alone, and a resume only has
 * the controller renew what is shown. For the tutorial it can make a second card of a rune that
 * passes its taps to the real one.
 */
const TUTORIAL_RUNE = "cons_heal_1";

export class ShopScene extends Scene {
  private __controller: ShopController | undefined;
  private readonly __scrollWidget: ShopScrollWidget;

  constructor(private readonly __tab?: ShopTab) {
    super();
    Scene.attachBackground(this, "textures_ui:bg_dark");
    const root = giveRoot(this);
    const pane = new Widget(root);
    pane.setName("pane");
    const screen = loadLayout("ui:shop/shop_screen.json");
    const infoBlock = loadLayout("ui:shop/additional_info.json");
    infoBlock.setAnchor({ x: 1 - sideMargin(), y: 0.984 }, { x: 1, y: 1 });
    // Hidden until the list shows the spheres; from then on `fill` and `showSpheresPack` switch
    // it.
    infoBlock.setHidden(true);
    const selection = loadLayout("ui:shared/tutorial_selection.json");
    for (const part of [screen, infoBlock, selection]) pane.addChild(part);

    this.__scrollWidget = new ShopScrollWidget(screen.requireChild("shade", Widget), infoBlock);
    screen.requireChild("goods_place", Widget).addChild(this.__scrollWidget);
    connectArrows(screen, this.__scrollWidget);
    // Needs the finished list, since its constructor connects to the list's events.
    this.__controller = new ShopController(this.__scrollWidget);
    const tabsPlace = screen.requireChild("tabs_place", Widget);
    // The bar is built to the width of its place. This marks the first tab without showing goods;
    // `showTab` does that in `onEnter`.
    tabsPlace.addChild(this.__controller.buildBookmarks(tabsPlace.getWidth()));
    addBackButton(pane, () => Navigator.navigateBack());
    new PlayerPanelController(pane);
  }

  override getRequiredBundles(): string[] {
    const arcs = game.CampaignProgressService.getOpenedArcsUids();
    // Adds one bundle for each opened arc: a uid of `a1` gives `res/arcs_a1_ui_768.json`.
    return ["res/textures_ui_items_768.json", ...arcs.map((uid) => `res/arcs_${uid}_ui_768.json`)];
  }

  override onEnter(): void {
    super.onEnter();
    // Holds on the first entry only. Opening the tab again later would throw the player back to
    // the one the scene was made with.
    if (!this.__initialized) {
      this.__controller?.showTab(this.__tab ?? ShopController.TAB_HARD_PACKS);
    }
    this.__initialized = true;
    // Comes after `showTab`, so goods that are already loaded have their cards, laid out, when the
    // tutorial hears of the scene.
    game.services.tutorialService.newSceneAppeared(this);
  }

  override onResume(): void {
    this.__controller?.refresh();
  }

  override cleanup(): void {
    // Ends the controller's listeners before the scene itself is cleaned up, so a late event does
    // not reach the list through them.
    this.__controller?.cleanup();
    this.__controller = undefined;
    super.cleanup();
  }

  /** A twin of the first rune's card, placed over it, for the caller to add above his darkening. */
  getRuneWidgetForTutorial(): Button {
    // Finds a card only while the runes' tab is filled, so the caller has to have that tab open.
    const card = this.__scrollWidget.getItemWidget(TUTORIAL_RUNE);
    if (!card) throw new Error("The shop does not show its runes");
    const twin = runeCardFace(card.getTag() as ConsumableDescription).getRootWidget();
    // The twin is a bare face without a dialog. Its tap is passed to the real card, which opens
    // the usual one.
    twin.onClicked.connect(() => card.onClicked.notify(twin));
    const { x, y } = Utils.getWidgetScreenCoord(card);
    // Takes off how far the row has scrolled: a card at 900 in a row scrolled by 300 gets its twin
    // at 600.
    twin.setOrigin(x - this.__scrollWidget.scrolled, y);
    return twin;
  }
}

/** An arrow shows at each end at which the row goes on. */
function connectArrows(screen: Widget, list: ShopScrollWidget): void {
  const previous = screen.requireChild("btn_previous", Button);
  const next = screen.requireChild("btn_next", Button);
  previous.onClicked.connect(() => list.turnPage(-1));
  next.onClicked.connect(() => list.turnPage(1));
  list.onOffsetChanged.connect(() => {
    // Less than one unit counts as being at the end, so a fraction left over from gliding does not
    // keep an arrow up. With a range of 1000, `next` hides from just above 999.
    previous.setHidden(list.scrolled < 1);
    next.setHidden(list.getRange().x - list.scrolled < 1);
  });
}
