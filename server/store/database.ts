// The database file: opened, brought up to date, and changed in whole transactions only.
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import Database from "libsql";
import { SetupError } from "../setup_error";
import { MIGRATIONS } from "./migrations";

type Value = string | number | null;

export class GameDatabase {
  private readonly path: string;
  private readonly database: Database.Database;
  /** By their texts: preparing one takes longer than running it. */
  private readonly statements = new Map<string, Database.Statement>();

  /** Without a folder everything is forgotten at the end. */
  constructor(folder?: string) {
    this.path = folder === undefined ? ":memory:" : join(folder, "norvale.db");
    try {
      if (folder !== undefined) mkdirSync(folder, { recursive: true });
      this.database = new Database(this.path);
      this.database.exec(`
        PRAGMA busy_timeout = 5000;
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = FULL;
      `);
      this.migrate();
    } catch (error) {
      if (error instanceof SetupError) throw error;
      throw new SetupError(
        `The players' data cannot be kept in ${this.path} (${(error as Error).message}): NORVALE_DATA sets another folder.`,
      );
    }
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

  get<Row>(sql: string, ...values: Value[]): Row | undefined {
    // The driver's own `get` would add a field of its own to the row.
    return this.all<Row>(sql, ...values)[0];
  }

  all<Row>(sql: string, ...values: Value[]): Row[] {
    return this.prepare(sql).all(values) as Row[];
  }

  /** Returns the id of an inserted row. */
  run(sql: string, ...values: Value[]): number {
    return Number(this.prepare(sql).run(values).lastInsertRowid);
  }

  close(): void {
    if (!this.database.open) return;
    try {
      // The driver lets go of the file only some time later: until then the log would hold the last changes.
      this.database.exec("PRAGMA wal_checkpoint(TRUNCATE)");
    } catch (error) {
      const { message } = error as Error;
      throw new SetupError(
        `The last changes stay in ${this.path}-wal (${message}): keep it, the next start reads it.`,
      );
    } finally {
      this.statements.clear();
      this.database.close();
    }
  }

  private prepare(sql: string): Database.Statement {
    const statement = this.statements.get(sql) ?? this.database.prepare(sql);
    this.statements.set(sql, statement);
    return statement;
  }

  /** In one transaction, since another server may start on the same folder. */
  private migrate(): void {
    this.transaction(() => {
      const { user_version: version } = this.get<{ user_version: number }>("PRAGMA user_version")!;
      if (version > MIGRATIONS.length) {
        throw new SetupError(
          `${this.path} was written by a newer server (version ${version}): update this one`,
        );
      }
      for (const sql of MIGRATIONS.slice(version)) this.database.exec(sql);
      // Written in any case: a file that can only be read says so here, and nowhere before.
      this.database.exec(`PRAGMA user_version = ${MIGRATIONS.length}`);
    });
  }
}
