// The two columns of hero tiles that face each other in the lobby.
import { loadLayout } from "#engine/reflect/load_layout";
import { Label } from "#engine/ui/label";
import { Widget } from "#engine/ui/widget";
import { HeroStatus } from "#game_core/model/enums";
import { Player } from "#game_core/model/player/player";
import { PlayerHero } from "#game_core/model/player/player_hero";
import type { TeamMember } from "../../../client/fight/team_member";
import { showSynergyPips } from "../../../client/ui/heroes/avatar_refresh";
import type { AvatarTile } from "../../../client/ui/heroes/avatar_tile";
import { CreateAvatarWidget } from "../../../client/ui/heroes/avatar_widget";
import { game } from "../../../globals";

/**
 * Turns a team into a column of tiles and the heroes shown on them, cut at `Player.teamSize`. The
 * left side takes the player's own heroes from the profile, the right side makes heroes from id
 * and level alone. Both go through `makeColumn`, and the right column is flipped afterwards.
 */
const TILE = { width: 196 } as const;
const TIMER_FONT_SIZE = 16;

export interface TeamBlock {
  widget: Widget;
  /** Those who have a tile, from the top. */
  heroes: PlayerHero[];
}

/** The player's own heroes: their tiles follow their training. */
export function __buildLeftTeamInfo(team: readonly TeamMember[]): TeamBlock {
  // A member whose id the profile does not know is dropped and the rest move up: of a, b, c with b
  // unknown, c gets `slot_2`.
  const heroes = team
    .slice(0, Player.teamSize)
    .flatMap(({ id }) => game.Profile.getHeroes().getByUid(id) ?? []);
  const tiles = heroes.map((hero, index) => {
    const tile = CreateAvatarWidget(hero, { size: TILE, indicators: true });
    tile.setName(`avatar${index}`);
    tile.getTag().index = index;
    if (hero.status === HeroStatus.Training) markTraining(tile);
    return tile;
  });
  return { widget: makeColumn(tiles, team), heroes };
}

/** Mirrored, so that the opponent's heroes look at the player's. */
export function __buildRightTeamInfo(team: readonly TeamMember[]): TeamBlock {
  const heroes = team.slice(0, Player.teamSize).map(({ id, level }) => new PlayerHero(id, level));
  const tiles = heroes.map((hero) => CreateAvatarWidget(hero, { size: TILE }));
  const widget = makeColumn(tiles, team);
  // Flipped once here and once more with the whole column: -1 times -1 is 1, so the digits read
  // the right way round.
  for (const tile of tiles) mirror(tile.parts.require("level_lbl", Label));
  mirror(widget);
  return { widget, heroes };
}

export function mirror(widget: Widget): void {
  // Sets the scale rather than multiplying it, so a second call does not turn the widget back.
  widget.setScale(-1, 1);
}

function makeColumn(tiles: readonly AvatarTile[], team: readonly TeamMember[]): Widget {
  const column = loadLayout("ui:campaign/chapter_map/fight_info/team.json");
  // The ids of the whole team, not only of those with a tile, count for the synergy pips.
  const ids = team.map(({ id }) => id);
  tiles.forEach((tile, index) => {
    showSynergyPips(tile, tile.getTag().playerHero, ids);
    column.requireChild(`slot_${index + 1}`, Widget).addChild(tile);
  });
  column.setEnabled(false);
  return column;
}

function markTraining(tile: AvatarTile): void {
  tile.parts.require("train_timer", Label).setFontSize(TIMER_FONT_SIZE);
  tile.parts.require("indicator_red", Widget).setHidden(false);
}
