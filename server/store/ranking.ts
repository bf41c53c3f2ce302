// Players in the order of their arena rating; equal ones in the order in which they came.
import type { GameDatabase } from "./database";

export interface RankedPlayer {
  id: number;
  name: string;
  rating: number;
  avatarUrl: string;
}

const DAY_MS = 86_400_000;
const COLUMNS = "id, name, rating, state ->> 'avatarUrl' AS avatarUrl";
const ORDER = "ORDER BY rating DESC, id";

export class Ranking {
  constructor(private readonly database: GameDatabase) {}

  /** From a place on, counted from 0. */
  players(from: number, count: number): RankedPlayer[] {
    return this.database.all<RankedPlayer>(
      `SELECT ${COLUMNS} FROM players ${ORDER} LIMIT ? OFFSET ?`,
      count,
      from,
    );
  }

  /** Who has fought in the arena within a day; of the made-up players it is another third each day. */
  playersOfTheDay(now: number, count: number): RankedPlayer[] {
    return this.database.all<RankedPlayer>(
      `SELECT ${COLUMNS} FROM players
       WHERE last_arena_fight_at > ? OR (client_id_hash IS NULL AND (id + ?) % 3 = 0)
       ${ORDER} LIMIT ?`,
      now - DAY_MS,
      Math.floor(now / DAY_MS),
      count,
    );
  }

  /** The player's place, from 0. */
  placeOf(playerId: number): number {
    return this.database.get<{ place: number }>(
      `SELECT COUNT(*) AS place FROM players AS others JOIN players AS own ON own.id = ?
       WHERE others.rating > own.rating OR (others.rating = own.rating AND others.id < own.id)`,
      playerId,
    )!.place;
  }

  /** Ids of those who have reached the arena and are closest in rating, without the two given. */
  nearest(playerId: number, otherId: number, arenaLevel: number, count: number): number[] {
    return this.database
      .all<{ id: number }>(
        `SELECT players.id FROM players JOIN players AS own ON own.id = ?
         WHERE players.id NOT IN (?, ?) AND players.state ->> 'level' >= ?
         ORDER BY ABS(players.rating - own.rating), players.id LIMIT ?`,
        playerId,
        playerId,
        otherId,
        arenaLevel,
        count,
      )
      .map(({ id }) => id);
  }
}
