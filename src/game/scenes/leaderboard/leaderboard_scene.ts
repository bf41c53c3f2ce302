// The hall of fame: three boards on tabs. Each is asked for when it is first wanted, and then stays as it is.
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { LeaderboardAnswer } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { ClansWorkflow } from "../../client/meta/clans/clans_workflow";
import { addBackButton, sideMargin } from "../../client/ui/buttons/back_button";
import { ButtonsFactory } from "../../client/ui/buttons/buttons_factory";
import { ShowSuccessFalseModal } from "../../client/ui/dialogs/show_success_false_modal";
import { PlayerPanelController } from "../../client/ui/menu/player_panel_controller";
import { LocalizedString } from "../../core/l10n/localized_string";
import { TransitionLog } from "../../core/log/transition_log";
import { Navigator } from "../../core/navigation/navigator";
import { giveRoot, rootOf } from "../../core/navigation/root_of";
import { Scene } from "../../core/navigation/scene";
import { game } from "../../globals";
import { type BoardId, LeaderboardsController } from "./leaderboards_controller";

/** The service's operation that brings a board, and the controller's that makes its page. */
const BOARDS = {
  players: { ask: "getPlayerLeaderbordData", build: "buildLeaderboards" },
  players24h: { ask: "get24hPlayerLeaderboardData", build: "build24hLeaderboards" },
  clans: { ask: "getClansLeaderbordData", build: "buildClansLeaderboards" },
} as const satisfies Record<BoardId, object>;

export class LeaderboardScene extends Scene {
  private readonly __controller = new LeaderboardsController(this.lifetime);
  private readonly pane = new Widget();
  private readonly pages = new Map<BoardId, Widget>();
  private chosen: BoardId = "players24h";

  /** `__onBackFunc` replaces the step back to the screen beneath. */
  constructor(private readonly __onBackFunc?: () => void) {
    super();
    Scene.attachBackground(this, "textures:ui/leaderboard/bg_platform_horizon");
    this.__buildUi();
  }

  override onEnter(): void {
    super.onEnter();
    game.LogService.addEntry(TransitionLog.Leaderboard);
    this.__controller.showOwnName();
    this.askIfMissing("players24h");
  }

  private __buildUi(): void {
    const { pane, __controller: controller } = this;
    const root = giveRoot(this);
    pane.setName("pane");
    root.addChild(pane);
    new PlayerPanelController(root);
    addBackButton(pane, this.__onBackFunc ?? Navigator.navigateBack);
    pane.addChild(buildFightButton());
    pane.addComponent(controller);
    controller.onTabRatingClicked.connect(() => this.choose("players"));
    controller.onTabRating24hClicked.connect(() => this.choose("players24h"));
    controller.onTabClansClicked.connect(() => this.choose("clans"));
    controller.onClanClicked.connect((id) => ClansWorkflow.shared().showClanInfoById(id));
    pane.addChild(controller.buildBookmarks());
  }

  private choose(board: BoardId): void {
    this.chosen = board;
    for (const [id, page] of this.pages) page.setVisible(id === board);
    this.askIfMissing(board);
  }

  private askIfMissing(board: BoardId): void {
    if (this.pages.has(board)) return;
    game.services.leaderboardService[BOARDS[board].ask](
      this,
      this.lifetime.guard((answer) => this.addPage(board, answer)),
      () => this.__onFailed(),
    );
  }

  private addPage(board: BoardId, answer: LeaderboardAnswer): void {
    if (!answer.success || !Array.isArray(answer.top100)) {
      const asked = board === "clans" ? "getClansList" : "getPlayersList";
      platform.log.log(`${asked}: success = false, message = ${answer.errorMessage}`);
      this.__onFailed();
      return;
    }
    const page = this.__controller[BOARDS[board].build](answer, this.pane.getCurrentContext());
    page.setVisible(board === this.chosen);
    this.pages.set(board, page);
    this.pane.addChild(page);
  }

  private __onFailed(): void {
    ShowSuccessFalseModal(rootOf(this));
  }
}

function buildFightButton(): Widget {
  const button = new ButtonsFactory().buttonWithCost({
    name: "btn_fight",
    style: "positive",
    text: new LocalizedString("leaderboard_fight"),
    icon: "textures_ui:ico_power_pvp",
    cost: 1,
    size: { width: "0.23vw", height: "0.08vh" },
    hsize_policy: SizePolicy.Fixed,
    vsize_policy: SizePolicy.Fixed,
    font_size: 24,
    anchor: { parent: { x: 1 - sideMargin(), y: 0.984 }, self: { x: 1, y: 1 } },
  });
  button.onClicked.connect(() => Navigator.startPvP());
  return button;
}
