// Players and their sessions.
import type { PlayerState } from "../player/player_state";
import type { GameDatabase } from "./database";
import { hashOf } from "./hash_of";

/** Time without a call after which a session ends: who has lost his connection may have something to report. */
const SESSION_MS = 86_400_000;

export interface StoredPlayer {
  id: number;
  lastSeenAt: number;
  state: PlayerState;
}

interface PlayerRow {
  id: number;
  last_seen_at: number;
  state: string;
}

const COLUMNS = "id, last_seen_at, state";

export class Players {
  constructor(private readonly database: GameDatabase) {}

  /** `clientId` is the only proof of who a guest is: just its hash is kept. */
  add(state: PlayerState, now: number, clientId?: string): number {
    return this.database.run(
      "INSERT INTO players (client_id_hash, last_seen_at, state) VALUES (?, ?, ?)",
      clientId === undefined ? null : hashOf(clientId),
      now,
      JSON.stringify(state),
    );
  }

  get(id: number): StoredPlayer | undefined {
    const row = this.database.get<PlayerRow>(`SELECT ${COLUMNS} FROM players WHERE id = ?`, id);
    return row && fromRow(row);
  }

  findByClientId(clientId: string): StoredPlayer | undefined {
    const row = this.database.get<PlayerRow>(
      `SELECT ${COLUMNS} FROM players WHERE client_id_hash = ?`,
      hashOf(clientId),
    );
    return row && fromRow(row);
  }

  save(id: number, state: PlayerState): void {
    this.database.run("UPDATE players SET state = ? WHERE id = ?", JSON.stringify(state), id);
  }

  /** False when that view of a video has been rewarded before. */
  addRewardedView(id: number, viewId: string): boolean {
    const added = this.database.get(
      "INSERT OR IGNORE INTO rewarded_views (player_id, view_id) VALUES (?, ?) RETURNING view_id",
      id,
      viewId,
    );
    return added !== undefined;
  }

  hasAny(): boolean {
    return this.database.get("SELECT id FROM players LIMIT 1") !== undefined;
  }

  /** Nobody can log in as such a player. */
  isMadeUp(id: number): boolean {
    const condition = "id = ? AND client_id_hash IS NULL";
    return this.database.get(`SELECT id FROM players WHERE ${condition}`, id) !== undefined;
  }

  isClientOf(id: number, clientId: string): boolean {
    return this.findByClientId(clientId)?.id === id;
  }

  startSession(playerId: number, sessionId: string, now: number): void {
    this.database.run("DELETE FROM sessions WHERE expires_at <= ?", now);
    this.database.run(
      "INSERT INTO sessions (id_hash, player_id, expires_at) VALUES (?, ?, ?)",
      hashOf(sessionId),
      playerId,
      now + SESSION_MS,
    );
  }

  /** The session's player, whose session starts to count anew. */
  takeSession(sessionId: string, now: number): number | undefined {
    const hash = hashOf(sessionId);
    const session = this.database.get<{ player_id: number }>(
      "SELECT player_id FROM sessions WHERE id_hash = ? AND expires_at > ?",
      hash,
      now,
    );
    if (!session) return undefined;
    this.database.run(
      "UPDATE sessions SET expires_at = ? WHERE id_hash = ?",
      now + SESSION_MS,
      hash,
    );
    this.noteSeen(session.player_id, now);
    return session.player_id;
  }

  noteSeen(id: number, at: number): void {
    this.database.run("UPDATE players SET last_seen_at = ? WHERE id = ?", at, id);
  }
}

function fromRow({ id, last_seen_at, state }: PlayerRow): StoredPlayer {
  return { id, lastSeenAt: last_seen_at, state: JSON.parse(state) as PlayerState };
}
