// The player's own page and the game's front door: rank, clan, the best offer and the missions of the day.
import { engine } from "#engine/globals";
import { loadLayout } from "#engine/reflect/load_layout";
import { Button } from "#engine/ui/button";
import { Context } from "#engine/ui/context";
import type { Widget } from "#engine/ui/widget";
import { Sound } from "#game_core/model/enums";
import { renamePlayer } from "../../../client/meta/profile/rename_player";
import { connectFullScreenButton } from "../../../client/ui/buttons/full_screen_button";
import { RootWidget } from "../../../client/ui/root_widget";
import { TransitionLog } from "../../../core/log/transition_log";
import { Navigator } from "../../../core/navigation/navigator";
import { Scene } from "../../../core/navigation/scene";
import { game } from "../../../globals";
import { SettingsModal } from "../../../modals/menu/settings_modal";
import { ClanWidget } from "./clan_widget";
import { DailyMissionWidget } from "./daily_mission_widget";
import { OfferWidget } from "./offer_widget";
import { ProfileWidget } from "./profile_widget";
import { buildScenery } from "./scenery";
import { WidgetsBlock } from "./widgets_block";

/**
 * Builds the whole page in the constructor, then keeps its corners current while it is shown.
 * Entering refreshes them at once, and after that both a timer and the profile's change event lead
 * to `refresh`, which passes on to `corners.updateWidgets`. The profile must exist when the scene
 * is built, since the scenery and the profile corner read it right away.
 */
export class DashboardScene extends Scene {
  private readonly context = new Context();
  private readonly root = new RootWidget();
  private readonly corners = new WidgetsBlock();

  /** `startGame`: no screen waits beneath it, so the way leads on to the map. */
  constructor(private readonly startGame = false) {
    super();
    Scene.attachBackground(this, "textures_ui:bg_welcome");
    this.addChild(this.context);
    this.root.addToScene(this);
    // Added before the bar and the corners, so that the panels lie over the heroes and not the
    // other way round.
    this.root.addChild(buildScenery());
    this.root.addChild(this.buildBottomBar());
    this.root.addChild(this.corners.getRootWidget());
    this.fillCorners();
    this.context.show(this.root.getRootWidget());
    engine.musicPlayer.play(Sound.MusicMenu, true);
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.Dashboard);
    this.refresh();
    // Runs the context once with no time passed. It follows the refresh, so that it works on the
    // widgets as just updated.
    this.context.update(0);
    // The timer picks up what changes without a profile event, such as another current offer. The
    // listener below spares profile changes the wait of up to a second.
    this.whileShown.every(1, () => this.refresh(), "dashboard");
    this.whileShown.listen(game.Profile.changed, () => this.refresh());
    this.root.onResume();
  }

  private refresh(): void {
    // A tick without a profile leaves the corners as they were, because the profile corner could
    // not be filled.
    if (game.has("Profile")) this.corners.updateWidgets();
  }

  private buildBottomBar(): Widget {
    const bar = loadLayout("ui:menu/dashboard/dashboard_bottom_block.json");
    const openSettings = () => Navigator.showModal(new SettingsModal());
    bar.requireChild("settings_block", Button).onClicked.connect(openSettings);
    connectFullScreenButton(bar.requireChild("fullscreen_block", Button));
    bar.requireChild("btn_continue", Button).onClicked.connect(() => {
      if (this.startGame) Navigator.startOrContinueCampaignFromMap();
      else Navigator.navigateBack();
    });
    return bar;
  }

  private fillCorners(): void {
    const profile = new ProfileWidget(this);
    // The profile corner only delivers the name that was entered. The renaming happens here, where
    // the scene's root widget is at hand.
    profile.onEditNameClicked.connect((name) => renamePlayer(name, this.root.getRootWidget()));
    this.corners.addTopLeftWidget(profile);
    this.corners.addTopRightWidget(new ClanWidget());
    const offer = new OfferWidget();
    this.corners.addBottomLeftWidget(offer);
    // The offer's constructor has already settled `active`, so it must be built before this line.
    // With no offer the missions get true and start 1.222vh wide instead of 0.8598vh; later
    // refreshes pass the same flag through the block.
    this.corners.addBottomRightWidget(new DailyMissionWidget(!offer.active));
  }
}
