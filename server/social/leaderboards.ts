/*
 * Builds the boards of the best players, the players of the day and the clans, all in one form
 * with two lists. The store supplies the rows already in order, and their index gives the
 * position. Only the first board ever fills the second list.
 */
import type { LeaderboardAnswer, LeaderboardEntry } from "#game_core/proto/api";
import type { Turn } from "../player/turn";
import type { Fields } from "../request/endpoint";
import type { RankedPlayer } from "../store/ranking";

type Board = Fields<LeaderboardAnswer>;

const TOP = 100;
/** From here on the player's own surroundings are shown, too. */
const FIRST_PLACE_WITH_NEIGHBOURS = 80;
const NEIGHBOURS = 5;

export function listPlayers({ store: { ranking }, playerId }: Turn): Board {
  const place = ranking.placeOf(playerId);
  // Places count from 0 and shown positions from 1: place 80 gives 75 here, so up to eleven
  // players at positions 76 to 86, with the player himself at 81.
  const first = place - NEIGHBOURS;
  const around =
    place >= FIRST_PLACE_WITH_NEIGHBOURS ? ranking.players(first, 2 * NEIGHBOURS + 1) : [];
  return {
    top100: ranking.players(0, TOP).map((player, index) => entryOf(player, index + 1)),
    toparound: around.map((player, index) => entryOf(player, first + index + 1)),
  };
}

export function listPlayersOfTheDay({ store, now }: Turn): Board {
  const players = store.ranking.playersOfTheDay(now, TOP);
  return { top100: players.map((player, index) => entryOf(player, index + 1)), toparound: [] };
}

/** Places count from 0 here. */
export function listBestClans({ store }: Turn): Board {
  const top100 = store.clans.find("").map(({ id, name, rating }, position) => {
    return { id, name, pvpRating: rating, avatar: null, position };
  });
  return { top100, toparound: [] };
}

function entryOf(
  { id, name, rating, avatarUrl }: RankedPlayer,
  position: number,
): LeaderboardEntry {
  return { id, name, pvpRating: rating, avatar: avatarUrl || null, position };
}
