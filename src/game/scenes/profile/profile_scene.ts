// One player as others see him. The player renames himself here, and a clan's admin removes a member.
import { Widget } from "#engine/ui/widget";
import type { ClanDetails } from "#game_core/clans/clan_details";
import type { Id } from "#game_core/proto/api";
import { SerializationService } from "#game_core/serialization/serialization_service";
import type { ProfileInfo } from "../../client/meta/profile/profile_info";
import { renamePlayer } from "../../client/meta/profile/rename_player";
import { addBackButton } from "../../client/ui/buttons/back_button";
import { askServer } from "../../client/ui/dialogs/ask_server";
import { PlayerPanelController } from "../../client/ui/menu/player_panel_controller";
import { TransitionLog } from "../../core/log/transition_log";
import { Navigator } from "../../core/navigation/navigator";
import { giveRoot, rootOf } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { Server } from "../../core/network/server";
import { game } from "../../globals";
import { ProfileInfoController } from "./profile_info_controller";

/** The viewer has lost his own meanwhile: the server refuses. */
const UNKNOWN_CLAN = -1;

/**
 * The screen is built in the constructor from the profile it is given, so it can be shown before
 * the server has answered. Details of another player are added to the same tab afterwards.
 */
export class ProfileScene extends Scene {
  private readonly __profile: ProfileInfo["profile"];
  private readonly __controller: ProfileInfoController;

  constructor({ profile, action }: ProfileInfo) {
    super();
    this.__profile = profile;
    Scene.attachBackground(this, "textures:ui/leaderboard/bg_platform_horizon");
    const root = giveRoot(this);
    const pane = new Widget(root);
    pane.setName("pane");
    new PlayerPanelController(root);
    const controller = new ProfileInfoController(profile, this);
    this.__controller = controller;
    controller.onEditNameClicked.connect((name) => renamePlayer(name, root));
    // Renaming does not touch the label itself: a change of the own profile makes the controller
    // read the name again. The listener is tied to the scene's lifetime.
    this.lifetime.listen(game.Profile.changed, () => controller.showName());
    // The scene is handed over with the method, because kick needs it as "this" to find its root.
    controller.onKickClicked.connect(this, this.kick);
    pane.addChild(controller.buildInfoTab(action));
    pane.addChild(controller.buildBookmarks());
    addBackButton(pane, () => Navigator.navigateBack());
    // Comes last, since the answer is written into the controller's tab. For the own profile no
    // request goes out, so neither team nor clan is added.
    if (!controller.isOwn) this.askForDetails();
  }

  override onEnter(): void {
    super.onEnter();
    // Logged at each entry, while the widgets are built just once.
    game.LogService.addEntry(TransitionLog.ProfileInfo, this.__profile.id);
  }

  /** Without an answer the screen does without team and clan. */
  private askForDetails(): void {
    Server.getProfileInfo({ id: this.__profile.id }, this, (answer) => {
      // The answer can come after the scene has ended, and then its widgets must not be touched.
      if (!answer.success || this.lifetime.isOver) return;
      const { team, clan } = answer.profile;
      // Team and clan are independent: either may be missing without holding back the other.
      if (team) this.__controller.buildTeamBlock(team);
      if (clan) this.__controller.setClanName(clan);
    });
  }

  /**
   * The player comes from the shown profile, but the clan is the viewer's own, read at the moment
   * of the request.
   */
  private kick(playerId: Id): void {
    askServer(
      Server.kickClanMember,
      { clanId: game.PlayerEntity.clanId ?? UNKNOWN_CLAN, playerId },
      {
        name: "kickClanMember",
        host: rootOf(this),
        failureText: "dialog_server_success_false",
        // The answer carries the clan in serialized form, so it is turned back into an object
        // before the clan screen opens with it.
        onGranted: ({ clan }) =>
          Navigator.showClanInfo(SerializationService.deserialize<ClanDetails>(clan), false, true),
      },
    );
  }
}
