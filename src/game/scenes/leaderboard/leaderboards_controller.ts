// Makes the tabs and pages of the hall of fame, remembers where the player stood, and moves the pages.
import { Event } from "#engine/events/event";
import type { Context } from "#engine/ui/context";
import type { Widget } from "#engine/ui/widget";
import { units } from "#engine/units";
import { Feature } from "#game_core/model/enums";
import type { Id, LeaderboardAnswer } from "#game_core/proto/api";
import type { Point } from "#platform/geometry";
import { platform } from "#platform/platform";
import type { ScrollArea } from "../../client/ui/lists/scroll_area";
import { type Tab, Tabs } from "../../client/ui/tabs/tabs";
import type { Lifetime } from "../../core/navigation/lifetime";
import { game } from "../../globals";
import { ChangePositionAnimation, type RowMove, ScrollAnimation } from "./board_animations";
import { BoardPage } from "./board_page";
import { Clans, Players, type Ranked } from "./ranked";

/**
 * Builds the tabs and the pages, passes presses on as events and drives the motions. For a board
 * of players it reads the remembered place, lets the page prepare a row move from it, starts the
 * scroll to the own row and stores the new place. `update` then plays the scroll and after it the
 * move. Meanwhile each change of a page's offset decides which rows are drawn and whether the
 * marker shows.
 */
export type BoardId = "players" | "players24h" | "clans";

const TABS_WIDTH = "0.75vw";
/** From the window's lower edge up to the own row, once the page has scrolled there. */
const OWN_ROW_RISE = "0.45vh";

export class LeaderboardsController {
  readonly onTabRatingClicked = new Event("leaderboards.tab_rating");
  readonly onTabRating24hClicked = new Event("leaderboards.tab_rating_24h");
  readonly onTabClansClicked = new Event("leaderboards.tab_clans");
  readonly onClanClicked = new Event<[clanId: Id]>("leaderboards.clan");
  /**
   * One instance serves both player boards, so the labels with the player's own name are gathered
   * in one list and rewritten together.
   */
  private readonly players = new Players();
  /**
   * Shared by all boards: a scroll started on one page replaces one still running on another,
   * which stops where it is.
   */
  private __scrollAnimation: ScrollAnimation | undefined;
  /**
   * Serves as a flag, too: while it is set, `__onOffsetChanged` draws a wider range of rows.
   */
  private __changePositionAnimation: ChangePositionAnimation | undefined;

  /** The lifetime is the screen's. */
  constructor(private readonly lifetime: Lifetime) {}

  buildBookmarks(): Widget {
    // The handlers stand here as bare methods and get their `this` from `connect(this, onPress)`
    // below.
    const boards: (Tab<BoardId> & { onPress(): void })[] = [
      { id: "players", caption: "leaderboard_rating", onPress: this.__handleOnTabRatingClicked },
      { id: "players24h", caption: "leaderboard_24h", onPress: this.__handleOnTab24hRatingClicked },
    ];
    if (!game.UnlockFeatureInfoService.isFeatureLocked(Feature.Clans)) {
      boards.push({
        id: "clans",
        caption: "leaderboard_clans",
        onPress: this.__handleOnTabClansClicked,
      });
    }
    const tabs = new Tabs(boards, TABS_WIDTH);
    tabs.setActive("players24h");
    // The active tab tells of a press, too: its board may have failed to come.
    for (const { id, onPress } of boards) tabs.getButton(id).onClicked.connect(this, onPress);
    tabs.root.setAnchor({ x: 0.5, y: 0.176 }, { x: 0.5, y: 1 });
    return tabs.root;
  }

  /**
   * Each player board has its own storage key, so a place in one is not compared with a place in
   * the other.
   */
  buildLeaderboards(leaderboardData: LeaderboardAnswer, context?: Context): Widget {
    return this.buildPlayersPage(leaderboardData, context, "leaderboard.position");
  }

  build24hLeaderboards(leaderboardData: LeaderboardAnswer, context?: Context): Widget {
    return this.buildPlayersPage(leaderboardData, context, "leaderboard.position24");
  }

  buildClansLeaderboards(leaderboardData: LeaderboardAnswer, context?: Context): Widget {
    const clans = new Clans((id) => this.__handleOnClanClicked(id));
    // No former place is passed, so the own clan's row stands at its present place at once. The
    // page also stays at the top until the marker is pressed.
    const page = this.__buildGeneralLeaderboardPage(leaderboardData, context, { ranked: clans });
    return page.leaderboard;
  }

  /** The player may have renamed himself on a screen above. */
  showOwnName(): void {
    this.players.showOwnName();
  }

