/**
 * The database's versions: each text leads from the one before to its own. One that has been released
 * is never changed; what comes later is added at the end. What players' states hold is changed here, too,
 * by SQLite's JSON functions.
 */
export const MIGRATIONS: readonly string[] = [
  `
  CREATE TABLE players (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    -- Of the id by which a guest proves who he is; made-up players have none and can't log in.
    client_id_hash TEXT UNIQUE,
    last_seen_at INTEGER NOT NULL,
    state TEXT NOT NULL,
    name TEXT GENERATED ALWAYS AS (state ->> 'name') VIRTUAL,
    rating INTEGER GENERATED ALWAYS AS (state ->> 'rating') VIRTUAL,
    last_arena_fight_at INTEGER GENERATED ALWAYS AS (state ->> 'lastArenaFightAt') VIRTUAL
  );
  CREATE INDEX players_by_rating ON players (rating DESC, id);

  CREATE TABLE sessions (
    id_hash TEXT PRIMARY KEY,
    player_id INTEGER NOT NULL REFERENCES players (id),
    expires_at INTEGER NOT NULL
  );
  CREATE INDEX sessions_by_end ON sessions (expires_at);

  -- Last id given out of each kind.
  CREATE TABLE counters (kind TEXT PRIMARY KEY, value INTEGER NOT NULL);

  CREATE TABLE orders (
    id TEXT PRIMARY KEY,
    player_id INTEGER NOT NULL REFERENCES players (id),
    pack_uid TEXT NOT NULL,
    state TEXT NOT NULL CHECK (state IN ('open', 'paid', 'done'))
  );

  CREATE TABLE clans (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    name TEXT NOT NULL,
    -- Compared without regard to case.
    name_key TEXT NOT NULL UNIQUE,
    admin_id INTEGER NOT NULL REFERENCES players (id)
  );
  CREATE TABLE clan_members (
    joined INTEGER PRIMARY KEY AUTOINCREMENT,
    player_id INTEGER NOT NULL UNIQUE REFERENCES players (id),
    clan_id INTEGER NOT NULL REFERENCES clans (id)
  );
  CREATE INDEX clan_members_by_clan ON clan_members (clan_id, joined);
  CREATE TABLE clan_requests (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    clan_id INTEGER NOT NULL REFERENCES clans (id),
    player_id INTEGER NOT NULL REFERENCES players (id),
    UNIQUE (clan_id, player_id)
  );
  CREATE TABLE clan_messages (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    clan_id INTEGER NOT NULL REFERENCES clans (id),
    sender_id INTEGER NOT NULL REFERENCES players (id),
    sent_at INTEGER NOT NULL,
    text TEXT NOT NULL
  );
  CREATE INDEX clan_messages_by_clan ON clan_messages (clan_id, id);
  `,
  `
  -- Payments in a store that knows nothing of orders. The order is the one that the receipt has paid.
  CREATE TABLE receipts (
    hash TEXT PRIMARY KEY,
    pack_uid TEXT NOT NULL,
    order_id TEXT UNIQUE REFERENCES orders (id)
  );

  CREATE TABLE rewarded_views (
    player_id INTEGER NOT NULL REFERENCES players (id),
    view_id TEXT NOT NULL,
    PRIMARY KEY (player_id, view_id)
  );
  `,
  `
  -- The indexes hold all that players are chosen by: only the states of the chosen are read.
  ALTER TABLE players ADD COLUMN level INTEGER GENERATED ALWAYS AS (state ->> 'level') VIRTUAL;
  DROP INDEX players_by_rating;
  CREATE INDEX players_by_rating ON players (rating DESC, id, level);
  CREATE INDEX players_by_arena_fight ON players (last_arena_fight_at, rating);
  CREATE INDEX made_up_players ON players (rating) WHERE client_id_hash IS NULL;

  -- Sum of the members' ratings, and their number: the triggers keep them.
  ALTER TABLE clans ADD COLUMN rating INTEGER NOT NULL DEFAULT 0;
  ALTER TABLE clans ADD COLUMN member_count INTEGER NOT NULL DEFAULT 0;
  CREATE INDEX clans_by_rating ON clans (rating DESC, id);
  CREATE TRIGGER clan_grows AFTER INSERT ON clan_members BEGIN
    UPDATE clans SET member_count = member_count + 1,
      rating = rating + (SELECT rating FROM players WHERE id = new.player_id)
    WHERE id = new.clan_id;
  END;
  CREATE TRIGGER clan_shrinks AFTER DELETE ON clan_members BEGIN
    UPDATE clans SET member_count = member_count - 1,
      rating = rating - (SELECT rating FROM players WHERE id = old.player_id)
    WHERE id = old.clan_id;
  END;
  CREATE TRIGGER clan_follows_rating AFTER UPDATE OF state ON players WHEN new.rating <> old.rating BEGIN
    UPDATE clans SET rating = rating + new.rating - old.rating
    WHERE id = (SELECT clan_id FROM clan_members WHERE player_id = new.id);
  END;
  UPDATE clans SET (member_count, rating) = (
    SELECT COUNT(*), COALESCE(SUM(players.rating), 0)
    FROM clan_members JOIN players ON players.id = player_id WHERE clan_id = clans.id
  );
  `,
];
