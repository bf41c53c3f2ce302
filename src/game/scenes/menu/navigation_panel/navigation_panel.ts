// The bar along the bottom of the campaign's map, from which all other screens are reached. Its host adds the
// root widget to its interface and passes on its own onEnter and onExit.
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import type { TextValue } from "#engine/ui/text_style";
import { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Feature } from "#game_core/model/enums";
import { ClansWorkflow } from "../../../client/meta/clans/clans_workflow";
import { connectFullScreenButton } from "../../../client/ui/buttons/full_screen_button";
import { InfoPopup } from "../../../client/ui/popups/info_popup";
import { Utils } from "../../../client/ui/utils";
import { Lifetime } from "../../../core/navigation/lifetime";
import { Navigator } from "../../../core/navigation/navigator";
import { game } from "../../../globals";
import { SettingsModal } from "../../../modals/menu/settings_modal";
import { type Destination, FeatureButton } from "./feature_button";

/** Px by which a popup's frame begins left of the popup. */
const POPUP_OVERHANG = 20;

/**
 * Turns a table of destinations into buttons and refreshes their badges and locks each second
 * between `onEnter` and `onExit`. An open button runs its own `open`, while a locked one comes
 * back through `lockPressed` to `explainLock`, which puts a popup above the panel.
 */
export class NavigationPanel {
  private readonly root = loadLayout("ui:menu/navigation/navigation_panel.json");
  private readonly buttons: FeatureButton[];
  /**
   * Filled from the start, so that `onExit` has something to end even if `onEnter` has not run.
   */
  private whileShown = new Lifetime();

  constructor(
    private readonly arcId: string,
    private readonly mapScroll: Pick<Widget, "getChildrenOffset">,
  ) {
    const { root } = this;
    root.setAnchor({ parent: { x: 0.5, y: 0.9917 }, self: { x: 0.5, y: 1 } });
    // The keys of the table double as the names of child widgets, so a key and its widget in the
    // layout must be renamed together.
    this.buttons = Object.entries(this.listDestinations()).map(([name, destination]) => {
      const button = new FeatureButton(root.requireChild(name, Widget), destination);
      button.lockPressed.connect(this, this.explainLock);
      return button;
    });
    const openSettings = () => Navigator.showModal(new SettingsModal());
    const settings = root.requireChild("btn_settings", Button);
    settings.onClicked.connect(openSettings);
    const fullScreen = root.requireChild("btn_fullscreen", Button);
    connectFullScreenButton(fullScreen);
    // Asked only after the button has been connected, as connecting it may hide it.
    if (fullScreen.isHidden()) standAlone(settings);
    // Gives the buttons their locks and badges before the host first calls `onEnter`.
    this.refresh();
  }

  getRootWidget(): Widget {
    return this.root;
  }

  onEnter(): void {
    this.refresh();
    // Each visit needs its own lifetime, since `onExit` has ended the last. Calls must alternate:
    // a second `onEnter` without `onExit` would drop the running timer's lifetime, and nothing
    // here could end it any more.
    this.whileShown = new Lifetime();
    this.whileShown.every(1, () => this.refresh(), "navigation_panel");
  }

  onExit(): void {
    this.whileShown.end();
  }

  /**
   * The functions are arrows, so `this` stays the panel although the buttons call them bare.
   * Entries without `lock` are open from the start.
   */
  private listDestinations(): Record<string, Destination> {
    return {
      btn_arcs: {
        caption: "navigation_arcs",
        icon: "ico_act",
        open: () => Navigator.startOrContinueCampaign(this.arcId),
      },
      btn_items: {
        caption: "navigation_items",
        icon: "ico_gear",
        open: () => Navigator.showEquip(),
        news: "inventory",
      },
      btn_heroes: {
        caption: "navigation_heroes",
        icon: "ico_heroes",
        open: () => Navigator.showHeroesCollection(),
        news: "heroes",
      },
      btn_shop: { caption: "navigation_shop", icon: "ico_shop", open: () => Navigator.showShop() },
      btn_arena: {
        caption: "navigation_arena",
        icon: "ico_arena",
        // Goes through `leaveMap`, as the leaderboard does, so that the scroll position is stored
        // first.
        open: () => this.leaveMap(() => Navigator.startPvP()),
        lock: { feature: Feature.Arena, reason: "locked_arena" },
      },
      btn_leaderboard: {
        caption: "navigation_leaderboard",
        icon: "ico_hall",
        // Hangs on the same feature as the arena, so both open at the same level, each with its
        // own explanation until then.
        open: () => this.leaveMap(() => Navigator.showLeaderboard()),
        lock: { feature: Feature.Arena, reason: "locked_leaderboard" },
      },
      btn_clans: {
        caption: "navigation_clans",
        icon: "ico_clans",
        open: () => new ClansWorkflow().run(),
        news: "chat",
        lock: { feature: Feature.Clans, reason: "locked_clans" },
      },
    };
  }

  private refresh(): void {
    // Without a profile the buttons keep their last state.
    if (!game.has("Profile")) return;
    for (const button of this.buttons) button.refresh();
  }

  /** The way back from an arena fight builds the map anew, at the place kept here. */
  private leaveMap(go: () => void): void {
    // Read before `go`, while the map is still the one on screen. Only the horizontal offset is
    // kept, under the id of this arc.
    const { x } = this.mapScroll.getChildrenOffset();
    game.CampaignProgressService.setCurrentMapState(this.arcId, x);
    go();
  }

  /** Above the block of the buttons that can be locked, with its tail on the one pressed. */
  private explainLock(icon: Widget, reason: TextValue): void {
    const parent = this.root.getParent();
    // Until the host has added the root widget there is nothing to put the popup into, and the
    // press goes unexplained.
    if (!parent) return;
    const block = this.root.requireChild("right_block", Widget);
    const popup = new InfoPopup(true, 1);
    // Width and text come before the origin is set, because the popup's height enters into its
    // position.
    popup.setWidth(block.getWidth());
    popup.setText(reason);
    popup.show(parent);
    popup.setTailSide(InfoPopup.TailBottom);
    const { x, y } = Utils.getWidgetScreenCoord(block);
    // Aligned with the left edge of the block, and raised by its own height plus a small gap.
    popup.setOrigin(x, y - popup.getHeight() - units.map("0.02vh"));
    // The centre of the icon, measured from the left edge of the block, where the popup starts
    // too. With the block at 600 and an icon 80 wide at 700 it is 140.
    const middle = Utils.getWidgetScreenCoord(icon).x - x + icon.getWidth() / 2;
    const { tail } = popup;
    // A tail 30 wide then goes to 140 - 15 + 20 = 145, the overhang turning popup coordinates into
    // those of the frame. Its height is taken over as it stands, so the side must have been chosen
    // before.
    tail.setOrigin(middle - tail.getWidth() / 2 + POPUP_OVERHANG, tail.getOrigin().y);
    popup.setBigButton();
  }
}

/** Without a button for the full screen the plate that the two share shrinks to the other. */
function standAlone(button: Button): void {
  // The plate is narrowed to 0.08 of its parent's width at full height, and the button is then
  // centred in it.
  button.getParent()?.setSizeFromParent(0.08, 1);
  button.setAnchor({ x: 0.5, y: 0.5 }, { x: 0.5, y: 0.5 });
}
