// One board: its first three large, the rest of its best hundred as rows, the rivals around the player's own
// place, and the marker that leads there. The controller moves it.
import { loadLayout } from "#engine/reflect/load_layout";
import { BoxLayout } from "#engine/ui/box_layout";
import type { Context } from "#engine/ui/context";
import { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import { SizePolicy } from "#engine/ui/size_policy";
import { Widget } from "#engine/ui/widget";
import type { LeaderboardAnswer, LeaderboardEntry } from "#game_core/proto/api";
import { ScrollArea } from "../../client/ui/lists/scroll_area";
import { NumberFormatter } from "../../client/ui/numbers/number_formatter";
import { LocalizedString } from "../../core/l10n/localized_string";
import { type RowMove, RowSlot } from "./board_animations";
import type { Ranked } from "./ranked";

const ROW = "ui:leaderboard/top100_player_block.json";
const WINNERS = 3;
/** From this place on the rows of the best hundred are the player's rivals, too. */
const FIRST_PLACE_AMONG_RIVALS = 81;

interface PageOptions {
  ranked: Ranked;
  /** Measures texts. */
  context: Context | undefined;
  /** Where the player stood when he last saw this board. */
  prevPosition?: number;
}

interface RowOptions {
  block: "top100" | "toparound";
  position: number;
  positionWidth: number;
}

/** An `offset` is px from the top of what scrolls down to a row's lower edge. */
export class BoardPage {
  readonly leaderboard = loadLayout("ui:leaderboard/leaderboard.json");
  readonly scroll = new ScrollArea();
  /** The rows of the best hundred. */
  readonly topPlayer: { offset: number; widget: Widget }[] = [];
  /** The lower one, when the player stands among his rivals as well. */
  currentPlayer: { playerInfo: LeaderboardEntry; offset: number } | undefined;
  /** The marker. */
  playerPosition: ImageButton | undefined;
  /** The own row has changed its place, and is in neither slot yet. */
  move: RowMove | undefined;
  /** px from one row to the next. */
  readonly rowStep: number;
  private readonly ui = Widget.buildChildrenMap(this.leaderboard);
  private readonly column = this.ui.require("top100_container", Widget);
  /** Never shown. */
  private readonly probeRow = loadLayout(ROW);
  private readonly ranked: Ranked;

  constructor({ top100, toparound }: LeaderboardAnswer, options: PageOptions) {
    this.ranked = options.ranked;
    this.probeRow.setCurrentContext(options.context);
    const layout = this.column.getLayout();
    const spacing = layout instanceof BoxLayout ? layout.getItemSpacing() : 0;
    this.rowStep = this.probeRow.getHeight() + spacing;
    this.addWinners(top100);
    this.addBestHundred(top100, options.prevPosition);
    if (toparound?.length) this.addRivals(toparound);
    if (this.currentPlayer) this.addMarker(this.currentPlayer.playerInfo);
    this.makeScroll();
  }

  private addWinners(top100: readonly LeaderboardEntry[]): void {
    const winners = loadLayout("ui:leaderboard/top3.json");
    this.ui.require("top3_container", Widget).addChild(winners);
    this.ui.require("lbl_empty", Label).setVisible(top100.length === 0);
    for (let index = 0; index < WINNERS; index++) {
      const button = winners.requireChild(`top_${index + 1}`, ImageButton);
      const entry = top100[index];
      button.setHidden(!entry);
      if (!entry) continue;
      this.ranked.showWinner(button, entry);
      showRating(button, entry);
      this.openOnPress(button, entry);
    }
  }

  private addBestHundred(top100: readonly LeaderboardEntry[], prevPosition?: number): void {
    const { column } = this;
    const top = this.heightOf("spacing_1", "top3_container", "spacing_2");
    const positionWidth = this.widthOfPlace(top100.length);
    const ownPosition = top100.findIndex((entry) => this.ranked.isOwn(entry)) + 1;
    let prevWidget: RowSlot | undefined;
    let own: Omit<RowMove, "prevWidget"> | undefined;
    top100.slice(WINNERS).forEach((entry, index) => {
      const position = WINNERS + index + 1;
      const widget = this.makeRow(entry, { block: "top100", position, positionWidth });
      this.openOnPress(widget, entry);
      const offset = this.offsetOf(top, index);
      this.topPlayer.push({ offset, widget });
      if (position === ownPosition) {
        this.currentPlayer = { playerInfo: entry, offset };
        own = { curWidget: new RowSlot(column, 0), positionWidget: widget };
        return;
      }
      // Who has taken the former place stood below it when the player has sunk, and above when he has risen.
      const wasOwn = position === prevPosition && ownPosition > WINNERS;
      if (wasOwn && !own) prevWidget = new RowSlot(column, 1);
      column.addChild(widget);
      if (wasOwn && own) prevWidget = new RowSlot(column, 1);
    });
    if (own && prevWidget) {
      this.move = { ...own, prevWidget };
    } else if (own) {
      own.curWidget.open(1);
      own.curWidget.addChild(own.positionWidget);
    }
  }

  /** These rows can't be pressed. */
  private addRivals(toparound: readonly LeaderboardEntry[]): void {
    this.ui.require("toparound_divider", Widget).setHidden(false);
    if ((this.currentPlayer?.playerInfo.position ?? 0) >= FIRST_PLACE_AMONG_RIVALS) {
      this.ui
        .require("divider_label", Label)
        .setText(new LocalizedString("leaderboard_more_rivals"));
    }
    const above = this.heightOf("spacing_1", "top3_container", "spacing_2", "toparound_divider");
    const top = above + (this.column.getMinimumSize()?.height ?? 0);
    const positionWidth = this.widthOfPlace(toparound.at(-1)?.position ?? 0);
    const column = this.ui.require("toparound_container", Widget);
    toparound.forEach((entry, index) => {
      const { position } = entry;
      column.addChild(this.makeRow(entry, { block: "toparound", position, positionWidth }));
      if (!this.ranked.isOwn(entry)) return;
      this.currentPlayer = { playerInfo: entry, offset: this.offsetOf(top, index) };
    });
  }

  private addMarker(entry: LeaderboardEntry): void {
    this.playerPosition = loadLayout("ui:leaderboard/player_position.json", ImageButton);
    this.ranked.showMarker(this.playerPosition, entry);
    this.leaderboard.addChild(this.playerPosition);
  }

  /** The content keeps its length while a slot closes: at the end of a board it would pull the rows down. */
  private makeScroll(): void {
    const { scroll } = this;
    const window = this.ui.require("leaderboard_window", Widget);
    const block = this.ui.require("scroll_block", Widget);
    block.setHeight(block.getMinimumSize()?.height ?? 0);
    block.setVerticalSizePolicy(SizePolicy.Fixed);
    block.attachToParent(scroll.content);
    scroll.setName("leaderboard_scroll");
    scroll.setSize(window.getSize());
    window.addChild(scroll);
  }

  private makeRow(
    entry: LeaderboardEntry,
    { block, position, positionWidth }: RowOptions,
  ): ImageButton {
    const row = loadLayout(ROW, ImageButton);
    const parts = Widget.buildChildrenMap(row);
    const isOwn = this.ranked.isOwn(entry);
    const shown = isOwn
      ? ["background_player", "ico_rating_player"]
      : [`background_${block}`, "ico_rating_top100", `arrow_${block}`];
    for (const name of shown) parts.require(name, Widget).setHidden(false);
    const place = parts.require("position", Label);
    place.setText(String(position));
    place.setWidth(positionWidth);
    this.ranked.showRow(row, entry);
    showRating(row, entry);
    return row;
  }

  private openOnPress(button: ImageButton, entry: LeaderboardEntry): void {
    button.setEnabled(true);
    button.onClicked.connect(() => this.ranked.open(entry));
  }

  /** The last place of a block is its widest. */
  private widthOfPlace(position: number): number {
    const label = this.probeRow.requireChild("position", Label);
    label.setText(String(position));
    return label.getMinimumSize()?.width ?? 0;
  }

  private offsetOf(blockTop: number, index: number): number {
    return blockTop + index * this.rowStep + this.probeRow.getHeight();
  }

  private heightOf(...names: string[]): number {
    return names.reduce((sum, name) => sum + this.ui.require(name, Widget).getHeight(), 0);
  }
}

function showRating(holder: Widget, { pvpRating }: LeaderboardEntry): void {
  holder.requireChild("rating", Label).setText(NumberFormatter.numberToStringWithSpace(pvpRating));
}
