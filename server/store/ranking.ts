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
    // The indexes are named: left to itself the database would walk through all ratings.
    return this.database.all<RankedPlayer>(
      `WITH chosen AS (
         SELECT id, rating FROM players INDEXED BY players_by_arena_fight
         WHERE last_arena_fight_at > ?
         UNION
         SELECT id, rating FROM players INDEXED BY made_up_players
         WHERE client_id_hash IS NULL AND (id + ?) % 3 = 0
         ${ORDER} LIMIT ?
       )
       SELECT ${COLUMNS} FROM players WHERE id IN (SELECT id FROM chosen) ${ORDER}`,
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
    // So many from each side are enough, and the index leads from one to the next.
    const side = (comparison: string, order: string) => `
      SELECT * FROM (
        SELECT players.id, ABS(players.rating - own.rating) AS distance
        FROM players JOIN own ON players.rating ${comparison} own.rating
        WHERE players.id NOT IN (?1, ?2) AND players.level >= ?3
        ORDER BY players.rating ${order}, players.id LIMIT ?4
      )`;
    return this.database
      .all<{ id: number }>(
        `WITH own AS (SELECT rating FROM players WHERE id = ?1)
         ${side(">=", "ASC")} UNION ALL ${side("<", "DESC")}
         ORDER BY distance, id LIMIT ?4`,
        playerId,
        otherId,
        arenaLevel,
        count,
      )
      .map(({ id }) => id);
  }
}
