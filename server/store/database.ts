// The database file: opened, brought up to date, and changed in whole transactions only.
import { mkdirSync, rmdirSync, statSync } from "node:fs";
import { join } from "node:path";
import sqlite, { type JSValue, type NormalQueryResult } from "node-sqlite3-wasm";
import { MIGRATIONS } from "./migrations";

/** A transaction takes some milliseconds: a lock this old is left over from a killed server. */
const STALE_LOCK_MS = 2000;

export class GameDatabase {
  private readonly database: InstanceType<typeof sqlite.Database>;

  /** Without a folder everything is forgotten at the end. */
  constructor(folder?: string) {
    if (folder !== undefined) mkdirSync(folder, { recursive: true });
    const path = folder === undefined ? ":memory:" : join(folder, "norvale.db");
    if (folder !== undefined) removeStaleLock(`${path}.lock`);
    this.database = new sqlite.Database(path);
    this.database.exec("PRAGMA busy_timeout = 5000");
    this.migrate(path);
  }

  /** All or nothing; on the disk when it returns. */
  transaction<T>(change: () => T): T {
    this.database.exec("BEGIN IMMEDIATE");
    try {
      const result = change();
      this.database.exec("COMMIT");
      return result;
    } catch (error) {
      if (this.database.inTransaction) this.database.exec("ROLLBACK");
      throw error;
    }
  }

  /** Within a transaction: undone alone when it throws. */
  attempt<T>(change: () => T): T {
    this.database.exec("SAVEPOINT attempt");
    try {
      return change();
    } catch (error) {
      this.database.exec("ROLLBACK TO attempt");
      throw error;
    } finally {
      this.database.exec("RELEASE attempt");
    }
  }

  get<Row>(sql: string, ...values: JSValue[]): Row | undefined {
    return (this.database.get(sql, values) as Row | null) ?? undefined;
  }

  all<Row>(sql: string, ...values: JSValue[]): Row[] {
    return this.database.all(sql, values) as (NormalQueryResult & Row)[];
  }

  /** Returns the id of an inserted row. */
  run(sql: string, ...values: JSValue[]): number {
    return Number(this.database.run(sql, values).lastInsertRowid);
  }

  close(): void {
    if (this.database.isOpen) this.database.close();
  }

  private migrate(path: string): void {
    const { user_version: version } = this.get<{ user_version: number }>("PRAGMA user_version")!;
    if (version > MIGRATIONS.length) {
      throw new Error(
        `${path} was written by a newer server (version ${version}): update this one`,
      );
    }
    MIGRATIONS.slice(version).forEach((sql, index) => {
      this.transaction(() => {
        this.database.exec(sql);
        this.database.exec(`PRAGMA user_version = ${version + index + 1}`);
      });
    });
  }
}

/** The lock is a folder beside the file, which a killed server cannot take away any more. */
function removeStaleLock(path: string): void {
  const wait = new Int32Array(new SharedArrayBuffer(4));
  for (;;) {
    const lock = statSync(path, { throwIfNoEntry: false });
    if (!lock) return;
    if (Date.now() - lock.mtimeMs > STALE_LOCK_MS) {
      rmdirSync(path);
      return;
    }
    Atomics.wait(wait, 0, 0, 100);
  }
}
