// Clans, who belongs to them, who wants to, and what they say to each other.
import type { GameDatabase } from "./database";

export interface ClanRecord {
  id: number;
  name: string;
  adminId: number;
  /** Sum of the members' ratings. */
  rating: number;
  memberCount: number;
}

export interface JoinRequest {
  id: number;
  clanId: number;
  playerId: number;
}

export interface ClanMessage {
  senderId: number;
  text: string;
  sentAt: number;
}

export const MAX_MEMBERS = 30;
const KEPT_MESSAGES = 100;

const CLANS = `
  SELECT id, name, admin_id AS adminId, rating, member_count AS memberCount FROM clans WHERE`;
const REQUESTS = "SELECT id, clan_id AS clanId, player_id AS playerId FROM clan_requests WHERE";

/** Names are the same whatever their case. */
const nameKey = (name: string) => name.toLocaleLowerCase("en");

export class Clans {
  constructor(private readonly database: GameDatabase) {}

  /** Nothing when the name is taken. */
  add(name: string, adminId: number): number | undefined {
    const key = nameKey(name);
    if (this.database.get("SELECT id FROM clans WHERE name_key = ?", key)) return undefined;
    const id = this.database.run(
      "INSERT INTO clans (name, name_key, admin_id) VALUES (?, ?, ?)",
      name,
      key,
      adminId,
    );
    this.addMember(id, adminId);
    return id;
  }

  get(id: number): ClanRecord | undefined {
    return this.database.get<ClanRecord>(`${CLANS} id = ?`, id);
  }

  /** Best rating first, a hundred at most. */
  find(partOfName: string): ClanRecord[] {
    return this.database.all<ClanRecord>(
      `${CLANS} INSTR(name_key, ?) > 0 ORDER BY rating DESC, id LIMIT 100`,
      nameKey(partOfName),
    );
  }

  clanOf(playerId: number): number | undefined {
    return this.database.get<{ clan_id: number }>(
      "SELECT clan_id FROM clan_members WHERE player_id = ?",
      playerId,
    )?.clan_id;
  }

  /** Player ids, the longest members first. */
  membersOf(id: number): number[] {
    return this.database
      .all<{ player_id: number }>(
        "SELECT player_id FROM clan_members WHERE clan_id = ? ORDER BY joined",
        id,
      )
      .map(({ player_id }) => player_id);
  }

  madeUpWithoutClan(): number[] {
    return this.database
      .all<{ id: number }>(
        `SELECT id FROM players WHERE client_id_hash IS NULL
         AND id NOT IN (SELECT player_id FROM clan_members) ORDER BY id`,
      )
      .map(({ id }) => id);
  }

  /** The full clans of made-up players part with the real members last seen before then. */
  makeRoom(seenBefore: number): void {
    this.database.run(
      `DELETE FROM clan_members WHERE clan_id IN (
         SELECT id FROM clans WHERE member_count >= ${MAX_MEMBERS}
         AND admin_id IN (SELECT id FROM players WHERE client_id_hash IS NULL)
       ) AND (
         SELECT client_id_hash IS NOT NULL AND last_seen_at < ? FROM players WHERE id = player_id
       )`,
      seenBefore,
    );
  }

  /** Made-up members, but no admins, leave clans where no real one was seen since then. The first clans are spared. */
  leaveDeserted(lastSpared: number, seenBefore: number): void {
    this.database.run(
      `DELETE FROM clan_members WHERE clan_id IN (
         SELECT id FROM clans WHERE id > ? AND NOT EXISTS (
           SELECT 1 FROM clan_members JOIN players ON players.id = player_id
           WHERE clan_id = clans.id AND client_id_hash IS NOT NULL AND last_seen_at >= ?
         )
       ) AND player_id IN (SELECT id FROM players WHERE client_id_hash IS NULL)
       AND player_id NOT IN (SELECT admin_id FROM clans)`,
      lastSpared,
      seenBefore,
    );
  }

  /** The player's requests to other clans are settled with it. */
  addMember(id: number, playerId: number): void {
    this.database.run("INSERT INTO clan_members (player_id, clan_id) VALUES (?, ?)", playerId, id);
    this.database.run("DELETE FROM clan_requests WHERE player_id = ?", playerId);
  }

  /** The admin's place goes to the member of longest standing; with the last one the clan ends. */
  removeMember(id: number, playerId: number): void {
    this.database.run("DELETE FROM clan_members WHERE player_id = ?", playerId);
    const [next] = this.membersOf(id);
    if (next === undefined) {
      for (const table of ["clan_requests", "clan_messages"]) {
        this.database.run(`DELETE FROM ${table} WHERE clan_id = ?`, id);
      }
      this.database.run("DELETE FROM clans WHERE id = ?", id);
      return;
    }
    this.database.run(
      "UPDATE clans SET admin_id = ? WHERE id = ? AND admin_id = ?",
      next,
      id,
      playerId,
    );
  }

  /** A player asks a clan once. */
  addRequest(clanId: number, playerId: number): void {
    this.database.run(
      "INSERT OR IGNORE INTO clan_requests (clan_id, player_id) VALUES (?, ?)",
      clanId,
      playerId,
    );
  }

  getRequest(id: number): JoinRequest | undefined {
    return this.database.get<JoinRequest>(`${REQUESTS} id = ?`, id);
  }

  requestsTo(clanId: number): JoinRequest[] {
    return this.database.all<JoinRequest>(`${REQUESTS} clan_id = ? ORDER BY id`, clanId);
  }

  requestsOf(playerId: number): JoinRequest[] {
    return this.database.all<JoinRequest>(`${REQUESTS} player_id = ? ORDER BY id`, playerId);
  }

  dropRequest(id: number): void {
    this.database.run("DELETE FROM clan_requests WHERE id = ?", id);
  }

  addMessage(clanId: number, { senderId, text, sentAt }: ClanMessage): void {
    this.database.run(
      "INSERT INTO clan_messages (clan_id, sender_id, sent_at, text) VALUES (?, ?, ?, ?)",
      clanId,
      senderId,
      sentAt,
      text,
    );
    this.database.run(
      `DELETE FROM clan_messages WHERE clan_id = ? AND id NOT IN
        (SELECT id FROM clan_messages WHERE clan_id = ? ORDER BY id DESC LIMIT ${KEPT_MESSAGES})`,
      clanId,
      clanId,
    );
  }

  /** Newest first. */
  messagesOf(clanId: number): ClanMessage[] {
    return this.database.all<ClanMessage>(
      `SELECT sender_id AS senderId, text, sent_at AS sentAt FROM clan_messages
       WHERE clan_id = ? ORDER BY id DESC`,
      clanId,
    );
  }
}
