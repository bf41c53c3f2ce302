// What tells a board of players from a board of clans.
import { Image } from "#engine/ui/image";
import type { ImageButton } from "#engine/ui/image_button";
import { Label } from "#engine/ui/label";
import type { Widget } from "#engine/ui/widget";
import type { Id, LeaderboardEntry } from "#game_core/proto/api";
import { platform } from "#platform/platform";
import { showClanEmblem } from "../../client/ui/players/clan_emblem";
import { LoadAvatar } from "../../client/ui/players/load_avatar";
import { Navigator } from "../../core/navigation/navigator";
import { game } from "../../globals";

/**
 * Supplies what differs between the two kinds of board: which entry is the player's own, what a
 * press opens, and how names and pictures are filled in. The page calls these methods while it
 * builds winners, rows and marker, without knowing which kind it shows. Players lead straight to a
 * profile, whereas clans report the id through a callback.
 */
const CLAN_FRAME = "textures:ui/leaderboard/clan_avatar_bg_large";

/**
 * Implementations find the parts by name: winners and rows need `player_name` and `avatar`, the
 * marker needs `position` and `avatar`.
 */
export interface Ranked {
  isOwn(entry: LeaderboardEntry): boolean;
  open(entry: LeaderboardEntry): void;
  /** Name and picture of one of the first three. */
  showWinner(button: ImageButton, entry: LeaderboardEntry): void;
  /** Name and picture. */
  showRow(row: Widget, entry: LeaderboardEntry): void;
  /** Place and picture. */
  showMarker(marker: Widget, entry: LeaderboardEntry): void;
}

export class Players implements Ranked {
  /**
   * Grows with each own row built and is never emptied. One board can add two labels, when the
   * player is both in the best hundred and among his rivals.
   */
  private readonly ownNames: Label[] = [];

  /**
   * Goes by id and not by name, so a renamed player still finds his row.
   */
  isOwn({ id }: LeaderboardEntry): boolean {
    return id === game.PlayerEntity.id;
  }

  open({ id, name, pvpRating, avatar }: LeaderboardEntry): void {
    Navigator.showProfileInfo({ profile: { id, name, rating: pvpRating, avatarUrl: avatar } });
  }

  showWinner(button: ImageButton, entry: LeaderboardEntry): void {
    // Going through `showRow` also registers the own name when the player is one of the first
    // three.
    this.showRow(button, entry);
    platform.log.log(`Leaderboard: ${entry.avatar}`);
    platform.log.log(`Leaderboard: ${entry.name}`);
  }

  showRow(row: Widget, entry: LeaderboardEntry): void {
    const name = row.requireChild("player_name", Label);
    name.setText(String(entry.name));
    if (this.isOwn(entry)) this.ownNames.push(name);
    LoadAvatar(row.requireChild("avatar", Image), entry.avatar);
  }

  showMarker(marker: Widget, { position, avatar }: LeaderboardEntry): void {
    marker.requireChild("position", Label).setText(String(position));
    LoadAvatar(marker.requireChild("avatar", Image), avatar);
  }

  showOwnName(): void {
    // Does nothing before a board with the player on it has been built, as on the first entry.
    for (const label of this.ownNames) label.setText(game.PlayerEntity.getPlayerName());
  }
}

export class Clans implements Ranked {
  constructor(private readonly onOpen: (clanId: Id) => void) {}

  /**
   * On this board the own row, and with it the marker, stands for the player's clan.
   */
  isOwn({ id }: LeaderboardEntry): boolean {
    return id === game.PlayerEntity.clanId;
  }

  open({ id }: LeaderboardEntry): void {
    this.onOpen(id);
  }

  showWinner(button: ImageButton, entry: LeaderboardEntry): void {
    // One frame for all three states, so it doesn't change when the button is pressed or disabled.
    button.setStates({ normal: CLAN_FRAME, pressed: CLAN_FRAME, disabled: CLAN_FRAME });
    this.showRow(button, entry);
  }

  showRow(row: Widget, { id, name }: LeaderboardEntry): void {
    row.requireChild("player_name", Label).setText(name);
    showClanEmblem(row.requireChild("avatar", Image), id);
  }

  /** The server counts the clans' places from 0. */
  showMarker(marker: Widget, { id, position, avatar }: LeaderboardEntry): void {
    // The first place arrives as 0 and is shown as 1, while the players' marker shows the position
    // as it comes.
    marker.requireChild("position", Label).setText(String(position + 1));
    const picture = marker.requireChild("avatar", Image);
    showClanEmblem(picture, id);
    LoadAvatar(picture, avatar);
  }
}
