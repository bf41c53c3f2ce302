// The hall of fame: three boards on tabs. Each is asked for when it is first wanted, and then stays as it is.
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { LeaderboardAnswer } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { ClansWorkflow } from "../../client/meta/clans/clans_workflow";
import type { LeaderboardService } from "../../client/meta/leaderboard/leaderboard_service";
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

/**
 * Shows three boards on one pane, with one of them visible at a time. A tab press records the
 * choice, switches the pages that exist and asks the service for the board if its page is missing.
 * The answer goes to the controller, which builds the page, and the page is kept in its field. A
 * filled field is thus the sign that a board is loaded, while a failed request leaves it empty and
 * the next press asks again. Since answers may come in any order, visibility follows `chosen` and
 * not the latest answer.
 */
type BoardRequest = Extract<keyof LeaderboardService, `get${string}`>;

export class LeaderboardScene extends Scene {
  /**
   * Field initialisers run right after `super()`, so controller and pane exist before `__buildUi`
   * uses them. The base class must have set `lifetime` by then.
   */
  private readonly __controller = new LeaderboardsController(this.lifetime);
  private readonly pane = new Widget();
  private __playersTab: Widget | undefined;
  private __players24hTab: Widget | undefined;
  private __clansTab: Widget | undefined;
  /**
   * Must agree with the tab that `buildBookmarks` sets active, because nothing else matches the
   * two before the first press.
   */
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
    // Runs at every entry, so a day's board that failed to come gets another try when the player
    // returns.
    this.askForTheDay();
  }

  private __buildUi(): void {
    const { pane, __controller: controller } = this;
    const root = giveRoot(this);
    pane.setName("pane");
    root.addChild(pane);
    new PlayerPanelController(root);
    addBackButton(pane, this.__onBackFunc ?? Navigator.navigateBack);
    pane.addChild(buildFightButton());
    // Hooks the controller to the pane, so that its `update(dt)` can carry the scroll and the
    // row's move along.
    pane.addComponent(controller);
    controller.onTabRatingClicked.connect(this, this.__handleTabRatingClicked);
    controller.onTabRating24hClicked.connect(this, this.__handleTabRating24hClicked);
    controller.onTabClansClicked.connect(this, this.__handleTabClansClicked);
    controller.onClanClicked.connect((id) => ClansWorkflow.shared().showClanInfoById(id));
    pane.addChild(controller.buildBookmarks());
  }

  private __handleTabRatingClicked(): void {
    // The choice is made before the request, so a page already built shows at once and an answer
    // finds the right choice even if it comes immediately.
    this.choose("players");
    if (!this.__playersTab)
      this.ask("getPlayerLeaderbordData", this.__handleGetLeaderbordDataSuccess);
  }

  private __handleTabRating24hClicked(): void {
    this.choose("players24h");
    this.askForTheDay();
  }

  private __handleTabClansClicked(): void {
    this.choose("clans");
    if (!this.__clansTab) this.ask("getClansLeaderbordData", this.__handleGetClansDataSuccess);
  }

  private askForTheDay(): void {
    if (this.__players24hTab) return;
    this.ask("get24hPlayerLeaderboardData", this.__handleGet24hLeaderboardDataSuccess);
  }

  private choose(board: BoardId): void {
    this.chosen = board;
    // Pages not built yet are skipped here; `addPage` calls this method again when one arrives.
    this.__playersTab?.setVisible(board === "players");
    this.__players24hTab?.setVisible(board === "players24h");
    this.__clansTab?.setVisible(board === "clans");
  }

  /** A board that is refused or comes without its list is told like one that never came. */
  private ask(request: BoardRequest, onBoard: (answer: LeaderboardAnswer) => void): void {
    const onAnswer = this.lifetime.guard((answer: LeaderboardAnswer) => {
      // The handlers are passed as bare methods, so `call` gives them back their `this`. The list
      // is checked at run time because the page reads its length and slices it straight away.
      if (answer.success && Array.isArray(answer.top100)) return onBoard.call(this, answer);
      // The log has its own names for the requests: both player boards appear as `getPlayersList`,
      // so the entry doesn't tell which of the two was asked for.
      const asked = request === "getClansLeaderbordData" ? "getClansList" : "getPlayersList";
      platform.log.log(`${asked}: success = false, message = ${answer.errorMessage}`);
      this.__onFailed();
    });
    game.services.leaderboardService[request](this, onAnswer, () => this.__onFailed());
  }

  private __handleGetLeaderbordDataSuccess(answer: LeaderboardAnswer): void {
    // The field is filled before `addPage`, because `choose` reads it there. Otherwise a page that
    // arrives while another board is chosen would stay visible.
    this.__playersTab = this.__controller.buildLeaderboards(answer, this.pane.getCurrentContext());
    this.addPage(this.__playersTab);
  }

  private __handleGet24hLeaderboardDataSuccess(answer: LeaderboardAnswer): void {
    // The page measures its texts while it is being built, before it belongs to the pane, so it
    // needs the pane's context handed over.
    const context = this.pane.getCurrentContext();
    this.__players24hTab = this.__controller.build24hLeaderboards(answer, context);
    this.addPage(this.__players24hTab);
  }

  private __handleGetClansDataSuccess(answer: LeaderboardAnswer): void {
    const context = this.pane.getCurrentContext();
    this.__clansTab = this.__controller.buildClansLeaderboards(answer, context);
    this.addPage(this.__clansTab);
  }

  /** The day's board may come while another is chosen. */
  private addPage(page: Widget): void {
    // Visibility is settled before the page joins the pane, so it doesn't appear over the chosen
    // one.
    this.choose(this.chosen);
    this.pane.addChild(page);
  }

  private __onFailed(): void {
    ShowSuccessFalseModal(rootOf(this));
  }
}

/**
 * The button's own corner (1, 1) is pinned at `1 - sideMargin()` of the pane's width: a margin of
 * 0.05 would put it at 0.95.
 */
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