  /** The own row waits with its move until the page has scrolled to it. */
  update(dt: number): void {
    // A missing animation yields undefined, which isn't "running", so control falls through to the
    // next one. The frame that ends the scroll therefore already advances the row's move.
    if (this.__scrollAnimation?.advance(dt) === "running") return;
    this.__scrollAnimation = undefined;
    if (this.__changePositionAnimation?.advance(dt) === "running") return;
    this.__changePositionAnimation = undefined;
  }

  private __handleOnTabRatingClicked(): void {
    this.onTabRatingClicked.notify();
  }

  private __handleOnTab24hRatingClicked(): void {
    this.onTabRating24hClicked.notify();
  }

  private __handleOnTabClansClicked(): void {
    this.onTabClansClicked.notify();
  }

  private __handleOnClanClicked(clanId: Id): void {
    this.onClanClicked.notify(clanId);
  }

  private buildPlayersPage(
    data: LeaderboardAnswer,
    context: Context | undefined,
    key: string,
  ): Widget {
    // A stored "57" gives 57. Missing or unreadable text gives 0 or NaN, and `||` turns both into
    // undefined, which means no former place and so no move.
    const prevPosition = Number(platform.storage.getItem(key)) || undefined;
    const page = this.__buildGeneralLeaderboardPage(data, context, {
      ranked: this.players,
      prevPosition,
    });
    if (page.currentPlayer) {
      this.scrollToOwnRow(page);
      // Written only after the page was built with the former place; the other way round, the
      // place would be compared with itself and no move would be seen. If the player isn't on the
      // board, the old value stays.
      platform.storage.setItem(key, String(page.currentPlayer.playerInfo.position));
    }
    return page.leaderboard;
  }

  private __buildGeneralLeaderboardPage(
    leaderboardData: LeaderboardAnswer,
    context: Context | undefined,
    board: { ranked: Ranked; prevPosition?: number },
  ): BoardPage {
    const page = new BoardPage(leaderboardData, { ...board, context });
    // Set up before the first offset pass below, which must already allow for the pending move.
    if (page.move) this.__buildChangePositionAnimation(page.move);
    page.playerPosition?.onClicked.connect(() => this.scrollToOwnRow(page));
    page.scroll.onOffsetChanged.connect((offset) => this.__onOffsetChanged(offset, page));
    // No scroll event has come yet, so this first pass settles the marker and the drawn rows for
    // the top of the page.
    this.__onOffsetChanged({ x: 0, y: 0 }, page);
    return page;
  }

  private scrollToOwnRow({ scroll, currentPlayer }: BoardPage): void {
    if (!currentPlayer) return;
    // With a window of 600 px, a lower edge at 2000 and a rise of 200, the target is -1600. The
    // page is then scrolled by 1600, and the row's lower edge stands at 400, which is 200 above
    // the window's lower edge.
    const target = scroll.getHeight() - currentPlayer.offset - units.map(OWN_ROW_RISE);
    this.__buildScrollAnimation(scroll, target);
  }

  private __buildScrollAnimation(scroll: ScrollArea, targetOffset: number): void {
    // The animation reads its start from the scroll area now, so a press on the marker in
    // mid-scroll goes on from where the page stands.
    this.__scrollAnimation = new ScrollAnimation(scroll, targetOffset);
  }

  private __buildChangePositionAnimation(move: RowMove): void {
    // A move that has had no frame yet has no timer either. If it were just replaced, its row
    // would stay at the former place.
    this.__changePositionAnimation?.complete();
    this.__changePositionAnimation = new ChangePositionAnimation(move, this.lifetime);
  }

  /** The marker points to the own row while that is out of sight, and rows out of sight are not drawn. */
  private __onOffsetChanged(offset: Point, page: BoardPage): void {
    // The offset's y falls as the page scrolls down: -1600 makes `top` 1600, and a window of 600
    // px covers 1600 to 2200.
    const top = -offset.y;
    const bottom = top + page.scroll.getHeight();
    const { currentPlayer, playerPosition } = page;
    if (currentPlayer && playerPosition) {
      // A row whose lower edge is at `top` is wholly out of sight. At the other end the marker
      // stays until the lower edge is inside the window, so a row cut off at the bottom still has
      // it.
      const isAbove = currentPlayer.offset <= top;
      playerPosition.setVisible(isAbove || currentPlayer.offset >= bottom);
      playerPosition.findChildByName("pointer", true)?.setScale(1, isAbove ? -1 : 1);
    }
    // Until the own row has moved, those that it passes stand one place off.
    const slack = this.__changePositionAnimation ? page.rowStep : 0;
    for (const { offset: lowerEdge, widget } of page.topPlayer) {
      // With `bottom` at 2200, an 80 px row whose lower edge is at 2280 starts just outside and
      // isn't drawn. A slack of 90 moves the limit to 2290, and the row is drawn.
      widget.doRender(lowerEdge > top - slack && lowerEdge - widget.getHeight() < bottom + slack);
    }
  }
}
