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
];
