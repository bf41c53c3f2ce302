/*
 * Compares the indexed queries and the clan sums kept by triggers with a slow calculation in plain
 * code. The data start in a folder of version 2, so that opening it also runs the migration that
 * fills in the clans' sums. Rounds of comparing and changing then alternate, and the expected
 * values are read anew in each.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import Database from "libsql";
import { expect, onTestFinished, test } from "vitest";
import { pick, seededRandom } from "#game_core/random";
import { addCrowd } from "../testing/crowd";
import { MIGRATIONS } from "./migrations";
import { Store } from "./store";

const NOW = 1_500_000_000_000;
const HOUR_MS = 3_600_000;
const ARENA_LEVEL = 4;

/** A data folder from before the database kept the clans' ratings. */
function leaveOldFolder(players: number): string {
  const folder = mkdtempSync(join(tmpdir(), "norvale-data-"));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true, maxRetries: 3 }));
  const crowd = new Store(join(folder, "crowd"));
  addCrowd(crowd, players, NOW);
  crowd.close();
  const old = new Database(join(folder, "norvale.db"));
  // Columns are named where the crowd's newer tables have more of them, or generated ones, which
  // can't be inserted. Version 2 has no triggers, so the clans' sums are left for the third
  // migration to work out.
  old.exec(`
    ${MIGRATIONS.slice(0, 2).join("")}
    PRAGMA user_version = 2;
    ATTACH '${join(folder, "crowd/norvale.db")}' AS crowd;
    INSERT INTO players (id, client_id_hash, last_seen_at, state)
      SELECT id, client_id_hash, last_seen_at, state FROM crowd.players;
    INSERT INTO clans (id, name, name_key, admin_id)
      SELECT id, name, name_key, admin_id FROM crowd.clans;
    INSERT INTO clan_members SELECT * FROM crowd.clan_members;
  `);
  old.close();
  return folder;
}

/** What the boards hold, by reading every player. */
function readAll({ players, clans }: Store, count: number) {
  // Relies on ids running from 1 without gaps: player 7 is all[6] below.
  const ids = Array.from({ length: count }, (_, index) => index + 1);
  const all = ids.map((id) => {
    const { name, rating, avatarUrl, level, lastArenaFightAt = 0 } = players.get(id)!.state;
    const shown = { id, name, rating, avatarUrl };
    return { shown, id, rating, level, lastArenaFightAt, isMadeUp: players.isMadeUp(id) };
  });
  const best = all.toSorted((one, other) => other.rating - one.rating || one.id - other.id);
  return {
    ofTheDay: (now: number) =>
      best
        .filter(
          ({ id, lastArenaFightAt, isMadeUp }) =>
            lastArenaFightAt > now - 24 * HOUR_MS ||
            (isMadeUp && (id + Math.floor(now / (24 * HOUR_MS))) % 3 === 0),
        )
        .slice(0, 100)
        .map(({ shown }) => shown),
    clans: () =>
      [...new Set(ids.flatMap((id) => clans.clanOf(id) ?? []))]
        .map((id) => {
          const members = clans.membersOf(id);
          const rating = members.reduce((sum, member) => sum + all[member - 1]!.rating, 0);
          return { id, rating, memberCount: members.length };
        })
        .sort((one, other) => other.rating - one.rating || one.id - other.id)
        .slice(0, 100),
    nearest: (playerId: number, otherId: number) => {
      // Distance has no sign: from 1000, both 990 and 1010 are 10 away, and the lower id goes
      // first.
      const distance = ({ rating }: { rating: number }) =>
        Math.abs(rating - all[playerId - 1]!.rating);
      return all
        .filter(({ id, level }) => level >= ARENA_LEVEL && id !== playerId && id !== otherId)
        .sort((one, other) => distance(one) - distance(other) || one.id - other.id)
        .slice(0, 8)
        .map(({ id }) => id);
    },
  };
}

test("boards and opponents are those that a reading of every player finds, in an old folder too", () => {
  const COUNT = 600;
  const store = new Store(leaveOldFolder(COUNT));
  const { players, clans, ranking } = store;
  const random = seededRandom(3);
  const anyone = () => 1 + Math.floor(random() * COUNT);

  // Eight rounds, 9 hours apart, touch three calendar days, so each third of the made-up players
  // has its turn. Who fights in one round is still on the board 18 hours later, but not after 27.
  for (let now = NOW; now < NOW + 72 * HOUR_MS; now += 9 * HOUR_MS) {
    const plain = readAll(store, COUNT);
    expect(ranking.playersOfTheDay(now, 100)).toEqual(plain.ofTheDay(now));
    expect(clans.find("")).toMatchObject(plain.clans());
    for (let asked = 0; asked < 20; asked++) {
      const [playerId, otherId] = [anyone(), anyone()];
      const found = ranking.nearest(playerId, otherId, ARENA_LEVEL, 8);
      expect(found).toEqual(plain.nearest(playerId, otherId));
    }

    store.transaction(() => {
      for (let changes = 0; changes < 50; changes++) {
        const id = anyone();
        const { state } = players.get(id)!;
        // Moves the rating by -16 to 16 and stops at 0: 10 - 16 gives 0.
        const rating = Math.max(0, state.rating + Math.floor(random() * 33) - 16);
        // Saved before the clan changes, so that a member's new rating reaches his clan's sum
        // first. In a clan of 5000, going from 1000 to 1010 makes 5010, and his leaving then takes
        // off 1010, which gives 4000.
        players.save(id, { ...state, rating, lastArenaFightAt: now });
        const clanId = clans.clanOf(id);
        if (clanId !== undefined) clans.removeMember(clanId, id);
        else clans.addMember(pick(clans.find(""), random)!.id, id);
      }
    });
  }
  store.close();
});
